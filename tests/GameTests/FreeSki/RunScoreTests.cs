/*
 * Computes with fresh FreeSkiingGameData objects, so nobody has to ski: the final score with its
 * style points, and the density of obstacles by distance. The player is started for the context
 * behind LumoRoot, where the score test sets the three bonus flags.
 */
using SnowTown.FreeSki;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Records;

namespace GameTests.FreeSki;

/// <summary>What a run is worth, and how the course gets denser.</summary>
public sealed class RunScoreTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(false, false, false, 0.05f, 0.10f)]
    [InlineData(true, false, false, 0.10f, 0.15f)]
    [InlineData(true, true, false, 0.20f, 0.25f)]
    [InlineData(true, true, true, 0.35f, 0.40f)]
    public void NewClothesAndSkisAddStyle(bool clothes, bool skis, bool makeup, float least, float most)
    {
        var world = LumoRoot.GetInstance<GameGlobalData>()!;
        (world.TriggerChangeClothBouns, world.TriggerChangeEquipBouns, world.TriggerRvBouns) = (clothes, skis, makeup);
        var run = new FreeSkiingGameData { MoveDistance = 5378.9f, GetCoinNum = 120 };
        // The metres are cut to 5378 and a coin gives 20, which makes 7778; without a bonus the
        // style lies between 388 and 778.
        const int Points = 5378 + 120 * 20;
        // Style may differ from call to call within its range, hence many tries.
        for (var i = 0; i < 50; i++)
        {
            var total = run.GetGLDScoreNum(out var style);
            Assert.Equal(Points + style, total);
            Assert.InRange(style, (int)(least * Points), (int)(most * Points) + 1);
        }
    }

    /// <summary>
    /// The ratio grows by 0.0035 a metre from 5, so it meets its limit of 10 shortly before 1430
    /// metres.
    /// </summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(100, 5.3f)]
    [InlineData(1000, 8.5f)]
    [InlineData(1430, 10)]
    [InlineData(90000, 10)]
    public void TheCourseGetsDenser(float metres, float ofTen) =>
        Assert.Equal(ofTen, new FreeSkiingGameData { MoveDistance = metres }.CurObstaleRatio, 0.01f);
}

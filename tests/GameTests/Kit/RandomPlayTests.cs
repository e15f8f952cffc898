using SnowTown.Kit;
using SnowTown.Playing;

namespace GameTests.Kit;

public class RandomPlayTests
{
    const int Steps = 10_000;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void AfterTheWildestPlayTheNextTapWorks(int seed)
    {
        using var game = Player.Start(new() { Scene = "CoverPage", Seed = seed });
        var child = new Toddler(game, seed);
        child.Play(Steps);
        child.TidyUp();
        var done = string.Join(", ", child.Done.Select(entry => $"{entry.Key} {entry.Value}"));
        Assert.True(game.Journal.Errors.Count == 0, $"{string.Join("\n", game.Journal.Errors)}\nafter: {done}");

        LumoMainController.EnterScene(LumoSceneID.CoverPage);
        game.Until("scene CoverPage");
        game.Wait(1);
        game.Tap("StartButton");
        game.Until("scene FreeStypeSkiing");   // a new player skis first
    }
}

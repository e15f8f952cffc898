/*
 * Turns the workbench's wheel by its buttons and by code, and reads which row lies in the middle,
 * to see that it halts at both ends.
 */
using SnowTown.Playing;
using SnowTown.Shell.Wheels;

namespace GameTests.Shell;

public class PlainWheelTests
{
    /// <summary>It ends at both sides, and buttons from elsewhere may be its last rows.</summary>
    [Fact]
    public void ItStopsAtItsEnds()
    {
        using var game = Player.Start(new() { Scene = "Workbench", IsDeveloper = true });
        game.Tap("Wheel");
        game.Wait(1);
        game.Tap("AgeGateUp");
        Assert.Equal("1", InTheMiddle(game));
        game.Tap("AgeGateDown");
        game.Tap("AgeGateDown");
        Assert.Equal("3", InTheMiddle(game));
        for (var i = 0; i < 110; i++)
            SceneObject.FindFirst<SnapWheel>()!.Step(-1);
        Assert.StartsWith("Lipstick", InTheMiddle(game));
    }

    /// <summary>
    /// Waits until the wheel rests. Single fails when no row, or more than one, lies within 1 of
    /// the middle.
    /// </summary>
    static string InTheMiddle(Player game)
    {
        game.Wait(1.5f);
        return SceneObject.FindAll<DragItem>().Single(row => MathF.Abs(row.Height) < 1).Object.Name;
    }
}

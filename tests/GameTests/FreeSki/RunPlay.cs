using SnowTown.Kit;
using SnowTown.Playing;

namespace GameTests.FreeSki;

/// <summary>How a small child skis.</summary>
static class RunPlay
{
    /// <summary>She only presses keys, and is back in the town in the end.</summary>
    public static void SkiHome(this Player game)
    {
        game.Until("scene FreeStypeSkiing", 20);
        Key[] keys = [Key.Up, Key.Left, Key.Right, Key.Down];
        for (var i = 0; i < 600 && game.Scene != "Map"; i++)
        {
            game.Press(LumoMainController.isPopupShowing ? Key.Escape : keys[i % keys.Length]);
            game.Wait(0.7f);
        }
        game.Expect("scene Map");
    }
}

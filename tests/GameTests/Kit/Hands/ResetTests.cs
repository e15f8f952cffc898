/*
 * Checks that developers alone can wipe a game. Two stars are noted and HandsSheet is entered;
 * then Reset is tapped, or found missing, and a restart shows what was kept: 0 stars or 2.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Records;

namespace GameTests.Kit.Hands;

public class ResetTests
{
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 2)]   // the button isn't there
    public void OnlyDevelopersCanMakeTheGameNew(bool isDeveloper, int starsAfterwards)
    {
        using var game = Player.Start(new() { Scene = "CoverPage", IsDeveloper = isDeveloper });
        LumoRoot.GetInstance<GameRecordStateModel>()!.currentStar = 2;
        // On in both cases, so that this setting alone is shown not to bring up the button.
        LumoDebugSettingsData.Instance.IsGodModeEnabled = true;
        game.Enter("HandsSheet");
        game.Until("scene HandsSheet");
        if (isDeveloper)
            game.Tap("Reset");
        else
            game.Expect("no object Reset");

        game.Restart();
        game.Until(() => game.Scene != "");
        Assert.Equal(starsAfterwards, LumoRoot.GetInstance<GameRecordStateModel>()!.currentStar);
    }
}

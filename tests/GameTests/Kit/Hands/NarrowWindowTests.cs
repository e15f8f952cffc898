using SnowTown.Kit;
using SnowTown.Playing;

namespace GameTests.Kit.Hands;

public class NarrowWindowTests
{
    /// <summary>A tap on what lies outside of the picture fails.</summary>
    [Theory]
    [InlineData("Workbench", "Trophies")]     // wider than twice the window
    [InlineData("PopupsSheet", "Notice")]     // one that moves by itself
    public void APopupKeepsItsCloseButtonInSight(string scene, string opens)
    {
        using var game = Player.Start(new() { Scene = scene, Width = 600, Height = 900, IsDeveloper = true });
        game.Tap(opens);
        game.Wait(0.7f);
        Assert.True(LumoMainController.isPopupShowing);
        game.Tap("CloseButton");
        game.Wait(0.7f);
        Assert.False(LumoMainController.isPopupShowing);
    }
}

using SnowTown.Playing;
using SnowTown.Shell.Pausing;

namespace GameTests.Shell;

public class PauseTests
{
    [Fact]
    public void TheFirstRunCanBePausedButNotLeft()
    {
        using var game = Player.Start(new() { Scene = "FreeStypeSkiing" });
        game.Until("object PauseButton");
        game.Wait(1);
        PausePopup.CreatePapupPopup();
        PausePopup.CreatePapupPopup();
        game.Wait(0.7f);
        Assert.Single(SceneObject.FindAll<PausePopup>());
        Assert.Equal(0, Clock.Scale);

        game.Tap("homeBtn");
        game.Wait(0.7f);
        game.Expect("object PausePopup");
        game.Press(Key.Escape);
        game.Until("no object PausePopup");
        Assert.Equal("FreeStypeSkiing", game.Scene);
        Assert.Equal(1, Clock.Scale);
    }
}

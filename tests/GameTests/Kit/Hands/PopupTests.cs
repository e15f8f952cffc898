/*
 * Checks how the popup of HandsSheet opens and closes. The constructor listens to the show and
 * closed signals before it taps the button, so `_told` already holds "hands comes" when a test
 * begins. The tests then close the popup by button, key or signal and look at IsOpen after 0.7
 * seconds.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Kit.Popups;
using SnowTown.Playing;

namespace GameTests.Kit.Hands;

public sealed class PopupTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "HandsSheet" });
    readonly List<string> _told = [];

    public PopupTests()
    {
        LumoRoot.GetInstance<LumoPopupShowSignal>()!.Add(key => _told.Add($"{key} comes"));
        LumoRoot.GetInstance<LumoPopupClosedSignal>()!.Add(key => _told.Add($"{key} closed"));
        _game.Tap("PopupButton");
        _game.Wait(0.7f);
    }

    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    static bool IsOpen => LumoMainController.isPopupShowing;

    [Fact]
    public void HoweverOftenItIsAskedItClosesOnce()
    {
        var closed = 0;
        SceneObject.FindFirst<LumoGenericPopupBase>()!.onClose = () => closed++;
        // Two taps, a signal and the key follow each other without a wait, so the later ones meet
        // a popup that is already closing. Callback and signal may still come only once.
        new Finger(_game).Press("CloseButton").Release().Press("CloseButton").Release();
        LumoRoot.GetInstance<LumoRemovePopupSignal>()!.Dispatch();
        _game.Press(Key.Escape);
        _game.Wait(0.7f);
        Assert.False(IsOpen);
        Assert.Equal(1, closed);
        Assert.Equal(["hands comes", "hands closed"], _told);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]   // the key is taken all the same: the scene below mustn't leave
    public void TheBackKeyClosesItWhileTouchesCount(bool touch, bool staysOpen)
    {
        LumoMainController.Instance!.TouchEnable = touch;
        _game.Press(Key.Escape);
        _game.Wait(0.7f);
        // Escape may not end the game in either case, even when the popup stays open.
        Assert.True(_game.IsRunning);
        Assert.Equal(staysOpen, IsOpen);
    }

    [Fact]
    public void ItComesAndGoesWhileTheGameStandsStill()
    {
        LumoMainController.Instance!.PauseGame();
        _game.Tap("CloseButton");
        _game.Wait(0.7f);
        Assert.False(IsOpen);
        _game.Tap("PopupButton");
        _game.Wait(0.7f);
        // Full size shows that the opening ran to its end although the game is paused.
        Assert.Equal(Vector3.One, SceneObject.Find("Panel")!.Transform.LocalScale);
    }
}

/*
 * Drives buttons, tabs and draggable tools on a test sheet with simulated fingers. Tests press by
 * object name, while the click lists hold button keys. Many of them turn on one shared switch,
 * Touch: a tool flying home turns it off and must give it back on arrival, when hidden or when
 * destroyed, without overriding someone else who turned it off. Waits of 0.3 s are long enough for
 * the scaling and the flight to finish.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;
using SnowTown.Playing;
using SnowTown.Publishing.Services;

namespace GameTests.Kit.Hands;

public sealed class ButtonTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "HandsSheet" });

    /// <summary>
    /// Each test also fails if the game logged an error, including one logged while it shuts down.
    /// </summary>
    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    static LumoUINormalButton Button(string name) => SceneObject.Find(name)!.Get<LumoUINormalButton>()!;
    static bool Touch
    {
        get => LumoMainController.Instance!.TouchEnable; set =>
        LumoMainController.Instance!.TouchEnable = value;
    }

    /// <summary>
    /// Returns a live list that grows as the named buttons are clicked, so it must be made before
    /// the taps it should record.
    /// </summary>
    static List<string> ListenTo(params string[] names)
    {
        var clicks = new List<string>();
        foreach (var name in names)
            Button(name).OnClickEvent += button => clicks.Add(button.ButtonKey!);
        return clicks;
    }

    [Fact]
    public void TheGameItselfClicksByNameAlsoWhileThePlayerCant()
    {
        var clicks = ListenTo("Normal", "Plain");
        var trigger = LumoRoot.GetInstance<LumoUIButtonTriggerClickSignal>()!;
        Touch = false;
        new Finger(_game).Press("Normal").Release();
        Assert.Empty(clicks);

        // The signal goes by key and reaches the button although touches are off. A button with
        // handleClick off ignores it, and None matches no button, so one click remains.
        trigger.Dispatch(new("normal"));
        Button("Plain").handleClick = false;
        trigger.Dispatch(new("plain"));
        trigger.Dispatch(new(LumoUIButtonID.None));
        Assert.Equal(["normal"], clicks);
    }

    [Fact]
    public void AButtonThatIsHiddenBelowTheFingerComesBackInItsOwnSize()
    {
        var button = Button("Normal").Object;
        var finger = new Finger(_game).Press("Normal");
        _game.Wait(0.3f);
        Assert.Equal(1.1f, button.Transform.LocalScale.X, 0.001f);

        // The release comes while the button is hidden, so it can't shrink back in the usual way.
        // It must be at its normal size after it is shown again, and must still take clicks.
        button.ActiveSelf = false;
        finger.Release();
        button.ActiveSelf = true;
        _game.Wait(0.3f);
        Assert.Equal(1, button.Transform.LocalScale.X, 0.001f);
        _game.Tap("Normal");
        _game.Expect("text \"clicked: normal\"");
    }

    [Fact]
    public void OneOfAllTabsIsSelectedAndAnswersNoMore()
    {
        Assert.Equal("tab 0", CategoryButtonBase.curSelectButton!.ButtonKey);
        _game.Tap("Tab2");
        // Tab2 is already selected when listening begins, so tapping it again gives no click; only
        // the move to Tab0 is recorded.
        var clicks = ListenTo("Tab0", "Tab2");
        _game.Tap("Tab2");
        _game.Tap("Tab0");
        Assert.Equal(["tab 0"], clicks);
        Assert.Equal("Tab0", string.Join(" ",
            SceneObject.FindAll<CategoryButtonBase>().Where(tab => tab.selectState!.Active).Select(tab => tab.Object.Name)));
    }

    [Fact]
    public void TheSoundIsSwitchedByThePlayerAlone()
    {
        _game.Tap("Sound");
        Assert.False(LumoAudio.IsOn);
        var icon = SceneObject.Find("Sound")!.Get<Picture>()!.Sprite;
        // This signal from elsewhere in the game must change neither the sound setting nor the
        // icon that shows it.
        LumoRoot.GetInstance<LocationClosedSignal>()!.Dispatch(default!);
        _game.Wait(0.1f);
        Assert.False(LumoAudio.IsOn);
        Assert.Same(icon, SceneObject.Find("Sound")!.Get<Picture>()!.Sprite);
        _game.Tap("Sound");
        Assert.True(LumoAudio.IsOn);
    }

    [Theory]
    [InlineData("Tool0", true)]    // flies
    [InlineData("Tool1", false)]   // is there at once
    public void ADraggedThingGoesBackAndTouchesWaitForIt(string name, bool flies)
    {
        var tool = SceneObject.Find(name)!.Transform;
        var home = tool.LocalPosition;
        var finger = new Finger(_game).Press(name).Move(300, -200);
        Assert.True(Vector3.Distance(home, tool.LocalPosition) > 300);

        finger.Release();
        // A tool that flies blocks touches until it is home. One that returns at once never needs
        // to, so touches stay on.
        Assert.Equal(!flies, Touch);
        Assert.Equal(flies, Vector3.Distance(home, tool.LocalPosition) > 1);
        _game.Wait(0.3f);
        Assert.True(Touch);
        Assert.Equal(home, tool.LocalPosition);
    }

    [Fact]
    public void AThingThatArrivesLeavesTouchesOffForWhoSwitchedThemOffMeanwhile()
    {
        new Finger(_game).Press("Tool0").Move(300, -200).Release();
        // Switched off by someone else during the flight. The arrival ends only the tool's own
        // block, so touches stay off until that other party allows them.
        Touch = false;
        _game.Wait(0.3f);
        Assert.False(Touch);
        Touch = true;
        Assert.True(Touch);
    }

    [Fact]
    public void AThingFliesHomeAlsoWhileTheGameStandsStill()
    {
        var tool = SceneObject.Find("Tool0")!.Transform;
        var home = tool.LocalPosition;
        new Finger(_game).Press("Tool0").Move(300, -200).Release();
        // Pausing must not stop the flight, or touches would stay blocked for as long as the pause
        // lasts.
        LumoMainController.Instance!.PauseGame();
        _game.Wait(0.3f);
        Assert.True(Touch);
        Assert.Equal(home, tool.LocalPosition);
    }

    [Fact]
    public void OnlyOneFingerHoldsAThing()
    {
        var tool = SceneObject.Find("Tool0")!.Transform;
        // Without multi-touch the second finger wouldn't be a fair test. The tool must follow the
        // first finger only, neither moving with the second nor going home when that one lifts.
        Pointers.MultiTouch = true;
        var (first, second) = (new Finger(_game, 1).Press("Tool0"), new Finger(_game, 2).Press("Tool0"));
        first.Move(200, -200);
        var held = tool.LocalPosition;
        second.Move(-100, 50).Release();
        Assert.Equal(held, tool.LocalPosition);
        first.Release();
        _game.Wait(0.3f);
        Assert.True(Touch);
    }

    [Theory]
    [InlineData("hidden")]
    [InlineData("destroyed")]
    public void TouchesComeBackWhenAThingGoesOnItsWay(string how)
    {
        var tool = SceneObject.Find("Tool0")!;
        new Finger(_game).Press("Tool0").Move(300, -200).Release();
        Assert.False(Touch);
        if (how == "hidden")
            tool.ActiveSelf = false;
        else
            tool.Destroy();
        // One step is enough for the hidden or destroyed tool to give touches back, well before
        // its flight would have ended.
        _game.Step();
        Assert.True(Touch);
        _game.Tap("Normal");
        _game.Expect("text \"clicked: normal\"");
    }
}

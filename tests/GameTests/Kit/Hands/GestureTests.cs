/*
 * Checks which gestures the touch control reports when fingers and the mouse wheel act on
 * HandsSheet. The constructor replaces the scene's own control by a new one whose drag, swipe and
 * tap all lead to Hear, which writes to `_heard`; the tests then play a Finger and compare Heard.
 * Dispose ends the game first and then demands a journal without errors.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Touch;
using SnowTown.Playing;

namespace GameTests.Kit.Hands;

public sealed class GestureTests : IDisposable
{
    static readonly Vector2 Nowhere = new(820, 300);   // no widget lies there

    readonly Player _game = Player.Start(new() { Scene = "HandsSheet" });
    readonly LumoTouchPriorityControl _control;
    readonly List<string> _heard = [];

    public GestureTests()
    {
        SceneObject.FindFirst<LumoTouchPriorityControl>()!.Destroy();
        _control = new SceneObject("Hands").Add<LumoTouchPriorityControl>();
        _control.EnableGesture<DragGesture>(LumoGestureType.Drag, Hear);
        _control.EnableGesture<SwipeGesture>(LumoGestureType.Swipe, Hear);
        _control.EnableGesture<TapGesture>(LumoGestureType.Tap, Hear);
        _game.Step();
    }

    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>
    /// A continuous gesture is noted by its phase, any other by its type name without "Gesture", so
    /// a TapGesture reads "Tap".
    /// </summary>
    void Hear(Gesture gesture) =>
        _heard.Add(gesture is ContinuousGesture { Phase: var phase }
            ? $"{phase}"
            : gesture.GetType().Name.Replace("Gesture", ""));

    /// <summary>
    /// Repeats are dropped, so ten updates read as one "Updated": this tells what came and in which
    /// order it first came, not how often.
    /// </summary>
    string Heard => string.Join(" ", _heard.Distinct());

    [Fact]
    public void AHigherGestureEndsALowerOne()
    {
        // The first argument ranks above those in the list. The drag starts with the movement, and
        // the swipe has to end it before it is reported itself, hence Ended before Swipe.
        _control.SetGesturePriorities(LumoGestureType.Swipe, [LumoGestureType.Drag]);
        new Finger(_game).Press(Nowhere).Move(150, 0, 5).Release();
        Assert.Equal("Started Updated Ended Swipe", Heard);
    }

    [Fact]
    public void WhileAHigherGestureGoesOnALowerOneDoesntBegin()
    {
        _control.SetGesturePriorities(LumoGestureType.Drag, [LumoGestureType.Tap]);
        // Marks a drag as going on though no finger drags, which holds the tap back. The same tap
        // counts once the mark is taken away.
        _control.StartGestureActiving(LumoGestureType.Drag);
        new Finger(_game).Press(Nowhere).Release();
        _control.EndGestureActiving(LumoGestureType.Drag);
        Assert.Equal("", Heard);
        new Finger(_game).Press(Nowhere).Release();
        Assert.Equal("Tap", Heard);
    }

    /// <summary>Also when the button is gone, or has followed the finger, by the time the gesture is known.</summary>
    [Fact]
    public void WhatBeginsOnAButtonIsntForTheScene()
    {
        SceneObject.Find("Normal")!.Get<LumoUINormalButton>()!.OnClickEvent += button => button.Object.ActiveSelf = false;
        new Finger(_game).Press("Normal").Release();
        new Finger(_game).Press("Tool0").Move(200, -150, 1).Release();
        Assert.Equal("", Heard);
    }

    [Theory]
    [InlineData("touches off")]
    [InlineData("gestures off")]
    [InlineData("fingers off")]
    public void ADragThatIsCutOffEnds(string how)
    {
        // The finger stays down while the input is switched off, so the drag has to end without
        // any release.
        var finger = new Finger(_game).Press(Nowhere).Move(100, 0);
        if (how == "touches off")
            LumoMainController.Instance!.TouchEnable = false;
        else if (how == "fingers off")
            LumoMainController.Instance!.SetFingerEnable(false);
        else
            LumoRoot.GetInstance<EnableFingerGestureSignal>()!.Dispatch(false);
        _game.Step();
        Assert.Equal("Started Updated Ended", Heard);
        _heard.Clear();

        // The finger from before the cut can't begin anything new, neither a drag nor a tap.
        finger.Move(100, 0).Release();
        Assert.Equal("", Heard);
        // All three switches go back on, whichever was used; then a fresh press counts again.
        LumoMainController.Instance!.TouchEnable = true;
        LumoMainController.Instance.SetFingerEnable(true);
        LumoRoot.GetInstance<EnableFingerGestureSignal>()!.Dispatch(true);
        new Finger(_game).Press(Nowhere).Release();
        Assert.Equal("Tap", Heard);
    }

    [Fact]
    public void TwoFingersCountOnlyWhileSomebodyNeedsThem()
    {
        Assert.False(Pointers.MultiTouch);
        _control.EnableGesture<PinchGesture>(LumoGestureType.Pinch, Hear);
        var other = new SceneObject("Other").Add<GameTouchControl>();
        _control.EnableGesture<TwistGesture>(LumoGestureType.Twist, Hear);
        // Twist is still wanted after pinch is gone, so two fingers go on counting. With the first
        // control destroyed the other one still needs them, and only when that is gone too does
        // MultiTouch fall back to false.
        _control.DisableGesture<PinchGesture>(LumoGestureType.Pinch, Hear);
        Assert.True(Pointers.MultiTouch);
        _control.Object.DestroyNow();
        Assert.True(Pointers.MultiTouch);
        other.Object.DestroyNow();
        Assert.False(Pointers.MultiTouch);
    }

    [Fact]
    public void TheWheelOverAListScrollsItAndPinchesNothing()
    {
        _control.EnableGesture<PinchGesture>(LumoGestureType.Pinch, Hear);
        // Over an empty place one notch of the wheel plays a whole pinch, which has half a second
        // to come to its end.
        InputSystem.Feed(InputEvent.Wheel(Nowhere, new(0, 1)));
        _game.Wait(0.5f);
        Assert.Equal("Started Updated Ended", Heard);
        _heard.Clear();

        InputSystem.Feed(InputEvent.Wheel(new(300, 200), new(0, -1)));   // the box
        _game.Wait(0.5f);
        Assert.Equal("", Heard);
    }
}

/*
 * Turns strokes into the runner's moves. UpdateControls asks the touch controller for a direction;
 * without one the runner may make up for a remembered jump, otherwise the stroke must pass the
 * control type, the runner's readiness and the lesson before ProcessSwipeGesture acts on it.
 */
using static SnowTown.FreeSki.Runner.TouchController;

namespace SnowTown.FreeSki.Runner;

/// <summary>What finger and keys want of her: another lane, a jump, a duck.</summary>
sealed class Strokes(CharacterMoveControl runner)
{
    readonly TouchController touchControl = new();

    /// <summary>
    /// Until it is set it is 0, which is neither Drag nor Swip, and no stroke is acted on.
    /// </summary>
    public ControlType controlType { get; set; }

    /// <summary>The lesson that waits for its stroke.</summary>
    public GuideType curGuideType { get; set; }

    public void UpdateControls()
    {
        // Read even while she can't be controlled, so a stroke made then is used up and not acted
        // on later.
        var direction = touchControl.GetSwipeDirection();
        if (direction == SwipeDirection.Null)
            runner.JumpIfRemembered();
        else if (controlType == ControlType.Swip && runner.CanControl && PassesLesson(direction))
            ProcessSwipeGesture(direction);
    }

    void ProcessSwipeGesture(SwipeDirection direction)
    {
        switch (direction)
        {
            case SwipeDirection.Down:
                runner.DoSlide();
                break;
            case SwipeDirection.Up:
                runner.DoJump();
                break;
            case SwipeDirection.Right:
                runner.DoChangeTrack(1);
                break;
            case SwipeDirection.Left:
                runner.DoChangeTrack(-1);
                break;
        }
    }

    /// <summary>As long as she learns, only the stroke counts that the lesson asks for.</summary>
    bool PassesLesson(SwipeDirection direction)
    {
        if (runner.gameData.thisTimeGuideOver)
            return true;
        // With no lesson waiting this is Null, which no stroke equals: until the guide is over,
        // all are refused.
        var wanted = curGuideType switch
        {
            GuideType.Left => SwipeDirection.Left,
            GuideType.Right => SwipeDirection.Right,
            GuideType.Jump => SwipeDirection.Up,
            GuideType.Slide => SwipeDirection.Down,
            _ => SwipeDirection.Null,
        };
        if (direction != wanted)
            return false;
        // Told before the move itself is made.
        runner.OnDoGuideControl?.Invoke(curGuideType);
        return true;
    }
}

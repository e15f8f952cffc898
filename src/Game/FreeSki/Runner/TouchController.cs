namespace SnowTown.FreeSki.Runner;

/// <summary>Reads strokes of the finger, arrow keys and WASD. A stroke counts once it is long enough, not at its end.</summary>
public sealed class TouchController
{
    public enum SwipeDirection
    {
        Null = 0,
        Down = 1,
        Up = 2,
        Right = 3,
        Left = 4,
    }

    /// <summary>The shortest stroke is this part of the screen's width.</summary>
    const float fSensitivity = 25;

    static readonly (Key Key, Key Arrow, SwipeDirection Direction)[] Directions =
    [
        (Key.W, Key.Up, SwipeDirection.Up), (Key.S, Key.Down, SwipeDirection.Down),
        (Key.D, Key.Right, SwipeDirection.Right), (Key.A, Key.Left, SwipeDirection.Left),
    ];

    /// <summary>This press has had its stroke.</summary>
    bool _isSpent;

    /// <summary>Once a frame; every stroke is told once.</summary>
    public SwipeDirection GetSwipeDirection()
    {
        var stroke = ReadPointer();
        foreach (var (key, arrow, direction) in Directions)
            if (Keys.Pressed(key) || Keys.Pressed(arrow))
                return direction;
        return stroke;
    }

    SwipeDirection ReadPointer()
    {
        if (Pointers.All.Count == 0)
            return SwipeDirection.Null;
        var finger = Pointers.All[0];
        if (finger.Phase == PointerPhase.Down)
            _isSpent = false;
        if (_isSpent)
            return SwipeDirection.Null;
        var direction = Classify(finger.Position - finger.PressPosition, Screen.Width / fSensitivity);
        _isSpent = direction != SwipeDirection.Null;
        return direction;
    }

    /// <summary>Exactly between two directions it is none.</summary>
    public static SwipeDirection Classify(Vector2 stroke, float shortest)
    {
        var (across, along) = (MathF.Abs(stroke.X), MathF.Abs(stroke.Y));
        if (stroke.Length() <= shortest || across == along)
            return SwipeDirection.Null;
        if (along > across)
            return stroke.Y > 0 ? SwipeDirection.Up : SwipeDirection.Down;
        return stroke.X > 0 ? SwipeDirection.Right : SwipeDirection.Left;
    }
}

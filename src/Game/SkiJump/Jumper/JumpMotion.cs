using SnowTown.SkiJump.Hills;

namespace SnowTown.SkiJump.Jumper;

/// <summary>Where she is, how fast she goes, and whether there is snow below her skis.</summary>
sealed class JumpMotion
{
    const float TurningRate = 4;      // share of the way to the new direction in a second
    const float Headroom = 0.5f;

    JumpHill _hill = null!;
    Box _detectBounds;
    JumpHillPart? _lastPart;
    Quaternion _target;

    public Vector3 Position { get; private set; }
    public Quaternion Rotation { get; private set; }

    /// <summary>Where she goes, and how fast.</summary>
    public Vector3 Direction { get; private set; }
    public float Velocity { get; set; }

    /// <summary>What pulls at her besides the hill.</summary>
    public Vector3 Acceleration { get; set; }

    /// <summary>Of the snow below; over none, the last one's.</summary>
    public Vector3 Normal { get; private set; }
    public JumpHillPart? Part { get; private set; }
    public bool IsOnSurface { get; private set; }

    /// <summary>Below everything that was built: nothing will stop her any more.</summary>
    public bool IsLost => Position.Y < _detectBounds.Min.Y;

    public void Begin(JumpHill hill)
    {
        _hill = hill;
        var bounds = hill.Bounds;
        _detectBounds = new(bounds.Min - new Vector3(0, Headroom, 0), bounds.Max + new Vector3(0, Headroom, 0));
        (Position, _target) = (hill.StartPoint.Position, hill.StartPoint.Rotation);
        (Part, IsOnSurface, Acceleration) = (null, false, Vector3.Zero);
        FitToSurface();
        Rotation = _target;
        Direction = Vector3.Transform(Vector3.UnitZ, Rotation);
    }

    /// <param name="seconds">Of her own time.</param>
    /// <param name="push">Her own strength.</param>
    public void Step(float seconds, Vector3 push)
    {
        var acceleration = Acceleration + push + new Vector3(0, (Part ?? _lastPart)?.Gravity ?? 0, 0);
        if (IsOnSurface)
            acceleration -= Direction * Part!.FrictionAcceleration;
        var way = Direction * Velocity + acceleration * seconds;
        Velocity = way.Length();
        if (Velocity > 0)
            Direction = way / Velocity;
        Position += way * seconds;
        FitToSurface();
        Turn(seconds);
    }

    /// <summary>She sticks to the snow she slides on, leaves it where it ends, and lands when she comes down to it.</summary>
    void FitToSurface()
    {
        var (part, wasOnSurface) = (Part, IsOnSurface);
        (Part, IsOnSurface) = (null, false);
        if (_hill.Below(Position, _detectBounds) is not { } below)
            return;
        (Normal, Part) = (below.Normal, below.Part);
        if (Part == null)
            return;
        _lastPart = Part;
        if (!Part.ShouldCloseSurface && below.Position.Y < Position.Y && !(wasOnSurface && part == Part))
            return;
        (Position, _target, IsOnSurface) = (below.Position, Turns.Between(Vector3.UnitY, Normal), true);
    }

    void Turn(float seconds)
    {
        if (!IsOnSurface)
            _target = Turns.Between(Vector3.UnitZ, Direction);
        else if (Direction.Z >= 0)
            Direction = Vector3.Transform(Vector3.UnitZ, _target);
        else
            (Direction, Velocity) = (Vector3.Transform(-Vector3.UnitZ, _target), 0);   // not back up the hill
        Rotation = Quaternion.Normalize(Quaternion.Lerp(Rotation, _target, Math.Min(1, TurningRate * seconds)));
    }
}

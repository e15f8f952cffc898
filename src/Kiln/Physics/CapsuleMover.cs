namespace Kiln;

/// <summary>An upright capsule that game code moves; it slides along solid colliders.</summary>
public class CapsuleMover : Body
{
    const int Rounds = 4;
    const float Steepest = 0.6f;   // upward part of a push that still counts as ground

    public Vector3 Center { get; set; }
    public float Radius { get; set; } = 0.5f;

    /// <summary>With both round ends.</summary>
    public float Height { get; set; } = 2;

    /// <summary>Off: no contacts either.</summary>
    public bool Collides { get; set; } = true;

    /// <summary>The last move ended on the ground.</summary>
    public bool Grounded { get; private set; }

    private protected override bool Feels => Collides;

    Capsule Capsule
    {
        get
        {
            var scale = Transform.WorldScale.Y;
            var half = Vector3.UnitY * MathF.Max(Height / 2 - Radius, 0) * scale;
            var middle = Transform.ToWorld(Center);
            return new(middle - half, middle + half, Radius * scale);
        }
    }

    /// <summary>Slides along solid colliders. What lies on the way counts as touched.</summary>
    public void Move(Vector3 by)
    {
        Grounded = false;
        if (!Collides)
        {
            Transform.Position += by;
            return;
        }
        var steps = Math.Max(1, (int)MathF.Ceiling(by.Length() / MathF.Max(Capsule.Radius * 0.6f, 0.01f)));
        for (var i = 0; i < steps; i++)
        {
            Transform.Position += by / steps;
            Feel();
            Slide();
        }
    }

    /// <summary>Out of the deepest collider first, until none is left.</summary>
    void Slide()
    {
        for (var i = 0; i < Rounds; i++)
        {
            var capsule = Capsule;
            var push = Vector3.Zero;
            foreach (var other in Physics.Colliders)
                if (!other.IsTrigger && IsNear(other, capsule) && other.Touches(capsule, out var way)
                    && way.LengthSquared() > push.LengthSquared())
                    push = way;
            if (push == Vector3.Zero)
                return;
            Grounded |= push.Y > Steepest * push.Length();
            Transform.Position += push;
        }
    }

    private protected override void Feel()
    {
        var capsule = Capsule;
        foreach (var other in Physics.Colliders)
            if (IsNear(other, capsule) && other.Touches(capsule, out _))
                Meet(other);
        base.Feel();
    }

    bool IsNear(Collider other, Capsule capsule) => other.Exists() && Shapes.Touch(other.Bounds, capsule.Bounds) && !Owns(other);
}

namespace SnowTown.Kit.Effects;

/// <summary>Never hangs quite still: a lamp, a flag, a sign, a charm. It turns about its origin.</summary>
public sealed class Swaying : SceneComponent
{
    const float Calming = 1.1f;   // how fast a push dies away

    Quaternion _hangs;
    float _push, _pushed, _late;   // what hangs side by side doesn't swing alike

    /// <summary>Lamps swing about z, flags on a pole about y.</summary>
    public Vector3 Axis { get; set; } = Vector3.UnitZ;
    public float Degrees { get; set; } = 1.5f;
    public float Seconds { get; set; } = 3;

    /// <summary>Somebody has tapped or touched it: it swings wide and comes to rest.</summary>
    public void Push(float degrees = 14) => (_push, _pushed) = (degrees, Clock.Now);

    protected override void OnStart() =>
        (_hangs, _late) = (Transform.LocalRotation, Transform.Position.X * 1.7f + Transform.Position.Z);

    protected override void OnFrame()
    {
        var gone = Clock.Now - _pushed;
        var swing = Degrees * MathF.Sin((Clock.Now + _late) / Seconds * MathF.Tau)
            + _push * MathF.Exp(-gone * Calming) * MathF.Sin(gone / Seconds * 2 * MathF.Tau);
        Transform.LocalRotation = _hangs * Turns.FromAngles(Axis * swing);
    }
}

namespace SnowTown.SkiJump.Arena;

/// <summary>Hangs in the air and never quite stands still.</summary>
public sealed class Drifting : SceneComponent
{
    static readonly Vector3 Reach = new(2.2f, 1.3f, 1.6f);

    Vector3 _home;

    protected override void OnStart() => _home = Transform.LocalPosition;

    protected override void OnFrame()
    {
        var time = Clock.Now * 0.35f + _home.X;   // each in its own time
        Transform.LocalPosition = _home + Reach * new Vector3(MathF.Sin(time), MathF.Sin(time * 1.7f), MathF.Cos(time * 0.8f));
    }
}

namespace SnowTown.FreeSki.Runner;

/// <summary>
/// Nobody skis straight down: between strokes the girl swings in small curves over the middle of her lane. Her skis touch the
/// snow, and when she falls she lies in it, not on it. Only her picture does, not the runner.
/// </summary>
public sealed class Carving : SceneComponent
{
    const string Gliding = "freeski_slip";
    const float Width = 0.2f;
    const float Turned = 13, Leaning = 8;   // degrees
    const float Comes = 1.2f, Goes = 7;     // rates

    const string LosesSkis = "free_fall02";
    const float SnowDepth = 0.11f, WithoutSkis = 0.145f;

    /// <summary>The runner keeps more room below her than her skis take.</summary>
    public const float BelowSkis = 0.08f;

    StateMachine _motion = null!;
    float _way, _share, _depth = BelowSkis;

    public CharacterMoveControl Runner { get; set; } = null!;

    protected override void OnWake() => _motion = Object.Get<StateMachine>()!;

    protected override void OnLateFrame()
    {
        var wanted = Runner.GlidesStraight ? 1 : 0;
        _share += (wanted - _share) * MathF.Min(1, (wanted > _share ? Comes : Goes) * Clock.Delta);
        var depth = Runner.curMoveType == MoveType.Hurt ? _motion.IsIn(LosesSkis) ? WithoutSkis : SnowDepth
            : Runner.Ride.Vehicle == null ? BelowSkis : 0;
        _depth += (depth - _depth) * MathF.Min(1, Goes * Clock.Delta);
        if (_motion.IsIn(Gliding))
            _way = _motion.Place * MathF.Tau;   // she leans as she turns
        var (aside, along) = MathF.SinCos(_way);
        Transform.LocalPosition = new(aside * Width * _share, -_depth, 0);
        Transform.LocalAngles = new(0, along * Turned * _share, aside * Leaning * _share);
    }

    protected override void OnDestroyed() => (Transform.LocalPosition, Transform.LocalAngles) = (Vector3.Zero, Vector3.Zero);
}

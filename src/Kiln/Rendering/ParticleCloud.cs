/*
 * Simulates one emitter's particles in two parallel arrays: what is drawn, and what only the
 * simulation needs. One index means the same particle in both, and the living ones fill the first
 * _count places. Births append at the end, Move ages particles and closes gaps, and Set replaces
 * the whole content. Particles.Step calls Move before Bear, so a newborn first moves in the
 * following step.
 */
namespace Kiln;

/// <summary>The living particles of one emitter.</summary>
sealed class ParticleCloud
{
    record struct Life(Vector3 Speed, float Age, float Length, float Size, float Turn);

    readonly Chance _chance = new(7);   // its own: pictures must not change what the game rolls
    Particle[] _shown = [];
    Life[] _lives = [];
    int _count;
    /// <summary>
    /// Fraction of a birth carried over between steps: at rate 10 and steps of 0.016 s it grows by
    /// 0.16, so the seventh step bears one and keeps 0.12.
    /// </summary>
    float _due;

    public ReadOnlySpan<Particle> Shown => _shown.AsSpan(0, _count);

    public void Set(ReadOnlySpan<Particle> all)
    {
        MakeRoom(all.Length);
        all.CopyTo(_shown);
        _count = all.Length;
        // An endless length marks a particle as fixed: Move adds to its age but leaves its place,
        // size and colour alone.
        for (var i = 0; i < _count; i++)
            _lives[i] = new(default, 0, float.PositiveInfinity, all[i].Size, 0);
    }

    void MakeRoom(int count)
    {
        if (_shown.Length >= count)
            return;
        Array.Resize(ref _shown, count);
        Array.Resize(ref _lives, count);
    }

    public void Burst(ParticleSettings settings, Transform from)
    {
        for (var i = 0; i < settings.Burst; i++)
            Bear(settings, from);
    }

    public void Bear(ParticleSettings settings, Transform from, float seconds)
    {
        for (_due += settings.Rate * seconds; _due >= 1; _due--)
            Bear(settings, from);
    }

    void Bear(ParticleSettings settings, Transform from)
    {
        // A full cloud drops the birth; _due is still counted down, so no backlog bursts out
        // later.
        if (_count >= settings.Most)
            return;
        MakeRoom(settings.Most);
        var (place, way) = Start(settings);
        var speed = way * Any(settings.Speed);
        var size = Any(settings.Size);
        // World particles take the emitter's place and rotation once, at birth, and so don't
        // follow it afterwards.
        if (settings.World)
        {
            place = from.ToWorld(place);
            speed = Vector3.Transform(speed, from.Rotation);
        }
        // The minimum life keeps the division by Length in Move away from zero.
        _lives[_count] = new(speed, 0, Math.Max(Any(settings.Life), 0.01f), size, Any(settings.Turn));
        _shown[_count++] = new(place, size, settings.Turn == default ? 0 : _chance.Next(0f, 360f), settings.From);
    }

    float Any(Vector2 range) => _chance.Next(range.X, range.Y);

    Vector3 AnyWay()
    {
        // An even height with an even angle covers the sphere evenly; height 0.6 leaves a flat
        // radius of 0.8.
        var (high, angle) = (_chance.Next(-1f, 1f), _chance.Next(0f, MathF.Tau));
        var flat = MathF.Sqrt(1 - high * high);
        return new(flat * MathF.Cos(angle), high, flat * MathF.Sin(angle));
    }

    (Vector3 Place, Vector3 Way) Start(ParticleSettings settings)
    {
        var extent = settings.Extent;
        var way = AnyWay();
        switch (settings.Shape)
        {
            case Emitter.Ball:
                // The cube root fills the volume evenly: chance 0.125 lands at half the radius,
                // which encloses an eighth of the ball.
                return (way * extent.X * MathF.Cbrt(_chance.Next(0f, 1f)), way);
            case Emitter.Box:
                return (new Vector3(_chance.Next(-1f, 1f), _chance.Next(-1f, 1f), _chance.Next(-1f, 1f)) * extent, Vector3.UnitZ);
            case Emitter.Ring:
                // The tiny push keeps Normalize from a zero length when the way points straight up
                // or down.
                var out_ = Vector3.Normalize(way with { Y = 0 } + new Vector3(1e-5f, 0, 0));
                return (out_ * extent.X, out_);
            case Emitter.Cone:
                var (angle, open) = (_chance.Next(0f, MathF.Tau),
                    float.DegreesToRadians(settings.Angle) * MathF.Sqrt(_chance.Next(0f, 1f)));
                var side = new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0);
                return (side * extent.X * _chance.Next(0f, 1f), side * MathF.Sin(open) + Vector3.UnitZ * MathF.Cos(open));
            default:
                return (Vector3.Zero, way);
        }
    }

    public void Move(ParticleSettings settings, float seconds)
    {
        // Runs backwards because the last particle fills a dead one's gap: it has already been
        // moved in this step.
        for (var i = _count - 1; i >= 0; i--)
        {
            ref var life = ref _lives[i];
            life.Age += seconds;
            if (life.Age >= life.Length)
            {
                _count--;
                (_lives[i], _shown[i]) = (_lives[_count], _shown[_count]);
                continue;
            }
            if (float.IsInfinity(life.Length))
                continue;
            // Without the lower limit, strong drag in a long step would turn the speed round: drag
            // 4 over 0.5 s gives -1.
            life.Speed = (life.Speed + settings.Gravity * seconds) * MathF.Max(0, 1 - settings.Drag * seconds);
            var share = life.Age / life.Length;
            ref var shown = ref _shown[i];
            shown.Place += life.Speed * seconds;
            shown.Angle += life.Turn * seconds;
            shown.Size = life.Size * (1 + (settings.Growth - 1) * share);
            shown.Color = Color.Mix(settings.From, settings.To, share);
        }
    }

    public Box Bounds(in Matrix4x4 toWorld, Vector3 otherwise)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var shown in Shown)
        {
            var place = Vector3.Transform(shown.Place, toWorld);
            (min, max) = (Vector3.Min(min, place - new Vector3(shown.Size)), Vector3.Max(max, place + new Vector3(shown.Size)));
        }
        // An empty cloud would return the inverted start values, so it shrinks to a point instead.
        return _count > 0 ? new(min, max) : new(otherwise, otherwise);
    }
}

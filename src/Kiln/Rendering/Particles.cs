namespace Kiln;

public enum Emitter
{
    Point,
    Ball,
    Box,
    Cone,
    Ring,
}

/// <summary>How a cloud of particles is born, moves and fades. Pairs are the range that chance picks from.</summary>
public sealed record ParticleSettings
{
    /// <summary>Particles a second while it plays.</summary>
    public float Rate { get; init; } = 10;

    /// <summary>Born at once when it starts.</summary>
    public int Burst { get; init; }

    /// <summary>How long it gives birth; endless when the component loops.</summary>
    public float Seconds { get; init; } = 1;
    public Vector2 Life { get; init; } = new(1, 1);
    public Vector2 Speed { get; init; } = new(1, 1);

    /// <summary>Diameter in metres.</summary>
    public Vector2 Size { get; init; } = new(0.1f, 0.1f);

    /// <summary>Size at the end of a life, as a share of the first.</summary>
    public float Growth { get; init; } = 1;

    /// <summary>Degrees a second.</summary>
    public Vector2 Turn { get; init; }
    public Color From { get; init; } = Color.White;
    public Color To { get; init; } = Color.Clear;
    public Vector3 Gravity { get; init; }

    /// <summary>Share of the speed lost in a second.</summary>
    public float Drag { get; init; }
    public Emitter Shape { get; init; }

    /// <summary>Radius or half size of the shape.</summary>
    public Vector3 Extent { get; init; }

    /// <summary>Opening of a cone, degrees. It opens forwards.</summary>
    public float Angle { get; init; } = 25;

    /// <summary>A sprite's path; a soft dot without.</summary>
    public string? Picture { get; init; }

    /// <summary>Adds light instead of covering what lies behind.</summary>
    public bool Glows { get; init; }

    /// <summary>They stay behind when the object moves.</summary>
    public bool World { get; init; }
    public int Most { get; init; } = 200;
}

public record struct Particle(Vector3 Place, float Size, float Angle, Color Color);

public class Particles : Renderer
{
    readonly ParticleCloud _cloud = new();
    float _left;

    public ParticleSettings Settings { get; set; } = new();
    public bool PlayOnStart { get; set; }
    public bool Loop { get; set; }
    public bool Unscaled { get; set; }
    public Color Tint { get; set; } = Color.White;

    /// <summary>New particles are still being born.</summary>
    public bool IsPlaying { get; private set; }

    internal override Material Standard => StandardMaterials.Particle;
    internal ReadOnlySpan<Particle> Shown => _cloud.Shown;

    public override Box Bounds =>
        _cloud.Bounds(Settings.World ? Matrix4x4.Identity : Transform.ToWorldMatrix, Transform.Position);

    /// <summary>Does nothing while it plays.</summary>
    public void Play(bool withChildren = true)
    {
        if (!IsPlaying && !IsDestroyed)
        {
            (IsPlaying, _left) = (true, Settings.Seconds);
            _cloud.Burst(Settings, Transform);
        }
        if (withChildren)
            foreach (var child in Transform.Children)
                child.Object.Get<Particles>()?.Play();
    }

    /// <summary>Living particles finish.</summary>
    public void Stop(bool withChildren = true)
    {
        IsPlaying = false;
        if (withChildren)
            foreach (var child in Transform.Children)
                child.Object.Get<Particles>()?.Stop();
    }

    public bool IsAlive(bool withChildren = true)
    {
        if (IsPlaying || _cloud.Shown.Length > 0)
            return true;
        if (withChildren)
            foreach (var child in Transform.Children)
                if (child.Object.Get<Particles>()?.IsAlive() == true)
                    return true;
        return false;
    }

    /// <summary>Shows exactly these.</summary>
    public void Set(ReadOnlySpan<Particle> all) => _cloud.Set(all);

    internal void Step(float seconds)
    {
        if (seconds <= 0)
            return;
        _cloud.Move(Settings, seconds);
        if (!IsPlaying)
            return;
        _cloud.Bear(Settings, Transform, seconds);
        _left -= seconds;
        if (_left <= 0 && !Loop)
            IsPlaying = false;
    }

    protected override void OnStart()
    {
        if (PlayOnStart)
            Play(withChildren: false);
    }

    protected override void OnEnabled()
    {
        Live.Particles.Add(this);
    }

    protected override void OnDisabled()
    {
        Live.Particles.Remove(this);
        IsPlaying = false;
        _cloud.Set([]);
    }
}

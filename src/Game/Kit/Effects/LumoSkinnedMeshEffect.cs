using SnowTown.Presentation;

namespace SnowTown.Kit.Effects;

/// <summary>Glints all over a figure's mesh that move with it, as on a dress that she has just put on.</summary>
public sealed class LumoSkinnedMeshEffect : GameView
{
    const string Template = "Lumo_SkinnedMesh_Effect";

    record struct Glint(int Vertex, float Size, float Angle, float Lifetime, float Left);

    /// <summary>After a pause it begins again; else it goes when the last glint has faded.</summary>
    public bool isLooped;
    public float loopIntervalMin = 7, loopIntervalMax = 14;

    // Seconds; a burst is several emissions.
    public float emitDurationMin = 2, emitDurationMax = 3;
    public float emitIntervalMin, emitIntervalMax = 1;
    public float particleLifetimeMin = 2, particleLifetimeMax = 5;

    /// <summary>New glints at once, as a share of the mesh's corners.</summary>
    public float emitCountRatioMin = 0.01f, emitCountRatioMax = 0.025f;
    public int maxEmitCount = 100;
    public float particleSizeMin = 0.1f, particleSizeMax = 0.6f;

    /// <summary>Size and light of a glint over its life, which lasts from 0 to 1.</summary>
    public Curve particleSizeCurveOverLifetime = Curve.Lines(1, 0, 1, 0);

    readonly Chance _chance = new(11);   // its own: what only glitters must not change what the game rolls
    readonly List<Glint> mParticles = [];
    Particle[] _shown = [];
    float mLoopInterval, mEmitDuration, mEmitInterval;

    public SkinnedRenderer? m_SkinnedRenderer { get; private set; }
    public Particles Particles { get; private set; } = null!;

    public static LumoSkinnedMeshEffect Create(SkinnedRenderer renderer)
    {
        var effect = LumoLoad.Instantiate<LumoSkinnedMeshEffect>(Template, renderer.Transform)!;
        effect.SetSkinnedMeshRenderer(renderer);
        return effect;
    }

    public void SetSkinnedMeshRenderer(SkinnedRenderer renderer) => m_SkinnedRenderer = renderer;

    protected override void OnStart()
    {
        base.OnStart();
        m_SkinnedRenderer ??= Object.Get<SkinnedRenderer>(Search.Above);
        BeginBurst();
    }

    protected override void OnFrame()
    {
        if (!m_SkinnedRenderer.Exists())
            return;
        mEmitDuration -= Clock.Delta;
        if (mEmitDuration > 0 && (mEmitInterval -= Clock.Delta) <= 0)
        {
            EmitParticles();
            mEmitInterval = _chance.Next(emitIntervalMin, emitIntervalMax);
        }
        if (UpdateParticles(Clock.Delta))
            return;
        if (!isLooped)
            Object.Destroy();
        else if ((mLoopInterval -= Clock.Delta) <= 0)
            BeginBurst();
    }

    void BeginBurst()
    {
        mLoopInterval = _chance.Next(loopIntervalMin, loopIntervalMax);
        mEmitDuration = _chance.Next(emitDurationMin, emitDurationMax);
    }

    void EmitParticles()
    {
        if (m_SkinnedRenderer!.Mesh?.Figure.Length is not (> 0 and var corners))
            return;
        var count = Math.Clamp((int)(corners * _chance.Next(emitCountRatioMin, emitCountRatioMax)), 1,
            Math.Min(maxEmitCount, corners));
        for (var i = 0; i < count; i++)
            mParticles.Add(GenerateParticle(_chance.Next(0, corners)));
    }

    Glint GenerateParticle(int vertex)
    {
        var lifetime = _chance.Next(particleLifetimeMin, particleLifetimeMax);
        return new(vertex, _chance.Next(particleSizeMin, particleSizeMax), _chance.Next(-180f, 180f), lifetime, lifetime);
    }

    /// <summary>False when none is left.</summary>
    bool UpdateParticles(float pDelta)
    {
        if (_shown.Length < mParticles.Count)
            Array.Resize(ref _shown, mParticles.Count);
        for (var i = 0; i < mParticles.Count; i++)
        {
            var glint = mParticles[i];
            var light = particleSizeCurveOverLifetime.At(1 - glint.Left / glint.Lifetime);
            _shown[i] = new(m_SkinnedRenderer!.VertexAt(glint.Vertex), glint.Size * light, glint.Angle,
                Color.White.WithAlpha(light));
            mParticles[i] = glint with { Left = glint.Left - pDelta };
        }
        Particles.Set(_shown.AsSpan(0, mParticles.Count));
        mParticles.RemoveAll(static glint => glint.Left <= 0);
        return mParticles.Count > 0 || mEmitDuration > 0;
    }

    /// <summary>Quick and bright: she may try on the next thing at once.</summary>
    [Template(Template)]
    static void Look(SceneObject root)
    {
        var particles = root.Add<Particles>(p => p.Settings = new() { World = true, Glows = true, Picture = "effects/glint" });
        root.Add<LumoSkinnedMeshEffect>(effect =>
        {
            effect.Particles = particles;
            (effect.emitDurationMin, effect.emitDurationMax, effect.emitIntervalMax) = (0.7f, 1, 0.3f);
            (effect.particleLifetimeMin, effect.particleLifetimeMax) = (0.4f, 1);
            (effect.particleSizeMin, effect.particleSizeMax) = (0.02f, 0.085f);
        });
    }
}

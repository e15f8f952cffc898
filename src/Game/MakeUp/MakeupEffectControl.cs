using SnowTown.Characters.Looks;
using SnowTown.Look;

namespace SnowTown.MakeUp;

/// <summary>From where her face is seen.</summary>
public enum MakeupEffectState
{
    Far = 0,
    Near = 1,
}

/// <summary>What flies up from her face when a new piece of one kind is finished.</summary>
[Needs(typeof(Particles))]
public sealed class MakeupEffectItem : SceneComponent
{
    public LumoMakeupCategory category { get; set; }
    public MakeupEffectState state { get; set; }

    public void Play() => Object.Get<Particles>()!.Play();
}

/// <summary>
/// Hearts for the lips, stars for the eyes ...: each kind of make-up has its own, as large from near as from far.
/// </summary>
public sealed class MakeupEffectControl : SceneComponent
{
    const float FarSize = 1.25f;
    const float BeforeHer = 0.08f;   // of the way to the camera
    const float GlintEvery = 0.07f, GlintSpread = 30, GlintSize = 40, CleanRing = 62;

    /// <summary>They fly away from a ring, so that nothing hides what became of her.</summary>
    readonly record struct Burst(string Picture, float Size, int Count, float Ring);

    static readonly Burst Glints = new("effects/glint", 0.022f, 16, 0.085f), Hearts = new("icons/heart", 0.015f, 9, 0.035f);

    static readonly Dictionary<LumoMakeupCategory, Burst> Bursts = new()
    {
        [LumoMakeupCategory.Eyeshadow] = Glints,
        [LumoMakeupCategory.Eyeline] = Glints,
        [LumoMakeupCategory.Eyelash] = Glints,
        [LumoMakeupCategory.Lipstick] = Hearts,
        [LumoMakeupCategory.Lipgloss] = Hearts,
        [LumoMakeupCategory.Cheek] = Hearts with { Ring = 0.075f },
        [LumoMakeupCategory.Painting] = new("icons/star", 0.018f, 16, 0.11f),
    };

    readonly Dictionary<(MakeupEffectState, LumoMakeupCategory), MakeupEffectItem> _effects = [];
    MakeupEffectState m_CameraState;
    float _nextGlint;

    /// <summary>On which glints appear.</summary>
    public SceneObject Sheet { get; set; } = null!;

    public static MakeupEffectControl Add(SceneObject scene, SceneObject sheet)
    {
        var effects = scene.Child("Effects");
        effects.Transform.LocalAngles = new(90, 0, 0);   // rings stand upright before her face
        foreach (var category in Bursts.Keys)
            foreach (var state in Enum.GetValues<MakeupEffectState>())
                AddItem(effects, category, state);
        return effects.Add<MakeupEffectControl>(control => control.Sheet = sheet);
    }

    static void AddItem(SceneObject effects, LumoMakeupCategory category, MakeupEffectState state)
    {
        var burst = Bursts[category];
        var size = burst.Size * (state == MakeupEffectState.Far ? FarSize : 1);
        var item = effects.Child($"{category}{state}");
        item.Add<Particles>(p => p.Settings = new()
        {
            Rate = 0, Burst = burst.Count, Seconds = 0.05f, Life = new(0.6f, 1.1f), Speed = new(0.05f, 0.14f), Drag = 1.2f,
            Size = new(size * 0.6f, size * 1.2f), Growth = 0.4f, Turn = new(-60, 60), Shape = Emitter.Ring,
            Extent = new(burst.Ring),
            Picture = burst.Picture, From = Color.White, To = Color.White.WithAlpha(0), Most = burst.Count,
        });
        item.Add<MakeupEffectItem>(effect => (effect.category, effect.state) = (category, state));
    }

    protected override void OnWake()
    {
        foreach (var effect in Object.GetAll<MakeupEffectItem>(Search.Below))
            _effects.Add((effect.state, effect.category), effect);
    }

    /// <summary>Colour is new there. Now and then one is enough.</summary>
    public void Glint(Vector2 screen)
    {
        if (Clock.Now < _nextGlint)
            return;
        _nextGlint = Clock.Now + GlintEvery;
        var place = Interface.PointOn(Sheet.Transform, screen);
        Ui.Sparkle(Sheet, place.X + Chance.Shared.Next(-GlintSpread, GlintSpread),
            place.Y + Chance.Shared.Next(-GlintSpread, GlintSpread), GlintSize);
    }

    /// <summary>Something was wiped off there.</summary>
    public void Glitter(Vector3 place) => Ui.Glitter(Sheet, CleanRing, 6, GlintSize, Interface.SeenOn(Sheet.Transform, place));

    public void SetCameraState(MakeupEffectState state) => m_CameraState = state;

    /// <param name="category">Without an effect of its own nothing happens.</param>
    /// <param name="area">Of her face.</param>
    public void Play(LumoMakeupCategory category, FaceArea area)
    {
        var middles = area.Middles.ToList();
        var middle = middles.Aggregate(Vector3.Zero, (sum, place) => sum + place) / middles.Count;
        Transform.Position = Vector3.Lerp(middle, Camera.Main!.Transform.Position, BeforeHer);
        if (_effects.TryGetValue((m_CameraState, category), out var effect))
            effect.Play();
    }
}

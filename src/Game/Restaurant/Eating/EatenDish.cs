using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit.Sounds;

namespace SnowTown.Restaurant.Eating;

/// <summary>A dish on her plate. Its clip lets it grow less, and tells what is heard and what is on her spoon.</summary>
sealed class EatenDish : SceneComponent
{
    public const string
        Dips = "sound_effect/spoon", Bites = "sound_effect/eat_bite", Chews = "sound_effect/eat_soft",
        Sips = "sound_effect/eat_sip",
        Yum = "voice/player@eats_yum", Enjoys = "voice/player@eats_enjoys",
        Takes = "takes", Lays = "lays";

    const string Spoken = "voice/", Heard = "sound_effect/";

    SceneObject? _morsel;

    static LumoRoleEntity Girl => LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;

    /// <summary>What she takes into her hand.</summary>
    public SceneObject? Held { get; set; }

    /// <summary>What lies on fork or spoon from the dish to her mouth; the child's own decorations come first.</summary>
    public Func<SceneObject?> NextMorsel { get; set; } = () => null;

    /// <summary>It lies on a spoon; a fork goes through its middle.</summary>
    public bool IsSpooned { get; set; }

    /// <summary>Lays a dish on a template, with the clip that begins when it is served.</summary>
    public static EatenDish AddTo(SceneObject root, AnimationClip clip)
    {
        var dish = root.Add<EatenDish>();
        root.Add<ClipPlayer>(player =>
        {
            player.Default = clip;
            player.Event += dish.Hear;
        });
        return dish;
    }

    void Hear(string call)
    {
        if (call == Takes)
            Girl.Hold(Grip.Pole, Held!);
        else if (call == Lays)
            Girl.LetGo()?.Destroy();
        else if (call.StartsWith(Spoken, StringComparison.Ordinal))
            Speak(call);
        else if (call.StartsWith(Heard, StringComparison.Ordinal))
            LumoAudio.PlaySound(call);
        if (call == Dips)
            Take(NextMorsel());
        else if (call == Chews)
            Take(null);
    }

    /// <summary>Her lips move with it.</summary>
    static void Speak(string word)
    {
        var voice = Girl.Animation.Object;
        LumoAudio.PlayOnTarget(voice, word);
        voice.Get<LivingFigure>()?.Voice = voice.Get<AudioSource>();
    }

    /// <summary>The one before is in her mouth now.</summary>
    void Take(SceneObject? morsel)
    {
        _morsel.OrNone()?.Destroy();
        _morsel = morsel;
        if (morsel == null)
            return;
        var tip = Girl.Transform.Find(Tableware.Tip);
        morsel.Transform.SetParent(tip ?? Transform, Keep.World);
        if (morsel.Get<MeshRenderer>(Search.Below) is { } seen)
            morsel.Transform.Position += morsel.Transform.Parent!.Position
                - (IsSpooned ? seen.Bounds.Center with { Y = seen.Bounds.Min.Y } : seen.Bounds.Center);
    }

    protected override void OnDestroyed() => _morsel.OrNone()?.Destroy();
}

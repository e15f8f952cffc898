using SnowTown.Characters.Motion;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation;

namespace SnowTown.Characters.Roles;

/// <summary>
/// She is the first thing that a small child taps: then she giggles, and if she has time, she shows that it was funny.
/// </summary>
public sealed class Ticklish : GameView
{
    const string Giggle = "voice/player@salon_smile", Idle = "standby";
    const float Seconds = 0.9f;
    const float Aside = 0.26f, AboveHead = 0.4f;   // metres from her neck's end, with her hair

    Routine? _laugh;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;

    /// <summary>Where a patient sits in her place.</summary>
    public Func<LumoRoleEntity?>? Patient { get; set; }

    protected override void AddListeners()
    {
        base.AddListeners();
        Gestures.Tapped += OnTap;   // also where a scene wants no gestures
    }

    protected override void RemoveListeners()
    {
        Gestures.Tapped -= OnTap;
        base.RemoveListeners();
    }

    void OnTap(TapGesture tap)
    {
        if (!Interface.Enabled || (Patient != null ? Patient() : roleControl.CurRole) is not { Object.Active: true } girl
            || Interface.TargetAt(tap.Position) != null || !IsOn(girl, tap.Position))
            return;
        if (girl.Animation.CurrAnimData?.AnimName.EndsWith(Idle, StringComparison.Ordinal) == true)
            girl.Animation.React(Feeling.Funny);
        LumoAudio.PlayOnTarget(girl.Object, Giggle);
        _laugh?.Stop();
        _laugh = Run(Laugh(girl.Animation.animator.Object.Get<LivingFigure>()!));
    }

    static IEnumerator Laugh(LivingFigure figure)
    {
        figure.Laughs = true;
        yield return Wait.Seconds(Seconds);
        figure.Laughs = false;
    }

    static bool IsOn(LumoRoleEntity girl, Vector2 point)
    {
        var head = girl.Body.GetBone(LumoRoleBoneID.Head)!.Position;
        var eye = Camera.Main!;
        var (middle, top) = (eye.ToScreen(head), eye.ToScreen(head + new Vector3(0, AboveHead, 0)));
        return MathF.Abs(point.X - middle.X) < (top.Y - middle.Y) * Aside / AboveHead && point.Y < top.Y
            && point.Y > eye.ToScreen(girl.Transform.Position).Y;
    }
}

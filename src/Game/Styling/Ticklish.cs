/*
 * Answers a tap on the current girl with a giggle, a laugh of 0.9 seconds and, if she stands idle,
 * a funny reaction. OnTap sorts out the taps that count, IsOn measures them against her place on
 * the screen, and Laugh runs as a routine that sets her figure's flag and clears it again. The
 * running laugh is kept, so that a new tap can replace it.
 */
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Touch;
using SnowTown.Presentation;

namespace SnowTown.Styling;

/// <summary>She is the first thing that a small child taps: then she giggles, and if she has time, she shows that it was funny.</summary>
public sealed class Ticklish : GameView
{
    const string Giggle = "voice/player@salon_smile", Idle = "standby";
    const float Seconds = 0.9f;
    const float Aside = 0.26f, AboveHead = 0.4f;   // metres from her neck's end, with her hair

    Routine? _laugh;

    [Inject] public TapGestureSignal tapSignal { get; set; } = null!;
    [Inject] public LumoRoleControl roleControl { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(tapSignal, OnTap);
    }

    void OnTap(TapGesture tap)
    {
        if (roleControl.CurRole is not { Object.Active: true } girl || Interface.TargetAt(tap.Position) != null || !IsOn(girl, tap.Position))
            return;
        // Any other clip runs on undisturbed, and she only giggles.
        if (girl.Animation.CurrAnimData?.AnimName.EndsWith(Idle, StringComparison.Ordinal) == true)
            girl.Animation.React(Feeling.Funny);
        LumoAudio.PlayOnTarget(girl.Object, Giggle);
        // Left running, the earlier laugh would clear the flag in the middle of the new one.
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
        // Her half width follows her size on the screen: if the 0.4 metres above the head bone
        // span 80 units, 80 * 0.26 / 0.4 = 52 count to each side.
        return MathF.Abs(point.X - middle.X) < (top.Y - middle.Y) * Aside / AboveHead && point.Y < top.Y && point.Y > eye.ToScreen(girl.Transform.Position).Y;
    }
}

using SnowTown.Characters.Motion;
using SnowTown.Look;
using SnowTown.Rankings.Profile;

namespace SnowTown.Rankings.Lists;

// While she climbs, she herself rides on her row: everybody sees who comes there.
public sealed partial class RankItemButton
{
    const float RiderAt = 170, RiderSize = 232, RowTop = 46;   // units
    const float RiseSeconds = 0.3f, RaysSize = 380;

    static readonly Vector3 RidersEye = new(0, 1.06f, 2.02f);   // from her waist up

    LivePicture? _rider;
    Picture? _rays;

    /// <summary>She comes up behind it.</summary>
    public void Mount()
    {
        _rider = Object.Child("Rider").Sized(RiderSize, RiderSize).Add<LivePicture>(picture => picture.TakesTouches = false);
        _rider.Object.Add<LiveGirl>(girl => (girl.Eye, girl.GreetsAfter, girl.Gestures) = (RidersEye, 0, ["girl_fly"]));
        Rise(0, 1, Ease.OutBack);
    }

    /// <summary>She has arrived.</summary>
    public void Triumph()
    {
        var girl = _rider!.Object.Get<LiveGirl>()!;
        girl.Play(AnimatorControllers.Joy);
        girl.Gestures = ["wave", "proud", "happy"];
        _rays = Ui.Rays(Object, "Rays", Palette.Yellow, RaysSize).At(Corner.Left, RiderAt, RowTop + RiderSize * 0.45f);
        _rays.Transform.SiblingIndex = 0;
        _rays.Object.Appear();
    }

    public void Dismount()
    {
        if (_rays is { } rays)
            Tween.Fade(rays.Object, 0, RiseSeconds).Then(rays.Object.Destroy);
        Rise(1, 0, Ease.InBack).Then(_rider!.Object.Destroy);
    }

    /// <summary>So much of her is seen above the row.</summary>
    Tween Rise(float from, float to, Ease ease) => Tween.Value(_rider!.Object, from, to, RiseSeconds, share =>
    {
        share = Math.Clamp(share, 0.01f, 1);
        _rider.Part = new(0, 1 - share, 1, share);   // her head first
        _rider.Sized(RiderSize, RiderSize * share).At(Corner.Left, RiderAt, RowTop + RiderSize * share / 2);
    }).With(ease);
}

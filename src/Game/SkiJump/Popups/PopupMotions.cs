using SnowTown.Kit.Tweens;

namespace SnowTown.SkiJump.Popups;

static class PopupMotions
{
    /// <summary>Grows out of nothing when it is shown, and shrinks back into it. Also while the game stands still.</summary>
    public static LumoTweenShowOrHide Growing(this SceneObject thing)
    {
        thing.Add<LumoTweenScale>(tween =>
            (tween.scaleRange, tween.tweenEaseType) = (new(Vector3.Zero, Vector3.One), Ease.OutBack));
        return thing.Add<LumoTweenShowOrHide>();
    }

    /// <summary>Comes down on the paper with a thump.</summary>
    public static Tween StampDown(this SceneObject stamp, float seconds)
    {
        const float from = 3;
        stamp.ActiveSelf = true;
        stamp.Transform.LocalScale = new(from, from, 1);
        var tone = Tone.Of(stamp)!;
        tone.Color = tone.Color.WithAlpha(0);   // at first it would hide too much
        Tween.Fade(stamp, 1, seconds).With(Ease.InQuad);
        return Tween.Scale(stamp, Vector3.One, seconds).With(Ease.InQuad);
    }
}

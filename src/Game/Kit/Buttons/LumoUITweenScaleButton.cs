/*
 * Keeps a button growing and shrinking in an endless tween. It begins in OnStart if both switches
 * allow it, or through PlayTweenScale, which also turns TweenScaleEnable on so that later releases
 * resume it.
 */
using SnowTown.Kit.Values;

namespace SnowTown.Kit.Buttons;

/// <summary>A button that breathes, so that it is found.</summary>
public class LumoUITweenScaleButton : LumoUINormalButton
{
    public bool TweenScaleEnable = true;
    public bool startAutomatically = true;
    public bool ignoreTimeScale = true;
    public float pingpongTime = 0.8f;
    public LumoVector3Range scaleRange = new(Vector3.One, new(1.1f));

    public void PlayTweenScale()
    {
        TweenScaleEnable = true;
        Breathe(scaleRange.From, scaleRange.To);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (startAutomatically && TweenScaleEnable)
            PlayTweenScale();
    }

    /// <summary>Let go while it is large, it breathes on from there.</summary>
    protected override void OnButtonPress(bool press)
    {
        base.OnButtonPress(press);
        // Must follow the base call, which has just started a tween to the original scale; Breathe
        // cancels that one.
        if (!press && TweenScaleEnable)
            Breathe(scaleRange.To, scaleRange.From);
    }

    void Breathe(Vector3 from, Vector3 to)
    {
        Tween.Cancel(Object);
        Transform.LocalScale = from;
        // One way takes pingpongTime, so at 0.8 a whole breath lasts 1.6 seconds.
        var motion = Tween.Scale(Object, to, pingpongTime).With(Ease.InOutQuad).Repeat(-1, backAndForth: true);
        if (ignoreTimeScale)
            motion.Unscaled();
    }
}

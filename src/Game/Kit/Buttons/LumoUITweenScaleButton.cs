using SnowTown.Kit.Values;

namespace SnowTown.Kit.Buttons;

/// <summary>A button that breathes until it is pressed.</summary>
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
        Tween.Cancel(Object);
        Transform.LocalScale = scaleRange.From;
        var motion = Tween.Scale(Object, scaleRange.To, pingpongTime).With(Ease.InOutQuad).Repeat(-1, backAndForth: true);
        if (ignoreTimeScale)
            motion.Unscaled();
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (startAutomatically && TweenScaleEnable)
            PlayTweenScale();
    }
}

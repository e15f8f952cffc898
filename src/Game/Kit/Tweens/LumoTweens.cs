/*
 * Gives LumoTweenBase its concrete movements: position, angles, scale, colour and alpha. TweenInit
 * sets the value to one end of the range at once; TweenRun starts a tween to an end and hands it
 * to the base, which adds ease, wrapping and the end action. Both choose the end through
 * RangeEnds, and the base passes them opposite flags to leave the start side. Where the object
 * lacks an area or a tone, TweenInit does nothing and TweenRun returns null, so the base calls the
 * end action straight away.
 */
using SnowTown.Kit.Values;

namespace SnowTown.Kit.Tweens;

public sealed class LumoTweenPosition : LumoTweenBase
{
    public LumoVector3Range positionRange = new(Vector3.Zero, Vector3.One);
    public bool isLocal = true;

    protected override void TweenInit(bool reversed)
    {
        if (isLocal)
            Transform.LocalPosition = positionRange.End(reversed);
        else
            Transform.Position = positionRange.End(reversed);
    }

    /// <summary>
    /// The last argument asks for world space, hence the negation; it has to match the space
    /// TweenInit writes to. Kiln is spelled out because plain Tween here would mean the inherited
    /// method.
    /// </summary>
    protected override Tween? TweenRun(bool reversed, float time) =>
        Kiln.Tween.Move(Object, positionRange.End(reversed), time, !isLocal);
}

/// <summary>Of an object of the interface: its place relative to its anchors.</summary>
public sealed class LumoTweenAnchoredPosition : LumoTweenBase
{
    public LumoVector3Range positionRange = new(Vector3.Zero, Vector3.One);

    protected override void TweenInit(bool reversed)
    {
        if (Object.HasArea)
            Object.Area.Position = positionRange.End(reversed);
    }

    protected override Tween? TweenRun(bool reversed, float time) =>
        Object.HasArea ? Kiln.Tween.MoveArea(Object, positionRange.End(reversed), time) : null;
}

/// <summary>In degrees.</summary>
public sealed class LumoTweenRotate : LumoTweenBase
{
    public LumoVector3Range angleRange = new(Vector3.Zero, Vector3.One);
    public bool isLocal = true;

    protected override void TweenInit(bool reversed)
    {
        if (isLocal)
            Transform.LocalAngles = angleRange.End(reversed);
        else
            Transform.Angles = angleRange.End(reversed);
    }

    protected override Tween? TweenRun(bool reversed, float time) =>
        Kiln.Tween.Turn(Object, angleRange.End(reversed), time, !isLocal);
}

public sealed class LumoTweenScale : LumoTweenBase
{
    /// <summary>
    /// Left as it is, it swells by a tenth from normal size.
    /// </summary>
    public LumoVector3Range scaleRange = new(Vector3.One, new(1.1f));

    protected override void TweenInit(bool reversed) => Transform.LocalScale = scaleRange.End(reversed);
    protected override Tween? TweenRun(bool reversed, float time) => Kiln.Tween.Scale(Object, scaleRange.End(reversed), time);
}

/// <summary>Of its picture, text or material, whichever it has.</summary>
public sealed class LumoTweenColor : LumoTweenBase
{
    public LumoColorRange colorRange = new(new(0, 0, 0, 0), Color.White);

    protected override void TweenInit(bool reversed)
    {
        if (Tone.Of(Object) is { } tone)
            tone.Color = colorRange.End(reversed);
    }

    protected override Tween? TweenRun(bool reversed, float time) =>
        Tone.Of(Object) is null ? null : Kiln.Tween.Tint(Object, colorRange.End(reversed), time);
}

public sealed class LumoTweenAlpha : LumoTweenBase
{
    public LumoFloatRange alphaRange = new(0, 1);

    /// <summary>
    /// Jump and tween both take their alpha from here, so they agree when a range goes too far: an
    /// end of 1.5 counts as 1.
    /// </summary>
    float Alpha(bool reversed) => Math.Clamp(alphaRange.End(reversed), 0, 1);

    protected override void TweenInit(bool reversed)
    {
        // Replaces the alpha alone and keeps whatever colour the object has at this moment.
        if (Tone.Of(Object) is { } tone)
            tone.Color = tone.Color.WithAlpha(Alpha(reversed));
    }

    protected override Tween? TweenRun(bool reversed, float time) =>
        Tone.Of(Object) is null ? null : Kiln.Tween.Fade(Object, Alpha(reversed), time);
}

static class RangeEnds
{
    /// <summary>
    /// With a range of 0 to 1 and a start that isn't reversed, TweenInit(false) sets 0 and
    /// TweenRun(true) heads for 1.
    /// </summary>
    public static T End<T>(this LumoRange<T> range, bool reversed) => reversed ? range.To : range.From;
}

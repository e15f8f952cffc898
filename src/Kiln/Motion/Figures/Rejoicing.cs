namespace Kiln;

/// <summary>A great moment: a clip that is laid over whatever else she does, while she looks at something.</summary>
public sealed record Rejoicing(AnimationClip Clip, Transform At);

/// <summary>Lays it over her pose, from its beginning, and fades it in and out.</summary>
sealed class RejoicingLayer(Rig rig)
{
    readonly BonePose _pose = new(rig.Bones.Length);
    Rejoicing? _last;
    double _since;

    public void LayOver(Rejoicing? rejoicing, float share, double now)
    {
        if (rejoicing != null && rejoicing != _last)
            (_last, _since) = (rejoicing, now);
        if (share <= 0 || _last is not { Clip: var clip })
            return;
        var second = (float)(now - _since);
        rig.Bind(clip).Sample(clip.Wrap == Wrap.Loop ? second % clip.Seconds : second, _pose);
        rig.Pose.Mix(_pose, Ease.Smooth.At(share));
    }
}

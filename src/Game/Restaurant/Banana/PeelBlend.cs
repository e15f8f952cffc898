/*
 * Bends a strip by mixing neighbouring stage meshes into a mesh of its own, which the strip's
 * renderer shows. Whoever moves the object along x sets the progress; OnLateFrame reads it and
 * mixes anew only when it has changed.
 */
namespace SnowTown.Restaurant.Banana;

/// <summary>
/// One strip of peel. Clips and fingers move this empty object from 0 to 1 along x, and the strip bends from closed to open: what
/// lies between two modelled stages is mixed.
/// </summary>
sealed class PeelBlend : SceneComponent
{
    const int Stages = 9;

    readonly Mesh _mixed = new();
    /// <summary>
    /// Outside 0 to 1, so that the first frame always mixes.
    /// </summary>
    float _shown = -1;
    Mesh[] _stages = [];

    public static PeelBlend AddTo(SceneObject banana, int strip)
    {
        var renderer = banana.Transform.Find($"Strip{strip}")!.Object.Get<MeshRenderer>()!;
        return banana.Child($"Peel{strip}").Add<PeelBlend>(peel =>
        {
            // Vertices are mixed one by one under the indices of stage 0, so all stages need the
            // same vertices in the same order. Still is copied, or mixing would overwrite the
            // stage itself.
            peel._stages = [.. Enumerable.Range(0, Stages)
                .Select(stage => Resources.Get<Mesh>($"Food/Banana_{stage}/Strip{strip}")!)];
            (peel._mixed.Indices, peel._mixed.Still) = (peel._stages[0].Indices, [.. peel._stages[0].Still]);
            renderer.Mesh = peel._mixed;
        });
    }

    public float Progress
    {
        get => Transform.LocalPosition.X;
        set => Transform.LocalPosition = new(value, 0, 0);
    }

    protected override void OnLateFrame()
    {
        var progress = Math.Clamp(Progress, 0, 1);
        if (progress == _shown)
            return;
        _shown = progress;
        var at = progress * (Stages - 1);
        // Progress 0.3 gives 2.4: stage 2 mixed with stage 3 by 0.4. At 1 the limit picks stage 7
        // with a share of 1, which is stage 8 without reaching past the end.
        var stage = Math.Min((int)at, Stages - 2);
        Mix(_stages[stage].Still, _stages[stage + 1].Still, at - stage);
        _mixed.Changed();
    }

    void Mix(StillVertex[] from, StillVertex[] to, float share)
    {
        for (var i = 0; i < from.Length; i++)
        {
            ref var vertex = ref _mixed.Still[i];
            // What cannot be mixed comes whole from the nearer stage; place and normal are then
            // overwritten.
            vertex = share < 0.5f ? from[i] : to[i];
            vertex.Place = Vector3.Lerp(from[i].Place, to[i].Place, share);
            vertex.Normal = PackedNormal.Pack(
                Vector3.Normalize(Vector3.Lerp(PackedNormal.Unpack(from[i].Normal), PackedNormal.Unpack(to[i].Normal), share)));
        }
    }

    protected override void OnDestroyed() => _mixed.DestroyNow();
}

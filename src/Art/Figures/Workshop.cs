using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Figures.Hair;
using SnowTown.Art.Figures.Tailoring;
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures;

/// <summary>
/// The girl whom all clothes are made to measure for. Everything is modelled in her workshop units and scaled once, when packed.
/// </summary>
sealed class Workshop
{
    /// <summary>One measures her for everybody.</summary>
    public static readonly Workshop Shared = new();

    public readonly BodyShape Shape = BodyShape.Girl;
    public readonly Skeleton Skeleton;
    public readonly HeadMaker Head;
    public readonly BodyMaker Body;
    public readonly Tailor Tailor;

    Workshop()
    {
        Skeleton = new Skeleton(Shape);
        Head = new HeadMaker(Shape, Skeleton["Bip001 Head"]);
        Body = new BodyMaker(Shape, Skeleton);
        Tailor = new Tailor(Body, Head);
    }

    /// <param name="ribbon">Ties, and a band with a bow if it has one.</param>
    /// <param name="underHat">Pressed flat where a hat sits, and without a band.</param>
    public IEnumerable<Part> Hair(Action<HairMaker> style, FigureLook hair, FigureLook ribbon, bool hasBand, bool underHat)
    {
        var maker = new HairMaker(Head, Skeleton, underHat);
        yield return new("hair", maker.Make(style), hair, HasOutline: false, Detail: Detail.Fine);
        if (maker.Ties.Triangles > 0)
            yield return new("hair tie", maker.Ties, ribbon, HasOutline: false);
        if (!hasBand || underHat)
            yield break;
        foreach (var part in Tailor.Headband(ribbon, ribbon))
            yield return part;
    }

    /// <summary>The jaw keeps light from the neck.</summary>
    public WorkMesh Neck() =>
        Body.Neck(shoulders: true).Each(v =>
        {
            v.Light *= 0.40f + 0.60f * Ease.Smooth.At(Head.Skull((v.Position - Head.Centre) / Head.Size) / 0.42f);
            return v;
        });
}

/*
 * Holds the one skeleton, head and body that all boys' meshes are made from, and hands out
 * packers, tailors and hair. The skeleton is a field initializer and so exists before the
 * constructor builds head and body on it. TailorFor widens only the body; skeleton and head stay
 * shared, so clothes of every width fit the same bones.
 */
using SnowTown.Art.Figures;
using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Figures.Hair;
using SnowTown.Art.Figures.Tailoring;
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Wardrobe.Boys;

/// <summary>The boy whom all boys' clothes are made to measure for.</summary>
sealed class BoysWorkshop
{
    public static readonly BoysWorkshop Shared = new();

    public readonly Skeleton Skeleton = new(BoyShape.All);
    public readonly HeadMaker Head;
    public readonly BodyMaker Body;

    BoysWorkshop()
    {
        Head = new(BoyShape.All, Skeleton["Bip001 Head"]);
        Body = new(BoyShape.All, Skeleton);
    }

    /// <summary>
    /// Divides the scale by Taller, which the role's size in BoysLists multiplies in again; change
    /// both or neither.
    /// </summary>
    public FigurePacker Packer => new(Skeleton, BoyShape.All.Scale / BoyShape.Taller);

    /// <param name="wide">1 = slim.</param>
    public Tailor TailorFor(float wide) => wide == 1 ? new(Body, Head) : new(new BodyMaker(BoyShape.All with
    {
        WaistHalf = BoyShape.All.WaistHalf * wide,
        ChestHalf = BoyShape.All.ChestHalf * (1 + (wide - 1) * 0.6f),
        Limbs = BoyShape.All.Limbs * (1 + (wide - 1) * 0.5f),
    }, Skeleton), Head);

    public WorkMesh Hair(Action<HairMaker> style, bool underHat) => new HairMaker(Head, Skeleton, underHat).Make(style);
}

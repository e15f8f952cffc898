using SnowTown.Art.Figures;
using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Figures.Hair;
using SnowTown.Art.Figures.Tailoring;
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Wardrobe.Boys;

/// <summary>
/// The boy whom all boys' clothes are made to measure for. He is packed as high in the hips as the girls, so that every clip fits
/// him too, and the game then shows him <see cref="Taller"/>.
/// </summary>
sealed class BoysWorkshop
{
    public static readonly BoysWorkshop Shared = new();

    public readonly BodyShape Shape = new()
    {
        Height = 1.31f, HipHeight = 0.748f, TorsoLength = 0.306f, ShoulderHalf = 0.114f, HipHalf = 0.098f, WaistHalf = 0.085f,
        ChestHalf = 0.101f, UpperArm = 0.166f, Forearm = 0.152f, Hand = 0.112f, Limbs = 1.08f, HeadSize = 0.182f,
    };

    public readonly Skeleton Skeleton;
    public readonly HeadMaker Head;
    public readonly BodyMaker Body;

    BoysWorkshop()
    {
        Skeleton = new(Shape);
        Head = new(Shape, Skeleton["Bip001 Head"]);
        Body = new(Shape, Skeleton);
    }

    public float Taller => Shape.HipHeight * Shape.Scale / (BodyShape.Girl.HipHeight * BodyShape.Girl.Scale);

    /// <summary>Metres per workshop unit, as he is packed; clips for him are made in this size.</summary>
    public float Scale => Shape.Scale / Taller;

    public FigurePacker Packer => new(Skeleton, Scale);

    /// <param name="wide">1 = slim.</param>
    public Tailor TailorFor(float wide) => wide == 1 ? new(Body, Head) : new(new BodyMaker(Shape with
    {
        WaistHalf = Shape.WaistHalf * wide,
        ChestHalf = Shape.ChestHalf * (1 + (wide - 1) * 0.6f),
        Limbs = Shape.Limbs * (1 + (wide - 1) * 0.5f),
    }, Skeleton), Head);

    public WorkMesh Hair(Action<HairMaker> style, bool underHat) => new HairMaker(Head, Skeleton, underHat).Make(style);
}

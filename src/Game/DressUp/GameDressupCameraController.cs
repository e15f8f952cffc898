using SnowTown.Styling;

namespace SnowTown.DressUp;

/// <summary>Where her clothes are looked at from.</summary>
public sealed class GameDressupCameraController : WardrobeCameraController<LumoDressupCategoryData>
{
    static readonly CameraPose Head = new(new(-0.14f, 1.349f, 1.313f), new(3.64f, 172, 0.84f));
    static readonly CameraPose Feet = new(new(-0.1f, 0.7f, 1.46f), new(7.2f, 172, 0));

    /// <summary>Her shoes large in front, and above them her face, which says what she thinks of them.</summary>
    static readonly CameraPose LowDown = new(new(0.02f, 0.4f, 2), new(-10.1f, 178, 0));

    [Inject] public GameDressupCategoryBtnLoadFinishSignal loadFinishSignal { get; set; } = null!;

    protected override Signal<LumoDressupCategoryData> Shown => loadFinishSignal;
    protected override CameraPose First => Head;

    protected override CameraPose? CloseUpOf(string categoryID) => categoryID switch
    {
        "accessories" or "hat" => Head,
        "shoes" => Feet,
        _ => null,
    };

    protected override CameraPose? SeeingAsFrom(string categoryID) => categoryID == "shoes" ? LowDown : null;
}

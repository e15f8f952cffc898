/*
 * Gives the camera of the equipment shop its poses: it begins at the head, and the signal that a
 * category is shown brings the next one.
 */
using SnowTown.Styling;

namespace SnowTown.SkiShop;

/// <summary>Where her equipment is looked at from.</summary>
public sealed class GameSkiEquipCameraController : WardrobeCameraController<LumoSkiEquipCategoryData>
{
    static readonly CameraPose Hands = new(new(-0.088f, 1.157f, 1.431f), new(0, 172, 0));
    static readonly CameraPose Head = new(new(-0.04f, 1.336f, 1), new(0, 172, 0));

    [Inject] public GameSkiEquipCategoryBtnLoadFinishSignal loadFinishSignal { get; set; } = null!;

    protected override Signal<LumoSkiEquipCategoryData> Shown => loadFinishSignal;
    protected override CameraPose First => Head;

    /// <summary>
    /// Kinds such as skis and poles get null, as they have no close-up of their own.
    /// </summary>
    protected override CameraPose? CloseUpOf(string categoryID) => categoryID switch
    {
        "gloves" => Hands,
        "goggles" or "helmet" => Head,
        _ => null,
    };
}

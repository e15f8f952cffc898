using SnowTown.Styling;

namespace SnowTown.DressUp;

/// <summary>Where her clothes are looked at from.</summary>
public sealed class GameDressupCameraController : StylingCameraController
{
    static readonly CameraPose Head = new(new(-0.14f, 1.349f, 1.313f), new(3.64f, 172, 0.84f));
    static readonly CameraPose Feet = new(new(-0.1f, 0.7f, 1.46f), new(7.2f, 172, 0));

    [Inject] public GameDressupCategoryBtnLoadFinishSignal loadFinishSignal { get; set; } = null!;

    protected override CameraPose First => Head;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(loadFinishSignal, OnDressupCategoryBtnLoadFinish);
    }

    void OnDressupCategoryBtnLoadFinish(LumoDressupCategoryData data) => LookFrom(data.CategoryID switch
    {
        "accessories" or "hat" => Head,
        "shoes" => Feet,
        _ => null,
    });
}

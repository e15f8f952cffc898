/*
 * Plays one clip, drawn by chance from the map's general click names, once on the effects layer
 * when its button is clicked.
 */
namespace SnowTown.Presentation.Sounds;

/// <summary>Lets the button on the same object click.</summary>
[Needs(typeof(Button))]
public sealed class ButtonClickSound : MainView
{
    [Inject] public SoundManager soundManager { get; set; } = null!;

    protected override void AddListeners() => Listen(Object.Get<Button>()!, DoOnClick);

    void DoOnClick() => soundManager.PlaySound(SoundMapping.Map.GeneralButtonClick, SoundLayer.Main, isLooping: false);
}

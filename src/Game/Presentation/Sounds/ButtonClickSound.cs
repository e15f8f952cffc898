namespace SnowTown.Presentation.Sounds;

/// <summary>Lets the button on the same object click.</summary>
[Needs(typeof(Button))]
public sealed class ButtonClickSound : MainView
{
    Button _button = null!;

    [Inject] public SoundManager soundManager { get; set; } = null!;

    protected override void OnWake()
    {
        _button = Object.Get<Button>()!;
        base.OnWake();
    }

    protected override void AddListeners() => _button.Clicked += DoOnClick;
    protected override void RemoveListeners() => _button.Clicked -= DoOnClick;

    void DoOnClick() => soundManager.PlaySound(SoundMapping.Map.GeneralButtonClick, SoundLayer.Main, isLooping: false);
}

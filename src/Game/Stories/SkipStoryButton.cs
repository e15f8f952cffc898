/*
 * Flips the story-skipping flag in the injected game data on each click and shows the current
 * value on the button's label. On waking, the object destroys itself unless god mode is enabled.
 */
using SnowTown.Kit;
using SnowTown.Presentation;
using SnowTown.Records;

namespace SnowTown.Stories;

/// <summary>For developers: nobody tells anything until the game ends.</summary>
public sealed class SkipStoryButton : GameView
{
    Button mainButton = null!;
    Label? buttonContent;

    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;

    protected override void OnWake()
    {
        base.OnWake();
        if (!LumoDebugSettingsData.Instance.IsGodModeEnabled)
            Object.Destroy();
    }

    protected override void OnStart()
    {
        base.OnStart();
        buttonContent = Object.Get<Label>(Search.Below);
        mainButton = LumoLoad.GetOrAddComponent<Button>(Object);
        mainButton.Clicked += OnbuttonClick;
        UpdateButton();
    }

    /// <summary>
    /// Without a label the null-conditional assignment does nothing, and a click still flips the
    /// flag.
    /// </summary>
    void UpdateButton() => buttonContent?.Text = $"skipStory:{gameGlobalData.isSkipStory}";

    void OnbuttonClick()
    {
        gameGlobalData.isSkipStory = !gameGlobalData.isSkipStory;
        UpdateButton();
    }
}

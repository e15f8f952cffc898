/*
 * Listens for clicks on normal buttons and compares the button's key with two constants to open
 * the leaderboard or the achievements. ProfilePopup gives these same constants to its buttons, so
 * a changed value stays in step on both sides.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Presentation;
using SnowTown.Records;

namespace SnowTown.Rankings.Medals;

/// <summary>Answers the two buttons that lead to her scores and her cups.</summary>
public sealed class GameCenter : GameView
{
    public const string Leaderboard = "Profile_GameCenter", Achievements = "Profile_Achievement";

    [Inject] public LumoUIButtonClickSignal uiButtonClickSignal { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(uiButtonClickSignal, OnUIButtonClick);
    }

    void OnUIButtonClick(LumoUINormalButton button)
    {
        // A button that goes by its ButtonID is passed over, as the choice below rests on the key.
        if (!Object.Active || button.UseButtonID)
            return;
        if (button.ButtonKey == Leaderboard)
            LumoGcGpgsService.Instance.ShowLeaderboard();
        else if (button.ButtonKey == Achievements)
            LumoGcGpgsService.Instance.ShowAchievements();
    }
}

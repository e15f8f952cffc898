/*
 * Leads from the leaderboard and achievements buttons to the screens of a games service. Both
 * views hand their clicks to GamesDoor.Open, which checks connection and sign-in and only then
 * dispatches the signal it was given. The two commands do the showing, by calling the social
 * service.
 */
using SnowTown.Foundation.Logging;
using SnowTown.Presentation;
using SnowTown.Presentation.Sounds;
using SnowTown.Publishing.Device;
using SnowTown.Publishing.Services;

namespace SnowTown.Backstage.Online.Social;

public sealed class RequestShowLeaderboardSignal : Signal;
public sealed class RequestShowAchievementsSignal : Signal;

public sealed class ShowLeaderboardButtonCommand : Command
{
    [Inject] public ISocialService socialService { get; set; } = null!;

    public override void Execute()
    {
        CoreLogger.LogDebug("ShowLeaderboardCommand", nameof(Execute));
        socialService.ShowLeaderboard();
    }
}

public sealed class ShowAchievementsCommand : Command
{
    [Inject] public ISocialService socialService { get; set; } = null!;

    public override void Execute()
    {
        CoreLogger.LogDebug("AchievementsButtonCommand", nameof(Execute));
        socialService.ShowAchievements();
    }
}

/// <summary>Opens the leaderboard of a games service. Needs a button on the same object.</summary>
[Needs(typeof(Button))]
public sealed class LeaderboardButtonView : GameView
{
    [Inject] public RequestShowLeaderboardSignal showLeaderboardSignal { get; set; } = null!;
    [Inject] public NetworkCheck networkCheck { get; set; } = null!;
    [Inject] public ISocialService socialService { get; set; } = null!;
    [Inject] public SoundManager soundManager { get; set; } = null!;

    protected override void OnWake()
    {
        base.OnWake();
        // The Needs attribute above asks for a button on this object, which is why the result
        // isn't checked for null.
        Object.Get<Button>()!.Clicked += OnClick;
    }

    public void OnClick() =>
        GamesDoor.Open("LeaderBoardButton", showLeaderboardSignal, soundManager, networkCheck, socialService);
}

/// <summary>The same for achievements.</summary>
[Needs(typeof(Button))]
public sealed class AchievementsButtonView : MainView
{
    [Inject] public RequestShowAchievementsSignal showAchievementsSignal { get; set; } = null!;
    [Inject] public NetworkCheck networkCheck { get; set; } = null!;
    [Inject] public ISocialService socialService { get; set; } = null!;
    [Inject] public SoundManager soundManager { get; set; } = null!;

    protected override void OnWake()
    {
        base.OnWake();
        Object.Get<Button>()!.Clicked += OnClick;
    }

    public void OnClick() =>
        GamesDoor.Open("AchievementsButton", showAchievementsSignal, soundManager, networkCheck, socialService);
}

/// <summary>
/// What a games service shows is only for who is online and known there. Where no server can be asked, scores and cups are kept
/// on this computer and need no connection.
/// </summary>
static class GamesDoor
{
    /// <summary>
    /// Takes the plain Signal type, so both buttons share the same checks and differ only in what
    /// is dispatched at the end.
    /// </summary>
    public static void Open(string button, Signal show, SoundManager soundManager, NetworkCheck networkCheck,
        ISocialService socialService)
    {
        // Played before the checks, so a click that gets no further is heard too.
        soundManager.PlaySound(SoundMapping.Map.GeneralButtonClick, SoundLayer.Main, isLooping: false);
        Log.Info($"{button}.OnClick");
        // With no address to check against, the connection isn't asked for at all and the click
        // goes on to the sign-in.
        if (NetworkCheck.NetworkCheckUrl != "" && !networkCheck.HasInternetConnection())
        {
            networkCheck.ShowNoConnectionPopup();
            return;
        }
        Log.Info("PassedConnectionCheck");
        // This click only starts the sign-in. Nothing here remembers what she wanted to see, so
        // the screen opens with a later click, once she is authenticated.
        if (!socialService.IsAuthenticated)
        {
            socialService.Authenticate();
            return;
        }
        Log.Info($"{button}.IsAuthenticated");
        show.Dispatch();
    }
}

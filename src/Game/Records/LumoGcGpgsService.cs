using SnowTown.Presentation;
using SnowTown.Presentation.Modals;
using SnowTown.Publishing.Analytics;
using SnowTown.Publishing.Services;

namespace SnowTown.Records;

/// <summary>Stands between the game and the games service: asks for the age first, and signs in only who is old enough.</summary>
public sealed class LumoGcGpgsService : GameView
{
    /// <summary>The popup that asks for the age.</summary>
    public const string AgeGate = "GameAgeGatePopup";

    const string ageGateAgeKey = "GameAgeGateAgeKey";
    const int OldestChild = 12;      // must not be signed in
    const int OldestInBracket = 13;  // of the two brackets that the event log knows

    static readonly PerRun<LumoGcGpgsService?> instance = new(() => null);

    bool processingAgeGate;

    [Inject] public IModalityManager modalityManager { get; set; } = null!;
    [Inject] public ISocialService socialService { get; set; } = null!;
    [Inject] public LeaderboardConfigModel leaderboardConfigModel { get; set; } = null!;
    [Inject] public AchievementsConfigModel achievementsConfigModel { get; set; } = null!;

    /// <summary>Made on first use; it outlives all scenes.</summary>
    public static LumoGcGpgsService Instance
    {
        get
        {
            if (!instance.Value.Exists())
                instance.Value = new SceneObject(nameof(LumoGcGpgsService)) { Persistent = true }.Add<LumoGcGpgsService>();
            return instance.Value;
        }
    }

    // The age stays on this computer: it is no part of the game record, which may be synchronised.
    public bool AgeGateAgeSelected => Preferences.Has(ageGateAgeKey);
    public bool IsGcGpgsAllowed => Preferences.Get(ageGateAgeKey, 0) > OldestChild;
    public bool IsGcGpgsReady => socialService.IsAuthenticated;

    public void ShowAgeGatePopup()
    {
        if (AgeGateAgeSelected)
        {
            SignIn();
            return;
        }
        if (processingAgeGate)
            return;
        LumoFlurry.LogEvent("Age_Gate_Impression");
        processingAgeGate = true;
        var popup = modalityManager.Add(new AppModalHandle(AgeGate, IModalMaskType.NonMasked), isOverriding: true);
        popup.CloseCompleteEvent += OnAgeGateClosed;
    }

    public void SetAgeGateAge(int age, bool needAddFlurry)
    {
        LumoFlurry.LogEvent(age > OldestInBracket ? "Age_more_than_13" : "Age_less_than_or_equal_13");
        Preferences.Set(ageGateAgeKey, age);
        Preferences.Save();
    }

    public void ShowLeaderboard()
    {
        LumoFlurry.LogEvent("Game_Center");
        socialService.ShowLeaderboard();
    }

    public void ShowAchievements()
    {
        LumoFlurry.LogEvent("Game_Center");
        socialService.ShowAchievements();
    }

    // What no store has given an id goes by its name.
    public void SetLeaderboardScoreByName(string name, int score) =>
        SetLeaderboardScoreById(leaderboardConfigModel.GetLeaderboardId(name) ?? name, score);

    public void SetAchievementProgressByName(string name, int progress) =>
        SetAchievementProgressById(achievementsConfigModel.GetAchievementId(name) ?? name, progress);

    public void SetLeaderboardScoreById(string id, int score) => socialService.SetPlayerScore(id, score);

    /// <summary>100 unlocks it.</summary>
    public void SetAchievementProgressById(string id, int progress) => socialService.ReportProgress(id, progress);

    void OnAgeGateClosed(IModalHandle popup)
    {
        popup.CloseCompleteEvent -= OnAgeGateClosed;
        processingAgeGate = false;
        SignIn();
    }

    void SignIn()
    {
        if (!IsGcGpgsAllowed)
            return;
        Log.Info("Initialize social service");
        socialService.onAuthenticateEvent -= OnAuthenticate;
        socialService.onAuthenticateEvent += OnAuthenticate;
        socialService.Init();
    }

    static void OnAuthenticate(bool success) => Log.Info($"onAuthenticateEvent {success}");
}

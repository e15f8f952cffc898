namespace SnowTown.Publishing.Local;

/// <summary>What a games service would keep for her: achievements and best scores. They stay on this computer.</summary>
public sealed class LocalGames
{
    const string ScoreKey = "games score ", AchievementKey = "games achievement ";
    const string ListKey = "games achievements";   // the ids of those that have begun
    const int Whole = 100;

    /// <summary>For the first time, with its id.</summary>
    public event Action<string>? Unlocked;

    // Somebody wants to see what there is.
    public event Action? AchievementsOpened, ScoresOpened;

    public bool IsSignedIn { get; private set; }

    public void SignIn() => IsSignedIn = true;
    public void SignOut() => IsSignedIn = false;
    public void ShowAchievements() => AchievementsOpened?.Invoke();
    public void ShowScores() => ScoresOpened?.Invoke();

    public bool IsUnlocked(string achievement) => Preferences.Get(AchievementKey + achievement, 0) >= Whole;
    public int BestScore(string leaderboard) => Preferences.Get(ScoreKey + leaderboard, 0);

    public void ReportProgress(string achievement, double percent)
    {
        if (percent <= Preferences.Get(AchievementKey + achievement, 0))
            return;
        if (!Preferences.Has(AchievementKey + achievement))
            Preferences.Set(ListKey, $"{Preferences.Get(ListKey, "")} {achievement}");
        Keep(AchievementKey + achievement, (int)percent);
        if (IsUnlocked(achievement))
            Unlocked?.Invoke(achievement);
    }

    public void SetPlayerScore(string leaderboard, long score)
    {
        if (score > BestScore(leaderboard))
            Keep(ScoreKey + leaderboard, (int)Math.Min(score, int.MaxValue));
    }

    /// <summary>Achievements only; scores stay.</summary>
    public void Reset()
    {
        foreach (var achievement in Preferences.Get(ListKey, "").Split(' '))
            Preferences.Delete(AchievementKey + achievement);
        Preferences.Delete(ListKey);
        Preferences.Save();
    }

    static void Keep(string key, int value)
    {
        Preferences.Set(key, value);
        Preferences.Save();
    }
}

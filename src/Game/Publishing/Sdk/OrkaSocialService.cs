/*
 * Carries sign-in, scores and achievements from the kit's interface down to
 * NVPCore.Publisher.Games. OrkaSocialService logs and announces, and the static NVPSocial below it
 * makes the calls. Sign-in and sign-out run their callbacks before they return, so OrkaEventSystem
 * is told of the outcome while the caller still waits inside Authenticate or SignOut.
 */
namespace SnowTown.Publishing.Sdk;

/// <summary>Sign-in, scores and achievements, as the publisher's kit offers them.</summary>
public interface IOrkaSocial
{
    void Init();
    void Authenticate();
    bool ReportProgress(string achievementID, double progress);
    void ResetAllAchievements();
    void SetPlayerScore(string leaderboardId, long score);
    void ShowLeaderboard();
    void ShowAchievements();
    bool IsAuthenticated();
    string SocialId();
    void SignOut();
}

public sealed class OrkaSocialService : IOrkaSocial, IOrkaService
{
    /// <summary>
    /// Init reports its outcome through the same callback as Authenticate, so listeners can hear of
    /// a sign-in that nobody pressed a button for.
    /// </summary>
    public void Init() => NVPSocial.SignIn(false, OnSignIn);
    public void Authenticate() => NVPSocial.SignIn(true, OnSignIn);
    public void Authenticate(bool isAfterLoadingSequence) => Authenticate();

    public bool ReportProgress(string achievementID, double progress)
    {
        NVPSocial.ReportProgress(achievementID, progress);
        // True only means that the report was passed on; the call above gives back nothing to
        // judge it by.
        return true;
    }

    public void ResetAllAchievements() => NVPSocial.ResetAllAchievements();

    public void SetPlayerScore(string leaderboardId, long score)
    {
        Log.Info($"SocialService::SetPlayerScore:{score},Leaderboard id:{leaderboardId}");
        NVPSocial.SetPlayerScore(score, leaderboardId);
    }

    public void ShowLeaderboard() => NVPSocial.ShowLeaderboard(null);
    public void ShowLeaderboard(string gameId) => NVPSocial.ShowLeaderboard(gameId);
    public void ShowAchievements() => NVPSocial.ShowAchievements();
    public bool IsAuthenticated() => NVPSocial.IsSignedIn();
    public string SocialId() => "";

    public void SignOut()
    {
        Log.Info("SocialService::SignOut");
        NVPSocial.SignOut(OnSignOut);
    }

    static void OnSignIn(bool success)
    {
        Log.Info($"SocialService::OnAuthenticate: {success}");
        // Without an event system the ?. drops the news, and only the log line above remains.
        OrkaEventSystem.Instance?.NotifyOnSocialAuthenticate(success);
    }

    static void OnSignOut()
    {
        Log.Info("SocialService::OnSignOut");
        OrkaEventSystem.Instance?.CallSocialSignOutEvent();
    }
}

/// <summary>The way to the program that keeps them. It needs no connection, so whoever asks is signed in at once.</summary>
public static class NVPSocial
{
    /// <param name="force">She asked for it herself.</param>
    public static void SignIn(bool force, Action<bool> onSignIn)
    {
        NVPCore.Publisher.Games.SignIn();
        // Asked after the sign-in call, so the callback gets the state as it now is, not a fixed
        // true.
        onSignIn(IsSignedIn());
    }

    public static void SignOut(Action onSignOut)
    {
        NVPCore.Publisher.Games.SignOut();
        onSignOut();
    }

    public static bool IsSignedIn() => NVPCore.Publisher.Games.IsSignedIn;
    /// <summary>
    /// The arguments change places on the way: the score comes first here, the leaderboard's id
    /// first in the call below.
    /// </summary>
    public static void SetPlayerScore(long score, string leaderboardId) =>
        NVPCore.Publisher.Games.SetPlayerScore(leaderboardId, score);
    public static void ReportProgress(string achievementId, double progress) =>
        NVPCore.Publisher.Games.ReportProgress(achievementId, progress);
    public static void ResetAllAchievements() => NVPCore.Publisher.Games.Reset();

    /// <summary>One by its id, or all. Only that of her runs is kept, so both open the same list.</summary>
    public static void ShowLeaderboard(string? leaderboardId)
    {
        // Null stands for all leaderboards; the id serves only this log line.
        Log.Info($"NVPSocial::ShowLeaderboard: {leaderboardId ?? "all"}");
        NVPCore.Publisher.Games.ShowScores();
    }
    public static void ShowAchievements() => NVPCore.Publisher.Games.ShowAchievements();
}

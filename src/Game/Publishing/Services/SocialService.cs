/*
 * Passes achievement, leaderboard and sign-in calls on to the kit's social part, fetched from
 * ORKAMgr at each use, while Setup relays the kit's sign-in and sign-out events to the two events
 * here.
 */
using SnowTown.Publishing.Sdk;

namespace SnowTown.Publishing.Services;

/// <summary>Achievements and leaderboards by the publisher's kit.</summary>
public sealed class SocialService : ISocialService
{
    public event Action<bool>? onAuthenticateEvent;
    public event Action? onSignOutEvent;

    static IOrkaSocial Social => ORKAMgr.Instance.GetSocial();

    public bool IsAuthenticated => Social.IsAuthenticated();
    public string SocialId => Social.SocialId();

    /// <summary>
    /// The lambdas aren't kept, so they can't be taken off again: this must run only once, or each
    /// event would be raised twice.
    /// </summary>
    [AfterInjection]
    public void Setup()
    {
        OrkaEventSystem.Instance!.onSocialAuthenticate += success => onAuthenticateEvent?.Invoke(success);
        OrkaEventSystem.Instance.onSocialSignOut += () => onSignOutEvent?.Invoke();
    }

    public void Init() => Social.Init();
    public void Authenticate() => Social.Authenticate();
    public void SignOut() => Social.SignOut();
    public void ReportProgress(string achievementID, double progress) => Social.ReportProgress(achievementID, progress);
    public void ResetAllAchievements() => Social.ResetAllAchievements();
    public void SetPlayerScore(string leaderboardId, long score) => Social.SetPlayerScore(leaderboardId, score);
    public void ShowLeaderboard() => Social.ShowLeaderboard();
    public void ShowAchievements() => Social.ShowAchievements();
}

/*
 * Three social contracts, sign-in with scores, the login of a network and sharing, each with a
 * null class that only logs. NullSocialProvider is signed out for good, while
 * NullSocialNetworkProvider holds state that can be set from outside but that its own methods
 * leave alone. The first two write debug lines through CoreLogger under their class names; sharing
 * writes through Log.
 */
using SnowTown.Foundation.Logging;
using SnowTown.Kernel.Services;

namespace SnowTown.Publishing.Services;

/// <summary>Sign-in, achievements and leaderboards.</summary>
public interface ISocialService
{
    /// <summary>
    /// Authenticate returns nothing, so its outcome is learned from this event or by asking
    /// IsAuthenticated.
    /// </summary>
    event Action<bool>? onAuthenticateEvent;
    event Action? onSignOutEvent;
    void SignOut();
    void Init();
    void Authenticate();
    void ReportProgress(string achievementID, double progress);
    void ResetAllAchievements();
    void SetPlayerScore(string leaderboardId, long score);
    void ShowLeaderboard();
    void ShowAchievements();
    bool IsAuthenticated { get; }
    string SocialId { get; }
}

/// <summary>The login of a social network.</summary>
public interface ISocialNetworkService
{
    bool IsInitialized { get; }
    bool IsLoggedIn { get; }
    string UserId { get; }
    string AppId { get; }
    string UserToken { get; }
    string UserName { get; }
    string Email { get; }
    string PhotoUrl { get; }
    void Init();
    void Login();
    void Logout();
    void GetFriendList();
    void Publish();
    void RequestPhoto(string id, int width, int height);
    void FacebookNotificationRequest(string message, string title, string data, List<string> recepient);
    void GetPermissions();
    void InviteFriends();
}

public interface IShareService
{
    void Init();
    void ShareWithImage(string shareSubject, string shareBodyText, string appStoreUrl, string shareHeadLine);
}

public sealed class NullSocialProvider : NullService, ISocialService
{
    // Nobody ever signs in here, so the listeners have nothing to hear.
    public event Action<bool>? onAuthenticateEvent { add { } remove { } }
    /// <summary>
    /// The empty accessors accept += and -= but store no delegate, so this object doesn't keep a
    /// listener alive.
    /// </summary>
    public event Action? onSignOutEvent { add { } remove { } }

    /// <summary>
    /// Stays false after Authenticate, which only logs. Callers must be able to go on without a
    /// sign-in.
    /// </summary>
    public bool IsAuthenticated => false;
    public string SocialId => "";
    public void Init() => Note("init called");
    public void Authenticate() => Note("authenticate user called");
    public void SignOut() => Note("sign out");
    /// <summary>
    /// The values are written as given and not kept: "a1" with 50 gives "reporting achievement a1:
    /// 50".
    /// </summary>
    public void ReportProgress(string achievementID, double progress) =>
        Note($"reporting achievement {achievementID}: {progress}");
    public void ResetAllAchievements() => Note("resetting achievements");
    public void SetPlayerScore(string leaderboardId, long score) => Note($"reporting for leaderboard {leaderboardId}: {score}");
    public void ShowLeaderboard() => Note("Leaderboard showing");
    public void ShowAchievements() => Note("Achievements showing");

    static void Note(string text) => CoreLogger.LogDebug(nameof(NullSocialProvider), text);
}

public sealed class NullSocialNetworkProvider : ISocialNetworkService
{
    /// <summary>
    /// The interface only reads these properties; the setters are open to code that holds the class
    /// itself.
    /// </summary>
    public bool IsInitialized { get; set; }
    public bool IsLoggedIn { get; set; }
    /// <summary>
    /// The texts start empty rather than null, so they can be read before any login.
    /// </summary>
    public string UserId { get; set; } = "";
    public string AppId { get; set; } = "";
    public string UserToken { get; set; } = "";
    public string UserName { get; set; } = "";
    public string Email { get; set; } = "";
    public string PhotoUrl { get; set; } = "";

    public void Init() => Note("Init");
    /// <summary>
    /// Leaves IsLoggedIn and the user's data as they are, so a caller that checks afterwards still
    /// finds false unless someone has set it.
    /// </summary>
    public void Login() => Note("Login");
    public void Logout() => Note("Logout");
    public void GetFriendList() => Note("GetFriendList");
    public void Publish() => Note("Publish");
    /// <summary>
    /// Only noted: PhotoUrl doesn't change, and the id and size are not logged.
    /// </summary>
    public void RequestPhoto(string id, int width, int height) => Note("RequestPhoto");

    /// <summary>
    /// Logged as "RecommendToFriends", so look for that word in the log and not for the method's
    /// name.
    /// </summary>
    public void FacebookNotificationRequest(string message, string title, string data, List<string> recepient) =>
        Note("RecommendToFriends");

    public void GetPermissions() => Note("GetPermissions");
    public void InviteFriends() => Note("InviteFriends");

    static void Note(string text) => CoreLogger.LogDebug(nameof(NullSocialNetworkProvider), text);
}

public sealed class NullShareServiceProvider : IShareService
{
    public void Init() => Log.Info("NullShareServiceProvider - Initialisaion complete");

    /// <summary>
    /// None of the four texts is used or logged, so the line shows only that sharing was asked for.
    /// </summary>
    public void ShareWithImage(string shareSubject, string shareBodyText, string appStoreUrl, string shareHeadLine) =>
        Log.Info("NullShareServiceProvider - Sharing an image");
}

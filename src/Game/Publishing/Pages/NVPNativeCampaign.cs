/*
 * Connects requests for a campaign's film with the player that a scene supplies, and reports what
 * happens to analytics. OrkaNativeCampaign keeps players by location and passes the fitting one to
 * the static NVPNativeCampaign, which holds one player, one location and the permission to show.
 * Show and Hide set that permission and then act, while RequestShow and RequestHide act within it.
 * The player reports hiding and clicks back through OnHide and OnClick.
 */
using SnowTown.Publishing.Analytics;
using SnowTown.Publishing.Sdk;

namespace SnowTown.Publishing.Pages;

/// <summary>What a scene provides to show a campaign's film in its own frame.</summary>
public interface NativeCampaignVideoPlayer
{
    string VideoId { get; }
    bool IsPlaying { get; }
    /// <summary>
    /// False means that the film did not start: Show then returns false and reports nothing as
    /// shown.
    /// </summary>
    bool Play();
    void Stop();
}

/// <summary>Films about other games, inside the game's own screens. The scene's player settles where and how large.</summary>
public interface IOrkaNativeCampaign : IOrkaService
{
    bool ShowLocation(string location, float x, float y, float width, float height, float angle);
    bool ShowLocation(string location, Rect rect, Camera camera);
    bool Show(string location);
    bool HideLocation(string location);
    bool Hide(string location);
    bool IsReady(string location);
}

public sealed class OrkaNativeCampaign : IOrkaNativeCampaign
{
    /// <summary>
    /// A second player for the same location replaces the first.
    /// </summary>
    readonly Dictionary<string, NativeCampaignVideoPlayer> _kilnVideoPlayers = [];

    /// <summary>
    /// Place, size and angle are dropped, as the scene's player settles them.
    /// </summary>
    public bool ShowLocation(string location, float x, float y, float width, float height, float angle) => Show(location);
    public bool ShowLocation(string location, Rect rect, Camera camera) => Show(location);
    public bool HideLocation(string location) => Hide(location);
    public bool Hide(string location) => NVPNativeCampaign.Hide();
    public bool IsReady(string location) => NVPNativeCampaign.IsReady();
    public Dictionary<string, object?> GetVideoProperties(string location) => NVPNativeCampaign.GetVideoProperties();

    public void AddVideoPlayer(string location, NativeCampaignVideoPlayer player) => _kilnVideoPlayers[location] = player;
    public void RemoveVideoPlayer(string location) => _kilnVideoPlayers.Remove(location);

    public bool Show(string location)
    {
        // The player must be handed over before Show, which refuses when none is held.
        if (_kilnVideoPlayers.TryGetValue(location, out var player))
            NVPNativeCampaign.AddVideoPlayer(player);
        return NVPNativeCampaign.Show(location);
    }
}

/// <summary>Brings a film and the scene's player together. Without a player none is shown.</summary>
public static class NVPNativeCampaign
{
    /// <summary>
    /// Everything that changes lies in this one object, the listeners included, so a new State
    /// starts without any of it.
    /// </summary>
    sealed class State
    {
        public NativeCampaignVideoPlayer? Player;
        public string Location = "";
        public bool IsShowingAllowed;
        public Action? WillShow, WillHide;
    }

    static readonly PerRun<State> _state = new(() => new());

    static State Its => _state.Value;

    public static event Action? OnWillShow { add => Its.WillShow += value; remove => Its.WillShow -= value; }
    public static event Action? OnWillHide { add => Its.WillHide += value; remove => Its.WillHide -= value; }

    public static void AddVideoPlayer(NativeCampaignVideoPlayer player) => Its.Player = player;
    public static void RemoveVideoPlayer() => Its.Player = null;

    /// <summary>The film lies in the scene: nothing has to be fetched.</summary>
    public static bool IsReady()
    {
        Log.Info("NVPNativeCampaign::IsReady:");
        return true;
    }

    /// <summary>Nobody here knows more about a film.</summary>
    public static Dictionary<string, object?> GetVideoProperties()
    {
        Log.Info($"NVPNativeCampaign::GetVideoProperties: location - {Its.Location} properties - ");
        return [];
    }

    /// <summary>
    /// Permission and location stay set even when no player is there yet, so a later RequestShow
    /// can still succeed once one is added. The location comes first because logs and reports read
    /// it.
    /// </summary>
    public static bool Show(string location)
    {
        (Its.IsShowingAllowed, Its.Location) = (true, location);
        return TryShow();
    }

    public static bool Hide()
    {
        // Withdrawn before the film stops, so a RequestShow made from a WillHide listener is
        // turned down.
        Its.IsShowingAllowed = false;
        return TryHide();
    }

    // The campaign asks by itself: to show is heard from Show until Hide.
    public static bool RequestShow() => Its.IsShowingAllowed && TryShow();
    /// <summary>
    /// Leaves the permission alone: after it, RequestShow may start the film again, which it may
    /// not after Hide.
    /// </summary>
    public static bool RequestHide() => TryHide();

    // The scene's player tells what became of its film.
    public static void OnHide(string videoId) => Report(nameof(OnHide), "onHidden", videoId);
    /// <summary>
    /// Only reports; neither the player nor the permission changes.
    /// </summary>
    public static void OnClick(string videoId) => Report(nameof(OnClick), "onClicked", videoId);

    static bool TryShow()
    {
        if (Its.Player is not { } player)
            return Refuse(nameof(Show));
        Log.Info($"NVPNativeCampaign::Show: {Its.Location} will be played with the Kiln video player since it was implemented.");
        // Listeners hear of it before the player is asked, so also when Play then returns false.
        Its.WillShow?.Invoke();
        if (!player.Play())
        {
            Log.Warning($"NVPNativeCampaign::Show:videoPlayer {player.VideoId} returned false, so returning false.");
            return false;
        }
        Report("OnShown", "onShown", player.VideoId);
        return true;
    }

    static bool TryHide()
    {
        if (Its.Player is not { } player)
            return Refuse(nameof(Hide));
        Log.Info($"NVPNativeCampaign::Hide: {Its.Location} Kiln video player will stop playing since it was implemented.");
        // Listeners hear only of a film that is really playing, and before it stops. Stop is
        // called either way, and the result is true whenever there is a player.
        if (player.IsPlaying)
            Its.WillHide?.Invoke();
        player.Stop();
        return true;
    }

    /// <summary>
    /// Always false, so that callers can log and return in one step.
    /// </summary>
    static bool Refuse(string deed)
    {
        Log.Warning($"NVPNativeCampaign::{deed}: {Its.Location} there is no video player for this location in the scene.");
        return false;
    }

    static void Report(string deed, string name, string videoId)
    {
        Log.Info($"NVPNativeCampaign::{deed}: {videoId}");
        // The location is the one from the latest Show, not one that belongs to the video.
        NVPCore.Publisher.Events.LogEvent(
            AnalyticsTargets.ANALYTICS_TARGET_FLURRY, name, new Dictionary<string,
                object?>
            { ["videoId"] = videoId, ["location"] = Its.Location }, timed: false);
    }
}

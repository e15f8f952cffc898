namespace SnowTown.Publishing.Pages;

/// <summary>What a scene provides to show a campaign's film in its own frame.</summary>
public interface NativeCampaignVideoPlayer
{
    string VideoId { get; }
    bool IsPlaying { get; }
    bool Play();
    void Stop();
}

/// <summary>A film about another game, inside the game's own screens. Without a player in the scene none is shown.</summary>
public static class NVPNativeCampaign
{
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

    public static bool Show(string location)
    {
        (Its.IsShowingAllowed, Its.Location) = (true, location);
        return TryShow();
    }

    /// <summary>The campaign asks by itself: heard from <see cref="Show"/> until <see cref="Hide"/>.</summary>
    public static bool RequestShow() => Its.IsShowingAllowed && TryShow();

    public static bool Hide()
    {
        Its.IsShowingAllowed = false;
        if (Its.Player == null)
            return Refuse(nameof(Hide));
        if (Its.Player.IsPlaying)
            Its.WillHide?.Invoke();
        Its.Player.Stop();
        return true;
    }

    static bool TryShow()
    {
        if (Its.Player == null)
            return Refuse(nameof(Show));
        Its.WillShow?.Invoke();
        var isPlaying = Its.Player.Play();
        Log.Info($"NVPNativeCampaign::Show: {Its.Location} {(isPlaying ? Its.Player.VideoId : "returned false")}");
        return isPlaying;
    }

    static bool Refuse(string deed)
    {
        Log.Warning($"NVPNativeCampaign::{deed}: {Its.Location} there is no video player for this location in the scene.");
        return false;
    }
}

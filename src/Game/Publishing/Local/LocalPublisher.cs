using SnowTown.Kernel.Contexts;
using SnowTown.Look;
using SnowTown.Publishing.Device;
using SnowTown.Publishing.Sdk;

namespace SnowTown.Publishing.Local;

/// <summary>
/// On a phone a publisher's own program counts events and shows clips and pages. Here this small one of ours does: clips
/// and pages are our own, events stay in a file on this computer.
/// </summary>
public sealed class LocalPublisher
{
    const int AboveEverything = 2000;

    SceneObject? _screen;

    public EventLog Events { get; } = new();
    public SessionCounter Session { get; } = new();
    public PresentClips RewardedAds { get; }
    public WinterPages Pages { get; }
    public LocalGames Games { get; } = new();

    public LocalPublisher()
    {
        RewardedAds = new PresentClips(this);
        Pages = new WinterPages(this);
    }

    /// <summary>Where clips and pages appear, above everything else.</summary>
    public SceneObject Screen => _screen.OrNone() ?? (_screen = MakeScreen());

    /// <summary>The back key ends what is shown, and then does nothing else.</summary>
    public bool OnBackPressed() => RewardedAds.BreakOff() || Pages.BreakOff();

    static SceneObject MakeScreen()
    {
        var screen = Ui.Sheet("PublisherScreen", AboveEverything);
        screen.Persistent = true;
        return screen;
    }

    /// <summary>Developers may pretend that there is no connection.</summary>
    public static bool IsConnectedToTheInternet =>
        App.HasNetwork && LumoRoot.GetInstance<NetworkCheck>()?.IsFakingNoConnection() != true;
}

/// <summary>Counts visits: a start of the game, or a return after a long while.</summary>
public sealed class SessionCounter
{
    const string Key = "publisherSession";
    static readonly TimeSpan LongWhile = TimeSpan.FromMinutes(30);

    DateTime _left;

    public SessionCounter()
    {
        Begin();
        App.Paused += paused =>
        {
            if (paused)
                _left = Clock.Date;
            else if (Clock.Date - _left >= LongWhile)
                Begin();
        };
    }

    public int SessionNumber => Preferences.Get(Key, 0);

    void Begin()
    {
        Preferences.Set(Key, SessionNumber + 1);
        Preferences.Save();
        NVPCore.OnNewNVPSession();
    }
}

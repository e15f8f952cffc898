using SnowTown.Publishing.Sdk;

namespace SnowTown.Publishing.Local;

/// <summary>The clips that earn the player something: a present opens for her. There is always one.</summary>
public sealed class PresentClips(LocalPublisher publisher)
{
    PresentClip? _clip;

    public event Action<bool>? Ready;

    public bool IsReady => !_clip.Exists();

    public void ReportReady() => App.Post(() => Ready?.Invoke(IsReady));

    /// <summary>Tells once whether the clip was watched to its end, also when it vanishes in some other way.</summary>
    public bool Show(Action<bool> closed)
    {
        if (!IsReady)
            return false;
        _clip = PresentClip.Open(publisher.Screen);
        NVPCore.SoundMgr.PauseGameMusic(true, NVPCore.MusicPauseCaller.REWARDED_ADS);
        _clip.Closed += _ => NVPCore.SoundMgr.PauseGameMusic(false, NVPCore.MusicPauseCaller.REWARDED_ADS);
        _clip.Closed += closed;
        return true;
    }

    public bool BreakOff()
    {
        if (!_clip.Exists())
            return false;
        _clip.BreakOff();
        return true;
    }
}

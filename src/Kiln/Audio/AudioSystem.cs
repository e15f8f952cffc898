namespace Kiln;

/// <summary>All sounds of a run. Without a device, and in scripted runs, they are only counted.</summary>
static class AudioSystem
{
    sealed class State
    {
        public readonly HashSet<AudioSource> Sources = [];
        public readonly List<string> Started = [];
        public readonly Dictionary<AudioClip, int> Said = [];
        public Mixer? Mixer;
    }

    static readonly PerRun<State> _state = new(() => new());

    public static Mixer? Mixer => _state.Value.Mixer;

    /// <summary>Names of the sounds that began, in order; not kept when there is somebody to hear them.</summary>
    public static IReadOnlyList<string> Started => _state.Value.Started;

    /// <summary>Seconds of played steps: neither the game's pause nor time away counts.</summary>
    public static double Now => Clock.Frame / 60.0;

    public static void Open() => _state.Value.Mixer = Mixer.Open();

    /// <summary>Mixes without a device, for who wants to write down what a scripted run sounds like.</summary>
    public static Mixer OpenUnheard() => _state.Value.Mixer = new Mixer();

    public static void Close()
    {
        Mixer?.Close();
        _state.Value.Mixer = null;
    }

    public static void Silence(bool silent) => Mixer?.Silence(silent);

    /// <summary>
    /// The next recording of a sound that has several, so that nobody says the same thing twice in the same way.
    /// </summary>
    public static AudioClip Take(AudioClip clip)
    {
        if (clip.Takes.Count == 1)
            return clip;
        var times = _state.Value.Said.GetValueOrDefault(clip);
        _state.Value.Said[clip] = times + 1;
        return clip.Takes[times % clip.Takes.Count];
    }

    public static int Begin(AudioSource source, AudioClip clip, float from)
    {
        var state = _state.Value;
        state.Sources.Add(source);
        if (state.Mixer is not { IsHeard: true })
            state.Started.Add(source.Clip!.Name);
        return state.Mixer?.Play(clip, source.Loudness, source.Loop, from, source.Side) ?? 0;
    }

    public static void Step() => _state.Value.Sources.RemoveWhere(static source => !source.Follow());
}

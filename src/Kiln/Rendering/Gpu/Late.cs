namespace Kiln;

/// <summary>
/// Without a graphics card other threads fill the pixels, but as soon as somebody reads what was drawn, the driver waits for all
/// of them. So shadows, mirrors and live pictures are read one picture later, from copies, and a picture is shown when the next
/// one is half made: meanwhile pixels are filled while triangles are prepared.
/// </summary>
static class Late
{
    const int FirstPictures = 3;

    sealed class State
    {
        public readonly List<GpuTarget> Drawn = [];
        public int Picture, Begun;
    }

    static readonly PerRun<State> _state = new(() => new State());

    /// <summary>Only in windows: scripted pictures show their own moment.</summary>
    public static bool IsOn => GraphicsQuality.IsSimple && Window.IsOpen;

    /// <summary>Counts them; a gap means that nothing older may be shown.</summary>
    public static int Picture => _state.Value.Picture;

    public static void Add(GpuTarget drawn)
    {
        if (IsOn && !_state.Value.Drawn.Contains(drawn))
            _state.Value.Drawn.Add(drawn);
    }

    public static void Remove(GpuTarget drawn) => _state.Value.Drawn.Remove(drawn);

    /// <summary>Copies all that was drawn, at the one moment in a picture when no pixels are under way.</summary>
    public static void Keep()
    {
        var state = _state.Value;
        foreach (var target in state.Drawn)
            target.Keep();
        state.Drawn.Clear();
        state.Picture++;
    }

    /// <summary>The first pictures of a scene are shown at once: the next one may take a while.</summary>
    public static bool Flows => IsOn && _state.Value.Picture > _state.Value.Begun + FirstPictures;

    /// <summary>Nobody wants to see the old scene in the new one.</summary>
    public static void Forget() => _state.Value.Begun = ++_state.Value.Picture;
}

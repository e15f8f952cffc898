namespace Kiln;

/// <summary>The moment at which a clip stands. It passes every event exactly once, however long a step is.</summary>
sealed class Playhead
{
    double _place, _gone;
    bool _atStart;   // what lies on this very moment is still to be told
    bool _returning;

    public Playhead(AnimationClip clip, float place)
    {
        Clip = clip;
        Jump(place);
        _atStart = true;
    }

    public AnimationClip Clip { get; }

    /// <summary>Seconds into the clip.</summary>
    public float Second => (float)_place;

    /// <summary>0 to 1.</summary>
    public float Place => Clip.Seconds > 0 ? (float)(_place / Clip.Seconds) : 0;

    public bool HasEnded { get; private set; }

    /// <summary>What was left of the step when the clip ended.</summary>
    public double Beyond { get; private set; }

    /// <summary>Whether this many lengths of the clip have gone by.</summary>
    public bool HasPlayed(float passes) => HasEnded || _gone >= passes * Clip.Seconds - Clock.Early;

    /// <summary>Tells nothing of what lies between.</summary>
    public void Jump(float place)
    {
        _place = Math.Clamp(place, 0, 1) * (double)Clip.Seconds;
        (_gone, HasEnded, _atStart, _returning) = (_place, false, false, false);
    }

    public void Move(double seconds, Action<string>? tell)
    {
        _gone += Math.Abs(seconds);
        while (!HasEnded)
        {
            var back = double.IsNegative(seconds) != _returning;
            var end = back ? 0 : Clip.Seconds;
            var left = Math.Abs(seconds) - Math.Abs(end - _place);
            if (left < -Clock.Early)
            {
                Pass(_place + (back ? -1 : 1) * Math.Abs(seconds), back, tell);
                return;
            }
            Pass(end, back, tell);
            seconds = Math.CopySign(Math.Max(left, 0), seconds);
            TurnRound(back, seconds);
        }
    }

    void TurnRound(bool back, double left)
    {
        if (Clip.Wrap == Wrap.Once || Clip.Seconds <= Clock.Early)
            (HasEnded, Beyond) = (true, Math.Abs(left));
        else if (Clip.Wrap == Wrap.BackAndForth)
            _returning = !_returning;
        else
            (_place, _atStart) = (back ? Clip.Seconds : 0, true);
    }

    void Pass(double to, bool back, Action<string>? tell)
    {
        var from = _place;
        var inclusive = _atStart;
        (_place, _atStart) = (to, false);
        if (tell is null || Clip.Events.Count == 0)
            return;
        for (var i = 0; i < Clip.Events.Count; i++)
        {
            var e = Clip.Events[back ? Clip.Events.Count - 1 - i : i];
            var gone = back ? from - e.Second : e.Second - from;
            var way = Math.Abs(to - from);
            if ((gone > Clock.Early || (inclusive && gone >= -Clock.Early)) && gone <= way + Clock.Early)
                tell(e.Call);
        }
    }
}

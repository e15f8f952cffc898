namespace Kiln;

/// <summary>
/// In low quality scenes get fewer pixels while pictures come late, and more again when there is time; texts and widgets stay
/// sharp.
/// </summary>
sealed class ResolutionWatch
{
    const float Step = 0.05f;
    const int Pictures = 24;                            // are looked at together: one that is late means nothing
    const double Late = 1.06, AtLeisure = 0.6;          // of the time that a picture has
    // looks without haste until more pixels are tried; twice as many after each failure
    const int CalmBefore = 4, MostCalm = 64;

    int _count, _calm, _wanted = CalmBefore;
    double _time, _busy;
    bool _tries;

    /// <param name="seconds">Since the picture before.</param>
    /// <param name="busy">Seconds of them that were spent drawing.</param>
    public void PictureShown(double seconds, double busy)
    {
        (_time, _busy) = (_time + seconds, _busy + busy);
        if (++_count < Pictures)
            return;
        var given = 1.0 / Math.Clamp(Screen.FrameRate, 1, 60) * Pictures;
        Look(isLate: _time > given * Late, isCalm: _busy < given * AtLeisure);
        (_count, _time, _busy) = (0, 0, 0);
    }

    void Look(bool isLate, bool isCalm)
    {
        if (isLate)
        {
            if (_tries)
                _wanted = Math.Min(_wanted * 2, MostCalm);
            (_tries, _calm) = (false, 0);
            GraphicsQuality.LowResolution -= Step;
        }
        else if (!isCalm || GraphicsQuality.LowResolution >= GraphicsQuality.MostInLow)
            _calm = 0;
        else if (++_calm >= _wanted)
        {
            (_tries, _calm) = (true, 0);
            GraphicsQuality.LowResolution += Step;
        }
    }
}

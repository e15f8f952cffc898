using SnowTown.Publishing.Analytics;

namespace SnowTown.FreeSki;

/// <summary>What the event log learns of her lives.</summary>
sealed class LifeEvents
{
    string? _recordEventKey;

    /// <param name="left">Lives.</param>
    /// <param name="isFirstRun">The very first one is told apart.</param>
    /// <param name="isRevived">Nobody asks about the life that was given to her.</param>
    public static void LogLostLife(int left, bool isFirstRun, bool isRevived)
    {
        var lost = (isFirstRun, left) switch
        {
            (true, 2) => "FirstTimeFlow_11_running_1st_life_lost",
            (true, 1) => "FirstTimeFlow_11a_running_2nd_life_lost",
            (true, 0) => "FirstTimeFlow_11b_running_3rd_life_lost",
            (false, 2) when !isRevived => "Runner_1st_life_lost",
            (false, 1) when !isRevived => "Runner_2nd_life_lost",
            (false, 0) when !isRevived => "Runner_3rd_life_lost",
            _ => null,
        };
        if (lost != null)
            LumoFlurry.LogEvent(lost);
    }

    /// <summary>How long each one lasts.</summary>
    public void TimeLife(int left, bool isRevived)
    {
        var key = left switch
        {
            3 => "Runner_1st_life_duration_unlocked",
            2 => "Runner_2nd_life_duration_unlocked",
            1 => isRevived ? "Runner_RV_life_duration_unlocked" : "Runner_3rd_life_duration_unlocked",
            _ => null,
        };
        if (key == _recordEventKey)
            return;
        EndLifeTime();
        _recordEventKey = key;
        if (key != null)
            LumoFlurry.TimeStart(key);
    }

    public void EndLifeTime()
    {
        if (_recordEventKey != null)
            LumoFlurry.TimeEnd(_recordEventKey);
        _recordEventKey = null;
    }
}

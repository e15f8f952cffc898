/*
 * Names the log events for her hearts: LogLostLife reports a loss, TimeLife and EndLifeTime
 * measure how long each heart lasts. Both choose by the hearts left, and _recordEventKey remembers
 * the one timer that runs.
 */
using SnowTown.Publishing.Analytics;

namespace SnowTown.FreeSki;

// What the event log learns of her lives.
public sealed partial class FreeStyleSceneManager
{
    string? _recordEventKey;

    void LogLostLife()
    {
        // The number is what remains after the fall, so 2 means the first is lost. After a revive
        // offer a later run logs no loss.
        var lost = (IsFirstRun, skilData.CurBloodNum) switch
        {
            (true, 2) => "FirstTimeFlow_11_running_1st_life_lost",
            (true, 1) => "FirstTimeFlow_11a_running_2nd_life_lost",
            (true, 0) => "FirstTimeFlow_11b_running_3rd_life_lost",
            (false, 2) when !_haveShowRevivePopup => "Runner_1st_life_lost",
            (false, 1) when !_haveShowRevivePopup => "Runner_2nd_life_lost",
            (false, 0) when !_haveShowRevivePopup => "Runner_3rd_life_lost",
            _ => null,
        };
        if (lost != null)
            LumoFlurry.LogEvent(lost);
    }

    /// <summary>How long each one lasts.</summary>
    void TimeLife()
    {
        var key = skilData.CurBloodNum switch
        {
            3 => "Runner_1st_life_duration_unlocked",
            2 => "Runner_2nd_life_duration_unlocked",
            1 => _haveShowRevivePopup ? "Runner_RV_life_duration_unlocked" : "Runner_3rd_life_duration_unlocked",
            _ => null,
        };
        // An unchanged heart keeps its timer. From 3 to 2 hearts the first timer ends before the
        // second starts.
        if (key == _recordEventKey)
            return;
        EndLifeTime();
        _recordEventKey = key;
        if (key != null)
            LumoFlurry.TimeStart(key);
    }

    void EndLifeTime()
    {
        if (_recordEventKey != null)
            LumoFlurry.TimeEnd(_recordEventKey);
        _recordEventKey = null;
    }
}

/*
 * Sends the analytics events of a scene visit: entry, duration, completion and closing of the app.
 * On entry, Flurry_SendSceneEntryFromState works out where she came from and how far she is, and
 * stores both in static fields of GameGlobalData. EntryParameters reads them again, so App_Closed
 * carries the same source as the last Scene_Entry. CountStar reports completions through
 * Flurry_SendSceneComplete.
 */
using SnowTown.Kit;
using SnowTown.Kit.Records;
using SnowTown.Publishing.Analytics;
using SnowTown.Records;

namespace SnowTown.Shell;

// What the event log learns about a visit: where she came from, how long she stayed, what she finished.
public abstract partial class GameGenericSceneBase
{
    /// <summary>
    /// The lock state is part of the timer's name, so a timer is ended only by a call with the same
    /// value that started it.
    /// </summary>
    protected void Flurry_StartSceneDuration(bool locked) => LumoFlurry.TimeStart(DurationName(locked));
    protected void Flurry_EndSceneDuration(bool locked) => LumoFlurry.TimeEnd(DurationName(locked));

    protected void Flurry_SendSceneEntryState() =>
        PageVisit.LogEntry($"{SceneName}_entry_{(gameGlobalData.IsSceneLock(CurSceneID) ? "locked" : "unlocked")}",
            GlobalRecordModel);

    string SceneName => GameGlobalData.GetFlurrySceneName(CurSceneID);

    string DurationName(bool locked) => $"{SceneName}_duration_{(locked ? "locked" : "unlocked")}";

    void Flurry_SendSceneEntryFromState()
    {
        // The source comes first, since the progress type and the event depend on it. The count
        // goes up before logging: after a done click, 4 becomes 5 and the event says 5.
        var from = GameGlobalData.m_CurSceneEntryFrom = TakeEntryFrom();
        if (from == SceneEntryFrom.From_Done_Click)
            GlobalRecordModel.FunnelSceneCount++;
        // The first match wins: a scene with a way back is Progress_3 even if it was entered from
        // the map.
        GameGlobalData.m_CurProgressType =
            !gameGlobalData.FirstTimeFlowFinished ? SceneProgressType.Progress_1
            : gameGlobalData.BackToSceneID != LumoSceneID.None ? SceneProgressType.Progress_3
            : from == SceneEntryFrom.From_Map_Click ? SceneProgressType.Progress_0
            : SceneProgressType.Progress_2;
        LumoFlurry.LogEvent("Scene_Entry", EntryParameters());
    }

    /// <summary>What the last scene has noted counts once.</summary>
    SceneEntryFrom TakeEntryFrom()
    {
        // Read and cleared in one go; otherwise a note such as the one from EnterNextScene would
        // also mark the visit after this one.
        var special = GameGlobalData.m_SpecialSceneEntryFrom;
        GameGlobalData.m_SpecialSceneEntryFrom = SceneEntryFrom.None;
        if (special != SceneEntryFrom.None)
            return special;
        // Without a note, the cover, the map and visits with a way back count as From_Other. For
        // the rest the scene before decides: the map gives From_Map_Click, anything else
        // From_Done_Click.
        if (gameGlobalData.BackToSceneID != LumoSceneID.None || CurSceneID is LumoSceneID.CoverPage or LumoSceneID.Map)
            return SceneEntryFrom.From_Other;
        return gameGlobalData.FrontSceneID == LumoSceneID.Map ? SceneEntryFrom.From_Map_Click : SceneEntryFrom.From_Done_Click;
    }

    Dictionary<string, object?> EntryParameters()
    {
        var state = gameGlobalData.GetFromOtherValue();
        // A done click carries 1 or 2 in front, for before and after the end of the first-time
        // flow. From_Other names the scene itself, while a source not listed shares its key but
        // sends the state.
        var (key, value) = GameGlobalData.m_CurSceneEntryFrom switch
        {
            SceneEntryFrom.From_Done_Click => ("From_Done_Click", $"{(gameGlobalData.FirstTimeFlowFinished ? 2 : 1)}_{state}"),
            SceneEntryFrom.From_Map_Click => ("From_Map_Click", state),
            SceneEntryFrom.Fron_Invite_Click => ("From_Invite_Click", state),
            SceneEntryFrom.From_Other => ("From_Other", SceneName),
            _ => ("From_Other", state),
        };
        return new()
        {
            [key] = value,
            [$"{(int)GameGlobalData.m_CurProgressType}_Progress"] = GlobalRecordModel.FunnelSceneCount
        };
    }

    void Flurry_SendSceneComplete(LumoSceneID scene, bool wasLocked)
    {
        // This is the lock of the free run, not of the finished scene. CountStar took wasLocked
        // before the star was counted, so a difference means that this star changed it: true
        // before and false now sends Main_Scene_Unlocked.
        var isLocked = gameGlobalData.IsSceneLock(LumoSceneID.FreeStyleSkiing);
        if (gameGlobalData.FirstTimeFlowFinished)
        {
            if (isLocked != wasLocked)
                LumoFlurry.LogEvent(isLocked ? "Main_Scene_Lock" : "Main_Scene_Unlocked");
            LumoFlurry.LogEvent("Main_Scene_Unlock_Progress", "Progress",
                $"{recordStateModel.currentStar}_of_{recordStateModel.maxStar}");
        }
        LumoFlurry.LogEvent($"Scene_Complete_{GameGlobalData.GetFlurrySceneName(scene)}");
        // Raised before it is sent, so the first such scene logs 1. The star that opens the free
        // run already counts.
        if (gameGlobalData.FirstTimeFlowFinished && !isLocked)
            LumoFlurry.LogEvent("Scenes_completed_after_3stars_reached", "Count", ++gameGlobalData.CompleteSceneAfter3Stars);
    }

    /// <summary>Counts who goes on playing although all stars are there.</summary>
    void StarOver3EnterFlurry()
    {
        // The cover, the map and the free run itself don't count as playing on, nor does anything
        // before the free run is open.
        if (CurSceneID is LumoSceneID.Map or LumoSceneID.FreeStyleSkiing or LumoSceneID.CoverPage
            || !gameGlobalData.FirstTimeFlowFinished || gameGlobalData.IsSceneLock(LumoSceneID.FreeStyleSkiing))
            return;
        LumoFlurry.LogEvent("Scenes_entered_after_3stars_reached", "Count", ++gameGlobalData.EnterSceneAfter3Stars);
    }

    /// <summary>
    /// Sent on quitting and also by the base Pause when the window is paused, so one visit can log
    /// it more than once.
    /// </summary>
    void Flurry_SendAppClosed() => LumoFlurry.LogEvent("App_Closed", EntryParameters());
}

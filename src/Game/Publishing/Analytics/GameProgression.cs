/*
 * Builds the parameters for progress events and passes them through Send to the service that
 * ORKAMgr holds. Without such a service the event is dropped silently. Missions have a memory:
 * MissionStarted fills _mission, and MissionComplete sends the same values again and then empties
 * it, so the two must be called in that order.
 */
using SnowTown.Publishing.Sdk;

namespace SnowTown.Publishing.Analytics;

/// <summary>
/// Events about a player's way through lessons, missions and levels. What a mission is called goes with its end too.
/// </summary>
public sealed class GameProgression
{
    const long Steps = AnalyticsTargets.ANALYTICS_TARGET_NV_ANALYTICS;
    /// <summary>
    /// Two bits joined: 2 | 4 = 6, so one call names both targets.
    /// </summary>
    const long Missions = Steps | AnalyticsTargets.ANALYTICS_TARGET_DELTA_DNA;

    readonly Dictionary<string, object?> _mission = [];

    public void TutorialStep(
        bool isMandatory, int tutorialStepID, string tutorialName, string tutorialStepName, Dictionary<string,
            object?>? additional = null) =>
        Send(Steps, "tutorialStep", additional, new()
        {
            ["stepType"] = isMandatory ? "mandatory" : "optional",
            ["tutorialStepID"] = tutorialStepID,
            ["tutorialName"] = tutorialName,
            ["tutorialStepName"] = tutorialStepName,
        });

    public void ReachedMainScreen(Dictionary<string, object?>? additional = null) => Send(Steps, "mainScreen", additional, []);

    public void LevelUp(string skinName, string levelUpName, int level, Dictionary<string, object?>? additional = null) =>
        Send(Missions, "levelUp", additional,
            new() { ["levelUpName"] = levelUpName, ["skinName"] = skinName, ["userLevel"] = level });

    public void MissionStarted(int id, string name, string type, string startedType = "NA", Dictionary<string,
        object?>? additional = null)
    {
        (_mission["missionID"], _mission["missionName"]) = (id, name);
        (_mission["missionType"], _mission["missionStartedType"]) = (type, startedType);
        // The copy keeps isTutorial and the caller's additions out of _mission; MissionComplete
        // won't repeat them by itself.
        Send(Missions, "missionStarted", additional, new(_mission) { ["isTutorial"] = false });
    }

    public void MissionComplete(Dictionary<string, object?>? additional = null)
    {
        Send(Missions, "missionCompleted", additional, new(_mission) { ["isTutorial"] = false });
        // Emptied only after sending. A second end without a new start would carry just isTutorial
        // and the additions.
        _mission.Clear();
    }

    static void Send(long targets, string name, Dictionary<string, object?>? additional, Dictionary<string, object?> parameters)
    {
        // Additions come last, so they win over a built-in parameter with the same key.
        foreach (var (key, value) in additional ?? [])
            parameters[key] = value;
        ORKAMgr.Instance.GetAnalyticsService()?.LogEvent(targets, name, parameters, timed: false);
    }
}

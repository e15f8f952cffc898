/*
 * Builds the game's reports as JSON and hands them to a ConnectionHandler, whose routine runs on
 * the injected routine runner. The level, revive and cinema reports go through the first Send,
 * which puts the common members before their own and passes the text to the second Send.
 * CustomReport goes straight to the second, so its text leaves as the caller wrote it. Init must
 * have run before a report is sent, since it gives the handler its database and coroutine factory.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using SnowTown.Data;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;
using SnowTown.Publishing.Services;

namespace SnowTown.Backstage.Online.Transport;

/// <summary>Which report goes to the game's server.</summary>
public enum VireoAnalyticsEventType
{
    LevelReport,
    ReviveReport,
    CinemaReport,
    CustomReport,
}

/// <summary>Reports for the game's server: sent once, and lost when it doesn't hear them.</summary>
public sealed class VireoAnalyticsProvider : IVireoAnalyticsProvider
{
    readonly ConnectionHandler connectionHandler = new();

    [Inject] public IGameDB gameDB { get; set; } = null!;
    [Inject] public IRoutineRunner routineRunner { get; set; } = null!;

    [AfterInjection] public void Init() => connectionHandler.Init(gameDB, IApplication.Instance!.CoroutineFactory);

    public void LevelReport(string levelConfigId, bool won, bool firstTime, bool firstWin, int score)
    {
        if (IsNumber(levelConfigId, out var level))
        {
            Send(VireoAnalyticsEventType.LevelReport,
                ("level", level), ("win", won), ("firstTime", firstTime), ("firstWin", firstWin), ("score", score));
        }
    }

    public void ReviveReport(
        string levelConfigId, bool rvAvailable, bool lifeAvailable, bool videoUsed, bool lifeUsed, int reviveCounter,
            int popupType)
    {
        if (IsNumber(levelConfigId, out var level))
        {
            // Two members aren't passed in: nothingUsed is true only when neither a life nor a
            // video was used, so videoUsed alone makes it false, and iapBuy is false in each
            // report.
            Send(VireoAnalyticsEventType.ReviveReport,
                ("level", level), ("videoAvailable", rvAvailable), ("lifeAvailable", lifeAvailable), ("videoUsed", videoUsed),
                ("lifeUsed", lifeUsed), ("nothingUsed", !lifeUsed && !videoUsed), ("iapBuy", false),
                ("ReviveCounter", reviveCounter), ("popupType", popupType));
        }
    }

    public void CinemaReport(string seriesId, string episodeId, string actionType, int duration, string completedStatus) =>
        Send(VireoAnalyticsEventType.CinemaReport, ("seriesId", seriesId), ("episodeId", episodeId), ("actionType", actionType),
            ("duration", duration), ("completedStatus", completedStatus));

    public void CustomReport(string endPoint, string data) => Send(VireoAnalyticsEventType.CustomReport, data, endPoint);

    void Send(VireoAnalyticsEventType type, params ReadOnlySpan<(string Name, JsonNode Value)> members)
    {
        var report = new JsonObject
        {
            ["playerId"] = NVPlayerPrefs.GetValue("playerId", "0"),
            ["createdDate"] = gameDB.LoadSyncInfo("createdDate"),
            ["configVersion"] = gameDB.LoadSyncInfo("configVersion"),
            ["platform"] = "Android",
        };
        // Set by name, so a member called like a common one, such as "platform", would replace it
        // instead of failing.
        foreach (var (name, value) in members)
            report[name] = value;
        Send(type, report.ToJsonString(), "");
    }

    void Send(VireoAnalyticsEventType type, string report, string endPoint) =>
        routineRunner.StartCoroutine(connectionHandler.SendAnalyticsReport(type, report, endPoint));

    /// <summary>
    /// Takes plain digits with an optional sign, whatever the device's culture: "12" and "-3" pass,
    /// while " 12", "1,000", "level12", null and numbers beyond int fail. The level and revive
    /// reports are then dropped without a log.
    /// </summary>
    static bool IsNumber(string text, out int number) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);
}

/*
 * Static shortcuts to AnalyticsService, which is fetched from LumoRoot at first use and then
 * remembered. Calls that name no target leave the choice to the service's Targets;
 * LogEventDeltaDNA names its own.
 */
using SnowTown.Kernel.Contexts;

namespace SnowTown.Publishing.Analytics;

/// <summary>The game's door for events that designers want to know about.</summary>
public static class LumoFlurry
{
    static readonly PerRun<AnalyticsService?> _service = new(() => null);

    /// <summary>
    /// Only a service that was found is remembered; after a null the next call asks LumoRoot again.
    /// </summary>
    static AnalyticsService Service => _service.Value ??= LumoRoot.GetInstance<AnalyticsService>()!;

    public static void LogEvent(string name) => LogEvent(name, []);

    public static void LogEvent(string name, string key, object value) => LogEvent(name, new() { [key] = value });

    public static void LogEvent(string name, Dictionary<string, object?> parameters) =>
        Service.LogEvent(name, parameters, timed: false);

    public static void LogEventDeltaDNA(string name, Dictionary<string, object?>? parameters = null) =>
        Service.LogEvent(AnalyticsTargets.ANALYTICS_TARGET_DELTA_DNA, name, parameters, timed: false);

    /// <summary>Something that takes a while begins; <see cref="TimeEnd"/> ends it.</summary>
    public static void TimeStart(string name) => Service.LogEvent(name, [], timed: true);

    /// <summary>
    /// Must get the same name as TimeStart, for the name is all that ties the two together.
    /// </summary>
    public static void TimeEnd(string name) => Service.EndLogEvent(name, []);
}

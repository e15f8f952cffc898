/*
 * Keeps the switches in one instance per run, taken from the resources on first use, or made with
 * the defaults below when there is no such resource.
 */
using SnowTown.Foundation.Logging;

namespace SnowTown.Kernel.Configuration;

/// <summary>A handful of switches for the framework's services.</summary>
public sealed class VireoSettingsData : EngineObject
{
    static readonly PerRun<VireoSettingsData?> _instance = new(() => null);

    bool _isCoreLoggerEnabled;

    /// <summary>
    /// The result is stored, so later reads get the same object and a switch changed at run time
    /// stays changed.
    /// </summary>
    public static VireoSettingsData Instance =>
        _instance.Value.OrNone() ?? (_instance.Value = Resources.Get<VireoSettingsData>(nameof(VireoSettingsData)) ?? new());

    public bool IsConnectionEnabled { get; set; } = true;
    public bool SocialScoreRefreshCoolDownEnabled { get; set; } = true;
    public bool IsDebugEnabled { get; set; } = true;
    public bool IsRewardSystemEnabled { get; set; } = true;
    public bool isEventSystemEnabled { get; set; } = true;
    public bool IsShowingSessionStartInEditor { get; set; }

    public bool IsCoreLoggerEnabled
    {
        get => _isCoreLoggerEnabled;
        // Switches the logger itself too. The getter reads only the field, so it says false until
        // this setter has run, whatever state the logger is in.
        set => _isCoreLoggerEnabled = CoreLogger.Enabled = value;
    }

    public override string ToString() => $"isConnectionEnabled:{IsConnectionEnabled}";
}

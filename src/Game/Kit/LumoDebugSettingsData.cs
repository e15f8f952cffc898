/*
 * Keeps developer switches as a set of names: a switch is on while its property's name is in the
 * set. Setters go through Switch and getters through IsOn, which also asks for App.IsDeveloper.
 * The HUD's switch and position are kept apart in _hud.
 */
using SnowTown.Kit.Values;

namespace SnowTown.Kit;

/// <summary>Switches for developers. Players' games read all of them as off.</summary>
public sealed class LumoDebugSettingsData : EngineObject
{
    static readonly PerRun<LumoDebugSettingsData?> m_Instance = new(() => null);

    readonly HashSet<string> _on = [];
    readonly LumoOptionalVector2Property _hud = new();

    /// <summary>
    /// The first call loads the resource named like this class, or makes a new object with the
    /// switches off. The result is stored, so later calls share one object and its switches.
    /// </summary>
    public static LumoDebugSettingsData Instance =>
        m_Instance.Value.OrNone() ?? (m_Instance.Value = Resources.Get<LumoDebugSettingsData>(nameof(LumoDebugSettingsData))
            ?? new());

    public bool IsResourceLogEnabled
    {
        get => IsOn(nameof(IsResourceLogEnabled));
        set => Switch(nameof(IsResourceLogEnabled), value);
    }

    public bool IsGodModeEnabled { get => IsOn(nameof(IsGodModeEnabled)); set => Switch(nameof(IsGodModeEnabled), value); }
    public bool IsGlobalEnabled { get => IsOn(nameof(IsGlobalEnabled)); set => Switch(nameof(IsGlobalEnabled), value); }

    public bool IsSkipRVPopupEnabled
    {
        get => IsOn(nameof(IsSkipRVPopupEnabled));
        set => Switch(nameof(IsSkipRVPopupEnabled), value);
    }

    public bool IsNotificationTestModeEnabled
    {
        get => IsOn(nameof(IsNotificationTestModeEnabled));
        set => Switch(nameof(IsNotificationTestModeEnabled), value);
    }

    public bool IsSkipInterstitialEnabled
    {
        get => IsOn(nameof(IsSkipInterstitialEnabled));
        set => Switch(nameof(IsSkipInterstitialEnabled), value);
    }

    public bool IsFlurryLogEnabled { get => IsOn(nameof(IsFlurryLogEnabled)); set => Switch(nameof(IsFlurryLogEnabled), value); }
    public bool IsDebugLogEnabled { get => IsOn(nameof(IsDebugLogEnabled)); set => Switch(nameof(IsDebugLogEnabled), value); }
    /// <summary>
    /// Only reading asks for a developer; the setter stores the value in any case, as Switch does.
    /// </summary>
    public bool IsFPSHudEnabled { get => App.IsDeveloper && _hud.Used; set => _hud.Used = value; }

    public Vector2 FPSHudStartPos { get => _hud.Value; set => _hud.Value = value; }

    /// <summary>Seconds.</summary>
    public float VirtualODRDownloadTime { get; set; } = 1;

    /// <summary>
    /// The name must be the one given to Switch, which is why both accessors of a property use
    /// nameof on that property.
    /// </summary>
    bool IsOn(string name) => App.IsDeveloper && _on.Contains(name);

    void Switch(string name, bool on)
    {
        if (on)
            _on.Add(name);
        else
            _on.Remove(name);
    }
}

using SnowTown.Publishing.Sdk;

namespace SnowTown.Publishing.Privacy;

public enum ORKAAudienceMode
{
    NON_CHILDREN,
    CHILDREN,
    MIXED_NON_CHILDREN,
    MIXED_CHILDREN,
    MIXED_UNKNOWN,
}

public enum ConsentFormType
{
    NONE,
    ANY,
    NO_PURCHASE,
}

/// <summary>For whom the publisher's contents must be fit.</summary>
public interface IAudience
{
    void SetBirthYear(int birthYear);

    /// <summary>Never a real age: -1 while nobody was asked, else 0.</summary>
    int GetAge();
    ORKAAudienceMode GetAudienceMode();
}

public sealed class OrkaAudienceProvider : IAudience
{
    static OrkaAudience? OrkaAudience => ORKAMgr.Instance.GetAudience();

    public void SetBirthYear(int birthYear) => OrkaAudience?.SetBirthYear(birthYear);
    public int GetAge() => OrkaAudience?.GetAge() ?? -1;
    public ORKAAudienceMode GetAudienceMode() => OrkaAudience?.GetAudienceMode() ?? ORKAAudienceMode.MIXED_UNKNOWN;
}

public sealed class OrkaAudience : IAudience, IOrkaService
{
    public void SetBirthYear(int birthYear) => NVPPrivacySettings.SetAge(Clock.Date.Year - birthYear);
    public int GetAge() => NVPPrivacySettings.ShouldShowAgeGate() ? -1 : 0;

    public ORKAAudienceMode GetAudienceMode() =>
        NVPPrivacySettings.ShouldShowAgeGate() ? ORKAAudienceMode.MIXED_UNKNOWN : ORKAAudienceMode.CHILDREN;
}

/// <summary>The age stays on this computer, outside of everything that is logged or could be sent.</summary>
public static class NVPPrivacySettings
{
    const string Key = "age";

    sealed class Listeners
    {
        public Action<ConsentFormType>? ConsentModeReady;
        public Action? ConsentProcessDone;
    }

    static readonly PerRun<Listeners> _listeners = new(() => new Listeners());

    public static event Action<ConsentFormType>? OnRemoteConsentModeReadyEvent
    {
        add => _listeners.Value.ConsentModeReady += value;
        remove => _listeners.Value.ConsentModeReady -= value;
    }

    /// <summary>Called once the question of consent is settled.</summary>
    public static void Register(Action action) => _listeners.Value.ConsentProcessDone += action;

    public static void SetAge(int age)
    {
        if (!NVPCore.IncludedServices.privacySettings)
            return;
        Preferences.Set(Key, age);
        Preferences.Save();
    }

    public static bool ShouldShowAgeGate() => NVPCore.IncludedServices.privacySettings && !Preferences.Has(Key);

    /// <summary>Nothing is collected, so there is nothing to consent to.</summary>
    internal static void TriggerOnConsentModeReady()
    {
        _listeners.Value.ConsentModeReady?.Invoke(ConsentFormType.NONE);
        _listeners.Value.ConsentProcessDone?.Invoke();
    }
}

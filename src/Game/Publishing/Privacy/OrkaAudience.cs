using SnowTown.Kernel.Contexts;
using SnowTown.Publishing.Sdk;

namespace SnowTown.Publishing.Privacy;

public sealed class RequestPrivacyPolicySignal : Signal;   // parents want to read it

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

/// <summary>What the player's parents agreed to; nobody asks them about a child that is under age.</summary>
public enum ConsentType
{
    PA,
    NPA,
    UA,
    NE,
    UNKNOWN,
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

/// <summary>Where parents change what they once agreed to.</summary>
public sealed class OrkaConsent : IOrkaService
{
    public bool ShouldShowPrivacyPolicyOption() => NVPPrivacySettings.Consent is ConsentType.NPA or ConsentType.PA;
    public void ShowPrivacySettings() => NVPPrivacySettings.ShowPrivacySettings();
}

/// <summary>The age stays on this computer, outside of everything that is logged or could be sent.</summary>
public static class NVPPrivacySettings
{
    const string Key = "age";

    sealed class State
    {
        public Action<ConsentFormType>? ConsentModeReady;
        public Action? ConsentProcessDone;
        public ConsentType Consent = ConsentType.UA;
    }

    static readonly PerRun<State> _state = new(() => new());

    public static event Action<ConsentFormType>? OnRemoteConsentModeReadyEvent
    {
        add => _state.Value.ConsentModeReady += value;
        remove => _state.Value.ConsentModeReady -= value;
    }

    /// <summary>Only developers change it.</summary>
    public static ConsentType Consent { get => _state.Value.Consent; set => _state.Value.Consent = value; }

    /// <summary>As nothing is collected, there is only something to read.</summary>
    public static void ShowPrivacySettings() => LumoRoot.GetInstance<RequestPrivacyPolicySignal>()!.Dispatch();

    /// <summary>Called once the question of consent is settled.</summary>
    public static void Register(Action action) => _state.Value.ConsentProcessDone += action;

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
        _state.Value.ConsentModeReady?.Invoke(ConsentFormType.NONE);
        _state.Value.ConsentProcessDone?.Invoke();
    }
}

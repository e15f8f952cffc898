using SnowTown.Publishing.Sdk;

namespace SnowTown.Shell.Settings;

/// <summary>Leads to both pages for parents or, where they once had to agree to something, to where they change that.</summary>
public sealed class SettingsDialog : SceneComponent
{
    internal SceneObject mTermsOfUse = null!, mPrivacyPolicy = null!, mPrivacySettings = null!;

    public void OnPrivacySettingsButtonClicked() => ORKAMgr.Instance.GetConsentService()?.ShowPrivacySettings();

    protected override void OnWake()
    {
        UpdateView();
        OrkaEventSystem.Instance?.onOrkaReady += UpdateView;
    }

    protected override void OnDestroyed() => OrkaEventSystem.Instance?.onOrkaReady -= UpdateView;

    void UpdateView()
    {
        var hasAgreed = ORKAMgr.Instance.GetConsentService()?.ShouldShowPrivacyPolicyOption() == true;
        (mTermsOfUse.ActiveSelf, mPrivacyPolicy.ActiveSelf, mPrivacySettings.ActiveSelf) = (!hasAgreed, !hasAgreed, hasAgreed);
    }
}

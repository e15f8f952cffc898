using SnowTown.Data.Parameters;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Tools;
using SnowTown.Presentation;
using SnowTown.Publishing.Privacy;
using SnowTown.Publishing.Services;

namespace SnowTown.Kit.Device;

/// <summary>What the game asks of the player's device: its pages for parents, and questions to the player.</summary>
public sealed class LumoPluginManager : GameView
{
    const string PrivacyAddress = "PrivacyPolicyUrl", TermsAddress = "TermsOfUseUrl";

    [Inject] public RequestGeneralLocalNotificationSignal requestGeneralLocalNotificationSignal { get; set; } = null!;
    [Inject] public RequestPrivacyPolicySignal requestPrivacyPolicySignal { get; set; } = null!;
    [Inject] public GeneralParameterConfigModel generalParameters { get; set; } = null!;

    // What a camera on this device shows is never mirrored.
    public float FrontCamScaleXReverse => 1;
    public float FrontCamScaleYReverse => 1;
    public float BackCamScaleXReverse => 1;
    public float BackCamScaleYReverse => 1;

    /// <summary>Nobody has to be asked here.</summary>
    public static IEnumerator RequestPermission(string pPermission, string pRequestRationale, Action<bool>? pEndAction)
    {
        KilnAuthorizationBinding.Instance!.RequestAuthorization(AuthorizationType.None, granted => pEndAction?.Invoke(granted));
        yield break;
    }

    /// <summary>Ends when the message has gone, however that came; only its first button counts as yes.</summary>
    public static IEnumerator ShowAlert(string pTitle, string pMessage, string pButtonOne, string? pButtonTwo,
        Action<bool>? pEndAction)
    {
        var alert = LumoMainController.ShowPopup<GameUIAlertViewContentAdjuster>("ShowAlertViewUIPrefab");
        alert?.UpdateContent(pTitle, pMessage, pButtonOne, pButtonTwo);
        var clickOne = false;
        var buttonClickSignal = LumoRoot.GetInstance<LumoUIButtonClickSignal>()!;
        buttonClickSignal.Add(OnClick);
        try
        {
            while (alert.Exists())
                yield return Wait.EndOfFrame;
        }
        finally
        {
            buttonClickSignal.Remove(OnClick);   // also when whoever asked has gone
        }
        pEndAction?.Invoke(clickOne);

        void OnClick(LumoUINormalButton button) => clickOne |= button.ButtonKey == "ShowAlertViewOne";
    }

    /// <summary>The publisher's page, where one is configured; otherwise the game's own.</summary>
    public void showPrivacyPolicy() => Show(PrivacyAddress, TextPage.Privacy);

    /// <inheritdoc cref="showPrivacyPolicy"/>
    public void showTermsOfUse() => Show(TermsAddress, TextPage.Terms);

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(requestPrivacyPolicySignal, showPrivacyPolicy);
        App.Paused += OnPaused;
        App.Quitting += requestGeneralLocalNotificationSignal.Dispatch;
    }

    protected override void RemoveListeners()
    {
        App.Paused -= OnPaused;
        App.Quitting -= requestGeneralLocalNotificationSignal.Dispatch;
        base.RemoveListeners();
    }

    void OnPaused(bool paused)
    {
        if (paused)
            requestGeneralLocalNotificationSignal.Dispatch();
    }

    void Show(string address, string page)
    {
        if (generalParameters.GetString(address) is { Length: > 0 } configured)
            App.Open(configured);
        else
            LumoMainController.ShowPopup(page);
    }
}

/*
 * Lets the player share the game. The button checks the connection, takes its texts and store
 * address from the general parameters and hands them to the share service, which passes them to
 * the publisher's kit.
 */
using SnowTown.Data.Parameters;
using SnowTown.Presentation;
using SnowTown.Publishing.Device;
using SnowTown.Publishing.Sdk;
using SnowTown.Publishing.Services;

namespace SnowTown.Backstage.Online.Social;

/// <summary>Shares through the publisher's kit, where that has a way to.</summary>
public sealed class ShareService : IShareService
{
    /// <summary>
    /// Null until Init has run, and afterwards if the kit offers no sharing; ShareWithImage then
    /// does nothing.
    /// </summary>
    IOrkaShare? _orkaShare;

    [AfterInjection]
    public void Init()
    {
        Log.Info("ShareService : Init");
        _orkaShare = ORKAMgr.Instance.GetShare();
    }

    public void ShareWithImage(string shareSubject, string shareBodyText, string appStoreUrl, string shareHeadLine) =>
        _orkaShare?.ShareWithImage(shareSubject, shareBodyText, appStoreUrl, shareHeadLine);
}

/// <summary>Tells others about the game.</summary>
public sealed class ShareButtonView : MainView
{
    [Inject] public IShareService shareService { get; set; } = null!;
    [Inject] public GeneralParameterConfigModel generalParameterConfigModel { get; set; } = null!;
    [Inject] public NetworkCheck networkCheck { get; set; } = null!;

    public void OnClick()
    {
        logger.Log(LogKind.Info, Tag, nameof(OnClick));
        if (!networkCheck.HasInternetConnection())
        {
            networkCheck.ShowNoConnectionPopup();
            return;
        }
        // Whatever isn't iOS, a desktop computer included, gets the Google Play address.
        var store = OperatingSystem.IsIOS() ? "iOSAppStoreUrl" : "GooglePlayAppStoreUrl";
        shareService.ShareWithImage(Text("ShareSubject"), Text("ShareBodyText"), Text(store), Text("ShareHeadLine"));
    }

    string Text(string parameter) => generalParameterConfigModel.GetString(parameter);
}

/*
 * Puts buttons for clips, banners, alerts, rating, consent, analytics and phone permissions on one
 * sheet, so that each can be tried by hand. Build lays them out, mostly through its local Column,
 * and the longer deeds stand in methods of their own. DemoFilm plays the part of a campaign's
 * video: it registers itself under Location, and the two film buttons show and hide that same
 * location.
 */
using SkiaSharp;
using SnowTown.Data.Elements;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Kit.Ads;
using SnowTown.Kit.Device;
using SnowTown.Look;
using SnowTown.Look.Icons;
using SnowTown.Presentation.Modals;
using SnowTown.Publishing.Analytics;
using SnowTown.Publishing.Device;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Privacy;
using SnowTown.Publishing.Rating;
using SnowTown.Publishing.Rewards;
using SnowTown.Publishing.Sdk;
using SnowTown.Publishing.Services;
using SnowTown.Shell.Settings;

namespace SnowTown.Workbench;

/// <summary>Buttons and films of the publisher's side that no screen of the game holds, for developers.</summary>
static class PublisherDemo
{
    /// <summary>
    /// Looked up anew at each read, and read only by the two film buttons, so the campaign must
    /// exist by the time one of them is pressed.
    /// </summary>
    static IOrkaNativeCampaign Films => ORKAMgr.Instance.GetNativeCampaign()!;

    [Sprite("icon_moreapps_0", 100, 100)]
    static void FirstGame(SKCanvas canvas) => IconSet.Draw(canvas, "snowman", 50, 50, 100);

    [Sprite("icon_moreapps_1", 100, 100)]
    static void SecondGame(SKCanvas canvas) => IconSet.Draw(canvas, "skis", 50, 50, 100);

    [Scene("PublisherDemo")]
    static void Build()
    {
        new SceneObject("Main Camera") { Tag = "MainCamera" }.Add<Camera>(camera => camera.Background = Palette.Violet.ToColor());
        var sheet = Ui.Sheet("Canvas_UI");
        Ui.Button(sheet, "MoreApps", "More games", Palette.Sky).Sized(380, 76).At(-420, 250).Object
            .Add<MoreAppsButtonView>(view => view.hideIfNotReady = false);
        // The reward's key is the name of the enum member, "soft", so renaming that member changes
        // the key too.
        Ui.Button(sheet, "Clip", "A clip for 10 coins", Palette.Mint).Sized(380, 76).At(-420, 150).Object
            .Add<RewardedAdsButtonView>(view =>
                (view.rewardType, view.key, view.amount) = (GameElementType.Currency, nameof(CurrenciesType.soft), 10));
        // Comes before the columns, because their buttons hold methods of this very component and
        // ShowAlert's routine is run on it.
        var pages = sheet.Add<VireoDemo>();
        Column(-420, 50, Palette.Rose,
            ("Banner", pages.ShowBanners), ("No banner", pages.HideBanners), ("Page", pages.ShowInterstitial));
        Column(0, 250, Palette.Violet,
            ("Message", () => LumoNative.ShowPrompt("It snows.")),
            ("Question", () => SimpleAlertView.Show("Snow", "Shall it snow?", "Yes", "No", answer =>
                LumoNative.ShowPrompt(answer))),
            ("Alert", () => pages.Run(LumoPluginManager.ShowAlert("Snow", "Shall it snow?", "Yes", "No", yes =>
                LumoNative.ShowPrompt($"{yes}")))),
            ("No internet", () => SocialNotConnectedCanvas.Show(SocialNotConnectedCanvas.Social)),
            ("Rating", () => LumoMainController.Instance!.popManager.Add(
                new AppModalHandle(RateUsView.Template, IModalMaskType.Masked))),
            ("Settings after consent", ShowSettings));

        new SceneObject("Banner").Add<OrkaBannersDebug>();
        // The film is 380 by 214 around height 181, so it ends at 74; the first button below, 76
        // high around 20, begins at 58. Show film passes the same 380 and 214, so change both
        // together.
        Ui.Picture(sheet, "Film", Sprites.Dusk, 380, 214, takesTouches: true).At(420, 181).Object.Add<DemoFilm>();
        Column(420, 20, Palette.Pink,
            ("Show film", () => Films.ShowLocation(DemoFilm.Location, 0, 0, 380, 214, 0)),
            ("Hide film", () => Films.HideLocation(DemoFilm.Location)),
            ("Events", SendEvents), ("Phone", TellOfPhone));

        Ui.Icon(sheet, "OverBanner", "up", 60).At(Corner.BottomLeft, 60, 50).Object.Add<AdjustToBannersHeightView>();
        var corner = sheet.Child("Corner").At(Corner.BottomRight, 0, 0);
        Ui.RoundButton<LumoMoreAppButton>(corner, "Shelf", "gift", Palette.Pink, set: shelf =>
            shelf.mIconRawTexture = Ui.Icon(shelf.Object, "Game", "snowman", 50));

        // Stacks buttons downwards from y, 100 apart. Six buttons from 250 stand at 250, 150, 50,
        // -50, -150 and -250. The object's name is the text without its spaces, so "No banner"
        // becomes "Nobanner".
        void Column(float x, float y, SKColor color, params ReadOnlySpan<(string Text, Action Deed)> buttons)
        {
            foreach (var (text, deed) in buttons)
            {
                Ui.Button(sheet, text.Replace(" ", ""), text, color).Sized(380, 76).At(x, y).Clicked += deed;
                y -= 100;
            }
        }
    }

    /// <summary>What a computer answers where a phone is asked.</summary>
    static void TellOfPhone()
    {
        // Tell is attached before the pretended answer is sent on the next line, so that it's
        // already waiting when the answer comes. That answer names a permission and its outcome in
        // turn, parted by semicolons.
        new OrkaAndroidPermissionsWrapper().RequestPermissions(["camera"]).Then(Tell);
        OrkaEventSystem.Instance!.OnPermissionsRequestResult("camera;True;microphone;False");

        static void Tell(PermissionRequestResult result) => SimpleAlertView.Show("Phone", string.Join('\n',
            $"{LumoCommonAndroid.GetCurrentLanguage()}, camera {AndroidPermissionsWrapper.Instance.CheckSelfPermission("camera")}, "
                + $"here {KilnAuthorizationBinding.Instance!.GetAuthorizationStatus(AuthorizationType.Camera)}",
            $"pretended: {result}",
            $"stores: {string.Join(", ", new GlobalSettingData().allPlatformItems.Select(item => $"{item.curPlatform} {item.bundleVersion}"))}",
            $"banners installed: {OrkaVersionsMgr.IsBannersInstalled}, consent {OrkaUtils.StringToConsentType("NPA")}"), "OK",
                "", null);
    }

    static void ShowSettings()
    {
        // Consent is given before the popup is added, so the popup finds it already there. Nothing
        // here takes it back afterwards.
        NVPPrivacySettings.Consent = ConsentType.PA;
        LumoMainController.Instance!.popManager.Add(new AppModalHandle(SettingsPopup.Template, IModalMaskType.Masked));
    }

    static void SendEvents()
    {
        var progress = new GameProgression();
        // MissionComplete names no mission, so the start has to be reported first.
        progress.MissionStarted(1, "First snow", "demo");
        progress.MissionComplete();
        progress.LevelUp("snow", "Skier", 2);
        progress.ReachedMainScreen();
        var events = ORKAMgr.Instance.GetAnalyticsService()!;
        events.LogEvent("weather", new Dictionary<string, string> { ["sky"] = "snow" }, timed: false);
        events.LogComplexEvent("outfit", new() { ["hats"] = new[] { 1, 2 } });
        events.RequestEngagement("demo", null);
        // Made by hand, so its service is fetched from LumoRoot and set here.
        new AnalyticsEvents { analyticsService = LumoRoot.GetInstance<IAnalyticsService>()! }
            .ReportGenericEvent(GeneralAnalyticsEvents.AdShow);
    }
}

/// <summary>A film of one turning picture.</summary>
[Needs(typeof(Button))]
sealed class DemoFilm : SceneComponent, NativeCampaignVideoPlayer
{
    public const string Location = "demo";

    /// <summary>
    /// Set in OnWake and the only record of whether the film plays: IsPlaying, Play and Stop all go
    /// by its Enabled.
    /// </summary>
    NativeCampaignDemoSceneCubeRotator _turning = null!;

    public string VideoId => "snow";
    public bool IsPlaying => _turning.Enabled;

    /// <summary>
    /// The assignment's own value is returned, so the caller hears true each time.
    /// </summary>
    public bool Play() => _turning.Enabled = true;

    /// <summary>
    /// Stops the turning first, so IsPlaying is already false when the campaign is told of the
    /// hiding.
    /// </summary>
    public void Stop()
    {
        _turning.Enabled = false;
        NVPNativeCampaign.OnHide(VideoId);
    }

    /// <summary>
    /// The rotator is added switched off, so the picture stands still until Play is called.
    /// </summary>
    protected override void OnWake() =>
        _turning = Object.Add<NativeCampaignDemoSceneCubeRotator>(turning => (turning.speed, turning.Enabled) = (60, false));

    protected override void OnStart()
    {
        ORKAMgr.Instance.GetNativeCampaign()!.AddVideoPlayer(Location, this);
        Object.Get<Button>()!.Clicked += () => NVPNativeCampaign.OnClick(VideoId);
    }

    /// <summary>
    /// Undoes the registration of OnStart, so that the campaign doesn't keep a player whose object
    /// is gone.
    /// </summary>
    protected override void OnDestroyed()
    {
        ORKAMgr.Instance.GetNativeCampaign()!.RemoveVideoPlayer(Location);
        NVPNativeCampaign.RemoveVideoPlayer();
    }
}

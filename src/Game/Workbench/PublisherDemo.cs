using SkiaSharp;
using SnowTown.Data.Elements;
using SnowTown.Kit;
using SnowTown.Kit.Ads;
using SnowTown.Kit.Device;
using SnowTown.Look;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Settings;
using SnowTown.Publishing.Analytics;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Privacy;
using SnowTown.Publishing.Rating;
using SnowTown.Publishing.Rewards;
using SnowTown.Publishing.Sdk;
using SnowTown.Publishing.Services;

namespace SnowTown.Workbench;

/// <summary>Buttons and films of the publisher's side that no screen of the game holds, for developers.</summary>
static class PublisherDemo
{
    [Scene("PublisherDemo")]
    static void Build()
    {
        new SceneObject("Main Camera") { Tag = "MainCamera" }.Add<Camera>(camera => camera.Background = Palette.Violet.ToColor());
        var sheet = Ui.Sheet("Canvas_UI");
        Ui.Button(sheet, "MoreApps", "More games", Palette.Sky).Sized(380, 76).At(-420, 250).Object
            .Add<MoreAppsButtonView>(view => view.hideIfNotReady = false);
        Ui.Button(sheet, "Clip", "A clip for 10 coins", Palette.Mint).Sized(380, 76).At(-420, 150).Object
            .Add<RewardedAdsButtonView>(view => (view.rewardType, view.key, view.amount) = (GameElementType.Currency, nameof(CurrenciesType.soft), 10));
        var pages = sheet.Add<VireoDemo>();
        Column(-420, 50, Palette.Rose,
            ("Banner", pages.ShowBanners), ("No banner", pages.HideBanners), ("Page", pages.ShowInterstitial));
        Column(0, 250, Palette.Violet,
            ("Message", () => LumoNative.ShowPrompt("It snows.")),
            ("Question", () => SimpleAlertView.Show("Snow", "Shall it snow?", "Yes", "No", answer => LumoNative.ShowPrompt(answer))),
            ("Alert", () => pages.Run(LumoPluginManager.ShowAlert("Snow", "Shall it snow?", "Yes", "No", yes => LumoNative.ShowPrompt($"{yes}")))),
            ("No internet", () => SocialNotConnectedCanvas.Show(SocialNotConnectedCanvas.Social)),
            ("Rating", () => LumoMainController.Instance!.popManager.Add(new AppModalHandle(RateUsView.Template, IModalMaskType.Masked))),
            ("Settings after consent", ShowSettings));

        new SceneObject("Banner").Add<OrkaBannersDebug>();
        Ui.Picture(sheet, "Film", Sprites.Dusk, 380, 214).At(420, 181).Object.Add<DemoFilm>();
        Column(420, 20, Palette.Pink,
            ("Show film", () => NVPNativeCampaign.Show("demo")), ("Hide film", () => NVPNativeCampaign.Hide()), ("Events", SendEvents));

        var corner = sheet.Child("Corner").At(Corner.BottomRight, 0, 0);
        Ui.RoundButton<LumoMoreAppButton>(corner, "Shelf", "gift", Palette.Pink, set: shelf =>
        {
            shelf.mIconRawTexture = Ui.Icon(shelf.Object, "Game", "snowman", 50);
            shelf.iconTexturesList = [Sprites.Icon("snowman"), Sprites.Icon("skis")];
        });

        void Column(float x, float y, SKColor color, params ReadOnlySpan<(string Text, Action Deed)> buttons)
        {
            foreach (var (text, deed) in buttons)
            {
                Ui.Button(sheet, text.Replace(" ", ""), text, color).Sized(380, 76).At(x, y).Clicked += deed;
                y -= 100;
            }
        }
    }

    static void ShowSettings()
    {
        NVPPrivacySettings.Consent = ConsentType.PA;
        LumoMainController.Instance!.popManager.Add(new AppModalHandle(SettingsPopup.Template, IModalMaskType.Masked));
    }

    static void SendEvents()
    {
        var progress = new GameProgression();
        progress.MissionStarted(1, "First snow", "demo");
        progress.MissionComplete();
        progress.LevelUp("snow", "Skier", 2);
        new AnalyticsEvents { analyticsService = LumoRoot.GetInstance<IAnalyticsService>()! }.ReportGenericEvent(GeneralAnalyticsEvents.AdShow);
    }
}

/// <summary>A film of one turning picture.</summary>
sealed class DemoFilm : SceneComponent, NativeCampaignVideoPlayer
{
    const float Speed = 60;   // degrees a second

    public string VideoId => "demo";
    public bool IsPlaying { get; private set; }

    public bool Play() => IsPlaying = true;
    public void Stop() => IsPlaying = false;

    protected override void OnStart() => NVPNativeCampaign.AddVideoPlayer(this);
    protected override void OnDestroyed() => NVPNativeCampaign.RemoveVideoPlayer();

    protected override void OnFrame()
    {
        if (IsPlaying)
            Transform.Angles += new Vector3(0, 0, Speed * Clock.Delta);
    }
}

using SnowTown.Data.Elements;
using SnowTown.Kit;
using SnowTown.Kit.Ads;
using SnowTown.Kit.Device;
using SnowTown.Look;
using SnowTown.Presentation.Modals;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Rating;
using SnowTown.Publishing.Rewards;

namespace SnowTown.Workbench;

/// <summary>Buttons and films of the publisher's side that no screen of the game holds, for developers.</summary>
static class PublisherDemo
{
    [Scene("PublisherDemo")]
    static void Build()
    {
        new SceneObject("Main Camera") { Tag = "MainCamera" }.Add<Camera>(camera => camera.Background = Palette.Violet.ToColor());
        var sheet = Ui.Sheet("Canvas_UI");
        Ui.Button(sheet, "MoreApps", "More games", Palette.Sky).Sized(420, 84).At(-240, 220).Object
            .Add<MoreAppsButtonView>(view => view.hideIfNotReady = false);
        Ui.Button(sheet, "Clip", "A clip for 10 coins", Palette.Mint).Sized(420, 84).At(-240, 110).Object
            .Add<RewardedAdsButtonView>(view => (view.rewardType, view.key, view.amount) = (GameElementType.Currency, nameof(CurrenciesType.soft), 10));
        Add("Question", () => SimpleAlertView.Show("Snow", "Shall it snow?", "Yes", "No", answer => LumoNative.ShowPrompt(answer)), 0);
        Add("Rating", () => LumoMainController.Instance!.popManager.Add(new AppModalHandle(RateUsView.Template, IModalMaskType.Masked)), -220);
        Add("Message", () => LumoNative.ShowPrompt("It snows."), -110);

        var film = Ui.Picture(sheet, "Film", Sprites.Dusk, 400, 226).At(240, 150).Object;
        film.Add<DemoFilm>();
        Button("Show film", () => NVPNativeCampaign.Show("demo"), 0);
        Button("Hide film", () => NVPNativeCampaign.Hide(), -110);

        var corner = sheet.Child("Corner").At(Corner.BottomRight, 0, 0);
        Ui.RoundButton<LumoMoreAppButton>(corner, "Shelf", "gift", Palette.Pink, set: shelf =>
        {
            shelf.mIconRawTexture = Ui.Icon(shelf.Object, "Game", "snowman", 50);
            shelf.iconTexturesList = [Sprites.Icon("snowman"), Sprites.Icon("skis")];
        });

        void Add(string text, Action deed, float y) => Ui.Button(sheet, text, text, Palette.Violet).Sized(420, 84).At(-240, y).Clicked += deed;
        void Button(string text, Action deed, float y) => Ui.Button(sheet, text.Replace(" ", ""), text, Palette.Pink).Sized(420, 84).At(240, y).Clicked += deed;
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

using SnowTown.Backstage.Online.Events;
using SnowTown.Backstage.Online.Friends;
using SnowTown.Backstage.Online.Realtime;
using SnowTown.Backstage.Online.Social;
using SnowTown.Look;

namespace SnowTown.Workbench;

/// <summary>
/// Everything that can be shown of events, friends and other players. For developers; the game never leads here.
/// </summary>
static class OnlineDemo
{
    const float Left = -340, Right = 340;

    [Scene("OnlineDemo")]
    static void Build()
    {
        var sheet = Ui.Sheet();
        sheet.Child("Ground").Filling().Add<Picture>(ground => ground.Color = Palette.Sky.Tint(0.4f).ToColor());
        Events(Card(sheet, "Events", Left, 70, 640, 600));
        Friends(Card(sheet, "Friends", Right, 220, 640, 300));
        Others(Card(sheet, "Others", Right, -90, 640, 280));
        Card(sheet, "FriendsMap", 0, -310, 1320, 120).Add<DemoMap>().Object.Add<SocialMapView>();
    }

    static void Events(SceneObject card)
    {
        var (banner, prize) = (Image(card, "Banner", -70, 200, 448, 140), Image(card, "Prize", 240, 200, 128, 128));
        card.Add<EventAvailableView>(view =>
            (view.bannerImage, view.prizeImage, view.eventCounter) = (banner, prize, Counter(card, -70, 150)));

        var current = card.Child("Current").At(0, 60);
        var joined = Image(current, "Banner", -130, 0, 256, 80);
        var go = current.Add<EventCurentView>(view =>
            (view.bannerImage, view.eventCounter) = (joined, Counter(current, -130, -20)));
        Click(current, "Go", 190, 0, go.Go);

        var name = Ui.Input(card, "Name", 340).At(-130, -60);
        var join = card.Add<EventPlayerNameView>(view => view.nameTextInput = name);
        Click(card, "Join", 190, -60, join.OnClick);
        Click(card, "Check events", 0, -180, card.Add<EventExtendedView>().CheckEvents);
    }

    static void Friends(SceneObject card)
    {
        var (news, none) = (card.Child("News").At(-200, 60), card.Child("NoNews").At(-200, 60));
        Ui.Icon(news, "Letter", "letter", 80);
        Ui.Icon(none, "Letter", "letter", 50);
        var count = Ui.Text(news, "Count", "", Ui.Heading).Sized(90, 50).At(70, 0);
        card.Add<MessagesView>(view =>
        {
            (view.messagesType, view.newCounter) = (MessagesView.MessagesViewCounterType.All, count);
            (view.newMessagesArrivedUI, view.noNewMessagesUI) = ([news], [none]);
        });
        var gift = Ui.Button(card, "Gift", "Gift", Palette.Rose).Sized(200, 70).At(160, 60);
        gift.Object.Add<SendRequestView>(view =>
        {
            (view.sendRequestButton, view.requestType, view.friendID) = (gift, RequestType.gift, ["2"]);
            (view.requestAvailable, view.requestSent) = (Sprites.Card(Palette.Rose), Sprites.Card(Palette.Stone));
        });
        Ui.Button(card, "LogIn", "Log in", Palette.Sky).Sized(200, 70).At(-160, -70).Object.Add<FacebookLoginButtonView>();
        Click(card, "Invite friends", 120, -70, card.Add<InviteFriendsButtonView>().OnClick);
    }

    static void Others(SceneObject card)
    {
        var android = card.Add<AndroidMultiplayerView>();
        Click(card, "Share", -160, 80, card.Add<ShareButtonView>().OnClick);
        Click(card, "Match", 160, 80, card.Add<MultiplayerButtonView>().OnClick);
        Click(card, "Quick match", -160, 0, android.OnQuickMatchClick);
        Click(card, "Invite", 160, 0, android.OnInviteClick);
        Click(card, "Wait", 0, -80, android.OnWaitingForInviteClick);
    }

    static SceneObject Card(SceneObject sheet, string name, float x, float y, float width, float height)
    {
        var card = sheet.Child(name).Sized(width, height).At(x, y);
        Ui.Card(card);
        return card;
    }

    static LivePicture Image(SceneObject parent, string name, float x, float y, float width, float height) =>
        parent.Child(name).Sized(width, height).At(x, y).Add<LivePicture>();

    static Label Counter(SceneObject parent, float x, float y) => Ui.Text(parent, "Counter", "", Ui.Body).Sized(240, 40).At(x, y);

    static void Click(SceneObject parent, string text, float x, float y, Action deed) =>
        Ui.Button(parent, text.Replace(" ", ""), text, Palette.Mint).Sized(230, 66).At(x, y).Clicked += deed;
}

/// <summary>A map that is only a row of levels.</summary>
sealed class DemoMap : SceneComponent, IMapImagesDisplayer
{
    const float Levels = 20, Length = 1200;

    public void DisplayImageForLevel(int level, Texture image) =>
        Ui.Portrait(Object, $"Level{level}", image, Palette.Leaf).At(Length * (Math.Min(level, Levels) / Levels - 0.5f), 0);
}

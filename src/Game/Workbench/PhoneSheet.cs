/*
 * Sets up a small scene with a light, a camera and one character, and buttons that open the phone
 * popups in their various states. Build creates the objects; OnStart then creates the character,
 * aims the camera and lays out the buttons. The contact popups get Count as their Dance callback,
 * so the label tells how often they called it. Announce and News change the shared
 * GameContactData, and those changes remain for popups opened later.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Party.Vote;
using SnowTown.Phone.Chat;
using SnowTown.Phone.Model;
using SnowTown.Phone.Old;
using SnowTown.Phone.Popup;
using SnowTown.Presentation;
using SnowTown.Records;

namespace SnowTown.Workbench;

/// <summary>The party's phone without a party. For developers; the game never leads here.</summary>
sealed class PhoneSheet : GameView
{
    Label _told = null!;
    int _dances;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;
    [Inject] public ShapingRoleData shapingRoleData { get; set; } = null!;

    [Scene("PhoneSheet")]
    static void Build()
    {
        // Bound before PhoneSheet is added, so that the signal is in place for the component and
        // the popups it opens.
        LumoRoot.StuffBind<ContactHeartSingal>();
        new SceneObject("Light").Add<Lighting>(PlaceLights.Room);
        new SceneObject("Main Camera") { Tag = "MainCamera" }
            .Add<Camera>(camera => (camera.FieldOfView, camera.Background) = (20, Palette.Violet.ToColor()));
        new SceneObject("Phones").Add<PhoneSheet>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        // The new role also becomes the current one, and its data is set only after it exists.
        var girl = roleControl.CurRole =
            roleControl.CreateTempRole(gameGlobalData.GetRoleConfigID(GameRoleID.Lumo), "lumo", Transform)!;
        shapingRoleData.SetRoleData(girl, gameGlobalData.roleBasicInfos(GameRoleID.Lumo));
        Camera.Main!.Transform.Position = new(0, 0.65f, 6);
        // Camera and target share the height 0.65, so the view is level, looking from z = 6
        // towards the origin.
        Camera.Main.Transform.LookAt(new(0, 0.65f, 0));
        var sheet = Ui.Sheet();
        _told = Ui.Text(sheet, "Dances", "0", Ui.Heading, Palette.White).At(Corner.TopLeft, 60, 40);
        // Columns are 220 apart and buttons 200 wide, which leaves gaps of 20. The second row uses
        // y: 120 instead of the default 50.
        Button(sheet, "Phone", 140, () => Open(isTwo: false));
        Button(sheet, "Thanks", 360, () => Open(isTwo: true));
        Button(sheet, "Older phone", 580, () => OpenOlder());
        Button(sheet, "New friend", 580, () => Announce(ContactRoleName.Charlie, () => OpenOlder()), y: 120);
        Button(sheet, "First call", 360, () => OpenOlder().ShowFirstCallTip(), y: 120);
        Button(sheet, "Last call", 140, () => OpenOlder().showFirstPairFinish = true, y: 120);
        Button(sheet, "Vote", 1020, () => LumoMainController.ShowPopup(GameDanceVideoPopup.Template));
        Button(sheet, "News", 800, () => News(sheet));
    }

    /// <summary>
    /// Returns the popup so that a button can go on to show the first call tip or set the finishing
    /// flag on it.
    /// </summary>
    GameContactPopupOLD OpenOlder()
    {
        var phone = LumoMainController.ShowPopup<GameContactPopupOLD>("GameContactPopupOLD")!;
        phone.Dance = Count;
        return phone;
    }

    /// <summary>He waits for his first call.</summary>
    static void Announce(ContactRoleName friend, Action then)
    {
        // The friend is marked before the popup opens, so that it finds him waiting from the
        // start.
        GameContactData.Instance.GetRoleData(friend)!.isNewUnLock = ContactNewUnlockType.CanUnlock;
        then();
    }

    /// <summary>Buttons that announce news about friends, and a friend who speaks; no scene has them.</summary>
    static void News(SceneObject sheet)
    {
        // The friends' states are changed before the buttons and the card are made, so that these
        // can already find the news.
        GameContactData.Instance.GetRoleData(ContactRoleName.Yuri)!.isNewUnLock = ContactNewUnlockType.CanUnlock;
        var friend = GameContactData.Instance.GetRoleData(ContactRoleName.Boy)!;
        friend.hadActivity = true;
        // The button gets its badge and the body that wobbles through the set callback, before
        // ShowAnimAndSound is called on it.
        var phone = Ui.RoundButton<GameContactToolPhoneButton>(sheet, "Tool phone", "phone", Palette.Violet, set: button =>
            (button._badge, button._wobbling) = (Ui.Badge(button.Object).Object, button.Object.Transform.Find("Body")!.Object))
                .At(Corner.BottomRight, 80, 140);
        phone.ShowAnimAndSound();
        Ui.RoundButton<GameContactUnlockTipButton>(sheet, "Unlock tip", "heart", Palette.Pink).At(Corner.BottomRight, 280, 140);
        var card = GameContactRoleItem.Create(friend, sheet.Transform).At(-400, 60);
        card.Veil(0);
        card.m_CallButton.ActiveSelf = false;
        var hearts = card.m_RoleHeartCtrl!;
        // The row of hearts is added before Init and the routine that raises them, which is given
        // the friend's heart count.
        GameContactRoleHeartItemCtrl.AddRow(hearts);
        hearts.Init(25);
        hearts.Run(hearts.ProcressUp(GameContactData.Instance.GetHeart(friend)));
        // The talk box is shown for the card, so the card has to be created first.
        LumoLoad.Instantiate<GameTalkBoxControl>("GameTalkBoxControl", sheet.Transform)!.Show(card,
            ContactTalkExtentations.MsgTextLanguage(ContactMsgTextType.Text_001));
        Ui.RoundButton<GameContactTalkButton>(sheet, "Send sticker", "letter", Palette.Sky, set: button =>
            button.m_Type = ContactMsgEmojiType.Img_001).At(Corner.BottomRight, 180, 140);
    }

    void Open(bool isTwo)
    {
        // Both values are set only after ShowPopup has returned, so the popup can't rely on them
        // while it is being created.
        var popup = LumoMainController.ShowPopup<GameContactPopup>("GameContactPopup")!;
        (popup.isTwo, popup.Dance) = (isTwo, Count);
    }

    /// <summary>
    /// Counts up before writing, so the first dance turns the "0" into "1".
    /// </summary>
    void Count() => _told.Text = $"{++_dances}";

    static void Button(SceneObject sheet, string name, float x, Action clicked, float y = 50) =>
        Ui.Button(sheet, $"Open {name}", name, Palette.Rose).Sized(200, 60).At(Corner.BottomLeft, x, y).Clicked += clicked;
}

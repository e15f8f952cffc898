using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Phone.Model;
using SnowTown.Presentation;
using SnowTown.Presentation.Texts;

namespace SnowTown.Phone.Old;

/// <summary>Something to give to the friend whose card was open last. It can always be given.</summary>
public sealed class GameContactGiftItem : LumoUIDragButton
{
    static readonly Dictionary<ContactGiftName, string> Icons = new()
    {
        [ContactGiftName.Pen] = "pencil", [ContactGiftName.Books] = "book", [ContactGiftName.SportsBracelet] = "medal", [ContactGiftName.Shoes] = "shoe",
        [ContactGiftName.Keyboard] = "robot", [ContactGiftName.Mobile] = "phone", [ContactGiftName.Rose] = "flower", [ContactGiftName.Perfume] = "shampoo",
        [ContactGiftName.Watch] = "clock", [ContactGiftName.Chocklate] = "hot chocolate", [ContactGiftName.Cake] = "cake", [ContactGiftName.Backpack] = "tent",
        [ContactGiftName.Camera] = "camera", [ContactGiftName.CDPlayer] = "music", [ContactGiftName.Earphone] = "earmuffs", [ContactGiftName.Speaker] = "sound",
        [ContactGiftName.Drawingbook] = "letter", [ContactGiftName.Watercolor] = "palette",
        [ContactGiftName.Pottedcactus] = "flower", [ContactGiftName.FishTank] = "bath",
    };

    ContactGiftData mGiftData = null!;
    ContactRoleData? mRoleData;
    Label m_GiftNameText = null!, m_HeartText = null!;
    Picture m_GiftIconImage = null!;
    LumoUINormalButton m_SendBtn = null!;

    [Template("GameContactGiftItem")]
    static void Look(SceneObject root)
    {
        root.Sized(196, 250);
        Ui.Card(root, Palette.Cream);
        root.Add<GameContactGiftItem>(item =>
        {
            item.m_GiftIconImage = Ui.Picture(root, "Icon", null, 96, 96).At(0, 62);
            item.m_GiftNameText = Ui.Text(root, "Name", "", Ui.Body with { Size = 22 }).Sized(190, 30).At(0, -4);
            Ui.Icon(root, "Heart", "heart", 28).At(-28, -36);
            item.m_HeartText = Ui.Text(root, "Hearts", "", Ui.Heading with { Size = 24 }).Sized(70, 30).At(18, -36);
            item.m_SendBtn = Ui.RoundButton<LumoUINormalButton>(root, "Send", "gift", Palette.Leaf, 30).At(0, -86);
        });
    }

    public static GameContactGiftItem Create(ContactGiftData gift, Transform parent)
    {
        var item = LumoLoad.Instantiate<GameContactGiftItem>("GameContactGiftItem", parent)!;
        item.mGiftData = gift;
        item.InitUI();
        return item;
    }

    void InitUI()
    {
        m_GiftNameText.Text = GameLocalization.Get(mGiftData.giftName.GiftNameLanguage());
        m_HeartText.Text = $"+{mGiftData.relationships}";
        m_GiftIconImage.Sprite = Sprites.Icon(Icons[mGiftData.giftName]);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(uiButtonClickSignal, OnBtnClick);
        Listen(LumoSignals.ContactGiftButtonClick, card => mRoleData = card.roleData);
    }

    void OnBtnClick(LumoUINormalButton button)
    {
        if (button == m_SendBtn && mRoleData != null)
            OnSendSuccess(mRoleData);
    }

    void OnSendSuccess(ContactRoleData boy)
    {
        var phone = GameContactData.Instance;
        phone.recordModel.giftSendTimes++;
        mGiftData.nextUnLockTime = GameContactData.Now.AddSeconds(mGiftData.lockTime).Ticks;
        boy.getGiftNumber++;
        boy.hadNewGiftMsg = true;
        phone.AddHeart(boy, mGiftData.relationships
            + (mGiftData.giftName.GiftMappingBobby(boy.Hobby) ? mGiftData.matchBoyHobbyAddScore : 0));
        LumoSignals.OnContactGiftItemSendSuccess.Dispatch(mGiftData);
    }
}

/// <summary>Four gifts.</summary>
public sealed class GameContactGiftItemGrid : GameView
{
    GridLayout m_Grid = null!;

    [Template("GameContactGiftItemGrid")]
    static void Look(SceneObject root)
    {
        root.Sized(410, 520);
        root.Add<GameContactGiftItemGrid>(page =>
            page.m_Grid = root.Add<GridLayout>(grid =>
            (grid.CellSize, grid.Spacing, grid.Columns) = (new(196, 250), new(10), 2)));
    }

    public static GameContactGiftItemGrid Create(Transform parent) =>
        LumoLoad.Instantiate<GameContactGiftItemGrid>("GameContactGiftItemGrid", parent)!;
    public void AddGiftItem(ContactGiftData gift) => GameContactGiftItem.Create(gift, m_Grid.Transform);
}

/// <summary>A present is on its way, and a tick tells that it has arrived.</summary>
public sealed class GameContactSpriteAnimCtrl : GameView
{
    SceneObject m_Root = null!, _gift = null!, _tick = null!;

    public static GameContactSpriteAnimCtrl Make(SceneObject page)
    {
        var root = Ui.Layer(page, "Delivery");
        Ui.Dim(root, "Mask", 0.5f);
        return page.Add<GameContactSpriteAnimCtrl>(delivery =>
        {
            (delivery.m_Root, delivery._gift, delivery._tick) =
                (root, Ui.Icon(root, "Gift", "gift", 130).Object, Ui.Tick(root, radius: 60).Object);
            root.ActiveSelf = false;
        });
    }

    public IEnumerator PlayAnim()
    {
        (m_Root.ActiveSelf, _tick.ActiveSelf) = (true, false);
        _gift.At(-260, 0);
        Tween.MoveAxis(_gift, Axis.X, 0, 2.2f).With(Ease.InOutSine);
        yield return Wait.Seconds(2.5f);
        _tick.ActiveSelf = true;
        _tick.Appear();
        yield return Wait.Seconds(0.85f);
        m_Root.ActiveSelf = false;
    }
}

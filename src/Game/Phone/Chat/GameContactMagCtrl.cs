/*
 * Builds the chat page from a scrolling log and two rows of choices. The choices don't know the
 * log: a tapped button dispatches a signal with its sticker or text, and the log's controller
 * listens for it. Make has to run before Init, and Init comes with each friend, while Clear
 * empties the log and winds the choices back.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Phone.Model;
using SnowTown.Presentation;

namespace SnowTown.Phone.Chat;

/// <summary>The page on which she writes to a friend: above what was said, below what can be said.</summary>
public sealed class GameContactMagCtrl : GameView
{
    public GameContactMsgTalkCtrl m_MsgSendCtrl = null!;
    public GameContactMsgRecordCtrl m_MsgRecordCtrl = null!;

    public static GameContactMagCtrl Make(SceneObject page) => page.Add<GameContactMagCtrl>(control =>
    {
        var log = Ui.List(page, "Record", new(430, 340), new(410, 76), spacing: 6).At(0, 90);
        // The list is handed over while the controller is added, as each entry of the log is later
        // put into it.
        control.m_MsgRecordCtrl = log.Object.Add<GameContactMsgRecordCtrl>(record => record.mRecordScrollRect = log);
        control.m_MsgSendCtrl = page.Child("Choices").Sized(430, 200).At(0, -190).Add<GameContactMsgTalkCtrl>();
    });

    public void Init(ContactRoleData boy)
    {
        // The choices are built at the first call only; the log may begin with thanks for a gift.
        m_MsgSendCtrl.Init(boy);
        m_MsgRecordCtrl.Init(boy);
    }

    public void Clear()
    {
        m_MsgSendCtrl.Clear();
        m_MsgRecordCtrl.Clear();
    }
}

/// <summary>Stickers and texts to choose from.</summary>
public sealed class GameContactMsgTalkCtrl : GameView
{
    /// <summary>
    /// Leaves out Text_006 to Text_008 and Text_014, which the log uses for what a friend says by
    /// himself.
    /// </summary>
    static readonly ContactMsgTextType[] mMgses =
    [
        ContactMsgTextType.Text_001, ContactMsgTextType.Text_002, ContactMsgTextType.Text_003, ContactMsgTextType.Text_004,
        ContactMsgTextType.Text_005,
        ContactMsgTextType.Text_009, ContactMsgTextType.Text_010, ContactMsgTextType.Text_011, ContactMsgTextType.Text_012,
        ContactMsgTextType.Text_013,
    ];

    ScrollView _stickers = null!, _texts = null!;
    /// <summary>
    /// Keeps the buttons from being built twice when Init comes again for another friend.
    /// </summary>
    bool mInited;

    public void Init(ContactRoleData boy)
    {
        if (mInited)
            return;
        mInited = true;
        _stickers = Ui.List(Object, "Stickers", new(430, 92), new(72, 72), horizontal: true, spacing: 8).At(0, 50);
        _texts = Ui.List(Object, "Texts", new(430, 88), new(250, 64), horizontal: true, spacing: 8).At(0, -48);
        // The values come in ascending order, so Skip(1) drops None, which has no sticker of its
        // own.
        foreach (var type in Enum.GetValues<ContactMsgEmojiType>().Skip(1))
        {
            // The picture itself takes the touches, as the button added to it next has no other
            // surface.
            var sticker = Ui.Picture(Ui.Items(_stickers), $"{type}", ContactStickers.Of(type), 72, 72, takesTouches: true);
            sticker.Object.Add<GameContactMsgTalkEmojiButton>(button => button.m_Type = type);
        }
        foreach (var text in mMgses)
            GameContactMsgTalkTextButton.Create(text, Ui.Items(_texts).Transform);
    }

    public void Clear()
    {
        // Both lists are null until the first Init, so a Clear before it must leave them alone.
        if (mInited)
            _stickers.Place = _texts.Place = default;
    }
}

public sealed class GameContactMsgTalkTextButton : LumoUINormalButton
{
    Label m_TalkText = null!;
    ContactMsgTextType mMsgTextType;

    public static GameContactMsgTalkTextButton Create(ContactMsgTextType type, Transform parent)
    {
        // Made with an empty caption; Init writes the text once the label is found, so the label
        // must be looked up first.
        var button = Ui.Button<GameContactMsgTalkTextButton>(parent.Object, $"{type}", "", Palette.Sky).Sized(250, 64);
        button.m_TalkText = button.Object.Get<Label>(Search.Below)!;
        button.m_TalkText.Style = Ui.OnColor(Palette.Sky, 24);
        button.Init(type);
        return button;
    }

    public void Init(ContactMsgTextType type)
    {
        mMsgTextType = type;
        m_TalkText.Text = ContactTalkExtentations.MsgTextLanguage(type);
    }

    protected override void OnClick()
    {
        base.OnClick();
        // A signal rather than a call, so the button needs no reference to the log.
        LumoSignals.OnContactCallTalkTextButtonClick.Dispatch(mMsgTextType);
    }
}

public sealed class GameContactMsgTalkEmojiButton : LumoUINormalButton
{
    /// <summary>
    /// Set while the button is added, and sent along with each tap.
    /// </summary>
    public ContactMsgEmojiType m_Type;

    protected override void OnClick()
    {
        base.OnClick();
        LumoSignals.OnContactCallTalkEmojiButtonClick.Dispatch(m_Type);
    }
}

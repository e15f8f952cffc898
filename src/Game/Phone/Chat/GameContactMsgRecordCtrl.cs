/*
 * Keeps the log of a chat and lets the friend answer. Each message of hers raises mGirlSendCount,
 * and it falls again when a reply is due or her game has ended; the friend speaks only when it
 * reaches zero. Stickers and texts are answered through BotTakl. A game goes another way: her
 * entry plays, OnGameFinished lets the friend play the same, and React comments on the outcome.
 */
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Phone.Model;
using SnowTown.Presentation;

namespace SnowTown.Phone.Chat;

/// <summary>What was said. The friend answers only the last of several quick messages, a second later.</summary>
public sealed class GameContactMsgRecordCtrl : GameView
{
    /// <summary>
    /// The log holds ten entries; the oldest goes when another one comes.
    /// </summary>
    const int Most = 10;
    /// <summary>
    /// Thinks and Reacts are seconds, but Boasts is a chance: about one win in three.
    /// </summary>
    const float Thinks = 1, Reacts = 0.2f, Boasts = 0.33f;

    static readonly ContactMsgTextType[] mNewGiftMsg =
        [ContactMsgTextType.Text_006, ContactMsgTextType.Text_007, ContactMsgTextType.Text_008];

    public ScrollView mRecordScrollRect = null!;

    /// <summary>The friend's, beside what he says.</summary>
    public Texture? Face;
    /// <summary>
    /// Her messages that still wait for an answer, a game in progress included.
    /// </summary>
    int mGirlSendCount;

    SceneObject Entries => Ui.Items(mRecordScrollRect);

    protected override void AddListeners()
    {
        base.AddListeners();
        // The buttons that dispatch these signals sit on the other half of the page.
        Listen(LumoSignals.OnContactCallTalkEmojiButtonClick, OnEmojiClick);
        Listen(LumoSignals.OnContactCallTalkTextButtonClick, OnTextClick);
    }

    /// <summary>Who got a gift says thanks first.</summary>
    public void Init(ContactRoleData boy)
    {
        if (!boy.hadNewGiftMsg)
            return;
        // Reset and saved, so that the same gift isn't thanked for again at the next visit.
        boy.hadNewGiftMsg = false;
        AddText(ContactTalkExtentations.OneOf(mNewGiftMsg), left: true);
        GameContactData.Instance.Save();
    }

    public void Clear()
    {
        // With zero here, a reply that is still waiting finds nothing to answer and stops.
        mGirlSendCount = 0;
        // Goes over a copy, because destroying entries can change the list of children.
        foreach (var entry in Entries.Transform.Children.ToArray())
            entry.Object.Destroy();
    }

    void OnEmojiClick(ContactMsgEmojiType type)
    {
        GameContactData.Instance.recordModel.msgSendTimes++;
        mGirlSendCount++;
        AddEmoji(type, left: false);
        // For the two games no reply is started here; the count falls in OnGameFinished, once her
        // own throw has ended.
        if (type is not (ContactMsgEmojiType.Img_009 or ContactMsgEmojiType.Img_010))
            Run(BotTakl(type));
    }

    void OnTextClick(ContactMsgTextType text)
    {
        GameContactData.Instance.recordModel.msgSendTimes++;
        mGirlSendCount++;
        AddText(text, left: false);
        Run(BotTakl(text));
    }

    /// <summary>
    /// Her stickers carry the callback, but it is called only by an entry that plays a game.
    /// </summary>
    public GameContactMsgRecordItemCtrl AddEmoji(ContactMsgEmojiType type, bool left) =>
        Add(type, left, left ? null : OnGameFinished);
    public GameContactMsgRecordItemCtrl AddText(ContactMsgTextType text, bool left) => Add(text, left, null);

    GameContactMsgRecordItemCtrl Add(ContactMessage message, bool left, Action<CallMsgGameVale>? onEnd)
    {
        var old = Entries.Transform.Children;
        // Removed at once, before the new entry is made, so the log doesn't grow past ten.
        if (old.Count >= Most)
            old[0].Object.DestroyNow();
        var entry = GameContactMsgRecordItemCtrl.Make(Entries, left, Face);
        // Must be set before Init, since Init can start the game that reports to it.
        entry.OnCallGameEnd = onEnd;
        entry.Init(message);
        Run(ScrollDown());
        return entry;
    }

    IEnumerator ScrollDown()
    {
        yield return Wait.EndOfFrame;
        mRecordScrollRect.Place = default;
    }

    IEnumerator BotTakl(ContactMessage message)
    {
        yield return Wait.Seconds(Thinks);
        // Two messages sent at 0 and 0.5 seconds make the count 2. The first reply wakes at 1
        // second, lowers it to 1 and gives up; the second wakes at 1.5, reaches 0 and answers.
        if (mGirlSendCount == 0 || --mGirlSendCount > 0)
            yield break;
        if (message.Emoji != ContactMsgEmojiType.None)
            AddEmoji(ContactTalkExtentations.ImgReply(message.Emoji), left: true);
        else if (ContactTalkExtentations.TextReply(message.Text) is { } answer)
            Add(answer, left: true, null);
    }

    /// <summary>Now he plays the same game.</summary>
    void OnGameFinished(CallMsgGameVale player)
    {
        // If she has sent something else in the meantime, the friend skips the game and answers
        // that instead.
        if (--mGirlSendCount != 0)
            return;
        // The dice values lie below the hands, so her result alone tells which game it was.
        var game = player <= CallMsgGameVale.Six ? ContactMsgEmojiType.Img_010 : ContactMsgEmojiType.Img_009;
        Add(game, left: true, boy => Run(React(game, player, boy)));
    }

    IEnumerator React(ContactMsgEmojiType game, CallMsgGameVale player, CallMsgGameVale boy)
    {
        // A draw passes without a word.
        if (player == boy)
            yield break;
        yield return Wait.Seconds(Reacts);
        // She has written again while he was thinking, so the remark would come too late.
        if (mGirlSendCount != 0)
            yield break;
        // The chance is drawn only if he has won. A loss, or a win without a boast, brings a
        // sticker that suits the result.
        if (ContactTalkExtentations.BotResult(player, boy) && Chance.Shared.Next(0f, 1f) < Boasts)
            AddText(ContactMsgTextType.Text_014, left: true);
        else
            AddEmoji(ContactTalkExtentations.gameResult(game, player, boy), left: true);
    }
}

/// <summary>One message; a friend's stand on the left.</summary>
public sealed class GameContactMsgRecordItemCtrl : GameView
{
    const float FrameSeconds = 0.1f, EndSeconds = 0.2f;
    /// <summary>
    /// Nine pictures of 0.1 seconds show the three hands three times over, or the dice one and a
    /// half times. With the pause at the end a game takes 1.1 seconds.
    /// </summary>
    const int Rolls = 9;

    Picture m_BGImage = null!, m_RecordImage = null!;
    Label m_RecordText = null!;

    public Action<CallMsgGameVale>? OnCallGameEnd;

    public static GameContactMsgRecordItemCtrl Make(SceneObject log, bool left, Texture? face)
    {
        var row = log.Child(left ? "His" : "Hers").Sized(410, 76);
        // The distance from the row's edge to the message; a friend's is larger, to leave room for
        // his face. Adding half the width, 145 or 34, makes card and sticker begin at the same
        // edge.
        var (side, edge) = left ? (Corner.Left, 78) : (Corner.Right, 10);
        if (left)
            Ui.Portrait(row, "Face", face, Palette.Sky, 32).At(Corner.Left, 36, 0);
        return row.Add<GameContactMsgRecordItemCtrl>(entry =>
        {
            entry.m_BGImage = Ui.Picture(row, "Ground", Sprites.Card(left ? Palette.Sky.Tint(0.6f) : Palette.Pink.Tint(0.6f)),
                290, 66).At(side, edge + 145, 0);
            entry.m_RecordText = Ui.Write(entry.m_BGImage.Object, "", Ui.Body with { Size = 24 }, margins: new(12, 4, 12, 6));
            entry.m_RecordImage = Ui.Picture(row, "Sticker", null, 68, 68).At(side, edge + 34, 0);
        });
    }

    public void Init(ContactMessage message)
    {
        // A message without a sticker counts as text, and only one of the two pictures is shown.
        var isText = message.Emoji == ContactMsgEmojiType.None;
        (m_BGImage.Object.ActiveSelf, m_RecordImage.Object.ActiveSelf) = (isText, !isText);
        if (isText)
            m_RecordText.Text = ContactTalkExtentations.MsgTextLanguage(message.Text);
        else
            m_RecordImage.Sprite = ContactStickers.Of(message.Emoji);
        // Both games begin as soon as the entry is filled, with the values they can end in.
        if (message.Emoji == ContactMsgEmojiType.Img_009)
            Run(Play([CallMsgGameVale.Stone, CallMsgGameVale.Cloth, CallMsgGameVale.Scissors]));
        else if (message.Emoji == ContactMsgEmojiType.Img_010)
            Run(Play([.. Enumerable.Range(1, 6).Select(eyes => (CallMsgGameVale)eyes)]));
    }

    IEnumerator Play(CallMsgGameVale[] values)
    {
        for (var i = 0; i < Rolls; i++)
        {
            m_RecordImage.Sprite = ContactStickers.Of(values[i % values.Length]);
            yield return Wait.Seconds(FrameSeconds);
        }
        // The result is drawn afresh and doesn't depend on the picture shown last.
        var end = ContactTalkExtentations.OneOf(values);
        m_RecordImage.Sprite = ContactStickers.Of(end);
        // Leaves the result to be seen for a moment before the other side reacts to it.
        yield return Wait.Seconds(EndSeconds);
        OnCallGameEnd?.Invoke(end);
    }
}

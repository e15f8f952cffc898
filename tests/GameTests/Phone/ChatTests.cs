/*
 * Sends gifts and messages on the older phone, meets a new friend and makes the last call, then
 * reads hearts and counters from the contact data. Open leads past the greeting; some tests go on
 * with taps, others dispatch the phone's signals themselves. Log shows the chat as the names of
 * its entries, and Dispose looks for errors once the game is closed.
 */
using SnowTown.Kit;
using SnowTown.Phone.Chat;
using SnowTown.Phone.Model;
using SnowTown.Phone.Popup;
using SnowTown.Playing;

namespace GameTests.Phone;

/// <summary>The older phone: gifts and messages.</summary>
public sealed class ChatTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "PhoneSheet", IsDeveloper = true });

    public ChatTests() => _game.Wait(0.5f);

    void Open(string button = "Open Older phone")
    {
        _game.Tap(button);
        _game.Wait(2);
        _game.Tap("640,600");
        _game.Wait(3);
    }

    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    static ContactRoleData Boy => GameContactData.Instance.GetRoleData(ContactRoleName.Boy)!;
    /// <summary>
    /// Sorted by name, so a comparison counts whose entries there are and says nothing about their
    /// order: "Hers" comes before "His".
    /// </summary>
    static string[] Log => [.. SceneObject.FindAll<GameContactMsgRecordItemCtrl>().Select(entry => entry.Object.Name).Order()];

    [Fact]
    public void AGiftBringsHeartsAndThanks()
    {
        Open();
        _game.Tap("GiftButton");
        _game.Wait(0.6f);
        _game.Tap("GameContactGiftItem/Send");   // a watch: 20 hearts, and he has no use for it
        _game.Wait(9);
        // The watch's 20 hearts bring him to 100, so he began with 80. The mark for new thanks is
        // set here and goes out when the messages are opened.
        Assert.Equal((100, 1, true), (Boy.relationship, Boy.getGiftNumber, Boy.hadNewGiftMsg));
        _game.Tap("MessageButton");
        _game.Wait(1);
        Assert.Equal(["His"], Log);
        Assert.False(Boy.hadNewGiftMsg);
    }

    [Fact]
    public void HeAnswersTheLastOfSeveralMessagesAndPlaysAlong()
    {
        Open();
        // Set by hand, so that the sum at the end can be told exactly: 85 + 10 = 95.
        Boy.relationship = 85;
        _game.Tap("MessageButton");
        _game.Wait(1);
        // All three go out in the same frame, before he can answer, so he owes one answer and not
        // three.
        for (var i = 0; i < 3; i++)
            LumoSignals.OnContactCallTalkTextButtonClick.Dispatch(ContactMsgTextType.Text_003);
        _game.Wait(1.5f);
        Assert.Equal(["Hers", "Hers", "Hers", "His"], Log);
        LumoSignals.OnContactCallTalkEmojiButtonClick.Dispatch(ContactMsgEmojiType.Img_010);
        _game.Wait(4);
        // Four entries are there already; two dice make 6, and his remark, if there is one, makes
        // 7.
        Assert.InRange(Log.Length, 6, 7);   // both dice, and what he says to it unless they are even
        // Counts her three texts and the dice, not his answers.
        Assert.Equal(4, Boy.getMsgNumber);
        _game.Press(Key.Escape);
        _game.Wait(4);
        // Four messages were sent but the 10 hearts came only once.
        Assert.Equal(95, Boy.relationship);   // once a day
    }

    [Fact]
    public void ANewFriendIsUnlockedBeforeHerEyes()
    {
        Open("Open New friend");
        _game.Wait(1);
        var charlie = GameContactData.Instance.GetRoleData(ContactRoleName.Charlie)!;
        // Opening the phone is enough: Charlie is unlocked and already the chosen entry, without a
        // tap on his name.
        Assert.Equal((ContactNewUnlockType.Unlocked, charlie),
            (charlie.isNewUnLock, SceneObject.FindFirst<GameContactPopup>()!.curRoleItem.roleData));
        Assert.True(charlie.lastActivity > 0);
        _game.Tap("Charlie/Profile/CallButton");
    }

    [Fact]
    public void TheLastCallNeedsNoChoiceAndLeadsHome()
    {
        // Open is not used, since this call begins by itself and goes straight to her first
        // bubble.
        _game.Tap("Open Last call");
        _game.Until("object GirlTalk/Bubble");
        _game.Wait(1);
        _game.Tap("640,650");
        _game.Until("scene Map", 8);
        Assert.Equal(80, Boy.relationship);
    }

    /// <summary>
    /// The player's hand comes first, the friend's second, and true means the friend wins. A draw
    /// is no win for him: cloth against cloth is false, while his five beats her three.
    /// </summary>
    [Theory]
    [InlineData(CallMsgGameVale.Stone, CallMsgGameVale.Cloth, true)]
    [InlineData(CallMsgGameVale.Cloth, CallMsgGameVale.Cloth, false)]
    [InlineData(CallMsgGameVale.Scissors, CallMsgGameVale.Cloth, false)]
    [InlineData(CallMsgGameVale.Three, CallMsgGameVale.Five, true)]
    [InlineData(CallMsgGameVale.Five, CallMsgGameVale.Three, false)]
    public void TheFriendWins(CallMsgGameVale player, CallMsgGameVale boy, bool wins) =>
        Assert.Equal(wins, ContactTalkExtentations.BotResult(player, boy));
}

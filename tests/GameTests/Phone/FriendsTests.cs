/*
 * Checks the phone's friends through the contact data of a headless game that starts on the cover
 * page. The test class is built anew for each case, so every case starts its own game in _game and
 * Dispose ends it. Phone and Boy reach into the game's contact data, where the tests first set
 * hearts, times or locks, then call one rule and compare what came out. Two tests also make a
 * friend's card on the first canvas and look at what it does or says.
 */
using SnowTown.Data;
using SnowTown.Kernel.Contexts;
using SnowTown.Phone.Model;
using SnowTown.Phone.Popup;
using SnowTown.Playing;
using SnowTown.Presentation.Texts;

namespace GameTests.Phone;

/// <summary>Friends, gifts and hearts: how they begin, change and are kept.</summary>
public sealed class FriendsTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Asked for anew at each use, not kept in a field, so that lines after a kill or a change of
    /// player read the data that holds then.
    /// </summary>
    static GameContactData Phone => GameContactData.Instance;
    static ContactRoleData Boy(ContactRoleName name) => Phone.GetRoleData(name)!;

    [Fact]
    public void TenFriendsAndTwentyGiftsAreThereFromTheBeginningAndStay()
    {
        Assert.Equal(Enumerable.Range(1, 10), Phone.RoleList.Select(boy => (int)boy.name));
        Assert.Equal(20, Phone.recordModel.GiftList.Count);
        Assert.Equal((10, false, ContactRoleName.Boy), (Phone.AllUnlockRoleCount, Phone.HadNewUnLock, Phone.curRoleData!.name));

        // 50 hearts at the start and 10 more make the 60 that must outlast the kill.
        Phone.AddHeart(Boy(ContactRoleName.Yuri), 10);
        Phone.recordModel.curRole = ContactRoleName.Yuri;
        // The list is emptied on purpose: after the next start all 20 gifts must be there again,
        // whatever was kept.
        Phone.recordModel.GiftList = [];
        _game.Kill();
        _game.Until("scene CoverPage");
        Assert.Equal((60, ContactRoleName.Yuri, 20),
            (Boy(ContactRoleName.Yuri).relationship, Phone.curRoleData!.name, Phone.recordModel.GiftList.Count));

        LumoRoot.GetInstance<IGameDB>()!.ChangePlayer("7");   // who has never seen the phone
        Assert.Equal((50, 20), (Boy(ContactRoleName.Yuri).relationship, Phone.recordModel.GiftList.Count));
    }

    /// <summary>
    /// The sum is cut at both ends: 95 + 10 = 105 becomes 100, and 32 - 5 = 27 becomes Charlie's
    /// least, 30. The least differs between friends, as Paul's is 20.
    /// </summary>
    [Theory]
    [InlineData(ContactRoleName.Boy, 95, 10, 100)]
    [InlineData(ContactRoleName.Charlie, 32, -5, 30)]
    [InlineData(ContactRoleName.Paul, 10, 0, 20)]   // he begins below his least
    public void HeartsStayBetweenTheLeastAndAHundred(ContactRoleName name, int before, int more, int after)
    {
        Boy(name).relationship = before;
        Phone.AddHeart(Boy(name), more);
        Assert.Equal(after, Boy(name).relationship);
    }

    /// <summary>
    /// One heart goes for each full 12 hours: 35.9 hours hold two of them, so 60 becomes 58. The
    /// loss stops at 50 however long the silence was.
    /// </summary>
    [Theory]
    [InlineData(11.98, 60)]
    [InlineData(12.01, 59)]
    [InlineData(35.9, 58)]
    [InlineData(1e7, 50)]   // a friend who was never called
    public void AFriendForgetsSlowly(double hours, int left)
    {
        var evan = Boy(ContactRoleName.Evan);
        (evan.relationship, evan.lastActivity) = (60, GameContactData.Now.AddHours(-hours).Ticks);
        Phone.HeartAutoReduce(evan);
        Assert.Equal(left, evan.relationship);
    }

    /// <summary>Also when the computer's clock once stood in the future.</summary>
    [Theory]
    [InlineData(0, 60)]
    [InlineData(1, 50)]
    [InlineData(23, 50)]
    [InlineData(300 * 24, 60)]
    public void TalkingBringsHeartsOnceADay(int hoursLeft, int hearts)
    {
        var evan = Boy(ContactRoleName.Evan);
        // The field holds the moment from which talking pays again. One tick less puts it just
        // into the past for 0 hours, so the 10 hearts come; 1 or 23 hours ahead they do not. 300
        // days ahead is no believable wait and counts as over.
        evan.lastSendMessageTime = GameContactData.Now.AddHours(hoursLeft).Ticks - 1;
        var card = GameContactRoleItem.Create(evan, SceneObject.FindAll<Canvas>().First().Transform);
        // The second talk must add nothing: 60, not 70, is expected where the first one paid.
        for (var talk = 1; talk <= 2; talk++)
        {
            card.Run(card.OnReceiveMessages());
            _game.Wait(3);
        }
        Assert.Equal(hearts, evan.relationship);
    }

    [Theory]
    [InlineData(ContactGiftName.Rose, true)]
    [InlineData(ContactGiftName.Keyboard, false)]
    [InlineData(ContactGiftName.Pen, true)]
    public void HeLikesWhatFitsHisHobbies(ContactGiftName gift, bool likes) =>
        Assert.Equal(likes, gift.GiftMappingBobby([BoyHobby.Writing]));

    [Fact]
    public void WhoIsUnlockedLaterWaitsForHisCall()
    {
        (Boy(ContactRoleName.Charlie).isNewUnLock, Boy(ContactRoleName.Paul).isNewUnLock) =
            (ContactNewUnlockType.Locked, ContactNewUnlockType.Locked);
        Phone.AllowUnLockAllRole();
        Assert.Equal(ContactRoleName.Charlie, Phone.NewUnLockRole?.name);
        Phone.recordModel.curRole = ContactRoleName.Victor;
        Phone.SetDefaultRole();   // 30 hearts are too few
        Assert.Equal(ContactRoleName.Boy, Phone.curRoleData!.name);
    }

    [Theory]
    [InlineData("language_en", "Reach 3rd place to unlock")]
    [InlineData("language_de", "Erreiche den 3. Platz")]
    public void ALockedFriendSaysInTheGamesLanguageWhenHeComes(string language, string expected)
    {
        LumoLocalization.SetLanguage(language);
        (Boy(ContactRoleName.Paul).isNewUnLock, Boy(ContactRoleName.Paul).unLockRank) = (ContactNewUnlockType.Locked, 3);
        // Language, lock and rank are set before the card is made, because its text is read at
        // once, with no frame between.
        var card = GameContactRoleItem.Create(Boy(ContactRoleName.Paul), SceneObject.FindAll<Canvas>().First().Transform);
        Assert.Equal(expected, card.m_LockText.Text);
    }

    /// <summary>
    /// Whole shares, with the rest on the last heart: 10 over 3 gives 3, 3 and 4, so the sum is
    /// still what was won.
    /// </summary>
    [Theory]
    [InlineData(5, 10, new[] { 2, 2, 2, 2, 2 })]
    [InlineData(3, 10, new[] { 3, 3, 4 })]
    public void FlyingHeartsShareWhatWasWon(int count, int won, int[] each) =>
        Assert.Equal(each, HeartControl.ScoresOf(count, won));
}

/*
 * Checks the achievements: deeds are counted through GameCenterData, and the won ones are read
 * back from the publisher's games service. Count and Won name the two ends, so a test performs
 * deeds and then compares what is unlocked. The later tests look at the shelf that shows the cups
 * and at the data behind them.
 */
using SnowTown.Characters.Roles;
using SnowTown.DressUp;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Presentation.Texts;
using SnowTown.Publishing.Sdk;
using SnowTown.Publishing.Services;
using SnowTown.Records;
using SnowTown.SkiShop;

namespace GameTests.Rankings;

/// <summary>Achievements: reached at the right moment, once, and kept.</summary>
public sealed class MedalTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "CoverPage", IsDeveloper = true });

    public void Dispose() => _game.Dispose();

    static GameCenterData Count => GameCenterData.Instance;
    /// <summary>
    /// Follows the order of Medal.All, not the order of winning, and cuts the common prefix:
    /// achievement_date1 becomes date1.
    /// </summary>
    static IEnumerable<string> Won =>
        Medal.All.Where(medal => NVPCore.Publisher.Games.IsUnlocked(medal.Id)).Select(medal => medal.Id["achievement_".Length..]);

    static void Times(int times, Action<int> deed)
    {
        for (var i = 0; i < times; i++)
            deed(i);
    }

    [Fact]
    public void EachFamilyCountsItsOwnDeeds()
    {
        // Twelve calls name only nine different garments, top_0 to top_8. Repeats don't count, so
        // nothing is won until the hat makes ten.
        Times(12, i => Count.SetFashionDesignerAchievements($"top_{i % 9}"));
        Assert.Empty(Won);
        Count.SetFashionDesignerAchievements("hat");
        Times(30, i => Count.SetMakeUpAchievements($"Cheek_{i}"));
        Times(8, _ => Count.AddHairSalonCompleteTimes());
        Times(2, _ => Count.AddDrinkChocolateTimes());
        Times(10, i => Count.SetDataBoysAchievements($"{i}"));
        // Passes 1 to 25, where the diamond counter below is simply raised by one a hundred times.
        Times(25, i => Count.SetCollectDiamondsAhievements(i + 1));
        Times(100, _ => Count.AddCollectDiamondsNum());
        Assert.Equal(
        [
            "fashionista_i", "makeovermagician_i", "makeovermagician_ii", "hair_master_i", "hair_master_ii", "hotchocolate1",
            "topglider1", "topglider2", "persistentglider1", "date1", "date2", "date3",
        ], Won);

        _game.Kill();
        _game.Until("scene CoverPage");
        // The unlocked cups and the list of garments must both survive the kill. The old top_0
        // then adds nothing, which shows that the repeats are checked against the saved list.
        Assert.Equal(12, Won.Count());
        Count.SetFashionDesignerAchievements("top_0");
        Assert.Equal(10, LumoRoot.GetInstance<GameCenterRecordModel>()!.FashionDesignerAchievementsList.Count);
    }

    [Theory]
    [InlineData(74, "")]
    [InlineData(75, "topjumper_1")]
    [InlineData(230, "topjumper_3")]   // the others wait for shorter jumps
    public void AJumpWinsTheCupOfItsLength(int metres, string cup)
    {
        Count.SetTopJumpAhievements(metres);
        Assert.Equal(cup == "" ? [] : [cup], Won);
    }

    /// <summary>It falls into its place when she looks for the first time. What she has begun says how far she is.</summary>
    [Fact]
    public void ANewCupIsToldAndStandsOnTheShelf()
    {
        // A jump of 160 metres wins one cup, and a single chocolate begins another without winning
        // it; the shelf has to show both states.
        Count.SetTopJumpAhievements(160);
        Count.AddDrinkChocolateTimes();
        _game.Until("text Bold Eagle", 3);
        _game.Wait(4);
        // The message has gone by now, so the name found on the shelf below can't be the one from
        // the message.
        _game.Expect("no text Bold Eagle");
        var service = LumoRoot.GetInstance<SnowTown.Publishing.Services.ISocialService>()!;
        service.ShowAchievements();
        _game.Until("text 1 / 24");
        // One chocolate drunk of the two that the first test needs for hotchocolate1.
        _game.Expect("text 1 / 2");
        _game.Until("text Bold Eagle", 3);
        _game.Press(Key.Escape);
        _game.Until("no object TrophyPopup");
        service.ShowAchievements();
        // On the second visit the count stands unchanged and opening the shelf again must leave no
        // error.
        _game.Wait(3);
        _game.Expect("text 1 / 24");
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>They lie on this computer: the first press signs her in, the second shows them.</summary>
    [Fact]
    public void WithoutAServerCupsNeedNoConnection()
    {
        _game.Enter("Workbench");
        _game.Until("scene Workbench");
        _game.Tap("Achievements");
        _game.Tap("Achievements");
        _game.Wait(1);
        _game.Expect("text 0 / 24");
    }

    /// <summary>
    /// Each medal needs a name, a text under the same key with _text added, and an entry in the
    /// config that maps its id to itself.
    /// </summary>
    [Fact]
    public void EveryCupHasANameAndAnEntryInTheStore() => Assert.All(Medal.All, medal =>
    {
        Assert.True(LumoLocalization.Exists(medal.Id) && LumoLocalization.Exists($"{medal.Id}_text"), medal.Id);
        Assert.Equal(medal.Id, LumoRoot.GetInstance<AchievementsConfigModel>()!.GetAchievementId(medal.Id));
    });

    /// <summary>Clothes count when they are tapped on the wheels of the two shops.</summary>
    [Fact]
    public void TheShopsHaveEnoughForEveryCup()
    {
        // A temporary role is made just to reach the holders of the shared garments; nobody has to
        // put them on.
        var shop = LumoRoot.GetInstance<LumoRoleControl>()!.CreateTempRole("common", "Model",
            null)!.Dress.GetDressSceneHolder("common")!;
        string[] offered = [.. LumoDressupUIControl.GetCategoryList(),
            .. new LumoSkiEquipData().m_CategoryList.Select(kind => kind.CategoryID)];
        // Repeated garments don't count, so the highest goal can be reached only if both shops
        // together offer at least that many pieces.
        Assert.True(offered.Sum(category => shop.GetItemHolders(category)!.Count) >= Medal.Of("fashionista")
            .Max(medal => medal.Goal));
    }
}

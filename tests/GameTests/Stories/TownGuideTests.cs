/*
 * Checks how the town map leads the player from house to house, by dialogs, a spotlight and a
 * pointing hand. The tests write a step straight into the game record, or add visits and stars,
 * and then enter the map, which takes its guidance from that. The record therefore has to be set
 * before game.Enter("Map"). After that they tap, leave and come back, and look at where the guide
 * points and which scene follows.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Look.Parts;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.Shell.Stars;
using SnowTown.Stories.FirstTime;

namespace GameTests.Stories;

public class TownGuideTests
{
    /// <summary>
    /// She looked in and went home again, or never came to the list's end: each time somebody leads her on from there.
    /// </summary>
    [Fact]
    public void WhoLeavesTooEarlyIsLedThereAgain()
    {
        using var game = Player.Start(new() { Scene = "Shaping", HasStories = true });
        // Puts her just after her first run, with a result for the list. This must be done before
        // the map is entered, since the guide starts from it there.
        var record = LumoRoot.GetInstance<GameRecordStateModel>()!;
        (record.FlowStep, record.ShowCompleteTimes, record.FreeSkiRecord) = (FirstStep.HasSkied, 1, 2000);
        game.Enter("Map");
        game.Until("scene Map", 20);
        game.Tap("rankbutton");             // before anybody called her
        game.Until("object StoryDialogLeft", 20);
        // Leaves while the dialog is up. The step must not count as done, so the same dialog is
        // waited for once more on the next visit to the map.
        game.Enter("CoverPage");            // in the middle of a word
        game.Until("scene CoverPage", 20);
        game.Enter("Map");
        game.Until("object StoryDialogLeft", 30);
        // Taps through the talk until the list has closed. The limit of 100 keeps a list that
        // never closes from holding up the test for good.
        for (var taps = 0; SceneObject.Find("RankPopup") != null && taps < 100; taps++)
            game.Tap("700,200");
        game.Tap("rankbutton");             // once more before the light goes on
        // The list was opened again by the tap above; when the light goes on it must be gone, or
        // it would cover the house that is shown.
        game.Until("object Spotlight");
        game.Expect("no object RankPopup");
        game.Wait(2);
        game.Tap("DressUpButton");
        game.Until("scene DressUp", 20);
        game.Wait(1);
        // Goes home without having put anything on, so the light must come on again for her.
        game.Tap("HomeButton");
        game.Until("scene Map", 20);
        game.Until("object Spotlight");
        game.Expect("no object RankPopup");
        // Looking in has moved her on from HasSkied, but no further: the step stays at choosing
        // clothes until she has done so.
        Assert.Equal(FirstStep.ChoosesClothes, record.FlowStep);
        Assert.Empty(game.Journal.Errors);
    }

    /// <summary>Whoever taps elsewhere stays where she is.</summary>
    [Theory]
    [InlineData(FirstStep.HasSkied, "DressUp", "Jump")]
    [InlineData(FirstStep.ChoosesClothes, "DressUp", "Jump")]
    [InlineData(FirstStep.Dressed, "Jump", "DressUp")]
    public void OnlyTheHouseThatIsShownAnswers(FirstStep step, string house, string other)
    {
        using var game = Player.Start(new() { Scene = "Shaping", HasStories = true });
        LumoRoot.GetInstance<GameRecordStateModel>()!.FlowStep = step;
        // Marks the story of the list as told already, so that it doesn't come before the house is
        // shown.
        LumoRoot.GetInstance<FTUEControl>()!.HaveShowRankStory = true;
        game.Enter("Map");
        game.Until("scene Map", 20);
        game.Wait(3);
        // Tap throws PlayFailure when its target can't be tapped. The wrong house is tried first,
        // because the right one leads away from the map.
        Assert.Throws<PlayFailure>(() => game.Tap($"{other}Button"));
        game.Tap($"{house}Button");
        game.Until($"scene {house}", 20);
        // The visit is noted as one by invitation, which tells it from a house she picked herself.
        Assert.Equal(SceneEntryFrom.Fron_Invite_Click, GameGlobalData.m_CurSceneEntryFrom);
        Assert.Empty(game.Journal.Errors);
    }

    /// <summary>Small children tap a hand as soon as they see it.</summary>
    [Theory]
    [InlineData(FirstStep.New, "FreeStypeSkiing")]
    [InlineData(FirstStep.HasSkied, "DressUp")]
    [InlineData(FirstStep.Dressed, "Jump")]
    [InlineData(FirstStep.Invited, "Restaurant")]
    public void AHandPointsOnlyToAHouseThatAnswers(FirstStep step, string inside)
    {
        using var game = Player.Start(new() { Scene = "Shaping", HasStories = true });
        LumoRoot.GetInstance<GameRecordStateModel>()!.FlowStep = step;
        LumoRoot.GetInstance<FTUEControl>()!.HaveShowRankStory = true;
        game.Enter("Map");
        game.Until("scene Map", 20);
        game.Until("object Hand");
        // Taps with no wait after the hand appears, so the house must answer from the first
        // moment. The hand hangs below the button it points to, and the parent's name gives the
        // target.
        game.Tap(SceneObject.FindFirst<Hand>()!.Transform.Parent!.Object.Name);
        game.Until($"scene {inside}", 20);
    }

    /// <summary>
    /// First where she hasn't been, then where she was longest ago, however she came there; remembered when the power goes.
    /// </summary>
    [Fact]
    public void EachDayAHandLeadsToAnotherHouse()
    {
        using var game = Player.Start(new() { Scene = "CoverPage" });
        var record = LumoRoot.GetInstance<GameRecordStateModel>()!;
        (record.FlowStep, record.ShowCompleteTimes) = (FirstStep.ToldAll, 2);
        // The order of this list is the order of the visits: Restaurant is the longest ago,
        // DressUp the latest. MakeUp is left out on purpose for the first check.
        foreach (var house in new[] { "Restaurant", "HairSalon", "Clinic", "Spa", "SkiEquipment", "Jump", "CoverShoot", "Party",
            "DressUp" })
            record.RememberVisit(Enum.Parse<LumoSceneID>(house));
        // MakeUp is the one house of these ten without a visit, so it goes before all that were
        // visited.
        Assert.Equal("MakeUpButton", Invited());
        // Entered directly and not through the hand, yet it must count as a visit.
        game.Enter("MakeUp");
        game.Until("scene MakeUp", 20);
        game.Kill();
        game.Until("scene CoverPage", 20);
        // Now all ten have been visited and MakeUp is the newest, so the oldest, Restaurant, is
        // next. It can only be known from what was saved, as the game was killed in between.
        Assert.Equal("RestaurantButton", Invited());

        // Enters the map afresh and reads the name of the button above the hand. The hand is
        // looked up each time, so this also works after the restart.
        string Invited()
        {
            game.Enter("Map");
            game.Until("scene Map", 20);
            game.Until("object Hand", 10);
            return SceneObject.FindFirst<Hand>()!.Transform.Parent!.Object.Name;
        }
    }

    [Fact]
    public void StarsFromBothEndsOfTheTownDontHoldHerUp()
    {
        using var game = Player.Start(new() { Scene = "Shaping", HasStories = true });
        LumoRoot.GetInstance<GameRecordStateModel>()!.FlowStep = FirstStep.Dressed;
        // Four stars are waiting when the map opens. The light must still come on within the
        // limit, however far apart their houses lie.
        foreach (var scene in new[] { LumoSceneID.Restaurant, LumoSceneID.Spa, LumoSceneID.MakeUp, LumoSceneID.Party })
            LumoRoot.GetInstance<ProgressData>()!.AddSceneFinishStar(scene);
        game.Enter("Map");
        game.Until("object Spotlight", 30);
    }
}

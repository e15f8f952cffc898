/*
 * Plays the choice between the girls and checks what it leaves behind: the picked role, her name,
 * face, clothes and skis. The tests tap through a Player, mostly wait until RoleStage is gone, and
 * then read the models. Several cut the game off, restart it or let a star come in between, to see
 * that a choice is neither lost nor made twice. Choose goes through a whole choice from the
 * Shaping scene, and Now sums up a girl in one string, to be compared before and after.
 */
using SnowTown.Characters.Equipment;
using SnowTown.Characters.Faces;
using SnowTown.Characters.Roles;
using SnowTown.Data;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.Shell.Stars;

namespace GameTests.Stories;

public class RoleChoiceTests
{
    /// <summary>
    /// Looked up at each use, like Data and Record below, because an object kept from before Kill
    /// or Restart could belong to the run that has ended.
    /// </summary>
    static LumoRoleEntity Girl => LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;

    /// <summary>There is no way round it, a second choice changes nothing, and a power cut in the middle asks again.</summary>
    [Fact]
    public void ANewPlayerChoosesWhoSheIsBeforeHerFirstRun()
    {
        using var game = Player.Start(new() { Scene = "FreeStypeSkiing", HasStories = true });
        game.ConfirmCountry();
        // Escape must not get her out of the choice: Mia still has to be there for the tap.
        game.Press(Key.Escape);
        game.Wait(1);
        game.Tap("Mia/Name");
        game.Wait(1);
        // Only a second after the tap on Mia, this choice isn't kept yet, so country and girl are
        // asked for again.
        game.Kill();
        game.Until("scene FreeStypeSkiing", 30);
        game.ConfirmCountry();
        game.Tap("Isabel/Name");
        // Comes after Isabel has been tapped and must change nothing.
        game.Tap("Maddie/Girl");
        game.Until("no object RoleStage");

        var data = LumoRoot.GetInstance<GameGlobalData>()!;
        // Names on the stage differ from the ids: Isabel is Rose, and Emma is Bella in the tests
        // below.
        Assert.Equal((GameRoleID.Rose, "Isabel"), (data.PickedRole, data.curRoleInfos.name));
        game.Restart();
        // Leaves the stage time to appear, should the game wrongly ask again.
        game.Wait(6);
        game.Expect("no object RoleStage");
        Assert.Equal("Isabel", LumoRoot.GetInstance<GameGlobalData>()!.curRoleInfos.name);
        Assert.Empty(game.Journal.Errors);
    }

    /// <summary>Who is cut off in the middle of a sentence hears it again; who can't read taps on.</summary>
    [Fact]
    public void TheReporterAsksAndSheAnswersBeforeHerFirstRun()
    {
        using var game = Player.Start(new() { Scene = "FreeStypeSkiing", HasStories = true });
        game.ConfirmCountry();
        game.Tap("Mia/Name");
        game.Until("object StoryDialogLeft");
        game.Wait(1);
        // The reporter already speaks, so this time the choice is kept: after the cut the story
        // begins anew, without the stage.
        game.Kill();
        game.Until("scene FreeStypeSkiing", 30);
        game.Until("object StoryDialogLeft");
        game.Expect("no object RoleStage");
        game.Wait(7);
        game.Tap("Next");
        game.Wait(2);
        // Her answer carries the name chosen before the cut, which shows that it was kept.
        game.Expect("text Mia");
        game.Press(Key.Escape);
        game.Wait(2);
        game.Press(Key.Escape);
        game.Until("no object CameraParent");
        game.Wait(1);
        game.Expect("no object StoryDialogLeft");
        game.Until("event FirstTimeFlow_4_running_start", 30);
        Assert.Empty(game.Journal.Errors);
    }

    /// <summary>The key is let go when the girls have gone and nobody speaks yet.</summary>
    [Fact]
    public void NobodyPausesBetweenHerChoiceAndTheStory()
    {
        using var game = Player.Start(new() { Scene = "FreeStypeSkiing", HasStories = true });
        game.ConfirmCountry();
        game.Tap("Mia/Name");
        // Press and release are fed apart, so that the release falls into the gap between the
        // closing stage and the first words.
        InputSystem.Feed(InputEvent.Press(Key.Escape));
        game.Until(() => !LumoMainController.isPopupShowing);
        InputSystem.Feed(InputEvent.Release(Key.Escape));
        game.Until("object StoryDialogLeft");
        // A pause would show in the clock's scale.
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void SheChangesIntoTheGirlThatIsChosen()
    {
        using var game = Player.Start(new() { Scene = "Shaping" });
        game.Wait(2);
        Assert.NotNull(SceneObject.FindFirst<GameShapingRoleButton>()!.m_RoleButton.Texture);
        game.Tap("selectRole");
        game.Wait(2);
        game.Tap("Emma/Girl");
        game.Until("no object RoleStage");
        game.Restart();
        game.Wait(2);
        // Subset asks that the second set lies within the first: she wears all that belongs to
        // Bella, and may wear more.
        Assert.Subset(Girl.Dress.GetAllDressIds().ToHashSet(),
            LumoRoot.GetInstance<GameGlobalData>()!.RoleDressDic[GameRoleID.Bella].ToHashSet());
        Assert.True(Girl.Appearance.HasFreckles);
        Assert.Empty(game.Journal.Errors);
    }

    /// <summary>
    /// She is made, left for another one, and found as she was left; a tap on who she is already changes nothing.
    /// </summary>
    [Fact]
    public void AGirlWhoHasBeenPlayedComesBackAsSheWasLeft()
    {
        using var game = Player.Start(new() { Scene = "Shaping" });
        Record.FlowStep = FirstStep.Over;
        Choose(game, "Emma");
        var faces = LumoRoot.GetInstance<ShapingRoleData>()!;
        Data.curRoleInfos.name = "LEA";
        faces.SetMouthSize(Girl, 5, isCurrentRole: true);
        faces.SetHairColor(Girl, 7, isCurrentRole: true);
        Girl.Dress.AddDressItem(["top_012_001", "hat_001_001", "hair_003_001"]);
        (Record.SkiDressIndex, Record.SkiPolesDressIndex) = (5, 6);
        // Taken after name, mouth, hair, clothes and skis were changed, so a girl merely made anew
        // as Emma wouldn't match it.
        var left = Now();

        Choose(game, "Isabel");
        Assert.Equal((1, 1), (Record.SkiDressIndex, Record.SkiPolesDressIndex));   // nobody's but hers
        (Record.SkiDressIndex, Record.SkiPolesDressIndex) = (2, 3);
        // The record holds 2 where the dye on her head holds 1, so the two indexes can't be
        // compared with each other. The 7 given to Emma must show in neither.
        Assert.Equal(("Isabel", 2, 1), (Data.curRoleInfos.name, Data.curRoleInfos.hairColorIndex, Girl.Appearance.HairDye.index));
        game.Kill();
        Assert.Equal("Isabel", Data.curRoleInfos.name);
        Choose(game, "Emma");
        // Skis 5 and 6 have to come back too, though Isabel had 2 and 3 in the same two fields.
        Assert.Equal(left, Now());
        game.Restart();
        Assert.Equal(left, Now());
        // She is Emma already; choosing her again must not set her back to how she began.
        Choose(game, "Emma");
        Assert.Equal(left, Now());
        Choose(game, "Maddie");
        Assert.Equal("Lumo", Data.curRoleInfos.name);   // who she was before any choice
        Assert.Empty(game.Journal.Errors);
    }

    [Fact]
    public void WhoGoesBackBeforeTheFourStandThereIsBack()
    {
        using var game = Player.Start(new() { Scene = "Shaping" });
        Record.FlowStep = FirstStep.Over;
        game.Wait(2);
        game.Tap("selectRole");
        // No wait after the tap: the key comes while the four are still on their way.
        game.Press(Key.Escape);
        game.Until("no object RoleSelectedPopup");
        game.Until("scene Shaping");
    }

    [Fact]
    public void WhomSheChoseJustBeforeHerStarCameSheIsAfterIt()
    {
        using var game = Player.Start(new() { Scene = "Shaping" });
        game.Wait(2);
        game.Tap("selectRole");
        game.Wait(2.5f);
        game.Tap("Emma/Girl");
        // The star comes right after the tap, before the stage has closed, and must not swallow
        // the choice.
        LumoMainController.ShowPopup(GameFinishedStarView.Template);
        game.Until("no object RoleStage");
        Assert.Equal(GameRoleID.Bella, Data.PickedRole);
    }

    [Fact]
    public void TheFourStandThereAlsoWhenHerStarCameWhileTheyGathered()
    {
        using var game = Player.Start(new() { Scene = "Shaping" });
        game.Wait(2);
        game.Tap("selectRole");
        // Here the star comes before the popup is there; it may delay the four, but they have to
        // appear and take a tap.
        LumoMainController.ShowPopup(GameFinishedStarView.Template);
        game.Until("object RoleSelectedPopup");
        game.Wait(1.5f);
        game.Tap("Emma/Girl");
        game.Until("no object RoleStage");
        Assert.Equal(GameRoleID.Bella, Data.PickedRole);
    }

    [Fact]
    public void TheFourGoOnAskingToBeSeenAfterHerStar()
    {
        using var game = Player.Start(new() { Scene = "Shaping" });
        game.Wait(2);
        game.Tap("selectRole");
        game.Wait(3);
        LumoMainController.ShowPopup(GameFinishedStarView.Template);
        // Wait for it to go before waiting for it to return; otherwise the popup still open from
        // before would satisfy the next line at once.
        game.Until("no object RoleSelectedPopup");
        game.Until("object RoleSelectedPopup");
        game.Wait(3);   // whoever still waved has ended
        game.Until(() => SceneObject.FindAll<LumoRoleEntity>().Any(girl => girl.Animation.animator.IsIn("shy")), 8);
    }

    /// <summary>What another girl came in is chosen clothes on her.</summary>
    [Theory]
    [InlineData(GameRoleID.Lumo, "hat_001_001", true)]
    [InlineData(GameRoleID.Rose, "shoes_009_001", true)]
    [InlineData(GameRoleID.Rose, "bottom_004_001", false)]
    [InlineData(GameRoleID.Lumo, "top_013_001", false)]
    public void ACoatIsLentToWhoStillWearsWhatSheCameIn(GameRoleID who, string putOn, bool isLent)
    {
        using var game = Player.Start(new() { Scene = "Shaping" });
        var faces = LumoRoot.GetInstance<ShapingRoleData>()!;
        // No choice is played here, so clothes and role id are set by hand, and both have to name
        // the same girl before BorrowedClothes is asked.
        faces.ForDress(Girl, who);
        LumoRoot.GetInstance<GameRoleStateModel>()!.curGameRoleId = who;
        Girl.Dress.AddDressItem(putOn);
        // In these rows a hat or other shoes leave her a coat to borrow, while another top or
        // bottom doesn't.
        Assert.Equal(isLent, BorrowedClothes.For(Girl, faces) != null);
    }

    static GameGlobalData Data => LumoRoot.GetInstance<GameGlobalData>()!;
    static GameRecordStateModel Record => LumoRoot.GetInstance<GameRecordStateModel>()!;

    /// <summary>
    /// Hair dye and freckles are read from the girl in the scene, as the record alone wouldn't show
    /// whether she looks like it. The clothes are sorted, so the order in which they were put on
    /// makes no difference.
    /// </summary>
    static string Now() => SavedJson.Write(Data.curRoleInfos) + Girl.Appearance.HairDye.index + Girl.Appearance.HasFreckles
        + $" {Record.SkiDressIndex} {Record.SkiPolesDressIndex} "
        + string.Join(' ', Girl.Dress.GetAllDressIds().Order());

    /// <summary>
    /// Takes the name on the stage, not the role id, and needs a scene with the selectRole button.
    /// The 2.5 seconds let the girls gather before the tap; once the stage is gone, half a second
    /// more passes before the caller reads anything.
    /// </summary>
    static void Choose(Player game, string who)
    {
        game.Wait(2);
        game.Tap("selectRole");
        game.Wait(2.5f);
        game.Tap($"{who}/Girl");
        game.Until("no object RoleStage");
        game.Wait(0.5f);
    }
}

/*
 * Plays visits to the salon from the first cut to the star, and visits that end early, and looks
 * at what she wears, earns and keeps. The constructor sets the record and listens for points
 * before the salon's steps begin; SalonPlay does the handiwork. Tests that need a later step send
 * HairSalonToNextStepSignal instead of playing up to it. Dispose closes the game and wants an
 * empty list of errors.
 */
using SnowTown.Characters.Looks;
using SnowTown.Characters.Roles;
using SnowTown.HairSalon;
using SnowTown.HairSalon.Tools;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.Shell.Stars;

namespace GameTests.HairSalon;

public sealed class SalonVisitTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "HairSalon" });
    readonly List<int> _earned = [];

    public SalonVisitTests()
    {
        (Record.FlowStep, Record.ShowCompleteTimes, Record.maxStar) = (FirstStep.Over, 1, 3);
        // Collects only the points of the signal, in the order they come, so a step that pays
        // twice would show.
        LumoRoot.GetInstance<GenerateStarSingal>()!.Add((_, points) => _earned.Add(points));
        _game.Wait(3.5f);
    }

    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    static GameRecordStateModel Record => LumoRoot.GetInstance<GameRecordStateModel>()!;
    static LumoRoleEntity Girl => LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;

    [Fact]
    public void WashedCutAndDyedHairWinsAStarAndIsHersTomorrow()
    {
        _game.CutAndWash();
        // One entry each for cutting, shampoo, shower and dryer.
        Assert.Equal([18, 18, 18, 18], _earned);
        _game.Curl();
        // Curling alone doesn't change her style; that takes the tap below.
        Assert.True(Girl.Dress.ItemIsDressed("hair_001_001"));

        _game.Tap("Hair salon_style_002");
        _game.Until($"object {GameFinishedStarView.Template}", 20);
        _game.Until("object NextButton");
        _game.Wait(1);
        _game.Tap("HairColorAuto");
        _game.Wait(2);
        _game.Tap("Hair salon_color_auto_002");
        _game.Wait(1);
        // Curlers, style and dye have added three more to the four, so seven times 18.
        Assert.Equal(Enumerable.Repeat(18, 7), _earned);

        _game.Restart();
        _game.Wait(2);
        Assert.True(Girl.Dress.ItemIsDressed("hair_002_001"));
        // The button with number 002 stands for dye 11: buttons and dyes are numbered apart.
        Assert.Equal(11, LumoRoot.GetInstance<GameGlobalData>()!.curRoleInfos.hairColorIndex);
        Assert.Equal(HairColorData.Instance.GetPaintData(11), Girl.Appearance.HairDye);
        _game.Expect("row state GameRecordState currentStar 1");
        Assert.Equal(1, LumoRoot.GetInstance<GameCenterRecordModel>()!.CompleteHairSalonTime);
    }

    [Fact]
    public void HandsAloneLeadAChildToTheStar() =>
        new HandFollower(_game).PlayUntil(() => Record.currentStar == 1, seconds: 150);

    /// <summary>In the chair her hair hangs loose, with tufts. Who leaves in the middle has her own again, and her hat.</summary>
    [Fact]
    public void WhoLeavesInTheMiddleLooksAsBefore()
    {
        // Kept from the chair on, so that the same piece of hair can be checked again in the town.
        var hair = Girl.Dress.GetDressItemsByCategory("hair")[0];
        Assert.False(hair.IsActive);
        _game.Take(0.6f, "HairSalonScissorsView", SalonPlay.At(HairSalonScissorsView.Locks[0].Middle));
        // One cut sets four pieces of hair falling, and none may be left after she goes.
        Assert.Equal(4, SceneObject.FindAll<HairSalonCroppedHairAnim>().Count());
        _game.Press(Key.Escape);
        _game.Until("scene Map", 20);
        Assert.True(hair.IsActive);
        Assert.Null(Girl.Dress.GetDressObject("hairforsalon"));
        Assert.Empty(SceneObject.FindAll<HairSalonCroppedHairAnim>());
    }

    /// <summary>Below the hat it lay flat.</summary>
    [Fact]
    public void WithoutHerHatHerHairIsLongAgain()
    {
        _game.Enter("Map");
        // Hair and hat are put on in the town, so that she comes to the salon with her hair
        // flattened.
        Girl.Dress.AddDressItem(["hair_001_001", "hat_001_001"]);
        _game.Enter("HairSalon");
        _game.Wait(2);
        LumoRoot.GetInstance<HairSalonToNextStepSignal>()!.Dispatch(HairsalonCategory.Curler);
        _game.Wait(2);
        // The mesh name is a path; its last part must be the plain style.
        Assert.Equal("hair_001", Girl.Dress.GetDressItemsByCategory("hair")[0].ItemRenderers[0].Mesh!.Name.Split('/')[^1]);
    }

    /// <summary>
    /// Eight seconds long the bottle comes, curlers pop off and she shakes her hair: nobody has to wait for it.
    /// </summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(2.5f)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7.7f)]
    public void HomeIsOpenWhileSheShakesHerHairOut(float after)
    {
        var next = LumoRoot.GetInstance<HairSalonToNextStepSignal>()!;
        // Runs through the steps from the scissors up to the one before the curlers, and gives
        // each time to settle.
        for (var step = HairsalonCategory.Scissors; step < HairsalonCategory.Curler; step++)
        {
            next.Dispatch(step);
            _game.Wait(1.5f);
        }
        _game.Roll();
        // The times are spread over the eight seconds, so that she is interrupted in different
        // parts of the show.
        _game.Wait(after);
        _game.Tap("HomeButton");
        _game.Until("scene Map", 5);
        Assert.True(Girl.Dress.GetDressItemsByCategory("hair")[0].IsActive);
        Assert.Null(Girl.Dress.GetDressObject("hairforsalon"));
        Assert.Null(SceneObject.Find("salon_oil"));
        var figure = Girl.Animation.animator.Object.Get<LivingFigure>()!;
        // The figure goes on to the town with her, so wind, shaking, shut eyes and laughter must
        // be taken back even when the show is cut short.
        Assert.Equal((Vector3.Zero, 0, false, false), (figure.Wind, figure.Shakes, figure.ShutsEyes, figure.Laughs));
    }
}

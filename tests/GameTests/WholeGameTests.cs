/*
 * Plays one long game through the town, then kills it and checks what was kept. GoTo enters a
 * place by its house on the map, GoOn by the next button, and both end in Arrive, which checks the
 * scene and the stars in the saved state. Everything runs on the one _game, and each stop needs
 * what the stops before it have earned, so the order of the steps can't be changed freely. Stars
 * count up to three, and a run on the slope begins the count anew.
 */
using System.IO;
using GameTests.Clinic;
using GameTests.CoverShoot;
using GameTests.FreeSki;
using GameTests.HairSalon;
using GameTests.MakeUp;
using GameTests.Restaurant;
using GameTests.SkiJump;
using GameTests.Spa;
using SnowTown.Characters.Looks;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Records;

namespace GameTests;

/// <summary>
/// One player goes through the whole town as the next buttons lead her, and skis whenever three stars are hers.
/// </summary>
public sealed class WholeGameTests : IDisposable
{
    readonly Player _game = Player.Start();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Looked up anew each time, because the game is killed and started again in the middle of the
    /// test.
    /// </summary>
    static GameRecordStateModel Record => LumoRoot.GetInstance<GameRecordStateModel>()!;

    [Fact]
    public void EveryPlaceGivesItsStarAndLeadsOnAndAllIsKept()
    {
        _game.Begin();
        _game.SkiHome();
        Record.FlowStep = FirstStep.ToldAll;   // the stories of her first evening are played elsewhere

        GoTo("MakeUp");
        foreach (var kind in new[] { LumoMakeupCategory.Lipstick, LumoMakeupCategory.Eyeshadow, LumoMakeupCategory.Painting })
        {
            _game.Open(kind);
            _game.Rub(kind);
        }
        GoOn("HairSalon", stars: 1);
        _game.CutAndWash();
        _game.Curl();
        _game.Tap("Hair salon_style_002");
        GoOn("SkiEquipment", stars: 2);
        _game.Choose("skis", "skis_002_001");
        _game.Choose("goggles", "goggles_002_001");
        _game.Choose("gloves", "gloves_002_001");
        GoOn("FreeStypeSkiing", stars: 3);
        _game.SkiHome();

        GoTo("Jump");
        _game.JumpFromAllHills();
        _game.Tap("Next");
        // The hills have a button of their own to lead on, so Arrive is called directly instead of
        // GoOn.
        Arrive("Spa", stars: 1);
        _game.TreatHerFace();
        GoOn("Restaurant", stars: 2);
        _game.Oatmeal();
        _game.Chocolate();
        _game.Salad();
        GoOn("FreeStypeSkiing", stars: 3);
        _game.SkiHome();

        GoTo("Clinic");
        _game.HealHer();
        GoOn("CoverShoot", stars: 1);
        _game.TakeThreePhotos("Cover2");
        _game.TapWhenReady("SureSelect");
        _game.TapWhenReady("SaveImage");
        // Still the one star from the clinic: the photos don't add to the count.
        Arrive("Jump", stars: 1);
        // Leaves the hills without a jump, so no second star is earned before the check after the
        // restart.
        _game.Press(Key.Escape);
        _game.Tap("Home");
        GoTo("Party");
        _game.Until("object GirlDialog");

        // From here on everything must come from what was saved. The star is the clinic's, and 3
        // matches the three times she skied home.
        _game.Kill();
        _game.Until("object StartButton", 20);
        _game.Expect("row state GameRecordState currentStar 1");
        _game.Expect("row state GameRecordState showCompleteTimes 3");
        Assert.Equal(5, Record.SkiDressIndex);
        // Taken after the restart, so these are the clothes the game has put back on her: the hair
        // from the salon, and goggles and gloves from the ski shop.
        var dress = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Dress;
        Assert.All(["hair_002_001", "goggles_002_001", "gloves_002_001"], id => Assert.True(dress.ItemIsDressed(id), id));
        // Three photos were taken, but only the chosen one is kept in the album.
        Assert.Single(Directory.GetFiles(CoverPlay.Album));
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>By its house in the town.</summary>
    void GoTo(string place)
    {
        _game.Until("scene Map", 20);
        _game.Wait(4);
        for (var seconds = 0; seconds < 15 && LumoMainController.isPopupShowing; seconds++)
        {
            _game.Press(Key.Escape);   // the list of the best, after a run; it stays while she climbs
            _game.Wait(1);
        }
        _game.Wait(1);
        var house = SceneObject.Find($"{place}Button")!;
        // Pulls the town until the house stands between 150 and 1150 across the screen, at most
        // six times. The place is read again before each pull: a house at -200 lies to the left,
        // so the drag goes from 300 to 900 and brings it in by up to 600.
        for (var pulls = 0; pulls < 6 && Interface.ToScreen(house.Transform.Position).X is < 150 or > 1150; pulls++)
        {
            var isLeft = Interface.ToScreen(house.Transform.Position).X < 150;
            _game.Drag(isLeft ? "300,650" : "900,650", isLeft ? "900,650" : "300,650");
            _game.Wait(1.5f);
        }
        _game.Tap(house.Name);
        // Entering by a house earns nothing, so the count before the visit is what must be found
        // there.
        Arrive(place, Record.currentStar);
    }

    /// <summary>
    /// The number of stars is the count after the place just finished, not what the next one will
    /// give.
    /// </summary>
    void GoOn(string place, int stars)
    {
        _game.Until("object NextButton", 40);
        _game.Wait(1);
        _game.Tap("NextButton");
        Arrive(place, stars);
    }

    void Arrive(string place, int stars)
    {
        _game.Until($"scene {place}", 30);
        // Reads the saved row and not the object in memory, so a star that wasn't stored is
        // noticed here already.
        _game.Expect($"row state GameRecordState currentStar {stars}");
        _game.Wait(3);
    }
}

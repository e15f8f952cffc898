/*
 * Checks the page about her: name, country, picture, practice bars and rank arrows. Open waits for
 * the map and taps the portrait; the tests then change something on the page, or prepare the
 * records beforehand and read what the page makes of them. She herself is moved into the picture
 * while the page is open, so several tests look at her layer and animation, which she shares with
 * the scenes.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Look.Parts;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.SkiJump.Data;

namespace GameTests.Rankings;

/// <summary>The page about her, which her portrait on the map opens.</summary>
public sealed class ProfileTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Map", Locale = "de_DE" });

    public void Dispose() => _game.Dispose();

    void Open()
    {
        // The map needs a few seconds before the portrait can be tapped, and the page a moment to
        // open.
        _game.Wait(3.5f);
        _game.Tap("Portrait");
        _game.Wait(1.5f);
    }

    [Fact]
    public void ANewNameAndANewCountryShowAtOnceAndLast()
    {
        Open();
        _game.Tap("ChangeName");
        _game.Wait(1);
        _game.Type("X");
        _game.Tap("Save");
        _game.Wait(1);
        _game.Expect("text LUMOX");
        _game.Tap("ChangeCountry");
        _game.Wait(1);
        // The wheel starts at the country of the de_DE locale, and one step down from there is
        // Ghana.
        _game.Tap("AgeGateDown");
        _game.Wait(1);
        _game.Tap("OkButton");
        _game.Wait(1.5f);
        _game.Expect("text Ghana");

        // Both changes have to be saved by now, since the kill leaves no chance to do it on the
        // way out.
        _game.Kill();
        _game.Until("scene Map", 20);
        Open();
        _game.Expect("text LUMOX");
        _game.Expect("text Ghana");
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>She is borrowed for her picture, and free again when she is needed elsewhere.</summary>
    [Fact]
    public void HerFaceLeadsToTheMirrorAndBack()
    {
        Open();
        _game.Tap("Herself");
        _game.Until("scene Shaping", 20);
        _game.Wait(2);
        var girl = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Object;
        Assert.True(girl.Active);
        // On the capture layer she belongs to the picture; in front of the mirror she must be off
        // it again, and active.
        Assert.NotEqual(CaptureAvatarManager.Layer, girl.Layer);
        _game.Press(Key.Escape);
        _game.Until("scene Map", 20);
        Open();
        _game.Press(Key.Escape);
        _game.Until("no object ProfilePopup");
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>As when she comes back from a video, whose list lies open at once.</summary>
    [Fact]
    public void SheStaysInHerPictureWhileTheTownPhotographsHer()
    {
        _game.Until("scene Map");
        // Opened directly and without the usual wait, so that the page claims her while the town
        // is still taking its own pictures.
        LumoMainController.ShowPopup("ProfilePopup");
        _game.Wait(4);
        var girl = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Object;
        Assert.True(girl.Active);
        // After four seconds she must still be on the picture's layer: the town's photographs may
        // not take her out of it.
        Assert.Equal(CaptureAvatarManager.Layer, girl.Layer);
    }

    /// <summary>What she did on the slope is forgotten when she looks out of her picture.</summary>
    [Fact]
    public void SheWavesFromHerPictureWhereverSheWas()
    {
        var slope = new QWSceneAnimationData();
        // Leaves her with a standby motion from the slope; the page has to replace it, or the six
        // seconds that follow would log errors.
        slope.SetStanbyData(new("free_win", "", WrapMode.Once));
        LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Animation.SetAnimationData(slope);
        Open();
        _game.Wait(6);
        Assert.Empty(_game.Journal.Errors);
    }

    [Fact]
    public void HerBarsFillAlsoWhenSheLooksAtAnotherPageFirst()
    {
        // One Party practice lifts the dance bar to 0.35, the value expected at the end.
        LumoRoot.GetInstance<GameRecordStateModel>()!.Practise(LumoSceneID.Party);
        _game.Wait(3.5f);
        _game.Tap("Portrait");
        // The name page opens over the profile while the bars may still be filling; coming back
        // must bring them to the full value and not leave them halfway.
        _game.Wait(0.8f);
        _game.Tap("ChangeName");
        _game.Wait(1);
        _game.Press(Key.Escape);
        _game.Wait(2);
        Assert.Equal(0.35f, SceneObject.Find("Dance")!.Get<Bar>()!.Value);
    }

    /// <summary>Her bars grow with what she does, and a full one begins anew a level higher.</summary>
    [Theory]
    [InlineData(LumoSceneID.DressUp, 3, 2, 0)]
    [InlineData(LumoSceneID.FreeStyleSkiing, 4, 2, 0.1f)]
    [InlineData(LumoSceneID.Party, 1, 1, 0.35f)]
    public void PracticeMakesHerBetter(LumoSceneID scene, int times, int level, float progress)
    {
        var record = LumoRoot.GetInstance<GameRecordStateModel>()!;
        for (var i = 0; i < times; i++)
            record.Practise(scene);
        // The row names a scene and not a bar, so the expected pair is looked for among all three.
        Assert.Contains((level, progress), new[]
        {
            (record.styleLevel, record.styleProgress), (record.fitnessLevel, record.fitnessProgress),
            (record.danceLevel, record.danceProgress),
        });
    }

    [Theory]
    [InlineData(5, 3, "Up")]
    [InlineData(3, 5, "Down")]
    [InlineData(4, 4, "")]
    public void AnArrowTellsWhetherSheHasRisen(int before, int now, string arrow)
    {
        _game.Wait(3.5f);
        // Written after the map has settled and before the tap, because the page reads both places
        // when it opens.
        var player = LumoRoot.GetInstance<GLDControl>()!.RankUnit.MainRoleRunnerScoreData;
        (player.LastRanking, player.Ranking) = (before, now);
        _game.Tap("Portrait");
        _game.Wait(1.5f);
        _game.Expect($"text {now}.");
        var card = SceneObject.Find("Runs")!.Transform;
        Assert.Equal((arrow == "Up", arrow == "Down"), (card.Find("Up")!.Object.Active, card.Find("Down")!.Object.Active));
    }
}

/*
 * Checks the town map: which houses open, how won stars reach the counter, how far the map can be
 * dragged, and how her portrait is made. Tests begin in CoverPage and mostly go through GoToTown,
 * which writes the record before it enters the map. Several then take a scene out of the
 * configuration to close its house, or look at the map's scale, which is one at rest and changes
 * while it moves towards a door.
 */
using System.IO;
using SnowTown.Characters.Faces;
using SnowTown.FreeSki.Popups;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.Shell.Map;
using SnowTown.Shell.Stars;

namespace GameTests.Shell;

/// <summary>In the town between all activities.</summary>
public sealed class MapTests : IDisposable
{
    const string Slope = "FreeStyleSkiingButton";

    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// These three are looked up at each use, because entering a scene replaces its objects.
    /// </summary>
    static GameRecordStateModel Record => LumoRoot.GetInstance<GameRecordStateModel>()!;
    static MapHouseButton SlopeButton => SceneObject.Find(Slope)!.Get<MapHouseButton>()!;
    static Transform Map => SceneObject.Find("Buildings")!.Transform;

    /// <summary>
    /// The record has to be set before the map is entered, since the map shows what it finds there.
    /// With seconds at 0 a test sees the counter before the stars have flown.
    /// </summary>
    void GoToTown(int stars, float seconds = 3)
    {
        (Record.FlowStep, Record.ShowCompleteTimes, Record.currentStar) = (FirstStep.Over, 1, stars);
        _game.Enter("Map");
        _game.Until("scene Map");
        _game.Wait(seconds);
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void TheSlopeOpensWithTheLastStar(int stars, bool isOpen)
    {
        GoToTown(stars);
        _game.Tap(Slope);
        _game.Wait(0.5f);
        Assert.Equal(isOpen ? 0 : 1, SceneObject.FindAll<StarStatePopup>().Count());
        // Two stars bring one popup and leave the map at rest; three bring none, and the map is
        // already zooming after half a second.
        Assert.Equal(!isOpen, Map.LocalScale == Vector3.One);
        if (isOpen)
            _game.Until("scene FreeStypeSkiing");
    }

    [Fact]
    public void WonStarsFlyToTheCounterAndOpenTheSlope()
    {
        // One star from before and two newly won make the 3 in the record. The counter starts at 1
        // and the slope stays locked until the flying stars have brought it to 3.
        LumoRoot.GetInstance<ProgressData>()!.originStar = 1;
        foreach (var scene in new[] { LumoSceneID.DressUp, LumoSceneID.Spa })
            LumoRoot.GetInstance<ProgressData>()!.AddSceneFinishStar(scene);
        GoToTown(stars: 3, seconds: 0);
        _game.Expect("text 1 / 3");
        Assert.True(SlopeButton.IsLocked);
        _game.Until("text 3 / 3");
        Assert.False(SlopeButton.IsLocked);
        // On a second visit nothing is left to fly, so counter and slope are right from the first
        // moment.
        _game.Enter("CoverPage");
        GoToTown(stars: 3, seconds: 0);
        _game.Expect("text 3 / 3");
        Assert.False(SlopeButton.IsLocked);
    }

    [Fact]
    public void AClosedHouseSaysSoAndTheMapStaysUsable()
    {
        GoToTown(stars: 0);
        LumoMainController.Instance!.StartModule!.SceneConfigDataDic.Remove(LumoSceneID.MakeUp);
        _game.Tap("MakeUpButton");
        _game.Until("text Coming soon!");
        Assert.Equal(Vector3.One, Map.LocalScale);
        var before = Map.LocalPosition.X;
        _game.Drag("800,600", "400,600");
        // The finger goes 400 to the left; the map has to follow by 300 to 600, which leaves room
        // for some gliding on.
        Assert.InRange(Map.LocalPosition.X, before - 600, before - 300);
    }

    /// <summary>Its door, what stands beside it, and the bubble over it.</summary>
    [Theory]
    [InlineData(0, -70)]
    [InlineData(-110, -60)]
    [InlineData(0, 140)]
    public void AllOfAHouseCanBeTapped(int x, int y)
    {
        GoToTown(stars: 0);
        // The house lies within the map, and the map is placed from the middle of the screen. The
        // two positions are added, and half the screen then turns the sum into the point to tap; x
        // and y shift it to the door, the side or the bubble.
        var place = SceneObject.Find("DressUpButton")!.Transform.LocalPosition + Map.LocalPosition;
        _game.Tap($"{Screen.Width / 2 + place.X + x:0},{Screen.Height / 2 + place.Y + y:0}");
        _game.Until("scene DressUp");
    }

    [Fact]
    public void BeforeADoorThatStaysShutTheMapComesBack()
    {
        GoToTown(stars: 3);
        _game.Tap(Slope);
        _game.Wait(0.5f);
        // Removed only after the tap, while the map is already moving towards the door. The zoom
        // has to be undone, and a second tap gets the usual answer.
        LumoMainController.Instance!.StartModule!.SceneConfigDataDic.Remove(LumoSceneID.FreeStyleSkiing);
        _game.Wait(1.5f);
        Assert.Equal("Map", _game.Scene);
        Assert.Equal(Vector3.One, Map.LocalScale);
        _game.Tap(Slope);
        _game.Until("text Coming soon!");
    }

    [Fact]
    public void WhoLeavesBeforeSheIsPhotographedIsSeenInTheNextPlace()
    {
        _game.Enter("Map");
        _game.Until("scene Map");
        // Held across the scene change on purpose: the same girl goes on to DressUp, where she has
        // to be back on layer 0.
        var girl = SceneObject.FindFirst<GameMapSceneManager>()!.CurRole.Object;
        girl.SetLayer(CaptureAvatarManager.Layer);   // as on a slow computer, whose photographer still waits for her clothes
        _game.Enter("DressUp");
        _game.Until("scene DressUp");
        Assert.Equal(0, girl.Layer);
    }

    /// <summary>Taken when she comes to town, and there for other places too.</summary>
    [Fact]
    public void HerPortraitIsKeptWithNothingBehindHer()
    {
        GoToTown(stars: 0);
        var frame = SceneObject.Find("Canvas_UI")!.Child("Frame").Add<Picture>();
        SceneObject.FindAll<GameMapSceneManager>().Single().SetBigAvatarImage(frame);
        // The frame gets a size of 220, its picture four times as many pixels each way: 880.
        Assert.Equal(new(220), frame.Object.Area.Size);
        var portrait = frame.Sprite!.ToTexture();
        Assert.Equal((880, 880), (portrait.Width, portrait.Height));
        // A point near the corner is fully transparent, the middle fully opaque: only she is in
        // the picture.
        Assert.Equal(0, portrait.Sample(new(0.03f, 0.97f), smooth: false).A);
        Assert.Equal(1, portrait.Sample(new(0.5f, 0.5f), smooth: false).A);
        Assert.Equal((440, 440), SizeOf("characterAvatarImageSamll_velvetfox"));
        // The size asked for becomes part of the file name, so portraits of different sizes do not
        // overwrite each other.
        Assert.EndsWith("name__220x110.png", CaptureAvatarManager.Create().CaptureAvatar("name", new(220, 110)).avatarPath);
    }

    static (int, int) SizeOf(string file)
    {
        var picture = Texture.Read(File.ReadAllBytes(Path.Combine(Files.Saved, $"{file}.png")))!;
        return (picture.Width, picture.Height);
    }

    /// <summary>Beyond its ends the map gives way a little, and comes back.</summary>
    [Theory]
    [InlineData("100,600", "1200,600")]
    [InlineData("1200,600", "100,600")]
    public void TheTownNeverEnds(string from, string to)
    {
        GoToTown(stars: 0);
        for (var i = 0; i < 4; i++)
            _game.Drag(from, to, 0.2f);
        // The farthest the map can go before its border shows: with a screen 1280 wide, (3060 -
        // 1280) / 2 = 890. Pulled four times it may come that far and no farther; left alone it
        // returns by at least 90, here to 800 or less.
        var edge = (3060 - Screen.Width) / 2;
        Assert.InRange(MathF.Abs(Map.LocalPosition.X), 0, edge + 1);
        _game.Wait(1.5f);
        Assert.InRange(MathF.Abs(Map.LocalPosition.X), 0, edge - 90);
    }
}

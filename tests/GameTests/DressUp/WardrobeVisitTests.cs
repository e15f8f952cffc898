/*
 * Visits the dressing room and checks what clothes earn, which of them go together, how hair and
 * sparkles follow, and how fingers move girl and camera. The constructor starts to listen for
 * earned points and lets the scene open before a test touches anything. Tests open a kind of
 * clothes, then press its items through Tap, where a tap on something worn takes it off again.
 * Girl, Dress and Record are looked up at each read and so show the present state of the game.
 */
using SnowTown.Characters.Outfits;
using SnowTown.Characters.Roles;
using SnowTown.DressUp;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit.Effects;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.Shell.Stars;

namespace GameTests.DressUp;

public sealed class WardrobeVisitTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "DressUp" });
    readonly List<int> _earned = [];

    public WardrobeVisitTests()
    {
        // Keeps the points of each star signal in turn, so a test sees both how much was paid and
        // how often.
        LumoRoot.GetInstance<GenerateStarSingal>()!.Add((_, points) => _earned.Add(points));
        _game.Wait(1.5f);
    }

    public void Dispose() => _game.Dispose();

    static LumoRoleEntity Girl => LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;
    static LumoRoleDress Dress => Girl.Dress;
    static GameRecordStateModel Record => LumoRoot.GetInstance<GameRecordStateModel>()!;

    /// <summary>Also what lies beyond the wheel's edge.</summary>
    void Tap(string item)
    {
        // Calls the button's handler directly, so the item needn't be rolled into view first.
        SceneObject.Find(item)!.Get<LumoDressupItemButton>()!.OnButtonClick();
        _game.Wait(0.2f);
    }

    [Theory]
    [InlineData(false, "top", "top_003_001", 35)]
    [InlineData(true, "top", "top_003_001", 25)]
    [InlineData(true, "accessories", "scarfs_001_001", 25)]
    [InlineData(true, "shoes", "shoes_002_001", 35)]
    [InlineData(false, "top", "top_002_001", 35)]   // she came in it, but taking it off is new
    [InlineData(false, "top", "top_001_001", 0)]    // everybody has that
    public void OnlyWhatIsNewInThisVisitPays(bool hasWonHereBefore, string kind, string item, int points)
    {
        // Set before the first tap, as it decides whether a new top brings 35 points or 25.
        Record.DressupComplete = hasWonHereBefore;
        _game.Open(kind);
        // Three taps put a thing on, off and on again, or the other way round for what she came
        // in. Either way it may pay only once.
        for (var i = 0; i < 3; i++)
            Tap(item);
        Assert.Equal(points > 0 ? [points] : [], _earned);
    }

    [Theory]
    [InlineData("hat_006_001", false)]
    [InlineData("hat_007_001", false)]
    [InlineData("hat_001_001", true)]
    public void SomeHatsCoverTheEars(string hat, bool goesWithEarmuffs)
    {
        _game.Open("accessories");
        Tap("earmuffs_002_001");
        _game.Open("hat");
        Tap(hat);
        Assert.True(Dress.ItemIsDressed(hat));
        // A hat that covers the ears takes the earmuffs off, and any other leaves them on.
        Assert.Equal(goesWithEarmuffs, Dress.ItemIsDressed("earmuffs_002_001"));
        // If the earmuffs are gone, the whole chain gives null, which also differs from 0. So this
        // line checks only those that are still worn.
        Assert.NotEqual(0, Dress.GetDressItem("earmuffs_002_001")?.ItemRenderers[0].GetShape(0));   // their band lies below it
        _game.Open("accessories");
        Tap("earmuffs_003_001");
        // Now the other way round: earmuffs put on last take off a hat that covers the ears, and
        // the hair rises again with it.
        Assert.Equal(goesWithEarmuffs, Dress.ItemIsDressed(hat));
        Assert.Equal(goesWithEarmuffs, HairIsFlat);
    }

    [Fact]
    public void HairMakesRoomForAHatAndComesBack()
    {
        _game.Open("hat");
        Tap("hat_001_001");
        Assert.True(HairIsFlat);
        Tap("hat_003_001");
        Assert.True(HairIsFlat);
        // The second tap takes the hat off. Changing from one hat to another just before had to
        // keep the hair flat.
        Tap("hat_003_001");
        Assert.False(HairIsFlat);
    }

    /// <summary>
    /// Hair under a hat uses another mesh, known by the end of its name.
    /// </summary>
    static bool HairIsFlat => Dress.GetDressItemsByCategory("hair")[0].ItemRenderers[0].Mesh!.Name.EndsWith("_t");

    [Fact]
    public void APieceSparklesWhenItIsPutOnAndThenNoMore()
    {
        _game.Open("top");
        Tap("top_003_001");
        Assert.NotEmpty(SceneObject.FindAll<LumoSkinnedMeshEffect>());
        Assert.Contains(_game.Sounds, sound => sound.StartsWith("Sounds/sound_effect/button_click_15"));   // one of its chimes
        _game.Wait(3);
        Assert.Empty(SceneObject.FindAll<LumoSkinnedMeshEffect>());
        // This tap takes the top off, which must not sparkle.
        Tap("top_003_001");
        Assert.Empty(SceneObject.FindAll<LumoSkinnedMeshEffect>());
    }

    /// <summary>A finger on her turns her, one beside her brings the camera back, one on the clothes does neither.</summary>
    [Theory]
    [InlineData("485,400", "585,410", true, true)]
    [InlineData("485,400", "495,520", false, true)]
    [InlineData("800,400", "900,410", false, false)]
    [InlineData("1110,420", "1210,430", false, true)]
    public void FingersTurnHerAndMoveTheCamera(string from, string to, bool turnsHer, bool keepsZoom)
    {
        _game.Wait(1);
        // Both are taken before the zoom, as the measures that the drag is compared with.
        var (facing, far) = (Girl.Transform.Forward, Distance);
        ZoomIn();
        var near = Distance;
        // Without a real zoom, near and far would be alike and the last check could not tell them
        // apart.
        Assert.True(near < far - 0.3f);
        _game.Drag(from, to, 0.3f);
        _game.Wait(2);
        // Measures how far her facing has swung to the camera's right. A drag of 100 to the right
        // must turn her clearly, one that runs mostly upward must not.
        Assert.Equal(turnsHer, Vector3.Dot(Camera.Main!.Transform.Right, Girl.Transform.Forward - facing) > 0.3f);
        Assert.Equal(keepsZoom ? near : far, Distance, 0.05f);
    }

    [Fact]
    public void SmallThingsAreSeenFromNear()
    {
        _game.Wait(1);
        var far = Distance;
        _game.Open("hat");
        var near = Distance;
        Assert.True(near < far - 0.5f);
        // Hats already bring the camera as near as it goes, so the wheel may not move it further.
        ZoomIn();
        Assert.Equal(near, Distance, 0.01f);
        _game.Open("top");
        Assert.Equal(far, Distance, 0.01f);
    }

    static float Distance => Vector3.Distance(Camera.Main!.Transform.Position, Girl.Transform.Position);

    /// <summary>With the mouse wheel, over her.</summary>
    void ZoomIn()
    {
        // The point lies on her, like the start of the drags that turn her, and the wait lets the
        // camera come to rest before Distance is read.
        InputSystem.Feed(InputEvent.Wheel(new(485, 400), new(0, 2)));
        _game.Wait(2);
    }
}

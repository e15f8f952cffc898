/*
 * Calls friends from the phone in a small test scene and disturbs the call in different ways:
 * closing, leaving, killing the game, dragging, tapping twice. Open and Call bring the phone to
 * the point where hearts are flying, with fixed waits in place of checks, and each test goes on
 * from there. What counts at the end is the number of dances on the scene's label and the friend's
 * hearts in the contact data.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Phone.Model;
using SnowTown.Phone.Popup;
using SnowTown.Playing;

namespace GameTests.Phone;

/// <summary>The phone at the party: whatever a child taps, there is one dance with one friend, and no heart is lost.</summary>
public sealed class CallTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "PhoneSheet", IsDeveloper = true });

    const string Button = "683,149";   // by place: it may be gone by now

    public CallTests() => _game.Wait(0.5f);

    /// <summary>
    /// The journal is read after the game has closed, so errors made while closing count as well.
    /// </summary>
    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    static int Hearts(ContactRoleName name) => GameContactData.Instance.GetRoleData(name)!.relationship;
    static string Dances => SceneObject.Find("Dances")!.Get<Label>()!.Text;
    static bool IsOpen => SceneObject.FindFirst<GameContactPopup>() != null;

    void Open()
    {
        _game.Tap("Open Phone");
        _game.Wait(2);
        _game.Tap("640,600");   // she needn't finish
        _game.Wait(2.5f);
    }

    void Call(string friend)
    {
        _game.Tap(friend);
        _game.Wait(0.7f);
        _game.Tap($"{friend}/Profile/CallButton");
        // The waits and the two taps at the same spot lead through the talk; when Call returns the
        // phone is still open and hearts may be on their way.
        _game.Wait(2.5f);
        _game.Tap("640,650");
        _game.Wait(2);
        _game.Tap("640,650");
        _game.Wait(2);
    }

    [Fact]
    public void TheFriendSheCallsDancesWithHer()
    {
        var girl = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;
        // Taken before the phone opens, because she is borrowed for it and must come back to the
        // same place, parent and clothes.
        var (place, parent, clothes) = (girl.Transform.Position, girl.Transform.Parent, girl.Dress.GetAllDressIds());
        Open();
        Call("Evan");
        _game.Wait(6);
        Assert.Equal(("1", false, 60, ContactRoleName.Evan),
            (Dances, IsOpen, Hearts(ContactRoleName.Evan), GameContactData.Instance.curRoleData!.name));
        Assert.Equal((place, parent), (girl.Transform.Position, girl.Transform.Parent));
        Assert.Null(girl.Animation.animator.Object.Get<LivingFigure>()!.LookAt);   // she meets the child's eyes again
        Assert.Equal(clothes, girl.Dress.GetAllDressIds());
    }

    [Fact]
    public void ClosingWhileHeartsFlyGivesOneDanceAndAllHearts()
    {
        Open();
        Call("Evan");
        // Three ways to leave in quick succession; each could end the call, but only one dance may
        // come of it.
        _game.Tap("CloseButton");
        _game.Press(Key.Escape, 0.05f);
        _game.Tap("640,400");
        _game.Wait(4);
        Assert.Equal(("1", false, 60), (Dances, IsOpen, Hearts(ContactRoleName.Evan)));
    }

    [Fact]
    public void HeartsThatStillFlyWhenSheLeavesAreHis()
    {
        Open();
        Call("Evan");
        // Changes the scene directly, past the phone's own closing, so the hearts must be credited
        // by the scene's end.
        LumoMainController.EnterScene(LumoSceneID.Map);
        _game.Until("scene Map", 20);
        Assert.Equal(60, Hearts(ContactRoleName.Evan));
    }

    [Fact]
    public void HeartsThatStillFlyInAPowerCutAreHisAfterIt()
    {
        Open();
        Call("Evan");
        _game.Kill();
        _game.Until("scene PhoneSheet");
        Assert.Equal((60, ContactRoleName.Evan), (Hearts(ContactRoleName.Evan), GameContactData.Instance.curRoleData!.name));
        // The first start after the cut credits the hearts; this second one shows that they are
        // not credited again, which would give more than 60.
        _game.Restart();
        _game.Until("scene PhoneSheet");
        Assert.Equal(60, Hearts(ContactRoleName.Evan));   // once
    }

    [Fact]
    public void AHandOverAllHeartsTakesEachOnce()
    {
        Open();
        Call("Evan");
        _game.Wait(0.6f);
        // Four quick strokes along the row of hearts pass over the same ones again and again; the
        // sum must still be 60.
        for (var i = 0; i < 4; i++)
            _game.Drag(0.3f, "480,159", "880,159");
        _game.Wait(4);
        Assert.Equal(("1", 60), (Dances, Hearts(ContactRoleName.Evan)));
    }

    [Fact]
    public void CallingTwiceIsOneCall()
    {
        Open();
        _game.Tap(Button);
        _game.Tap(Button);
        _game.Press(Key.Escape);   // not now
        _game.Wait(1);
        // After two taps and Escape the call goes on: the phone stays open and no dance has
        // started yet.
        Assert.True(IsOpen);
        Assert.Equal("0", Dances);
        _game.Wait(28);   // nobody taps: every line ends by itself
        Assert.Equal(("1", 90), (Dances, Hearts(ContactRoleName.Boy)));
    }
}

/*
 * Checks what a figure does with things in her hands and how the camera frames her, on a bare
 * engine instead of a started game. The constructor builds her from the player template with a
 * state graph of only two clips, and lets 60 frames pass so that she has taken a pose. Tests then
 * advance frames by hand and read bone positions. The engine is shared static state, so Dispose
 * has to stop it before another test starts it.
 */
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;

namespace SnowTown.Characters;

public sealed class HoldingTests : IDisposable
{
    readonly LivingFigure _girl;

    public HoldingTests()
    {
        Engine.Start(new() { IsScripted = true });
        var girl = Resources.Get<ObjectTemplate>("role/player/common/models/player")!.Create();
        _girl = girl.Add<LivingFigure>();
        girl.Add<StateMachine>(machine => machine.Graph = AnimatorControllers.Make("clip/", ["hold_cup", "wave"]));
        Step(60);
    }

    public void Dispose() => Engine.Stop();

    static void Step(int frames)
    {
        for (var i = 0; i < frames; i++)
            Engine.Step();
    }

    [Fact]
    public void ACupStaysUprightInAClosedHandUntilSheLetsGo()
    {
        // Taken before she holds anything, to show later that the finger has bent.
        var open = Finger();
        var cup = Resources.Get<ObjectTemplate>("Props/Cup")!.Create();
        _girl.Hold(Grip.Cup, cup);
        Step(60);
        Assert.True(cup.Transform.Up.Y > 0.9f, $"it points {cup.Transform.Up}");
        // A band, not just a limit: the cup's hold point may neither sit in the finger bone nor
        // float away from it.
        Assert.InRange(Vector3.Distance(cup.Transform.Find("Hold")!.Position, Bone("Bip001 R Finger2")), 0.02f, 0.06f);
        Assert.NotEqual(open, Finger());

        var place = cup.Transform.Position;
        Assert.Same(cup, _girl.LetGo());
        // Her animation runs on meanwhile, so an unchanged place shows that the cup no longer
        // follows the hand.
        Step(60);
        Assert.Equal(place, cup.Transform.Position);
        Assert.Null(_girl.LetGo());
    }

    [Fact]
    public void AHandHoldsOneThing()
    {
        SceneObject spoon = new("Spoon"), cup = new("Cup"), phone = new("Phone");
        _girl.Hold(Grip.Spoon, spoon);
        _girl.Hold(Grip.Phone, phone, InHand.Left);
        _girl.Hold(Grip.Cup, cup);
        Step(1);
        // The cup pushes the spoon out of the same hand and destroys it, while the phone in the
        // left hand stays.
        Assert.Equal([true, false, false], new[] { spoon, cup, phone }.Select(thing => thing.IsDestroyed));
    }

    /// <summary>Also where a wheel takes a part of a narrow window.</summary>
    [Theory]
    [InlineData(Framing.Whole, 0)]
    [InlineData(Framing.Whole, 420)]
    [InlineData(Framing.Bust, 420)]
    [InlineData(Framing.Face, 0)]
    public void NothingOfTheInterfaceHidesHer(Framing framing, float wheel)
    {
        var camera = new SceneObject("Eye").Add<Camera>(eye => eye.FieldOfView = 25);
        var taken = Taken.ByBar with { Right = wheel };
        _girl.Transform.LocalRotation = Turns.FromAngles(new(0, 40, 0));
        Step(1);
        Viewpoint.Of(camera, _girl.Transform, framing, taken).Show(camera);

        var chin = camera.ToScreen(Bone("Bip001 Head"));
        // With a wheel of 420 the middle of the free part lies 210 to the left of the window's
        // middle.
        var free = Screen.Width - wheel;
        Assert.Equal(free / 2, chin.X, 1f);
        Assert.InRange(chin.Y, taken.Bottom, Screen.Height - taken.Top);
        if (framing == Framing.Whole)
            Assert.InRange(camera.ToScreen(Bone("Bip001 L Toe0")).Y, taken.Bottom, 120);
    }

    Vector3 Bone(string name) => _girl.Transform.Find(name)!.Position;

    Quaternion Finger() => _girl.Transform.Find("Bip001 R Finger2")!.LocalRotation;
}

/*
 * Hangs things on the bones of a bare body and moves the bones by hand, one frame at a time.
 * Follow gives an effect its bone names, as many things, and last the body, so names and things
 * are in place when the body arrives. Field order matters too: the game starts before the body is
 * made.
 */
using SnowTown.Party.Dancers;
using SnowTown.Playing;

namespace GameTests.Party;

/// <summary>Things that follow somebody's bones.</summary>
public sealed class GlitterTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Workbench" });
    readonly Transform _body = new SceneObject("Body").Transform;

    public void Dispose() => _game.Dispose();

    static Transform[] Things(int count) => [.. Enumerable.Range(0, count).Select(i => new SceneObject($"Thing {i}").Transform)];

    void Follow(ContestEffect effect, params string[] bones)
    {
        (effect.flowerBoneName, effect.flowerObject) = (bones, Things(bones.Length));
        effect.Flower = _body;
    }

    [Fact]
    public void ABoneThatIsMissingTakesNoThing()
    {
        _body.Object.Child("Left").Transform.Position = new(1, 2, 3);
        _body.Object.Child("Right").Transform.Position = new(4, 5, 6);
        var effect = new SceneObject("Effect")
            .Add<ContestEffect>(e => (e.LiftTime, e.flowY, e.offSetPos) = (1, false, new(0, 0.5f, 0)));
        Follow(effect, "Left", "Tail", "Right", "", "Left");
        _game.Step();
        // "Tail" has no bone, so the second thing goes to "Right" and not the third. Height comes
        // from the offset alone as flowY is off: (4, 5, 6) becomes (4, 0.5, 6).
        Assert.Equal([new(1, 0.5f, 3), new(4, 0.5f, 6), default], effect.flowerObject[..3].Select(thing => thing.Position));
        _game.Wait(1.1f);
        Assert.True(effect.Object.IsDestroyed);
    }

    [Fact]
    public void AFootPuffsOnceEachTimeItComesDown()
    {
        var foot = _body.Object.Child("Foot").Transform;
        var effect = new SceneObject("Effect").Add<FootEffect>(e => (e.LiftTime, e.GroundPosY) = (9, 0.1f));
        Follow(effect, "Foot");
        var puff = effect.flowerObject[0].Object.Add<Particles>(p => p.Settings = new() { Seconds = 0.01f });
        var puffs = 0;
        // With the ground at 0.1 the foot comes down twice, on the way from 0.3 to 0 and from 0.4
        // to 0.05; resting at 0 adds nothing.
        foreach (var height in new[] { 0.5f, 0.3f, 0.1f, 0, 0, 0.4f, 0.4f, 0.05f, 0 })
        {
            foot.Position = new(0, height, 0);
            _game.Step();
            puffs += puff.IsPlaying ? 1 : 0;
            // Stopped after each frame, so that IsPlaying tells of a puff begun in the next frame
            // and not of an old one.
            puff.Stop();
        }
        Assert.Equal(2, puffs);
    }
}

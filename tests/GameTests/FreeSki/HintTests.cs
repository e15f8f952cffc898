/*
 * Plays the hints of the ski run on a canvas of their own, without a run: a turning arrow, the key
 * picture of a lesson and a ball that is tapped onwards. The constructor prepares the canvas, a
 * test hangs its objects below it and then lets time pass with Wait or Step before it looks.
 * Dispose ends the game before it reads the journal, so an error raised while closing fails the
 * test too.
 */
using SnowTown.FreeSki.Guides;
using SnowTown.FreeSki.Runner;
using SnowTown.Kit.Tweens;
using SnowTown.Playing;

namespace GameTests.FreeSki;

public sealed class HintTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });
    /// <summary>
    /// Made after the player, because field initialisers run in the order of the text and the
    /// canvas belongs into a running game.
    /// </summary>
    readonly SceneObject _canvas = new("Hints");

    public HintTests() => _canvas.Add<Canvas>(canvas => canvas.Order = 3000);

    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    [Fact]
    public void AnArrowTurnsThreeTimesAndIsGone()
    {
        var arrow = _canvas.Child("Arrow");
        var picture = arrow.Add<Picture>();
        arrow.Add<ArrowRotate>(hint => (hint.toAngel, hint.targetImage) = (new(0, 0, 60), picture));
        _game.Wait(0.9f);
        Assert.InRange(arrow.Transform.LocalAngles.Z, 30, 60);
        Assert.InRange(picture.Color.A, 0.5f, 1);
        // At 3.4 seconds the arrow still turns, at 4.4 it has switched itself off.
        _game.Wait(2.5f);
        Assert.True(arrow.ActiveSelf);
        _game.Wait(1);
        Assert.False(arrow.ActiveSelf);
        // Switched on again it has to start from the beginning; an old count of turns would hide
        // it at once.
        arrow.ActiveSelf = true;
        _game.Wait(0.5f);
        Assert.True(arrow.ActiveSelf);
    }

    /// <summary>A child who looks up at any moment sees which key it is; it is pressed and let go.</summary>
    [Fact]
    public void TheKeyOfALessonNeverVanishes()
    {
        var lessons = GuideUIControl.Build(_canvas);
        _game.Step();
        lessons.ShowGuide(GuideType.Left);
        var way = lessons.Transform.Find("leftGuide/Key/Cap/Way")!.Object;
        var heights = new List<float>();
        // The check comes before the step, so the very first state after ShowGuide is looked at as
        // well.
        for (var i = 0; i < 120; i++, _game.Step())
        {
            Assert.True(way is { Active: true } && way.Get<Picture>() is { Enabled: true, Color.A: 1 });
            heights.Add(way.Transform.Parent!.LocalPosition.Y);
        }
        // A highest value of exactly 0 means that the key comes back to its place and doesn't rise
        // above it.
        Assert.True(heights.Max() == 0 && heights.Min() < -5);
    }

    [Fact]
    public void ATappedBallFliesOnAndComesBackToItsFirstPlace()
    {
        var ball = _canvas.Child("Ball");
        ball.Add<Picture>();
        var shadow = _canvas.Child("Shadow");
        shadow.Add<Picture>().TakesTouches = false;
        var control = ball.Add<FireBallControl>(control =>
        {
            (control.Fireball, control.Shadow) = (ball.Add<LumoTweenPosition>(), shadow.Add<LumoTweenPosition>());
            control.fireBallPos = [new(0, 0, 0), new(100, 50, 0), new(200, 100, 0)];
        });
        control.Fireball.positionRange = control.Shadow.positionRange = new(default, default);
        _game.Wait(0.1f);
        _game.Tap("Ball");
        _game.Wait(2);
        control.OnButtonClick();   // on its way nothing stops it
        _game.Wait(3.1f);
        // 5.1 seconds after the tap it rests on the second place; the click in between has not
        // sent it further.
        Assert.Equal(100, ball.Transform.LocalPosition.X, 1f);
        Assert.Equal(1.4f, ball.Transform.LocalScale.X, 0.01f);
        _game.Tap("Ball");
        _game.Wait(6.2f);
        // The second tap ends at 0 and not at 200, the last place in the list.
        Assert.Equal(0, ball.Transform.LocalPosition.X, 1f);
        Assert.Equal(1, ball.Transform.LocalScale.X, 0.01f);
    }
}

using GameTests.MakeUp;
using SnowTown.Characters.Looks;
using SnowTown.FreeSki;
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Shell.Stories;

namespace GameTests.Shell;

/// <summary>The game has one half of the screen, and something else the other.</summary>
public sealed class HalfWindowTests : IDisposable
{
    Player? _game;

    public void Dispose()
    {
        _game?.Dispose();
        Assert.Empty(_game?.Journal.Errors ?? []);
    }

    Player Begin(string scene)
    {
        _game = Player.Start(new() { Scene = scene, Width = 640 });
        _game.Wait(4);
        return _game;
    }

    /// <summary>Her star, the slope's house and the first lesson all lay beyond the edge.</summary>
    [Fact]
    public void HandsLeadFromHerFaceDownTheSlope() =>
        new HandFollower(Begin("MakeUp")).PlayUntil(() => LumoRoot.GetInstance<FreeSkiingGameData>() is { MoveDistance: > 60 }, 120);

    /// <summary>The window shrinks while the reporter speaks: what leads on comes along.</summary>
    [Fact]
    public void HandsLeadOnWhenTheWindowShrinksInMidSentence()
    {
        _game = Player.Start(new() { HasStories = true });
        var child = new HandFollower(_game);
        _game.Begin();
        child.PlayUntil(() => LumoStoryDialogManager.Instance!.isUseMask, 60);
        _game.Wait(1);
        _game.Resize(640, 720);
        child.PlayUntil(() => LumoRoot.GetInstance<FreeSkiingGameData>() is { MoveDistance: > 60 }, 90);
    }

    [Fact]
    public void BothHerEyesAreFreeToPaint()
    {
        Begin("MakeUp");
        var eyes = MakeupPlay.Manager.Areas.Of(LumoMakeupCategory.Eyeshadow, 0).Outlines.SelectMany(eye => eye).Select(Camera.Main!.ToScreen);
        Assert.All(eyes, eye => Assert.Null(Interface.TargetAt(new(eye.X, eye.Y))));
    }

    [Fact]
    public void AllToolsOfTheSalonAreOnTheScreen()
    {
        Begin("HairSalon");
        var curler = SceneObject.Find("Slot curler")!;
        Assert.InRange(Interface.ToScreen(curler.Transform.ToWorld(new Vector3(curler.Area.Size.X / 2, 0, 0))).X, 0, Screen.Width);
    }
}

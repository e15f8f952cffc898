/*
 * Runs scenes of the game in a window 640 wide and checks that faces, tools and hints stay in view
 * and within reach. Most tests start through Begin, which keeps the game in _game for Dispose.
 * They compare places on the screen: Camera.Main.ToScreen for things in the world,
 * Interface.ToScreen for parts of the interface, and Interface.TargetAt for what a finger would
 * hit there.
 */
using GameTests.Clinic;
using GameTests.MakeUp;
using GameTests.Spa;
using SnowTown.Characters.Looks;
using SnowTown.Characters.Roles;
using SnowTown.Clinic;
using SnowTown.Clinic.Tools;
using SnowTown.FreeSki;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Spa.Tools;
using SnowTown.Stories;

namespace GameTests.Shell;

/// <summary>The game has one half of the screen, and something else the other.</summary>
public sealed class HalfWindowTests : IDisposable
{
    /// <summary>
    /// Null until a test starts its game, because scene and size differ from test to test.
    /// </summary>
    Player? _game;

    public void Dispose()
    {
        _game?.Dispose();
        // Makes an empty error journal a condition of each test here, without a line of its own in
        // any of them.
        Assert.Empty(_game?.Journal.Errors ?? []);
    }

    /// <summary>
    /// Starts a scene in the narrow window and lets it settle. It returns the game as well as
    /// storing it, so a test can go on in the same expression.
    /// </summary>
    Player Begin(string scene)
    {
        _game = Player.Start(new() { Scene = scene, Width = 640 });
        _game.Wait(4);
        return _game;
    }

    /// <summary>Her star, the slope's house and the first lesson all lay beyond the edge.</summary>
    [Fact]
    public void HandsLeadFromHerFaceDownTheSlope() =>
        new HandFollower(Begin("MakeUp"))
            .PlayUntil(() => LumoRoot.GetInstance<FreeSkiingGameData>() is { MoveDistance: > 60 }, 120);

    /// <summary>The window shrinks while the reporter speaks: what leads on comes along.</summary>
    [Fact]
    public void HandsLeadOnWhenTheWindowShrinksInMidSentence()
    {
        _game = Player.Start(new() { HasStories = true });
        var child = new HandFollower(_game);
        _game.Begin();
        // Plays until the story's mask is in use and waits a second more, so that the window
        // shrinks while something is being pointed out.
        child.PlayUntil(() => LumoStoryDialogManager.Instance!.isUseMask, 60);
        _game.Wait(1);
        _game.Resize(640, 720);
        child.PlayUntil(() => LumoRoot.GetInstance<FreeSkiingGameData>() is { MoveDistance: > 60 }, 90);
    }

    [Fact]
    public void BothHerEyesAreFreeToPaint()
    {
        Begin("MakeUp");
        // Turns the outlines of both eyelids into screen points. TargetAt gives null where no part
        // of the interface would take the finger.
        var eyes = MakeupPlay.Manager.Areas.Of(LumoMakeupCategory.Eyeshadow, 0).Outlines.SelectMany(eye => eye)
            .Select(Camera.Main!.ToScreen);
        Assert.All(eyes, eye => Assert.Null(Interface.TargetAt(new(eye.X, eye.Y))));
    }

    [Fact]
    public void CoinsDontLieOnTheToolsOfTheSpa()
    {
        Begin("Spa").Use("cleanser", 0.8f, SpaPlay.WholeFace);
        _game!.Use("nozzle", 0.8f, SpaPlay.WholeFace);
        _game!.Until("object Gold");
        _game!.Wait(4);
        // A hit may land on a child of the tool, so the search goes upwards from it. A coin lying
        // on top would lead to no tool, or to another one, and fail the comparison.
        Assert.All(SceneObject.FindAll<SpaDragButton>(), tool => Assert.Equal(tool,
            Interface.TargetAt(Interface.ToScreen(tool.Transform.Position))?.Object.Get<SpaDragButton>(Search.Above)));
    }

    /// <summary>She is smaller there, and stands aside: all that tools do to her has to find her.</summary>
    [Fact]
    public void TheSyringeMeetsHerArm()
    {
        Begin("Clinic").Use(GameClinicItemId.Injector);
        _game!.Wait(1);   // it has drawn back and come again
        // The syringe belongs to the interface and the arm to the world; only as screen points can
        // their distance be measured, and it may be at most 60.
        var point = Interface.ToScreen(SceneObject.FindFirst<InjectorAnim>()!.Transform.Find("target")!.Position);
        var arm = Camera.Main!.ToScreen(SceneObject.FindFirst<ClinicSceneManager>()!.clinicModel.Transform
            .Find("Bip001 L UpperArm")!.Position).AsVector2();
        Assert.InRange(Vector2.Distance(point, arm), 0, 60);
    }

    [Theory]
    [InlineData("DressUp", "accessories")]
    [InlineData("SkiEquipment", "helmet")]
    public void HerFaceIsSeenWhileSheTriesThingsOnHerHead(string scene, string kind)
    {
        Begin(scene).Tap($"Categories/Content/{kind}");
        _game!.Wait(2);
        var eyes = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Body.GetRenderer(LumoRoleRendererID.EyeBall)!.Bounds;
        // Tests the left and right ends of her eyes at the height of their middle. Finding nothing
        // over a point does not yet prove that it is in view, hence the second check against the
        // left edge.
        foreach (var x in new[] { eyes.Min.X, eyes.Max.X })
        {
            var corner = Camera.Main!.ToScreen(eyes.Center with { X = x });
            Assert.Null(Interface.TargetAt(new(corner.X, corner.Y)));
            Assert.True(corner.X > 0);
        }
    }

    /// <summary>Somebody pulls at the window's edge, also past all sense.</summary>
    [Theory]
    [InlineData("MakeUp")]
    [InlineData("SkiEquipment")]
    public void SheIsSeenInAWindowOfAnyWidth(string scene)
    {
        Begin(scene);
        // Widths of 240, 247 and so on up to 996. Each gets a moment for the camera to adapt
        // before its angle is checked, so a width that upsets the calculation shows as a value
        // outside 1 to 90.
        for (var width = 240; width < 1000; width += 7)
        {
            _game!.Resize(width, 720);
            _game.Wait(0.05f);
            Assert.InRange(Camera.Main!.FieldOfView, 1, 90);
        }
    }

    [Fact]
    public void AllToolsOfTheSalonAreOnTheScreen()
    {
        Begin("HairSalon");
        var curler = SceneObject.Find("Slot curler")!;
        // Half the slot's width along its own x gives its right end; its middle alone could be on
        // the screen while the rest is cut off.
        Assert.InRange(Interface.ToScreen(curler.Transform.ToWorld(new Vector3(curler.Area.Size.X / 2, 0, 0))).X, 0,
            Screen.Width);
    }

    /// <summary>They shrink, and lay over houses and her lap.</summary>
    [Theory]
    [InlineData("Map", "PrivacyButton")]
    [InlineData("HairSalon", "Slot curler")]
    public void WhatLiesAtTheLowerEdgeStaysThere(string scene, string part)
    {
        Begin(scene);
        // Screen y counts from the lower edge, so at most 80 means the part has not drifted
        // upwards as the window narrowed.
        Assert.InRange(Interface.ToScreen(SceneObject.Find(part)!.Transform.Position).Y, 0, 80);
    }
}

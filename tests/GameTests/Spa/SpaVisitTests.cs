using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Shell.Records;
using SnowTown.Spa;
using SnowTown.Spa.Tools;

namespace GameTests.Spa;

public sealed class SpaVisitTests : IDisposable
{
    static readonly Vector2[] WholeFace =
    [
        new(0.36f, 0.33f), new(0.30f, 0.26f), new(0.44f, 0.20f), new(0.56f, 0.15f), new(0.67f, 0.20f), new(0.79f, 0.28f), new(0.74f, 0.34f), new(0.56f, 0.38f),
        new(0.55f, 0.58f), new(0.45f, 0.585f), new(0.38f, 0.56f), new(0.57f, 0.57f), new(0.67f, 0.62f), new(0.74f, 0.56f), new(0.66f, 0.55f), new(0.46f, 0.58f),
    ];

    static readonly Vector2[] Cheeks = [new(0.30f, 0.32f), new(0.36f, 0.32f), new(0.45f, 0.35f), new(0.66f, 0.34f), new(0.76f, 0.32f)];
    static readonly Vector2[] BelowEyes = [new(0.30f, 0.385f), new(0.40f, 0.385f), new(0.70f, 0.38f), new(0.80f, 0.38f)];

    static readonly Vector2 Chin = new(0.56f, 0.12f);

    readonly Player _game = Player.Start(new() { Scene = "Spa" });

    public SpaVisitTests() => _game.Wait(2);

    public void Dispose() => _game.Dispose();

    static SpaCharacterControl Girl => SceneObject.FindFirst<SpaCharacterControl>()!;

    /// <summary>Takes a tool to places of her face, and holds it at the last one.</summary>
    void Use(string name, float hold, params Vector2[] places)
    {
        var tool = SceneObject.FindAll<SpaDragButton>().First(tool => tool.Object.Name == name && tool is not (SpaPasteButton { Spot: not null, IsReady: false } or SpaPasteButton { IsDone: true }));
        var at = Interface.ToScreen(tool.Transform.Position);
        var tip = Interface.ToScreen(tool.m_IconPos.Position) - at;
        InputSystem.Feed(InputEvent.Press(at));
        _game.Wait(0.05f);
        foreach (var place in places)
        {
            var from = at;
            for (var i = 1; i <= 8; i++)
            {
                var seen = Camera.Main!.ToScreen(Girl.Map[place].Place);   // she moves, and the hand after her
                at = Vector2.Lerp(from, new Vector2(seen.X, seen.Y) - tip, i / 8f);
                InputSystem.Feed(InputEvent.Move(at));
                _game.Step();
            }
        }
        _game.Wait(hold);
        InputSystem.Feed(InputEvent.Release(at));
        _game.Wait(2);
    }

    [Fact]
    public void EightTreatmentsWinAStar()
    {
        Use("cleanser", 0.8f, WholeFace);
        Use("nozzle", 0.8f, WholeFace);
        Use("mask", 0.8f, WholeFace);
        foreach (var place in new[] { SpaData.RightEye, SpaData.LeftEye, Chin, Chin })   // two slices on, and off again
            Use("cucumber", 0, place);
        Use("nozzle", 0.8f, WholeFace);
        Use("needle", 0, SpaData.m_PimplePos);
        Use("swab", 0.8f, SpaData.m_PimplePos);
        Use("strip", 0, SpaData.Nose);
        _game.Wait(1);
        Use("strip", 0, new Vector2(0.8f, 0.1f));
        Use("steam", 3.3f, SpaData.Nose);
        Use("pouch", 0.8f, BelowEyes);
        Use("concealer", 0.8f, Cheeks);
        Use("perfume", 3.3f, SpaData.Nose);
        _game.Until("object NextButton", 40);
        _game.Restart();
        _game.Until(() => _game.Scene != "", 30);
        Assert.Equal(1, LumoRoot.GetInstance<GameRecordStateModel>()!.currentStar);
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>Slices lie on her face and in the tray, a strip on her nose: they go with the treatment.</summary>
    [Theory]
    [InlineData("Mask", "cucumber", 2)]
    [InlineData("Nosestrip", "strip", 1)]
    public void WhatLiesOnHerFaceGoesWithTheTreatment(string treatment, string tool, int count)
    {
        _game.Tap($"Column/{treatment}");
        _game.Wait(1);
        for (var i = 0; i < count; i++)
            Use(tool, 0, Chin);
        _game.Tap("Column/Steam");
        _game.Wait(1);
        Assert.Empty(SceneObject.FindAll<SpaPasteButton>());
        Assert.Empty(SceneObject.FindAll<StripRibbon>());
        Assert.Empty(SceneObject.FindAll<SpaTrayView>());
        Assert.True(Girl.IsEyeOpen);
        Assert.Equal(0, Girl.Life.Attention);
    }

    /// <summary>Nothing of it is left on her, and the next treatment begins as always.</summary>
    [Theory]
    [InlineData("Cleanser", "cleanser")]
    [InlineData("Mask", "mask")]
    public void AHalfDoneTreatmentCanBeLeft(string treatment, string tool)
    {
        if (treatment != "Cleanser")
            _game.Tap($"Column/{treatment}");
        _game.Wait(1);
        Use(tool, 0, WholeFace[..5]);
        Assert.True(Girl.Coat.At(WholeFace[3]) > 0.1f);
        _game.Tap("Column/Steam");
        _game.Wait(1);
        Assert.Equal(0, Girl.Coat.At(WholeFace[3]));
        Use("steam", 3.3f, SpaData.Nose);
        Assert.True(SceneObject.Find("Column/Pouch")!.Get<SpaCategoryButton>()!.InSelected);
        Assert.Empty(_game.Journal.Errors);
    }
}

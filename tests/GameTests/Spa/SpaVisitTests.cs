using SnowTown.Playing;
using SnowTown.Spa;
using SnowTown.Spa.Tools;

namespace GameTests.Spa;

public sealed class SpaVisitTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Spa" });

    public SpaVisitTests() => _game.Wait(2);

    public void Dispose() => _game.Dispose();

    static SpaCharacterControl Girl => SceneObject.FindFirst<SpaCharacterControl>()!;

    /// <summary>Slices lie on her face and in the tray, a strip on her nose: they go with the treatment.</summary>
    [Theory]
    [InlineData("Mask", "cucumber", 2)]
    [InlineData("Nosestrip", "strip", 1)]
    public void WhatLiesOnHerFaceGoesWithTheTreatment(string treatment, string tool, int count)
    {
        _game.Tap($"Column/{treatment}");
        _game.Wait(1);
        for (var i = 0; i < count; i++)
            _game.Use(tool, 0, SpaPlay.Chin);
        _game.Tap("Column/Steam");
        _game.Wait(1);
        Assert.Empty(SceneObject.FindAll<SpaPasteButton>());
        Assert.Empty(SceneObject.FindAll<StripRibbon>());
        Assert.Empty(SceneObject.FindAll<SpaTrayView>());
        Assert.True(Girl.IsEyeOpen);
        Assert.Equal(0, Girl.Life.Attention);
    }

    /// <summary>Also while the strip still flies to her nose, and while she rests below the slices.</summary>
    [Fact]
    public void AnotherTreatmentCanBeChosenAtAnyMoment()
    {
        _game.Tap("Column/Nosestrip");
        _game.Wait(1);
        _game.Drag("strip", "600,400", 0.2f);
        _game.Tap("Column/Steam");
        _game.Wait(1);
        Assert.NotNull(SceneObject.FindFirst<SpaCloudButton>());

        _game.Tap("Column/Mask");
        _game.Wait(1);
        _game.Use("cucumber", 0, SpaData.RightEye);
        _game.Use("cucumber", 0, SpaData.LeftEye);
        SceneObject.FindFirst<SpaPlateControl>()!.OnSpread();
        _game.Tap("Column/Steam");
        _game.Tap("Column/Mask");
        _game.Wait(2);
        Assert.Equal([false, false], SceneObject.FindAll<CucumberButton>().Select(slice => slice.IsReady));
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
        _game.Use(tool, 0, SpaPlay.WholeFace[..5]);
        Assert.True(Girl.Coat.At(SpaPlay.WholeFace[3]) > 0.1f);
        _game.Tap("Column/Steam");
        _game.Wait(1);
        Assert.Equal(0, Girl.Coat.At(SpaPlay.WholeFace[3]));
        _game.Use("steam", 3.3f, SpaData.Nose);
        Assert.True(SceneObject.Find("Column/Pouch")!.Get<SpaCategoryButton>()!.InSelected);
        _game.Tap("Column/Steam");
        _game.Wait(1);
        _game.Use("steam", 3.3f, SpaData.Nose);
        _game.Wait(9);   // all coins have arrived
        _game.Expect("text 13/100");   // it doesn't pay twice
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>The pink bottle is the prettiest, and the last one.</summary>
    [Fact]
    public void WhoBeginsWithThePerfumeIsLedToTheOtherTreatments()
    {
        _game.Tap("Column/Perfume");
        new HandFollower(_game).PlayUntil(() => IsShown("Mask"), seconds: 90);
    }

    static bool IsShown(string treatment) => SceneObject.Find($"Column/{treatment}")!.Get<SpaCategoryButton>()!.InSelected;

    /// <summary>Dots pop only once. Their wand is skipped, and who asks for it again is led on.</summary>
    [Fact]
    public void DotsThatAreGoneAreNoDeadEnd()
    {
        _game.Tap("Column/Pimple");
        _game.Wait(1);
        _game.Use("needle", 0, SpaData.m_PimplePos);
        _game.Use("swab", 0.8f, SpaData.m_PimplePos);
        _game.Tap("Column/Mask");
        _game.Wait(1);
        _game.Use("mask", 0.8f, SpaPlay.WholeFace);
        foreach (var place in new[] { SpaData.RightEye, SpaData.LeftEye, SpaPlay.Chin, SpaPlay.Chin })
            _game.Use("cucumber", 0, place);
        _game.Use("nozzle", 0.8f, SpaPlay.WholeFace);
        Assert.True(IsShown("Nosestrip"));
        _game.Tap("Column/Pimple");
        new HandFollower(_game).PlayUntil(() => IsShown("Cleanser"), seconds: 30);
    }
}

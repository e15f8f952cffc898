/*
 * Checks where a position tween stops, how often it reports its end, and how a panel with tweens
 * is shown and hidden. New builds the object that the tests move, from x = 0 to x = 1, so its x
 * tells how far it has come. The tests let game time pass with Wait and then read the place and
 * the callbacks.
 */
using SnowTown.Kit.Tweens;
using SnowTown.Playing;

namespace GameTests.Kit;

public sealed class TweenTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Workbench" });
    int _ends;

    public void Dispose() => _game.Dispose();

    LumoTweenPosition New(Action<LumoTweenPosition>? set = null)
    {
        var tween = new SceneObject("Moved").Add<LumoTweenPosition>(tween =>
        {
            tween.positionRange = new(Vector3.Zero, Vector3.UnitX);
            set?.Invoke(tween);
        });
        return tween;
    }

    void End() => _ends++;

    /// <summary>
    /// Turning back, three legs end at 1 and two at 0. Without turning, each leg starts from 0
    /// again, so two end at 1. A reset or a reversed run finishes at 0.
    /// </summary>
    [Theory]
    [InlineData("to and fro 3 legs", 1, 1)]
    [InlineData("to and fro 2 legs", 2, 0)]
    [InlineData("again and again 2 legs", 3, 1)]
    [InlineData("once", 4, 1)]
    [InlineData("once, reset", 5, 0)]
    [InlineData("once, reversed", 6, 0)]
    public void EndsOnceAndInItsPlace(string _, int kind, float place)
    {
        var tween = New(tween => tween.startAutomatically = false);
        Assert.True(kind switch
        {
            1 => tween.TweenLoop(false, 3, true, End),
            2 => tween.TweenLoop(false, 2, true, End),
            3 => tween.TweenLoop(false, 2, false, End),
            4 => tween.TweenOnce(false, endAction: End),
            5 => tween.TweenOnce(false, true, End),
            _ => tween.TweenOnce(true, endAction: End),
        });
        // This has to outlast the longest case, three legs; a second call of End would show up as
        // well.
        _game.Wait(1.2f);
        Assert.Equal((1, place), (_ends, tween.Transform.LocalPosition.X));
    }

    [Fact]
    public void LeftAloneItGoesToAndFroUntilItIsHidden()
    {
        var tween = New();
        var places = new List<float>();
        for (var i = 0; i < 8; i++)
        {
            _game.Wait(0.3f);
            places.Add(MathF.Round(tween.Transform.LocalPosition.X));
        }
        Assert.Contains(0, places);
        Assert.Contains(1, places);
        tween.Object.ActiveSelf = false;
        var rest = tween.Transform.LocalPosition;
        _game.Wait(1);
        Assert.Equal(rest, tween.Transform.LocalPosition);
    }

    [Fact]
    public void WhatIsHiddenHalfWayGoesBackAndOnlyTheLastCallerIsTold()
    {
        var tween = New();
        tween.Object.Add<LumoTweenColor>();   // has nothing to colour and isn't waited for
        var panel = tween.Object.Add<LumoTweenShowOrHide>();
        var told = "";
        panel.Show(() => told += "shown ");
        _game.Wait(0.15f);
        // Half way the panel counts as neither shown nor hidden.
        Assert.False(panel.IsShowed || panel.IsHided);
        panel.Hide(() => told += "hidden ");
        _game.Wait(0.5f);
        Assert.Equal(("hidden ", true, 0f), (told, panel.IsHided, tween.Transform.LocalPosition.X));
        panel.Hide(() => told += "still hidden");
        // The panel is hidden already, so the callback runs within the call, without any wait.
        Assert.Equal("hidden still hidden", told);
        panel.Show();
        _game.Wait(0.5f);
        Assert.Equal((true, 1f), (panel.IsShowed, tween.Transform.LocalPosition.X));
    }
}

/*
 * Paints the girl's hair with fingers and compares the pixels of her hair picture, her dye and the
 * angle she is turned to. The constructor uses the developer's key to get past the earlier steps
 * and opens the painting, so a test starts with the colours before it. Stroke picks a dye and
 * draws it down the hair; the other tests move their fingers themselves to see when she turns
 * instead.
 */
using GameTests.Kit.Hands;
using SnowTown.Characters.Looks;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;

namespace GameTests.HairSalon;

/// <summary>The steps are done; she paints.</summary>
public sealed class PaintedHairTests : IDisposable
{
    /// <summary>
    /// Places on the screen: one on her hair, the other next to her, where a finger can turn her.
    /// </summary>
    static readonly Vector2 Hair = new(385, 500), Beside = new(840, 560);

    readonly Player _game = Player.Start(new() { Scene = "HairSalon", IsDeveloper = true });

    public PaintedHairTests()
    {
        _game.Wait(2.5f);
        _game.Press(Key.A);
        _game.Wait(3);
        _game.Tap("HairColor");
        _game.Wait(2);
    }

    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    static LumoRoleEntity Girl => LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;
    /// <summary>
    /// ToArray copies the pixels, so an earlier value stays as it was while she paints on. Without
    /// a picture the list is empty.
    /// </summary>
    static Rgba[] Paint => Girl.Appearance.HairPicture?.Pixels().ToArray() ?? [];

    /// <summary>
    /// The dye's button must be in sight. The finger goes down in 30 small steps and leaves a line
    /// rather than single spots.
    /// </summary>
    void Stroke(int dye, Vector2 from)
    {
        _game.Tap($"hair_button_color_{dye:D3}");
        _game.Wait(1);
        new Finger(_game).Press(from).Move(0, -120, steps: 30).Release();
        _game.Wait(0.5f);
    }

    [Fact]
    public void ARainbowIsThereTomorrowUntilDyeIsPouredOverIt()
    {
        Stroke(11, Hair);
        Stroke(17, Hair + new Vector2(255, 0));
        var painted = Paint;
        // Only fully covered pixels count, as the soft edges would bring more colours by
        // themselves.
        Assert.True(painted.Where(pixel => pixel.A == 255).Distinct().Count() >= 2);

        _game.Restart();
        _game.Wait(2);
        Assert.Equal(painted, Paint);
        // Paint lies in the picture and is not a dye for the whole head, so the dye must still be
        // one that keeps the hue.
        Assert.False(Girl.Appearance.HairDye.replaceHue);

        // After a restart the steps have to be skipped again.
        _game.Press(Key.A);
        _game.Wait(3);
        _game.Tap("HairColorAuto");
        _game.Wait(2);
        _game.Tap("Hair salon_color_auto_003");   // the one that she painted with last
        _game.Wait(2);
        _game.Restart();
        _game.Wait(2);
        Assert.Equal(HairColorData.Instance.GetPaintData(17), Girl.Appearance.HairDye);
        // Poured dye wipes the painting out: no pixel may keep any cover, even after another
        // restart.
        Assert.DoesNotContain(Paint, pixel => pixel.A > 0);
    }

    /// <summary>She wears another style than at home.</summary>
    [Fact]
    public void TheNaturalColourIsHerOwnInEveryStyle()
    {
        // Scrolls the list, because the button for dye 1 is not in reach at first.
        _game.Drag("hair_button_color_017", "hair_button_color_006");   // further down
        _game.Wait(1);
        Stroke(1, Hair);
        var (own, painted) = (Girl.Appearance.NaturalHair!.Value.Color, Paint.First(pixel => pixel.A == 255));
        // The natural colour runs from 0 to 1 and the pixels from 0 to 255, hence the division.
        // The tolerance of 0.02 is about five steps of a pixel's channel.
        Assert.Equal(0, (new Vector3(own.R, own.G, own.B) - new Vector3(painted.R, painted.G, painted.B) / 255).Length(), 0.02f);
    }

    /// <summary>Her hair hangs behind neck and blouse: a finger on them can't reach it.</summary>
    [Fact]
    public void DyeDoesNotGoThroughHer()
    {
        _game.Tap("hair_button_color_011");
        _game.Wait(1);
        var (before, turned) = (Paint, Girl.Transform.Angles.Y);
        // The place is worked out from the neck's bounds, so it follows her pose. The finger then
        // sweeps 70 to the right across it.
        var neck = Camera.Main!.ToScreen(Girl.Body.GetRenderer(LumoRoleRendererID.body_neck)!.Bounds.Center);
        new Finger(_game).Press(new Vector2(neck.X - 30, neck.Y - 20)).Move(70, 0, steps: 30).Release();
        Assert.Equal(before, Paint);
        Assert.NotEqual(turned, Girl.Transform.Angles.Y, 5f);
    }

    /// <summary>Also when one of them leaves before the other.</summary>
    [Fact]
    public void TwoFingersOnHerHairTurnHerAndPaintNothing()
    {
        _game.Tap("hair_button_color_011");
        _game.Wait(1);
        var (before, turned) = (Paint, Girl.Transform.Angles.Y);
        var (one, other) = (new Finger(_game, 1).Press(Hair), new Finger(_game, 2).Press(Hair + new Vector2(80, 0)));
        // The fingers take turns in small steps, so that they seem to move together.
        for (var i = 0; i < 10; i++)
        {
            one.Move(4, 0, steps: 1);
            other.Move(4, 0, steps: 1);
        }
        Assert.NotEqual(turned, Girl.Transform.Angles.Y, 5f);
        other.Release();
        // The finger that stays behind moves over her hair and still must not begin to paint.
        one.Move(-40, -80).Release();
        Assert.Equal(before, Paint);

        _game.Press(Key.Escape);
        _game.Until("scene Map", 20);
        // Multi-touch is a setting for the whole game, so leaving the salon must switch it off.
        Assert.False(Pointers.MultiTouch);
    }

    [Fact]
    public void AFingerThatHoldsTheCombDoesNotTurnHer()
    {
        var turned = Girl.Transform.Angles.Y;
        // The comb is held before the second finger comes down beside her; that finger's way of 60
        // would otherwise turn her.
        var (comb, other) = (new Finger(_game, 1).Press("Comb").Move(200, 0), new Finger(_game, 2).Press(Beside));
        comb.Move(60, 0);
        other.Move(60, 0).Release();
        comb.Release();
        Assert.Equal(turned, Girl.Transform.Angles.Y, 0.01f);
    }
}

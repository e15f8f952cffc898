/*
 * Puts a mountain top with a pole, a flag and a sun into the top of a list's content. Build makes
 * the parts, Show sets flag and sun at rest, and Conquer moves them from what Show(false) leaves
 * to what Show(true) would set. OnFrame sways the flag throughout.
 */
using SnowTown.Look;
using SnowTown.Look.Painting;
using SnowTown.Rankings.Countries;

namespace SnowTown.Rankings.Lists;

/// <summary>
/// The mountain goes on above the first place. Whoever gets there sees her flag unroll and the sun come up behind it.
/// </summary>
sealed class Summit : SceneComponent
{
    public const float Height = 214;
    const float FlagWidth = 108, Rolled = 0.09f;
    const float UnrollSeconds = 0.5f, SunSeconds = 0.9f, SunBelow = 96;
    const float Wind = 2.4f, Flutter = 2.2f;   // radians a second, degrees

    SceneObject _flag = null!, _sun = null!;
    Picture _country = null!;

    public static Summit Build(SceneObject content, float x)
    {
        var place = content.Child("Summit");
        place.Area.Place(new(0.5f, 1), new(x, -Height / 2), new(RankList.Width, Height));
        var sun = place.Child("Sun").At(0, -SunBelow);
        Ui.Picture(sun, "Glow", Sprites.Halo, 190, 190).Color = Color.White.WithAlpha(0.7f);
        Ui.Picture(sun, "Disc", Sprites.ToFit("summit sun", Palette.Yellow, (canvas, size, color) =>
            canvas.Disc(size.X / 2, size.Y / 2, size.X / 2, Brush.Plain(color.Tint(0.25f))), 0), 128, 128);
        Ui.Picture(place, "Peak", Sprites.ToFit("summit", default, (canvas, size, _) => Peak(canvas, size), 2), 520, 120)
            .At(0, -Height / 2 + 44);
        Ui.Picture(place, "Pole", Sprites.Pill(Palette.Wood), 9, 128).At(0, 30);
        var flag = place.Child("Flag").At(3, 62);
        // Set half its width to the right of its parent, so that scaling the parent draws the flag
        // in towards the pole: rolled up, 0.09 of 108 leaves about 10.
        var country = Ui.Picture(flag, "Country", null, FlagWidth, FlagWidth * 2 / 3).At(FlagWidth / 2, 0);
        return place.Add<Summit>(summit => (summit._flag, summit._sun, summit._country) = (flag, sun, country));
    }

    /// <param name="isHers">She already stands on top: the flag waves.</param>
    public void Show(bool isHers)
    {
        _country.Sprite = Resources.Get<Sprite>($"New{CountryJsonData.Instance.GetRecordCountryIcon()}");
        _flag.Transform.LocalScale = new(isHers ? 1 : Rolled, 1, 1);
        // The 26 is also where Conquer ends; if the two differed, the sun would jump the next time
        // the list is shown.
        _sun.At(0, isHers ? 26 : -SunBelow);
        _sun.ActiveSelf = isHers;
    }

    public void Conquer()
    {
        _sun.ActiveSelf = true;
        Tween.Value(_sun, -SunBelow, 26, SunSeconds, y => _sun.At(0, y)).With(Ease.OutBack);
        Tween.Scale(_flag, Vector3.One, UnrollSeconds).With(Ease.OutBack);
    }

    /// <summary>
    /// One swing there and back takes 2π / 2.4, about 2.6 seconds. Only the angle is set, so the
    /// unrolling, which changes the scale, goes on undisturbed.
    /// </summary>
    protected override void OnFrame() => _flag.Transform.LocalAngles = new(0, 0, MathF.Sin(Clock.Now * Wind) * Flutter);

    static void Peak(SkiaSharp.SKCanvas canvas, Vector2 size)
    {
        canvas.Save();
        // The paths are drawn in a box of 100 by 100. Snow and stone share the slope from 50 8 to
        // 69 46, so a change to one path needs the same in the other.
        canvas.Scale(size.X / 100, size.Y / 100);
        canvas.Shape("M0 100C14 84 20 62 32 50C38 44 40 20 50 8C58 14 62 38 69 46C80 58 86 86 100 100Z",
            Brush.Plain(Palette.Stone));
        canvas.Shape("M24 60C30 54 40 22 50 8C58 14 62 38 69 46L74 53L66 60L61 52L55 70L48 54L41 68L35 56Z",
            Brush.Plain(Palette.White));
        canvas.Restore();
    }
}

/*
 * Shows a solid snowman inside the flat panel, holding up a waving flag. Add lays out heap,
 * snowman and banner, and BuildStage sets up a scene of its own, whose camera draws into the
 * texture of the snowman's picture. Show changes the flag and starts a hop, which OnFrame plays
 * from _hop; Throw sends the banner off to another parent.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Look.Painting;

namespace SnowTown.Rankings.Countries;

/// <summary>
/// A snowman who holds up the flag of the country in question. He hops for each new one; without any he hangs his head.
/// </summary>
public sealed class FlagBearer : SceneComponent
{
    const float Width = 320, Height = 330;
    const float FlagWidth = 252, FlagHeight = 168, StickAt = -114;
    const float HopHeight = 0.22f, HopSeconds = 0.32f;
    const float Sway = 2.5f, SwaySeconds = 2.6f, SadTilt = 9;   // degrees
    const float ThrowSeconds = 0.45f;

    static readonly Vector3 FarAway = new(3000, -400, 0);

    SceneObject _stage = null!;
    Transform _snowman = null!;
    SceneObject _banner = null!;
    WavingFlag _flag = null!;
    string _icon = "";
    /// <summary>
    /// How far the hop has come, from 0 to 1: 1 is rest, and setting it to 0 starts a new one.
    /// </summary>
    float _hop = 1;

    public static FlagBearer Add(SceneObject parent)
    {
        var bearer = parent.Child("FlagBearer").Sized(Width, 470);
        Ui.Picture(bearer, "Heap", Sprites.ToFit("snow heap", Palette.Snow, Heap, 0), 300, 62).At(4, -206);
        var banner = bearer.Child("Banner").Sized(10, 10).At(StickAt, -96);
        Ui.Picture(banner, "Stick", Sprites.ToFit("flagpole", Palette.Wood, Pole, 4), 12, 380).At(0, 120);
        var flag = WavingFlag.Add(banner, "Flag", FlagWidth, FlagHeight);
        flag.Object.At(FlagWidth / 2 + 4, 222);
        var picture = bearer.Child("Snowman").Sized(Width, Height).At(-11, -58).Add<LivePicture>(p => p.TakesTouches = false);
        picture.Transform.SiblingIndex = 1;   // he stands before his heap, the stick before him
        return bearer.Add<FlagBearer>(b =>
        {
            (b._banner, b._flag) = (banner, flag);
            picture.Texture = b.BuildStage();
        });
    }

    static void Heap(SKCanvas canvas, Vector2 size, SKColor color)
    {
        using var paint = Brush.Fade(color, Palette.SnowShade, 0, size.Y);
        canvas.DrawOval(size.X / 2, size.Y / 2, size.X / 2, size.Y / 2, paint);
    }

    /// <summary>With a golden knob.</summary>
    static void Pole(SKCanvas canvas, Vector2 size, SKColor color)
    {
        // Each edge is drawn before its filling, which then covers the inner half of the line and
        // leaves the outer half to be seen.
        canvas.Round(Brush.Whole(size), size.X / 2, Brush.Line(Palette.Plum, 5));
        canvas.Round(Brush.Whole(size), size.X / 2, Brush.Plain(color));
        canvas.Round(Brush.Box(size.X * 0.2f, 0, size.X * 0.25f, size.Y), size.X / 4, Brush.Plain(color.Tint(0.4f)));
        canvas.Disc(size.X / 2, size.X / 2, size.X * 0.85f, Brush.Line(Palette.Plum, 5));
        canvas.Disc(size.X / 2, size.X / 2, size.X * 0.85f, Brush.Plain(Palette.Yellow));
    }

    /// <summary>
    /// The stage stands thousands of units aside, and its camera reaches no further than 20, so he
    /// is drawn without anything that stands near the origin.
    /// </summary>
    Texture BuildStage()
    {
        _stage = new SceneObject("SnowmanStage");
        _stage.Transform.Position = FarAway;
        _snowman = Resources.Get<ObjectTemplate>("Props/Snowman")!.Create(_stage.Transform).Transform;
        var eye = _stage.Child("Eye");
        eye.Transform.LocalPosition = new(0, 1.5f, 7.4f);
        eye.Transform.LocalAngles = new(0, 180, 0);
        var light = eye.Add<Lighting>(PlaceLights.Room);
        (light.ShadowCenter, light.ShadowRadius, light.Enabled) = (FarAway + Vector3.UnitY, 3, false);
        // Twice the picture's size each way, 640 by 660, which leaves spare detail when the panel
        // is shown enlarged.
        var target = new RenderTexture((int)(Width * 2), (int)(Height * 2), samples: 4);
        eye.Add<Camera>(camera =>
        {
            (camera.FieldOfView, camera.Far, camera.Depth) = (27, 20, -10);
            (camera.Background, camera.Light, camera.Target) = (default, light, target);
        });
        return target;
    }

    /// <param name="icon">As in "Flags/us"; empty: no country.</param>
    public void Show(string icon)
    {
        // The same icon again starts no new hop.
        if (icon == _icon)
            return;
        _icon = icon;
        _flag.Show(icon);
        _hop = 0;
    }

    /// <summary>Up and away it flies, over everything.</summary>
    public void Throw(SceneObject sheet)
    {
        _hop = 0;
        // Comes before the tweens, as their goal is reckoned from the banner's position under its
        // new parent.
        _banner.Transform.SetParent(sheet.Transform);
        Tween.MoveArea(_banner, _banner.Area.Position + new Vector3(1000, 520, 0), ThrowSeconds).With(Ease.InSine).Unscaled();
        Tween.Turn(_banner, new(0, 0, -70), ThrowSeconds).Unscaled();
    }

    protected override void OnFrame()
    {
        // Counted in real time, so he moves on even while the game's own clock stands still.
        _hop = Math.Min(1, _hop + Clock.RealDelta / HopSeconds);
        // Half a wave: nothing at 0 and 1, the full 0.22 at 0.5. Without a country he stays on the
        // ground.
        var jump = _icon == "" ? 0 : MathF.Sin(_hop * MathF.PI);
        // A whole wave: at a _hop of 0.25 he is 0.94 high and 1.06 wide, at 0.75 the other way
        // round. At both ends it is 1, so the hop passes into rest without a jerk.
        var squash = 1 - 0.06f * MathF.Sin(_hop * MathF.Tau);
        var sway = MathF.Sin(Clock.RealNow * MathF.Tau / SwaySeconds) * Sway;
        _snowman.LocalPosition = new(0, jump * HopHeight, 0);
        _snowman.LocalScale = new(2 - squash, squash, 2 - squash);
        _snowman.LocalAngles = new(_icon == "" ? SadTilt : 0, 0, sway);
    }

    /// <summary>
    /// The stage was made without a parent, so it wouldn't go together with the bearer.
    /// </summary>
    protected override void OnDestroyed() => _stage.Destroy();
}

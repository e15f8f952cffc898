using SkiaSharp;
using SnowTown.Look.Painting;
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Arena;

/// <summary>
/// Twinkling stars and a large moon over the hill that is jumped at night. They go with the camera: nobody ever comes nearer.
/// </summary>
public sealed class NightSky : SceneComponent
{
    const int Count = 4000;
    const float Away = 1000;                        // metres: behind everything, and still in the camera's reach
    const float Smallest = 1.2f, Largest = 8;       // metres, so far away
    const float MoonSize = 47, HaloSize = 240;
    const float MoonAside = 2.2f, MoonHeight = 47;  // degrees
    const float Cut = 20, High = 0.6f;              // metres from one picture to the next; sine of how far a camera looks up
    const float TwinkleEvery = 0.1f;                // seconds
    const string MoonPicture = "jump/moon";
    const int MoonSide = 512;

    static readonly Color Warm = new(1, 0.93f, 0.78f), Cold = new(0.80f, 0.88f, 1), Halo = new(0.80f, 0.74f, 1, 0.30f);
    static readonly Vector3 Chest = new(0, 0.8f, 0);   // from her feet
    static readonly Vector3 UsualMoon = Towards(180 - MoonAside, MoonHeight);

    readonly Particle[] _stars = new Particle[Count];
    readonly (Color Color, float Phase, float Speed)[] _lights = new (Color, float, float)[Count];
    Particles _sky = null!, _moon = null!, _halo = null!;
    Vector3 _toMoon = UsualMoon;
    float _twinklesAt;

    public JumpControlBase Control { get; set; } = null!;
    public Transform Camera { get; set; } = null!;

    /// <summary>Whoever of them is there.</summary>
    public JumpRoleBase[] Jumpers { get; set; } = [];

    [Sprite(MoonPicture, MoonSide, MoonSide)]
    static void Moon(SKCanvas canvas)
    {
        const float middle = MoonSide / 2f;
        canvas.Disc(middle, middle, middle - 4, Brush.Fade(new(0xFF, 0xFB, 0xEA), new(0xFF, 0xE3, 0xB8), 40, MoonSide - 40));
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)
            [(-88, -76, 52), (60, -116, 30), (92, 20, 62), (-44, 72, 40), (36, 132, 28), (-140, 28, 24), (4, -28, 18)])
        {
            canvas.Disc(middle + x, middle + y, size, Brush.Plain(new(0xF2, 0xCF, 0xA4, 0x90)));
            canvas.Disc(middle + x + size * 0.10f, middle + y + size * 0.14f, size * 0.82f,
                Brush.Plain(new(0xFF, 0xEC, 0xC8, 0xA0)));
        }
    }

    protected override void OnWake()
    {
        var chance = new Chance(12);
        for (var i = 0; i < Count; i++)
        {
            var size = float.Lerp(Smallest, Largest, MathF.Pow(chance.Next(0f, 1f), 4));   // few are large
            _stars[i] = new(Away * (i % 2 == 0 ? Anywhere(chance) : InBand(chance)), size, 0, default);
            _lights[i] = (Color.Mix(Warm, Cold, chance.Next(0f, 1f)).WithAlpha(chance.Next(0.6f, 1f)), chance.Next(0f, MathF.Tau),
                chance.Next(0.6f, 2.4f));
        }
        (_sky, _halo, _moon) = (Add("Stars", new() { Glows = true }), Add("Halo", new() { Glows = true }),
            Add("Moon", new() { Picture = MoonPicture }));
    }

    static Vector3 Anywhere(Chance chance) =>
        Towards(chance.Next(0f, 360f), float.RadiansToDegrees(MathF.Asin(chance.Next(0.03f, 1f))));

    /// <summary>Most of them crowd on a way across the sky, behind whoever flies.</summary>
    static Vector3 InBand(Chance chance)
    {
        const float wide = 0.13f;
        var (middle, along) = (UsualMoon, Vector3.Normalize(Vector3.Cross(UsualMoon, new(0.25f, 1, 0))));
        var (sin, cos) = MathF.SinCos(chance.Next(-1.5f, 1.5f));
        var aside = Vector3.Cross(middle, along) * wide * (chance.Next(-1f, 1f) + chance.Next(-1f, 1f));
        return Vector3.Normalize(middle * cos + along * sin + aside);
    }

    Particles Add(string name, ParticleSettings settings) =>
        Object.Child(name).Add<Particles>(particles => particles.Settings = settings);

    /// <param name="aside">Degrees from the way down the hills, to her left.</param>
    /// <param name="up">Degrees above the horizon.</param>
    static Vector3 Towards(float aside, float up)
    {
        var ((x, z), (y, flat)) = (MathF.SinCos(float.DegreesToRadians(aside)), MathF.SinCos(float.DegreesToRadians(up)));
        return new(x * flat, y, z * flat);
    }

    protected override void OnLateFrame()
    {
        var isNight = Control.CurrHill?.HillType == HillType.Large;
        foreach (var part in Transform.Children)
            part.Object.ActiveSelf = isNight;
        if (!isNight)
        {
            _twinklesAt = 0;   // hidden stars are forgotten
            return;
        }
        if (Vector3.Distance(Camera.Position, Transform.Position) > Cut)
            PlaceMoon();
        Transform.Position = Camera.Position;
        if (Clock.Now >= _twinklesAt)
            Twinkle();
        _halo.Set([new(_toMoon * Away, HaloSize, 0, Halo)]);
        _moon.Set([new(_toMoon * Away * 0.99f, MoonSize, 0, Color.White)]);
    }

    void Twinkle()
    {
        _twinklesAt = Clock.Now + TwinkleEvery;
        for (var i = 0; i < Count; i++)
        {
            var (color, phase, speed) = _lights[i];
            _stars[i].Color = color.WithAlpha(color.A * (0.75f + 0.25f * MathF.Sin(phase + speed * Clock.Now)));
        }
        _sky.Set(_stars);
    }

    /// <summary>As in films: a camera that looks up to whoever flies there sees the moon behind her.</summary>
    void PlaceMoon()
    {
        if (Array.Find(Jumpers, jumper => jumper.Object.Active) is not { RoleStatus: RoleStatus.Flying } her)
            return;
        var way = Vector3.Normalize(her.Transform.Position + Chest - Camera.Position);
        if (way.Y > High)
            _toMoon = way;
    }
}

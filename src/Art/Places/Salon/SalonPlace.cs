/*
 * Builds the hair salon and writes it to the pack together with a tuft of hair and the tools.
 * Write gathers shell, far half, window, mirror, table, chair and plant in one Place, writes that,
 * and passes its Album on to WriteTuft and SalonTools. The album itself is written last, when the
 * models that were given it are done. AddBottle and AddChair are open to SalonBehindUs, which
 * furnishes the other side of the room with them.
 */
using SkiaSharp;
using SnowTown.Art.Places.Indoors;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Salon;

/// <summary>
/// The hair salon: a chair that turns, and a round mirror with lamps in which the other side of her is always seen.
/// </summary>
static class SalonPlace
{
    const float GlassX = 0.22f, GlassY = 1.34f, GlassZ = -1.05f, GlassRadius = 0.52f;
    /// <summary>
    /// Rug, chair and the Girl mark all use these, so they move together.
    /// </summary>
    const float SeatX = -0.05f, SeatZ = -0.45f;

    static readonly RoomShell Shell = new(6.2f, 3, -1.18f, 4)
    {
        Panels = Lilac,
        Paper = canvas => WallPaper.Paint(canvas, Lilac.Tint(0.42f), Lilac.Tint(0.32f), White.Fade(0.6f), WallPaper.Star, 0.85f),
        Floor = canvas =>
        {
            FloorPainter.Planks(canvas, WoodLight.Tint(0.3f));
            // Shell is still null while its own initialiser runs, which the ! hides from the
            // compiler; this painter must therefore not be called before the field is set.
            FloorPainter.Rug(canvas, Shell!, SeatX, SeatZ, 0.85f, Rose.Tint(0.3f), White, Pink.Tint(0.3f), Cream);
        },
    };

    public static void Write(PackWriter pack)
    {
        var place = new Place("Places/HairSalon") { Middle = new(0, 1.2f, 0), Reach = 4.5f };
        Shell.Build(place);
        SalonBehindUs.Add(place, Shell);
        RoomWindow.Build(place, -1.98f, 1.75f, Shell.Back, Mint.Tint(0.4f));
        AddMirror(place);
        AddTable(place.Add("Table").Mesh);
        AddChair(place.Add("Chair", SeatX, 0, SeatZ).Mesh, Rose);
        Plant.Add(place.Add("Plant").Mesh, 1.75f, -0.75f, 0.95f, Rose.Tint(0.2f), 12);
        place.Mark("Girl", SeatX, 0.19f, SeatZ, 24);
        place.Write(pack);
        WriteTuft(pack, place.Album);
        SalonTools.Write(pack, place.Album);
        place.Album.Write(pack);
    }

    /// <summary>
    /// A cheeky tuft that sticks out towards +z and up: four locks that can be cut off. The game gives it the colour of her hair.
    /// </summary>
    static void WriteTuft(PackWriter pack, Album album)
    {
        // OnTuft divides the circle by a fixed 5, so strands has to stay in step with it. The four
        // locks get the ways -1.5, -0.5, 0.5 and 1.5, and t runs from 0 to 1 in nine steps.
        const int locks = 4, strands = 5, steps = 10;
        var tuft = new Place("Places/HairTuft", album) { Reach = 0.2f };
        for (var i = 0; i < locks; i++)
        {
            var mesh = tuft.Add($"Piece{i + 1}").Mesh.With(White, Finish.Shiny);
            for (var strand = 0; strand < strands; strand++)
                mesh.Tube([.. Enumerable.Range(0, steps)
                    .Select(step => OnTuft(i - (locks - 1) / 2f, strand, step / (steps - 1f)))], 0.0075f, 8, 0.0006f);
        }
        tuft.Write(pack);
    }

    /// <summary>Locks come out of one spot, fan out and bow their tips; the strands of a lock meet there.</summary>
    static Vector3 OnTuft(float way, int strand, float t)
    {
        var (sin, cos) = MathF.SinCos(strand * MathF.Tau / 5);
        var apart = 0.0075f * (1 - t);
        // With way 1.5 the lock starts round x = 0.0105 and ends at 0.0645. The cubic term pulls
        // the tip down, more so for outer locks: at t = 1 the height is 0.012 for way 1.5 and
        // 0.026 for way 0.5.
        return new(way * (0.007f + 0.036f * t * t) + apart * sin,
            -0.037f + 0.100f * t - (0.030f + 0.014f * MathF.Abs(way)) * t * t * t + apart * cos,
            -0.030f + 0.085f * MathF.Sin(t * 1.5f));
    }

    /// <summary>Lamps all round, as in a theatre.</summary>
    static void AddMirror(Place place)
    {
        const int lamps = 14;
        var mirror = place.Add("TallMirror", GlassX, GlassY, GlassZ);
        mirror.Mesh.With(Yellow.Tint(0.1f), Finish.Shiny).Surface(40, 6, (u, v) =>
        {
            var ((sin, cos), (up, out1)) = (MathF.SinCos(u * MathF.Tau), MathF.SinCos(v * MathF.Tau));
            // Radius 0.51 to 0.58: it laps 0.01 over the rim of the glass, so no gap shows there.
            // The pink ring starts at 0.57 and laps this one in the same way.
            var radius = GlassRadius + 0.025f + 0.035f * out1;
            return new Vector3(radius * cos, radius * sin, 0.035f * up);
        }, wrap: true, facing: null);
        mirror.Mesh.With(Pink.Tint(0.25f), Finish.Satin).Surface(48, 10, (u, v) =>
        {
            var ((sin, cos), (up, out1)) = (MathF.SinCos(u * MathF.Tau), MathF.SinCos(v * MathF.Tau));
            var radius = GlassRadius + 0.145f + 0.095f * out1;
            return new Vector3(radius * cos, radius * sin, -0.012f + 0.030f * up);
        }, wrap: true, facing: null);
        mirror.Mesh.With(White, Finish.Silver).Surface(36, 2, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            return new Vector3(GlassRadius * v * cos, GlassRadius * v * sin, 0);
        }, facing: Vector3.UnitZ);
        for (var i = 0; i < lamps; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / lamps);
            var (x, y) = ((GlassRadius + 0.15f) * cos, (GlassRadius + 0.15f) * sin);
            mirror.Mesh.With(Lamplight.Tint(0.5f), new Finish(0.4f, 1)).Ball(x, y, 0.024f, 0.036f, 1, 14);
            mirror.Glow(x, y, 0.07f, 0.085f, Lamplight);
        }
        place.Mark("Mirror", GlassX, GlassY, GlassZ);
    }

    /// <summary>A narrow table below the mirror, and two boards beside it, with everything that foams and smells good.</summary>
    static void AddTable(SolidMesh mesh)
    {
        var wall = Shell.Back;
        mesh.With(White, Finish.Satin).Box(GlassX, 0.66f, wall + 0.14f, 2.1f, 0.07f, 0.28f, 0.03f);
        mesh.With(Lilac.Tint(0.15f), Finish.Satin).Box(GlassX, 0.28f, wall + 0.12f, 1.9f, 0.38f, 0.22f, 0.03f);
        foreach (var x in new[] { -0.52f, -0.28f, 0.02f, 0.30f, 0.55f })
            mesh.With(Yellow, Finish.Shiny).Ball(GlassX + x * 1.5f, 0.50f, wall + 0.24f, 0.022f, 1, 8);
        SKColor[] colors = [Mint, Pink, Yellow, Sky, Coral, Violet, Rose, Leaf];
        foreach (var (x, y, count) in new[] { (1.28f, 1.02f, 3), (1.28f, 1.42f, 3), (-0.78f, 1.06f, 2), (-0.78f, 1.48f, 2) })
        {
            mesh.With(WoodLight.Mix(WoodDark, 0.3f), Finish.Satin)
                .Box(x, y - 0.03f, wall + 0.13f, 0.16f * count + 0.08f, 0.03f, 0.2f, 0.012f);
            // Bottles lie evenly round x: three at -0.16, 0 and 0.16, two at -0.08 and 0.08. Steps
            // of 3 through eight colours keep neighbours different: y = 1.42 gives 14, so i = 0,
            // 1, 2 pick 6, 1 and 4, which are Rose, Pink and Coral.
            for (var i = 0; i < count; i++)
                AddBottle(mesh, x + (i - (count - 1) / 2f) * 0.16f, y, wall + 0.14f,
                    colors[(i * 3 + (int)(y * 10)) % colors.Length], 0.16f + 0.05f * ((i + count) % 2));
        }
    }

    public static void AddBottle(SolidMesh mesh, float x, float y, float z, SKColor color, float height)
    {
        // Heights below count from the foot of the bottle. They scale with height save the lowest
        // three points, so height must stay above about 0.05 or the profile folds back on itself.
        using var place = mesh.At(x, y, z);
        mesh.With(color, Finish.Shiny)
            .Lathe(14, (0.001f, 0), (0.045f, 0.004f), (0.050f, 0.03f), (0.048f, height * 0.62f), (0.020f, height * 0.76f),
            (0.018f, height * 0.80f));
        mesh.With(White, Finish.Shiny)
            .Lathe(12, (0.024f, height * 0.79f), (0.024f, height * 0.98f), (0.014f, height), (0.001f, height));
        // The label lies 0.0005 outside the widest part of the body, or it would sink into it.
        mesh.With(White.Mix(color, 0.2f)).Lathe(14, (0.0505f, height * 0.22f), (0.0505f, height * 0.45f));
    }

    /// <summary>Leather on a silver foot. Who sits there looks towards its +z.</summary>
    public static void AddChair(SolidMesh mesh, SKColor leather)
    {
        mesh.With(Mist, Finish.Shiny).Lathe(28, (0.001f, 0.05f), (0.09f, 0.045f), (0.26f, 0.02f), (0.28f, 0));
        mesh.Rod(new(0, 0.03f, 0), new(0, 0.60f, 0), 0.035f, 12);
        mesh.Tube([new(-0.13f, 0.47f, 0.10f), new(-0.13f, 0.47f, 0.32f), new(0.13f, 0.47f, 0.32f), new(0.13f, 0.47f, 0.10f)],
            0.012f, 8);
        mesh.With(leather, Finish.Shiny).Box(0, 0.60f, 0.01f, 0.40f, 0.11f, 0.40f, 0.05f, 4);
        mesh.Surface(24, 10, (u, v) =>
        {
            // This is 1 in the middle and 0 at both ends, so thickness and height of the back
            // close there; u = 0.1 gives 0.86. Max keeps a rounding slip from asking for the root
            // of a negative number, which is NaN.
            var end = MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(2 * u - 1, 6)));   // round at both sides
            var (sin, cos) = MathF.SinCos((u - 0.5f) * 2.7f);
            var (up, thick) = MathF.SinCos(v * MathF.Tau) is var (s, c) ? (s * end, c * end) : default;
            return new Vector3((0.215f + 0.022f * thick) * sin, 0.84f + 0.15f * up * (0.6f + 0.4f * cos),
                -(0.205f + 0.022f * thick) * cos + 0.02f);
        }, wrap: false, facing: null);
        // The arc ends 1.35 radians to each side, near x = 0.21 and z = -0.025; if the arc
        // changes, these studs must follow.
        foreach (var side in new[] { -1f, 1f })
            mesh.With(Yellow, Finish.Shiny).Ball(side * 0.212f, 0.84f, -0.025f, 0.022f, 1, 10);   // where the back ends
    }
}

/*
 * Assembles the room as one place and writes it together with its album. Write lets the shell
 * build walls and floor, then adds window, furniture and decoration, and sets the marks "Girl" and
 * "Mirror" before anything is stored. What belongs to the back wall is placed from Shell.Back and
 * moves along with it; plant and mirror have fixed positions.
 */
using SkiaSharp;
using SnowTown.Art.Places.Indoors;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look.Icons;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Room;

/// <summary>Her own room: an open wardrobe, a tall mirror, winter morning in the window.</summary>
static class RoomPlace
{
    static readonly SKColor Paper = Mint.Mix(Ice, 0.35f);

    static readonly RoomShell Shell = new(7.4f, 3.2f, -2.1f, 4.2f)
    {
        Paper = canvas => WallPaper.Paint(canvas, Paper.Tint(0.48f), Paper.Tint(0.38f), White.Fade(0.9f), WallPaper.Star, 0.85f),
        Floor = canvas =>
        {
            FloorPainter.Planks(canvas, WoodLight.Tint(0.35f));
            // Shell is still null while its own initializer runs. This only works because the
            // painter is called later, so never call it during construction.
            FloorPainter.Rug(canvas, Shell!, -0.45f, 0.95f, 1.15f, Pink.Tint(0.2f), White, Pink.Tint(0.5f), Cream);
        },
    };

    public static void Write(PackWriter pack)
    {
        var place = new Place("Places/Room") { Middle = new(0, 1.28f, 0.45f), Reach = 5.3f };
        Shell.Build(place);
        Shell.AddFrontWall(place, Paper.Tint(0.5f));
        RoomWindow.Build(place, 2.05f, 1.82f, Shell.Back, Yellow.Tint(0.45f));
        Wardrobe.Build(place.Add("Wardrobe", -1.95f, 0, Shell.Back + 0.45f, 8));
        Plant.Add(place.Add("Plant").Mesh, 1.45f, -1.45f, 0.85f, Coral.Tint(0.2f), 18);
        AddPainting(place.Add("Painting", 0.02f, 1.61f, Shell.Back + 0.03f));
        AddFairyLights(place.Add("FairyLights"));
        AddMirror(place, 0.74f, -1.25f, -16.5f);
        place.Mark("Girl", -0.42f, 0, 1.25f, 8);
        // Everything must be added before this; the album comes after the place whose pictures it
        // holds.
        place.Write(pack);
        place.Album.Write(pack);
    }

    /// <summary>The mountain she dreams of, in a pink frame.</summary>
    static void AddPainting(Thing painting)
    {
        // Painted from back to front, each shape covering those before it. The snow cap shares the
        // peak (78, 62) with the mountain and follows its slopes, so move both together.
        var picture = painting.Pictures.Draw("room painting", 208, 256, canvas =>
        {
            canvas.Clear(Pink.Tint(0.45f));
            using var paint = new SKPaint { IsAntialias = true };
            // Sets the colour of the shared paint, so whatever is drawn without Fill must set its
            // own first, as the sun does.
            void Fill(SKColor color, string shape)
            {
                using var path = SKPath.ParseSvgPathData(shape);
                paint.Color = color;
                canvas.DrawPath(path, paint);
            }
            paint.Color = Yellow.Tint(0.3f);
            canvas.DrawCircle(150, 66, 26, paint);
            Fill(Lilac, "M-30 256 L78 62 L190 256 Z");
            Fill(White, "M78 62 L120 136 L100 126 L84 150 L66 124 L40 132 Z");
            Fill(Lilac.Tint(0.4f), "M90 256 L176 130 L260 256 Z");
            Fill(White, "M0 206 Q70 176 130 204 T208 196 V256 H0 Z");
            IconSet.Draw(canvas, "skis", 104, 206, 84);
        });
        painting.Mesh.With(Pink, Finish.Shiny).Box(0, -0.33f, 0, 0.55f, 0.66f, 0.05f, 0.022f);
        // The frame's front is at 0.025; the picture lies 3 mm before it, so the two surfaces
        // don't flicker through each other.
        painting.Mesh.Picture(picture, 0, 0, 0.028f, 0.45f, 0.56f, 0.25f);
    }

    /// <summary>Two strings of small lamps along the back wall.</summary>
    static void AddFairyLights(Thing lights)
    {
        foreach (var (from, to) in new[] { (-3.6f, -0.2f), (-0.2f, 3.6f) })
        {
            // A parabola that is 2.62 high at both ends and sags by 0.16 to 2.46 at t = 0.5. The
            // strings meet at x = -0.2.
            Vector3 At(float t) => new(from + (to - from) * t, 2.62f - 0.64f * t * (1 - t), Shell.Back + 0.12f);
            lights.Mesh.With(Plum.Tint(0.35f)).Tube([.. Enumerable.Range(0, 13).Select(i => At(i / 12f))], 0.006f, 5);
            for (var i = 0; i < 14; i++)
            {
                // The half step keeps lamps off the ends, where two would coincide. Each hangs
                // 0.035 lower, so its top just touches the cord.
                var p = At((i + 0.5f) / 14) - new Vector3(0, 0.035f, 0);
                lights.Mesh.With(Lamplight.Tint(0.4f), new Finish(0.4f, 1)).Ball(p.X, p.Y, p.Z, 0.024f, 1.3f, 8);
                lights.Glow(p.X, p.Y, p.Z, 0.13f, Lamplight);
            }
        }
    }

    /// <summary>A tall mirror on feet; the mark lies in its glass and looks out of it.</summary>
    static void AddMirror(Place place, float x, float z, float turn)
    {
        // The frame's front is at 0.035, so the glass lies 2 mm before it.
        const float glass = 0.037f;
        var mesh = place.Add("TallMirror", x, 0, z, turn).Mesh;
        mesh.With(Yellow.Tint(0.1f), Finish.Shiny).Box(0, 0.10f, 0, 0.72f, 1.74f, 0.07f, 0.034f);
        mesh.With(White, Finish.Silver)
            .Surface(1, 1, (u, v) => new Vector3((u - 0.5f) * 0.58f, 0.17f + 1.6f * v, glass), facing: Vector3.UnitZ);
        foreach (var side in new[] { -1f, 1f })
            mesh.With(Yellow.Tint(0.1f), Finish.Shiny).Rod(new(side * 0.3f, 0.12f, 0), new(side * 0.34f, 0.01f, 0.2f), 0.022f, 8);
        // The mark belongs to the place and not to the turned mirror, so the glass's offset has to
        // be turned here, in radians.
        var ahead = SolidMesh.Around(turn * MathF.PI / 180, glass, 0);
        place.Mark("Mirror", x + ahead.X, 1, z + ahead.Z, turn);
    }
}

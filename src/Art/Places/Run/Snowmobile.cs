/*
 * Models the snowmobile and paints the picture for its belt. Make puts hull, steering and skis
 * into one mesh, and the belt into a second one with the ground material, so that its picture can
 * move while the rest keeps still. RunPlaces supplies the album with the picture from PaintBelt.
 * The front points to -z, and y = 0 is the ground.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Run;

/// <summary>
/// A snowmobile for a girl of 1.25: 1.9 long, the seat 0.52 high. Its belt has a picture of its own that the game moves.
/// </summary>
static class Snowmobile
{
    /// <summary>The belt's picture fits so many times around it.</summary>
    const int Repeats = 9;

    public static Place Make(Album album)
    {
        var place = new Place("Run/Snowmobile", album) { Middle = new(0, 0.4f, 0), Reach = 1.4f, LooksAhead = true };
        var body = place.Add("Body").Mesh;
        AddHull(body);
        AddSteering(body);
        foreach (var side in new[] { -1f, 1f })
            AddSki(body, side);
        // The belt is a thing of its own because it alone uses the album's ground picture.
        AddBelt(place.Add("target", material: Album.Ground).Mesh);
        return place;
    }

    /// <summary>
    /// One light bar on dark, repeated around the belt. The long side of the picture runs along the
    /// belt, so the bars lie across it; the dark on both sides of the bar meets at the seam.
    /// </summary>
    public static SKBitmap PaintBelt() => Modelling.Pictures.Draw(64, 8, canvas =>
    {
        canvas.Clear(Plum);
        using var paint = new SKPaint { Color = PlumSoft.Tint(0.25f) };
        canvas.DrawRect(4, 0, 30, 8, paint);
    });

    /// <summary>A plump nose that runs out under the seat.</summary>
    static void AddHull(SolidMesh mesh)
    {
        (float Z, float Wide, float Low, float High)[] ribs =
        [
            (-1.06f, 0, 0.36f, 0.36f), (-1.0f, 0.16f, 0.26f, 0.44f), (-0.8f, 0.30f, 0.22f, 0.52f), (-0.5f, 0.36f, 0.22f, 0.62f),
            (-0.2f, 0.34f, 0.26f, 0.58f), (0.2f, 0.25f, 0.30f, 0.47f), (0.7f, 0.23f, 0.32f, 0.46f), (0.86f, 0.2f, 0.34f, 0.44f),
            (0.88f, 0, 0.39f, 0.39f),
        ];
        // Skins the ribs from nose to tail. The first and the last have no width or height, which
        // closes the hull at both ends.
        mesh.With(Rose, Finish.Shiny).Surface(14, ribs.Length - 1, (u, v) =>
        {
            // Surface asks for as many rows as there are ribs, so v hits each one; rounding only
            // removes float errors.
            var rib = ribs[(int)MathF.Round(v * (ribs.Length - 1))];
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            // The power of 0.7 makes the flanks fuller than an ellipse: 0.5 becomes 0.62. It is
            // taken of the absolute value, as a negative one would give NaN, and the sign put back
            // after.
            return new Vector3(rib.Wide * MathF.Sign(sin) * MathF.Pow(Math.Abs(sin), 0.7f),
                (rib.Low + rib.High) / 2 + (rib.High - rib.Low) / 2 * cos, rib.Z);
        }, wrap: true);
        mesh.With(Violet, Finish.Satin).Box(0, 0.42f, 0.34f, 0.36f, 0.12f, 0.9f, 0.055f, 1);
        mesh.Box(0, 0.48f, 0.74f, 0.34f, 0.18f, 0.13f, 0.055f);
        mesh.With(White, Finish.Shiny).Tube([new(0, 0.53f, -0.97f), new(0, 0.59f, -0.78f), new(0, 0.645f, -0.5f)], 0.045f, 6);
        foreach (var side in new[] { -1f, 1f })
            mesh.With(Lamplight, Finish.Lit).Ball(side * 0.16f, 0.42f, -0.93f, 0.08f, 1, 8);
    }

    static void AddSteering(SolidMesh mesh)
    {
        // The windscreen is two thin skins 0.012 apart, one facing each way, so that it shows from
        // the front and from the seat.
        foreach (var side in new[] { 1f, -1f })
            mesh.With(Ice, new Finish(0.9f, 0.3f)).Surface(6, 3, (u, v) =>
            {
                // From -1 to 1 over the width; its square bends the sides back and down.
                var across = u * 2 - 1;
                return new Vector3(across * (0.3f - 0.08f * v), 0.56f + 0.26f * v - 0.05f * across * across,
                    -0.42f + 0.14f * v + 0.12f * across * across + side * 0.006f);
            }, facing: new(0, 0.3f * side, side));
        mesh.With(Plum, Finish.Satin).Tube([new(-0.32f, 0.74f, -0.04f), new(-0.12f, 0.71f, -0.16f), new(0.12f, 0.71f, -0.16f),
            new(0.32f, 0.74f, -0.04f)], 0.026f, 6);
        mesh.Rod(new(0, 0.5f, -0.22f), new(0, 0.72f, -0.16f), 0.035f, 6);
    }

    static void AddSki(SolidMesh mesh, float side)
    {
        var x = side * 0.34f;
        mesh.With(Yellow, Finish.Shiny)
            .Tube([new(x, 0.05f, -0.28f), new(x, 0.045f, -0.9f), new(x, 0.10f, -1.1f), new(x, 0.22f, -1.2f)], 0.055f, 6);
        // Two struts start apart on the ski and meet at one point inside the hull.
        foreach (var z in new[] { -0.5f, -0.68f })
            mesh.With(Plum).Rod(new(x, 0.07f, z), new(side * 0.2f, 0.3f, -0.6f), 0.03f, 5);
    }

    static void AddBelt(SolidMesh mesh)
    {
        // A flat loop around y = 0.15 and z = 0.3. It isn't wrapped, because start and end share a
        // place but need different picture coordinates, 0 and Repeats.
        mesh.With(White, new Finish(0.1f, 0, 0, 1)).Surface(26, 3, (u, v) =>
        {
            // The two outer rows are drawn in to 0.9 and stand 0.02 farther out, which bevels the
            // edges of the belt.
            var edge = v is 0 or 1 ? 0.9f : 1;
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            // The power of 0.6 flattens the loop above and below, so that more of it lies on the
            // snow; its lowest point is at 0.005.
            return new Vector3((v < 0.5f ? -1 : 1) * (v is 0 or 1 ? 0.17f : 0.15f),
                0.15f + 0.145f * edge * MathF.Sign(sin) * MathF.Pow(Math.Abs(sin), 0.6f), 0.3f + 0.58f * edge * cos);
        }, wrap: false, facing: null, withUv: true);
        // Stretches the picture to run 9 times around. Repeats has to be whole, or the bars would
        // break at the seam; across the belt one line of the picture is enough.
        mesh.MapUv(0, v => new(v.Uv.X * Repeats, 0.5f));
        // Dark discs close the sides: v goes from the centre to the rim, which stays inside the
        // belt.
        foreach (var side in new[] { -1f, 1f })
            mesh.With(Plum, new Finish(0.1f)).Surface(20, 1, (u, v) =>
                new Vector3(side * 0.165f, 0.15f + v * 0.13f * MathF.Sin(u * MathF.Tau),
                    0.3f + v * 0.52f * MathF.Cos(u * MathF.Tau)), facing: new(side, 0, 0));
    }
}

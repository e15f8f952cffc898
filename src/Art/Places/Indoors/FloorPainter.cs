/*
 * Draws floor textures on a square canvas that stands for a whole room. Planks fills it with rows
 * of boards, and Rug draws a round rug over what is already there, turning positions in metres
 * into pixels. Planks clears the canvas, so it has to come before Rug.
 */
using SkiaSharp;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Indoors;

/// <summary>Floors, 1024 x 1024 for the whole room.</summary>
static class FloorPainter
{
    const float Side = 1024;

    public static void Planks(SKCanvas canvas, SKColor wood, int rows = 12)
    {
        canvas.Clear(wood.Shade(0.24f));
        // A fixed seed gives the same boards each time. The order of the calls to chance matters
        // too: adding one changes the pattern after it.
        var chance = new Random(4);
        using var paint = new SKPaint { IsAntialias = true };
        var high = Side / rows;
        // Each row starts up to 299 pixels left of the canvas, which staggers the joints, and runs
        // on until it passes the right side.
        for (var row = 0; row < rows; row++)
            for (float x = -chance.Next(300); x < Side;)
            {
                var length = 260 + chance.Next(200);
                paint.Color = wood.Mix(wood.Shade(0.16f), chance.NextSingle());
                canvas.DrawRect(x + 1.2f, row * high + 1.2f, length - 2.4f, high - 2.4f, paint);
                paint.Color = wood.Shade(0.22f).Fade(0.35f);
                // Grain may run past the end of its board; the next board is at least 260 long and
                // is painted afterwards, so it covers the overhang.
                for (var grain = 0; grain < 4; grain++)
                    canvas.DrawRect(x + chance.Next(length), row * high + 8 + chance.NextSingle() * (high - 18),
                        60 + chance.Next(120), 1.6f, paint);
                x += length;
            }
    }

    /// <summary>A round rug at a place in metres.</summary>
    public static void Rug(SKCanvas canvas, RoomShell room, float x, float z, float radius, params SKColor[] rings)
    {
        // The back of the room is the top of the canvas and x = 0 its middle. The two scales
        // differ when the room is not square, so the rug looks oval here and round once stretched
        // over the floor.
        var depth = room.Front - room.Back;
        canvas.Save();
        canvas.Translate(Side * (x / room.Width + 0.5f), Side * (z - room.Back) / depth);
        canvas.Scale(Side / room.Width, Side / depth);
        using var paint = new SKPaint { IsAntialias = true };
        for (var i = 0; i < rings.Length; i++)
        {
            paint.Color = rings[i];
            // The rings shrink to 1, 0.86, 0.60 and 0.46 of the radius, painted from the outside
            // in. At least one colour is needed, as rings[0] is read below.
            canvas.DrawCircle(0, 0, radius * (1 - i * 0.14f - (i > 1 ? 0.12f : 0)), paint);
        }
        paint.Color = rings[0].Tint(0.65f);
        for (var i = 0; i < 24; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 24);
            canvas.DrawCircle(radius * 0.93f * cos, radius * 0.93f * sin, radius * 0.028f, paint);
        }
        canvas.Restore();
    }
}

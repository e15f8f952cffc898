/*
 * Extension methods that add windows, doors, chimneys, lights, awnings and signs to a house, plus
 * two helpers for points on a circle. Solid parts go into house.Mesh under its current placement,
 * so a caller can move or turn a part by opening a mesh scope round the call. Steam goes to
 * house.Puffs instead and applies that placement itself. Pictures for windows and signs are
 * requested by name from house.Pictures, with WindowPicture and SignPicture as the painters.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>What the houses of the town share. They look towards +z and stand on y = 0.</summary>
static class HouseParts
{
    /// <summary>A window with frame, warm light and a snowy sill, in the plane z.</summary>
    public static void AddWindow(this Thing house, float x, float y, float z, float width, float height, SKColor curtain,
        SKColor frame, bool sill = true)
    {
        var mesh = house.Mesh;
        // x and y are the middle of the window, while a box is placed by its lower edge, hence the
        // half height taken off. The extra 0.1 leaves an equal border below and above.
        mesh.With(frame).Box(x, y - height / 2 - 0.1f, z, width + 0.22f, height + 0.2f, 0.16f, 0);
        // The name holds the curtain colour, the one input the painting depends on, so two colours
        // get two names.
        mesh.Picture(house.Pictures.Draw($"window {curtain}", 150, 180, canvas => WindowPicture.Paint(canvas, curtain)), x, y,
            z + 0.09f, width, height, 0.72f);
        if (sill)
            mesh.With(Snow, Finish.Snow).Box(x, y - height / 2 - 0.16f, z + 0.14f, width + 0.4f, 0.17f, 0.3f, 0.08f);
    }

    public static void AddDoor(this Thing house, float x, float z, float width, float height, SKColor color, SKColor frame)
    {
        var mesh = house.Mesh;
        // The layers reach further forward one by one: the frame to z + 0.1, the leaf to z + 0.16
        // and the lit pane to z + 0.18. Reordering the offsets would bury one layer in another.
        mesh.With(frame).Box(x, 0, z, width + 0.35f, height + 0.2f, 0.2f, 0);
        mesh.With(color, Finish.Satin).Box(x, 0, z + 0.08f, width, height, 0.16f, 0.05f);
        mesh.With(Lamplight, Finish.Lit).Box(x, height * 0.55f, z + 0.15f, width * 0.62f, height * 0.3f, 0.06f, 0);
        mesh.With(Yellow, Finish.Shiny).Ball(x + width * 0.34f, height * 0.42f, z + 0.2f, 0.08f, 1, 6);
        mesh.With(StoneDark.Mix(Lilac, 0.4f)).Box(x, -0.1f, z + 0.55f, width + 0.8f, 0.22f, 1.0f, 0.06f);
    }

    public static void AddChimney(this Thing house, float x, float y, float z, SKColor color)
    {
        house.Mesh.With(color).Box(x, y, z, 0.8f, 1.7f, 0.8f, 0.08f);
        house.Mesh.With(color.Shade(0.2f)).Box(x, y + 1.6f, z, 1.0f, 0.25f, 1.0f, 0.06f);
        house.Mesh.With(Snow, Finish.Snow).Ball(x, y + 1.86f, z, 0.52f, 0.42f, 10);
        // Starts above the snow cap, whose top is at about y + 1.86 + 0.52 * 0.42 = y + 2.08.
        house.AddSteam(x, y + 2.3f, z, 7, 0.2f, 0.6f);
    }

    /// <summary>Puffs that rise, grow and fade.</summary>
    public static void AddSteam(this Thing house, float x, float y, float z, int puffs, float spread, float size)
    {
        // The seed comes from the place and the number of puffs, so the same call scatters its
        // puffs the same way on each build. The chimney at x = -2.4, z = 0.6 with 7 puffs gives
        // -64 + 7 = -57.
        var chance = new Random((int)(x * 31 + z * 17) + puffs);
        for (var i = 0; i < puffs; i++)
        {
            // Runs from 0 up to, but not reaching, 1, so the last puff is still faintly visible:
            // with 7 puffs it has rise 6/7 and opacity 0.42 / 7 = 0.06.
            var rise = i / (float)puffs;
            var place = new Vector3(x + (chance.NextSingle() - 0.5f) * spread + rise * size * 1.5f, y + rise * size * 5,
                z + (chance.NextSingle() - 0.5f) * spread);
            // Puffs are kept outside the mesh, so the mesh's current placement must be applied
            // here. A caller that wants steam over a moved part has to call this while its scope
            // is still open.
            house.Puffs.Add(new Puff(Vector3.Transform(place, house.Mesh.Place), size * (0.6f + rise),
                White.Fade(0.42f * (1 - rise)), false));
        }
    }

    /// <summary>Coloured bulbs on a sagging line.</summary>
    public static void AddLights(this Thing house, Vector3 from, Vector3 to, int bulbs, float sag = 0.5f)
    {
        SKColor[] colors = [Yellow, Pink, Sky, Mint, Coral];
        house.Mesh.With(Plum).Tube([.. Enumerable.Range(0, 7).Select(i => At(i / 6f))], 0.025f, 3);
        for (var i = 0; i < bulbs; i++)
        {
            // Bulbs sit in the middle of equal shares of the line: four bulbs fall at 0.125,
            // 0.375, 0.625 and 0.875. None lands on an end, where a neighbouring line may begin.
            var (p, color) = (At((i + 0.5f) / bulbs), colors[i % colors.Length]);
            house.Mesh.With(color.Tint(0.2f), Finish.Lit).Ball(p.X, p.Y - 0.1f, p.Z, 0.11f, 1.25f, 5);
            house.Glow(p.X, p.Y - 0.1f, p.Z, 0.42f, color, 0.35f);
        }

        // 4 * t * (1 - t) is 0 at both ends and 1 in the middle, so the line meets its two end
        // points exactly and sag is the drop at its centre.
        Vector3 At(float t) => Vector3.Lerp(from, to, t) - new Vector3(0, sag * 4 * t * (1 - t), 0);
    }

    /// <summary>Striped cloth over a shop window, with a scalloped edge.</summary>
    public static void AddAwning(this Thing house, float x, float y, float z, float width, float reach, SKColor color)
    {
        (float Y, float Z)[] profile =
        [
            (0, 0), (-0.22f, reach * 0.5f), (-0.55f, reach), (-0.85f, reach + 0.02f),
            (-0.84f, reach - 0.03f), (-0.5f, reach - 0.06f), (-0.15f, reach * 0.5f), (-0.06f, 0),
        ];
        // Setting the lowest bit makes the count odd, so both outer stripes get the main colour. A
        // width of 6.8 gives 12, raised to 13; 8.6 gives 15, which stays.
        var stripes = Math.Max(3, (int)(width / 0.55f) | 1);
        for (var i = 0; i < stripes; i++)
        {
            var (step, left) = (width / stripes, x - width / 2 + i * width / stripes);
            house.Mesh.With(i % 2 == 0 ? color : White).Surface(4, profile.Length - 1, (u, v) =>
            {
                // The surface has one row of points for each profile entry, so v is a multiple of
                // 1/7 and rounding turns it back into an index despite float error. The profile
                // runs out along the top and returns underneath, which gives the cloth its
                // thickness.
                var (dy, dz) = profile[(int)MathF.Round(v * (profile.Length - 1))];
                // The scallop touches just the two entries at the lip, -0.85 and -0.84. Its sine
                // is 0 at both sides of a stripe, so neighbouring stripes still join.
                return new Vector3(left + u * step, y + dy - (dy < -0.8f ? 0.16f * MathF.Sin(u * MathF.PI) : 0), z + dz);
            });
        }
    }

    /// <summary>A round sign board with an icon: every house says without words what happens inside.</summary>
    public static void AddSign(this Thing house, string icon, float x, float y, float z, float size, SKColor color)
    {
        var mesh = house.Mesh;
        // Stays open to the end of the method, so the board, picture and snow below share the
        // sign's centre as origin.
        using var place = mesh.At(x, y, z);
        mesh.With(color.Shade(0.12f), Finish.Satin)
            .Extrude([.. Enumerable.Range(0, 20).Select(i => size * 0.56f * Turned(i / 20f))], 0.24f, 0.06f);
        var picture = house.Pictures.Draw($"sign {icon}", 200, 200, canvas => SignPicture.Paint(canvas, icon, color));
        mesh.RoundPicture(picture, 0, 0, 0.13f, size * 0.5f, new Finish(0.2f, 0.25f));
        mesh.With(Snow, Finish.Snow);
        // Covers -0.15 to 0.15 of a turn, 54 degrees to each side of the top, so snow lies on the
        // upper rim and not down the sides.
        mesh.Tube([.. Enumerable.Range(0, 9).Select(i => new Vector3(size * 0.585f * Turned((i / 8f - 0.5f) * 0.3f), 0))], 0.13f,
            6, 0.09f);
    }

    /// <summary>A point on the unit circle; 0 is the top.</summary>
    public static Vector2 Turned(float turns) => new(MathF.Sin(turns * MathF.Tau), MathF.Cos(turns * MathF.Tau));

    /// <summary>Points of a ring in the xy plane.</summary>
    public static Vector3[] Ring(float x, float y, float z, float radius, int steps = 14) =>
        [.. Enumerable.Range(0, steps + 1).Select(i => new Vector3(new Vector2(x, y) + radius * Turned(i / (float)steps), z))];
}

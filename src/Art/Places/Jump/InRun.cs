/*
 * Models the in-run of one hill in the frame of its thing, where x = 0 is the middle of the track
 * and y = 0 the height of the table's end. Add builds track, sides and tower in turn, into one
 * mesh. Heights come from hill.OnTrack, so rails, boards, lamps, tower and bar follow the profile
 * of the hill they are given. With sets the colour for the shapes that come after it, so the order
 * of calls within a method matters.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Jump;

/// <summary>The tower with the bar, the track between its rails, and the table with the green band.</summary>
static class InRun
{
    const float HalfTrack = 1.75f, Rail = HalfTrack + 0.1f, Groove = 0.22f, RailHeight = 0.42f;
    const float BarAt = 1.05f, BarHeight = 0.74f;   // she leans on it

    public static void Add(Thing thing, JumpHill hill)
    {
        AddTrack(thing.Mesh, hill);
        AddSides(thing, hill);
        AddTower(thing, hill);
    }

    static void AddTrack(SolidMesh mesh, JumpHill hill)
    {
        var shape = hill.Shape;
        // The pale band lies inside the green one, so TrackColor has to test it first: z = 31.5 is
        // pale, z = 30 green.
        mesh.With(White, new Finish(Sparkle: 0.5f)).Paint = TrackColor;
        // Columns crowd around the grooves: those at 0.15 and 0.29 form the floor, those at 0.11
        // and 0.33 the upper edges.
        float[] across = [-Rail, -0.9f, -0.33f, -0.29f, -0.15f, -0.11f, 0, 0.11f, 0.15f, 0.29f, 0.33f, 0.9f, Rail];
        // Each bend and each limit of a colour gets a row 0.01 before and another 0.01 after it,
        // so the change takes 0.02 and doesn't smear across a wide row. The filter drops what lies
        // outside the track; both ends are then added once.
        float[] rows = [.. shape.Track.Select(p => p.X).Concat([24.4f, 25, 25.8f, 26.4f, 27.2f, 27.8f, 28.2f, 31, 32.4f, 35.2f])
            .SelectMany(z => new[] { z - 0.01f, z + 0.01f }).Concat(Enumerable.Range(1, 12).Select(i => hill.Top + i * 2f))
            .Where(z => z > hill.Top && z < shape.TableEndZ).Order().Prepend(hill.Top).Append(shape.TableEndZ)];
        mesh.Surface(across.Length - 1, rows.Length - 1, (u, v) =>
        {
            var (x, z) = (across[(int)MathF.Round(u * (across.Length - 1))], rows[(int)MathF.Round(v * (rows.Length - 1))]);
            return new Vector3(x, hill.OnTrack(z) - (MathF.Abs(MathF.Abs(x) - Groove) < 0.08f ? 0.03f : 0), z);
        }, facing: Vector3.UnitY);
    }

    /// <summary>Three stripes say "soon"; green says "now", and its pale heart is the best moment.</summary>
    static SkiaSharp.SKColor TrackColor(Vector3 p) => p.Z switch
    {
        > 31.0f and < 32.4f => Leaf.Mix(Mint, 0.4f).Tint(0.62f),
        > 28.2f and < 35.2f => Leaf.Mix(Mint, 0.4f).Tint(0.08f),
        > 24.4f and < 25.0f or > 25.8f and < 26.4f or > 27.2f and < 27.8f => Yellow,
        _ => MathF.Abs(MathF.Abs(p.X) - Groove) < 0.09f ? SnowShade.Mix(Sky, 0.45f) : White,
    };

    static void AddSides(Thing thing, JumpHill hill)
    {
        var (mesh, shape) = (thing.Mesh, hill.Shape);
        float[] rows = [.. Enumerable.Range(0, 27).Select(i => hill.Top + i / 26f * (shape.TableEndZ - hill.Top))];
        foreach (var side in new[] { -1f, 1f })
        {
            mesh.With(hill.Color, Finish.Satin)
                .Tube([.. rows.Select(z => new Vector3(side * Rail, hill.OnTrack(z) + RailHeight, z))], 0.13f, 6);
            foreach (var z in new[] { rows[0], rows[^1] })
                mesh.Ball(side * Rail, hill.OnTrack(z) + RailHeight, z, 0.18f, 1, 8);
            mesh.With(White, Finish.Painted).Surface(1, rows.Length - 1, (u, v) =>
            {
                var z = rows[(int)MathF.Round(v * (rows.Length - 1))];
                // The upper edge, 0.35 above the track, hides inside the rail's tube, which
                // reaches down to 0.29. The lower edge hangs 2.15 below the track.
                return new Vector3(side * Rail, hill.OnTrack(z) + 0.35f - u * 2.5f, z);
            }, facing: new(side, 0, 0));
            for (var (z, i) = (hill.Top + 2.6f, 0); z < shape.TableEndZ - 0.5f; z += 3.4f, i++)
            {
                var y = hill.OnTrack(z);
                mesh.With(i % 2 == 0 ? Sky : Blue).Surface(1, 4, (u, v) =>
                {
                    // Each row of the board asks for its own height, so the board bends with the
                    // track. Boards are 2.2 long and start 3.4 apart, which leaves gaps of 1.2.
                    var along = z + (v - 0.5f) * 2.2f;
                    return new Vector3(side * (Rail + 0.11f), hill.OnTrack(along) + 0.17f - u * 0.62f, along);
                }, facing: new(side, 0, 0));
                mesh.With(Lamplight, Finish.Lit).Ball(side * Rail, y + 0.66f, z, 0.12f, 1, 6);
                thing.Glow(side * Rail, y + 0.66f, z, 0.5f, Lamplight, 0.4f);
                // Stilts stand at i = 1, 4, 7 and so on, leaning outwards from the rail to a point
                // 7 below the track.
                if (i % 3 == 1)
                    mesh.With(hill.Color.Shade(0.15f), Finish.Satin)
                        .Rod(new(side * Rail, y - 0.5f, z), new(side * 2.6f, y - 7, z), 0.17f, 5);
            }
        }
        var end = shape.TableEndZ;
        mesh.With(Blue, Finish.Painted).Box(0, -1.9f, end - 0.15f, 2 * Rail + 0.2f, 1.85f, 0.3f, 0.08f);
        // Juts out 0.07 beyond the blue front, with its top 0.02 below the table's edge.
        mesh.With(hill.Color, Finish.Shiny).Box(0, -0.22f, end - 0.08f, 2 * Rail + 0.3f, 0.2f, 0.3f, 0.08f);
    }

    static void AddTower(Thing thing, JumpHill hill)
    {
        var (mesh, top) = (thing.Mesh, hill.Top);
        var y = hill.OnTrack(top);
        // The base is 3.8 deep around top - 1.9, so its front is flush with the start of the
        // track.
        mesh.With(White, Finish.Painted).Box(0, y - 13, top - 1.9f, 4.4f, 13.0f, 3.8f, 0);
        foreach (var side in new[] { -1f, 1f })
            foreach (var z in new[] { top - 0.2f, top - 3.6f })
                mesh.With(hill.Color, Finish.Satin).Box(side * 2.3f, y - 1, z, 0.35f, 4.6f, 0.35f, 0);
        mesh.With(Sky, Finish.Painted).Box(0, y, top - 3.7f, 4.4f, 3.2f, 0.2f, 0);
        mesh.With(hill.Color, Finish.Satin).Box(0, y + 3.5f, top - 1.9f, 5.6f, 0.35f, 4.6f, 0.12f);
        mesh.With(Snow, Finish.Snow).Box(0, y + 3.78f, top - 1.9f, 5.7f, 0.5f, 4.7f, 0.24f);
        mesh.With(Lamplight, Finish.Lit).Box(0, y + 3.3f, top - 1.9f, 3.4f, 0.2f, 0.3f, 0.05f);
        thing.Glow(0, y + 3.1f, top - 1.6f, 1.6f, Lamplight, 0.35f);
        AddBar(mesh.With(Yellow, Finish.Shiny), hill);
    }

    /// <summary>It stands on both rails.</summary>
    static void AddBar(SolidMesh mesh, JumpHill hill)
    {
        const float thick = 0.06f;
        var z = hill.Top + BarAt;
        var right = new Vector3(Rail, hill.OnTrack(z) + BarHeight, z);
        var left = right with { X = -Rail };
        mesh.Rod(left, right, thick, 8);
        foreach (var end in new[] { left, right })
        {
            // The post starts on the middle line of the rail, 0.32 below the bar.
            mesh.Rod(end with { Y = end.Y + RailHeight - BarHeight }, end, thick, 8);
            mesh.Ball(end.X, end.Y, end.Z, thick * 1.5f, 1, 8);
        }
    }
}

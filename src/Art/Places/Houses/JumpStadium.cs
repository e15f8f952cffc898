/*
 * Models a ski jump along the z axis, from a tower at the back down to flat ground at the front.
 * Way and Height define one centre line over t from 0 to 1, and the in-run, its rails and supports
 * and the landing slope sample it, so a change to the curve moves them together. The tower, the
 * sign and the stands have fixed coordinates and must be adjusted by hand if the line changes.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>The jump hill in toy size: tower, in-run, landing slope and stands.</summary>
static class JumpStadium
{
    /// <summary>Where the table ends, as a share of the whole way.</summary>
    const float Table = 0.42f;

    public static void Build(Thing house)
    {
        var mesh = house.Mesh;
        AddLandingSlope(mesh);
        AddInRun(mesh);
        AddTower(mesh);
        // Hangs just before the cabin, whose lit band ends at z = -13.4 + 1.84 = -11.56.
        house.AddSign("jump", 0, 16.85f, -11.55f, 2.1f, Rose);
        // Flipping the sign of both x and the angle makes the two stands mirror images across the
        // hill.
        foreach (var side in new[] { -1f, 1f })
            using (mesh.At(side * 7.2f, 0, 7, -side * 62))
                AddStand(mesh, (int)side);
    }

    static Vector3 Way(float t) => new(0, Height(t), -13 + 26 * t);

    /// <summary>
    /// The two branches do not meet at Table: the in-run comes down to about 7.74 there and the
    /// landing slope starts at 5.4, which forms the drop below the take-off. At t = 1 the second
    /// formula gives about -2.2, so the limit of 0 makes the run-out level.
    /// </summary>
    static float Height(float t) => t < Table
        ? 15f - 24f * t + 16f * t * t
        : Math.Max(0, 5.4f - 13.5f * (t - Table) + 3.5f * MathF.Sin((t - Table) * 5.2f) * (t - Table));

    static void AddLandingSlope(SolidMesh mesh)
    {
        mesh.With(Snow, Finish.Snow).Surface(8, 16, (u, v) =>
        {
            // v covers just the part of the way after the table, and across runs from -1 to 1 over
            // the width.
            var (p, across) = (Way(Table + v * (1 - Table)), u * 2 - 1);
            // The fourth power keeps the middle nearly flat and bends the edges down. At across =
            // 1 the height becomes p.Y - 0.15 - (p.Y + 1) = -1.15 wherever the slope is, so both
            // sides end below the ground.
            return new Vector3(across * (3.1f + v * 2.2f), p.Y - 0.15f - MathF.Pow(MathF.Abs(across), 4) * (p.Y + 1), p.Z);
        }, facing: Vector3.UnitY);
        // The plane z = -2.08 is where Way(Table) lies, and 6.2 is twice the slope's half width of
        // 3.1 at that end.
        mesh.Surface(8, 3, (u, v) => new Vector3((u - 0.5f) * 6.2f, v * 5.25f - 0.5f, -2.08f), facing: -Vector3.UnitZ);
    }

    static void AddInRun(SolidMesh mesh)
    {
        (float X, float Y)[] section = [(-1.2f, 0.5f), (-1.2f, -0.5f), (1.2f, -0.5f), (1.2f, 0.5f), (-1.2f, 0.5f)];
        mesh.With(Sky.Tint(0.3f), Finish.Satin).Surface(4, 12, (u, v) =>
        {
            var (x, y) = section[(int)MathF.Round(u * 4)];
            return Way(v * 0.43f) + new Vector3(x, y, 0);
        }, wrap: true);
        mesh.With(Snow, Finish.Snow).Surface(2, 12, (u, v) =>
            Way(v * 0.43f) + new Vector3((u - 0.5f) * 1.9f, 0.56f, 0), facing: Vector3.UnitY);
        foreach (var side in new[] { -1f, 1f })
        {
            mesh.With(Rose, Finish.Satin).Tube([.. Enumerable.Range(0, 9)
                .Select(i => Way(i / 8f * 0.43f) + new Vector3(side * 1.15f, 0.85f, 0))], 0.16f, 5);
            foreach (var t in new[] { 0.14f, 0.28f })
                mesh.With(White).Rod(new(side * 1.5f, -1, Way(t).Z), Way(t) + new Vector3(side * 0.9f, -0.4f, 0), 0.22f, 6);
        }
    }

    static void AddTower(SolidMesh mesh)
    {
        mesh.With(White).Box(0, -1, -13.6f, 2.6f, 17.5f, 2.6f, 0.3f);
        mesh.With(Rose, Finish.Satin).Box(0, 15.6f, -13.4f, 4.2f, 2.5f, 3.6f, 0.4f);
        mesh.With(Lamplight, Finish.Lit).Box(0, 16.5f, -13.4f, 4.28f, 0.8f, 3.68f, 0.1f);
        mesh.With(Snow, Finish.Snow).Box(0, 18.0f, -13.4f, 4.5f, 0.6f, 3.9f, 0.3f);
    }

    static void AddStand(SolidMesh mesh, int side)
    {
        for (var row = 0; row < 3; row++)
        {
            mesh.With(row % 2 == 0 ? Blue : Sky).Box(0, 0, -row * 1.1f, 7.5f, 0.7f + row * 0.75f, 1.1f, 0.06f);
            // The height and depth repeat those of the row's box, so the crowd stands on its top;
            // change them together. The last number differs for each row: -5 to -3 in one stand, 5
            // to 7 in the other.
            Crowd.Add(mesh, 0.7f + row * 0.75f, -row * 1.1f, 7, 9, row + side * 5);
        }
    }
}

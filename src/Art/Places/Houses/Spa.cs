/*
 * Builds a round house from turned shapes: base, wall, ten bays, a ribbed dome, then the door and
 * sign at the front and a pool to one side. AddBay places a column and usually a window by its
 * index, going round in steps of 36 degrees. AddPool takes the house and not just the mesh because
 * it also adds steam, and it must run inside the scope Build opens, which moves both the basin and
 * the puffs.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>A round bath house under a mint dome, with a steaming pool beside it.</summary>
static class Spa
{
    public static void Build(Thing house)
    {
        var mesh = house.Mesh;
        mesh.With(Stone.Mix(Lilac, 0.35f)).Lathe(24, (4.5f, -1.2f), (4.5f, 0.4f), (4.2f, 0.45f));
        mesh.With(White).Lathe(24, (3.9f, 0.3f), (3.9f, 3.4f), (4.2f, 3.5f), (4.25f, 3.75f), (3.9f, 3.8f));
        for (var i = 0; i < 10; i++)
            AddBay(house, i);
        AddDome(mesh);
        house.AddDoor(0, 3.9f, 1.4f, 2.4f, Mint.Shade(0.2f), White);
        house.AddSign("bath", 0, 4.35f, 4.35f, 2.3f, Mint.Shade(0.1f));
        using (mesh.At(6.9f, 0, 2.4f))
            AddPool(house);
    }

    /// <summary>A column and, except where the door is, a window.</summary>
    static void AddBay(Thing house, int i)
    {
        // Columns stand half a step, 18 degrees, past the window of the same index, so they fall
        // between windows. Bay 1 has its window at 36 degrees and its column at 54.
        var (sin, cos) = MathF.SinCos((i * 36 + 18) * MathF.PI / 180);
        using (house.Mesh.At(3.95f * sin, 0, 3.95f * cos))
            house.Mesh.With(Mint.Tint(0.2f), Finish.Satin).Lathe(8, (0.32f, 0.3f), (0.22f, 0.5f), (0.2f, 3.1f), (0.34f, 3.4f));
        // Bay 0 faces +z, where Build puts the door, so it gets its column but no window.
        if (i == 0)
            return;
        // Turns the frame about the house's centre, so each window can use the same local position
        // on the front.
        using (house.Mesh.At(0, 0, 0, i * 36))
            house.AddWindow(0, 2.0f, 3.86f, 1.1f, 1.6f, Mint, Mint.Tint(0.3f));
    }

    static void AddDome(SolidMesh mesh)
    {
        // With 24 steps round, cos(a * 12) alternates between 1 and -1 from one step to the next,
        // which makes twelve ribs. Changing one number without the other loses them.
        mesh.With(Mint.Shade(0.06f), Finish.Satin).Lathe(24, a => 1 + 0.025f * MathF.Cos(a * 12),
            (4.4f, 3.7f), (4.3f, 4.1f), (3.8f, 5.1f), (2.9f, 6.0f), (1.8f, 6.6f), (0.8f, 6.9f), (0.5f, 7.0f));
        mesh.With(Snow, Finish.Snow).Lathe(24, a => 1 + 0.09f * MathF.Cos(a * 6) + 0.04f * MathF.Sin(a * 4),
            (3.0f, 5.75f), (3.1f, 5.95f), (2.7f, 6.45f), (1.8f, 6.95f), (0.8f, 7.25f), (0.4f, 7.3f));
        mesh.With(Yellow, Finish.Shiny).Lathe(10, (0.4f, 7.1f), (0.25f, 7.5f), (0.42f, 7.8f), (0.2f, 8.2f), (0, 8.6f));
    }

    static void AddPool(Thing house)
    {
        var mesh = house.Mesh;
        mesh.With(StoneDark.Mix(Lilac, 0.5f))
            .Lathe(20, a => 1 + 0.03f * MathF.Sin(a * 9), (2.5f, -0.5f), (2.5f, 0.45f), (2.35f, 0.62f), (2.0f, 0.6f),
                (1.95f, 0.2f));
        mesh.With(Sky.Mix(Mint, 0.5f).Tint(0.15f), new Finish(0.9f, 0.25f)).Dish(20, (2.1f, 0.42f), (0, 0.43f));
        // The ten points span 3.6 radians, a little over half the rim, so part of the edge stays
        // free of snow.
        mesh.With(Snow, Finish.Snow).Tube([.. Enumerable.Range(0, 10)
            .Select(i => SolidMesh.Around(1.7f + i * 0.4f, 2.25f, 0.66f))], 0.28f, 6);
        house.AddSteam(0, 0.7f, 0, 10, 2.6f, 0.75f);
    }
}

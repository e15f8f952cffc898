/*
 * Models the coin, the magnet and the rocket that lie on the track to be collected. Each method
 * adds one model to the given mesh, around the origin; RunPlaces makes a place from each. Parts
 * overlap or stand out by a few hundredths, so that joints stay hidden and surfaces don't
 * coincide.
 */
using SnowTown.Art.Places.Houses;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Run;

/// <summary>What floats over the track; the origin is the middle.</summary>
static class Pickups
{
    /// <summary>
    /// A gold coin with a star on both sides, radius 0.47. A hundred may be in view, so 130 triangles are enough.
    /// </summary>
    public static void AddCoin(SolidMesh mesh)
    {
        // The coin is turned on a lathe around y; this tilt stands it up, so that its faces look
        // along z.
        using (mesh.Tilted(0, 0, 0, 90))
        {
            mesh.With(Amber, new Finish(1, 0.5f)).Lathe(12, (0.34f, -0.06f), (0.47f, -0.05f), (0.47f, 0.05f), (0.34f, 0.06f));
            foreach (var turn in new[] { 0, 180 })
                using (mesh.Tilted(0, 0, 0, turn))
                    mesh.With(Yellow, new Finish(1, 0.7f)).Dish(12, (0.36f, 0.05f), (0, 0.055f));
        }
        mesh.With(Amber, new Finish(1, 0.6f));
        // Eleven points around, alternating between radius 0.26 and 0.125, make five tips; v draws
        // them in to the centre. At z = 0.075 the star lies just before the face of the coin.
        foreach (var side in new[] { -1f, 1f })
            mesh.Surface(10, 1, (u, v) => new(v * ((int)MathF.Round(u * 10) % 2 == 0 ? 0.26f : 0.125f) * HouseParts.Turned(u),
                side * 0.075f), facing: new(0, 0, side));
    }

    /// <summary>
    /// A horseshoe with its open end down and white tips.
    /// </summary>
    public static void AddMagnet(SolidMesh mesh)
    {
        // Half a circle in nine points, from the left over the top to the right: i = 0 gives x =
        // -0.34, i = 4 the highest point at 0.44.
        Vector3[] bow = [.. Enumerable.Range(0, 9)
            .Select(i => new Vector3(0.34f * -MathF.Cos(i / 8f * MathF.PI), 0.08f + 0.36f * MathF.Sin(i / 8f * MathF.PI), 0))];
        mesh.With(Red, Finish.Shiny).Tube([new(-0.34f, -0.2f, 0), .. bow, new(0.34f, -0.2f, 0)], 0.15f, 8);
        // The tips begin 0.04 above the end of the red tube and are thicker, which hides the
        // joint.
        foreach (var side in new[] { -1f, 1f })
            mesh.With(White, Finish.Shiny).Tube([new(side * 0.34f, -0.16f, 0), new(side * 0.34f, -0.46f, 0)], 0.165f, 8);
    }

    /// <summary>A plump little rocket that climbs to the right.</summary>
    public static void AddRocket(SolidMesh mesh)
    {
        // Tilts all that follows until the method returns, so the parts below are modelled
        // upright.
        using var lean = mesh.Tilted(0, 0, 0, 0, -28);
        mesh.With(White, Finish.Shiny).Lathe(12, (0.14f, -0.42f), (0.24f, -0.3f), (0.27f, 0), (0.22f, 0.28f));
        mesh.With(Rose, Finish.Shiny).Lathe(12, (0.222f, 0.27f), (0.13f, 0.45f), (0, 0.6f));
        // Three fins, 120 degrees apart; their inner edge lies inside the body.
        for (var i = 0; i < 3; i++)
            using (mesh.At(0, 0, 0, i * 120 + 30))
                mesh.With(Rose, Finish.Shiny).Extrude([new(0.18f, -0.12f), new(0.48f, -0.44f), new(0.44f, -0.56f),
                    new(0.16f, -0.36f)], 0.08f, 0.02f);
        mesh.With(Sky, Finish.Shiny).Ball(0, 0.06f, 0.23f, 0.1f, 1, 8);
        mesh.With(Yellow, new Finish(0, 0.9f)).Lathe(8, (0, -0.75f), (0.12f, -0.52f), (0.1f, -0.42f));
    }
}

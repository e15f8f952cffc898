/*
 * Makes the mesh of a snowy bush from a lathed body, a cap of snow and six berries, with Swell
 * giving body and cap the same five lobes.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Winter;

/// <summary>A low, round bush under a cap of snow, with red berries; 1 high and 1.4 wide.</summary>
static class Bush
{
    const int Lobes = 5;

    public static SolidMesh Make()
    {
        var mesh = new SolidMesh();
        mesh.With(Pine).Paint = p => Pine.Shade(0.2f).Mix(Mint, 0.45f * Math.Clamp(p.Y, 0, 1));
        // Two columns for each lobe, one on its crest and one in the hollow, are the fewest that
        // show it.
        mesh.Lathe(Lobes * 2, Swell, (0.42f, -0.1f), (0.66f, 0.16f), (0.64f, 0.5f), (0.4f, 0.82f), (0, 0.9f));
        mesh.With(Snow, Finish.Snow).Surface(Lobes * 2, 3, (u, v) =>
        {
            var lobe = MathF.Cos(u * MathF.Tau * Lobes);
            // The snow ends higher on the crests, at about 0.71, than in the hollows, at about
            // 0.37, which gives it a wavy hem.
            var (sin, cos) = MathF.SinCos(v * (1.32f - 0.3f * lobe));
            return SolidMesh.Around(u * MathF.Tau, 0.66f * sin * Swell(u * MathF.Tau), 0.4f + 0.6f * cos);
        }, wrap: true, facing: Vector3.UnitY);
        mesh.With(Rose, Finish.Shiny);
        for (var i = 0; i < 6; i++)
        {
            // The heights repeat as 0.22, 0.44 and 0.33.
            var berry = SolidMesh.Around(i * MathF.Tau / 6 + 0.3f, 0.66f, 0.22f + i * 2 % 3 * 0.11f);
            using (mesh.At(berry.X, berry.Y, berry.Z))
                mesh.Lathe(4, (0, -0.07f), (0.07f, 0), (0, 0.07f));
        }
        return mesh;
    }

    static float Swell(float angle) => 1 + 0.12f * MathF.Cos(angle * Lobes);
}

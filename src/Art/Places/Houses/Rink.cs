/*
 * Builds a round rim, a rose band, an ice disc and three curved skate tracks, sized from the given
 * radius. The centre is the mesh's current origin, so the caller places the rink.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>An ice rink with a rose rim and the tracks of skates.</summary>
static class Rink
{
    public static void Build(SolidMesh mesh, float radius)
    {
        mesh.With(White, Finish.Satin).Lathe(32, (radius + 0.35f, -0.4f), (radius + 0.38f, 0.5f), (radius + 0.2f, 0.62f),
            (radius, 0.5f), (radius, 0.06f));
        mesh.With(Rose, Finish.Satin).Lathe(32, (radius + 0.42f, 0.12f), (radius + 0.44f, 0.3f), (radius + 0.3f, 0.32f));
        mesh.With(Ice, new Finish(1)).Paint = p => Ice.Tint(0.2f + 0.3f * Noise.At(p.X, p.Z));
        mesh.Dish(32, (radius + 0.1f, 0.1f), (radius * 0.66f, 0.11f), (radius * 0.33f, 0.11f), (0, 0.11f));
        mesh.With(White, Finish.Satin);
        foreach (var turn in new[] { 0f, 2.1f, 4.2f })
            mesh.Tube([.. Enumerable.Range(0, 16).Select(i => Track(i * 0.28f + turn, turn))], 0.03f, 3);

        // The distance swings between 0.36 and 0.70 of the radius, which keeps the tracks clear of
        // the rim. The height 0.105 is just under the ice at 0.11, so the 0.03 thick line shows as
        // a low ridge.
        Vector3 Track(float angle, float turn) =>
            SolidMesh.Around(angle, radius * (0.53f + 0.17f * MathF.Sin(angle * 2 + turn)), 0.105f);
    }
}

/*
 * Builds a default-sized Chalet in clinic colours and adds a round board with a cross, slightly
 * turned, above it.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>White and mint, with a red cross on a round board.</summary>
static class Clinic
{
    const float Arm = 0.36f, Reach = 1.05f;

    public static void Build(Thing house)
    {
        new Chalet(White, Mint.Shade(0.1f), Mint.Shade(0.12f), Mint, "cross", 7).Build(house);
        var mesh = house.Mesh;
        using var board = mesh.At(-2.2f, 7.4f, 0.8f, -8);
        // Only the disc is tipped to face forwards; the cross, drawn upright already, needs just
        // the outer placement, which lasts until the method ends.
        using (mesh.Tilted(0, 0, -0.15f, 90))
            mesh.With(White, Finish.Satin).Lathe(20, (1.5f, -0.15f), (1.6f, 0), (1.5f, 0.15f), (0, 0.16f));
        mesh.With(Red, Finish.Satin).Extrude(
        [
            new(-Arm, -Reach), new(Arm, -Reach), new(Arm, -Arm), new(Reach, -Arm), new(Reach, Arm), new(Arm, Arm),
            new(Arm, Reach), new(-Arm, Reach), new(-Arm, Arm), new(-Reach, Arm), new(-Reach, -Arm), new(-Arm, -Arm),
        ], 0.5f, 0.07f);
    }
}

/*
 * Builds a round tent from the ground up: a stone base, a ring of wall and roof stripes, snow, a
 * mirror ball on the peak, then door, sign and light strings. AddStripe makes one sector of wall
 * and roof together, and Build calls it once for each index so that the sectors close the circle.
 * Roof holds the outline from hem to peak that the stripes follow.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>A striped tent with a mirror ball on top.</summary>
static class PartyHall
{
    /// <summary>
    /// Must be even, or the first and last stripe would meet in the same colour.
    /// </summary>
    const int Stripes = 16;

    static readonly (float Radius, float Height)[] Roof = [(4.9f, 3.1f), (5.0f, 3.45f), (3.5f, 4.7f), (2.1f, 6.1f), (1.0f, 7.7f),
        (0.35f, 9.0f), (0, 9.2f)];

    public static void Build(Thing house)
    {
        var mesh = house.Mesh;
        mesh.With(Stone.Mix(Lilac, 0.35f)).Lathe(24, (5.0f, -1.2f), (5.0f, 0.4f), (4.6f, 0.45f));
        for (var i = 0; i < Stripes; i++)
            AddStripe(mesh, i);
        mesh.With(Snow, Finish.Snow).Lathe(24, a => 1 + 0.16f * MathF.Cos(a * 5) + 0.05f * MathF.Sin(a * 8),
            (2.2f, 6.15f), (2.15f, 6.4f), (1.3f, 7.5f), (0.7f, 8.6f), (0.3f, 9.2f));
        AddMirrorBall(house);
        house.AddDoor(0, 4.35f, 1.9f, 2.5f, Rose, Yellow);
        house.AddSign("party", 0, 4.7f, 4.9f, 2.4f, Violet);
        // Eight strings of 45 degrees each; one string ends where the next begins, which closes
        // the ring.
        for (var i = 0; i < 8; i++)
            house.AddLights(SolidMesh.Around(i * MathF.PI / 4, 5.05f, 3.3f),
                SolidMesh.Around((i + 1) * MathF.PI / 4, 5.05f, 3.3f), 4, 0.25f);
    }

    static void AddStripe(SolidMesh mesh, int i)
    {
        var isEven = i % 2 == 0;
        mesh.With(isEven ? Violet.Tint(0.15f) : Yellow.Tint(0.25f))
            .Surface(2, 2, (u, v) => At(u, 4.4f, 0.3f + v * 3.3f), facing: At(0.5f, 1, 0));
        mesh.With(isEven ? Rose : White, Finish.Satin).Surface(4, Roof.Length - 1, (u, v) =>
        {
            var (radius, height) = Roof[(int)MathF.Round(v * (Roof.Length - 1))];
            // The hem hangs up to 0.4 lower in the middle of a stripe and not at all at its edges,
            // so neighbours join. Just the first row, v = 0, is changed.
            return At(u, radius, height - (v == 0 ? 0.4f * MathF.Sin(u * MathF.PI) : 0));
        }, facing: At(0.5f, 1, 1));

        Vector3 At(float u, float radius, float height) => SolidMesh.Around((i + u) / Stripes * MathF.Tau, radius, height);
    }

    static void AddMirrorBall(Thing house)
    {
        // Colours the ball by cells 0.25 wide, alternating like a chessboard in three directions.
        // A negative odd sum leaves -1, which also counts as not even, so the pattern holds below
        // zero.
        house.Mesh.With(Lilac, new Finish(1, 0.2f)).Paint = p =>
            (Step(p.X) + Step(p.Y) + Step(p.Z)) % 2 == 0 ? White : Sky.Mix(Lilac, 0.5f);
        house.Mesh.Ball(0, 10.0f, 0, 1.05f, 1, 18);
        house.Glow(0, 10, 0, 3.2f, Pink, 0.4f);

        // Floor, unlike a plain cast, rounds down for negative values too; a cast would merge the
        // two cells next to 0 into one of double width.
        static int Step(float x) => (int)MathF.Floor(x * 4);
    }
}

using SnowTown.Art.Geometry;

namespace SnowTown.Art.Wardrobe.SkiSets;

/// <summary>A small flat thing with a soft rim. Its outline says how far it reaches in every direction; 0 is up.</summary>
sealed record Charm(Func<float, float> Reach)
{
    const int Steps = 36;
    const float Thick = 0.28f, Rim = 0.82f;   // of its radius

    public static readonly Charm
        Ball = new(_ => 0.8f),
        Star = new(a => 0.5f + 0.5f * Peaks(a, 5)),
        Flake = new(a => 0.45f + 0.55f * MathF.Pow(Peaks(a, 6), 1.6f)),
        Heart = new(a => 0.95f - 0.45f * MathF.Exp(-MathF.Pow(Wrapped(a) / 0.35f, 2)) + 0.12f
        * MathF.Exp(-MathF.Pow((MathF.Abs(Wrapped(a)) - MathF.PI) / 0.3f, 2))),
        Paw = new(a => MathF.Cos(a) > -0.2f ? 0.72f + 0.28f * MathF.Pow(MathF.Abs(MathF.Cos(a * 2.5f)), 0.6f) : 0.8f);

    /// <summary>1 at each of so many points, 0 between them.</summary>
    static float Peaks(float a, int count) => MathF.Abs(2 * (a * count / MathF.Tau - MathF.Floor(a * count / MathF.Tau)) - 1);

    static float Wrapped(float a) => a > MathF.PI ? a - MathF.Tau : a;

    /// <param name="right">As long as its radius, as <paramref name="up"/>.</param>
    public void AddTo(WorkMesh mesh, Vector3 middle, Vector3 right, Vector3 up)
    {
        var ahead = Vector3.Normalize(Vector3.Cross(right, up)) * (right.Length() * Thick);
        foreach (var face in new[] { 1, -1 })
        {
            var first = mesh.Add(new(middle + ahead * face, Vector3.Normalize(ahead) * face));
            for (var i = 0; i < Steps; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Steps);
                var out1 = (right * sin + up * cos) * Reach(i * MathF.Tau / Steps);
                mesh.Add(new(middle + out1 * Rim + ahead * face, Vector3.Normalize(ahead * (2 * face) + out1)));
                mesh.Add(new(middle + out1, Vector3.Normalize(out1)));
            }
            for (var i = 0; i < Steps; i++)
            {
                var (a, b) = (first + 1 + i * 2, first + 1 + (i + 1) % Steps * 2);
                // Seen from the front they run clockwise.
                if (face > 0)
                {
                    mesh.Triangle(first, b, a);
                    mesh.Quad(a, b, b + 1, a + 1);
                }
                else
                {
                    mesh.Triangle(first, a, b);
                    mesh.Quad(a, a + 1, b + 1, b);
                }
            }
        }
    }
}

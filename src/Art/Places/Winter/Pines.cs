using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Winter;

/// <summary>Round, snow-laden pines, about 5 high, in three grades: what is far away needs few triangles.</summary>
static class Pines
{
    readonly record struct Row(float Radius, float Height, float Wave);

    /// <summary>How many lobes a tier has, how many tiers, and the profiles of needles and snow.</summary>
    sealed record Grade(int Lobes, int Tiers, Row[] Needles, Row[] Snow, int Trunk);

    static readonly Row[] FineNeedles = [new(0.72f, 0.28f, 0.5f), new(1, 0, 1), new(0.92f, -0.06f, 1), new(0.2f, 0.1f, 0)];
    static readonly Row[] FineSnow = [new(0, 1, 0), new(0.16f, 0.93f, 0), new(0.46f, 0.58f, 0.3f), new(0.82f, 0.22f, 1.5f),
        new(0.7f, 0.16f, 1.2f)];
    static readonly Row[] FarNeedles = [new(0.72f, 0.3f, 0.5f), new(1, -0.03f, 1), new(0.2f, 0.05f, 0)];
    static readonly Row[] FarSnow = [new(0, 1, 0), new(0.46f, 0.58f, 0.3f), new(0.82f, 0.2f, 1.5f)];

    /// <summary>For the first rows; 500 triangles.</summary>
    public static SolidMesh Near() => Make(new Grade(6, 3, FineNeedles, FineSnow, 6));

    /// <summary>180 triangles.</summary>
    public static SolidMesh Middle() => Make(new Grade(4, 3, FarNeedles, FarSnow, 4));

    /// <summary>100 triangles.</summary>
    public static SolidMesh Far() => Make(new Grade(4, 2, FarNeedles, FarSnow, 3));

    /// <summary>The town's great tree, without its decoration.</summary>
    public static SolidMesh Festive() => Make(new Grade(9, 4, FineNeedles, FineSnow, 6));

    static SolidMesh Make(Grade grade)
    {
        var mesh = new SolidMesh().With(WoodDark);
        mesh.Lathe(grade.Trunk, (0.26f, -0.5f), (0.2f, 1));
        for (var tier = 0; tier < grade.Tiers; tier++)
        {
            var radius = Radius(grade, tier);
            mesh.With(Pine).Paint = p => new Vector2(p.X, p.Z)
                .Length() > radius * 0.9f ? Pine.Mix(Mint, 0.28f) : Pine.Shade(0.22f);
            Skirt(mesh, grade, tier, grade.Needles, 1);
            mesh.With(Snow, new Finish(Sparkle: 0.6f));
            Skirt(mesh, grade, tier, grade.Snow, -1);
        }
        return mesh;
    }

    static float Radius(Grade grade, int tier) => 1.55f * (1 - tier * 0.62f / grade.Tiers);

    /// <summary>Snow waves against the needles, so that green looks out between its lobes.</summary>
    static void Skirt(SolidMesh mesh, Grade grade, int tier, Row[] rows, int side)
    {
        var share = tier / (float)grade.Tiers;
        var (radius, foot, high, turn) = (Radius(grade, tier), 0.65f + 3.3f * share, 2.15f - share * 0.55f, tier * 0.55f);
        mesh.Surface(grade.Lobes * 2, rows.Length - 1, (u, v) =>
        {
            var row = rows[(int)MathF.Round(v * (rows.Length - 1))];
            var wave = side * row.Wave * MathF.Cos(u * MathF.Tau * grade.Lobes);
            return SolidMesh.Around(u * MathF.Tau + turn, row.Radius * radius * (1 + wave * 0.11f),
                foot + (row.Height - wave * 0.06f) * high);
        }, wrap: true);
    }
}

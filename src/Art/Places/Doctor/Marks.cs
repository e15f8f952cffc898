using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Doctor;

/// <summary>What a fall leaves on skin, and what goes over it. They lie round a limb along y and look towards +z.</summary>
static class Marks
{
    const float Limb = 0.034f;   // metres from its middle to the skin

    public static void AddPlaster(SolidMesh mesh)
    {
        AddPatch(mesh.With(Pink.Tint(0.1f), Finish.Satin), 0.030f, 0.0125f, 0.0012f);
        AddPatch(mesh.With(Pink.Tint(0.5f), Finish.Satin), 0.011f, 0.0115f, 0.0022f);
    }

    /// <summary>Bent round the limb, with round ends.</summary>
    static void AddPatch(SolidMesh mesh, float half, float height, float thick) => mesh.Surface(32, 5, (u, v) =>
    {
        var (sin, cos) = MathF.SinCos(u * MathF.Tau);
        var along = half * v * MathF.Sign(cos) * MathF.Pow(MathF.Abs(cos), 0.55f);
        return SolidMesh.Around(along / Limb, Limb + thick * MathF.Min(1, 6 * (1 - v)),
            height * v * MathF.Sign(sin) * MathF.Pow(MathF.Abs(sin), 0.55f));
    }, wrap: true, facing: Vector3.UnitZ);

    /// <summary>Pink, never red.</summary>
    public static void AddScrape(SolidMesh mesh, int lines)
    {
        var first = -(lines - 1) / 2f;
        for (var i = 0; i < lines; i++)
        {
            var (y, length) = ((first + i) * 0.011f, i % 2 == 0 ? 0.017f : 0.023f);
            mesh.With(Rose.Tint(0.15f), new Finish(0.3f, 0.2f)).Tube(
                [.. Enumerable.Range(0, 9).Select(k => (k - 4) / 4f)
                    .Select(t => SolidMesh.Around(t * length / Limb, Limb + 0.0005f, y + 0.004f * t))], 0.0021f, 8, 0.0013f);
        }
    }
}

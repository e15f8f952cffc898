using System.Runtime.CompilerServices;

namespace Kiln;

/// <summary>The bell of a worn skirt: half its width at the hem, and the heights of waist and hem.</summary>
readonly record struct SkirtForm(float Radius, float Top, float Hem)
{
    static readonly PerRun<ConditionalWeakTable<Mesh, object>> _measured = new(() => []);

    public bool IsWorn => Radius > 0;

    /// <summary>Where a bone of the ring hangs: the first in front, then over her left side.</summary>
    public static Vector3 Direction(int bone, int count)
    {
        var (x, z) = MathF.SinCos(bone * MathF.Tau / count);
        return new(-x, 0, z);
    }

    /// <summary>How wide it is a share of the way down from the waist, away from the body's middle.</summary>
    public float WidthAt(float down) => Radius * MathF.Pow(Math.Clamp(down, 0, 1), 0.8f);

    /// <summary>Read off the vertices that hang on skirt bones; other clothes give a radius of 0.</summary>
    public static SkirtForm Of(Mesh mesh) => (SkirtForm)_measured.Value.GetValue(mesh, static mesh => Measure(mesh));

    static SkirtForm Measure(Mesh mesh)
    {
        bool[] skirt = [.. mesh.Skin.Select(bone => bone.Name.StartsWith("Skirt ", StringComparison.Ordinal))];
        var (radius, top, hem) = (0f, float.MinValue, float.MaxValue);
        if (skirt.Contains(true))
            foreach (ref readonly var vertex in mesh.Figure.AsSpan())
                if (Hangs(vertex, skirt))
                {
                    radius = MathF.Max(radius, new Vector2(vertex.Place.X, vertex.Place.Z).Length());
                    (top, hem) = (MathF.Max(top, vertex.Place.Y), MathF.Min(hem, vertex.Place.Y));
                }
        return new(radius, top, hem);
    }

    static bool Hangs(in FigureVertex v, bool[] skirt) =>
        (v.Weight0 > 0 && skirt[v.Bone0]) || (v.Weight1 > 0 && skirt[v.Bone1]) || (v.Weight2 > 0 && skirt[v.Bone2])
            || (v.Weight3 > 0 && skirt[v.Bone3]);
}

using System.Text.Json;
using SnowTown.Art.Figures.Faces;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.Makeup;

/// <summary>
/// Outlines of the places where make-up belongs, as texture places of the skin: the game shows them to the player, and
/// asks whether a finger is inside.
/// </summary>
static class FaceAreas
{
    const int Points = 22;

    static readonly Dictionary<string, IEnumerable<Vector2>[]> All = new()
    {
        ["Mouth"] = [Round(FaceChart.Mouth + At(0, -0.010f), At(0.205f, 0.092f))],
        ["Eye"] = Both(FaceChart.Eye + At(0.015f, 0.030f), At(0.335f, 0.290f)),
        ["Cheek"] = Both(At(0.555f, -0.445f), At(0.235f, 0.165f)),
        ["UpperFace"] = [Along(30, t => At(0.86f * MathF.Cos(t * MathF.Tau), 0.06f + (MathF.Sin(t * MathF.Tau) > 0 ? 0.36f : 0.40f) * MathF.Sin(t * MathF.Tau))).SkipLast(1)],
        ["LowerFace"] = [Along(30, t => At(0.78f * MathF.Cos(t * MathF.Tau), -0.52f + (MathF.Sin(t * MathF.Tau) > 0 ? 0.17f : 0.33f) * MathF.Sin(t * MathF.Tau))).SkipLast(1)],
        ["Face"] = [Round(At(0, -0.25f), At(0.95f, 0.75f))],
    };

    static IEnumerable<Vector2> Round(Vector2 middle, Vector2 radius) =>
        Along(Points, t => middle + At(MathF.Cos(t * MathF.Tau), MathF.Sin(t * MathF.Tau)) * radius).SkipLast(1);

    static IEnumerable<Vector2>[] Both(Vector2 middle, Vector2 radius) => [Round(middle, radius), Round(middle * At(-1, 1), radius)];

    /// <summary>For each place its outlines, each as x, y, x, y ...</summary>
    public static TextFile Write() => new(JsonSerializer.SerializeToUtf8Bytes(All.ToDictionary(
        area => area.Key,
        area => area.Value.Select(outline => outline.Select(FaceChart.ToUv).SelectMany(uv => new[] { MathF.Round(uv.X, 4), MathF.Round(uv.Y, 4) })))));
}

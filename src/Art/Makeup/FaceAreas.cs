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

    static readonly IEnumerable<Vector2> UpperFace = Half(At(0, 0.06f), 0.86f, 0.36f, 0.40f),
        LowerFace = Half(At(0, -0.52f), 0.78f, 0.17f, 0.33f);

    static readonly Dictionary<string, IEnumerable<Vector2>[]> All = new()
    {
        ["Mouth"] = [Round(FaceChart.Mouth + At(0, -0.010f), At(0.205f, 0.092f))],
        ["Eye"] = Both(FaceChart.Eye + At(0.015f, 0.030f), At(0.335f, 0.290f)),
        ["Cheek"] = Both(At(0.555f, -0.445f), At(0.235f, 0.165f)),
        ["UpperFace"] = [UpperFace],
        ["LowerFace"] = [LowerFace],
        ["Face"] = [UpperFace, LowerFace],
    };

    static IEnumerable<Vector2> Round(Vector2 middle, Vector2 radius) =>
        Along(Points, t => middle + At(MathF.Cos(t * MathF.Tau), MathF.Sin(t * MathF.Tau)) * radius).SkipLast(1);

    /// <summary>Not as high above its middle line as below.</summary>
    static IEnumerable<Vector2> Half(Vector2 middle, float wide, float above, float below) => Along(30, t =>
    {
        var (s, c) = MathF.SinCos(t * MathF.Tau);
        return middle + At(wide * c, s * (s > 0 ? above : below));
    }).SkipLast(1);

    static IEnumerable<Vector2>[] Both(Vector2 middle, Vector2 radius) =>
        [Round(middle, radius), Round(middle * At(-1, 1), radius)];

    /// <summary>For each place its outlines, each as x, y, x, y ...</summary>
    public static TextFile Write() => new(JsonSerializer.SerializeToUtf8Bytes(All.ToDictionary(
        area => area.Key,
        area => area.Value.Select(outline =>
            outline.Select(FaceChart.ToUv).SelectMany(uv => new[] { MathF.Round(uv.X, 4), MathF.Round(uv.Y, 4) })))));
}

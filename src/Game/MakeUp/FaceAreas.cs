using SnowTown.Characters.Looks;
using SnowTown.Characters.Painting;
using SnowTown.Data;

namespace SnowTown.MakeUp;

/// <summary>Places of a face where something belongs.</summary>
public enum MakeupClearTag
{
    Mouth = 0,
    Cheek = 1,
    Eye = 2,
    face = 3,
}

/// <summary>One place of her face, wherever she turns it: one outline, or two for eyes and cheeks.</summary>
public sealed class FaceArea(PaintSurface skin, float[][] outlines)
{
    readonly Vector2[][] _outlines = Array.ConvertAll(outlines, numbers => Enumerable.Range(0, numbers.Length / 2)
        .Select(i => new Vector2(numbers[2 * i], numbers[2 * i + 1])).ToArray());

    SkinMark[][]? _marks;

    /// <summary>In the world.</summary>
    public IEnumerable<Vector3[]> Outlines =>
        (_marks ??= Array.ConvertAll(_outlines, outline => Array.ConvertAll(outline, skin.Mark)))
            .Select(marks => Array.ConvertAll(marks, skin.PlaceOf));

    /// <summary>The middles of its outlines, in the world.</summary>
    public IEnumerable<Vector3> Middles =>
        Outlines.Select(outline => outline.Aggregate(Vector3.Zero, (sum, point) => sum + point) / outline.Length);

    /// <summary>Whether a finger is on it.</summary>
    public bool IsBelow(Vector2 screen) =>
        skin.Below(screen) is { } hit && Array.Exists(_outlines, outline => IsInside(outline, hit.Uv));

    static bool IsInside(Vector2[] outline, Vector2 point)
    {
        var isInside = false;
        for (int i = 0, before = outline.Length - 1; i < outline.Length; before = i++)
        {
            var (a, b) = (outline[i], outline[before]);
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X)
                isInside = !isInside;
        }
        return isInside;
    }
}

/// <summary>Where each kind of make-up belongs.</summary>
public sealed class FaceAreas
{
    const int UpperPaintings = 4;   // the others lie on the lower half of the face

    readonly Dictionary<string, FaceArea> _all;

    public FaceAreas(PaintSurface skin) => _all =
        SavedJson.Read<Dictionary<string,
            float[][]>>(Resources.Get<TextFile>("makeup/areas")!.Text)!.ToDictionary(area =>
            area.Key, area => new FaceArea(skin, area.Value));

    public static MakeupClearTag TagOf(LumoMakeupCategory category) => category switch
    {
        LumoMakeupCategory.Eyelash or LumoMakeupCategory.Eyeline or LumoMakeupCategory.Eyeshadow => MakeupClearTag.Eye,
        LumoMakeupCategory.Lipgloss or LumoMakeupCategory.Lipstick => MakeupClearTag.Mouth,
        LumoMakeupCategory.Cheek => MakeupClearTag.Cheek,
        _ => MakeupClearTag.face,
    };

    public FaceArea this[MakeupClearTag tag] => _all[tag == MakeupClearTag.face ? "Face" : $"{tag}"];

    /// <param name="category">Of the make-up.</param>
    /// <param name="index">Of the piece; -1: of all.</param>
    public FaceArea Of(LumoMakeupCategory category, int index) =>
        category != LumoMakeupCategory.Painting || index < 0
            ? this[TagOf(category)]
            : _all[index < UpperPaintings ? "UpperFace" : "LowerFace"];
}

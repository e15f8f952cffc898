/*
 * Builds a hill's colliders from the lines of its HillShape, together with the start and the
 * window for the jump, and hands them all to one JumpHill. Everything hangs below a root that
 * stands at the given place, so the shape's numbers are used as local positions. In each line, X
 * is the way along the hill (z in the scene) and Y the height.
 */
using SnowTown.Look.Hills;

namespace SnowTown.SkiJump.Hills;

/// <summary>
/// Lays out what counts on a hill, unseen below the snow that the place shows: surfaces, the start, the end of the table.
/// </summary>
public static class HillBuilder
{
    const float HalfWidth = 12;          // of the surfaces
    const float AreaBegins = 27.5f, AreaHeight = 8;

    /// <summary>
    /// None and unknown values get the small hill, so a caller always has a shape.
    /// </summary>
    public static HillShape Shape(this HillType type) => type switch
    {
        HillType.Middle => HillShape.Middle,
        HillType.Large => HillShape.Large,
        _ => HillShape.Small,
    };

    /// <param name="type">Which of the three.</param>
    /// <param name="parent">Of the hill.</param>
    /// <param name="place">Of the table's end in height, of the track in x.</param>
    public static JumpHill Build(HillType type, Transform parent, Vector3 place)
    {
        var shape = type.Shape();
        var root = new SceneObject($"{type}Hill", parent);
        root.Transform.Position = place;
        JumpHillPart[] parts =
        [
            Part(root, HillPartType.Slide, shape.Track),
            Part(root, HillPartType.Fly, shape.Slope),
            Part(root, HillPartType.End, shape.RunOut),
        ];
        var start = root.Child("Start").Transform;
        start.LocalPosition = new(0, shape.HeightAt(shape.StartZ), shape.StartZ);
        return root.Add<JumpHill>(hill =>
            (hill._hillType, hill._startPoint, hill._parts, hill._areas) =
                (type, start, parts, [TakingOffArea(root, shape.TableEndZ)]));
    }

    static JumpHillPart Part(SceneObject hill, HillPartType type, Vector2[] line)
    {
        var part = hill.Child(type.ToString());
        // JumpHill.Below casts its ray against this layer alone; a part on another layer would not
        // be found as snow.
        part.Layer = JumpHill.SurfaceLayer;
        part.Add<MeshCollider>(collider => collider.Mesh = Ribbon(line));
        return part.Add<JumpHillPart>(p => (p._partType, p.ShouldCloseSurface) = (type, type == HillPartType.Slide));
    }

    static JumpHillTakingOffArea TakingOffArea(SceneObject hill, float end)
    {
        var area = hill.Child("TakingOff");
        // The box is centred between its two ends: with a table's end at 35.5 it stands at 31.5
        // and is 8 long. The end has to lie beyond AreaBegins, or the length is not positive.
        area.Transform.LocalPosition = new(0, 0, (AreaBegins + end) / 2);
        var box = area.Add<BoxCollider>(b => b.Size = new(HalfWidth, AreaHeight, end - AreaBegins));
        return area.Add<JumpHillTakingOffArea>(a => (a._areaType, a._mainArea) = (HillTriggerAreaType.TakingOff, box));
    }

    static Mesh Ribbon(Vector2[] line)
    {
        // Two corners for each point, left then right, so point i owns corners 2i and 2i + 1.
        var corners = line.SelectMany(point => (Vector3[])[new(-HalfWidth, point.Y, point.X), new(HalfWidth, point.Y, point.X)]);
        // Each pair of neighbouring points makes two triangles: the second pair gives 2, 4, 3 and
        // 3, 4, 5. They face up as long as the line runs towards greater z. An empty line throws
        // in Range.
        var mesh = new Mesh
        {
            Still = [.. corners.Select(place => new StillVertex { Place = place })],
            Indices = [.. Enumerable.Range(0, line.Length - 1)
            .SelectMany(i => (uint[])[0, 2, 1, 1, 2, 3], (i, corner) => corner + (uint)i * 2)],
        };
        return mesh;
    }
}

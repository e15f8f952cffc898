/*
 * Shows steam as an upright band that turns about its vertical axis towards a camera. AddSteam
 * makes and sizes a child object, has Curl add the mesh and material, then adds the component that
 * does the turning. The mesh is shared through _band, while each curl has its own material.
 */
namespace SnowTown.Kit.Effects;

/// <summary>Something warm: curls of steam rise from it and always turn their broad side to who looks.</summary>
public sealed class Steam : SceneComponent
{
    const int Rows = 30, Columns = 6;

    static readonly PerRun<Mesh> _band = new(Band);

    /// <summary>The camera that sees it.</summary>
    Camera? _seenBy;

    /// <summary>
    /// Chosen once: the first camera without a Target that has the steam within its Far distance.
    /// If none fits, or it goes later, OnFrame leaves the band as it stands and doesn't search
    /// again.
    /// </summary>
    protected override void OnStart() =>
        _seenBy = Camera.All.FirstOrDefault(camera =>
        Vector3.Distance(camera.Transform.Position, Transform.Position) < camera.Far && camera.Target == null);

    protected override void OnFrame()
    {
        if (!_seenBy.Exists())
            return;
        // Height is left out of the angle, so the band stays upright under a high camera. A camera
        // straight along +x gives Atan2(1, 0), a turn of 90 degrees.
        var way = _seenBy.Transform.Position - Transform.Position;
        Transform.Angles = new(0, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), 0);
    }

    internal static MeshRenderer Curl(SceneObject on, float strength) => on.Add<MeshRenderer>(curl =>
    {
        curl.Mesh = _band.Value;
        var material = new Material(Shader.Find("Steam")!) { CastsShadow = false };
        material.Set("_Strength", strength);
        material.Set("_Seed", Chance.Shared.Next(0f, MathF.Tau));
        curl.Materials.Add(material);
    });

    /// <summary>One unit wide and high, wider above; its front looks along +z.</summary>
    static Mesh Band()
    {
        var corners = new StillVertex[(Rows + 1) * (Columns + 1)];
        var indices = new List<uint>();
        for (var i = 0; i < corners.Length; i++)
        {
            // Counts along a row first: with 7 corners to a row, i = 9 is column 2 of row 1, so u
            // = 2/6 and v = 1/30. Dividing by Columns + 1 must stay a whole-number division.
            var (u, v) = (i % (Columns + 1) / (float)Columns, i / (Columns + 1) / (float)Rows);
            corners[i] = new()
            {
                Place = new((0.5f - u) * (0.6f + 0.6f * v), v, 0), Normal = PackedNormal.Pack(Vector3.UnitZ),
                Color = new(255, 255, 255, 255), Uv = new(u, v)
            };
            // Corners of the last column and the top row begin no cell; indices from there would
            // wrap into the next row or run past the array.
            if (u >= 1 || v >= 1)
                continue;
            var (a, above) = ((uint)i, (uint)(i + Columns + 1));
            indices.AddRange([a, above, a + 1, a + 1, above, above + 1]);
        }
        return new Mesh { Still = corners, Indices = [.. indices] };
    }
}

public static class Steaming
{
    public static Steam AddSteam(this SceneObject dish, Vector3 from, float width, float height, float strength)
    {
        var curl = dish.Child("Steam");
        (curl.Transform.LocalPosition, curl.Transform.LocalScale) = (from, new(width, height, 1));
        Steam.Curl(curl, strength);
        return curl.Add<Steam>();
    }
}

using SnowTown.Characters.Roles;

namespace GameTests.Characters;

/// <summary>What one misses of somebody who stands straight, as she is dressed and drawn now.</summary>
static class Holes
{
    const float Away = 1;   // metres from which one looks

    static readonly string[] Body = ["Head", "Neck", "Spine2", "Spine"],
        Limbs = ["UpperArm", "Forearm", "Hand", "Finger2", "Thigh", "Calf", "Foot", "Toe0"];

    /// <summary>Seen from the middle of her head. There one meets hair, or what covers it.</summary>
    static readonly (string Name, Vector3 Side)[] Scalp =
    [
        ("crown", new(0, 1, -0.1f)), ("left temple", new(-1, 0.9f, -0.2f)), ("right temple", new(1, 0.9f, -0.2f)),
        ("back of the head", new(0, 0.2f, -1)), ("nape", new(0, -0.3f, -1)),
    ];

    public static IEnumerable<string> In(LumoRoleEntity who)
    {
        Draw(who);
        var parts = who.Object.GetAll<SkinnedRenderer>(Search.Below).Where(part => part.Mesh is { IsFigure: true }).ToList();
        if (parts.Count == 0)
            return ["everybody"];
        var joints = parts[0].Mesh!.Skin.ToDictionary(bone => bone.Name, bone => -bone.ToBone.Translation);
        var head = joints["Bip001 Head"] + new Vector3(0, 0.12f, 0);
        Vector3[] sides = [Vector3.UnitZ, -Vector3.UnitZ];
        return Body.Concat(Limbs.SelectMany(limb => new[] { $"L {limb}", $"R {limb}" }))
            .Where(bone => Array.Exists(sides, side => Seen(parts, joints[$"Bip001 {bone}"], side) == null))
            .Concat(Scalp.Where(place => Seen(parts, head, place.Side) is null or Surface.Skin).Select(place => place.Name));
    }

    /// <summary>Only then is it known which places lie below her clothes and are left out.</summary>
    static void Draw(LumoRoleEntity who)
    {
        var eye = who.Object.Child("Eye").Add<Camera>(camera =>
            (camera.Enabled, camera.Far, camera.Target) = (false, Away, new RenderTexture(8, 8, 1)));
        eye.Render();
        eye.Object.DestroyNow();
    }

    /// <summary>What a look from that side to a place meets first.</summary>
    static Surface? Seen(List<SkinnedRenderer> parts, Vector3 place, Vector3 side)
    {
        var (nearest, surface) = (float.MaxValue, (Surface?)null);
        foreach (var part in parts)
        {
            var (mesh, corners) = (part.Mesh!, part.Mesh!.Indices);
            for (var i = 0; i < corners.Length; i += 3)
                if (Distance(place + side * Away, -side, mesh.Figure[corners[i]].Place, mesh.Figure[corners[i + 1]].Place,
                    mesh.Figure[corners[i + 2]].Place) is var distance && distance < nearest && !part.IsTriangleCovered(i))
                    (nearest, surface) = (distance, mesh.Looks[mesh.Figure[corners[i]].Part].Surface);
        }
        return surface;
    }

    /// <summary>To a triangle; without end when the look passes it.</summary>
    static float Distance(Vector3 eye, Vector3 look, Vector3 a, Vector3 b, Vector3 c)
    {
        var across = Vector3.Cross(look, c - a);
        var size = Vector3.Dot(b - a, across);
        var over = Vector3.Cross(eye - a, b - a);
        var (u, v) = (Vector3.Dot(eye - a, across) / size, Vector3.Dot(look, over) / size);
        return u >= 0 && v >= 0 && u + v <= 1 && Vector3.Dot(c - a, over) / size is > 0 and var distance
            ? distance
            : float.PositiveInfinity;
    }
}

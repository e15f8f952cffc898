using SnowTown.Characters.Roles;

namespace SnowTown.CoverShoot.Photos;

/// <summary>
/// Where and how she stood, and how she looked in one moment, down to the last strand of hair: so a photo can be taken again,
/// larger.
/// </summary>
sealed class HeldPose
{
    readonly List<(Transform Bone, Vector3 Place, Quaternion Turn, Vector3 Size)> _bones = [];
    readonly List<(SkinnedRenderer Renderer, float[] Shapes)> _face = [];

    public HeldPose(LumoRoleEntity girl)
    {
        Note(girl.Transform);
        foreach (var renderer in girl.Object.GetAll<SkinnedRenderer>(Search.Below))
            _face.Add((renderer, [.. Enumerable.Range(0, renderer.Mesh?.Shapes.Length ?? 0).Select(renderer.GetShape)]));
    }

    void Note(Transform bone)
    {
        _bones.Add((bone, bone.LocalPosition, bone.LocalRotation, bone.LocalScale));
        foreach (var child in bone.Children)
            Note(child);
    }

    /// <summary>She takes it until her clip moves her on.</summary>
    public void Strike()
    {
        foreach (var (bone, place, turn, size) in _bones)
            if (!bone.Object.IsDestroyed)
                (bone.LocalPosition, bone.LocalRotation, bone.LocalScale) = (place, turn, size);
        foreach (var (renderer, shapes) in _face)
            for (var i = 0; i < shapes.Length && !renderer.IsDestroyed; i++)
                renderer.SetShape(i, shapes[i]);
    }
}

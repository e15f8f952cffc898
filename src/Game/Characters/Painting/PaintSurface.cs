using SnowTown.Kit.Touch;

namespace SnowTown.Characters.Painting;

/// <summary>
/// The skin of a figure as a finger finds it: the hit tells both texture places for a <see cref="PaintKit"/>. It is posed
/// once, which takes 20 ms, and then rides on its bone, so that it lies below the finger however she moves. Her eyes count as
/// closed: who strokes over them paints the lids.
/// </summary>
public sealed class PaintSurface : MeshCollider
{
    /// <summary>The same one for all who ask, until it is destroyed. It belongs to the figure, so whoever made it removes it.</summary>
    public static PaintSurface Of(SkinnedRenderer skin)
    {
        var name = $"{skin.Object.Name}Surface";
        var bone = skin.Bones[skin.Mesh!.Figure[0].Bone0] ?? skin.Transform;
        if (bone.Find(name)?.Object.Get<PaintSurface>() is { IsDestroyed: false } known)
            return known;
        var surface = new SceneObject(name, skin.Transform).Add<PaintSurface>(s => s.Mesh = new());
        skin.BakeAsleep(surface.Mesh!);
        surface.Transform.SetParent(bone, Keep.World);
        return surface;
    }

    /// <summary>Null beside it.</summary>
    public RayHit? Below(Vector2 screen) => QWCollider.GetColliderHit(this, screen);
}

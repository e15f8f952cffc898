using SnowTown.Kit.Touch;

namespace SnowTown.Characters.Painting;

/// <summary>A point of a triangle.</summary>
public readonly record struct SkinMark(int Corner, float ShareB, float ShareC);

/// <summary>
/// The skin of a figure as a finger finds it: the hit tells both texture places for a <see cref="PaintKit"/>. It is posed
/// once, which takes 20 ms, and then rides on its bone, so that it lies below the finger however she moves.
/// </summary>
public sealed class PaintSurface : MeshCollider
{
    const int Around = 8;

    /// <summary>How far beside it a finger may be, in screen units: thin things are hard to hit.</summary>
    public float Reach { get; set; }

    /// <summary>
    /// The same one for all who ask, until it is destroyed. It belongs to the figure, so whoever made it removes it. With closed
    /// eyes who strokes over them paints the lids.
    /// </summary>
    public static PaintSurface Of(SkinnedRenderer skin, bool closedEyes = true)
    {
        var name = $"{skin.Object.Name}Surface";
        var bone = skin.Bones[skin.Mesh!.Figure[0].Bone0] ?? skin.Transform;
        if (bone.Find(name)?.Object.Get<PaintSurface>() is { IsDestroyed: false } known)
            return known;
        var surface = new SceneObject(name, skin.Transform).Add<PaintSurface>(s => s.Mesh = new());
        skin.BakeCalm(surface.Mesh!, closedEyes);
        surface.Transform.SetParent(bone, Keep.World);
        return surface;
    }

    /// <summary>A texture place of the first set as a mark on the skin; <c>PlaceOf</c> tells where it is in the world.</summary>
    public SkinMark Mark(Vector2 uv)
    {
        var (nearest, least) = (default(SkinMark), float.MaxValue);
        for (var i = 0; i < Mesh!.Indices.Length && least > 0; i += 3)
        {
            var (a, b, c) = (UvOf(i), UvOf(i + 1), UvOf(i + 2));
            var (toB, toC, to) = (b - a, c - a, uv - a);
            var area = toB.X * toC.Y - toB.Y * toC.X;
            if (MathF.Abs(area) < 1e-9f)
                continue;
            var (shareB, shareC) = ((to.X * toC.Y - to.Y * toC.X) / area, (toB.X * to.Y - toB.Y * to.X) / area);
            var outside = MathF.Max(0, MathF.Max(-MathF.Min(shareB, shareC), shareB + shareC - 1));
            if (outside < least)
                (nearest, least) = (new(i, shareB, shareC), outside);
        }
        return nearest;
    }

    public Vector3 PlaceOf(SkinMark mark)
    {
        var (a, b, c) = (PlaceOf(mark.Corner), PlaceOf(mark.Corner + 1), PlaceOf(mark.Corner + 2));
        return Transform.ToWorld(a + (b - a) * mark.ShareB + (c - a) * mark.ShareC);
    }

    Vector2 UvOf(int corner) => Mesh!.Figure[Mesh.Indices[corner]].Uv;
    Vector3 PlaceOf(int corner) => Mesh!.Figure[Mesh.Indices[corner]].Place;

    /// <summary>Null beside it.</summary>
    public RayHit? Below(Vector2 screen)
    {
        var hit = QWCollider.GetColliderHit(this, screen);
        for (var i = 0; i < Around && hit == null && Reach > 0; i++)
        {
            var (y, x) = MathF.SinCos(i * MathF.Tau / Around);
            hit = QWCollider.GetColliderHit(this, screen + new Vector2(x, y) * Reach);
        }
        return hit;
    }
}

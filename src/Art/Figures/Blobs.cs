using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures;

/// <summary>One soft volume that belongs to a bone: a tapering capsule or an ellipsoid.</summary>
readonly record struct Blob(
    int Bone, float Blend, Vector3 A, Vector3 B, float RadiusA, float RadiusB, Vector3 Radii, Quaternion Turn)
{
    public static Blob Limb(int bone, Vector3 a, Vector3 b, float ra, float rb, float blend = 0.03f) =>
        new(bone, blend, a, b, ra, rb, default, Quaternion.Identity);

    public static Blob Ellipsoid(int bone, Vector3 centre, Vector3 radii, float blend = 0.05f, Quaternion? turn = null) =>
        new(bone, blend, centre, centre, 0, 0, radii, turn is { } t ? Quaternion.Inverse(t) : Quaternion.Identity);

    public float Distance(Vector3 p)
    {
        if (Radii.X <= 0)
            return Sdf.Limb(p, A, B, RadiusA, RadiusB);
        var local = p - A;
        return Sdf.Ellipsoid(Turn.IsIdentity ? local : Vector3.Transform(local, Turn), Radii);
    }
}

/// <summary>
/// Smooth union of blobs; also knows which bones move a point. The volume is symmetric: only the blobs of the left
/// half are measured, so that the two legs never melt into each other.
/// </summary>
sealed class BlobField(IReadOnlyList<Blob> blobs)
{
    readonly Blob[] _blobs = [.. blobs];
    readonly Blob[] _left = [.. blobs.Where(b => b.A.X + b.B.X > -1e-4f)];

    public float Distance(Vector3 p)
    {
        var d = 1e3f;
        p.X = MathF.Sqrt(p.X * p.X + 1.6e-5f); // rounds the crease in the middle
        foreach (ref readonly var blob in _left.AsSpan())
        {
            var b = blob.Distance(p);
            d = d > 100 ? b : Sdf.SmoothMin(d, b, blob.Blend);
        }
        return d;
    }

    /// <summary>Skin weights: bones whose volumes are nearly as close as the closest one share the vertex.</summary>
    /// <param name="away">Lets a bone count as further away than it is, and so have less influence.</param>
    public void Weigh(ref WorkVertex v, float spread, Func<int, float>? away = null)
    {
        Span<float> nearest = stackalloc float[Skeleton.MaxBones];
        nearest.Fill(1e3f);
        var best = 1e3f;
        foreach (ref readonly var blob in _blobs.AsSpan())
        {
            var d = blob.Distance(v.Position);
            if (away is not null)
                d += away(blob.Bone);
            if (d < nearest[blob.Bone])
                nearest[blob.Bone] = d;
            if (d < best)
                best = d;
        }
        for (var i = 0; i < nearest.Length; i++)
        {
            var w = 1 - (nearest[i] - best) / spread;
            nearest[i] = w <= 0 ? 0 : w * w;
        }
        v.SetTopWeights(nearest);
    }
}

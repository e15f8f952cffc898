/*
 * Turns a texture place into a place and normal on her head. The constructor draws the mesh's
 * triangles into a grid by their texture coordinates, then grows skin into the holes. Lookups
 * blend the grid in the skin's own space, and the indexer brings the result into the world with
 * the transform of that moment. A zero normal marks a place without skin throughout, so callers
 * can ask Has first.
 */
using SnowTown.Characters.Painting;

namespace SnowTown.Spa.Cream;

/// <summary>Where on her head a texture place lies, and which way the skin looks there.</summary>
public sealed class FaceMap
{
    const int Size = 160;
    const float Beside = -0.02f;   // of a triangle: no gaps between neighbours
    const int EyeHeight = 14;      // half of an eye, which has no skin

    static readonly int[] Neighbours = [Size, -Size, 1, -1];

    readonly (Vector3 Place, Vector3 Normal)[] _all = new (Vector3, Vector3)[Size * Size];
    readonly Transform _skin;

    public FaceMap(PaintSurface surface)
    {
        _skin = surface.Transform;
        var mesh = surface.Mesh!;
        for (var i = 0; i + 2 < mesh.Indices.Length; i += 3)
            Add(mesh.Figure[mesh.Indices[i]], mesh.Figure[mesh.Indices[i + 1]], mesh.Figure[mesh.Indices[i + 2]]);
        // Each pass closes one place from every side, so 14 passes fill a gap 28 places high.
        for (var i = 0; i < EyeHeight; i++)
            CloseHoles();
    }

    /// <summary>Skin grows by one place into whatever has none.</summary>
    void CloseHoles()
    {
        // Read from a copy, or skin just grown would spread on within the same pass.
        var before = _all.ToArray();
        // The first and last rows are left out, as their neighbours would lie outside the array.
        for (var i = Size; i < _all.Length - Size; i++)
            if (before[i].Normal == default)
                foreach (var near in Neighbours)
                    if (before[i + near].Normal != default)
                        _all[i] = before[i + near];
    }

    void Add(in FigureVertex a, in FigureVertex b, in FigureVertex c)
    {
        var (min, max) = (Vector2.Min(a.Uv, Vector2.Min(b.Uv, c.Uv)) * Size, Vector2.Max(a.Uv, Vector2.Max(b.Uv, c.Uv)) * Size);
        var (ab, ac) = (b.Uv - a.Uv, c.Uv - a.Uv);
        var area = ab.X * ac.Y - ab.Y * ac.X;
        // A triangle without area in the texture covers nothing, and would divide by zero below.
        if (MathF.Abs(area) < 1e-9f)
            return;
        for (var y = Math.Max(0, (int)min.Y); y <= Math.Min(Size - 1, (int)max.Y + 1); y++)
            for (var x = Math.Max(0, (int)min.X); x <= Math.Min(Size - 1, (int)max.X + 1); x++)
            {
                var p = new Vector2(x + 0.5f, y + 0.5f) / Size - a.Uv;
                // Shares of b and c; a gets the rest. With ab = (1, 0), ac = (0, 1) and p = (0.25,
                // 0.5) they are 0.25 and 0.5, which leaves 0.25 for a. The sign of area cancels
                // out, so either winding works.
                var (toB, toC) = ((p.X * ac.Y - p.Y * ac.X) / area, (ab.X * p.Y - ab.Y * p.X) / area);
                if (toB < Beside || toC < Beside || toB + toC > 1 - Beside)
                    continue;
                var normal = PackedNormal.Unpack(a.Normal) * (1 - toB - toC) + PackedNormal.Unpack(b.Normal) * toB
                    + PackedNormal.Unpack(c.Normal) * toC;
                _all[y * Size + x] = (a.Place * (1 - toB - toC) + b.Place * toB + c.Place * toC, normal);
            }
    }

    public bool Has(Vector2 uv) => At(uv).Normal != default;

    /// <summary>In the world.</summary>
    public (Vector3 Place, Vector3 Normal) this[Vector2 uv]
    {
        get
        {
            var (place, normal) = At(uv);
            return (_skin.ToWorld(place), Vector3.Transform(normal, _skin.Rotation));
        }
    }

    /// <summary>Texture units in a metre of skin, across and up.</summary>
    public Vector2 Scale(Vector2 uv)
    {
        // Measured over 0.04 texture units: if the places there are 0.02 m apart, the scale is 2.
        // Where one of the four has no skin, a fixed scale stands in.
        const float d = 0.02f;
        var (right, up) = (new Vector2(d, 0), new Vector2(0, d));
        return Has(uv - right) && Has(uv + right) && Has(uv - up) && Has(uv + up)
            ? new(2 * d / Vector3.Distance(At(uv - right).Place, At(uv + right).Place),
            2 * d / Vector3.Distance(At(uv - up).Place, At(uv + up).Place))
            : new(2.4f, 2);
    }

    /// <summary>Between four known places, so that what slides doesn't jump.</summary>
    (Vector3 Place, Vector3 Normal) At(Vector2 uv)
    {
        // Grid values belong to the middles of their squares: 0.5 becomes 79.5, halfway between
        // columns 79 and 80.
        var at = uv * Size - new Vector2(0.5f);
        var (x, y) = ((int)MathF.Floor(at.X), (int)MathF.Floor(at.Y));
        var (place, normal, sum) = (Vector3.Zero, Vector3.Zero, 0f);
        for (var i = 0; i < 4; i++)
        {
            var (column, row) = (x + (i & 1), y + (i >> 1));
            if (column is < 0 or >= Size || row is < 0 or >= Size || _all[row * Size + column].Normal == default)
                continue;
            var known = _all[row * Size + column];
            // The small extra keeps sum above zero when the only known neighbour has no weight.
            var share = (1 - MathF.Abs(at.X - column)) * (1 - MathF.Abs(at.Y - row)) + 1e-4f;
            (place, normal, sum) = (place + known.Place * share, normal + known.Normal * share, sum + share);
        }
        return sum == 0 ? default : (place / sum, Vector3.Normalize(normal));
    }
}

namespace SnowTown.Art.Geometry;

/// <summary>A vertex as the makers handle it, in full precision; the content pack stores a packed form.</summary>
public struct WorkVertex
{
    public Vector3 Position;
    public Vector3 Normal;
    public Vector2 Uv;

    /// <summary>Baked ambient light, 0 (deep crease) to 1 (open).</summary>
    public float Light;
    public Vector4 Bones;
    public Vector4 Weights;

    /// <summary>Direction of the hair; zero for everything else.</summary>
    public Vector3 Strand;

    /// <summary>Second texture layout of the head (eye make-up).</summary>
    public Vector2 Uv2;

    /// <summary>Distance to the nearest edge of the cloth in metres; places the stitching.</summary>
    public float Edge;

    /// <summary>How much cloth (or skin) is bent here, 0 to 1: joints.</summary>
    public float Bend;

    public WorkVertex(Vector3 position, Vector3 normal, Vector2 uv = default)
    {
        Position = position;
        Normal = normal;
        Uv = uv;
        Light = 1;
        Edge = 1;
        Weights = new(1, 0, 0, 0);
    }

    public void BindTo(int bone)
    {
        Bones = new(bone, 0, 0, 0);
        Weights = new(1, 0, 0, 0);
    }

    /// <summary>0 = moved by one bone only, 1 = shared evenly by two.</summary>
    public readonly float Spread => 2 * (1 - MathF.Max(MathF.Max(Weights.X, Weights.Y), MathF.Max(Weights.Z, Weights.W)));

    public void SetTopWeights(Span<float> byBone)
    {
        var (bones, weights, sum) = (Vector4.Zero, Vector4.Zero, 0f);
        for (var k = 0; k < 4; k++)
        {
            var top = 0;
            for (var i = 1; i < byBone.Length; i++)
                if (byBone[i] > byBone[top])
                    top = i;
            if (byBone[top] <= 0)
                break;
            bones[k] = top;
            weights[k] = byBone[top];
            sum += byBone[top];
            byBone[top] = 0;
        }
        Bones = bones;
        Weights = sum > 0 ? weights / sum : new(1, 0, 0, 0);
    }

    /// <summary>Takes over a part of another's bones, so that cut edges move like the cloth around them.</summary>
    void Share(in WorkVertex other, float part)
    {
        Span<float> byBone = stackalloc float[byte.MaxValue + 1];
        for (var i = 0; i < 4; i++)
        {
            byBone[(int)Bones[i]] += Weights[i] * (1 - part);
            byBone[(int)other.Bones[i]] += other.Weights[i] * part;
        }
        SetTopWeights(byBone);
    }

    public static WorkVertex Lerp(in WorkVertex a, in WorkVertex b, float t)
    {
        var v = a;
        v.Share(b, t);
        v.Position = Vector3.Lerp(a.Position, b.Position, t);
        v.Normal = Vector3.Normalize(Vector3.Lerp(a.Normal, b.Normal, t));
        v.Uv = Vector2.Lerp(a.Uv, b.Uv, t);
        v.Light = a.Light + (b.Light - a.Light) * t;
        v.Edge = a.Edge + (b.Edge - a.Edge) * t;
        v.Bend = a.Bend + (b.Bend - a.Bend) * t;
        return v;
    }
}

/// <summary>How far every vertex and normal moves when a shape is fully on.</summary>
public sealed record WorkShape(string Name, Vector3[] Positions, Vector3[] Normals);

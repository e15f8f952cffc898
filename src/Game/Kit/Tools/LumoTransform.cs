/*
 * Moves, copies and turns transforms. The extension methods change single coordinates, in the
 * world or relative to the parent. LumoTransformInfo reads a pose from one transform and writes it
 * to the same or another one, and its IsLocal flag decides for both steps which space the numbers
 * belong to. The components turn their object a little each frame by speed times elapsed time;
 * QWRotate1 shares the turning step of QWRotate but chooses its axes differently, and adds the
 * floating.
 */
using static SnowTown.Kit.LumoLoad;

namespace SnowTown.Kit.Tools;

/// <summary>Changes one part of a place and keeps the rest.</summary>
public static class LumoTransformExtensions
{
    /// <summary>
    /// Writes a changed copy of the whole position back, so Y and Z keep the values just read.
    /// </summary>
    public static void Set_X(this Transform trans, float x) => trans.Position = trans.Position with { X = x };
    public static void Set_Y(this Transform trans, float y) => trans.Position = trans.Position with { Y = y };
    public static void Set_Z(this Transform trans, float z) => trans.Position = trans.Position with { Z = z };
    public static void SetLocal_X(this Transform trans, float x) => trans.LocalPosition = trans.LocalPosition with { X = x };
    public static void SetLocal_Y(this Transform trans, float y) => trans.LocalPosition = trans.LocalPosition with { Y = y };
    public static void SetLocal_Z(this Transform trans, float z) => trans.LocalPosition = trans.LocalPosition with { Z = z };
    public static void Add(this Transform trans, Vector3 way) => trans.Position += way;
    public static void Add_X(this Transform trans, float x) => trans.Add(new(x, 0, 0));
    public static void Add_Y(this Transform trans, float y) => trans.Add(new(0, y, 0));
    public static void Add_Z(this Transform trans, float z) => trans.Add(new(0, 0, z));
    /// <summary>
    /// Counts along the parent's axes, whereas Add counts along the world's.
    /// </summary>
    public static void AddLocal(this Transform trans, Vector3 way) => trans.LocalPosition += way;
    public static void AddLocal_X(this Transform trans, float x) => trans.AddLocal(new(x, 0, 0));
    public static void AddLocal_Y(this Transform trans, float y) => trans.AddLocal(new(0, y, 0));
    public static void AddLocal_Z(this Transform trans, float z) => trans.AddLocal(new(0, 0, z));

    /// <summary>At its parent's place, unturned, in its natural size.</summary>
    public static void SetZero(this Transform trans) => SetParent(trans.Object, trans.Parent);

    /// <summary>
    /// The target keeps its own layer; use SetSelfAndChildLayer to include it.
    /// </summary>
    public static void SetChildLayer(this Transform target, int layer)
    {
        foreach (var child in target.Children)
            child.SetSelfAndChildLayer(layer);
    }

    public static void SetSelfAndChildLayer(this Transform target, int layer) => target.Object.SetLayer(layer);
}

/// <summary>A pose that can be given back.</summary>
public sealed class LumoTransformInfo
{
    /// <summary>
    /// Holds a local pose of zero place, zero angles and scale one until it is filled, so applying
    /// it unfilled resets a transform within its parent.
    /// </summary>
    public LumoTransformInfo()
    {
    }

    public LumoTransformInfo(Transform trans, bool isLocal) => SetByTransform(trans, isLocal);

    public Vector3 Position { get; set; }
    public Vector3 EulerAngles { get; set; }
    public Vector3 Scale { get; set; } = Vector3.One;
    /// <summary>
    /// Says how the three values above are to be read; changing it alone gives the same numbers
    /// another meaning.
    /// </summary>
    public bool IsLocal { get; set; } = true;

    public void SetByTransform(Transform trans, bool isLocal)
    {
        IsLocal = isLocal;
        (Position, EulerAngles, Scale) = isLocal
            ? (trans.LocalPosition, trans.LocalAngles, trans.LocalScale)
            : (trans.Position, trans.Angles, trans.WorldScale);
    }

    public void ApplyToTransform(Transform trans)
    {
        // Only the local scale is written, so a world scale is converted by the ratio of local to
        // world. With local 2 under a parent of 3 the world scale is 6; a wanted 12 gives 12 * 2 /
        // 6 = 4, and 4 * 3 is 12 again.
        if (IsLocal)
            (trans.LocalPosition, trans.LocalAngles, trans.LocalScale) = (Position, EulerAngles, Scale);
        else
            (trans.Position, trans.Angles, trans.LocalScale) =
                (Position, EulerAngles, Scale * trans.LocalScale / trans.WorldScale);
    }

    /// <summary>
    /// With isLocal the target gets the same numbers within its own parent, which is another place
    /// in the world if the parents differ.
    /// </summary>
    public static void ApplyTransform(Transform fromTrans, Transform toTrans, bool isLocal) =>
        new LumoTransformInfo(fromTrans, isLocal).ApplyToTransform(toTrans);
}

/// <summary>Turns its object for ever.</summary>
public sealed class LumoTransformRotate : SceneComponent
{
    public enum AroundAxis
    {
        Non = 0,
        X = 1,
        Y = 2,
        Z = 3,
    }

    /// <summary>Degrees in a second.</summary>
    public float speed = 10;
    public AroundAxis axis = AroundAxis.Y;

    /// <summary>Round the world's axis, not the object's own.</summary>
    public bool relativeToWorld = true;

    protected override void OnFrame()
    {
        var around = axis switch
        {
            AroundAxis.X => Vector3.UnitX,
            AroundAxis.Y => Vector3.UnitY,
            AroundAxis.Z => Vector3.UnitZ,
            _ => Vector3.Zero,
        };
        // Non, or a value outside the enum, gives the zero vector, which is no axis to turn about,
        // so the object stays as it is.
        if (around != Vector3.Zero)
            Transform.Turn(around, speed * Clock.Delta, relativeToWorld);
    }
}

/// <summary>Turns its object round the chosen axes of its own.</summary>
public class QWRotate : SceneComponent
{
    /// <summary>Degrees in a second.</summary>
    public float speed = 2;
    public bool m_Rotate_X, m_Rotate_Y, m_Rotate_Z;

    protected override void OnFrame()
    {
        var isAll = m_Rotate_X && m_Rotate_Y && m_Rotate_Z;   // means z alone
        // X and Y together turn round both; adding Z to them switches both off.
        Turn(m_Rotate_X && !isAll, m_Rotate_Y && !isAll, m_Rotate_Z);
    }

    /// <summary>
    /// The turns follow one another as x, y, z, and since turns don't commute, another order would
    /// give another pose.
    /// </summary>
    protected void Turn(bool x, bool y, bool z)
    {
        var angle = speed * Clock.Delta;
        if (x)
            Transform.Turn(Vector3.UnitX, angle);
        if (y)
            Transform.Turn(Vector3.UnitY, angle);
        if (z)
            Transform.Turn(Vector3.UnitZ, angle);
    }
}

/// <summary>Turns round all the axes chosen, and floats up and down.</summary>
public sealed class QWRotate1 : QWRotate
{
    /// <summary>How high it floats.</summary>
    public float y_speed = 1;
    public bool isEnableMoveY = true;

    /// <summary>
    /// The resting height, read once at the start. While floating is on, the local height is set
    /// from it each frame, so a height set elsewhere is overwritten.
    /// </summary>
    float origin_y;

    protected override void OnStart() => origin_y = Transform.LocalPosition.Y;

    protected override void OnFrame()
    {
        // Calls Turn directly and not the base method, which would drop X and Y when all three are
        // chosen.
        Turn(m_Rotate_X, m_Rotate_Y, m_Rotate_Z);
        // The sine runs from -1 to 1, so y_speed is a distance and not a pace: with 1 and a
        // resting height of 5 the object moves between 4 and 6.
        if (isEnableMoveY)
            Transform.SetLocal_Y(origin_y + MathF.Sin(Clock.Now) * y_speed);
    }
}

namespace SnowTown.Kit.Tools;

/// <summary>When a material is drawn: by kind, and before or after the others of its kind.</summary>
public sealed record LumoRenderQueue(LumoRenderQueue.Kind Queue, int Offset = 0)
{
    public enum Kind
    {
        Background = 1000,
        Geometry = 2000,
        AlphaTest = 2450,
        GeometryLast = 2500,
        Transparent = 3000,
        Overlay = 4000,
    }

    public int Value => GetQueueValue(Queue) + Offset;

    /// <summary>The last of the solid things are drawn among them; only an offset puts them behind.</summary>
    public static int GetQueueValue(Kind queue) =>
        (int)(queue is Kind.Background or Kind.AlphaTest or Kind.Transparent or Kind.Overlay ? queue : Kind.Geometry);
}

/// <summary>Gives the object's material its place in the order of drawing.</summary>
public sealed class LumoRenderQueueSetter : SceneComponent
{
    public bool m_ExecuteOnStart = true;

    /// <summary>Without it: the object's own.</summary>
    public Material? m_TargetMaterial;

    public LumoRenderQueue TargetQueue { get; private set; } = new(LumoRenderQueue.Kind.Transparent);

    protected override void OnStart()
    {
        if (m_ExecuteOnStart)
            Execute();
    }

    public void Execute()
    {
        m_TargetMaterial ??= Object.Get<Renderer>()?.Own();
        if (m_TargetMaterial.Exists())
            m_TargetMaterial.Queue = TargetQueue.Value;
    }

    public void SetQueue(LumoRenderQueue.Kind queue, int offset = 0)
    {
        TargetQueue = new(queue, offset);
        Execute();
    }
}

namespace SnowTown.Kit.Values;

/// <summary>Two bounds; who reads them decides what lies between. <c>From</c> may be the greater one.</summary>
public class LumoRange<T>(T from, T to)
{
    public T From { get; set; } = from;
    public T To { get; set; } = to;

    public override string ToString() => $"[LumoRange: From={From}, To={To}]";
}

public sealed class LumoIntRange(int from, int to) : LumoRange<int>(from, to);
public sealed class LumoFloatRange(float from, float to) : LumoRange<float>(from, to);
public sealed class LumoVector3Range(Vector3 from, Vector3 to) : LumoRange<Vector3>(from, to);
public sealed class LumoColorRange(Color from, Color to) : LumoRange<Color>(from, to);

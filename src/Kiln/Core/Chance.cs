namespace Kiln;

/// <summary>The game's own generator of chance: the same seed gives the same run on every machine.</summary>
public class Chance(int seed)
{
    // not the step of the draws: neighbours would share them
    ulong _state = (ulong)(uint)seed * 0xD1342543DE82EF95UL + 0x1234567;

    static readonly PerRun<Chance> _shared = new(() => new Chance(1));

    public static Chance Shared => _shared.Value;

    /// <summary>A whole number from <paramref name="from"/> up to, not including, <paramref name="below"/>.</summary>
    public int Next(int from, int below) => below <= from ? from : from + (int)(Bits() % (ulong)((long)below - from));

    /// <summary>Both ends are possible.</summary>
    public float Next(float from, float to) => from + (to - from) * ((Bits() >> 40) / (float)((1 << 24) - 1));

    /// <summary>A new seed from the system; scripted runs keep theirs.</summary>
    public static void Shuffle()
    {
        if (!Engine.Settings.IsScripted)
            Seed(Environment.TickCount ^ Environment.ProcessId << 16);
    }

    internal static void Seed(int seed) => _shared.Value = new Chance(seed);

    ulong Bits()
    {
        _state += 0x9E3779B97F4A7C15UL;
        var mixed = _state;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9UL;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EBUL;
        return mixed ^ (mixed >> 31);
    }
}

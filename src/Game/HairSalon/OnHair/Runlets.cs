/*
 * Lets drops appear at the rate of Flow, run along fixed ways down the hair and fall from the
 * ends. Each frame OnLateFrame empties the beads, adds the drops that are due, and has Run draw
 * and move each one. Ways are numbers of places in the current HairMap, so a new map throws away
 * both them and the drops.
 */
namespace SnowTown.HairSalon.OnHair;

/// <summary>Drops that run down her hair and fall off its tips: water, oil, dye.</summary>
public sealed class Runlets : SceneComponent
{
    const int Ways = 44, Steps = 14, Most = 90;
    const float Slow = 5, Fast = 11;   // places a second
    const float Falls = 2.6f, Deep = 0.45f;   // metres a second, metres

    record struct Drop(int Way, float Along, float Speed, float Radius, float Fallen);

    readonly Chance _chance = new(8);
    readonly List<Drop> _drops = [];
    readonly int[]?[] _ways = new int[Ways][];
    HairMap? _map;
    Beads _beads = null!;
    /// <summary>
    /// The part of a drop left over from the last frame: a Flow of 20 at 60 frames a second adds a
    /// third each time, which makes one drop every third frame.
    /// </summary>
    float _next;

    public HairSalonRoleControl Salon { get; set; } = null!;

    /// <summary>Drops a second.</summary>
    public float Flow { get; set; }

    public Color Tint { get; set; } = Color.Hex(0xBFE8FF);

    protected override void OnWake() => _beads = Beads.Add("Drops");

    /// <summary>They begin all over her crown.</summary>
    static int[] Find(HairMap map, int way)
    {
        var (sin, cos) = MathF.SinCos(way * Turns.Golden);
        // From 0.26 for the first way to 0.94 for the last; the square roots below keep the
        // direction at length 1.
        var high = 0.25f + 0.7f * (way + 0.5f) / Ways;
        return map.Down(map.Towards(new(sin * MathF.Sqrt(1 - high * high), high, cos * MathF.Sqrt(1 - high * high))), Steps);
    }

    protected override void OnLateFrame()
    {
        _beads.Begin(Salon.AroundHead(default));
        if (Salon.Map != _map)
        {
            _map = Salon.Map;
            _drops.Clear();
            Array.Clear(_ways);
        }
        if (_map is not { } map)
            return;
        // Counts down even while 90 drops are running, so the surplus is lost and not saved up for
        // a burst.
        for (_next += Flow * Clock.Delta; _next >= 1; _next--)
            if (_drops.Count < Most)
                _drops.Add(new(_chance.Next(0, Ways), 0, _chance.Next(Slow, Fast), _chance.Next(0.0035f, 0.0065f), 0));
        // Backwards, because RemoveAt shifts whatever comes after.
        for (var i = _drops.Count - 1; i >= 0; i--)
            if (!Run(map, _drops[i], out var moved))
                _drops.RemoveAt(i);
            else
                _drops[i] = moved;
    }

    /// <summary>False when it is gone.</summary>
    bool Run(HairMap map, Drop drop, out Drop moved)
    {
        var way = _ways[drop.Way] ??= Find(map, drop.Way);
        // A way of one place is off at once; on any other, at + 1 below exists as long as this is
        // false.
        var isOff = drop.Along >= way.Length - 1;
        moved = isOff ? drop with { Fallen = drop.Fallen + Falls * Clock.Delta }
            : drop with { Along = drop.Along + drop.Speed * Clock.Delta };
        var at = Math.Min((int)drop.Along, way.Length - 1);
        var place = isOff ? map[way[^1]] - Vector3.UnitY * drop.Fallen
            : Vector3.Lerp(map[way[at]], map[way[at + 1]], drop.Along - at);
        _beads.Show(place, drop.Radius, Tint, stretch: 2.2f);
        return moved.Fallen < Deep;
    }

    protected override void OnDestroyed() => _beads.OrNone()?.Object.Destroy();
}

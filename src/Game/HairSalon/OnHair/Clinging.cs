namespace SnowTown.HairSalon.OnHair;

/// <summary>
/// Foam or drops round one spot of her hair: they sit on the strands, come one by one, and slide down in the end.
/// </summary>
public sealed class Clinging : SceneComponent
{
    /// <param name="Large">Metres; the radius in the middle.</param>
    /// <param name="Small">At the rim.</param>
    public sealed record Kind(string Name, int Count, float Reach, float Large, float Small, Color[] Tints);

    public static readonly Kind
        Foam = new("Foam", 17, 0.062f, 0.036f, 0.017f,
        [Color.White, Color.Hex(0xFFEAF3), Color.White, Color.White, Color.Hex(0xE6F3FF)]),
        Drops = new("Drops", 7, 0.075f, 0.0056f, 0.0036f, [Color.Hex(0xCDEEFF), Color.Hex(0xE6F8FF)]);

    const float Slides = 0.10f, Shakes = 0.016f;   // metres
    const float Overlap = 0.4f;   // of its growth, that a ball needs for its own

    static readonly Curve Pop = Curve.Lines(1, 0, 1.12f, 0.97f, 1);

    int[] _places = [];
    Beads _beads = null!;

    public HairSalonRoleControl Salon { get; set; } = null!;
    public Kind What { get; set; } = Foam;

    /// <summary>From the middle of her head.</summary>
    public Vector3 Direction { get; set; }

    /// <summary>0: none, 1: all.</summary>
    public float Grown { get; set; }

    /// <summary>0: it stays, 1: it is gone.</summary>
    public float Gone { get; set; }

    /// <summary>To and fro, 0 to 1: wind.</summary>
    public float Shaken { get; set; }

    /// <summary>The spot on her hair.</summary>
    public Vector3 Place => Salon.Map is { } map ? map[Places(map)[0]] : default;

    int[] Places(HairMap map) => _places.Length > 0
        ? _places
        : _places = map.Round(map.Towards(Direction), What.Count, What.Reach);

    protected override void OnWake() => _beads = Beads.Add("Clinging");

    protected override void OnLateFrame()
    {
        var middle = Salon.AroundHead(default);
        _beads.Begin(middle);
        if (Grown <= 0 || Gone >= 1 || Salon.Map is not { } map)
            return;
        var places = Places(map);
        for (var i = 0; i < places.Length; i++)
        {
            var rim = i / (float)places.Length;
            var size = Pop.At(Math.Clamp((Grown - rim * (1 - Overlap)) / Overlap, 0, 1)) * (1 - Gone);
            if (size <= 0.02f)
                continue;
            var radius = (What.Large + (What.Small - What.Large) * rim) * (0.85f + 0.3f * (i * 0.618f % 1)) * size;
            var outwards = Vector3.Normalize(map[places[i]] - middle with { Y = MathF.Min(middle.Y, map[places[i]].Y) });
            var way = new Vector3((Shaken - 0.5f) * Shakes * (Shaken > 0 ? 1 : 0), -Slides * Gone * (0.6f + rim), 0);
            _beads.Show(map[places[i]] + outwards * radius * 0.45f + way, radius, What.Tints[i % What.Tints.Length]);
        }
    }

    protected override void OnDestroyed() => _beads.OrNone()?.Object.Destroy();
}

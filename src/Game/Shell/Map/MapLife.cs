namespace SnowTown.Shell.Map;

/// <summary>Keeps the town alive: people walk and skate, chairs ride up the hill, lamps glimmer.</summary>
sealed class MapLife : SceneComponent
{
    const int Walkers = 8;
    const float WalkLength = 13, WalkSeconds = 12;   // metres
    const float RideSeconds = 26;
    const float GlimmerSpeed = 2.6f;

    static readonly float[] SkaterSpeeds = [24, -31, 34, -27];   // degrees a second

    static readonly string[] Lights = ["FestiveTree", "Lamps"];

    readonly List<(Transform Who, float Speed)> _skaters = [];
    readonly List<Particles> _lights = [];
    readonly List<(Transform Seat, float Start)> _chairs = [];
    Vector3 _foot, _top;

    public Transform Town { get; set; } = null!;

    protected override void OnStart()
    {
        for (var i = 1; i <= Walkers; i++)
            if (Town.Find($"Walker{i}") is { } walker)
                Walk(walker, i);
        for (var i = 0; i < SkaterSpeeds.Length; i++)
            if (Town.Find($"Skater{i + 1}") is { } skater)
                _skaters.Add((skater, SkaterSpeeds[i]));
        foreach (var name in Lights)
            if (Town.Find(name)?.Object.Get<Particles>(Search.Below) is { } glow)
                _lights.Add(glow);
        FindLift();
        ChimneySmoke.AddTo(Town);
    }

    static void Walk(Transform walker, int number)
    {
        var from = walker.LocalPosition;
        walker.Object.Add<MapRunner>(runner =>
            (runner.startPos, runner.endPos, runner.animtime) = (from, from + walker.Forward * WalkLength, WalkSeconds + number * 0.7f));
    }

    void FindLift()
    {
        if (Town.Find("LiftFoot") is not { } foot || Town.Find("LiftTop") is not { } top)
            return;
        (_foot, _top) = (foot.LocalPosition, top.LocalPosition);
        for (var i = 1; Town.Find($"Chair{i}") is { } chair; i++)
            _chairs.Add((chair, (chair.LocalPosition.Y - _foot.Y) / (_top.Y - _foot.Y)));
    }

    protected override void OnFrame()
    {
        foreach (var (who, speed) in _skaters)
            who.Turn(Vector3.UnitY, speed * Clock.Delta);
        for (var i = 0; i < _lights.Count; i++)
            _lights[i].Tint = Color.White.WithAlpha(0.65f + 0.35f * MathF.Sin(Clock.Now * GlimmerSpeed + 2 * i));
        for (var i = 0; i < _chairs.Count; i++)
            Ride(_chairs[i].Seat, _chairs[i].Start, isRising: i % 2 == 0);
    }

    /// <summary>Up on one rope, down on the other.</summary>
    void Ride(Transform seat, float start, bool isRising)
    {
        var share = (start + Clock.Now / RideSeconds * (isRising ? 1 : -1)) % 1;
        if (share < 0)
            share++;
        seat.LocalPosition = Vector3.Lerp(_foot, _top, share) + new Vector3(isRising ? -0.8f : 0.8f, 0.1f, 0);
        seat.LocalScale = new(Math.Min(1, Math.Min(share, 1 - share) * 14));   // round the wheel at the end
    }
}

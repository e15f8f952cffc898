/*
 * On start it looks up the town's figures and lamps by name, gives each walker a MapRunner that
 * moves it from then on, and keeps the skaters and lights in lists that OnFrame goes through. Town
 * must be set before OnStart, and a name the town doesn't have is skipped.
 */
namespace SnowTown.Shell.Map;

/// <summary>Keeps the town alive: people walk and skate, lamps glimmer.</summary>
sealed class MapLife : SceneComponent
{
    const int Walkers = 8;
    const float WalkLength = 13, WalkSeconds = 12;   // metres
    const float GlimmerSpeed = 2.6f;

    static readonly float[] SkaterSpeeds = [24, -31, 34, -27];   // degrees a second

    static readonly string[] Lights = ["FestiveTree", "Lamps"];

    readonly List<(Transform Who, float Speed)> _skaters = [];
    readonly List<Particles> _lights = [];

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
        ChimneySmoke.AddTo(Town);
    }

    static void Walk(Transform walker, int number)
    {
        var from = walker.LocalPosition;
        // The number spreads the times so that the walkers fall out of step: the first takes 12.7
        // seconds one way, the eighth 17.6.
        walker.Object.Add<MapRunner>(runner =>
            (runner.startPos, runner.endPos, runner.animtime) =
                (from, from + walker.Forward * WalkLength, WalkSeconds + number * 0.7f));
    }

    protected override void OnFrame()
    {
        foreach (var (who, speed) in _skaters)
            who.Turn(Vector3.UnitY, speed * Clock.Delta);
        // Alpha swings between 0.3 and 1, and 2 * i shifts each light's phase so that neighbours
        // don't glimmer together.
        for (var i = 0; i < _lights.Count; i++)
            _lights[i].Tint = Color.White.WithAlpha(0.65f + 0.35f * MathF.Sin(Clock.Now * GlimmerSpeed + 2 * i));
    }
}

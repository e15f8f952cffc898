namespace SnowTown.Shell.Cover;

/// <summary>
/// Keeps the town behind the title alive: skaters circle, lights twinkle in turns, and the view drifts a little.
/// </summary>
sealed class CoverLife : SceneComponent
{
    const float DriftWidth = 0.07f, DriftSeconds = 12;
    const float GirlsDistance = 3.1f;   // the view turns about her, so she stays where she is
    const float WideAspect = 16f / 9, NarrowAspect = 4f / 3;
    const float NarrowTurn = 4.5f;      // degrees towards her, or she'd stand half outside a narrow window
    const float NarrowStep = 0.5f;      // metres that the snowman steps aside there, from behind the start button
    const float HalfScreen = 2;         // times as narrow as that: there is no room for the snowman
    const float TwinkleSeconds = 2.4f, Dimmest = 0.6f;
    const float NodSeconds = 3.2f, NodDegrees = 5;

    static readonly (string Name, float DegreesPerSecond)[] Skaters = [("Skater1", 20), ("Skater2", -26)];
    static readonly string[] Lights = ["Lights", "FestiveTree", "Lamps"];

    readonly List<(Transform Who, float Speed)> _skaters = [];
    readonly List<Particles> _lights = [];
    Transform? _snowman;
    Vector3 _eye, _pivot, _snowmanStands, _snowmanLooks;

    public Transform Place { get; set; } = null!;
    public Transform Camera { get; set; } = null!;

    protected override void OnStart()
    {
        (_eye, _pivot) = (Camera.Position, Camera.Position + Camera.Forward * GirlsDistance);
        foreach (var (name, speed) in Skaters)
            if (Place.Find(name) is { } skater)
                _skaters.Add((skater, speed));
        foreach (var name in Lights)
            if (Place.Find(name)?.Object.Get<Particles>(Search.Below) is { } glow)
                _lights.Add(glow);
        _snowman = Place.Find("Snowman");
        if (_snowman != null)
            (_snowmanStands, _snowmanLooks) = (_snowman.LocalPosition, _snowman.LocalAngles);
    }

    protected override void OnFrame()
    {
        foreach (var (who, speed) in _skaters)
            who.Turn(Vector3.UnitY, speed * Clock.Delta);
        for (var i = 0; i < _lights.Count; i++)
            _lights[i].Tint = Color.White.WithAlpha(Swing(TwinkleSeconds, i / 3f, Dimmest, 1));
        var narrow = Math.Clamp((WideAspect - Screen.Width / Screen.Height) / (WideAspect - NarrowAspect), 0, HalfScreen);
        if (_snowman != null)
        {
            _snowman.Object.ActiveSelf = narrow < (1 + HalfScreen) / 2;
            _snowman.LocalPosition = _snowmanStands - Vector3.UnitX * (NarrowStep * narrow);
            _snowman.LocalAngles = _snowmanLooks + new Vector3(0, 0, Swing(NodSeconds, 0, -NodDegrees, NodDegrees));
        }
        // a view that rests is drawn once
        var drift = Screen.Quality == Quality.Low ? 0 : Swing(DriftSeconds, 0, -DriftWidth, DriftWidth);
        Camera.Position = _eye + Vector3.UnitX * drift;
        Camera.LookAt(_pivot);
        Camera.Turn(Vector3.UnitY, NarrowTurn * narrow, world: true);
    }

    /// <summary>Between two values and back.</summary>
    static float Swing(float seconds, float late, float from, float to) =>
        from + (to - from) * (0.5f + 0.5f * MathF.Sin((Clock.Now / seconds + late) * MathF.Tau));
}

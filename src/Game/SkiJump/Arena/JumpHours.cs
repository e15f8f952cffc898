using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Arena;

/// <summary>
/// Every hill has its hour: noon, a golden afternoon, a blue evening with flood lights. The light goes with the jumper.
/// </summary>
public sealed class JumpHours : SceneComponent
{
    const float ShadowAhead = 14, ShadowStep = 10;   // metres

    readonly record struct Hour(Color Sun, Color Sky, Color Bounce, Color Haze, string Picture, int Zoom = 2,
        float HazeMost = 0.8f);

    static readonly Hour
        Noon = new(new(0.74f, 0.61f, 0.41f), new(0.38f, 0.48f, 0.72f), new(0.60f, 0.57f, 0.66f), new(0.75f, 0.82f, 0.95f), "Sky"),
        Golden = new(new(0.92f, 0.58f, 0.30f), new(0.40f, 0.42f, 0.70f), new(0.62f, 0.48f, 0.54f), new(0.97f, 0.80f, 0.78f),
        "GoldenSky"),
        Evening = new(new(0.30f, 0.26f, 0.44f), new(0.15f, 0.20f, 0.50f), new(0.27f, 0.25f, 0.45f), new(0.27f, 0.27f, 0.58f),
            "EveningSky", Zoom: 1, HazeMost: 0.62f);

    // The masts of the large hill, as they were built.
    const float MastEvery = 18, MastBeside = 11.8f, MastHeight = 7.2f;
    const int MastsSeen = 6;

    static readonly Color FloodLight = new(2.4f, 1.7f, 1.0f), OnHerFace = new(1.5f, 1.15f, 0.8f);

    Lighting _light = null!;
    JumpHill? _hill;

    public JumpControlBase Control { get; set; } = null!;

    /// <summary>Whoever of them is there.</summary>
    public JumpRoleBase[] Jumpers { get; set; } = [];

    protected override void OnStart()
    {
        _light = Object.Get<Lighting>()!;
        Show(Noon);
    }

    protected override void OnLateFrame()
    {
        if (Control.CurrHill != _hill && (_hill = Control.CurrHill) != null)
            Show(_hill.HillType switch { HillType.Middle => Golden, HillType.Large => Evening, _ => Noon });
        if (Array.Find(Jumpers, jumper => jumper.Object.Active)?.Transform.Position is not { } her)
            return;
        _light.Lamps.Clear();
        if (_hill == null)
            return;
        // the shadows of a whole hill aren't drawn anew at every step
        var z = MathF.Floor((her.Z + ShadowAhead) / ShadowStep) * ShadowStep;
        _light.ShadowCenter = OnSnow(_hill, z);
        if (_hill.HillType == HillType.Large)
            LightMasts(_hill, her);
    }

    static Vector3 OnSnow(JumpHill hill, float z) =>
        hill.Transform.Position + new Vector3(0, hill.HillType.Shape().HeightAt(z), z);

    void Show(Hour hour)
    {
        (_light.Sun, _light.Sky, _light.Bounce, _light.Haze) = (hour.Sun, hour.Sky, hour.Bounce, hour.Haze);
        _light.HazeMost = hour.HazeMost;
        (_light.SkyPicture, _light.SkyZoom) = (Resources.Get<Texture>($"Places/Jump/{hour.Picture}"), hour.Zoom);
    }

    /// <summary>The nearest ones, and a warm lamp that flies with her.</summary>
    void LightMasts(JumpHill hill, Vector3 her)
    {
        _light.Lamps.Add(new(her + new Vector3(-2.6f, 2.6f, 2.8f), 6, OnHerFace));
        var first = Math.Max(2, (int)MathF.Floor(her.Z / MastEvery) - 1);
        for (var i = first; i < first + MastsSeen; i++)
        {
            var head = new Vector3(i % 2 == 0 ? -MastBeside : MastBeside, MastHeight, 0);
            _light.Lamps.Add(new(OnSnow(hill, i * MastEvery) + head, 21, FloodLight));
        }
    }
}

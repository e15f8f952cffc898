using SnowTown.Look;

namespace SnowTown.Rankings.Countries;

/// <summary>A flag in the wind: its free end swings widest. A new country folds it up and out again.</summary>
public sealed class WavingFlag : SceneComponent
{
    const int Strips = 48;
    const float Sharpness = 8;                             // pixels for each unit of the drawing, which is 40 high
    const int HemRows = 16;
    const float Wind = 4.2f, Waves = 7.5f;                 // radians a second, and from end to end
    const float Shadow = 0.16f;                            // in the hollows of the cloth
    const float FoldSeconds = 0.06f;

    readonly List<LivePicture> _strips = [];
    string _wanted = "", _shown = "";
    float _open;

    /// <summary>Units that its free end moves up and down.</summary>
    public float Swing { get; set; } = 7;

    public static WavingFlag Add(SceneObject parent, string name, float width, float height) =>
        parent.Child(name).Sized(width, height).Add<WavingFlag>();

    /// <param name="icon">As in "Flags/us"; empty: there is none.</param>
    public void Show(string icon) => _wanted = icon;

    protected override void OnWake()
    {
        for (var i = 0; i < Strips; i++)
            _strips.Add(Object.Child("Strip").Add<LivePicture>(strip =>
                (strip.Part, strip.TakesTouches) = (new(i / (float)Strips, 0, 1f / Strips, 1), false)));
    }

    protected override void OnFrame()
    {
        var step = Clock.RealDelta / FoldSeconds;
        _open = Math.Clamp(_open + (_wanted == _shown && _shown != "" ? step : -step), 0, 1);
        if (_open == 0 && _wanted != _shown)
            Change();
        for (var i = 0; i < Strips; i++)
            Wave(_strips[i], i / (float)(Strips - 1));
    }

    void Change()
    {
        Forget();
        _shown = _wanted;
        var cloth = _shown == "" ? null : Hem(Resources.Get<Sprite>(_shown)!.ToTexture(Sharpness));
        foreach (var strip in _strips)
            strip.Texture = cloth;
    }

    /// <summary>Nothing above and below: so its waves have soft edges.</summary>
    static Texture Hem(Texture cloth)
    {
        var hemmed = new Texture(cloth.Width, cloth.Height + 2 * HemRows) { Smaller = true };
        cloth.Pixels().CopyTo(hemmed.Pixels()[(HemRows * cloth.Width)..]);
        return hemmed;
    }

    /// <param name="along">0 at the pole.</param>
    void Wave(LivePicture strip, float along)
    {
        var size = Object.Area.Size;
        var phase = along * Waves - Clock.RealNow * Wind;
        var width = size.X / Strips;
        strip.Object.Area.Place(new(0, 0.5f),
            new((along * (size.X - width) + width / 2) * _open, MathF.Sin(phase) * Swing * MathF.Sqrt(along)),
            new(width * _open + 0.5f, size.Y * (1 + 2 * HemRows / (Sharpness * FlagPainter.Height))));
        var light = 1 - Shadow * (0.5f + 0.5f * MathF.Cos(phase)) * Math.Min(1, along * 4);
        strip.Color = new(light, light, light, 1);
    }

    void Forget() => _strips[0].Texture?.Destroy();

    protected override void OnDestroyed() => Forget();
}

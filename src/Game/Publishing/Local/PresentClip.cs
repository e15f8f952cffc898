using SnowTown.Kernel.Contexts;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Presentation.Sounds;

namespace SnowTown.Publishing.Local;

/// <summary>
/// Five seconds in which a present falls from the sky, shakes, and lets out a friend. The cross breaks it off. However it
/// ends, <see cref="Closed"/> tells once whether the player saw it to its end.
/// </summary>
public sealed class PresentClip : SceneComponent
{
    const float Length = 5, Fading = 0.25f;   // seconds

    readonly CoveredGame _game = new();
    PresentStage _stage = null!;
    Picture _ring = null!;
    Group _all = null!;
    float _time;   // seconds that were shown; none pass while the window is minimised
    bool _watched;

    public event Action<bool>? Closed;

    public static PresentClip Open(SceneObject screen) => Ui.Layer(screen, nameof(PresentClip)).Add<PresentClip>();

    public void BreakOff() => Object.Destroy();

    protected override void OnWake()
    {
        _stage = PresentStage.Open();
        Run(Play());
        _all = Object.Add<Group>();
        Object.Add<LivePicture>();
        FitPicture();
        AddCross();
        Object.Add<AudioSource>(music =>
        {
            music.Clip = Resources.Get<AudioClip>("Sounds/present");
            music.Mute = LumoRoot.GetInstance<SoundManager>()!.IsSilent;
        }).Play();
    }

    protected override void OnFrame()
    {
        if (!_stage.Exists())
        {
            BreakOff();
            return;
        }
        _time += Clock.RealDelta;
        _ring.FillAmount = _time / Length;
        _all.Alpha = Math.Clamp(Math.Min(_time, Length - _time) / Fading, 0, 1);
        if (_all.Alpha >= 1)
            _game.Cover(_stage.Camera);
        else
            _game.Uncover();
        FitPicture();
    }

    protected override void OnDestroyed()
    {
        if (_stage.Exists())
            _stage.Object.Destroy();
        _game.Uncover();
        Object.Get<LivePicture>()?.Texture?.Destroy();
        Closed?.Invoke(_watched);
    }

    /// <summary>A fault ends the clip, too: nobody is kept in it.</summary>
    IEnumerator Play()
    {
        try
        {
            yield return OpenPresent();
            var wave = _stage.Run(_stage.Wave());
            yield return Wait.Until(() => _time >= Length);
            wave.Stop();
            _watched = true;
        }
        finally
        {
            Object.Destroy();
        }
    }

    IEnumerator OpenPresent()
    {
        yield return _stage.Fall();
        yield return Wait.RealSeconds(0.4f);
        yield return _stage.Shake(0.6f, 1);
        yield return Wait.RealSeconds(0.3f);
        yield return _stage.Shake(0.85f, -1);
        yield return Wait.RealSeconds(0.25f);
        for (var side = 1; side >= -1; side -= 2)
            yield return _stage.Shake(1, side);
        yield return _stage.Pop();
    }

    void AddCross()
    {
        var corner = Object.Child("Corner").Sized(84, 84).At(Corner.TopRight, 70, 70);
        Ui.Picture(corner, "Track", Sprites.Ring, 84, 84).Color = new(1, 1, 1, 0.3f);
        _ring = Ui.Picture(corner, "Ring", Sprites.Ring, 84, 84);
        _ring.Fill = Fill.Radial;
        Ui.RoundButton(corner, "CloseButton", "close", Palette.Lilac, 28).At(0, 0).Clicked += BreakOff;
    }

    /// <summary>The window may change its size meanwhile.</summary>
    void FitPicture()
    {
        var picture = Object.Get<LivePicture>()!;
        if (picture.Texture is { } old && old.Width == Screen.PixelWidth && old.Height == Screen.PixelHeight)
            return;
        var target = new RenderTexture(Screen.PixelWidth, Screen.PixelHeight, samples: 4);
        (picture.Texture, _stage.Camera.Target) = (target, target);
    }
}

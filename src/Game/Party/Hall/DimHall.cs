using SnowTown.Look;

namespace SnowTown.Party.Hall;

/// <summary>
/// Behind the phone the hall is dark. Without a graphics card it is drawn there only now and then, and with fewer pixels; faces on the
/// phone move the more smoothly.
/// </summary>
public sealed class DimHall : SceneComponent
{
    const float Every = 0.12f;   // seconds
    const int Smaller = 2;

    Camera _eye = null!;
    LivePicture _shown = null!;
    float _wait;

    public static DimHall AddTo(SceneObject sheet, Camera eye)
    {
        var picture = Ui.Layer(sheet, "Hall");
        picture.Add<LivePicture>(seen => seen.TakesTouches = false);
        picture.ActiveSelf = false;
        return sheet.Add<DimHall>(hall => (hall._eye, hall._shown) = (eye, picture.Get<LivePicture>()!));
    }

    public bool Rests
    {
        get => !_eye.Enabled;
        set
        {
            if (value == Rests || value && Screen.Quality != Quality.Low)
                return;
            _shown.Texture?.Destroy();
            _eye.Target = value ? new(Screen.PixelWidth / Smaller, Screen.PixelHeight / Smaller) : null;
            (_shown.Texture, _shown.Object.ActiveSelf, _eye.Enabled, _wait) = (_eye.Target, value, !value, 0);
        }
    }

    protected override void OnLateFrame()
    {
        if (!Rests || (_wait -= Clock.RealDelta) > 0)
            return;
        _wait = Every;
        _eye.Render();
    }

    protected override void OnDestroyed() => _shown.Texture?.Destroy();
}

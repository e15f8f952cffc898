using SnowTown.Look;

namespace SnowTown.Party.Hall;

/// <summary>
/// Behind the phone the hall is dark. Without a graphics card it is drawn there only now and then, and with fewer pixels; faces
/// on the phone move the more smoothly.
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

    /// <summary>The phone is open.</summary>
    public bool IsDim { get; set; }

    bool Rests => !_eye.Enabled;

    protected override void OnLateFrame()
    {
        if ((IsDim && Screen.Quality == Quality.Low) is var rests && rests != Rests)
            Switch(rests);
        if (!Rests || (_wait -= Clock.RealDelta) > 0)
            return;
        _wait = Every;
        _eye.Render();
    }

    void Switch(bool rests)
    {
        _shown.Texture?.Destroy();
        _shown.Texture = _eye.Target = rests ? new(Screen.PixelWidth / Smaller, Screen.PixelHeight / Smaller) : null;
        (_eye.Enabled, _shown.Object.ActiveSelf, _wait) = (!rests, rests, 0);
    }

    protected override void OnDestroyed() => _shown.Texture?.Destroy();
}

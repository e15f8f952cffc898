namespace SnowTown.Party.Hall;

public enum PartyView
{
    /// <summary>"camera1": round the dancers, to and fro.</summary>
    Round,

    /// <summary>"camera11 0": near to the two who say thank you.</summary>
    Thanks,

    /// <summary>As near; she stands at the left, beside him who speaks.</summary>
    Listening,
}

/// <summary>It never stands still, and no face comes behind a ring.</summary>
public sealed class PartyCamera : SceneComponent
{
    const float Away = 4.5f, High = 1.30f, Aside = 0.095f, Middle = -8, Swing = 14;   // metres, degrees
    // where his words don't cover her; in narrow windows they stand lower
    const float SwingBeats = 32, GlideSeconds = 1.5f, ToTheLeft = 0.29f, Below = 0.22f, Narrow = 1.2f;

    static readonly Vector3 Watched = new(0, 0.87f, 0), ThanksEye = new(-0.03f, 1.12f, 2.75f),
        ThanksWatched = new(-0.03f, 0.90f, 0);

    PartyView _view;
    float _near;   // 0: round, 1: near
    float _aside;   // 0: she is in the middle, 1: at the left

    public PartySong Song { get; set; } = null!;

    public void Play(PartyView view) => _view = view;

    protected override void OnLateFrame()
    {
        _near = Glide(_near, _view != PartyView.Round);
        _aside = Glide(_aside, _view == PartyView.Listening);
        var share = Ease.Smooth.At(_near);
        var shape = Screen.Width / Screen.Height;
        var free = new Vector3(-ToTheLeft * shape, shape > Narrow ? Below : 0, 0) * Ease.Smooth.At(_aside);
        var angle = Middle + Swing * MathF.Sin((float)(Song.Beats / SwingBeats % 1) * MathF.Tau);
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        var aside = new Vector3(-cos, 0, sin) * Aside;
        Transform.Position = Vector3.Lerp(new Vector3(sin * Away, High, cos * Away) + aside, ThanksEye + free, share);
        Transform.LookAt(Vector3.Lerp(Watched + aside, ThanksWatched + free, share));
    }

    static float Glide(float share, bool there) => Math.Clamp(share + (there ? 1 : -1) * Clock.Delta / GlideSeconds, 0, 1);
}

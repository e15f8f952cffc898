namespace SnowTown.Restaurant;

/// <summary>Where the camera stands, what it looks at, and how wide it sees.</summary>
public readonly record struct DinerView(Vector3 Eye, Vector3 Target, float Opening)
{
    static readonly Vector3 Table = new(-0.19f, 0.80f, 0);

    /// <summary>She has just sat down.</summary>
    public static readonly DinerView Arriving = new(new(-0.24f, 1.20f, 2.9f), Table, 26);

    /// <summary>She waits; the menu is at the right.</summary>
    public static readonly DinerView Waiting = new(new(-0.24f, 1.20f, 2.45f), Table, 26);

    /// <summary>Her face fills a third of the height.</summary>
    public static readonly DinerView Eating = new(new(-0.24f, 1.20f, 2.45f), new(-0.10f, 0.83f, 0), 19);

    /// <summary>She looks on from the left; the dish has the middle. Wider windows show more on both sides.</summary>
    public static DinerView Making
    {
        get
        {
            var aside = Math.Clamp(0.46f + (Screen.Width / Screen.Height - 4 / 3f) * 0.28f, 0.46f, 0.74f);
            return new(new(0.18f - aside, 1.13f, 2.30f), new(-aside, 0.72f, 0), 26);
        }
    }
}

/// <summary>Glides from one view to the next.</summary>
public sealed class DinerCamera : SceneComponent
{
    DinerView _now;
    Tween _glide;

    public void Show(DinerView view, float seconds = 0)
    {
        _glide.Cancel();
        var from = _now;
        if (seconds <= 0)
            Look(view);
        else
            _glide = Tween.Value(Object, 0, 1, seconds, share => Look(Between(from, view, share))).With(Ease.InOutSine);
    }

    void Look(DinerView view)
    {
        _now = view;
        Transform.Position = view.Eye;
        Transform.LookAt(view.Target);
        Object.Get<Camera>()!.FieldOfView = view.Opening;
    }

    static DinerView Between(DinerView a, DinerView b, float share) =>
        new(Vector3.Lerp(a.Eye, b.Eye, share), Vector3.Lerp(a.Target, b.Target, share), a.Opening + (b.Opening - a.Opening) * share);
}

namespace Kiln;

public enum Axis
{
    X,
    Y,
    Z,
}

/// <summary>
/// A change over time. It starts from the value it finds after its delay and goes on while its object is inactive.
/// On one property the younger wins; the older one runs on without it.
/// </summary>
public readonly struct Tween
{
    internal Tween(int id) => Id = id;

    public int Id { get; }
    public bool IsRunning => TweenSystem.Find(Id) is not null;

    /// <summary>Without it: <see cref="Ease.OutQuad"/>.</summary>
    public Tween With(Ease ease)
    {
        if (TweenSystem.Find(Id) is { } run)
            run.Ease = ease;
        return this;
    }

    public Tween After(float seconds)
    {
        if (TweenSystem.Find(Id) is { } run)
            run.Delay = seconds;
        return this;
    }

    /// <summary>There and back = 2 legs; -1 or the largest int = endless.</summary>
    public Tween Repeat(int legs, bool backAndForth = false)
    {
        if (TweenSystem.Find(Id) is { } run)
            (run.Legs, run.BackAndForth) = (legs == -1 ? int.MaxValue : legs, backAndForth);
        return this;
    }

    /// <summary>Goes on while the game is paused.</summary>
    public Tween Unscaled()
    {
        TweenSystem.Find(Id)?.CountRealTime();
        return this;
    }

    /// <summary>Called at the end, never after a cancel.</summary>
    public Tween Then(Action action)
    {
        if (TweenSystem.Find(Id) is { } run)
            run.Then += action;
        return this;
    }

    public void Pause(bool paused) => TweenSystem.Find(Id)?.Pause(paused);
    public void Cancel() => TweenSystem.Find(Id)?.End();

    public static Tween Move(SceneObject o, Vector3 to, float seconds, bool world = false) =>
        TweenSystem.Start(o, seconds, Changes.Place, new Move(to, world));

    public static Tween MoveAxis(SceneObject o, Axis axis, float to, float seconds, bool world = false) =>
        TweenSystem.Start(o, seconds, (Changes)(1 << (int)axis), new Move(new(to), world));

    public static Tween MoveAlong(SceneObject o, Way way, float seconds, bool world = false) =>
        TweenSystem.Start(o, seconds, Changes.Place, new MoveAlong(way, world));

    public static Tween MoveArea(SceneObject o, Vector3 to, float seconds) =>
        TweenSystem.Start(o, seconds, Changes.Place, new MoveArea(to));

    /// <summary>The shortest way.</summary>
    public static Tween Turn(SceneObject o, Vector3 angles, float seconds, bool world = false) =>
        TweenSystem.Start(o, seconds, Changes.Turn, new Turn(angles, world));

    /// <summary>Full turns count.</summary>
    public static Tween TurnBy(SceneObject o, Vector3 angles, float seconds) =>
        TweenSystem.Start(o, seconds, Changes.Turn, new TurnBy(angles));

    public static Tween Scale(SceneObject o, Vector3 to, float seconds) =>
        TweenSystem.Start(o, seconds, Changes.Size, new Scale(to));

    /// <summary>The first of picture, label, own material; the alpha of a group goes before theirs.</summary>
    public static Tween Tint(SceneObject o, Color to, float seconds) =>
        TweenSystem.Start(o, seconds, Changes.Color | Changes.Alpha, new Tint(to));

    /// <summary>The alpha of what <see cref="Tint"/> changes.</summary>
    public static Tween Fade(SceneObject o, float alpha, float seconds) =>
        TweenSystem.Start(o, seconds, Changes.Alpha, new Tint(Color.White.WithAlpha(alpha)));

    public static Tween Value(SceneObject o, float from, float to, float seconds, Action<float> each) =>
        TweenSystem.Start(o, seconds, Changes.None, new Value(from, to, each));

    public static void Cancel(SceneObject o) => TweenSystem.Cancel(o);
}

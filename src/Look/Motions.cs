namespace SnowTown.Look;

/// <summary>Short movements that many things share. They run on while the game is paused.</summary>
public static class Motions
{
    /// <summary>How popups come: from 0.8 over 1.05 to 1.</summary>
    public static void PopIn(this SceneObject o, float after = 0) => Grow(o, 0.8f, 1.05f, 0.2f, 0.15f, after);

    /// <summary>How rewards and new buttons come: from nothing over 1.15 to 1.</summary>
    public static void Appear(this SceneObject o, float after = 0) => Grow(o, 0.01f, 1.15f, 0.3f, 0.2f, after);

    /// <summary>A star falls into its place.</summary>
    public static void DropIn(this SceneObject o, float after = 0) => Grow(o, 2.2f, 0.9f, 0.22f, 0.16f, after);

    /// <summary>A little jump: something arrived here.</summary>
    public static void Bump(this SceneObject o) => Grow(o, 1, 1.22f, 0.1f, 0.2f, 0);

    static void Grow(SceneObject o, float from, float over, float there, float back, float after)
    {
        Tween.Cancel(o);
        o.Transform.LocalScale = new(from);
        Tween.Scale(o, new(over), there).After(after).Unscaled().With(Ease.OutCubic)
            .Then(() => Tween.Scale(o, Vector3.One, back).Unscaled().With(Ease.InOutSine));
    }

    /// <summary>Breathes by 4 %: press me.</summary>
    public static void Pulse(this SceneObject o, float size = 1.04f) =>
        Tween.Scale(o, new(size), 0.55f).With(Ease.InOutSine).Repeat(-1, backAndForth: true).Unscaled();

    /// <summary>Floats up and down.</summary>
    public static void Bob(this SceneObject o, float by = 8) =>
        Tween.MoveArea(o, o.Area.Position + new Vector3(0, by, 0), 0.7f).With(Ease.InOutSine).Repeat(-1, backAndForth: true)
            .Unscaled();
}

namespace SnowTown.Look.Parts;

/// <summary>A bar that fills smoothly, with words on it and stars along it that light up when they are reached.</summary>
public sealed class Bar : SceneComponent
{
    const float Rate = 7;

    readonly List<(float At, Picture Star)> _stars = [];
    float _shown = -1;

    /// <summary>0 to 1.</summary>
    public float Value { get; set; }
    public Picture Filling { get; set; } = null!;
    public Label Label { get; set; } = null!;

    /// <summary>At its left end, if it has one.</summary>
    public Picture? Icon { get; set; }

    /// <summary>Jumps there instead of gliding.</summary>
    public void Show(float value)
    {
        Value = _shown = value;
        Draw();
    }

    public Bar AddStar(float at)
    {
        var size = Object.Area.Size.Y * 1.7f;
        var star = Ui.Picture(Object, "Star", Sprites.Ghost("star"), size, size).At(Corner.Left, Object.Area.Size.X * at, 2);
        _stars.Add((at, star));
        return this;
    }

    protected override void OnStart() => Show(Value);

    protected override void OnFrame()
    {
        var goal = Math.Clamp(Value, 0, 1);
        if (_shown == goal)
            return;
        _shown += (goal - _shown) * Math.Min(1, Rate * Clock.RealDelta);
        if (MathF.Abs(goal - _shown) < 0.002f)
            _shown = goal;
        Draw();
    }

    void Draw()
    {
        Filling.FillAmount = _shown;
        foreach (var (at, star) in _stars)
        {
            var sprite = _shown >= at - 0.003f ? Sprites.Icon("star", shadow: true) : Sprites.Ghost("star");
            if (star.Sprite == sprite)
                continue;
            star.Sprite = sprite;
            if (Clock.Frame > 0 && sprite != Sprites.Ghost("star"))
                star.Object.Bump();
        }
    }
}

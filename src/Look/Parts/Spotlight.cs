namespace SnowTown.Look.Parts;

/// <summary>All is dark but for one round place, and only there touches get through.</summary>
public sealed class Spotlight : SceneComponent
{
    const float Rate = 8;

    Vector2 _middle;
    float _radius, _goal;

    public Picture Veil { get; set; } = null!;
    public Picture Ring { get; set; } = null!;

    /// <summary>From the middle of this object. The light closes in on the place.</summary>
    public void Show(float x, float y, float radius)
    {
        (_middle, _goal) = (new(x, y), radius);
        _radius = Math.Max(_radius, radius * 3);
        Veil.TouchShape ??= point => Vector2.Distance(point - Veil.Object.Area.Rect.Center, _middle) > _goal;
        Draw();
    }

    /// <summary>The light spreads until nothing is dark.</summary>
    public void Open() => _goal = Veil.Object.Area.Size.Length();

    protected override void OnFrame()
    {
        if (MathF.Abs(_radius - _goal) < 0.2f)
            return;
        _radius += (_goal - _radius) * Math.Min(1, Rate * Clock.RealDelta);
        Draw();
    }

    void Draw()
    {
        var size = Veil.Object.Area.Size;
        Veil.Material ??= new Material(Shader.Find("Spotlight")!);
        Veil.Material.Set("_Aspect", size.X / size.Y);
        Veil.Material.Set("_Hole", new Vector4(_middle / size.Y, _radius / size.Y, 3 / size.Y));
        Ring.Enabled = _radius < size.Y;   // beyond the picture it would only take long to paint
        Ring.Sized(2 * _radius + 16, 2 * _radius + 16).At(_middle.X, _middle.Y);
    }
}

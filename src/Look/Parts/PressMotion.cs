using SkiaSharp;
using SnowTown.Look.Painting;

namespace SnowTown.Look.Parts;

/// <summary>
/// The feel of everything that can be pressed: it rises a little below the mouse, its face sinks into its base, springs back
/// when let go, and turns pale while it can't be used. It follows a <see cref="Button"/> on the same object if there is one.
/// </summary>
public sealed class PressMotion : SceneComponent, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    const float Stiffness = 900, Damping = 30;   // a little too soft to stop at once
    const float Squash = 0.035f, Swell = 0.03f;
    const float HoverRate = 14, HoverSize = 0.025f;

    SKColor _color;
    bool _isHeld, _isOver, _isPale, _isAtRest;
    float _depth, _speed, _hover;
    Button? _button;

    /// <summary>What sinks, with everything on it.</summary>
    public SceneObject Face { get; set; } = null!;
    public Picture Base { get; set; } = null!;

    /// <summary>Scaled as a whole, so that others may scale the object itself.</summary>
    public SceneObject Body { get; set; } = null!;

    /// <summary>Off: pale, for buttons whose logic isn't the engine's.</summary>
    public bool Usable { get; set; } = true;

    public SKColor Color
    {
        get => _color;
        set
        {
            _color = value;
            Paint();
        }
    }

    protected override void OnStart()
    {
        _button = Object.Get<Button>();
        Refresh();
    }

    void Refresh()
    {
        var pale = !Usable || _button is { IsInteractive: false };
        if (pale == _isPale)
            return;
        _isPale = pale;
        Paint();
    }

    void Paint()
    {
        var color = _isPale ? Palette.Mist.Shade(0.1f) : _color;
        Base.Sprite = Sprites.Candy(color, isFace: false);
        Face.Get<Picture>()!.Sprite = Sprites.Candy(color, isFace: true);
        if (Face.Get<Group>() is { } contents)
            contents.Alpha = _isPale ? 0.8f : 1;
        if (Face.Transform.Find("Text")?.Object.Get<Label>() is { Style.Outline: > 0 } words)
            words.Style = Ui.OnColor(color, words.Style.Size);
    }

    protected override void OnFrame()
    {
        Refresh();
        var (held, over) = (_isHeld && _isOver && !_isPale ? 1f : 0, _isOver && !_isPale ? 1f : 0);
        if (_isAtRest && held == 0 && over == _hover)
            return;
        var seconds = Math.Min(Clock.RealDelta, 1 / 30f);
        _speed += ((held - _depth) * Stiffness - _speed * Damping) * seconds;
        _depth += _speed * seconds;
        _hover += (over - _hover) * Math.Min(1, HoverRate * seconds);
        if (MathF.Abs(over - _hover) < 0.01f)
            _hover = over;
        _isAtRest = held == 0 && MathF.Abs(_depth) < 0.002f && MathF.Abs(_speed) < 0.05f;
        Show(_isAtRest ? 0 : _depth);
    }

    void Show(float depth)
    {
        var lip = CandyPainter.Lip(Object.Area.Size.Y);
        Face.Area.Position = new(0, lip / 2 - depth * lip * 0.85f, 0);
        var size = 1 + _hover * HoverSize - depth * Squash;
        Body.Transform.LocalScale = new(size + Swell * MathF.Max(0, -depth), size, 1);
    }

    void IPointerDown.OnPointerDown(PointerEvent e) => _isHeld = true;
    void IPointerUp.OnPointerUp(PointerEvent e) => _isHeld = false;

    void IPointerEnter.OnPointerEnter(PointerEvent e) => _isOver = true;
    void IPointerExit.OnPointerExit(PointerEvent e) => _isOver = false;

    protected override void OnDisabled()
    {
        _isHeld = _isOver = false;
        (_depth, _speed, _hover) = (0, 0, 0);
        Show(0);
    }
}

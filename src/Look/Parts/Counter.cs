/*
 * Shows a number that glides to its new value. Setting Value only stores the goal; OnFrame moves
 * _shown towards it and Write puts the rounded number on the label. Show sets both at once and, as
 * it bypasses the setter, doesn't bump the icon.
 */
using System.Globalization;
using SnowTown.Look.Letters;

namespace SnowTown.Look.Parts;

/// <summary>A number beside its icon: it runs to a new value, and the icon jumps when there is more.</summary>
public sealed class Counter : SceneComponent
{
    const float Rate = 9;

    static readonly NumberFormatInfo Thousands = new() { NumberGroupSeparator = $"{DrawnFont.Thin}" };

    float _shown;
    /// <summary>
    /// The start value of _written differs from any ordinary number, so that even a first 0 gets
    /// written.
    /// </summary>
    int _value, _written = int.MinValue;

    public Label Label { get; set; } = null!;
    public Picture Icon { get; set; } = null!;

    public int Value
    {
        get => _value;
        set
        {
            if (value > _value)
                Icon.Object.Bump();
            _value = value;
        }
    }

    /// <summary>Without running.</summary>
    public void Show(int value)
    {
        _value = value;
        _shown = value;
        Write();
    }

    protected override void OnStart() => Show(_value);

    protected override void OnFrame()
    {
        if (_shown == _value)
            return;
        // A share of what is left: at 60 frames a second 0 goes to 15, then 27.75 on the way to
        // 100. The limit of 1 prevents overshooting after a long frame.
        _shown += (_value - _shown) * Math.Min(1, Rate * Clock.RealDelta);
        // Without this snap the steps would only get smaller and smaller.
        if (MathF.Abs(_value - _shown) < 0.5f)
            _shown = _value;
        Write();
    }

    void Write()
    {
        var number = (int)MathF.Round(_shown);
        if (number == _written)
            return;
        _written = number;
        Label.Text = Grouped(number);
    }

    /// <summary>24 645: as all languages read it.</summary>
    public static string Grouped(int number) => number.ToString("N0", Thousands);
}

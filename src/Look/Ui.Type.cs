using SkiaSharp;

namespace SnowTown.Look;

/// <summary>The few ways in which the game writes.</summary>
public static partial class Ui
{
    /// <summary>The name of the game, a shouted word.</summary>
    public static readonly TextStyle Title = new()
    {
        Size = 84,
        Bold = true,
        Outline = 7.5f,
        OutlineColor = Palette.Rose.ToColor(),
        Shadow = new(0, -8),
        ShadowColor = Palette.Plum.ToColor(),
        Feet = Palette.Yellow.Tint(0.4f).ToColor(),
    };

    /// <summary>Plum, on paper.</summary>
    public static readonly TextStyle Heading = new() { Size = 40, Bold = true };
    public static readonly TextStyle Body = new() { Size = 30 };
    public static readonly TextStyle Small = new() { Size = 24 };

    static readonly PerRun<Dictionary<(SKColor, float), TextStyle>> _onColor = new(() => []);

    /// <summary>White with an edge in a deeper shade of what lies below.</summary>
    public static TextStyle OnColor(SKColor below, float size = 36)
    {
        var known = _onColor.Value;
        if (known.TryGetValue((below, size), out var style))
            return style;
        var edge = below.Shade(0.5f).ToColor();
        return known[(below, size)] = new TextStyle
        {
            Size = size,
            Bold = true,
            Outline = size * 0.06f,
            OutlineColor = edge,
            Shadow = new(0, -size * 0.06f),
            ShadowColor = edge,
        };
    }
}

using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Makeup.Collections;
using SnowTown.Look;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.Makeup;

/// <summary>
/// Things that belong together. The first one of every kind of make-up is a butterfly, the second one ice ...: who loves the
/// mermaid finds her everywhere.
/// </summary>
/// <param name="Shadow">From the nose to the temple.</param>
/// <param name="Lash">At the tips.</param>
/// <param name="Lips">From the middle to the corners.</param>
sealed record Collection(string Name, SKColor[] Shadow, SKColor Liner, SKColor Lash, SKColor[] Lips, SKColor Cheek)
{
    public SKColor[] Gloss => [.. Lips.Select(color => color.Mix(SKColors.White, 0.34f))];

    /// <summary>A small sign at the end of the liner and on the cheek, drawn for the left half of the face.</summary>
    public Action<FacePainter>? LinerSign { get; init; }
    public Action<FacePainter>? CheekSign { get; init; }

    /// <summary>On the whole face.</summary>
    public Action<FacePainter>? Painting { get; init; }

    public static Collection Of(string name, string shadow, string liner, string lash, string lips, string cheek) =>
        new(name, Several(shadow), Hex(liner), Hex(lash), Several(lips), Hex(cheek));

    static SKColor[] Several(string colors) => [.. colors.Split(' ').Select(Hex)];

    /// <summary>One colour from a pale tint to a deep shade.</summary>
    static Collection Sweet(string name, string color)
    {
        var lips = Hex(color);
        return new(name, [lips.Mix(SKColors.White, 0.62f), lips, lips.Mix(Hex("#3A1240"), 0.55f)], lips, lips, [lips], lips);
    }

    /// <summary>The first four are painted round the eyes, the next six on the lower half of the face.</summary>
    public static readonly Collection[] All =
    [
        Butterfly.Collection, IceQueen.Collection, Unicorn.Collection, NorthernLights.Collection,
        Kitten.Collection, Tiger.Collection, Reindeer.Collection, Snowflakes.Collection, Rainbow.Collection, Mermaid.Collection,
        Sweet("Strawberry", "#FFA8BC"), Sweet("Blueberry", "#3C4CD0"), Sweet("Caramel", "#C07840"),
        Sweet("Mint", "#5CD0A8"), Sweet("Plum", "#6A1450"), Sweet("Honey", "#E8B030"),
    ];
}

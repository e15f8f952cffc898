using SkiaSharp;
using SnowTown.Look.Hills;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Jump;

/// <summary>One of the three hills: where it stands, its colour, and where jumpers come to rest.</summary>
sealed record JumpHill(string Name, float X, float Stop, SKColor Color, HillShape Shape)
{
    /// <summary>Side by side, smallest first, above one valley.</summary>
    public static readonly JumpHill[] All =
    [
        new("Small", -64, 168, Rose, HillShape.Small),
        new("Middle", 0, 205, Amber, HillShape.Middle),
        new("Large", 64, 256, Violet, HillShape.Large),
    ];

    /// <summary>Above the valley.</summary>
    public float TableHeight => -Shape.RunOut[0].Y;

    /// <summary>Where the tower stands.</summary>
    public float Top => Shape.Track[0].X;

    /// <summary>Above the end of the table; level beyond both ends.</summary>
    public float OnTrack(float z) => HillShape.HeightAt(Shape.Track, Math.Clamp(z, Top, Shape.TableEndZ));

    /// <summary>The same below the table.</summary>
    public float OnSlope(float z) => Shape.HeightAt(Math.Max(z, Shape.TableEndZ + 0.001f));
}

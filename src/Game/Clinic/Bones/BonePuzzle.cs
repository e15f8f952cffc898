/*
 * Makes bones as outlines, cuts them into pieces with path operations and draws the pieces as
 * sprites. Forearm, Hand and Knee shape their bones with Bone and Round and pass them to Cut or
 * straight to Add, which moves each outline to its own middle and notes where it lay. BonePanels
 * sets the pieces by these notes and gets their pictures from Drawn and Dashed. Both go through
 * Paint, which fits the outline to the sprite and turns it from y up to y down.
 */
using SkiaSharp;
using SnowTown.Look;

namespace SnowTown.Clinic.Bones;

/// <summary>A piece of a bone: its outline, seen from its own middle, and where that middle belongs on the panel.</summary>
sealed record BonePiece(SKPath Outline, Vector2 Place, Vector2 Size, SKColor Color);

/// <summary>
/// Bones in pieces. Where they part they have the form of a star, a heart, a drop or a wave, never of a splinter, so that each
/// fits in one place only. Lengths are units of the panel, y up.
/// </summary>
sealed class BonePuzzle
{
    /// <summary>
    /// For a thickness of 1: half the height of the shaft, the radius of a knob, and how far a
    /// knob's middle lies from the axis.
    /// </summary>
    const float Shaft = 47, Knob = 50, KnobAside = 40;

    static readonly SKColor[] Colors =
        [Palette.Yellow.Tint(0.35f), Palette.Pink.Tint(0.35f), Palette.Mint.Tint(0.35f), Palette.Sky.Tint(0.35f),
        Palette.Coral.Tint(0.35f)];

    /// <summary>
    /// Each form is drawn around its own zero point, which Cut then moves to the cut.
    /// </summary>
    static readonly string[] Joints =
    [
        "M0 -30 L8 -10 L29 -9 L13 4 L18 25 L0 13 L-18 25 L-13 4 L-29 -9 L-8 -10 Z",
        "M0 24 C-24 6 -27 -6 -20 -16 C-13 -24 -3 -20 0 -11 C3 -20 13 -24 20 -16 C27 -6 24 6 0 24 Z",
        "M0 -26 C8 -10 22 -2 22 9 A22 19 0 0 1 -22 9 C-22 -2 -8 -10 0 -26 Z",
        "M-24 -22 H24 L10 0 L24 22 H-24 Z",
    ];

    public List<BonePiece> Pieces { get; } = [];

    /// <summary>The part of the bone that isn't broken.</summary>
    public SKPath? Whole { get; private init; }
    public Vector2 WholeAt { get; private init; }

    public static BonePuzzle Forearm()
    {
        var puzzle = new BonePuzzle();
        // Three cuts make four pieces.
        puzzle.Cut(Bone(-300, 300, 1.2f), [-150, 0, 150]);
        return puzzle;
    }

    /// <summary>Five fingers on a palm.</summary>
    public static BonePuzzle Hand()
    {
        // The palm is kept in Whole and not in Pieces, so it is shown but can't be dragged.
        var puzzle = new BonePuzzle { Whole = Round(0, 0, 150, 44), WholeAt = new(0, -112) };
        foreach (var (x, lean, length, thick) in new[] { (-196f, -34f, 122f, 0.50f), (-92f, -12f, 168f, 0.46f),
            (4f, 0f, 192f, 0.52f), (98f, 12f, 164f, 0.44f), (186f, 30f, 128f, 0.40f) })
        {
            var finger = Bone(0, length, thick);
            // Bone makes it lie along x from 0, so this turn stands it up around its lower end. A
            // lean of -34 gives 124 degrees, which points up and to the left.
            finger.Transform(SKMatrix.CreateRotationDegrees(90 - lean));
            // Moved after the turn, or the shift would be turned as well. Outer fingers begin
            // lower: x = -196 gives (-168.6, -77.6), x = 4 gives (3.4, -58.4).
            finger.Transform(SKMatrix.CreateTranslation(x * 0.86f, -58 - MathF.Abs(x) * 0.10f));
            puzzle.Add(finger);
        }
        return puzzle;
    }

    /// <summary>Above and below the kneecap a bone in two pieces.</summary>
    public static BonePuzzle Knee()
    {
        var puzzle = new BonePuzzle();
        puzzle.Cut(Bone(-330, -72, 1.05f), [-205]);
        // The gap between the two bones runs from -72 to 72, which leaves the kneecap 20 on either
        // side.
        puzzle.Add(Round(0, 0, 52, 52));
        puzzle.Cut(Bone(72, 330, 1.05f), [205]);
        return puzzle;
    }

    /// <summary>
    /// wide and high are measured from the middle, so the oval is twice as large in each direction.
    /// </summary>
    static SKPath Round(float x, float y, float wide, float high)
    {
        using var path = new SKPathBuilder();
        path.AddOval(new(x - wide, y - high, x + wide, y + high));
        return path.Detach();
    }

    static SKPath Box(float left, float top, float right, float bottom)
    {
        using var path = new SKPathBuilder();
        path.AddRect(new(left, top, right, bottom));
        return path.Detach();
    }

    /// <summary>As dogs draw them, lying.</summary>
    static SKPath Bone(float from, float to, float thick)
    {
        // The shaft stops half a knob short of each end, so that the knobs cover its corners. From
        // 0 to 300 at thickness 1 it runs from 25 to 275, and the knobs around 50 and 250 reach
        // exactly to 0 and 300.
        var bone = Box(from + Knob * 0.5f * thick, -Shaft * thick, to - Knob * 0.5f * thick, Shaft * thick);
        foreach (var x in new[] { from + Knob * thick, to - Knob * thick })
            foreach (var side in new[] { -1, 1 })
                bone = bone.Op(Round(x, side * KnobAside * thick, Knob * thick, Knob * thick * 0.9f), SKPathOp.Union);
        return bone;
    }

    /// <summary>Other forms meet at the cuts in each visit.</summary>
    void Cut(SKPath bone, float[] cuts)
    {
        // OrderBy asks for each key once, so a random key gives a proper shuffle.
        var joints = Joints.OrderBy(_ => Chance.Shared.Next(0f, 1f)).ToArray();
        var before = new SKPath();
        for (var i = 0; i <= cuts.Length; i++)
        {
            // All that lies left of this cut; for the last piece, everything. The 1000 only has to
            // reach beyond the bones, which end at 330.
            var left = Box(-1000, -1000, i < cuts.Length ? cuts[i] : 1000, 1000);
            if (i < cuts.Length)
            {
                using var joint = SKPath.ParseSvgPathData(joints[i % joints.Length]);
                // Set 16 to the right, so the form sticks out over the cut but still hangs on the
                // left part. The star, 29 to each side, reaches from 13 before the cut to 45
                // behind it.
                joint.Transform(SKMatrix.CreateTranslation(cuts[i] + 16, 0));
                left = left.Op(joint, SKPathOp.Union);
            }
            // What lies left of this cut without what lay left of the one before. As the earlier
            // form is taken away too, the next piece gets a notch that matches it exactly.
            Add(bone.Op(left, SKPathOp.Intersect).Op(before, SKPathOp.Difference));
            before = left;
        }
    }

    /// <summary>
    /// Moves the given outline itself, so the caller must not go on using it at its old place. One
    /// from x = -150 to 50 becomes -100 to 100, with Place.X = -50.
    /// </summary>
    void Add(SKPath outline)
    {
        var box = outline.TightBounds;
        outline.Transform(SKMatrix.CreateTranslation(-box.MidX, -box.MidY));
        // Count is read before the piece is in, so the first gets color 0; the sixth would begin
        // again there.
        Pieces.Add(new(outline, new(box.MidX, box.MidY), new(box.Width, box.Height), Colors[Pieces.Count % Colors.Length]));
    }

    // ---- pictures ----

    /// <summary>Bright, with a light from above.</summary>
    public static Sprite Drawn(SKPath outline, SKColor color) =>
        Sprite.DrawToFit((canvas, size) => Paint(canvas, outline, size, (all, path) =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawPath(path, paint);
        canvas.Save();
        // Keeps the blurred light inside the bone. Restore has to come before the rim, or its
        // outer half would be cut off.
        canvas.ClipPath(path, antialias: true);
        using var light = new SKPaint
        {
            IsAntialias = true, Color = Palette.White.Fade(0.55f),
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, size.Y * 0.05f)
        };
        canvas.DrawOval(size.X * 0.5f, size.Y * 0.16f, size.X * 0.46f, size.Y * 0.12f, light);
        canvas.Restore();
        using var rim = new SKPaint
        {
            IsAntialias = true, Color = color.Shade(0.28f), IsStroke = true, StrokeWidth = 4 * all,
            StrokeJoin = SKStrokeJoin.Round
        };
        canvas.DrawPath(path, rim);
    }), bleed: 6);

    /// <summary>Where it belongs.</summary>
    public static Sprite Dashed(SKPath outline, SKColor color) =>
        Sprite.DrawToFit((canvas, size) => Paint(canvas, outline, size, (all, path) =>
    {
        using var ground = new SKPaint { IsAntialias = true, Color = color.Fade(0.36f) };
        canvas.DrawPath(path, ground);
        // Scaled with the picture. The round ends add half the line width on both sides, so at
        // scale 1 a dash looks 16 long and a gap 5.
        using var dashes = SKPathEffect.CreateDash([12 * all, 9 * all], 0);
        using var line = new SKPaint
        {
            IsAntialias = true, Color = color, IsStroke = true, StrokeWidth = 4 * all,
            StrokeCap = SKStrokeCap.Round, PathEffect = dashes
        };
        canvas.DrawPath(path, line);
    }), bleed: 6);

    static void Paint(SKCanvas canvas, SKPath outline, Vector2 size, Action<float, SKPath> draw)
    {
        var box = outline.TightBounds;
        // Taken from the width alone and used for the height too, so size must have the
        // proportions of the outline, whose width must not be zero.
        var scale = size.X / box.Width;
        using var path = new SKPath();
        // The minus turns y over, as a canvas counts downward, and the shift puts the outline's
        // zero in the middle: y = 40 in a sprite 100 high lands at 10. The result goes into a path
        // of its own, so the outline can be drawn again.
        outline.Transform(SKMatrix.CreateScale(scale, -scale)
            .PostConcat(SKMatrix.CreateTranslation(size.X / 2, size.Y / 2)), path);
        draw(scale, path);
    }
}

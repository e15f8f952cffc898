/*
 * Builds the whole popup for one BonePuzzle and returns it hidden, ready for ShowPopup. Add puts
 * the parts on the panel from back to front: screen, shelf, unbroken bone, places, loose pieces,
 * smile and tweezers, then hands them to ClinicBoneControl and BoneGamePopup. Places and pieces
 * are matched by index, so both must keep the order of puzzle.Pieces. The screen, the smile and
 * the tweezers are drawn by code at the end, each to the size it is asked for.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Presentation.Widgets;

namespace SnowTown.Clinic.Bones;

/// <summary>What the panels look like: a dark screen with a bone in dashes, and its pieces on a white shelf below.</summary>
static class BonePanels
{
    const float Wide = 820, High = 560;
    /// <summary>
    /// Heights from the middle of the panel. BoneY is added to each y of the puzzle. The shelf
    /// reaches from -251 to -101 and the screen from -71 to 259, so they stay 30 apart.
    /// </summary>
    const float BoneY = 96, ShelfY = -176, ShelfWide = 760, ShelfHigh = 150;
    const float OnShelf = 0.78f, ShelfRoom = 128;   // of a piece's size; most of its height there
    const float Meets = 0.75f;   // of a place's size: near enough

    public static BoneGamePopup Add(SceneObject sheet, string name, BonePuzzle puzzle)
    {
        var popup = Ui.Layer(sheet, name);
        Ui.Dim(popup, strength: 0.5f);
        var panel = popup.Fitting(Wide + NarrowFit.Overhang).Child("Panel").Sized(Wide, High);
        Ui.Panel(panel, Palette.Violet);
        Ui.Picture(panel, "Screen", Screen, Wide - 60, 330).At(0, BoneY - 2);
        Ui.Card(panel.Child("Shelf").Sized(ShelfWide, ShelfHigh).At(0, ShelfY));
        if (puzzle.Whole is { } whole)
            Ui.Picture(panel, "Whole", BonePuzzle.Drawn(whole, Palette.Ice.Tint(0.6f)), whole.TightBounds.Width,
                whole.TightBounds.Height)
                .At(puzzle.WholeAt.X, BoneY + puzzle.WholeAt.Y);
        // All places come before the first piece, so that no dashes lie over a loose piece.
        var places = puzzle.Pieces.ConvertAll(piece => AddPlace(panel, piece));
        var tweezers = Ui.Picture(panel, "Tweezers", Arms, 150, 150);
        tweezers.Object.ActiveSelf = false;
        var held = tweezers.Object.Add<Tweezers>();
        // Spreads the pieces evenly around the middle of the shelf: four lie 190 apart at -285,
        // -95, 95 and 285, five lie 152 apart from -304 to 304.
        var pieces = puzzle.Pieces.Select((piece, i) =>
            AddPiece(panel, piece, places[i], held, (i - (puzzle.Pieces.Count - 1) / 2f) * ShelfWide / puzzle.Pieces.Count))
            .ToArray();
        var smile = Ui.Picture(panel, "Smile", Smile, 110, 74).At(puzzle.WholeAt.X, BoneY + puzzle.WholeAt.Y).Object;
        // Made before the pieces, which need it, but moved to the end here so that it is drawn
        // above them.
        tweezers.Transform.SiblingIndex = panel.Transform.Children.Count - 1;
        var control = panel.Add<ClinicBoneControl>(it => (it.m_PieceDragItem, it.Smile) = (pieces, smile));
        var close = Ui.CloseButton<ClinicCloseBoneGameView>(panel);
        var made = popup.Add<BoneGamePopup>(it => (it.mainPanel, it.closeButton, it.boneControl) = (panel, close, control));
        // Hidden only after everything is wired; ShowPopup makes it active again.
        popup.ActiveSelf = false;
        return made;
    }

    static SceneObject AddPlace(SceneObject panel, BonePiece piece)
    {
        // Two pictures lie on the same spot: the dashes, which can be seen, and the target in a
        // paler color, whose drawing is off at first.
        Ui.Picture(panel, "Dashes", BonePuzzle.Dashed(piece.Outline, piece.Color), piece.Size.X, piece.Size.Y)
            .At(piece.Place.X, BoneY + piece.Place.Y);
        var place = Ui.Picture(panel, "Place", BonePuzzle.Drawn(piece.Outline, piece.Color.Tint(0.35f)), piece.Size.X,
            piece.Size.Y).At(piece.Place.X, BoneY + piece.Place.Y);
        place.Enabled = false;
        // Smaller than the place, so a piece must come well over it: a place of 160 by 100 gets a
        // box of 120 by 75.
        place.Object.Add<BoxCollider>(box => box.Size = new(piece.Size * Meets, 20));
        return place.Object;
    }

    static ClinicPieceDragItemView AddPiece(SceneObject panel, BonePiece piece, SceneObject place, Tweezers tweezers, float x)
    {
        var loose = Ui.Picture(panel, "Piece", BonePuzzle.Drawn(piece.Outline, piece.Color), piece.Size.X, piece.Size.Y,
            takesTouches: true).At(x, ShelfY).Object;
        // The smaller of two scales, so that tall pieces fit on the shelf too: at a height of 200
        // it is 128 / 200 = 0.64, at 100 it stays 0.78. The limit is at about 164.
        loose.Transform.LocalScale = new(MathF.Min(OnShelf, ShelfRoom / piece.Size.Y));
        return loose.Add<ClinicPieceDragItemView>(it => (it.targetTrans, it.Tweezers) = (place, tweezers));
    }

    static Sprite Screen => Sprites.ToFit("x-ray screen", Palette.Plum.Shade(0.25f), (canvas, size, color) =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawRoundRect(0, 0, size.X, size.Y, 34, 34, paint);
        // A glow over the flat color, fading out at half the width. On a screen of 760 by 330 that
        // is 380, so above and below the edge cuts it off.
        paint.Shader = SKShader.CreateRadialGradient(new(size.X / 2, size.Y / 2), size.X / 2,
            [Palette.Violet.Fade(0.5f), Palette.Violet.Fade(0)], SKShaderTileMode.Clamp);
        canvas.DrawRoundRect(0, 0, size.X, size.Y, 34, 34, paint);
    }, 0);

    /// <summary>Glad to be whole, with a plaster.</summary>
    static Sprite Smile => Sprites.ToFit("bone smile", Palette.Plum, (canvas, size, color) =>
    {
        // The numbers below belong to a field of 110 by 74, the size that Add asks for; another
        // size only stretches the drawing.
        canvas.Scale(size.X / 110, size.Y / 74);
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        foreach (var x in new[] { 30, 80 })
        {
            // Set anew for each eye, because the round before leaves the paint rose.
            paint.Color = color;
            canvas.DrawOval(x, 26, 8, 11, paint);
            paint.Color = Palette.White;
            canvas.DrawCircle(x + 3, 22, 3, paint);
            paint.Color = Palette.Rose.Fade(0.6f);
            // The cheeks sit outside the eyes: 30 - 14 = 16 on the left, 80 + 14 = 94 on the
            // right.
            canvas.DrawOval(x + (x < 55 ? -14 : 14), 42, 8, 5, paint);
        }
        using var mouth = SKPath.ParseSvgPathData("M42 42 Q55 58 68 42");
        using var line = new SKPaint
        {
            IsAntialias = true, Color = color, IsStroke = true, StrokeWidth = 5,
            StrokeCap = SKStrokeCap.Round
        };
        canvas.DrawPath(mouth, line);
        // Turned only after eyes and mouth are drawn, so that the plaster alone is tilted, about
        // its own middle.
        canvas.RotateDegrees(-24, 55, 8);
        paint.Color = Palette.Amber.Tint(0.35f);
        canvas.DrawRoundRect(37, 1, 36, 12, 6, 6, paint);
        paint.Color = Palette.Amber.Tint(0.65f);
        canvas.DrawRect(49, 1, 12, 12, paint);
    }, 4);

    /// <summary>From the lower right to the upper left.</summary>
    static Sprite Arms => Sprites.ToFit("tweezers", Palette.Mint, (canvas, size, color) =>
    {
        canvas.Scale(size.X / 100, size.Y / 100);
        using var paint = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = 8, StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round, Color = color
        };
        // Both arms start at (86, 86), where they are joined, and bend apart to two tips at the
        // upper left.
        using var arms = SKPath.ParseSvgPathData("M86 86 Q58 80 34 42 M86 86 Q80 58 42 34");
        canvas.DrawPath(arms, paint);
        (paint.StrokeWidth, paint.Color) = (2.5f, Palette.White.Fade(0.7f));
        // The same arms once more, with a thin pale line of 2.5 within the 8 of the first, as a
        // gleam.
        canvas.DrawPath(arms, paint);
    }, 8);
}

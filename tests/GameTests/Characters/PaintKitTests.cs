/*
 * Paints on small canvases with brushes and patterns of known colour and compares single pixels
 * with values worked out by hand. Ready gives a kit its brush, pattern and mask; Layered also
 * selects canvas layer 1, without which a layered kit doesn't paint. Positions passed to Paint are
 * fractions of the canvas, so 0.5 is its middle, which Middle reads back. The engine must run
 * before a material or texture is made, hence the constructor and Dispose.
 */
using SnowTown.Characters.Painting;

namespace GameTests.Characters;

public sealed class PaintKitTests : IDisposable
{
    const int Size = 256;

    /// <summary>
    /// Nothing is white with no alpha, which is how an unpainted pixel of a clear canvas reads;
    /// comparing with a transparent black would fail.
    /// </summary>
    static readonly Rgba Red = new(200, 0, 0, 255), Blue = new(0, 0, 200, 255), Nothing = new(255, 255, 255, 0);

    public PaintKitTests() => Engine.Start(new() { IsScripted = true });

    public void Dispose() => Engine.Stop();

    static Material Blank() => new(Shader.Find("Figure")!);

    /// <summary>
    /// A single alpha cell stretched over the whole size, so the brush has the same strength
    /// everywhere and no soft edge.
    /// </summary>
    static LumoMakeupBrush Brush(int size, byte alpha) => new([alpha], 1, new Vector2(size));

    static Texture Plain(Rgba color)
    {
        var texture = new Texture(1, 1);
        texture.Pixels()[0] = color;
        return texture;
    }

    /// <summary>
    /// The colour depends on the column only, so one row of pixels is enough to judge a whole
    /// picture.
    /// </summary>
    static Texture Picture(Func<int, Rgba> column)
    {
        var texture = new Texture(Size, Size);
        for (var i = 0; i < Size * Size; i++)
            texture.Pixels()[i] = column(i % Size);
        return texture;
    }

    /// <summary>White doesn't change with the brush's colour, so tests use a brush that leaves all colours alone.</summary>
    static T Ready<T>(T kit, Rgba color, int size = 32, byte alpha = 255) where T : PaintKit
    {
        (kit.CurrentBrush, kit.CurrentPattern, kit.CurrentPaintMask) =
            (Brush(size, alpha), new(Plain(color), FillMode.BrushArea), new(mask: null));
        return kit;
    }

    /// <summary>
    /// The layer is selected last, once the brush and the pattern are set; tests may change layers
    /// afterwards.
    /// </summary>
    static LumoMakeupPaintKit Layered(Color ground, Rgba color, int size = 32, byte alpha = 255)
    {
        var kit = Ready(new LumoMakeupPaintKit(Blank(), "_LayerTex1", Size, Size, ground), color, size, alpha);
        kit.SetCurrentCanvasLayer(1);
        return kit;
    }

    /// <summary>
    /// Pixels lie row after row, so this is index 128 * 256 + 128 = 32896.
    /// </summary>
    static Rgba Middle(PaintKit kit) => kit.mTargetTexture!.Pixels()[Size / 2 * Size + Size / 2];

    [Theory]
    [InlineData(64, null, 32)]
    [InlineData(64, 4f, 8)]
    [InlineData(64, 100f, 64)]
    [InlineData(4, 0.2f, 1)]
    [InlineData(0.5f, null, 1)]
    public void ABrushKeepsItsTapsCloseButNotTooClose(float size, float? spacing, float expected)
    {
        // For a size of 64, no wish gives half of it, a wish of 4 is raised to 8 and one of 100 is
        // lowered to 64. Tiny brushes end at 1, so the steps of a stroke can't shrink towards
        // zero.
        var brush = new LumoMakeupBrush([255], 1, new Vector2(size), spacing: spacing is { } wanted ? new Vector2(wanted) : null);
        Assert.Equal(new Vector2(expected), brush.PointMaxSpacing);
    }

    [Fact]
    public void PaintCoversThePictureAndCanBeWipedOffInLayers()
    {
        var kit = Layered(new(0, 0, 200 / 255f), Red, alpha: 128);
        kit.Paint(new(0.5f));
        // Half-thick red over blue: 200 * 128 / 255 = 100.4 and 200 * 127 / 255 = 99.6, expected
        // as 100 and 99.
        Assert.Equal(new(100, 0, 99, 255), Middle(kit));

        // White goes on a higher layer, so resetting that layer alone must bring back the mixed
        // colour below.
        kit.SetCurrentCanvasLayer(3);
        Ready(kit, new(255, 255, 255, 255)).Paint(new(0.5f));
        Assert.Equal(new(255, 255, 255, 255), Middle(kit));
        kit.ResetCurrentLayer();
        Assert.Equal(new(100, 0, 99, 255), Middle(kit));

        // After this the paint belongs to the ground, and resetting layer 1 no longer takes it
        // away.
        kit.ApplyToTarget();
        kit.SetCurrentCanvasLayer(1);
        kit.ResetCurrentLayer();
        Assert.Equal(new(100, 0, 99, 255), Middle(kit));
    }

    [Fact]
    public void AnotherPictureTakesThePlaceOfAllPaint()
    {
        var kit = Layered(new(0, 0, 0), Red);
        kit.Paint(new(0.5f));
        // The blue picture becomes the new ground and the red is gone, yet the kit can go on
        // painting without being set up again.
        kit.ResetByTexture(Picture(_ => Blue));
        Assert.Equal(Blue, Middle(kit));
        kit.Paint(new(0.5f));
        Assert.Equal(Red, Middle(kit));

        // The simple kit moves to another material here, and that material must show the very
        // texture the kit paints on.
        var (plain, other) = (Ready(new LumoPaintKit(Blank(), "_LayerTex1", Size, Size, new(0, 0, 0)), Red), Blank());
        plain.ResetTexture(other, Picture(_ => Blue));
        Assert.Equal((Blue, plain.mTargetTexture), (Middle(plain), other.GetTexture("_LayerTex1")));
    }

    /// <summary>Her face is drawn by it: the colour of her skin must not darken a white star on her cheek.</summary>
    [Theory]
    [InlineData(255, 128)]
    [InlineData(128, 191)]
    [InlineData(0, 255)]
    public void OnSkinTheAlphaTellsWhatIsPaint(byte thick, byte expected)
    {
        // Alpha falls by half the paint's thickness: 255 gives 255 - 127.5, rounded to 128, and
        // 128 gives 255 - 64 = 191. Bare skin stays at 255.
        var kit = Ready(new LumoMakeupPaintKit(Blank(), "", Size, Size, new(1, 1, 1)) { IsOnSkin = true }, Red, alpha: thick);
        kit.SetCurrentCanvasLayer(0);
        kit.Paint(new(0.5f));
        Assert.Equal(expected, Middle(kit).A);
        kit.ResetCurrentLayer();
        Assert.Equal(new(255, 255, 255, 255), Middle(kit));
    }

    [Fact]
    public void ErasingThinsWhatIsThere()
    {
        var kit = Layered(Color.Clear, Red, alpha: 100);
        kit.Paint(new(0.5f));
        kit.IsEraseMode = true;
        kit.CurrentBrush = Brush(32, 60);
        kit.Paint(new(0.5f));
        // The eraser's alpha is subtracted from the paint's: 100 - 60 = 40.
        Assert.Equal(40, Middle(kit).A);

        var single = Ready(new LumoPaintKit(Blank(), "_MainTex", Size, Size, new(0, 0, 200 / 255f)), Red, alpha: 100);
        single.IsEraseMode = true;
        single.Paint(new(0.5f));
        // A kit without layers erases its own ground: 255 - 100 = 155, with the colour left as it
        // was.
        Assert.Equal(Blue with { A = 155 }, Middle(single));
    }

    [Fact]
    public void WithoutTheOriginOnlyPaintCountsUntilItIsWipedOff()
    {
        var kit = Layered(new(0, 0, 200 / 255f), Red, alpha: 128);
        // The target now holds red with its own alpha instead of a blend with the blue ground; the
        // ground shows again as soon as the layer is empty.
        kit.SetMixMode(QWPaintMode.NonMixOrigin);
        kit.Paint(new(0.5f));
        Assert.Equal(Red with { A = 128 }, Middle(kit));
        kit.ResetCurrentLayer();
        Assert.Equal(Blue, Middle(kit));
    }

    /// <summary>A picture that lies still is uncovered as thickly as it was drawn, and never more.</summary>
    [Fact]
    public void APatternLimitsHowThickItsPaintBecomes()
    {
        var kit = Layered(Color.Clear, Red, alpha: 100);
        kit.CurrentPattern = new(Plain(Red with { A = 150 }), FillMode.CanvasArea);
        // Touches of 100 would pass 150 at the second one, so the later ones prove that the
        // pattern's alpha is the ceiling.
        for (var i = 0; i < 4; i++)
            kit.Paint(new(0.5f));
        Assert.Equal(Red with { A = 150 }, Middle(kit));
    }

    /// <summary>A small child never reaches every corner, and paints a tiger over a butterfly.</summary>
    [Theory]
    [InlineData(0.85f, true)]
    [InlineData(0.4f, false)]   // only one of two eyes
    public void MostOfAPictureBringsTheRestAndTakesThePlaceOfAnOldOne(float uncovered, bool isWhole)
    {
        // A brush twice as wide as the canvas covers it with blue in one touch.
        var kit = Layered(Color.Clear, Blue, size: 2 * Size);
        var older = kit.CurrentPattern = new(Picture(_ => Blue), FillMode.CanvasArea);
        kit.Paint(new(0.5f));
        kit.CurrentPattern = new(Picture(x => x < Size / 2 ? Red : default), FillMode.CanvasArea);
        // Centred on the left edge, only half of the brush lies on the canvas. At 0.85 it uncovers
        // about 109 of the 128 red columns, at 0.4 about 51.
        kit.CurrentBrush = new([255], 1, new Vector2(Size * uncovered, Size * 2));
        kit.PaintEnd();
        kit.Paint(new(0, 0.5f));

        // Replace is reached only if Complete succeeds. Then the missing red is filled in and the
        // older blue vanishes, even where the new picture is empty; otherwise the blue stays in
        // columns 127 and 255.
        Assert.Equal(isWhole, kit.Complete() && kit.Replace(older));
        var row = kit.mTargetTexture!.Pixels().Slice(Size / 2 * Size, Size);
        Rgba[] seen = [row[0], row[Size / 2 - 1], row[^1]];
        Assert.Equal(isWhole ? [Red, Red, Nothing] : [Red, Blue, Blue], seen);
    }

    /// <summary>They may have different colours.</summary>
    [Fact]
    public void OneOfTwoEyesIsFinishedWithoutTheOther()
    {
        var kit = Layered(Color.Clear, Blue);
        // Columns 108 to 148 stay empty and part the picture into two islands. The brush reaches
        // about 90 columns in, which is most of the left island and nothing of the right.
        kit.CurrentPattern = new(Picture(x => Math.Abs(x - Size / 2) > 20 ? Red : default), FillMode.CanvasArea);
        kit.CurrentBrush = new([255], 1, new Vector2(Size * 0.7f, Size * 2));
        kit.Paint(new(0, 0.5f));

        // False because the right island is untouched, yet the left one is filled up to its last
        // column, 107.
        Assert.False(kit.Complete());
        var row = kit.mTargetTexture!.Pixels().Slice(Size / 2 * Size, Size);
        Assert.Equal([Red, Red, Nothing, Nothing], [row[0], row[Size / 2 - 21], row[Size / 2], row[^1]]);
    }

    [Theory]
    [InlineData(0.2f, true)]    // a quick hand
    [InlineData(0.26f, false)]  // another place
    public void AStrokeHasNoGapsButAJumpIsNoStroke(float way, bool isCovered)
    {
        // The touches lie about 26 or 33 pixels from the middle and the brush reaches only 6, so
        // the middle is red only if the kit fills the way between them.
        var kit = Layered(Color.Clear, Red, size: 12);
        kit.Paint(new(0.5f - way / 2, 0.5f));
        kit.Paint(new(0.5f + way / 2, 0.5f));
        Assert.Equal(isCovered ? Red : Nothing, Middle(kit));
    }

    /// <summary>What sticks out is cut off, and the rest of the brush stays in its place.</summary>
    [Fact]
    public void ABrushAtTheEdgeIsCut()
    {
        var kit = Layered(Color.Clear, Red);
        // Four cells over 40 pixels make 10 each, and only the last is opaque. Centred at -10 the
        // brush spans -30 to 10, so that cell falls on columns 0 to 9. Squeezing the brush into
        // the canvas would move it.
        kit.CurrentBrush = new([0, 0, 0, 255], 4, new Vector2(40, 40));
        kit.Paint(new(-10f / Size, 0.5f));
        var row = kit.mTargetTexture!.Pixels().Slice(Size / 2 * Size, Size);
        Assert.Equal([Red, Red, Nothing], [row[0], row[9], row[10]]);
    }

    [Fact]
    public void NothingHappensUntilAllIsChosen()
    {
        // The first touch has no brush or pattern. The second has both but still no canvas layer,
        // since Ready doesn't select one.
        var kit = new LumoMakeupPaintKit(Blank(), "_LayerTex1", Size, Size, Color.Clear);
        kit.Paint(new(0.5f));
        Ready(kit, Red).Paint(new(0.5f));
        Assert.False(kit.CanPaint);
        Assert.Equal(Nothing, Middle(kit));
    }
}

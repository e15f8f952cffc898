/// <summary>
/// Checks pictures in memory: writing and reading files, sampling, uploading parts and halving.
/// Corners supplies a small picture whose first and last pixels differ from the rest, so swapped
/// sides or a lost row show up. Unreadable bytes must give null rather than an exception.
/// </summary>
public class TextureTests : EngineTest
{
    static Texture Corners()
    {
        var texture = new Texture(3, 2);
        texture.Pixels()[0] = new(255, 0, 0, 255);
        // Index 5 is the last pixel, 1 * 3 + 2. Its alpha of 128 shows whether half transparent
        // colours survive the file unchanged.
        texture.Pixels()[5] = new(10, 20, 30, 128);
        return texture;
    }

    [Fact]
    public void APictureComesBackFromItsFileAsItWas()
    {
        var texture = Corners();
        var read = Texture.Read(texture.ToPng())!;
        Assert.Equal((3, 2), (read.Width, read.Height));
        Assert.Equal(texture.Pixels().ToArray(), read.Pixels().ToArray());
        Assert.NotNull(Texture.Read(texture.ToJpeg()));
    }

    [Fact]
    public void ABrokenFileIsNoPicture()
    {
        Assert.Null(Texture.Read([]));
        // The beginning of a picture of 60000 by 60000 points.
        Assert.Null(Texture.Read(Convert.FromBase64String(
            "iVBORw0KGgoAAAANSUhEUgAA6mAAAOpgAQAAAACoqUjvAAAAC0lEQVR4nGNgwAQAABQAAX3+Hu4=")));
        Assert.Null(Texture.Read([1, 2, 3]));
        Assert.Null(Texture.Read(Corners().ToPng()[..20]));
    }

    [Fact]
    public void SamplesMixNeighboursAndStopAtTheEdge()
    {
        var texture = new Texture(2, 1);
        texture.Pixels()[0] = new(0, 0, 0, 255);
        texture.Pixels()[1] = new(255, 255, 255, 255);
        // The pixel centres lie at 0.25 and 0.75, so 0.5 mixes both equally. A place of 5 is held
        // at the right edge.
        Assert.Equal(0.5f, texture.Sample(new(0.5f, 0.5f), smooth: true).R, 0.01f);
        Assert.Equal(1, texture.Sample(new(5, 0.5f), smooth: true).R);
        Assert.Equal(0, texture.Sample(new(0.1f, 0.5f), smooth: false).R);
    }

    [Fact]
    public void StrokesBeyondTheEdgeAreCutOff()
    {
        var texture = Corners();
        // These pass if nothing throws: the areas cover the picture on all sides, share just its
        // last pixel, and miss it altogether.
        texture.Upload(-5, -5, 100, 100);
        texture.Upload(2, 1, 5, 5);
        texture.Upload(9, 9, 5, 5);
    }

    [Theory]
    [InlineData(4, 2, 2)]
    [InlineData(5, 3, 2)]
    [InlineData(1, 4, 2)]
    [InlineData(2, 1, 1)]
    public void ASmallerCopyIsAsBrightAsThePicture(int width, int height, int pixels)
    {
        // On a chessboard neighbours always mix to half of each colour: 127.5, 40.5 and 127.5,
        // rounded either way. Sides are halved downwards but stay at least 1, so 5 by 3 gives 2 by
        // 1.
        var squares = new Rgba[width * height];
        for (var i = 0; i < squares.Length; i++)
            squares[i] = (i % width + i / width) % 2 == 0 ? new(0, 40, 255, 255) : new(255, 41, 0, 255);
        var half = new Rgba[pixels];
        PixelMath.Halve(squares, width, height, half);
        foreach (var mixed in half)
            Assert.True(mixed is { R: 127 or 128, G: 40 or 41, B: 127 or 128, A: 255 }, $"{mixed}");
    }
}

/*
 * Covers the small helpers of the kit: random ids and weights, sampled poses, angles, ranges,
 * rays, rank endings, colours, the safe area and screenshots. The tests don't build on each other.
 * Each case gets a freshly started Workbench game, which Dispose ends, and those that need objects
 * create them in that scene. Most compare a result at once; only the layout test lets time pass
 * first.
 */
using SnowTown.Kit.Tools;
using SnowTown.Kit.Values;
using SnowTown.Playing;
using Range = SnowTown.Kit.Values.Range;

namespace GameTests.Kit;

public sealed class ToolTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Workbench" });

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(7)]
    public void NoIdComesTwiceInARow(int count)
    {
        var ids = new LumoRandomIdGenerator(count);
        int[] drawn = [.. Enumerable.Range(0, 200).Select(_ => ids.RandomId)];
        // With fewer than two ids there is nothing to vary: a count of 0 gives -1 each time, a
        // count of 1 gives 0.
        if (count < 2)
            Assert.All(drawn, id => Assert.Equal(count - 1, id));
        else
        {
            // The first round brings each id once. With a count of 7, draws 0 to 6 are the ids 0
            // to 6 in some order.
            Assert.Equal(Enumerable.Range(0, count), drawn[..count].Order());
            // With 7, the draws 7 to 12 must be six different ids; the last draw of that round
            // isn't held to this.
            Assert.Equal(count - 1, drawn[count..(2 * count - 1)].Distinct().Count());
            Assert.DoesNotContain(drawn.Zip(drawn[1..]), pair => pair.First == pair.Second);
        }
    }

    [Fact]
    public void HeavierWeightsComeMoreOften()
    {
        var counts = new int[3];
        for (var i = 0; i < 3000; i++)
            counts[LumoMath.RandomByWeight([1, 0, 3])]++;
        Assert.Equal(0, counts[1]);
        // Weights 1 and 3 should give about 750 and 2250 of 3000 draws, a ratio of 3. The wide
        // range leaves room for chance.
        Assert.InRange(counts[2] / (float)counts[0], 2.3f, 3.9f);
        // Without any weight the first index is the answer.
        Assert.Equal(0, LumoMath.RandomByWeight([0, 0]));
    }

    /// <summary>
    /// The clip goes runs 2 seconds from 0 to 4. Half a second in, x is 1; a normalized 0.5 means
    /// one second, so x is 2. No frame passes between Sample and the check.
    /// </summary>
    [Theory]
    [InlineData(0.5f, false, 1)]
    [InlineData(0.5f, true, 2)]
    public void APoseIsShownAtOnce(float time, bool normalized, float x)
    {
        var graph = new StateGraph().State("rest", "rest").State("go", "go");
        graph.Clips["rest"] = new AnimationClip("rest", 1);
        graph.Clips["go"] = new AnimationClip("go", 2).Track("", Property.PositionX, Curve.Lines(2, 0, 4));
        var machine = new SceneObject("Moved").Add<StateMachine>(machine => machine.Graph = graph);
        machine.Sample(time, "go", normalized);
        Assert.Equal(x, machine.Transform.LocalPosition.X, 0.001f);
    }

    /// <summary>
    /// Whole turns are added or taken away: 540 - 360 = 180 and -725 + 720 = -5. The upper end,
    /// 180, stays as it is.
    /// </summary>
    [Theory]
    [InlineData(540, 180)]
    [InlineData(-190, 170)]
    [InlineData(180, 180)]
    [InlineData(-725, -5)]
    public void AnglesAreWrapped(float angle, float wrapped) => Assert.Equal(wrapped, LumoMath.WrapAngle(angle));

    [Theory]
    [InlineData(2, 10, 12, 10, 1)]
    [InlineData(2, 10, -3, 2, 0)]
    [InlineData(-4, 4, 0, 0, 0.5f)]
    [InlineData(3, 3, 5, 3, 0)]   // no length
    public void ARangeKeepsItsValueInside(float min, float max, float wanted, float current, float share)
    {
        // The ends are given in the wrong order on purpose, and the range must sort them. A wanted
        // 12 between 2 and 10 is then held at 10, a share of 1.
        var range = new Range(new Vector2(max, min)) { current = wanted };
        Assert.Equal((current, share), (range.current, range.CurrentPercentage));
        Assert.Equal(current, range.MappedPoint(share));
        Assert.Equal((min, max, current), (range[0], range[1], range[2]));
        Assert.True(range.Contains(range.Random));
        // A clone starts at the lower end and doesn't take over the current value.
        Assert.Equal(min, range.Clone().current);
        Assert.Throws<ArgumentOutOfRangeException>(() => range[3]);
    }

    /// <summary>
    /// The box reaches from -1 to 3 in x, measured from the target, so a ray at 2.9 hits and one at
    /// -1.1 misses. The turn only picks a direction: 0 looks towards the target, anything else away
    /// from it.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(2.9f, 0, true)]     // the box lies beside its target
    [InlineData(-1.1f, 0, false)]
    [InlineData(0, 180, false)]     // the ray looks away
    public void ARayMeetsABoxAboutItsTarget(float x, float turn, bool meets)
    {
        var target = new SceneObject("Target").Transform;
        target.Position = new(0, 0, 20);
        var ray = new Ray(new(x, 0, 0), turn == 0 ? Vector3.UnitZ : -Vector3.UnitZ);
        Assert.Equal(meets, LumoRay.IsRayInTargetBounds(ray, target, new(new(-1, -1, -1), new(3, 1, 1))));
    }

    /// <summary>
    /// The last two digits come before the last one: 22 ends in nd, but 12 and 111 end in th.
    /// </summary>
    [Theory]
    [InlineData(0, "0th")]
    [InlineData(1, "1st")]
    [InlineData(12, "12th")]
    [InlineData(22, "22nd")]
    [InlineData(103, "103rd")]
    [InlineData(111, "111th")]
    public void RanksAreWrittenAsTheyAreSpoken(int rank, string text) => Assert.Equal(text, QWTool.RankSuffix(rank));

    /// <summary>
    /// Six digits get full opacity, eight bring their own, and small letters are read as well.
    /// Empty or unreadable text gives opaque white.
    /// </summary>
    [Theory]
    [InlineData("FF8000", "FF8000FF")]
    [InlineData("0a0b0c80", "0A0B0C80")]
    [InlineData("", "FFFFFFFF")]
    [InlineData("orange", "FFFFFFFF")]
    public void ColoursAreReadFromTexts(string text, string color) =>
        Assert.Equal(color, QWTool.ColorToString(QWTool.StringToColor(text)));

    [Fact]
    public void ColoursSurviveTheWayThroughHue()
    {
        // Grey and black are among them because they have no hue, where a conversion could divide
        // by zero.
        foreach (var color in (Color[])[new(1, 0, 0), new(0.2f, 0.7f, 0.5f), new(0.5f, 0.5f, 0.5f), new(0.9f, 0.8f, 1),
            Color.Black])
            Assert.True(QWTool.ColorEqual(color, LumoColorConvert.Hsl2Rgb(LumoColorConvert.Rgb2Hsl(color))), $"{color}");
        Assert.Equal(new Vector3(0, 1, 0.5f), LumoColorConvert.Rgb2Hsl(new(1, 0, 0)));
        // Only the hue of the second colour, blue, is taken. The highest and lowest channel stay
        // 0.8 and 0.4, so the dark 0.1 has no effect on the lightness.
        Assert.True(QWTool.ColorEqual(new(0.4f, 0.4f, 0.8f),
            LumoColorBlend.ReplaceHue(new(0.8f, 0.4f, 0.4f), new Color(0, 0, 0.1f))));
    }

    [Fact]
    public void PanelsStayInsideTheSafeAreaAndTheirBackgroundReachesTheEdges()
    {
        var screen = new Vector2(Screen.PixelWidth, Screen.PixelHeight);
        // The safe area leaves out a tenth of the height at either end. The panel must shrink to
        // 0.8 of it, while its child reaches the full height again.
        SafeAreaBinding.SafeArea = new(0, 0.1f * screen.Y, screen.X, 0.8f * screen.Y);
        var panel = new SceneObject("Panel", SceneObject.FindFirst<Canvas>()!.Transform);
        panel.Area.Stretch();
        panel.Add<SafeAreaFitter>();
        var back = panel.Child("Back");
        back.Area.Stretch();
        back.Add<SafeAreaChildAntiFitter>();
        _game.Wait(0.1f);
        Assert.Equal((0.8f * Screen.Height, Screen.Height), (panel.Area.Size.Y, back.Area.Size.Y), Near);
    }

    static bool Near((float, float) a, (float, float) b) =>
        MathF.Abs(a.Item1 - b.Item1) < 0.5f && MathF.Abs(a.Item2 - b.Item2) < 0.5f;

    [Fact]
    public void PhotographsShowWhatTheCameraSees()
    {
        // Without any layer the camera sees nothing but its red background, so the colour of each
        // pixel is known beforehand.
        var camera = new SceneObject("Photographer")
            .Add<Camera>(camera => (camera.Clear, camera.Background, camera.Layers) = (Clear.Color, new(1, 0, 0), 0));
        var half = new Rect(0, 0, Screen.PixelWidth / 2f, Screen.PixelHeight);
        var photo = LumoShot.CaptureScreen(half, camera, 0.5f)!;
        // Half the screen's width at a scale of 0.5 makes a quarter of the width, and the full
        // height makes half.
        Assert.Equal((Screen.PixelWidth / 4, Screen.PixelHeight / 2), (photo.Width, photo.Height));
        Assert.Equal(new Rgba(255, 0, 0, 255), photo.Pixels()[photo.Width / 2]);
        // With fixAlpha, a spot where only the background shows comes out fully transparent
        // instead of opaque.
        Assert.Equal(0, LumoShot.CaptureScreen(half, camera, fixAlpha: true)!.Pixels()[0].A);
        // Taking a picture must leave the camera's target and clear mode as they were.
        Assert.Equal((null, Clear.Color), (camera.Target, camera.Clear));

        var strip = QWShot.GetScreenShotWithWidth(768, camera);
        Assert.Equal((Screen.PixelHeight, Screen.PixelHeight), (strip.Width, strip.Height));
        Assert.Equal(new Rgba(255, 0, 0, 255), QWShot.ScaleTexture(strip, 3, 2).Pixels()[5]);
        var path = QWShot.SaveTexture("strip.png", strip);
        // The same name gives the same path and replaces the file: the width read back below is
        // that of the second picture, not of the strip.
        Assert.Equal(path, QWShot.SaveTexture("strip.png", QWShot.GetScreenShot(0.5f)));
        Assert.Equal(Screen.PixelWidth / 2, Texture.Read(System.IO.File.ReadAllBytes(path))!.Width);
        Assert.Throws<ArgumentException>(() => QWShot.SaveTexture("../strip.png", strip));
    }
}

/// <summary>
/// Draws small scenes and checks single pixels or samples of the result. Most tests place a few
/// squares before a camera at the origin and call Look, which renders into a 64 by 64 target and
/// returns one pixel for AssertLike or an exact comparison. Tests about the whole screen set the
/// target to null, step the engine and read Graphics.Picture instead, because Look needs the
/// target. Smoothing, Screen and Graphics are static, so the order of steps, remembering and
/// drawing matters.
/// </summary>
public class PictureTests : EngineTest
{
    static readonly Rgba Red = new(255, 0, 0, 255), Green = new(0, 255, 0, 255);

    readonly Camera _camera;

    /// <summary>
    /// The default background is transparent black, so a pixel that nothing covers equals
    /// default(Rgba). Look counts on the width of 64.
    /// </summary>
    public PictureTests() =>
        _camera = new SceneObject("Camera").Add<Camera>(c => (c.Background, c.Target) = (default, new RenderTexture(64, 64)));

    /// <summary>A square that looks at the camera and shines by itself in its own colour.</summary>
    static SceneObject Square(Vector3 place, Rgba color)
    {
        StillVertex Corner(float x, float y) => new()
        {
            Place = new(x, y, 0),
            Normal = PackedNormal.Pack(-Vector3.UnitZ),
            Color = color,
            Finish = new(0, 255, 0, 0),
        };
        var square = new SceneObject("Square");
        square.Transform.Position = place;
        // The corners run clockwise as seen from the negative z side, where the camera stands.
        // Turned by 180 degrees, the square shows its back and is not drawn.
        square.Add<MeshRenderer>(r => r.Mesh = new Mesh
        {
            Still = [Corner(-1, -1), Corner(-1, 1), Corner(1, 1), Corner(1, -1)],
            Indices = [0, 1, 2, 0, 2, 3],
        });
        return square;
    }

    /// <summary>
    /// Renders anew on each call, so changes made since the last look are seen. Row 0 is the bottom
    /// of the picture: a greater y lies higher.
    /// </summary>
    Rgba Look(int x, int y)
    {
        _camera.Render();
        return _camera.Target!.Copy().Pixels()[y * 64 + x];
    }

    /// <summary>
    /// Compares which channels lead, not their exact strength, so shading may vary. For Red, (200,
    /// 30, 30, 255) passes, but (200, 200, 30, 255) fails because green ties with red, and (120, 0,
    /// 0, 255) fails as too dark.
    /// </summary>
    static void AssertLike(Rgba wanted, Rgba seen)
    {
        var strongest = Math.Max(seen.R, Math.Max(seen.G, seen.B));
        Assert.True(strongest > 150 && seen.A == 255, $"{seen} is no full colour");
        Assert.Equal((wanted.R > 0, wanted.G > 0, wanted.B > 0), (seen.R == strongest, seen.G == strongest, seen.B == strongest));
    }

    [Fact]
    public void RightIsRightAndUpIsUp()
    {
        // The middle of the picture is at 32, so 42 is right of it or above it, and 20 is left of
        // it or below.
        Square(new(2, 2, 10), Red);
        AssertLike(Red, Look(42, 42));
        Assert.Equal(default, Look(20, 42));
        Assert.Equal(default, Look(42, 20));
    }

    [Fact]
    public void NearThingsHideFarOnesInAnyOrder()
    {
        Square(new(0, 0, 5), Red);
        // The farther square is made after the nearer one, so drawing in order of creation alone
        // would leave green on top.
        Square(new(0, 0, 8), Green);
        Square(new(0, 0, 3), Green).Transform.Angles = new(0, 180, 0);   // its back is never seen
        AssertLike(Red, Look(32, 32));
    }

    [Fact]
    public void BetweenTwoStepsThingsAreHalfWayUnlessTheyJump()
    {
        var square = Square(new(-2, 0, 5), Red);
        Smoothing.Remember();
        square.Transform.Position = new(0.8f, 0, 5);
        Smoothing.Remember();
        // Share is the part of the way from the last but one remembered place to the last: -2 +
        // 0.1 * 2.8 = -1.72, still on the left. At 1 the square stands at 0.8 and covers column
        // 40.
        Smoothing.Share = 0.1f;
        Assert.Equal(default, Look(40, 32));
        AssertLike(Red, Look(12, 32));
        Smoothing.Share = 1;
        AssertLike(Red, Look(40, 32));

        square.Transform.Position = new(-40, 0, 5);
        Smoothing.Remember();
        Smoothing.Share = 0.1f;
        Assert.Equal(default, Look(40, 32));
    }

    [Fact]
    public void WidgetsGlideBetweenStepsToo()
    {
        _camera.Enabled = false;
        var panel = new SceneObject("Canvas").Add<Canvas>().Object.Child("Panel");
        panel.Area.SetSize(20, 20);
        panel.Add<Picture>();
        Engine.Step();
        Smoothing.Remember();
        panel.Area.Position = new(60, 0, 0);
        Engine.Step();
        Smoothing.Remember();
        // Half way between 0 and 60 the panel's middle is at 30 and it reaches from 20 to 40. The
        // sample at 30 therefore hits it, while the one at 60, its final place, is still empty.
        Graphics.DrawBetween(0.5f);
        var picture = Graphics.Picture();
        Assert.Equal(1, picture.Sample(new(0.5f + 30 / Screen.Width, 0.5f), smooth: false).R);
        Assert.Equal(0, picture.Sample(new(0.5f + 60 / Screen.Width, 0.5f), smooth: false).R);
    }

    [Fact]
    public void ChangesOfTheSameCallAreSeen()
    {
        var square = Square(new(0, 0, 5), Red);
        // This first look matters: the square has been drawn once before its colour and layer
        // change, so anything kept from that drawing must be renewed.
        AssertLike(Red, Look(32, 32));
        square.Get<Renderer>()!.Own().Set("_Color", new Color(0, 0, 0));
        // Opaque black differs from the transparent background, which proves that the square is
        // still drawn.
        Assert.Equal(new Rgba(0, 0, 0, 255), Look(32, 32));
        square.Layer = 7;
        _camera.Layers = ~(1u << 7);
        Assert.Equal(default, Look(32, 32));
    }

    [Fact]
    public void FeaturesBringTheirOwnSurfacesAndBendTheWorld()
    {
        var lifted = new Material(Shader.Find("test/lifted")!);
        Assert.True(lifted.Has("_Height") && lifted.Has("_MainTex") && !lifted.Has("_Depth"));
        Square(new(0, 0, 5), Red).Get<Renderer>()!.Materials.Add(lifted);
        // The added material takes the place of the plain red surface: the middle is empty, and
        // the square appears in green higher up.
        Assert.Equal(default, Look(32, 32));
        AssertLike(Green, Look(32, 54));

        var flat = lifted.Copy();
        // A copy has its own values. The height of 0 leaves the second square in the middle, while
        // the first material keeps its 2.
        flat.Set("_Height", 0);
        Assert.Equal(2, lifted.GetFloat("_Height"));
        Square(new(0, 0, 5), Red).Get<Renderer>()!.Materials.Add(flat);
        AssertLike(Green, Look(32, 32));
    }

    [Fact]
    public void CamerasCanvasesAndEffectsLieOverEachOtherByDepth()
    {
        // Steps and draws the whole screen, then samples its middle, so each call shows the
        // changes made since the one before.
        Color Middle()
        {
            Engine.Step(draw: true);
            return Graphics.Picture().Sample(new(0.5f), smooth: false);
        }

        Square(new(0, 0, 5), Red);
        _camera.Target = null;
        // Only layer 0 is left to this camera, so the square put on layer 9 below can reach the
        // screen through the popup camera alone.
        _camera.Layers = 1;
        Assert.True(Middle() is { R: > 0.7f, G: < 0.3f });
        _camera.Effects.Add(new Material(Shader.Find("Test/Negative")!));
        Assert.True(Middle() is { R: < 0.3f, G: > 0.7f, B: > 0.7f });

        var canvas = new SceneObject("Canvas").Add<Canvas>(c => c.Camera = _camera).Object;
        canvas.Add<Picture>(picture => picture.Color = new Color(0, 0, 1));
        Engine.Step();
        // Blue stays blue although the camera's effect would turn it to yellow: the canvas is laid
        // over the picture after the effect.
        Assert.True(Middle() is { R: < 0.3f, G: < 0.3f, B: > 0.7f });

        // Clearing only the depth keeps the picture below, yet lets the square at distance 9 cover
        // the one at 5 and the canvas.
        new SceneObject("Popup camera").Add<Camera>(c => (c.Clear, c.Depth, c.Layers) = (Clear.Depth, 1, 1u << 9));
        Square(new(0, 0, 9), Red).Layer = 9;
        Assert.True(Middle() is { R: > 0.7f, G: < 0.3f, B: < 0.3f });
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void BelowACanvasTheTreeDecidesWhatLiesInFront(bool meshFirst)
    {
        (_camera.Target, _camera.Background) = (null, new Color(0, 0, 1));
        var canvas = new SceneObject("Canvas").Add<Canvas>().Object;
        if (meshFirst)
            Square(default, Red).Transform.SetParent(canvas.Transform, Keep.World);
        var panel = canvas.Child("Panel");
        panel.Area.SetSize(400, 400);
        panel.Add<Picture>(picture => picture.Color = new Color(0, 1, 0));
        if (!meshFirst)
            Square(default, Red).Transform.SetParent(canvas.Transform, Keep.World);
        Engine.Step();
        Engine.Step(draw: true);
        var picture = Graphics.Picture();
        AssertLike(meshFirst ? Green : Red, picture.Pixels()[picture.Height / 2 * picture.Width + picture.Width / 2]);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(false, 0, 0)]
    [InlineData(false, 300, 700)]
    [InlineData(true, 300, 700)]
    public void ScreenAndWorldAgree(bool flat, float x, float y)
    {
        _camera.Target = null;
        _camera.Flat = flat;
        // Moved and turned, the camera can't hide a mistake that would cancel out at the origin.
        _camera.Transform.Position = new(3, 1, -4);
        _camera.Transform.Angles = new(20, 130, 0);
        var world = _camera.ToWorld(new(x, y), 7);
        var screen = _camera.ToScreen(world);
        Assert.Equal(0, Vector3.Distance(new(x, y, 7), screen), 0.01f);
        var ray = _camera.RayAt(new(x, y));
        // The cross product is zero only if the point lies on the line of the ray, whatever its
        // distance.
        Assert.Equal(0, Vector3.Cross(world - ray.Origin, ray.Direction).Length(), 0.001f);
    }

    /// <summary>Slices on a board: without a graphics card, too, many shadows in one place are no darker than one.</summary>
    [Fact]
    public void ShadowsOfThingsThatMoveTogetherDontAddUp()
    {
        Screen.Quality = Quality.Low;
        // The sun shines down and away from the camera: from a square at 8 to the board at 10 the
        // shadow sinks by 2 * 0.4 = 0.8, so it shows below the square.
        new SceneObject("Light").Add<Lighting>(light => light.SunDirection = Vector3.Normalize(new(0, -0.4f, 1)));
        Square(new(0, 0, 10), new(200, 200, 200, 0)).Transform.LocalScale = new(20);
        var open = Look(32, 22);
        var alone = BehindMoving(1);
        // The lower bound rules out the red square itself, which has no green, and the upper one
        // demands a visible shadow.
        Assert.InRange(alone.G, 1, open.G - 20);
        Assert.Equal(alone, BehindMoving(4));
    }

    /// <summary>Without a graphics card they flashed there whenever the picture of still things was drawn anew.</summary>
    [Fact]
    public void ShadowsOfMovingThingsDontFallOnAMirror()
    {
        Screen.Quality = Quality.Low;
        new SceneObject("Light").Add<Lighting>(light => light.SunDirection = Vector3.Normalize(new(0, -0.4f, 1)));
        var glass = Square(new(0, 0, 10), new(200, 200, 200, 0));
        glass.Transform.LocalScale = new(20);
        glass.Add<Mirror>();
        Square(new(0, 0, 12), Green).Transform.LocalScale = new(20);
        // Arguments are evaluated from left to right, so the first look is taken before the moving
        // square exists. Both must be equal: the glass shows no trace of a shadow.
        Assert.Equal(Look(32, 22), BehindMoving(1));
    }

    Rgba BehindMoving(int count)
    {
        // Without ToList each loop below would run the query again and make new squares instead of
        // moving and destroying these.
        var things = Enumerable.Range(0, count).Select(i => Square(new(0, 0, 8), Red)).ToList();
        // The squares are drawn once at rest, then moved, and the second look after the move is
        // the one that counts.
        Look(32, 22);
        foreach (var thing in things)
            thing.Transform.Position += new Vector3(0.01f, 0, 0);
        Look(32, 22);
        var seen = Look(32, 22);
        foreach (var thing in things)
            thing.Destroy();
        // Destroyed objects leave at the end of a frame; without this step they could still be
        // there for the next call.
        Steps(1);
        return seen;
    }

    [Fact]
    public void EveryShaderCanBeDrawnWithInBothQualities()
    {
        foreach (var quality in Enum.GetValues<Quality>())
        {
            Screen.Quality = quality;
            // Test/Broken is faulty on purpose and has its own test below. The quality is set
            // first because each shader is prepared under both.
            Assert.All(Shader.All.Where(shader => shader.Name != "Test/Broken"), shader => shader.Prepare());
        }
    }

    [Fact]
    public void AFaultyShaderIsNamedAndItsThingStillSeen()
    {
        Square(new(0, 0, 5), Red).Get<Renderer>()!.Materials.Add(new Material(Shader.Find("Test/Broken")!));
        // Drawn twice, the thing keeps its own colour both times, but Assert.Single allows one
        // report only: the fault must not be logged again with each picture.
        AssertLike(Red, Look(32, 32));
        AssertLike(Red, Look(32, 32));
        Assert.Contains("Test/Broken", Assert.Single(Errors));
    }
}

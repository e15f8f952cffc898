/// <summary>
/// Checks where anchors, grids and scrolling put rectangles, in canvas units counted from the
/// middle of the canvas. The tests hang boxes below the canvas that the constructor prepares,
/// change a parent, a size or an input, and compare the edges that result. Anchored places are read
/// back at once, while grids and scroll views are given engine steps before they are read.
/// </summary>
public class LayoutTests : EngineTest
{
    readonly SceneObject _canvas = new("canvas");

    public LayoutTests() => _canvas.Add<Canvas>();

    SceneObject Box(SceneObject parent, float width, float height)
    {
        var box = parent.Child("box");
        box.Area.SetSize(width, height);
        return box;
    }

    /// <summary>Left, bottom, right and top on the canvas.</summary>
    static Vector4 Edges(SceneObject o)
    {
        // Rect is relative to the pivot, so the position has to be added, brought from world to
        // canvas units by 76.8. Rounding takes away float noise.
        var (place, rect) = (o.Transform.Position * 76.8f, o.Area.Rect);
        return new(MathF.Round(place.X + rect.X), MathF.Round(place.Y + rect.Y), MathF.Round(place.X + rect.Max.X),
            MathF.Round(place.Y + rect.Max.Y));
    }

    [Fact]
    public void AnchoredThingsFollowTheirParentAtOnce()
    {
        var parent = Box(_canvas, 400, 200);
        var corner = Box(parent, 50, 50);
        // The middle lies 30 in from the upper right corner: at a parent size of 600 x 300 that is
        // (300 - 30, 150 - 30) = (270, 120), with 25 to each side.
        corner.Area.Place(Vector2.One, new(-30, -30), new(50));
        var inside = Box(parent, 10, 10);
        // The margins run left, top, right, bottom: in 400 x 200 the left edge is -200 + 10 and
        // the bottom one -100 + 40.
        inside.Area.Stretch(10, 20, 30, 40);
        Assert.Equal(new(-190, -60, 170, 80), Edges(inside));

        parent.Area.SetSize(600, 300);
        Assert.Equal(new(245, 95, 295, 145), Edges(corner));
        Assert.Equal(new(-290, -110, 270, 130), Edges(inside));

        parent.Area.Pivot = Vector2.Zero;   // the rectangle moves, what hangs on it goes along
        Assert.Equal(new(545, 245, 595, 295), Edges(corner));
    }

    [Fact]
    public void AnItemPulledOutOfItsListStaysWhereItIsOrTakesItsNewPlace()
    {
        var (list, table) = (Box(_canvas, 200, 200), Box(_canvas, 400, 100));
        table.Area.Place(new(0.5f), new(300, 50), new(400, 100));
        var item = Box(list, 40, 40);
        // The list's lower left corner is at -100, so the item's middle is at -70. Below the
        // table, whose corner is at (100, 0), the same offset gives (130, 30).
        item.Area.Place(Vector2.Zero, new(30, 30), new(40));
        item.Transform.SetParent(table.Transform, Keep.World);
        Assert.Equal(new(-90, -90, -50, -50), Edges(item));

        // Going back with its world place kept restores the offset of 30, 30, which the plain
        // SetParent then carries over to the table.
        item.Transform.SetParent(list.Transform, Keep.World);
        item.Transform.SetParent(table.Transform);
        Assert.Equal(new(110, 10, 150, 50), Edges(item));   // 30, 30 from its new parent's corner
    }

    [Fact]
    public void ACanvasFillsItsCamerasView()
    {
        var camera = new SceneObject("camera").Add<Camera>(c => c.FieldOfView = 40);
        camera.Transform.Position = new(3, 2, 1);
        camera.Transform.LocalAngles = new(20, 70, 0);
        _canvas.Get<Canvas>()!.Camera = camera;
        var button = Box(_canvas, 80, 80);
        // The button covers 20 to 100 from the right edge, so 60 hits it and 110 misses by ten,
        // however the camera is turned.
        button.Area.Place(new(1, 0), new(-60, 60), new(80));
        button.Add<Picture>();
        Steps(2);
        Assert.Equal(button, Interface.TargetAt(new(Screen.Width - 60, 60))!.Object);
        Assert.Null(Interface.TargetAt(new(Screen.Width - 110, 60)));
    }

    [Fact]
    public void ListsGrowWithTheirItemsAndKeepThemWhenSwitchedOff()
    {
        var list = Box(_canvas, 330, 10);
        // Three cells and two gaps take 320 of the 330 in width, so the fourth item opens a second
        // row: 100 + 10 + 100 = 210 high.
        var grid = list.Add<GridLayout>(g => (g.CellSize, g.Spacing) = (new(100), new(10)));
        list.Add<FitContent>(fit => fit.Horizontal = false);
        var items = Enumerable.Range(0, 4).Select(_ => Box(list, 1, 1)).ToList();
        Engine.Step();
        Assert.Equal(210, list.Area.Size.Y);   // three and one
        Assert.Equal(new(-165, 5, -65, 105), Edges(items[0]));
        Assert.Equal(new(-165, -105, -65, -5), Edges(items[3]));

        grid.Enabled = false;
        // With the grid off, the gap must stay open; switched on again, it puts the three that are
        // left into one row of 100.
        items[0].Destroy();
        Engine.Step();
        Assert.Equal(new(-165, -105, -65, -5), Edges(items[3]));
        grid.Enabled = true;
        Engine.Step();
        Assert.Equal(100, list.Area.Size.Y);
    }

    /// <summary>Whatever the player does, the list comes to rest within its ends.</summary>
    [Theory]
    [InlineData("flung down", 60, true)]
    [InlineData("flung up beyond the end", -200, true)]
    [InlineData("pulled over the end", 500, false)]
    public void AScrolledListComesToRestWithinItsEnds(string what, float finger, bool flung)
    {
        var view = Box(_canvas, 300, 300);
        view.Add<Picture>();
        var content = Box(view, 300, 900);
        var scroll = view.Add<ScrollView>(s => s.Content = content.Area);
        // Place.Y is 1 at the top and 0 at the bottom. The content is 600 higher than the view, so
        // a finger that moves up by 60 takes about 0.1 off it.
        scroll.Place = new(0, 1);
        Steps(2);
        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        InputSystem.Feed(InputEvent.Press(middle));
        Engine.Step();
        var furthest = 0f;
        for (var i = 1; i <= 4; i++)
        {
            InputSystem.Feed(InputEvent.Move(middle + new Vector2(0, finger * i / 4)));
            Engine.Step();
            furthest = MathF.Max(furthest, MathF.Max(scroll.Place.Y - 1, -scroll.Place.Y));
        }
        // A finger that rests for 30 frames before it lets go is no fling.
        if (!flung)
            Steps(30);
        InputSystem.Feed(InputEvent.Release(middle + new Vector2(0, finger)));
        var released = scroll.Place.Y;
        Steps(240);
        Assert.True(scroll.Place.Y is >= -0.001f and <= 1.001f, $"{what}: rests at {scroll.Place.Y}");
        Assert.Equal(Vector2.Zero, scroll.Velocity);
        if (flung && finger > 0)
            Assert.True(scroll.Place.Y < released - 0.02f, $"{what}: it should glide on");
        // Moving down from the top pulls past the end. Following the finger fully would give 200 /
        // 600 = 0.33, so the limit of 0.3 proves resistance.
        if (finger < 0)
            Assert.InRange(furthest, 0.01f, 0.3f);   // it gave way, less than the finger went
    }
}

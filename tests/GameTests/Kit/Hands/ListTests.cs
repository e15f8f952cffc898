/*
 * Checks how the lists of HandsSheet answer to fingers and the mouse wheel: lists that scroll and
 * let items be taken out, one that rests on whole cells, and a wheel of choices. Each test has a
 * game of its own, feeds input, waits for the movement to settle and reads the result from the
 * scene, often through Scrolled and Items. Dispose ends the game and then demands a journal
 * without errors.
 */
using SnowTown.Kit.Lists;
using SnowTown.Look.Parts;
using SnowTown.Playing;

namespace GameTests.Kit.Hands;

public sealed class ListTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "HandsSheet" });

    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>
    /// The first four names in the order of the children. When an item leaves, the next ones move
    /// up: without the goggles the row reads "hat shoe skis poles".
    /// </summary>
    static string Items(string list) =>
        string.Join(" ", SceneObject.Find($"{list}/Content")!.Transform.Children.Take(4).Select(item => item.Object.Name));

    static Vector3 Scrolled(string list) => SceneObject.Find($"{list}/Content")!.Area.Position;

    [Theory]
    [InlineData("Row", "goggles", -100, 20, true, "hat shoe goggles skis")]     // along
    [InlineData("Row", "goggles", 20, 250, false, "hat shoe skis poles")]       // out, dropped beside it
    [InlineData("Row", "goggles", 20, 45, false, "hat shoe goggles skis")]      // out, dropped above it
    [InlineData("Box", "shoe", 10, 100, true, "hat shoe goggles skis")]
    [InlineData("Box", "shoe", 300, 10, false, "hat shoe goggles skis")]        // nothing may stay beside this one
    public void AFingerScrollsTheListOrTakesAnItemOut(string list, string item, float x, float y, bool scrolls, string items)
    {
        // The main direction of the pull decides. The row lies sideways, so (-100, 20) scrolls it
        // and (20, 250) takes the item out; for the box, which scrolls up and down, it is the
        // other way round.
        new Finger(_game).Press($"{list}/Content/{item}").Move(x, y).Release();
        _game.Wait(0.6f);
        // Content that was never scrolled lies at zero, which is the default vector.
        Assert.Equal(scrolls, Scrolled(list) != default);
        Assert.Equal(items, Items(list));
        // The grid has to be at work again at the end, whichever way the item went.
        Assert.True(SceneObject.Find($"{list}/Content")!.Get<GridLayout>()!.Enabled);
        // Neither a scroll nor a pull may count as a click on the item where it began.
        _game.Expect("no text \"clicked: goggles\"");
    }

    [Fact]
    public void AFingerHoldsAListThatFliesBy()
    {
        // Fifty units a step is fast enough that the list still glides after the release.
        new Finger(_game).Press("Row/Content/poles").Move(-300, 0, 6).Release();
        _game.Wait(0.1f);
        var finger = new Finger(_game).Press("Row/Content/pizza");
        // Read after the press has had its step. The place must stay the same while the finger
        // rests and also after it lifts, so the old flight may not go on.
        var held = Scrolled("Row");
        _game.Wait(0.5f);
        Assert.Equal(held, Scrolled("Row"));
        finger.Release();
        _game.Wait(0.5f);
        Assert.Equal(held, Scrolled("Row"));
    }

    [Fact]
    public void AListScrollsOnWhenTheItemBelowTheFingerIsGone()
    {
        var finger = new Finger(_game).Press("Box/Content/shoe").Move(0, 60);
        // The item goes while the finger is still on it, and the drag has to live on without it.
        SceneObject.Find("Box/Content/shoe")!.Destroy();
        finger.Move(0, 10).Release();
        _game.Wait(1);
        Assert.True(SceneObject.Find("Box/Content")!.Get<GridLayout>()!.Enabled);

        // One notch must still move the list by more than 50, which shows that the lost item
        // didn't leave it stuck.
        var before = Scrolled("Box").Y;
        InputSystem.Feed(InputEvent.Wheel(new(300, 150), new(0, -1)));
        _game.Wait(1);
        Assert.True(Scrolled("Box").Y > before + 50);
    }

    /// <summary>Without a row of its own the item would jump when the grid takes over.</summary>
    [Fact]
    public void AnItemFliesToThePlaceThatTheGridGivesIt()
    {
        new Finger(_game).Press("Box/Content/poles").Move(250, 10).Release();
        _game.Wait(0.25f);
        // Taken when the flight is over. If the grid gave the item another place, the second look
        // half a second later would differ.
        var flown = SceneObject.Find("Box/Content/poles")!.Transform.LocalPosition;
        _game.Wait(0.5f);
        Assert.Equal(flown, SceneObject.Find("Box/Content/poles")!.Transform.LocalPosition);
    }

    [Theory]
    [InlineData(-5, 60, 0)]     // 5 of 150 units, slowly: 3 percent
    [InlineData(9, 60, 1)]      // 6 percent
    [InlineData(80, 60, 1)]
    [InlineData(40, 1, 1)]      // a flick
    [InlineData(-80, 60, 0)]    // nothing above the first
    public void AListRestsOnWholeCells(float pull, int steps, int cell)
    {
        var list = SceneObject.Find("Pages")!.Get<ScrollSnapVertical>()!;
        var released = new List<int>();
        list.onRelease += released.Add;
        // With no threshold, pulls as small as 5 and 9 units count as drags.
        Interface.DragThreshold = 0;
        new Finger(_game).Press("Pages").Move(0, pull, steps).Release();
        _game.Wait(0.4f);
        Assert.Equal(cell, list.cellIndex);
        // A cell is 150 high, so cell 1 rests at 150 and cell 0 at 0.
        Assert.Equal(150 * cell, Scrolled("Pages").Y, 0.01f);
    }

    [Theory]
    [InlineData(new[] { -1f, -1, -1 }, "poles")]         // the shoe lies in the middle first
    [InlineData(new[] { -0.4f, -0.4f, -0.4f }, "goggles")]
    [InlineData(new[] { -3f, 1 }, "skis")]
    [InlineData(new[] { -50f }, "gift")]                // the last but one
    [InlineData(new[] { -1f, 5 }, "shoe")]
    public void TheMouseWheelTurnsTheBigWheelThingByThing(float[] notches, string middle)
    {
        var wheel = SceneObject.FindFirst<ChoiceWheel>()!;
        foreach (var notch in notches)
        {
            // A notch down goes one thing on and a notch up one back: -3 and then 1 leads from the
            // shoe over the poles to the skis. Three times -0.4 makes -1.2, which is one whole
            // thing. Beyond the ends the wheel stops, as -50 and 5 show.
            InputSystem.Feed(InputEvent.Wheel(new(1100, 430), new(0, notch)));
            _game.Step();
        }
        _game.Wait(1);
        Assert.Equal(middle, wheel.Items.MinBy(thing => MathF.Abs(thing.Transform.LocalPosition.Y))!.Name);
        // The nearest thing must also lie within half a unit of the middle, so the wheel isn't
        // resting between two.
        Assert.Equal(0, wheel.Items.Min(thing => MathF.Abs(thing.Transform.LocalPosition.Y)), 0.5f);
    }

    [Fact]
    public void AListWithoutEndsGoesRound()
    {
        var list = SceneObject.Find("Pages")!.Get<ScrollSnapVertical>()!;
        list.wrapAround = true;
        for (var i = 0; i < 14; i++)
        {
            list.SnapToPrev();
            _game.Wait(0.3f);
        }
        // `actualIndex` counts on below zero instead of starting over at the last cell.
        Assert.Equal(-14, list.actualIndex);
        _game.Tap("Pages/Content/gift");   // two before the first, once round
    }

    [Fact]
    public void ASingleCellStaysBelowTheFinger()
    {
        var list = SceneObject.Find("Pages")!.Get<ScrollSnapVertical>()!;
        list.wrapAround = true;
        // Only the first cell stays active. Although the list wraps around, a pull of 40 has to
        // bring that same cell back to zero.
        foreach (var other in SceneObject.Find("Pages/Content")!.Transform.Children.Skip(1))
            other.Object.ActiveSelf = false;
        new Finger(_game).Press("Pages").Move(0, 40).Release();
        _game.Wait(0.5f);
        Assert.Equal((0, 0), (list.cellIndex, MathF.Round(Scrolled("Pages").Y)));
    }

    [Fact]
    public void OtherItemsComeUpInPlaceOfTheOldOnes()
    {
        var list = SceneObject.Find("Box")!.Get<LumoScrollControl>()!;
        // The finger still holds the shoe outside the box while the items are replaced, and lets
        // go only afterwards. The old shoe may not come back into the list, and the tap at the end
        // shows that touches still get through.
        var finger = new Finger(_game).Press("Box/Content/shoe").Move(200, 10);
        list.Run(list.LoadItemList(() => new SceneObject("new", list.GridGroup.Transform).Area.SetSize(110, 110)));
        _game.Wait(0.5f);
        finger.Release();
        _game.Wait(0.6f);
        Assert.Equal("new", Items("Box"));
        _game.Tap("Normal");
        _game.Expect("text \"clicked: normal\"");
    }
}

/// <summary>
/// Feeds presses, moves, releases and wheel turns to the input system, steps the engine and checks
/// which gestures are told. The constructor subscribes to the gesture events, which leave their
/// lines in _heard; continuous gestures go through Hear. Gestures are told during an engine step,
/// so the tests feed input, step and only then look at the list.
/// </summary>
public class GestureTests : EngineTest
{
    readonly List<string> _heard = [];

    public GestureTests()
    {
        Gestures.Tapped += _ => _heard.Add("tap");
        Gestures.Swiped += swipe => _heard.Add($"swipe {swipe.Move.X}");
        Gestures.Dragged += drag => Hear("drag", drag);
        Gestures.TwoFingerDragged += drag => Hear("two", drag);
        Gestures.Pinched += pinch => Hear("pinch", pinch);
        Gestures.Twisted += twist => Hear("twist", twist);
    }

    void Hear(string what, ContinuousGesture gesture)
    {
        var line = $"{what} {gesture.Phase}";
        // A gesture told several times in the same phase leaves one line, so the expected texts
        // don't depend on the number of frames.
        if (_heard.LastOrDefault() != line)
            _heard.Add(line);
    }

    /// <summary>
    /// With one finger at 100, moving the other from 200 to 260 changes both their middle (150 to
    /// 180) and their distance (100 to 160), which gives a drag and a pinch. Moving it to 199, 112
    /// keeps the distance at about 99.7 and turns the line by about 7 degrees, so only a twist is
    /// told.
    /// </summary>
    [Theory]
    [InlineData("down 1 100 100, up 1 103 100", "tap")]
    [InlineData("down 1 100 100, wait, up 1 103 100", "")]
    [InlineData("down 1 100 100, move 1 150 100, up 1 200 100", "drag Started, drag Updated, drag Ended, swipe 100")]
    [InlineData("down 1 100 100, wait, move 1 150 100, move 1 200 100, up 1 200 100", "drag Started, drag Updated, drag Ended")]
    [InlineData("down 1 100 100, down 2 200 100, move 2 260 100, up 2 260 100, up 1 100 100",
        "two Started, two Updated, pinch Started, pinch Updated, two Ended, pinch Ended")]
    [InlineData("down 1 100 100, down 2 200 100, move 2 199 112, up 2 199 112, up 1 100 100",
        "twist Started, twist Updated, twist Ended")]
    [InlineData("down -1 100 100, move -1 150 100, up -1 150 100", "two Started, two Updated, two Ended")]
    [InlineData("wheel, wait", "pinch Started, pinch Updated, pinch Ended")]
    public void FingersAndTheMouseMakeGestures(string actions, string expected)
    {
        foreach (var action in actions.Split(", "))
        {
            var words = action.Split(' ');
            var at = words.Length < 4 ? default : new Vector2(float.Parse(words[2]), float.Parse(words[3]));
            var pointer = words.Length < 4 ? 0 : int.Parse(words[1]);
            switch (words[0])
            {
                case "down": InputSystem.Feed(InputEvent.Press(at, pointer)); break;
                case "move": InputSystem.Feed(InputEvent.Move(at, pointer)); break;
                case "up": InputSystem.Feed(InputEvent.Release(at, pointer)); break;
                case "wheel": InputSystem.Feed(InputEvent.Wheel(at, new(0, 1))); break;
                // Long enough that a press no longer counts as a tap, and a drag no longer ends in
                // a swipe.
                case "wait": Steps(30); break;
            }
            Engine.Step();
        }
        Engine.Step();
        Assert.Equal(expected, string.Join(", ", _heard));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(60)]
    public void WhereThingsAreCutASwipeIsToldOnItsWay(int steps)
    {
        Gestures.AreSwipesToldEarly = true;
        InputSystem.Feed(InputEvent.Press(new(100), 0));
        for (var i = 1; i <= steps; i++)
        {
            Engine.Step();
            InputSystem.Feed(InputEvent.Move(new(100 + 120f * i / steps, 100), 0));
        }
        Engine.Step();
        // The finger has gone 120 and is still down, so the swipe was told before the release,
        // which must not tell it again.
        Assert.Single(_heard, line => line.StartsWith("swipe"));
        InputSystem.Feed(InputEvent.Release(new(220, 100), 0));
        Engine.Step();
        Assert.Single(_heard, line => line.StartsWith("swipe"));
    }

    [Fact]
    public void TwoFingersMayTapInTurn()
    {
        InputSystem.Feed(InputEvent.Press(new(100), 1));
        Engine.Step();
        InputSystem.Feed(InputEvent.Release(new(100), 1));
        // One finger goes up and the other down within the same frame; they must still count as
        // two taps.
        InputSystem.Feed(InputEvent.Press(new(300), 2));
        Engine.Step();
        InputSystem.Feed(InputEvent.Release(new(300), 2));
        Engine.Step();
        Assert.Equal(["tap", "tap"], _heard);
    }
}

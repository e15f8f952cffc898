/// <summary>
/// Checks which widget a pointer hits and which events it then hears, in which order. The
/// constructor lays out a list with a button in it and a tool beside them. Their tellers write into
/// one shared list, so the order holds across widgets. A test feeds input, steps the engine and
/// compares that list with the expected lines.
/// </summary>
public class PointerTests : EngineTest
{
    readonly List<string> _heard = [];
    readonly SceneObject _canvas = new("canvas");
    readonly SceneObject _list, _button, _tool;

    public PointerTests()
    {
        _canvas.Add<Canvas>();
        _list = Box(_canvas, "list", -300, 400);
        // The list hears only drags and the button only presses, so a drag that begins on the
        // button has to reach its parent.
        _list.Add<DragTeller>(teller => teller.Heard = _heard);
        _button = Box(_list, "button", 0, 100);
        _button.Add<PressTeller>(teller => teller.Heard = _heard);
        _tool = Box(_canvas, "tool", 300, 100);
        _tool.Add<HoverTeller>(teller => teller.Heard = _heard);
        _tool.Add<PressTeller>(teller => teller.Heard = _heard);
        _tool.Add<DragTeller>(teller => teller.Heard = _heard);
        // Lets the canvas and its widgets settle before a test points at them.
        Steps(2);
    }

    static SceneObject Box(SceneObject parent, string name, float x, float size)
    {
        var box = parent.Child(name);
        box.Add<Picture>();
        box.Area.Place(new(0.5f), new(x, 0), new(size));
        return box;
    }

    /// <summary>
    /// A shift of 8 is still a click, while 30 starts a drag. If the drag goes to another widget,
    /// the pressed one gets its up at once and no click; a widget that is dragged itself keeps its
    /// click as long as the release is over it. At 200 the pointer has left the tool, which reaches
    /// 50 to each side, so exit comes and click doesn't. Switching touch off ends the hover but not
    /// a running drag. Hiding the tool leaves only the drag's end, and a lost pointer gives up
    /// without click.
    /// </summary>
    [Theory]
    [InlineData("quick click", "press button, release button", "button down, button up, button click")]
    [InlineData("a click forgives a tremble", "press button, move 8, release 8", "button down, button up, button click")]
    [InlineData("dragging the list loses the click of its button", "press button, move 30, move 60, release 60",
        "button down, button up, list start, list drag, list drag, list end")]
    [InlineData("what is dragged itself is clicked too", "press tool, move 30, release 30",
        "tool enter, tool down, tool start, tool drag, tool up, tool click, tool end")]
    [InlineData("let go elsewhere", "press tool, move 200, release 200",
        "tool enter, tool down, tool exit, tool start, tool drag, tool up, tool end")]
    [InlineData("touch switched off meanwhile", "press tool, off, move 30, move 40, release 40",
        "tool enter, tool down, tool exit, tool start, tool drag, tool drag, tool up, tool end")]
    [InlineData("switched off before", "off, press tool, release tool", "")]
    [InlineData("hidden while dragged", "press tool, move 30, hide, release 30",
        "tool enter, tool down, tool start, tool drag, tool end")]
    [InlineData("taken away by the system", "press tool, lose", "tool enter, tool down, tool up")]
    public void EventsComeInOneOrder(string what, string actions, string expected)
    {
        foreach (var action in actions.Split(", "))
        {
            Do(action.Split(' '));
            // One frame for each action, so that events of different actions can't merge.
            Engine.Step();
        }
        Steps(3);
        Assert.True(expected == string.Join(", ", _heard), $"{what}: {string.Join(", ", _heard)}");
        Assert.Empty(Errors);
    }

    Vector2 _pressed;

    void Do(string[] action)
    {
        // Numbers are distances from the press, not from the last move: "move 30, move 60" ends 60
        // to the right. Actions of one word don't use the place.
        var at = action.Length < 2 ? _pressed : action[1] switch
        {
            "button" => Middle(_button),
            "tool" => Middle(_tool),
            _ => _pressed + new Vector2(float.Parse(action[1]), 0),
        };
        switch (action[0])
        {
            case "press":
                _pressed = at;
                InputSystem.Feed(InputEvent.Press(at));
                break;
            case "move": InputSystem.Feed(InputEvent.Move(at)); break;
            case "release": InputSystem.Feed(InputEvent.Release(at)); break;
            case "lose": InputSystem.Feed(new(InputKind.PointerLost)); break;
            case "off": Interface.Enabled = false; break;
            case "hide": _tool.ActiveSelf = false; break;
        }
    }

    static Vector2 Middle(SceneObject o)
    {
        // Canvas units count from the middle and pointer places from the corner, so half the
        // screen is added.
        var place = o.Transform.Position * 76.8f;
        return new Vector2(place.X, place.Y) + new Vector2(Screen.Width, Screen.Height) / 2;
    }

    [Fact]
    public void AClickWithinOneFrameIsNotLost()
    {
        // Nothing is stepped between the four events, so looking only at the pointer's state once
        // a frame would find it up and miss both clicks.
        var at = Middle(_button);
        InputSystem.Feed(InputEvent.Press(at));
        InputSystem.Feed(InputEvent.Release(at));
        InputSystem.Feed(InputEvent.Press(at));
        InputSystem.Feed(InputEvent.Release(at));
        Steps(5);
        Assert.Equal(2, _heard.FindAll(line => line == "button click").Count);
    }

    [Fact]
    public void TheTopmostVisibleAndUncutWidgetIsHit()
    {
        var at = Middle(_button);
        Assert.Equal(_button, Interface.TargetAt(at)!.Object);
        // Hits come from front to back: the button is drawn over its list.
        Assert.Equal([_button, _list], Interface.Hits(at).Select(hit => hit.Object));

        // Only what is below the tool may be hit now, and the button isn't. It has to be reset for
        // the checks that follow.
        Interface.OnlyBelow = _tool;
        Assert.Null(Interface.TargetAt(at));
        Interface.OnlyBelow = null;

        // The scroll view cuts its content at 200 from the list's middle, and the button covers
        // 170 to 270. So 190 hits it and 230 finds nothing, although the button would be there.
        _list.Add<ScrollView>();
        _button.Transform.LocalPosition = new(220, 0, 0);   // half of it is cut off
        Steps(2);
        Assert.Equal(_button, Interface.TargetAt(Middle(_button) + new Vector2(-30, 0))!.Object);
        Assert.Null(Interface.TargetAt(Middle(_button) + new Vector2(10, 0)));
    }

    class Teller : SceneComponent
    {
        /// <summary>
        /// Replaced by the test's shared list when the teller is added.
        /// </summary>
        public List<string> Heard = [];
        protected void Say(string what) => Heard.Add($"{Object.Name} {what}");
    }

    sealed class HoverTeller : Teller, IPointerEnter, IPointerExit
    {
        public void OnPointerEnter(PointerEvent e) => Say("enter");
        public void OnPointerExit(PointerEvent e) => Say("exit");
    }

    sealed class PressTeller : Teller, IPointerDown, IPointerUp, IPointerClick
    {
        public void OnPointerDown(PointerEvent e) => Say("down");
        public void OnPointerUp(PointerEvent e) => Say("up");
        public void OnPointerClick(PointerEvent e) => Say("click");
    }

    sealed class DragTeller : Teller, IDragStart, IDrag, IDragEnd
    {
        public void OnDragStart(PointerEvent e) => Say("start");
        public void OnDrag(PointerEvent e) => Say("drag");
        public void OnDragEnd(PointerEvent e) => Say("end");
    }
}

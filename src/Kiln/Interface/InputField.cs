/*
 * Edits one line of text by keyboard and mirrors it into a Label with a blinking cursor. At most
 * one field per run has the focus, kept in the shared _focus; a click can set it, and losing it
 * raises Ended. While focused, Step takes in typed text and keys, raises Changed, calls Show and
 * only then gives up the focus. Text set by code passes through the same Cut and Show but raises
 * no Changed.
 */
namespace Kiln;

/// <summary>
/// A line of text that the player writes. It takes the keyboard from a click on it until Enter, Escape or a click elsewhere.
/// </summary>
public class InputField : SceneComponent, IPointerClick
{
    static readonly PerRun<InputField?> _focus = new(() => null);

    string _text = "";
    string? _shown;

    /// <summary>The field that has the keyboard.</summary>
    internal static InputField? Focus => _focus.Value.OrNone();

    public Label? Label { get; set; }

    /// <summary>Blinks behind the text; a child of the label's object.</summary>
    public SceneObject? Cursor { get; set; }

    public string Text
    {
        get => _text;
        set
        {
            _text = Cut(value);
            Show();
        }
    }

    public int Longest { get; set; } = 40;

    public bool Focused
    {
        get => Focus == this;
        set
        {
            if (value == Focused)
                return;
            var before = Focus;
            // The focus moves before Ended runs, so a handler already sees the new state. When
            // another field takes over, the former field's Ended is raised.
            _focus.Value = value ? this : null;
            before?.Ended?.Invoke(before._text);
            before?.Show();
            Show();
        }
    }

    /// <summary>The player is done, with the text.</summary>
    public event Action<string>? Ended;

    /// <summary>After every change by the player.</summary>
    public event Action<string>? Changed;

    void IPointerClick.OnPointerClick(PointerEvent e) => Focused = Group.Allows(Transform);

    protected override void OnStart() => Show();
    protected override void OnDisabled() => Focused = false;

    /// <summary>Once a frame while it has the focus.</summary>
    internal void Step()
    {
        var before = _text;
        if (Keys.Typed.Length > 0)
            _text = Cut(_text + Keys.Typed);
        var isDone = IsClickedAway();
        foreach (var key in Keys.Struck)
        {
            if (key == Key.Backspace)
                _text = WithoutLast(_text);
            isDone |= key is Key.Enter or Key.Escape;
        }
        if (_text != before)
            Changed?.Invoke(_text);
        Show();
        if (isDone)
            Focused = false;
    }

    /// <summary>
    /// Longest counts UTF-16 units. A cut never splits a surrogate pair: with 40, a pair at indices
    /// 39 and 40 is dropped whole and 39 units stay.
    /// </summary>
    string Cut(string text) => text.Length <= Longest
        ? text
        : char.IsHighSurrogate(text[Longest - 1]) ? text[..(Longest - 1)] : text[..Longest];

    static string WithoutLast(string text) => text.Length switch
    {
        0 => text,
        > 1 when char.IsLowSurrogate(text[^1]) => text[..^2],
        _ => text[..^1],
    };

    bool IsClickedAway()
    {
        foreach (var pointer in Pointers.All)
        {
            if (pointer.Phase != PointerPhase.Down)
                continue;
            // A press on this object or anything below it stays inside; one that reaches no widget
            // counts as elsewhere.
            var at = Interface.TargetAt(pointer.Position)?.Transform;
            while (at != null && at != Transform)
                at = at.Parent;
            if (at == null)
                return true;
        }
        return false;
    }

    void Show()
    {
        // Visible while the doubled time is even: 2.3 gives 4 and shows it, 2.7 gives 5 and hides
        // it.
        Cursor?.ActiveSelf = Focused && (int)(Clock.RealNow * 2) % 2 == 0;
        if (Label == null || _text == _shown)
            return;
        // Assigned before the width is read, because WidthOfText measures the label's own text.
        _shown = Label.Text = _text;
        if (Cursor == null)
            return;
        var (rect, width) = (Label.Object.Area.Rect, _text.Length == 0 ? 0 : Label.WidthOfText);
        var left = Label.Style.Align switch
        {
            Align.Left => rect.X + Label.Margins.X,
            Align.Right => rect.Max.X - Label.Margins.Z - width,
            _ => rect.Center.X - width / 2,
        };
        // Centred text 60 wide in a rectangle from -100 to 100 puts the cursor at -30 + 60 + 4 =
        // 34; it stops at 92, 8 before the right edge.
        Cursor.Transform.LocalPosition = new(Math.Min(left + width + 4, rect.Max.X - 8), rect.Center.Y, 0);
    }
}

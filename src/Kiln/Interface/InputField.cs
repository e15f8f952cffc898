namespace Kiln;

/// <summary>A line of text that the player writes. It takes the keyboard from a click on it until Enter, Escape or a click elsewhere.</summary>
public class InputField : SceneComponent, IPointerClick
{
    static readonly PerRun<InputField?> _focus = new(() => null);
    string _text = "";

    /// <summary>The field that has the keyboard.</summary>
    internal static InputField? Focus => _focus.Value.OrNone();

    public Label? Label { get; set; }

    public string Text
    {
        get => _text;
        set
        {
            _text = value.Length > Longest ? value[..Longest] : value;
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
            _focus.Value = value ? this : null;
            before?.End();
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
        foreach (var pointer in Pointers.All)
            if (pointer.Phase == PointerPhase.Down && !Interface.Hits(pointer.Position).Any(hit => hit.Object == Object))
                Focused = false;
        var before = _text;
        foreach (var key in Keys.Struck)
        {
            if (key == Key.Backspace && _text.Length > 0)
                _text = _text[..^(_text.Length > 1 && char.IsLowSurrogate(_text[^1]) ? 2 : 1)];
            else if (key is Key.Enter or Key.Escape)
                Focused = false;
        }
        if (Keys.Typed.Length > 0)
            _text = (_text + Keys.Typed) is { } all && all.Length > Longest ? all[..Longest] : _text + Keys.Typed;
        if (_text == before)
        {
            Show();
            return;
        }
        Show();
        Changed?.Invoke(_text);
    }

    void End()
    {
        Show();
        Ended?.Invoke(_text);
    }

    void Show()
    {
        if (Label == null)
            return;
        var cursor = Focused && (int)(Clock.RealNow * 2) % 2 == 0 ? "|" : "";
        if (Label.Text != _text + cursor)
            Label.Text = _text + cursor;
    }
}

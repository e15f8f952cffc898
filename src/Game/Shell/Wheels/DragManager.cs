using SnowTown.Kit;
using SnowTown.Kit.Popups;
using SnowTown.Look;

namespace SnowTown.Shell.Wheels;

/// <summary>A row that swells below the finger: a number, or a whole button.</summary>
public sealed class DragItem : WheelRow, IPointerDown, IPointerUp
{
    const float Swell = 1.1f, Seconds = 0.15f;

    Tween _swelling;
    float _scale = 1;

    public void OnPointerDown(PointerEvent e)
    {
        if (!_swelling.IsRunning)
            _scale = Transform.LocalScale.X;
        _swelling = Tween.Scale(Object, new(_scale * Swell), Seconds).Unscaled();
    }

    /// <summary>After a drag the wheel gives it its size.</summary>
    public void OnPointerUp(PointerEvent e)
    {
        if (!haveDraged)
            _swelling = Tween.Scale(Object, new(_scale), Seconds).Unscaled();
    }

    public override void Show(Color color)
    {
        if (Text != null)
            base.Show(color);
        else
            Object.ActiveSelf = color.A > 0;
    }
}

/// <summary>
/// The plain wheel: ages from the first to the last, with an end at both sides. So far only developers turn it.
/// </summary>
public sealed class DragManager : LumoGenericPopupBase
{
    const string Template = "Debug/Wheel";
    const float RowWidth = 150, RowHeight = 66;

    WheelDrum _drum = null!;

    public int minAge = 1, maxAge = 99, curAge = 1;

    public static DragManager Open() => LumoMainController.ShowPopup<DragManager>(Template)!;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("Wheel", Palette.Sky, 460, 520);
        var drum = WheelDrum.Add(panel, new(RowWidth + 60, RowHeight * 5), Palette.Violet,
            (Palette.Rose, new(RowWidth + 44, RowHeight + 18)), wheel =>
        {
            (wheel.itemSizeY, wheel.middleScale, wheel.middleReach, wheel.edgeScale) = (RowHeight, 1, 1, 0.8f);
            (wheel.isEndless, wheel.clickSound, wheel.toColor, wheel.fromColor) =
                (false, "sound_effect/spa_11_cucumber", Color.White, Color.White);
        }).At(-50, -20);
        drum.AddArrows(panel, 36, up: new(130, 40), down: new(130, -80));
        panel.PopupCloseButton();
        root.AddPopup<DragManager>(panel, "dragWheel", popup => popup._drum = drum);
    }

    protected override void OnRegister()
    {
        base.OnRegister();
        _drum.Fill(Enumerable.Range(minAge, maxAge - minAge + 1).Select(Row), above: curAge - minAge);
    }

    /// <summary>Buttons from elsewhere, such as those of make-up, become rows after the last age.</summary>
    public void Take(IEnumerable<SceneObject> buttons) => _drum.Wheel.Append(buttons.Select(button =>
    {
        button.Transform.SetParent(_drum.Wheel.Transform);
        return button.Add<DragItem>();
    }).ToList());

    WheelRow Row(int age)
    {
        var row = _drum.Wheel.Object.Child($"{age}").Sized(RowWidth, RowHeight);
        row.Add<Picture>(picture => picture.Color = Color.Clear);
        var label = Ui.Write(row, $"{age}", Ui.OnColor(Palette.Violet, 42));
        return row.Add<DragItem>(item => item.Text = label);
    }
}

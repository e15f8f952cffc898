using SnowTown.Kit;
using SnowTown.Kit.Popups;
using SnowTown.Look;

namespace SnowTown.Shell.Wheels;

/// <summary>A row that swells below the finger.</summary>
public sealed class DragItem : WheelRow, IPointerDown, IPointerUp
{
    const float Swell = 1.1f, Seconds = 0.15f;

    float _scale = 1;

    public void OnPointerDown(PointerEvent e)
    {
        _scale = Transform.LocalScale.X;
        Tween.Scale(Object, new(_scale * Swell), Seconds).Unscaled();
    }

    public void OnPointerUp(PointerEvent e) => Tween.Scale(Object, new(_scale), Seconds).Unscaled();
}

/// <summary>The plain wheel: ages from the first to the last, with an end at both sides. So far only developers turn it.</summary>
public sealed class DragManager : LumoGenericPopupBase
{
    const string Template = "Debug/Wheel";
    const float RowWidth = 150, RowHeight = 66;

    SnapWheel _wheel = null!;

    public int minAge = 1, maxAge = 99, curAge = 1;

    public static void Open() => LumoMainController.ShowPopup(Template);

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("Wheel", Palette.Sky, 420, 520);
        var wheel = panel.Child("Wheel").Add<SnapWheel>(w =>
        {
            (w.itemSizeY, w.middleScale, w.middleReach, w.edgeScale) = (RowHeight, 1, 1, 0.8f);
            (w.isEndless, w.clickSound, w.toColor, w.fromColor) = (false, "sound_effect/spa_11_cucumber", Color.White, Color.White);
        });
        panel.PopupCloseButton();
        root.AddPopup<DragManager>(panel, "dragWheel", popup => popup._wheel = wheel);
    }

    protected override void OnRegister()
    {
        base.OnRegister();
        _wheel.Fill(Enumerable.Range(minAge, maxAge - minAge + 1).Select(Row), above: curAge - minAge);
    }

    WheelRow Row(int age)
    {
        var row = _wheel.Object.Child($"{age}").Sized(RowWidth, RowHeight);
        row.Add<Picture>(picture => picture.Color = Color.Clear);
        var label = Ui.Write(row, $"{age}", Ui.OnColor(Palette.Violet, 42));
        return row.Add<DragItem>(item => item.Text = label);
    }
}

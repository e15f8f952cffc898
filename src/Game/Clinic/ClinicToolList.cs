/*
 * Builds the column of tools, the look of each in the hand, and the heart monitor. Add runs the
 * local Tool once per tool; Tool makes the icon, the tick and the Held object, lets a dress
 * function fill Held, and passes everything to a ClinicItemView. A dress function returns the
 * point that helps, from which the offset to the finger is reckoned. AddMonitor has to run before
 * Add, which takes the monitor as an argument, and Add has to run before the X-ray opens, because
 * Frame supplies the sheet that InsideView draws on.
 */
using SnowTown.Clinic.Tools;
using SnowTown.Kit.Tweens;
using SnowTown.Look;

namespace SnowTown.Clinic;

/// <summary>The list of tools at the right, and what each looks like in the hand.</summary>
static class ClinicToolList
{
    const float TickRadius = 17;
    const float LayerWide = 108;   // pictures in layers are twice as high

    /// <summary>
    /// From the point that helps to the finger, which would else hide it. Small: small children aim with the finger.
    /// </summary>
    static readonly Vector2 AwayFromTip = new(26, -26);

    public static SceneObject Add(SceneObject sheet, Transform hand, SceneObject monitor, InsideView inside)
    {
        // The size of 1 by 1 does not last, here or for the icons: ToolColumn.Arrange sets the
        // real ones from the window's width.
        var column = Ui.Picture(sheet, "Column", Sprites.Tray(Palette.Sky.Tint(0.45f)), 1, 1).Object;
        Tool(GameClinicItemId.Injector, "injector", Syringe, turn: 107);
        Tool(GameClinicItemId.Thermometer, "thermometer", Thermometer, turn: 73);
        Tool(GameClinicItemId.Stethoscope, "stethoscope", held =>
        {
            // The wave and the hearts are found by the names that AddMonitor gives them, so a new
            // name there has to be changed here as well.
            held.Add<ECGAnim>(anim => (anim.heartBeatParentObj, anim.waveImg, anim.hearts) =
                (monitor, monitor.Transform.Find("Wave")!.Object.Get<Picture>()!,
                    [.. Enumerable.Range(1, 3).Select(i => monitor.Transform.Find($"Heart{i}")!.Object)]));
            return Whole(held, "stethoscope", 190, new(4, 58));
        }, turn: -35);
        Tool(GameClinicItemId.Pill, "pill", held => Whole(held, "pill", 120, default));
        Tool(GameClinicItemId.Spray, "spray", held => Whole(held, "spray", 190, new(-62, 66)), speed: 1);
        Tool(GameClinicItemId.Cotton, "cotton", held => Whole(held, "cotton_swab", 190, new(-52, -52)), spots: 2, speed: 1);
        Tool(GameClinicItemId.IceBag, "icebag", held => Whole(held, "icebag", 176, default));
        Tool(GameClinicItemId.Perspective, "xray", held => Frame(held, inside), turn: 12);
        // The marker lies at 3.5 * Pitch, the height at which ToolColumn puts the tool with number
        // 1: (4.5 - 1) * Pitch.
        column.Add<TestScale>(list =>
            (list.MiddlePosition, list.Dis) = (column.Child("Next").At(0, 3.5f * ToolColumn.Pitch), 0.1f));
        column.Add<ToolColumn>();
        return column;

        void Tool(GameClinicItemId id, string icon, Func<SceneObject, Vector2> dress, int spots = 1, int speed = 5,
            float turn = 0)
        {
            var tool = column.Child($"{id}");
            tool.Add<Picture>(picture => picture.Color = Color.Clear);   // all of it can be touched
            var shown = Ui.Picture(tool, "Icon", Resources.Get<Sprite>($"clinic/icon_{icon}"), 1, 1);
            shown.Object.Add<ItemsDragScale>(item => item.mScale = new(1.08f));
            var tick = Ui.Tick(tool, radius: TickRadius).At(36, -28).Object;
            var held = tool.Child("Held").Sized(10, 10);
            // Has to come before the view is added, which needs both the point and what was built
            // in Held. The offset is that point plus AwayFromTip: for the spray (-62, 66) + (26,
            // -26) = (-36, 40).
            var tip = dress(held);
            tool.Add<ClinicItemView>(view =>
            {
                (view.itemID, view.mainShowIcon, view.completeObj, view.m_DragTrans, view.m_DragParTrans) =
                    (id, shown.Object, tick, held.Transform, hand);
                (view.offset, view.SickCount, view.speed, view.starParPerfab, view.TurnAtHome) =
                    (new(tip + AwayFromTip, 0), spots, speed, Resources.Get<ObjectTemplate>("Clinic/Healed")!, turn);
                // Frame alone makes an object of this name, so the other tools get null.
                view.bounsPanel = held.Transform.Find("Inside")?.Object;
            });
        }
    }

    /// <summary>
    /// One box of 108 by 216 for all layers, so that parts set at the same point fit onto each
    /// other.
    /// </summary>
    static Picture Layer(SceneObject on, string picture) =>
        Ui.Picture(on, picture, Resources.Get<Sprite>($"clinic/{picture}"), LayerWide, 2 * LayerWide);

    /// <summary>All of these return where the point is that helps.</summary>
    static Vector2 Whole(SceneObject held, string picture, float size, Vector2 tip)
    {
        Ui.Picture(held, "Picture", Resources.Get<Sprite>($"clinic/{picture}"), size, size);
        // Marks in the scene the same point that is returned; the two have to stay equal.
        held.Child("target").At(tip.X, tip.Y);
        return tip;
    }

    /// <summary>It points to the lower left, where her arm is.</summary>
    static Vector2 Syringe(SceneObject held)
    {
        const float lean = -62, drawnOut = 69, length = 96;
        var aside = new Vector2(-24, 24);   // so that it meets her sleeve
        var turned = held.Child("Turned").Sized(10, 10).At(aside.X, aside.Y);
        turned.Transform.LocalAngles = new(0, 0, lean);
        var main = turned.Child("Main").Sized(10, 10);
        // Pusher sits 69 down and the rod 69 up again, so the rod starts level with the barrel,
        // while its local zero lies 69 units nearer to the needle.
        var pusher = main.Child("Pusher").Sized(10, 10).At(0, -drawnOut);
        var rod = Layer(pusher, "syringe_pusher").At(0, drawnOut);
        var barrel = Layer(main, "syringe_barrel");
        var liquid = Layer(main, "syringe_liquid");
        liquid.Fill = Fill.Vertical;
        Layer(main, "syringe_face");
        main.Child("target").At(0, -length);
        held.Add<InjectorAnim>(anim =>
            (anim.mainObject, anim.injectorPusher, anim.injecterliquid, anim.InjectorIcon) = (main, rod, liquid, barrel));
        // Works out where target ends up as seen from Held: (0, -96) turned by -62 degrees is
        // about (-84.8, -45.1), and with aside (-108.8, -21.1). Change lean, length or aside
        // through the constants, or the offset and the target drift apart.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(lean));
        return new Vector2(sin, -cos) * length + aside;
    }

    static Vector2 Thermometer(SceneObject held)
    {
        const float lean = -118;
        var atLips = new Vector2(-10, 67);
        // The point that helps is the origin of Turned itself, so the lean does not move it and
        // atLips can be returned as it is. The layers are shifted by 70 to bring the bulb's end
        // there.
        var turned = held.Child("Turned").Sized(10, 10).At(atLips.X, atLips.Y);
        turned.Transform.LocalAngles = new(0, 0, lean);
        var tube = Layer(turned, "thermometer_tube").At(0, 70);
        var line = Layer(turned, "thermometer_column").At(0, 70);
        (line.Fill, line.FillAmount) = (Fill.Vertical, 0);
        var bulb = Layer(turned, "thermometer_bulb").At(0, 70);
        turned.Child("target").At(0, 0);
        held.Add<ThermometerAnim>(anim => (anim.animIamge, anim.head, anim.UIImage) = (line, bulb.Object, tube));
        return atLips;
    }

    /// <summary>A window on her bones, which stand still while it moves.</summary>
    static Vector2 Frame(SceneObject held, InsideView inside)
    {
        const float size = 370, open = 154, up = 52;
        var window = held.Child("Window").Sized(open, open).At(0, up);
        window.Add<ScrollView>(view => view.Vertical = false);
        // As large as the screen, not as the window: it holds the second camera's whole picture,
        // of which the window shows a piece 154 units wide.
        var bones = window.Child("Inside").Sized(Screen.Width, Screen.Height);
        inside.Sheet = bones.Add<LivePicture>(picture => picture.TakesTouches = false);
        Ui.Picture(held, "Frame", Resources.Get<Sprite>("clinic/frame"), size, size);
        held.Child("target").At(0, up);
        held.Add<LumoTweenScale>(tween => (tween.startAutomatically, tween.scaleRange) = (false, new(Vector3.One, new(1.1f))));
        return new(0, up);
    }

    /// <summary>Waits beyond the left edge, below the height of her face: in a narrow window it stands before her.</summary>
    public static SceneObject AddMonitor(SceneObject sheet)
    {
        var monitor = sheet.Child("Monitor").Sized(300, 300).At(Corner.Left, -122, -220);
        Ui.Picture(monitor, "Picture", Resources.Get<Sprite>("clinic/monitor"), 300, 300);
        var wave = Ui.Picture(monitor, "Wave", HeartPictures.Wave, 176, 64).At(0, -30);
        (wave.Fill, wave.FillAmount) = (Fill.Horizontal, 0);
        // Names count from 1 because Add looks for Heart1 to Heart3; (i - 2) * 52 sets them at
        // -52, 0 and 52.
        for (var i = 1; i <= 3; i++)
            Ui.Icon(monitor, $"Heart{i}", "heart", 40, shadow: false).At((i - 2) * 52, 24);
        monitor.ActiveSelf = false;
        return monitor;
    }
}

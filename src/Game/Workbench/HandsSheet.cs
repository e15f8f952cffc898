/*
 * Lays out one sheet with buttons, lists and a wheel, and shows what touches do to them. The scene
 * method builds the controls first and adds the view last, handing it the picture and the label
 * that its handlers use. Once started, the view listens to the shared click signal and writes the
 * key of the clicked button into the label, while pinch, drag and twist gestures scale and turn
 * the picture. The helper for things builds the items of the lists, the wheel and the loose tools
 * alike, with the button type as a type parameter.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Lists;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Touch;
using SnowTown.Look;
using SnowTown.Presentation;
using static SnowTown.Look.Palette;

namespace SnowTown.Workbench;

/// <summary>
/// Everything that hands can do: press, drag, scroll, pull out, pinch and turn. For developers; the game never leads here.
/// </summary>
sealed class HandsSheet : GameView
{
    static readonly string[] Things =
        ["hat", "shoe", "goggles", "skis", "poles", "dress", "pizza", "magnet", "star", "heart", "gift", "coin"];

    /// <summary>
    /// Both fields are filled by the scene method as the view is added, and are first used when a
    /// click or a gesture arrives.
    /// </summary>
    SceneObject _picture = null!;
    Label _told = null!;

    [Inject] public LumoUIButtonClickSignal uiButtonClickSignal { get; set; } = null!;

    [Scene("HandsSheet")]
    static void Build()
    {
        var sheet = Ui.Sheet();
        sheet.Child("Ground").Filling()
            .Add<Picture>(ground => (ground.Color, ground.TakesTouches) = (SnowShade.ToColor(), false));
        Lists(sheet);
        Wheel(sheet);
        Buttons(sheet);   // last: what is held lies over the lists
        var picture = Ui.Icon(sheet, "Bear", "gift", 180).At(130, 190).Object;
        var told = Ui.Text(sheet, "Told", "", Ui.Heading).Sized(700, 60).At(Corner.Bottom, 0, 40);
        // The picture and the label have to exist before this line, since the view gets them here
        // and does not look for them itself.
        sheet.Add<HandsSheet>(hands => (hands._picture, hands._told) = (picture, told));
    }

    static void Buttons(SceneObject sheet)
    {
        Ui.Button<LumoUINormalButton>(sheet, "Normal", "Normal", Rose, set: b => b.ButtonKey = "normal")
            .At(Corner.TopLeft, 150, 60);
        Ui.Button<LumoUITweenScaleButton>(sheet, "Breathing", "Breathing", Leaf, set: b => b.ButtonKey = "breathing")
            .At(Corner.TopLeft, 150, 170);
        Ui.RoundButton<LumoUINormalButton>(sheet, "Plain", "home", Sky, set: b =>
            (b.ButtonKey, b.pressScale.Used) = ("plain", false))
            .At(Corner.TopLeft, 340, 60);
        // The name must be the same as in the template attribute of the popup below, as it is the
        // only link between the two.
        Ui.RoundButton<LumoUINormalButton>(sheet, "PopupButton", "gift", Violet, set: b =>
            b.OnClickEvent += _ => LumoMainController.ShowPopup("HandsSheet/Popup"))
            .At(Corner.TopLeft, 340, 270);
        Selectable(sheet).At(Corner.TopLeft, 340, 170);
        Sound(sheet).At(Corner.TopLeft, 440, 270);
        Ui.RoundButton<SheetStartButton>(sheet, "Start", "play", Leaf).At(Corner.TopLeft, 540, 270);
        Ui.Button<LumoResetButton>(sheet, "Reset", "Reset", Coral, set: b => b.ButtonKey = "reset").At(Corner.TopLeft, 150, 270);
        for (var i = 0; i < 3; i++)
            Tab(sheet, i).At(Corner.TopLeft, 450 + i * 80, 60);
        // Both tools are made alike except for the way back: only the one named "Tool0" has the
        // back animation on. The test works because Thing gives its name to the object before the
        // button is set up.
        for (var i = 0; i < 2; i++)
            Thing<LumoUIDragButton>(sheet, $"Tool{i}", Things[i], b => b.m_EnableBackAnimation = b.Object.Name == "Tool0")
                .At(Corner.TopLeft, 470 + i * 120, 170);
    }

    [Template("HandsSheet/Popup")]
    static void Popup(SceneObject root)
    {
        var panel = root.PopupPanel("A popup", Pink, 620, 400);
        panel.PopupCloseButton();
        root.AddPopup<SheetPopup>(panel, "hands");
    }

    sealed class SheetPopup : LumoGenericPopupBase;

    /// <summary>Springs up again instead of leading to the town.</summary>
    sealed class SheetStartButton : LumoStartButton
    {
        /// <summary>
        /// The button shows itself at the start, and again after each click.
        /// </summary>
        protected override void OnStart()
        {
            base.OnStart();
            Show();
        }

        protected override void OnClick()
        {
            Hide();
            Show();
        }
    }

    /// <summary>
    /// Two pictures lie on each other, and both take touches, so a press lands whichever of them is
    /// on top. Only the upper one is handed over as the mark of selection; the click handler flips
    /// the state.
    /// </summary>
    static LumoUISelectableButton Selectable(SceneObject sheet)
    {
        var button = sheet.Child("Selectable").Sized(90, 90);
        Ui.Icon(button, "Off", "heart", 80).TakesTouches = true;
        var on = Ui.Icon(button, "On", "star", 80);
        on.TakesTouches = true;
        return button.Add<LumoUISelectableButton>(b =>
        {
            (b.ButtonKey, b.m_SelectGo) = ("selectable", on.Object);
            b.OnClickEvent += _ => b.IsSelected = !b.IsSelected;
        });
    }

    static LumoSoundButton Sound(SceneObject sheet)
    {
        var button = Ui.Icon(sheet, "Sound", "sound", 80);
        button.TakesTouches = true;
        return button.Object.Add<LumoSoundButton>(b =>
            (b.OnSprite, b.OffSprite) = (Sprites.Icon("sound"), Sprites.Icon("sound off")));
    }

    /// <summary>
    /// Both states have the same size and place, so a change does not move the tab. The selected
    /// picture starts switched off, and tab 0 is marked as the one selected by default.
    /// </summary>
    static CategoryButtonBase Tab(SceneObject sheet, int number)
    {
        var tab = sheet.Child($"Tab{number}").Sized(70, 70);
        var normal = Ui.Picture(tab, "Unselected", Sprites.Dish(Lilac, false), 70, 70, takesTouches: true).Object;
        var selected = Ui.Picture(tab, "Selected", Sprites.Dish(Lilac, true), 70, 70, takesTouches: true).Object;
        selected.ActiveSelf = false;
        return tab.Add<CategoryButtonBase>(b =>
        {
            (b.ButtonKey, b.defaultSelect) = ($"tab {number}", number == 0);
            (b.normalState, b.selectState) = (normal, selected);
        });
    }

    /// <summary>
    /// Things are pulled out across the direction in which their list scrolls: vertically from the
    /// row that scrolls sideways, horizontally from the box. If the two were the same, a drag could
    /// not tell scrolling from pulling out. The last list has cells as large as its window and no
    /// spacing, so one thing fills it at a time, and its things cannot be moved.
    /// </summary>
    static void Lists(SceneObject sheet)
    {
        var row = Ui.List(sheet, "Row", new(640, 130), new(110, 110), horizontal: true).At(-280, -50);
        row.Object.Add<LumoScrollControl>();
        Fill(row, DragMoveType.Vertical);
        var box = Ui.List(sheet, "Box", new(380, 240), new(110, 110)).At(-410, -240);
        box.Object.Add<LumoScrollControl>(list => list.Enable_Stay_Outside = false);
        Fill(box, DragMoveType.Horizontal);
        var pages = Ui.List(sheet, "Pages", new(150, 150), new(150, 150), spacing: 0).At(-60, -240);
        pages.SoftEdge = 6;
        pages.Object.Add<LumoScrollControl>();
        pages.Object.Add<ScrollSnapVertical>();
        foreach (var thing in Things)
            Thing<LumoScrollDragButtonOverride>(Ui.Items(pages), thing, thing, b => b.m_EnableMove = false);
    }

    /// <summary>Items of the wheel are items of a list like any other.</summary>
    static void Wheel(SceneObject sheet)
    {
        var wheel = Ui.Wheel(sheet, "Wheel", Pink);
        wheel.Object.Add<LumoScrollControl>();
        // Each item is created under the wheel's own parent object first and then made known to
        // the wheel.
        foreach (var thing in Things)
            wheel.InitAgeItems(Thing<LumoScrollDragButton>(wheel.scaleParent, thing, thing, b =>
                (b.m_EnableMove, b.pressScale.Used) = (false, false)).Object);
    }

    static void Fill(ScrollView list, DragMoveType pullOut)
    {
        foreach (var thing in Things)
            Thing<LumoScrollDragButton>(Ui.Items(list), thing, thing, b => b.m_DefaultDragType = pullOut);
    }

    /// <summary>
    /// Makes a dish with an icon and puts a button of the wanted type on it. The key is set before
    /// the caller's own settings run, so a caller can still replace it.
    /// </summary>
    static T Thing<T>(SceneObject parent, string name, string icon, Action<T> set) where T : LumoUINormalButton, new()
    {
        var thing = parent.Child(name).Sized(110, 110);
        thing.Add<Picture>(p => p.Sprite = Sprites.Dish(Lilac, false));
        Ui.Icon(thing, "Icon", icon, 70);
        return thing.Add<T>(b =>
        {
            b.ButtonKey = name;
            set(b);
        });
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(uiButtonClickSignal, OnClick);
        var touch = Object.Add<LumoTouchPriorityControl>();
        touch.EnableGesture<PinchGesture>(LumoGestureType.Pinch, OnPinch);
        // A drag of 100 to the right turns the picture by -1 radian, about 57 degrees. The twist
        // below arrives in degrees and is converted, because Turn takes radians.
        touch.EnableGesture<DragGesture>(LumoGestureType.Drag, drag => Turn(-drag.Delta.X * 0.01f));
        touch.EnableGesture<TwistGesture>(LumoGestureType.Twist, twist => Turn(float.DegreesToRadians(twist.Turn)));
    }

    void OnClick(LumoUINormalButton button) => _told.Text = $"clicked: {button.ButtonKey}";

    /// <summary>
    /// The limits hold for one event and not for the total size, as the factor is multiplied onto
    /// the present scale. A change of 100 gives 1.4; a change of -200 would give 0.2 and is held at
    /// 0.5, so the factor cannot reach zero or turn negative.
    /// </summary>
    void OnPinch(PinchGesture pinch) =>
        _picture.Transform.LocalScale *= Math.Clamp(1 + pinch.Change * 0.004f, 0.5f, 2);

    void Turn(float by) => _picture.Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, by);
}

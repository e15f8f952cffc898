/*
 * Tries out the choosing lists and the clip-driven panels on one sheet. Build makes two rows
 * through List, one that may be left without a choice and one whose choice opens a page, then a
 * swipe counter, a drawer and a popup. The drawer is built once and stays on the sheet, while the
 * popup is made from its template through the application's modality manager. Both take their
 * movement from ComeAndGo, and the line of text at the bottom reports choices and swipes.
 */
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.ViewLists;
using SnowTown.Presentation.Widgets;
using SnowTown.Start.Application;

namespace SnowTown.Workbench;

/// <summary>
/// Lists of which one item is chosen, and panels that a clip brings and takes away. For developers; the game never leads here.
/// </summary>
static class ChoicesSheet
{
    /// <summary>
    /// The modal handle and the template below must share this key, or the button finds no popup.
    /// </summary>
    const string ClipPopup = "ChoicesSheet/Popup";

    static readonly string[] Things = ["hat", "shoe", "goggles", "skis"];

    sealed class Thing : SceneComponent, IGenericListData<string>
    {
        /// <summary>
        /// Needs a child named "Icon", which the prefab in List makes. The object takes the icon's
        /// name too, and the handlers in Build read it from there.
        /// </summary>
        public void SetData(string icon) =>
            (Object.Name, Transform.Find("Icon")!.Object.Get<Picture>()!.Sprite) = (icon, Sprites.Icon(icon));
    }

    sealed class OneOrNone : ToggleViewList<Thing, string, string>;
    sealed class LastPressed : GoToggleViewList<Thing, string, string>;

    [Scene("ChoicesSheet")]
    static void Build()
    {
        var sheet = Ui.Sheet();
        sheet.Child("Ground").Filling().Add<Picture>(ground => ground.Color = Palette.SnowShade.ToColor());
        var told = Ui.Text(sheet, "Told", "", Ui.Heading).Sized(900, 60).At(Corner.Bottom, 0, 40);

        var one = List<OneOrNone>(sheet, 260, thing => thing.Add<Toggle>(toggle => toggle.Mark = Mark(thing)));
        // With this a second press on the chosen thing can leave the row empty, which the "not any
        // more" line reports.
        one.Object.Get<ToggleGroup>()!.AllowsNone = true;
        one.ToggleSelectedEvent += thing => told.Text = $"chosen: {thing.Object.Name}";
        one.ToggleUnSelectedEvent += thing => told.Text = $"not any more: {thing.Object.Name}";

        // The pages stand in the order of Things, as the row below does, so an index into the row
        // is also the index of its page.
        var pages = sheet.Add<ViewToggle>(pages =>
            pages.views = [.. Things.Select(icon => Ui.Icon(sheet, $"Page {icon}", icon, 120).At(330, 180).Object)]);
        var last = List<LastPressed>(sheet, 110, thing =>
        {
            thing.Add<Button>();
            // The tick is handed over as the object that stands for the selected state; the row
            // above gives its Toggle the same kind of mark.
            thing.Add<GoToggle>(toggle => toggle.selected = Mark(thing));
        });
        last.ToggleSelectedEvent += _ => pages.OpenView(last.SelectedIndex);

        var swipes = 0;
        sheet.Add<GestureController>(fingers => fingers.dragThreshold = 60).OnSwipeEvent += () =>
            told.Text = $"swipes: {++swipes}";

        var openDrawer = Ui.Button(sheet, "OpenDrawer", "Drawer", Palette.Violet).At(-330, -60);
        Ui.Button(sheet, "OpenPopup", "Popup", Palette.Sky).At(-330, -180).Clicked +=
            () => GameApplication.Instance!.ModalityManager.Add(new AppModalHandle(ClipPopup), isOverriding: true);
        // Drawer runs once, here, and only its OpenPanel is kept, so every click opens the same
        // panel instead of building another.
        openDrawer.Clicked += Drawer(sheet).OpenPanel;
    }

    static T List<T>(SceneObject sheet, float y, Action<SceneObject> choose)
        where T : GenericViewList<Thing, string, string>, new()
    {
        var row = sheet.Child(typeof(T).Name).Sized(480, 110).At(-200, y);
        row.Add<LineLayout>(line => line.Spacing = 16);
        // The prefab has to be set before SetItems, which makes the things from it. Within it the
        // icon comes before Thing, whose SetData looks for it, and choose adds whatever makes this
        // row's things selectable.
        var list = row.Add<T>(list => list.prefabData.itemPrefab = new(thing =>
        {
            thing.Sized(100, 100).Add<Picture>(dish => dish.Sprite = Sprites.Dish(Palette.Lilac, false));
            Ui.Icon(thing, "Icon", "star", 64);
            choose(thing);
            thing.Add<Thing>();
        }));
        list.SetItems(Things);
        return list;
    }

    static SceneObject Mark(SceneObject thing) => Ui.Tick(thing).At(Corner.TopRight, 14, 14).Object;

    /// <summary>The back key closes it.</summary>
    sealed class BackKey : SceneComponent, IBackButtonOwner
    {
        public InnerPopUpOpenClose Panel = null!;
        public bool IsShowed => IsBackButtonHeld;
        /// <summary>
        /// True only while the panel has come: once it is going or away, the key is no longer
        /// claimed.
        /// </summary>
        public bool IsBackButtonHeld => Object.Get<StateMachine>()!.IsIn("come");
        public void TriggerCloseButton() => Panel.ClosePanel();
    }

    static InnerPopUpOpenClose Drawer(SceneObject sheet)
    {
        var mask = Ui.Dim(sheet, "Mask").Object;
        // Hidden from the start; the drawer gets it as its mask further down.
        mask.ActiveSelf = false;
        var panel = sheet.Child("Drawer").Sized(420, 300).At(330, -110);
        Ui.Panel(panel, Palette.Mint);
        Ui.Ribbon(panel, "Title", "Drawer", Palette.Mint);
        panel.Add<StateMachine>(machine => machine.Graph = ComeAndGo());
        panel.Add<BackButtonListenHelper>();
        // The opener comes after the state machine whose graph moves the panel, and before the
        // back key and the close button, which both need it.
        var drawer = panel.Add<InnerPopUpOpenClose>(inner => inner.maskGameObject = mask);
        panel.Add<BackKey>(key => key.Panel = drawer);
        Ui.CloseButton(panel).Clicked += drawer.ClosePanel;
        return drawer;
    }

    [Template(ClipPopup)]
    static void Popup(SceneObject root)
    {
        Ui.Panel(root.Sized(520, 320), Palette.Sky);
        Ui.Ribbon(root, "Title", "A popup", Palette.Sky);
        root.Add<StateMachine>(machine => machine.Graph = ComeAndGo());
        root.Add<AppModalView>();
        var popup = root.Add<GameModalView>();
        Ui.CloseButton(root).Clicked += popup.Close;
    }

    static StateGraph ComeAndGo()
    {
        // The states name their clips, which are filled in below under the same names. Neither
        // transition has a source state; each waits for its trigger to be 1, and without a fade
        // the clip starts at full strength.
        var graph = new StateGraph().State("away", "away").State("come", "come").State("go", "go")
            .Transition(null, "come", fade: 0, when: new Condition(GameModalView.OPEN_TRIGGER, Compare.Equal, 1))
            .Transition(null, "go", fade: 0, when: new Condition(GameModalView.CLOSE_TRIGGER, Compare.Equal, 1));
        // Both sizes are 0: a panel that is away stays active but has no extent.
        Clip("away", 0.1f, 0, 0);
        // It grows from nothing to 1.1, beyond its full size, and settles at 1.
        Clip("come", 0.3f, 0, 1.1f, 1);
        // The event sits at the very end of the clip, so closing is completed only when the panel
        // has shrunk. Whoever changes the length must move the event as well.
        Clip("go", 0.2f, 1, 0).At(0.2f, nameof(GameModalView.OnCloseAnimationComplete));
        return graph;

        AnimationClip Clip(string name, float seconds, params float[] sizes)
        {
            var clip = new AnimationClip(name, seconds);
            // The empty path means the object that has the state machine, so the whole panel is
            // scaled, evenly in both directions.
            foreach (var side in new[] { Property.ScaleX, Property.ScaleY })
                clip.Track("", side, Curve.Lines(seconds, sizes));
            return graph.Clips[name] = clip;
        }
    }
}

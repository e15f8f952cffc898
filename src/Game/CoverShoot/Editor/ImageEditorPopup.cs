/*
 * Builds and runs the popup in which the last photo is decorated. Look makes the scene and hands
 * its pieces to the fields, Init wires the callbacks, and OnStart slides the panel in and fetches
 * the photo. A tab leads through OnCategoryButtonClick and LoadItem to InitCategoryItems, which
 * fills the list. From there a tap goes to OnItemButton, which swaps the sheet or masthead, or to
 * OnSelectSticker, which adds a sticker. PhotoSelectDict remembers the choices while the list is
 * emptied and refilled.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Lists;
using SnowTown.Kit.Tools;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Presentation.Modals;

namespace SnowTown.CoverShoot.Editor;

/// <summary>Decorates the last photo with a masthead, a thin sheet and stickers. Only developers come here.</summary>
public sealed partial class ImageEditorPopup : GameView
{
    const float PhotoWidth = 480, PhotoHeight = 601;
    /// <summary>
    /// Height at which the list's grid waits out of sight, and the time of one slide.
    /// </summary>
    const float Away = -1700, SlideSeconds = 0.3f;

    SceneObject mainTexture = null!, m_LeftItemPanel = null!, stickerPanel = null!;
    Picture editPanelBG = null!, decorateIamge = null!, coverImage = null!;
    LumoScrollControl scrollControl = null!;
    LumoMainController m_MainController = null!;
    /// <summary>
    /// Null until the first tab is chosen, which tells LoadItem that there is no old list to slide
    /// away.
    /// </summary>
    ImageEditorCategoryButton? m_curSelectCategoryButton;
    /// <summary>
    /// Its button may be gone after the list was refilled, so ask Exists before using it.
    /// </summary>
    PhotoItemButton? curSelectItemButton;

    /// <summary>What lies over the photo; 0: nothing.</summary>
    Dictionary<CoverEditCategory,
        int> PhotoSelectDict
    { get; } = new() { [CoverEditCategory.Cover] = 0, [CoverEditCategory.Dec] = 0 };

    public Picture EditPanelBg => editPanelBG;

    [Template("TakePhotoPopup")]
    static void Look(SceneObject root)
    {
        root.Filling();
        Ui.Dim(root);
        var photo = root.Child("Photo").Sized(PhotoWidth, PhotoHeight).At(-60, 0);
        // The order of these layers is the order on the photo: ground, photo, thin sheet,
        // masthead, stickers. The photo itself is put into Main later.
        var ground = Ui.Picture(photo, "Ground", null, 1, 1).Filling(-10, -10, -10, -10);
        var main = Ui.Layer(photo, "Main");
        var sheet = Ui.Picture(photo, "Decoration", null, 1, 1).Filling();
        var cover = Ui.Picture(photo, "Cover", null, 1, 1).Filling();
        var stickers = Ui.Layer(photo, "stickerLayer");
        var side = root.Child("Side").Sized(10, 10).At(Corner.Right, 130, 0);
        var panel = side.Child("Items").Sized(226, 640);
        Ui.Tray(panel, Palette.Lilac);
        var list = Ui.List(panel, "List", new(206, 610), new(200, 220)).Object.Add<LumoScrollControl>();
        foreach (var (category, icon) in new[] { (CoverEditCategory.Sticker, "star"), (CoverEditCategory.Dec, "snowflake"),
            (CoverEditCategory.Cover, "camera"), (CoverEditCategory.BG, "slope") })
            AddTab(root, category, icon);
        var border = AddBorder(root);
        root.Add<BaseModalView>();   // the back key closes it
        Ui.CloseButton(photo).Clicked += () => root.Get<AppModalView>()!.Close();
        // Init counts on these fields; a new piece of the scene has to be handed over here as
        // well.
        root.Add<ImageEditorPopup>(editor =>
        {
            (editor.mainTexture, editor.m_LeftItemPanel, editor.stickerPanel, editor.scrollControl) =
                (main, panel, stickers, list);
            (editor.editPanelBG, editor.decorateIamge, editor.coverImage) = (ground, sheet, cover);
            (editor.mSelectBorder, editor.mBoaderDragControl) = (border, border.Get<BoaderDragControl>(Search.Below)!);
        });
    }

    static void AddTab(SceneObject root, CoverEditCategory category, string icon)
    {
        // The place follows the category's number, not the order of the calls: BG is at 165,
        // Sticker at 55, Dec at -55 and Cover at -165.
        var tab = root.Child($"{category}Tab").Sized(92, 92).At(Corner.Right, 300, 165 - (int)category * 110);
        var card = Ui.Card(tab, Palette.Sky);
        var chosen = Ui.Layer(tab, "Chosen");
        // This card covers the tab's own one, so it must let touches through to it.
        Ui.Card(chosen, Palette.Yellow).TakesTouches = false;
        Ui.Icon(tab, "Icon", icon, 66);
        chosen.ActiveSelf = false;
        tab.Add<ImageEditorCategoryButton>(button =>
            (button.category, button.m_MainImage, button.selectState, button.defaultSelect) =
                (category, card, chosen, category == CoverEditCategory.Sticker));
    }

    protected override void OnWake()
    {
        base.OnWake();
        Init();
    }

    void Init()
    {
        // Goes through the setter, which hides the border until there is a sticker.
        mCurSelectSticker = null;
        // Starts 400 to the right; ShowMeumPanel brings it to 0.
        m_LeftItemPanel.Transform.LocalPosition = new(400, 0, 0);
        foreach (var tab in Object.GetAll<ImageEditorCategoryButton>(Search.Below))
            tab.OnSelect = OnCategoryButtonClick;
        // They have no picture yet. The ground appears in EnterEdit, the other two with the first
        // choice.
        foreach (var image in new[] { coverImage, decorateIamge, editPanelBG })
            image.Object.ActiveSelf = false;
        m_MainController = LumoMainController.Instance!;
        mBoaderDragControl.OnDragMoveUpdate += ContrlSelectSticker;
    }

    protected override void OnStart()
    {
        base.OnStart();
        StartCascade();
        ShowMeumPanel();
        ShowLastPhoto();
    }

    void ShowLastPhoto()
    {
        // Without a scene manager there is no photo, and the picture is made with none.
        var photo = SceneObject.FindFirst<CoverShootSceneManager>()?.LastPhoto;
        var shown = Ui.Picture(Object, "LastPhoto", photo, PhotoWidth, PhotoHeight);
        EnterEdit(shown.Object);
        // Centred after EnterEdit: the change of parent keeps its place in the world, which
        // needn't be the middle of the photo's frame.
        shown.At(0, 0);
    }

    public void ShowMeumPanel() => Tween.MoveAxis(m_LeftItemPanel, Axis.X, 0, 0.5f).With(Ease.OutQuad);

    public void EnterEdit(SceneObject target)
    {
        editPanelBG.Object.ActiveSelf = true;
        target.Transform.SetParent(mainTexture.Transform, Keep.World);
    }

    // ---- the list ----

    void OnCategoryButtonClick(ImageEditorCategoryButton tab)
    {
        if (tab == m_curSelectCategoryButton)
            return;
        // Has to come before the next line: isFirst is true only while no tab has been stored.
        Run(LoadItem(tab.Category, isFirst: m_curSelectCategoryButton == null));
        m_curSelectCategoryButton = tab;
    }

    /// <summary>The old things sink away, the new ones come up.</summary>
    IEnumerator LoadItem(CoverEditCategory category, bool isFirst)
    {
        // Touches are off until the new list has arrived, so that no second tab can start another
        // slide on the same grid. That takes 0.3 seconds for the first list, and twice that and a
        // frame for later ones. Any new way out of this method must switch touches and scrolling
        // on again.
        m_MainController.TouchEnable = false;
        scrollControl.ScrollRect.Enabled = false;
        var grid = scrollControl.GridGroup.Object;
        if (!isFirst)
        {
            Tween.MoveAxis(grid, Axis.Y, Away, SlideSeconds).With(Ease.Linear);
            // The old items are cleared only once they are out of sight; the new ones are made a
            // frame later.
            yield return Wait.Seconds(SlideSeconds);
            scrollControl.Clear();
            yield return null;
        }
        InitCategoryItems(category);
        // Half the list's height, so a list 610 high lets the grid come to rest at 305.
        var top = scrollControl.Object.Area.Size.Y / 2;
        grid.Transform.LocalPosition = grid.Transform.LocalPosition with { Y = Away };
        Tween.MoveAxis(grid, Axis.Y, top, SlideSeconds).With(Ease.OutQuad);
        yield return Wait.Seconds(SlideSeconds);
        scrollControl.ScrollRect.Enabled = true;
        m_MainController.TouchEnable = true;
    }

    void InitCategoryItems(CoverEditCategory category)
    {
        scrollControl.GridGroup.SetInfo(category.GetGridInfo());
        scrollControl.GridGroup.Columns = 1;
        // Counted from 1 like the pictures' names, which leaves 0 in PhotoSelectDict free to mean
        // nothing chosen.
        for (var i = 1; i <= category.GetCounts(); i++)
        {
            var item = PhotoItemButton.CreateItem(category, i, scrollControl.GridGroup.Transform);
            // Stickers get no onItemClick: a tap adds one more and leaves no tick.
            if (item is PhotoStickerItemButton sticker)
                sticker.OnSelectSticker = OnSelectSticker;
            else
                item.onItemClick = OnItemButton;
            // The buttons are new each time, so the tick is put back from the dictionary: with
            // masthead 3 chosen, a visit to another tab and back marks item 3 again. Grounds have
            // no entry, and their tick isn't restored.
            if (PhotoSelectDict.TryGetValue(category, out var chosen) && chosen == i)
                (item.Selected, curSelectItemButton) = (true, item);
        }
        scrollControl.InitSize();
        scrollControl.SetGridEnable(true);
    }

    void OnItemButton(PhotoItemButton item)
    {
        // A second tap on the chosen item changes nothing; there is no way here to take a sheet
        // off again.
        if (item == curSelectItemButton)
            return;
        // The former choice may belong to a list that has been cleared since.
        if (curSelectItemButton.Exists())
            curSelectItemButton!.Selected = false;
        (item.Selected, curSelectItemButton) = (true, item);
        // Only Cover and Dec have entries; a ground passes by without being stored.
        if (PhotoSelectDict.ContainsKey(item.Category))
            PhotoSelectDict[item.Category] = item.ItemIndex;
        ChangePhotoImage(item);
    }

    /// <summary>A ground can't change what is one picture already: it is only marked.</summary>
    void ChangePhotoImage(PhotoItemButton item)
    {
        var image = item.Category switch
        {
            CoverEditCategory.Dec => decorateIamge,
            CoverEditCategory.Cover => coverImage,
            _ => null
        };
        if (image == null)
            return;
        image.Object.ActiveSelf = true;
        // Item 2 of Cover gives Pic/cover_2, the large sheet that EditorPictures registers beside
        // the small icon.
        LumoSprite.SetSprite(image, item.Category.GetItemPicPath(item.ItemIndex));
    }
}

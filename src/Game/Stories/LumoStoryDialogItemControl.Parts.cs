/*
 * Puts together and places the pieces of a speech box: paper, name, picture, buttons, hand and the
 * living portrait. Prepare sets them up from the data before the box moves in, and CreateRole adds
 * the portrait if the speaker has no picture but has a side. PutPaper works out the places and
 * runs again whenever the screen changes its size, then from the data property. ShowWayOn is
 * called by the talking and the tip routines, and RemoveRole clears the portrait when the box
 * leaves or is destroyed.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Records;

namespace SnowTown.Stories;

// What the box consists of, and who stands beside it.
public sealed partial class LumoStoryDialogItemControl
{
    const float PictureBeside = 180, PictureAbove = 230;   // units from the edges of the screen
    const float Height = 768, LeastFoot = 30, LeastHead = 240;
    const float RoomForPicture = 150, PictureOnPaper = 70;

    static readonly Vector2 TipBesideButton = new(-50, -25);

    /// <summary>
    /// Shows the portrait's picture on the screen. It is made and destroyed together with
    /// CameraParent.
    /// </summary>
    LivePicture? _person;

    public Picture Paper { get; set; } = null!;
    public SceneObject m_TextTransform { get; set; } = null!;
    public Label m_text { get; set; } = null!;

    /// <summary>The speaker's picture, when she isn't there herself.</summary>
    public Picture m_HeadIcon { get; set; } = null!;
    public Label? m_NameText { get; private set; }

    /// <summary>Goes on.</summary>
    public LumoUINormalButton m_Close { get; set; } = null!;

    /// <summary>The place of the large button, which shows where it leads.</summary>
    public SceneObject m_Button { get; set; } = null!;

    /// <summary>A hand that shows where to tap.</summary>
    public Hand m_Tip { get; set; } = null!;

    /// <summary>-1: beside somebody at the left edge of the screen; 1: at the right one; 0: in the middle.</summary>
    public float PaperSide { get; set; }

    /// <summary>Who speaks, alive.</summary>
    public StoryPortrait? CameraParent { get; private set; }

    /// <summary>Where she is shown: behind the boxes.</summary>
    public SceneObject Portraits { get; set; } = null!;

    /// <summary>
    /// Call it once for a box: a second call would add another ribbon and more click handlers.
    /// </summary>
    void Prepare(LumoStoryDialogDataModel pData)
    {
        var color = Speaker.Of(pData.gameRoleID).Color;
        Paper.Sprite = Sprites.Box(color);
        m_TextTransform.Transform.LocalPosition = pData.TextRootPosition;
        // The words start at no size, and each line makes them grow.
        m_TextTransform.Transform.LocalScale = Vector3.Zero;
        ShowName(pData, color);
        PutPaper(pData);
        m_Close.OnClickEvent += _ => OnButtonClick();
        // Hidden by its scale and not switched off, because ShowWayOn switches the object on again
        // for each line.
        if (!pData.canClickDialogClose)
            m_Close.Transform.LocalScale = Vector3.Zero;
        m_Tip.Press(0, 0);
        if (pData.buttonEnable)
            ShowButton(pData.buttonIcon);
        m_Tip.Object.ActiveSelf = m_Close.Object.ActiveSelf = false;
        m_Button.ActiveSelf = pData.buttonEnable;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Screen.Resized += FitPaper;
    }

    protected override void RemoveListeners()
    {
        // Otherwise the event would go on calling a box that no longer listens, and keep it in
        // memory.
        Screen.Resized -= FitPaper;
        base.RemoveListeners();
    }

    /// <summary>
    /// Needs data to be set. The limits for the paper depend on the width of the screen, so it has
    /// to be placed anew.
    /// </summary>
    void FitPaper()
    {
        StoryBoxes.Fit(this);
        PutPaper(data);
    }

    /// <summary>Beside the speaker; without one where its words want to be. Never beyond the edges of the screen.</summary>
    void PutPaper(LumoStoryDialogDataModel pData)
    {
        // Box, words, x and y all count from the middle of the screen. Only at the end are they
        // turned into local positions by taking off the parent's place.
        var box = BoxesHang + pData.itemRootPosition;
        var words = box + pData.TextRootPosition;
        var width = Paper.Object.Area.Size.X;
        // How far the paper's middle may move to either side. A screen of 1366 and a paper of 600
        // give 683 - 300 - 30 = 353. A paper too wide gives 0, not a negative number, which would
        // turn the limits round and make Clamp throw.
        var free = Math.Max(0, Screen.Width / 2 - width / 2 - LeastFoot);
        var hasPicture = pData.headIconPath != "";
        // A picture needs room at the left: with 353 free the left limit is 150 - 353 = -203.
        // Math.Min keeps that limit from passing the right one when little is free.
        var x = PaperSide != 0 ? StoryBoxes.PlaceOf(PaperSide, width)
            : Math.Clamp(words.X, hasPicture ? Math.Min(free, RoomForPicture - free) : -free, free);
        // The middle of the paper stays between -354 and 144. Its present height is read here and
        // written below, and a second run with the same words finds the same y again.
        var y = Math.Clamp(words.Y + Paper.Transform.LocalPosition.Y, LeastFoot - Height / 2, Height / 2 - LeastHead);
        Paper.Transform.LocalPosition = new Vector3(x, y, 0) - words;
        ShowPicture(pData.headIconPath, box, PaperSide != 0
            ? new(PaperSide * (Screen.Width / 2 - PictureBeside), PictureAbove - Height / 2, 0)
            : new(x - width / 2 - PictureOnPaper, y + PictureOnPaper, 0));
    }

    /// <summary>From the middle of the screen.</summary>
    Vector3 BoxesHang => Transform.Parent!.LocalPosition;

    void ShowName(LumoStoryDialogDataModel pData, SkiaSharp.SKColor color)
    {
        // Lumo goes by the name in the current role data, but only if the model has a name at all.
        // An empty name gives no ribbon.
        var name = pData.gameRoleID == GameRoleID.Lumo && pData.name != "" ? gameGlobalData.curRoleInfos.name : pData.name;
        if (name != "")
            m_NameText = Ui.Ribbon(Paper.Object, "Speaker", name, color, 48)
                .At(PaperSide > 0 ? Corner.TopRight : Corner.TopLeft, 210, 0);
    }

    void ShowPicture(string path, Vector3 box, Vector3 place)
    {
        m_HeadIcon.Object.ActiveSelf = path != "";
        if (path == "" || Resources.Get<Sprite>(path) is not { } picture)
            return;
        m_HeadIcon.Sprite = picture;
        m_HeadIcon.Sized(picture.Size.X, picture.Size.Y);
        // The place counts from the middle of the screen, the picture's position from the box.
        m_HeadIcon.Transform.LocalPosition = place - box;
    }

    /// <summary>
    /// The large button takes over from the small one, which is scaled away, and the hand moves
    /// beside it. Both lead to OnButtonClick.
    /// </summary>
    void ShowButton(string icon)
    {
        var button = Ui.RoundButton<LumoUINormalButton>(m_Button, "Button", icon, Palette.Leaf, 48);
        button.OnClickEvent += _ => OnButtonClick();
        m_Close.Transform.LocalScale = Vector3.Zero;
        m_Tip.Transform.Parent!.LocalPosition = m_Button.Transform.LocalPosition + new Vector3(TipBesideButton, 0);
    }

    void ShowWayOn()
    {
        // The end of the talk and the tip both come here, and whichever is second must not let the
        // button appear again. Tell switches it off for the next line.
        if (m_Close.Object.ActiveSelf)
            return;
        m_Close.Object.ActiveSelf = true;
        // A button scaled away is left at zero and stays unseen.
        if (m_Close.Transform.LocalScale != Vector3.Zero)
            m_Close.Object.Appear();
    }

    /// <summary>Once, and only where somebody has a place.</summary>
    void CreateRole(LumoStoryDialogDataModel pData)
    {
        // A picture, a box in the middle or a portrait that is already there each rule out a new
        // one.
        if (pData.headIconPath != "" || PaperSide == 0 || CameraParent != null)
            return;
        var portrait = CameraParent = StoryPortrait.Build(pData.gameRoleID, PaperSide);
        var half = Portraits.Child("Person").Sized(StoryPortrait.Width, StoryPortrait.Height)
            .At(PaperSide < 0 ? Corner.BottomLeft : Corner.BottomRight, StoryPortrait.Width / 2, StoryPortrait.Height / 2);
        _person = half.Add<LivePicture>(picture => (picture.Texture, picture.TakesTouches) = (portrait.Picture, false));
    }

    /// <summary>
    /// Can run twice, on leaving and on being destroyed: the fields are emptied, so the second time
    /// finds nothing. An empty CameraParent also ends the loop in Talk.
    /// </summary>
    void RemoveRole()
    {
        _person.OrNone()?.Object.Destroy();
        CameraParent.OrNone()?.Object.Destroy();
        (_person, CameraParent) = (null, null);
    }
}

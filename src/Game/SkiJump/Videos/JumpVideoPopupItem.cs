/*
 * Draws one card of the list of jumps and reports taps on it through two events, without touching
 * the records itself. Make builds either an empty place or, when given a record, the cover photo
 * with two layers over it: the content with its play and bin buttons, and the question whether to
 * delete. Ask switches between the layers, and only the question's delete button raises
 * OnItemDelete. The card owns the texture of its cover and destroys it when it goes.
 */
using SkiaSharp;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Presentation.Texts;
using SnowTown.SkiJump.Results;

namespace SnowTown.SkiJump.Videos;

/// <summary>One kept jump in the list, or a place where the next one will be.</summary>
public sealed class JumpVideoPopupItem : GameView
{
    public const float Width = 286, Height = 352;
    const float PhotoWidth = 264, PhotoHeight = 184, RoundCorner = 0.1f;

    Texture? _cover;
    SceneObject _content = null!, _question = null!;

    /// <summary>
    /// Null for an empty place, and from the moment the popup begins to take the card out.
    /// </summary>
    public GLDJumpRecordData? RecordData { get; set; }

    public event Action<JumpVideoPopupItem>? OnItemPlay, OnItemDelete;

    public static JumpVideoPopupItem Make(SceneObject list, GLDJumpRecordData? run)
    {
        var root = list.Child(run == null ? "EmptyItem" : $"Jump{run.Id}").Sized(Width, Height);
        root.Add<LayoutItem>(item => item.Size = new(Width, Height));
        Ui.Card(root, run == null ? Palette.Lilac : Palette.White);
        var item = root.Add<JumpVideoPopupItem>(i => i.RecordData = run);
        if (run == null)
        {
            AddTitle(root, "Empty");
            Ui.Icon(root, "Icon", "jump", 120).At(0, 66).Color = new(1, 1, 1, 0.4f);
        }
        else
            item.ShowContent(run);
        root.Localized();
        return item;
    }

    void ShowContent(GLDJumpRecordData run)
    {
        // The cover hangs on the card itself and not on the content layer, so it stays visible
        // while the question is asked.
        ShowCover(run.Id);
        _content = Ui.Layer(Object, "Content");
        // Ids count from zero and titles from one: the jump with id 0 is called number 1.
        AddTitle(_content, GameLocalization.Format("Video NO.{0}", run.Id + 1));
        AddButton(_content, "PlayButton", "play", Palette.Leaf, 44, () => OnItemPlay?.Invoke(this), LumoUIButtonID.Video_Play)
            .At(0, -116);
        AddButton(_content, "BinButton", "bin", Palette.Lilac, 26, () => Ask(true)).At(Corner.BottomRight, 38, 40);
        // The flag is taken off when the video scene has read this jump, so the ribbon is gone the
        // next time the list is built.
        if (run.IsNew)
            Ui.Ribbon(_content, "New", "New!", Palette.Pink, 42).At(-78, 163).Object.Transform.LocalAngles = new(0, 0, 8);
        AddQuestion();
    }

    /// <summary>Who taps twice keeps her jump: "yes" isn't where the first bin was.</summary>
    void AddQuestion()
    {
        _question = Ui.Layer(Object, "Question");
        AddTitle(_question, "Throw it away?");
        AddButton(_question, "DeleteButton", "bin", Palette.Rose, 42, () =>
            OnItemDelete?.Invoke(this), LumoUIButtonID.Video_Delete).At(-64, -116);
        // The first bin's middle, 38 and 40 in from the corner of a 286 by 352 card, is at (105,
        // −136). That is about 41 from the middle of this button, whose radius is 48, so a second
        // tap in the same place keeps the jump.
        AddButton(_question, "KeepButton", "heart", Palette.Leaf, 48, () => Ask(false)).At(68, -118);
        _question.ActiveSelf = false;
    }

    void Ask(bool isAsked)
    {
        (_content.ActiveSelf, _question.ActiveSelf) = (!isAsked, isAsked);
        (isAsked ? _question : _content).Appear();
    }

    static void AddTitle(SceneObject parent, string text) =>
        Ui.Text(parent, "Title", text, Ui.Heading with { Size = 30 }).Sized(Width - 24, 42).At(0, -47);

    static LumoUINormalButton AddButton(
        SceneObject parent, string name, string icon, SKColor color, float radius, Action act,
            LumoUIButtonID id = LumoUIButtonID.None)
    {
        var button = Ui.RoundButton<LumoUINormalButton>(parent, name, icon, color, radius, b => b.ButtonID = id);
        button.OnClickEvent += _ => act();
        return button;
    }

    void ShowCover(int id)
    {
        var photo = Object.Child("Cover").Sized(PhotoWidth, PhotoHeight).At(0, 69);
        // Without a readable cover the card shows an icon instead, and the jump can still be
        // played or deleted.
        if ((_cover = JumpRecordFiles.ReadCover(id)) == null)
        {
            Ui.Icon(photo, "Icon", "video", 110);
            return;
        }
        photo.Add<LivePicture>(picture =>
        {
            (picture.Texture, picture.TakesTouches, picture.Material) = (_cover, false, new Material(Shader.Find("Rounded")!));
            picture.Material.Set("_Corner", RoundCorner);
            // The shader gets width over height, here 264 / 184 or about 1.43, as the photo isn't
            // square.
            picture.Material.Set("_Aspect", PhotoWidth / PhotoHeight);
        });
    }

    protected override void OnDestroyed()
    {
        // The texture was read for this card alone and doesn't go with the scene object, so it is
        // destroyed here. OrNone covers the cards that have no cover.
        _cover.OrNone()?.Destroy();
        base.OnDestroyed();
    }
}

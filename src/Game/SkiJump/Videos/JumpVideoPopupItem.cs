using SnowTown.Kit.Buttons;
using SnowTown.Kit.Texts;
using SnowTown.Look;
using SnowTown.Presentation;

namespace SnowTown.SkiJump;

/// <summary>One kept jump in the list, or a place where the next one will be.</summary>
public sealed class JumpVideoPopupItem : GameView
{
    public const float Width = 286, Height = 352;
    const float PhotoWidth = 264, PhotoHeight = 184, RoundCorner = 0.1f;

    Texture? _cover;

    public GLDJumpRecordData? RecordData { get; set; }

    public event Action<JumpVideoPopupItem>? OnItemPlay, OnItemDelete;

    public static JumpVideoPopupItem Make(SceneObject list, GLDJumpRecordData? run)
    {
        var root = list.Child(run == null ? "EmptyItem" : $"Jump{run.Id}").Sized(Width, Height);
        root.Add<LayoutItem>(item => item.Size = new(Width, Height));
        Ui.Card(root, run == null ? Palette.Lilac : Palette.White);
        var title = Ui.Text(root, "Title", run == null ? "Empty" : GameLocalization.Format("Video NO.{0}", run.Id + 1), Ui.Heading with { Size = 30 });
        title.Sized(Width - 24, 42).At(0, -47);
        var item = root.Add<JumpVideoPopupItem>(i => i.RecordData = run);
        if (run == null)
            Ui.Icon(root, "Icon", "jump", 120).At(0, 66).Color = new(1, 1, 1, 0.4f);
        else
            item.ShowContent(run);
        root.Localized();
        return item;
    }

    void ShowContent(GLDJumpRecordData run)
    {
        ShowCover(run.Id);
        var play = Ui.RoundButton<LumoUINormalButton>(Object, "PlayButton", "play", Palette.Leaf, 44, b => b.ButtonID = LumoUIButtonID.Video_Play);
        play.At(0, -116).OnClickEvent += _ => OnItemPlay?.Invoke(this);
        var delete = Ui.RoundButton<LumoUINormalButton>(Object, "DeleteButton", "close", Palette.Rose, 24, b => b.ButtonID = LumoUIButtonID.Video_Delete);
        delete.At(Corner.BottomRight, 36, 38).OnClickEvent += _ => OnItemDelete?.Invoke(this);
        if (run.IsNew)
            Ui.Ribbon(Object, "New", "New!", Palette.Pink, 42).At(-78, 163).Object.Transform.LocalAngles = new(0, 0, 8);
    }

    void ShowCover(int id)
    {
        var photo = Object.Child("Cover").Sized(PhotoWidth, PhotoHeight).At(0, 69);
        if ((_cover = JumpRecordFiles.ReadCover(id)) == null)
        {
            Ui.Icon(photo, "Icon", "video", 110);
            return;
        }
        photo.Add<LivePicture>(picture =>
        {
            (picture.Texture, picture.TakesTouches, picture.Material) = (_cover, false, new Material(Shader.Find("Rounded")!));
            picture.Material.Set("_Corner", RoundCorner);
            picture.Material.Set("_Aspect", PhotoWidth / PhotoHeight);
        });
    }

    protected override void OnDestroyed()
    {
        _cover.OrNone()?.Destroy();
        base.OnDestroyed();
    }
}

using SnowTown.Characters.Looks;
using SnowTown.Characters.Painting;
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Tools;
using SnowTown.Styling;

namespace SnowTown.MakeUp;

/// <summary>A little cloud that wipes off one kind of make-up, where that belongs. Once for each time it is taken into the hand.</summary>
public sealed class MakeupClearButton : MakeupToolButton
{
    const string Template = "prefabs/makeup_item_clear";
    const int Glints = 6;
    const float RingRadius = 62;

    bool haveClear;

    [Inject] public MakeupClearSignal makeupClearSignal { get; set; } = null!;

    public LumoMakeupCategory CurCategory { get; private set; }

    /// <summary>It has no tip: it lies below the finger, and wipes there.</summary>
    protected override Vector3 HeldPose => default;

    GameMakeupSceneManager manager => field ??= SceneObject.Find("SceneManager")!.Get<GameMakeupSceneManager>()!;

    [Template(Template)]
    static void Look(SceneObject root) => Look<MakeupClearButton>(root);

    public static MakeupClearButton CreateClearButton(LumoMakeupCategory category, Transform parent)
    {
        var button = LumoLoad.Instantiate<MakeupClearButton>(Template, parent)!;
        button.CurCategory = category;
        button.m_Icon.Enabled = false;
        button.m_PaintTrans.LocalPosition = default;
        button.m_DragBrush.Sprite = Resources.Get<Sprite>("icon/makeup_clear");
        return button;
    }

    protected override void OnStartDarg()
    {
        base.OnStartDarg();
        haveClear = false;
        manager.CameraCharacter(true, CurCategory);
        manager.PlayCharacterAnimation(CurCategory, true);
    }

    protected override void OnQWDragMove(PointerEvent e)
    {
        base.OnQWDragMove(e);
        if (!IsOut || haveClear || !manager.Areas[FaceAreas.TagOf(CurCategory)].IsBelow(Tip))
            return;
        haveClear = true;
        manager.StopGuide();
        makeupClearSignal.Dispatch(CurCategory);
        foreach (var middle in manager.Areas[FaceAreas.TagOf(CurCategory)].Middles)
            PlayParticle(middle);
        LumoAudio.PlaySound(LumoAudioID.Nail_01);
    }

    /// <summary>A ring of glints over a place of her face.</summary>
    void PlayParticle(Vector3 place)
    {
        var middle = QWTool.GetSceneToScreenPos(place);
        for (var i = 0; i < Glints; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / Glints);
            manager.Glint(middle + RingRadius * new Vector2(s, c));
        }
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        var wasOut = IsOut;
        base.OnQWDragEnd(e);
        if (!wasOut)
            return;
        manager.StopGuide();
        manager.PlayCharacterAnimation(CurCategory, false);
    }
}

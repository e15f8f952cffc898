/*
 * A wiping tool is created from a prefab for one make-up category and then driven by the drag
 * callbacks of its base class. The start of a drag re-arms it and moves the camera for that
 * category. Each move tests the tip against the category's area on her face, and the first hit
 * dispatches the clear signal with glitter and a sound. The end of the drag plays the sitter's
 * closing animation.
 */
using SnowTown.Characters.Looks;
using SnowTown.Characters.Painting;
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Styling;

namespace SnowTown.MakeUp;

/// <summary>
/// A little cloud that wipes off one kind of make-up, where that belongs. Once for each time it is taken into the hand.
/// </summary>
public sealed class MakeupClearButton : MakeupToolButton
{
    const string Template = "prefabs/makeup_item_clear";

    /// <summary>
    /// Set at the first hit and reset only when a drag starts, so further rubbing in the same drag
    /// dispatches nothing.
    /// </summary>
    bool haveClear;

    [Inject] public MakeupClearSignal makeupClearSignal { get; set; } = null!;

    public LumoMakeupCategory CurCategory { get; private set; }

    /// <summary>It has no tip: it lies below the finger, and wipes there.</summary>
    protected override Vector3 HeldPose => default;

    GameMakeupSceneManager manager => field ??= SceneObject.FindFirst<GameMakeupSceneManager>()!;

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
        manager.Sitter.PlayCharacterAnimation(CurCategory, true);
    }

    protected override void OnQWDragMove(PointerEvent e)
    {
        base.OnQWDragMove(e);
        // Only the area of this tool's own category counts; passing over other parts of her face
        // does nothing.
        if (!IsOut || haveClear || !manager.Areas[FaceAreas.TagOf(CurCategory)].IsBelow(Tip))
            return;
        haveClear = true;
        manager.StopGuide();
        makeupClearSignal.Dispatch(CurCategory);
        foreach (var middle in manager.Areas[FaceAreas.TagOf(CurCategory)].Middles)
            manager.m_EffectControl.Glitter(middle);
        LumoAudio.PlaySound(LumoAudioID.Nail_01);
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        // Read before the base call, because ending the drag may change IsOut. A tool that never
        // came out leaves guide and sitter alone.
        var wasOut = IsOut;
        base.OnQWDragEnd(e);
        if (!wasOut)
            return;
        manager.StopGuide();
        manager.Sitter.PlayCharacterAnimation(CurCategory, false);
    }
}

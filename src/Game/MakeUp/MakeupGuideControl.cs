using SnowTown.Characters.Looks;
using SnowTown.Characters.Painting;
using SnowTown.Kit;
using SnowTown.Kit.Tools;
using SnowTown.Kit.Touch;
using SnowTown.Look.Parts;
using SnowTown.Presentation;
using SnowTown.Shell.Stars;
using SnowTown.Stories.Guides;
using SnowTown.Styling;

namespace SnowTown.MakeUp;

/// <summary>
/// Teaches without a word: a hand pulls a tool to her face when nothing happens, a finger shows the way while a tool is held, and
/// the place where it belongs blinks.
/// </summary>
public sealed class MakeupGuideControl : GameView
{
    const float FirstHint = 1.5f, LaterHint = 5, HintEvery = 14, FingerEvery = 7;
    const int Flips = 6;
    const float FlipSeconds = 0.35f;

    bool One = true;   // no kind has been chosen yet
    LumoMakeupCategory category;
    Routine? hand, finger, blink;

    [Inject] public DownEventSignal m_DownSingal { get; set; } = null!;
    [Inject] public MakeupCategoryClickSignal m_CategoryBtnClickSignal { get; set; } = null!;
    [Inject] public MakeupItemDragStartSignal m_ItemDragStartSignal { get; set; } = null!;
    [Inject] public LumoMakeupPaintEndSignal m_PaintEndSignal { get; set; } = null!;
    [Inject] public FinishedStarBeginSignal starBeginSignal { get; set; } = null!;

    public GameMakeupSceneManager Manager { get; set; } = null!;
    public QWGuideManager m_GuideManager { get; set; } = null!;
    public MakeupPaintingTip Outline { get; set; } = null!;
    public GameMakeupUIControl Tools { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(m_CategoryBtnClickSignal, getMakeupCategoryButton);
        Listen(m_ItemDragStartSignal, PlayFinger);
        Listen(m_PaintEndSignal, _ => StopFinger());
        Listen(m_DownSingal, _ => StartHand(LaterHint));
        Listen(starBeginSignal, () => StartHand(LaterHint));
    }

    void getMakeupCategoryButton(MakeupCategoryButton button)
    {
        category = button.CategoryData.Category;
        StartHand(One ? FirstHint : LaterHint);
        One = false;
    }

    // ---- nobody does anything ----

    void StartHand(float after)
    {
        StopHand();
        hand = Run(StartKeepTime(after));
    }

    void StopHand()
    {
        hand?.Stop();
        m_GuideManager.Drag.Stop();
    }

    IEnumerator StartKeepTime(float after)
    {
        yield return Wait.Until(() => Pointers.All.Count == 0 && !LumoMainController.sceneSwitchControl.Exists());
        yield return Wait.Seconds(after);
        Manager.View.FaceToCamera();
        while (true)
        {
            yield return Wait.Until(() => !IsShownElsewhere);
            if (InitStartPosition() is { } start)
                m_GuideManager.Drag.Play(start.Position, Target, false);
            yield return Wait.Seconds(HintEvery);
        }
    }

    /// <summary>Coins and the way on have a hand of their own.</summary>
    bool IsShownElsewhere => LumoMainController.isPopupShowing || Manager.nextButton is { ActiveSelf: true } || Hand.IsShown;

    /// <summary>Where the hand takes a tool from: one that she hasn't used, nearest to the wheel's middle line.</summary>
    Transform? InitStartPosition() => Tools.New.MinBy(item => MathF.Abs(item.Transform.LocalPosition.Y))?.Transform;

    /// <summary>Where the chosen kind belongs, on the interface.</summary>
    Vector3 Target => QWTool.GetSceneToUIWorldPos(Manager.Areas.Of(category, 0).Middles.Last());

    // ---- a tool is in her hand ----

    void PlayFinger(MakeupItemButton button)
    {
        finger?.Stop();
        finger = Run(PlayFignerEffect(button.Transform.Position));
    }

    IEnumerator PlayFignerEffect(Vector3 start)
    {
        while (true)
        {
            m_GuideManager.ShowFinger(start, Target, false);
            yield return Wait.Seconds(FingerEvery);
        }
    }

    /// <summary>She has found the way.</summary>
    public void StopFinger()
    {
        if (finger == null)
            return;
        finger.Stop();
        finger = null;
        m_GuideManager.Stop();
    }

    // ---- where it belongs ----

    /// <param name="category">Of the make-up.</param>
    /// <param name="index">Of the piece; -1: it will be wiped off.</param>
    public void PlayPosGuide(LumoMakeupCategory category, int index)
    {
        Stop();
        Outline.Area = Manager.Areas.Of(category, index);
        blink = Run(Play());
    }

    IEnumerator Play()
    {
        for (var flip = 0; flip < Flips; flip++)
        {
            Outline.Object.ActiveSelf = !Outline.Object.ActiveSelf;
            yield return Wait.Seconds(FlipSeconds);
        }
    }

    public void Stop()
    {
        blink?.Stop();
        Outline.Object.ActiveSelf = false;
    }
}

/*
 * Runs the small game in which one broken bone is put together by dragging its pieces. ShowPopup
 * lets the panel grow and has ClinicBoneControl deal the pieces anew. Each piece reports a
 * successful drag to Check, which, once no piece is active, starts the shine and asks the popup
 * above it to close after a pause. The close button and the back key end in the same HidePopup,
 * which shrinks the panel, hides the popup and dispatches the drag signal.
 */
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Presentation.BackButton;

namespace SnowTown.Clinic.Bones;

/// <summary>The panel on which one broken bone is put together. It closes by itself when that is done.</summary>
public sealed class BoneGamePopup : GameView
{
    const float Seconds = 0.5f, Admired = 0.5f;

    /// <summary>
    /// Keeps a tap and the delayed close from running the closing steps twice. ShowPopup clears it.
    /// </summary>
    bool _isClosing;

    [Inject] public LumoClinicData clinicData { get; set; } = null!;
    [Inject] public ClinicItemDragSingal itemDragSignal { get; set; } = null!;

    public SceneObject mainPanel { get; set; } = null!;
    public ClinicCloseBoneGameView closeButton { get; set; } = null!;
    public ClinicBoneControl boneControl { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        closeButton.OnCloseButtonClick = HidePopup;
    }

    public void ShowPopup()
    {
        _isClosing = false;
        Object.ActiveSelf = true;
        // A closing tween still under way would pull against the opening one.
        Tween.Cancel(mainPanel);
        mainPanel.Transform.LocalScale = Vector3.Zero;
        LumoAudio.PlaySound(LumoAudioID.Button_Click_16);
        Tween.Scale(mainPanel, Vector3.One, Seconds).With(Ease.OutBack);
        boneControl.InitItem();
    }

    /// <summary>All tools can be taken again, whether the bone is whole or not.</summary>
    public void HidePopup()
    {
        if (_isClosing)
            return;
        _isClosing = true;
        // The same the other way round: the panel may still be growing when it is closed.
        Tween.Cancel(mainPanel);
        Tween.Scale(mainPanel, Vector3.Zero, Seconds).With(Ease.InBack).Then(() =>
        {
            Object.ActiveSelf = false;
            // Only a whole bone sets this state; after leaving early it stays as it was.
            if (boneControl.GameSuccess)
                clinicData.SetClinicItemState(GameClinicItemId.Perspective, true);
            itemDragSignal.Dispatch(true);
        });
    }

    /// <summary>
    /// The shine takes 0.08 s for each piece, so five pieces need 0.4 s and are through before the
    /// 0.5 s are over.
    /// </summary>
    public void DelayClose() => Run(LumoWait.WaitForTime(Admired, HidePopup));
}

/// <summary>The loose pieces: in each game they lie in another order.</summary>
public sealed class ClinicBoneControl : GameView
{
    const float ShinesEvery = 0.08f;

    bool gameSuccess;
    /// <summary>
    /// Places of the last deal, in the order of m_PieceDragItem. Empty at first, so the first deal
    /// is taken as it comes.
    /// </summary>
    Vector3[] _last = [];

    public ClinicPieceDragItemView[] m_PieceDragItem { get; set; } = [];
    public bool GameSuccess => gameSuccess;

    /// <summary>The face of a whole bone.</summary>
    public SceneObject Smile { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var piece in m_PieceDragItem)
            piece.OnDragSuccess = Check;
    }

    public void InitItem()
    {
        Smile.ActiveSelf = false;
        // Deals until the order differs from the last one. With 4 pieces there are 24 orders, so
        // about 1 deal in 24 is repeated. It takes at least two pieces in different places: with a
        // single one no second deal could differ, and the loop wouldn't end.
        do
            Shuffle();
        while (m_PieceDragItem.Select(piece => piece.startPos).SequenceEqual(_last));
        _last = [.. m_PieceDragItem.Select(piece => piece.startPos)];
        // Cleared at each start, or leaving early would count as the success of the game before.
        gameSuccess = false;
    }

    /// <summary>The same places for other pieces.</summary>
    void Shuffle()
    {
        // The places are read from the pieces themselves, so each has to lie on its shelf place
        // when this runs.
        var posList = m_PieceDragItem.Select(piece => piece.Transform.LocalPosition).ToList();
        foreach (var piece in m_PieceDragItem)
        {
            var index = Chance.Shared.Next(0, posList.Count);
            piece.Transform.LocalPosition = posList[index];
            // A place taken is out of the draw, so no two pieces share one.
            posList.RemoveAt(index);
            piece.Object.ActiveSelf = false;   // it begins anew, also where it was never placed
            piece.Object.ActiveSelf = true;
            piece.startPos = piece.Transform.LocalPosition;
        }
    }

    /// <summary>
    /// A piece in its place is inactive, so the bone is whole when none is active.
    /// </summary>
    public bool UpdateSuccess() => m_PieceDragItem.All(piece => !piece.Object.ActiveSelf);

    /// <summary>
    /// Called by each piece through OnDragSuccess. The piece must be inactive by then, or the last
    /// one would not count.
    /// </summary>
    void Check()
    {
        gameSuccess = UpdateSuccess();
        if (!gameSuccess)
            return;
        Run(Shine());
        Object.Get<BoneGamePopup>(Search.Above)!.DelayClose();
    }

    /// <summary>Whole again, from one end to the other.</summary>
    IEnumerator Shine()
    {
        LumoAudio.PlaySound(LumoAudioID.Button_Click_15);
        Smile.ActiveSelf = true;
        Smile.Appear();
        foreach (var piece in m_PieceDragItem)
        {
            piece.targetTrans.Bump();
            // Measured from the target's parent, so the sparkle fits only if this view sits on
            // that same object, as BonePanels arranges it.
            var place = piece.targetTrans.Transform.LocalPosition;
            Ui.Sparkle(Object, place.X, place.Y, 110);
            yield return Wait.Seconds(ShinesEvery);
        }
    }
}

/// <summary>Away from the bones, with a tap or the back key. The frame finds them again.</summary>
public sealed class ClinicCloseBoneGameView : GameView, IPointerDown, IPointerUp, IPointerClick, IBackButtonListener
{
    const float Pressed = 1.1f, Seconds = 0.1f;

    [Inject] public IBackButtonService backButtonService { get; set; } = null!;

    public Action? OnCloseButtonClick { get; set; }

    /// <summary>
    /// Listens only while enabled, so the back key doesn't reach the button of a hidden popup.
    /// </summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        SubscribeToBackButtonEvent();
    }

    protected override void OnDisabled()
    {
        UnSubscribeFromBackButtonEvent();
        base.OnDisabled();
    }

    public void SubscribeToBackButtonEvent() => backButtonService.AddListener(this);
    public void UnSubscribeFromBackButtonEvent() => backButtonService.RemoveListener(this);

    public void OnPointerDown(PointerEvent e) => Tween.Scale(Object, new(Pressed), Seconds);

    public void OnPointerUp(PointerEvent e)
    {
        // A short tap ends before the 0.1 s are over; the tween would then go on growing the
        // button after its size is reset.
        Tween.Cancel(Object);
        Transform.LocalScale = Vector3.One;
    }

    public void OnPointerClick(PointerEvent e) => BackButtonClick();

    public void BackButtonClick() => OnCloseButtonClick?.Invoke();

    /// <summary>
    /// False, with nothing closed, when the parent is missing or inactive; true once the press has
    /// been passed on.
    /// </summary>
    public bool HandleBackButtonPress()
    {
        if (Transform.Parent is not { Object.Active: true })
            return false;
        BackButtonClick();
        return true;
    }
}

/*
 * Carries one clinic tool through its round: a press moves its picture from the list to the hand,
 * a drag takes it along, a matching spot under its point is treated, and letting go sends it home.
 * Tools for which IsRubbed holds work frame by frame while held; the others act on drag moves.
 * CanDraged, _isOut, m_InDrag and _home together decide which input counts. itemDragSignal locks
 * and frees the tool, and at each freeing UpdateDragState checks the number of treated spots and
 * clinicData to see whether the tick is due.
 */
using SnowTown.Clinic.Spots;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Tools;
using SnowTown.Kit.Touch;

namespace SnowTown.Clinic.Tools;

/// <summary>
/// A tool of the list. Taken out of it, it lies in the player's hand as a picture; where its point meets a spot of its kind, it
/// helps. While she answers one tool all others wait.
/// </summary>
public sealed class ClinicItemView : LumoUIDragButton
{
    const float TickSeconds = 0.3f, GrowSeconds = 0.12f, HomeSeconds = 0.45f, Faded = 0.1f;
    const float AtHome = 0.45f;   // so large is a tool there, compared with one in the hand

    Transform trigger = null!;
    Vector3 bounsDefaulePanel;
    Routine? _home;
    /// <summary>
    /// isDrag tells a tap from a drag: after a tap the release puts the tool back at once, after a
    /// drag MoveBack does. _isOut holds from TakeOut to PutBack, so it is still true on the way
    /// home and bars a second press.
    /// </summary>
    bool isDrag, _isOut;
    int cureSickCount;

    [Inject] public LumoClinicData clinicData { get; set; } = null!;
    [Inject] public ClinicTipsSignal clinicTipsSignal { get; set; } = null!;
    [Inject] public ClinicHandSignal clinicHandSignal { get; set; } = null!;
    [Inject] public ClinicResetAnim resetAnim { get; set; } = null!;
    [Inject] public ClinicPlayAnim clinicPlayAnimSignal { get; set; } = null!;
    [Inject] public ClinicItemDragSingal itemDragSignal { get; set; } = null!;
    [Inject] public ClinicPlayWinAnim clinicPlayWinAnim { get; set; } = null!;
    [Inject] public ClinicItemComplete clinicItemComplete { get; set; } = null!;

    public GameClinicItemId itemID { get; set; }
    public SceneObject mainShowIcon { get; set; } = null!;
    public SceneObject completeObj { get; set; } = null!;

    /// <summary>What the X-ray frame is a window on. It stands still.</summary>
    public SceneObject? bounsPanel { get; set; }
    public ObjectTemplate starParPerfab { get; set; } = null!;

    /// <summary>Above everything, for the tool in the hand.</summary>
    public Transform m_DragParTrans { get; set; } = null!;
    public int SickCount { get; set; } = 1;

    /// <summary>So far from the finger is its middle, so that no hand hides it.</summary>
    public Vector3 offset { get; set; }

    /// <summary>How it lies in the list, against how it lies in the hand; degrees.</summary>
    public float TurnAtHome { get; set; }

    /// <summary>How fast wounds fade below it.</summary>
    public int speed { get; set; } = 5;
    public bool CanDraged { get; private set; } = true;

    public GameClinicItemId ItemID => itemID;
    /// <summary>
    /// Completion is read from the tick itself. AddListeners must therefore switch completeObj off,
    /// or OnCompleted would return at its first check.
    /// </summary>
    public bool IsComplete => completeObj.ActiveSelf;

    /// <summary>It follows the finger; no longer on its way home.</summary>
    bool IsHeld => m_InDrag && _home is not { Running: true };

    string Hum => itemID switch
    {
        GameClinicItemId.Spray => "sound_effect/hospital_05_spray",
        GameClinicItemId.Perspective => "sound_effect/hospital_06_xray",
        _ => "",
    };

    protected override void OnStart()
    {
        base.OnStart();
        bounsDefaulePanel = Object.Get<Canvas>(Search.Above)!.Transform.Position;   // it fills the screen
        clinicData.AddTreatItems(itemID, Object);
        trigger = m_DragTrans.Find("target")!;
        showNormalState(true);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(itemDragSignal, UpdateDragState);
        completeObj.ActiveSelf = false;
    }

    public void showNormalState(bool normal)
    {
        mainShowIcon.ActiveSelf = normal;
        m_DragTrans.Object.ActiveSelf = !normal;
    }

    // ---- taken and put back ----

    protected override void OnButtonPress(bool press)
    {
        // The && binds first: a locked tool ignores press and release alike, but touch and _isOut
        // bar only a press. The release has to get through while the tool is out, or a tap would
        // leave it in the hand.
        if (!CanDraged || press && (!IsTouchEnabled || _isOut))
            return;
        base.OnButtonPress(press);
        if (m_InDrag)
            return;
        clinicHandSignal.Dispatch(press);
        clinicTipsSignal.Dispatch(itemID, press);
        if (press)
            TakeOut();
        else if (!isDrag && _isOut)
            PutBack();
    }

    void TakeOut()
    {
        (isDrag, _isOut) = (false, true);
        resetAnim.Dispatch(true);
        showNormalState(false);
        if (Hum != "")
            LumoAudio.PlayOnTarget(Object, Hum, loop: true);
        // The parent changes first, so that m_StartLocalPos and the finger's point below are both
        // measured within m_DragParTrans.
        m_DragTrans.SetParent(m_DragParTrans, Keep.World);
        m_StartLocalPos = m_DragTrans.LocalPosition;
        m_DragTrans.LocalPosition = new Vector3(Interface.PointOn(m_DragParTrans, Pointers.Point), 0) - offset;
        m_DragTrans.LocalScale = new(AtHome);
        Tween.Scale(m_DragTrans.Object, Vector3.One, GrowSeconds);
    }

    void PutBack()
    {
        _isOut = false;
        StopHum();
        m_DragTrans.SetParent(Transform);
        m_DragTrans.LocalPosition = m_DragTrans.LocalAngles = Vector3.Zero;
        showNormalState(true);
        resetAnim.Dispatch(false);
    }

    void StopHum()
    {
        if (Hum != "")
            LumoAudio.StopOnTarget(Object);
    }

    // ---- in the hand ----

    protected override void OnQWDragStart(PointerEvent e)
    {
        if (!CanDraged || !_isOut)
            return;
        isDrag = true;
        base.OnQWDragStart(e);
    }

    protected override void OnQWDragMove(PointerEvent e)
    {
        // Once MoveBack runs, IsHeld is false; following the finger then would pull against its
        // tweens.
        if (!CanDraged || !IsHeld)
            return;
        base.OnQWDragMove(e);
        m_DragTrans.LocalPosition -= offset;
        if (!itemID.IsRubbed())
            LookForSpot();
    }

    /// <summary>Also below a hand that keeps still.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        // Wounds fade by Clock.Delta, so the search has to run once a frame; tied to drag moves,
        // the fading would depend on how often the finger moves.
        if (itemID.IsRubbed() && IsHeld && CanDraged)
            LookForSpot();
    }

    void LookForSpot()
    {
        if (clinicData.GetClinicItemState(itemID))
            return;
        // The tool's point decides, not the finger. A spot of any kind below it ends the hand
        // signal, but only one with the tool's own id is treated.
        var below = QWCollider.GetComponents<ClinicSickItemView>(null, Interface.ToScreen(trigger.Position));
        if (below.Count > 0)
            clinicHandSignal.Dispatch(false);
        if (below.Find(spot => spot.itemId == itemID) is { } spot)
            OnHitCurePos(spot);
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        // The hum ends even while the tool is locked, but the drag itself is then left open;
        // UpdateDragState sends the tool home once the lock is lifted.
        StopHum();
        if (CanDraged)
            base.OnQWDragEnd(e);
    }

    /// <summary>Once, however often it is let go.</summary>
    protected override void StopDrag(PointerEvent e)
    {
        // IsHeld turns false while _home is running, so a second call starts no second flight. The
        // event isn't read, which lets callers here pass an empty one.
        if (IsHeld)
            _home = Run(MoveBack());
    }

    /// <summary>Away from her before it rises, so that it doesn't pass before faces.</summary>
    protected override IEnumerator MoveBack()
    {
        using (new TouchBreak())
        {
            var (start, home) = (m_DragTrans.LocalPosition, m_DragParTrans.ToLocal(Transform.Position));
            // The corner has home's X and the start's height, so the path goes sideways first:
            // from (100, 50) to (-200, -80) it bends towards (-200, 50).
            var corner = start with { X = home.X };
            Tween.MoveAlong(m_DragTrans.Object, Way.Bezier(start, corner, home), HomeSeconds).With(Ease.Smooth).Unscaled();
            Tween.Scale(m_DragTrans.Object, new(AtHome), HomeSeconds).With(Ease.Smooth).Unscaled();
            Tween.Turn(m_DragTrans.Object, new(0, 0, TurnAtHome), HomeSeconds).With(Ease.InQuad).Unscaled();
            // The wait uses real time because the tweens are unscaled; otherwise slowed or halted
            // game time would delay Arrive after the tool is already home.
            yield return Wait.RealSeconds(HomeSeconds);
        }
        Arrive();
    }

    protected override void OnMoveBackFinish()
    {
        base.OnMoveBackFinish();
        PutBack();
    }

    protected override void OnLateFrame()
    {
        if (_isOut && bounsPanel != null)
        {
            bounsPanel.Transform.Position = bounsDefaulePanel;
            // Undoes the tool's own scale, so the panel keeps its size while the tool grows or
            // shrinks: at 0.45 the panel gets about 2.22, and the product is 1.
            bounsPanel.Transform.LocalScale = new(1 / m_DragTrans.LocalScale.X);
        }
    }

    // ---- it helps ----

    void OnHitCurePos(ClinicSickItemView spot)
    {
        if (!itemID.IsRubbed())
            clinicTipsSignal.Dispatch(itemID, false);
        clinicPlayAnimSignal.Dispatch(itemID);
        if (itemID.IsRubbed())
        {
            ClearScarAndHurtProgress(spot);
            return;
        }
        // The Perspective tool neither counts nor uses up its spot. With SickCount above zero its
        // tick can come only from the state in clinicData, which UpdateDragState reads.
        if (itemID != GameClinicItemId.Perspective)
        {
            cureSickCount++;
            spot.Object.Destroy();
        }
        if (itemID is GameClinicItemId.IceBag or GameClinicItemId.Pill)
            m_DragTrans.Object.ActiveSelf = false;
        if (m_DragTrans.Object.Get<IDragItemAnim>() is not { } play)
            return;
        // Undoes the hiding above for a tool that has an animation to play; an ice bag or pill
        // without one has already left the method and stays hidden.
        m_DragTrans.Object.ActiveSelf = true;
        play.Play();
        StopHum();
    }

    /// <summary>A wound fades below it; at last a star jumps off.</summary>
    void ClearScarAndHurtProgress(ClinicSickItemView spot)
    {
        var wound = spot.woundObj!.Get<MeshRenderer>(Search.Below)!.Materials[0];
        // The material's own alpha is the progress, so a wound left half faded goes on from there.
        // At speed 5 it falls from 1 to 0.1 in 0.18 seconds of rubbing, then drops straight to 0.
        var alpha = Math.Clamp(wound.GetVector("_Color").W - Clock.Delta * speed, 0, 1);
        wound.Set("_Color", Color.White.WithAlpha(alpha > Faded ? alpha : 0));
        if (alpha > Faded)
            return;
        var star = starParPerfab.Create(spot.Transform.Parent);
        (star.Transform.LocalPosition, star.Transform.LocalScale) = (spot.Transform.LocalPosition, Vector3.One);
        LumoAudio.PlayOnTarget(star, LumoAudioID.Button_Click_03);
        spot.Object.Destroy();
        cureSickCount++;
        if (itemID == GameClinicItemId.Cotton)
            LumoSprite.SetSprite(m_DragTrans.Object.Get<Picture>(Search.Below)!, "clinic/cotton_swab_1");
        if (cureSickCount != SickCount)
            return;
        // The state is set before OnCompleted, which reads isAllComplete. The tool then goes home
        // even with the finger still down, and the signal comes last, when its tick is already
        // showing.
        clinicData.SetClinicItemState(itemID, true);
        OnCompleted();
        StopDrag(new());
        itemDragSignal.Dispatch(true);
    }

    /// <summary>All tools hear when she answers one of them, and when she has done so.</summary>
    void UpdateDragState(bool canDrag)
    {
        // Taken before CanDraged is overwritten: only the change from locked to free sends a tool
        // home that is still in a drag.
        var isReleased = !CanDraged && canDrag;
        // A swallowed pill stays locked through later signals. The first time, its tick isn't
        // showing yet, so OnCompleted below does the locking.
        CanDraged = canDrag && !(itemID == GameClinicItemId.Pill && IsComplete);
        if (isReleased && m_InDrag)
            StopDrag(new());
        if (!canDrag)
            return;
        if (cureSickCount == SickCount)
            clinicData.SetClinicItemState(itemID, true);
        if (clinicData.GetClinicItemState(itemID))
            OnCompleted();
    }

    void OnCompleted()
    {
        // Reached both from rubbing and from each freeing signal; this check keeps the sounds, the
        // tick and clinicItemComplete to one time.
        if (IsComplete)
            return;
        if (clinicData.isAllComplete)
            clinicPlayWinAnim.Dispatch();
        if (itemID == GameClinicItemId.Pill)
        {
            mainShowIcon.Get<Picture>()!.Enabled = false;   // swallowed
            CanDraged = false;
        }
        (completeObj.ActiveSelf, completeObj.Transform.LocalScale) = (true, Vector3.Zero);
        Tween.Scale(completeObj, Vector3.One, TickSeconds).With(Ease.OutBack);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_07);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_15);
        clinicItemComplete.Dispatch();
    }
}

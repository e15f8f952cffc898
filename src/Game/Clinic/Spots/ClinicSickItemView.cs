/*
 * Shows the child where a tool belongs. ClinicSickItemView keeps its target over the wound and, on
 * ClinicTipsSignal, runs two routines side by side: StartTip blinks the circle, StartArrow swings
 * the arrow and leads the hand. ClinicHandTipView owns the one hand of its group and, on
 * ClinicHandSignal, lends it to a spot picked at random through HandTrans. The hand has to be lent
 * before the tip starts, because SetTipState sets its starting place just once.
 */
using SnowTown.Presentation;

namespace SnowTown.Clinic.Spots;

/// <summary>
/// Where a tool of one kind helps: a place of the interface that stays over a place on the patient, with all that points to it.
/// </summary>
public sealed class ClinicSickItemView : GameView
{
    static readonly Vector3 FingerBeside = new(23, -80, 0), BelowTool = new(0, -90, 0);

    Vector3 arrowInitPos, handInitPos;
    SceneObject? itemTrans;
    Routine? _blinking, _arrow;

    [Inject] public LumoClinicData clinicData { get; set; } = null!;
    [Inject] public ClinicTipsSignal clinicTipsSignal { get; set; } = null!;

    public GameClinicItemId itemId { get; set; }

    /// <summary>On the patient; a wound fades as it heals.</summary>
    public SceneObject? woundObj { get; set; }

    /// <summary>Seconds of a step, and how far the arrow comes.</summary>
    public float time { get; set; } = 0.5f;
    /// <summary>
    /// The arrow's local x at the near end of its swing; the far end is where it stood on
    /// registering.
    /// </summary>
    public float targetPos { get; set; }
    public int TipCount { get; set; } = 3;

    public SceneObject? circleTrans { get; private set; }
    public SceneObject? ArrowTrans { get; private set; }

    /// <summary>Lent for as long as this spot is the one to be shown.</summary>
    public SceneObject? HandTrans { get; set; }

    protected override void OnRegister()
    {
        base.OnRegister();
        (circleTrans, ArrowTrans) = (Transform.Find("circle")?.Object, Transform.Find("arrow")?.Object);
        arrowInitPos = ArrowTrans?.Transform.LocalPosition ?? default;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(clinicTipsSignal, SetTipState);
    }

    protected override void OnLateFrame() => FollowWound();

    public void FollowWound()
    {
        // Once the wound is gone the target stays where it was last.
        if (woundObj.Exists())
            Transform.LocalPosition = new(Interface.SeenOn(Transform.Parent!, woundObj.Transform.Position), 0);
    }

    public void SetTipState(GameClinicItemId id, bool show)
    {
        // Passes over other tools, inactive spots and tools not yet registered. The test also
        // stores itemTrans, which the hand needs below.
        if (id != itemId || !Object.Active || (itemTrans = clinicData.GetTreatItem(id)) == null)
            return;
        // Also when showing: a tip still running is stopped first, or two pairs of routines would
        // move the same arrow.
        HideTip();
        if (!show)
            return;
        // The hand is set on the tool first; ResetSelfPosition then lowers it by 90 and keeps that
        // place as the start of each round.
        if (HandTrans.Exists())
            HandTrans.Transform.Position = itemTrans.Transform.Position;
        ResetSelfPosition();
        if (circleTrans != null)
            _blinking = Run(StartTip());
        if (ArrowTrans != null)
            _arrow = Run(StartArrow());
    }

    void HideTip()
    {
        _blinking?.Stop();
        _arrow?.Stop();
        if (circleTrans.Exists())
            circleTrans.ActiveSelf = false;
        if (ArrowTrans.Exists())
        {
            // The tween has to be cancelled before the position is put back, or it would carry the
            // arrow off again.
            Tween.Cancel(ArrowTrans);
            (ArrowTrans.ActiveSelf, ArrowTrans.Transform.LocalPosition) = (false, arrowInitPos);
        }
        if (!HandTrans.Exists())
            return;
        Tween.Cancel(HandTrans);
        HandTrans.ActiveSelf = false;
    }

    /// <summary>Where the hand begins: below its tool.</summary>
    void ResetSelfPosition()
    {
        if (HandTrans.Exists())
            handInitPos = HandTrans.Transform.LocalPosition += BelowTool;
    }

    IEnumerator StartTip()
    {
        // Half a step of delay sets the light around the arrow's arrival: with 0.5 seconds a step
        // the circle is lit from 0.25 to 0.75, and the arrow arrives at 0.5.
        yield return Wait.Seconds(time * 0.5f);
        for (var i = 0; i < TipCount; i++)
        {
            circleTrans!.ActiveSelf = true;
            yield return Wait.Seconds(time);
            circleTrans.ActiveSelf = false;
            yield return Wait.Seconds(time);
        }
    }

    IEnumerator StartArrow()
    {
        var arrow = ArrowTrans!;
        for (var i = 0; i < TipCount; i++)
        {
            (arrow.ActiveSelf, arrow.Transform.LocalPosition) = (true, arrowInitPos);
            if (HandTrans.Exists())
            {
                (HandTrans.ActiveSelf, HandTrans.Transform.LocalPosition) = (true, handInitPos);
                // Reckoned anew in each round, since the spot moves with the patient; within a
                // round the hand keeps its aim.
                var there = HandTrans.Transform.Parent!.ToLocal((circleTrans ?? Object).Transform.Position) + FingerBeside;
                Tween.Move(HandTrans, there, time).With(Ease.Linear);
            }
            Tween.MoveAxis(arrow, Axis.X, targetPos, time).With(Ease.Linear);
            yield return Wait.Seconds(time);
            Tween.MoveAxis(arrow, Axis.X, arrowInitPos.X, time).With(Ease.Linear);
            // The hand rests at the spot for half a step while the arrow goes back, then hides for
            // the other half, so its jump back to the tool is not seen.
            yield return Wait.Seconds(time * 0.5f);
            if (HandTrans.Exists())
                HandTrans.ActiveSelf = false;
            yield return Wait.Seconds(time * 0.5f);
        }
        arrow.ActiveSelf = false;
    }
}

/// <summary>One hand for all spots below it; it shows the way to one of them.</summary>
public sealed class ClinicHandTipView : GameView
{
    List<ClinicSickItemView> tipList = [];
    int index;   // who has the hand

    [Inject] public ClinicHandSignal clinicHandSignal { get; set; } = null!;

    public SceneObject handTip { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(clinicHandSignal, SetTipState);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Taken once, inactive spots included; spots added after the start get no hand.
        tipList = [.. Object.GetAll<ClinicSickItemView>(Search.Below | Search.Inactive)];
    }

    public void SetTipState(bool show)
    {
        // Destroyed spots go first, or the draw below could give the hand to one of them.
        tipList.RemoveAll(spot => !spot.Exists());
        // Taken from everybody before it is lent again, so that two spots do not pull at one hand.
        foreach (var spot in tipList)
            spot.HandTrans = null;
        Tween.Cancel(handTip);
        handTip.ActiveSelf = false;
        // The upper bound is exclusive: two spots give 0 or 1. The hand stays hidden here; the
        // spot's StartArrow shows it.
        if (show && tipList.Count > 0)
            tipList[index = Chance.Shared.Next(0, tipList.Count)].HandTrans = handTip;
    }
}

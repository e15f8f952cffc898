/*
 * Decides whether a finger paints the girl's hair or turns her. SetRotateEnable registers both
 * gestures, so nothing responds before it is called. Begin settles the matter at the start of a
 * one-finger drag, and OnPaintDrag sends the updates to Paint or RotateRole until End clears up.
 * Two-finger drags only turn her, and both kinds share _onInterface, which blocks turning.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Touch;
using SnowTown.Presentation;
using SnowTown.Records;

namespace SnowTown.HairSalon.Colours;

/// <summary>
/// A finger on her hair paints, as long as there is dye on it; beside it, it turns her. Two fingers turn her anywhere.
/// </summary>
public sealed class HairSalonRotateControl : GameView
{
    const float DegreesPerUnit = -0.5f;
    const string Rubbing = "sound_effect/spa_01_cleanser";

    /// <summary>
    /// isPainting holds for the whole drag, even where the finger leaves the hair. m_PaintWorked
    /// turns true with the first stroke that leaves dye.
    /// </summary>
    bool _onInterface, isPainting, m_PaintWorked;
    bool _hadTwoFingers;   // the one that is still down goes on turning her

    [Inject] public GameGlobalData m_GameData { get; set; } = null!;
    [Inject] public TwoFingerDragGestureSignal twoDragGestureSignal { get; set; } = null!;

    public HairSalonRoleControl m_RoleControl { get; set; } = null!;
    public HairSalonUIControl m_UIControl { get; set; } = null!;
    public HairPaintColorControl m_PaintControl { get; set; } = null!;
    public SalonChair Chair { get; set; } = null!;

    public ColorPlate m_ColorPlate { get; set; } = null!;

    /// <summary>From now on she can be turned.</summary>
    public void SetRotateEnable()
    {
        m_ColorPlate.Show();
        GameTouchControl.On(Object).EnabledGesture<DragGesture>(LumoGestureType.Drag, drag => OnPaintDrag(drag!));
        Listen(twoDragGestureSignal, OnTwoFingerDrag);
    }

    /// <summary>
    /// Cleared only when no finger is left, so lifting one of two doesn't let the other begin to
    /// paint.
    /// </summary>
    protected override void OnFrame() => _hadTwoFingers &= Pointers.All.Count > 0;

    void OnTwoFingerDrag(DragGesture drag)
    {
        if (drag.Phase == GesturePhase.Started)
            (_hadTwoFingers, _onInterface) = (true, IsUITouched || Interface.TargetAt(drag.StartPosition) != null);
        else if (drag.Phase == GesturePhase.Updated)
            RotateRole(drag);
    }

    /// <summary>One finger may hold the comb.</summary>
    static bool IsUITouched => Pointers.All.Any(finger => Interface.IsOver(finger.Id));

    void OnPaintDrag(DragGesture drag)
    {
        if (drag.Phase == GesturePhase.Started)
            Begin(drag);
        else if (drag.Phase == GesturePhase.Ended)
            End();
        else if (isPainting)
            Paint(drag);
        else
            RotateRole(drag);
    }

    void Begin(DragGesture drag)
    {
        _onInterface = Interface.TargetAt(drag.StartPosition) != null;
        // The search for hair comes last because it costs the most: the first one may have to
        // build the paint surface.
        isPainting = !_onInterface && !_hadTwoFingers && m_PaintControl.Enabled && m_UIControl.PaintData != null
            && m_PaintControl.IsOnHair(drag.StartPosition);
        m_PaintWorked = false;
    }

    void Paint(DragGesture drag)
    {
        m_UIControl.m_PaintGuide.HideGuide();
        m_PaintControl.SetPaintData(m_UIControl.PaintData!);
        // Muted off the hair but not stopped, so the loop is heard again when the finger comes
        // back.
        LumoAudio.MuteOnTarget(Object, !m_PaintControl.IsOnHair(drag.Position));
        // False when the finger is too slow or off the hair. The speed is squared: a move of 6
        // units gives 36.
        if (!m_PaintControl.Paint(drag.Position, drag.Delta.LengthSquared()))
            return;
        if (!m_PaintWorked)
            LumoAudio.PlayOnTarget(Object, Rubbing, loop: true);
        m_PaintWorked = true;
    }

    void RotateRole(DragGesture drag)
    {
        if (_onInterface || !m_GameData.canRotate)
            return;
        m_ColorPlate.TurnHint.ActiveSelf = false;
        // The girl and her chair turn by the same angle, so they stay together: 100 units to the
        // right give -50 degrees.
        foreach (var turning in new[] { m_RoleControl.Role.Transform, Chair.Transform })
            turning.Turn(Vector3.UnitY, DegreesPerUnit * drag.Delta.X);
    }

    void End()
    {
        m_PaintControl.PaintEnd();
        LumoAudio.StopOnTarget(Object);
        // A drag that left no dye records no colour.
        if (m_PaintWorked)
            m_UIControl.RecordPaintColorIndex();
        isPainting = m_PaintWorked = false;
    }
}

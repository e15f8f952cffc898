/*
 * Shows and hides the markers that lead a player: a sliding finger, two rings, two pressing hands,
 * and the drag and tip guides that run themselves. Look builds them once, switched off, when the
 * template is made, and Create puts a copy under the given parent or the interface's canvas. The
 * finger is driven by one routine, so each new slide first ends the last. The other markers are
 * only placed and switched on. Those shown with a size share a single open area, which is set from
 * the marker after it has been placed.
 */
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Look.Parts;

namespace SnowTown.Stories.Guides;

/// <summary>All that shows a player where to touch or drag. Places are those of the interface's world.</summary>
public sealed class QWGuideManager : SceneComponent
{
    const string Template = "UI_Guide";
    const int FingerMaxNum = 3;
    const float FingerSpeed = 5.2f;   // metres a second
    const float Pause = 0.1f, RestSeconds = 0.5f, OnceSeconds = 0.8f, OnceRestSeconds = 0.2f;

    /// <summary>
    /// The slide that runs now, or the last one that ran. It is kept so that HideFinger can stop
    /// it, and it isn't cleared when the slide ends by itself.
    /// </summary>
    Routine? _finger;

    public QWGuideDrag Drag { get; private set; } = null!;
    public QWGuideCircle Tip { get; private set; } = null!;
    public SceneObject targetFinger { get; private set; } = null!;

    public QWGuideTouch targetTouch { get; private set; } = null!;
    public QWGuideTouch targetMirrorTouch { get; private set; } = null!;

    /// <summary>Whether the ring of a touch has a point in its middle.</summary>
    public bool ToucPpointEnable { get; set; } = true;

    /// <summary>They press on one place.</summary>
    public Hand m_HandAnimation { get; private set; } = null!;
    public Hand m_HandClick { get; private set; } = null!;

    /// <summary>Open only where a touch is wanted.</summary>
    public QWGuideArea m_GuideArea { get; private set; } = null!;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var area = QWGuideArea.Add(root);
        var finger = Ui.Picture(root, "Finger", Sprites.Glove, 106, 106).Object;
        // The places given to a slide are where this point of the glove lies, not its middle.
        finger.Area.Pivot = new(0.37f, 0.92f);
        finger.ActiveSelf = false;
        root.Add<QWGuideManager>(guide =>
        {
            (guide.Drag, guide.Tip, guide.m_GuideArea) = (QWGuideDrag.Add(root), QWGuideCircle.Add(root), area);
            (guide.targetFinger, guide.targetTouch, guide.targetMirrorTouch) =
                (finger, QWGuideTouch.Add(root, "Touch"), QWGuideTouch.Add(root, "MirrorTouch"));
            (guide.m_HandAnimation, guide.m_HandClick) = (PressingHand(root, "Press"), PressingHand(root, "Click"));
        });
    }

    static Hand PressingHand(SceneObject root, string name)
    {
        var hand = Ui.Hand(root, name).Press(0, 0);
        hand.Object.ActiveSelf = false;
        return hand;
    }

    /// <summary>Above all that the sheet holds already.</summary>
    public static QWGuideManager Create(Transform? parent = null) =>
        LumoLoad.Instantiate<QWGuideManager>(Template, parent ?? LumoMainController.Canvas_UI!.Transform)!;

    /// <summary>A finger that slides from one place to another.</summary>
    public void ShowFinger(Vector3 startPos, Vector3 endPos, bool pLoop)
    {
        // Two routines would pull the same finger to different places and switch it off for each
        // other, so the old one has to end first.
        HideFinger();
        _finger = Run(FingerTip(startPos, endPos, pLoop));
    }

    public void StartOnceFingerTip(Vector3 startPos, Vector3 endPos)
    {
        HideFinger();
        _finger = Run(Slide(startPos, endPos, OnceSeconds, OnceRestSeconds));
    }

    public void HideFinger()
    {
        // Stopping the routine doesn't stop the move it began, so the tween is cancelled on its
        // own. Before the first slide there is no routine, and the call only hides the finger.
        _finger?.Stop();
        Tween.Cancel(targetFinger);
        targetFinger.ActiveSelf = false;
    }

    /// <summary>
    /// Slides at an even speed, so a longer way takes longer: 2.6 units at 5.2 a second take 0.5
    /// seconds, and with the rest of 0.5 a round lasts one second. The pause comes once, before the
    /// first round. With loop set it goes on until HideFinger.
    /// </summary>
    IEnumerator FingerTip(Vector3 from, Vector3 to, bool loop)
    {
        yield return Wait.Seconds(Pause);
        for (var round = 0; round < FingerMaxNum || loop; round++)
            yield return Slide(from, to, Vector3.Distance(from, to) / FingerSpeed, RestSeconds);
    }

    IEnumerator Slide(Vector3 from, Vector3 to, float seconds, float rest)
    {
        // The start has to be set before the move, because the tween sets out from where the
        // finger stands. A former slide left it at its end.
        targetFinger.ActiveSelf = true;
        targetFinger.Transform.Position = from;
        Tween.Move(targetFinger, to, seconds, world: true).With(Ease.Linear);
        // The tween runs beside this routine, so the wait has to cover the move as well as the
        // rest at the end.
        yield return Wait.Seconds(seconds + rest);
        targetFinger.ActiveSelf = false;
    }

    // ---- touch here; with a size, only touches in that place count ----

    public void ShowTouch(Vector3 position) => Show(targetTouch, position);

    public void ShowTouch(Vector3 position, Vector2 size)
    {
        // The switch is read when the ring is shown with a size. A later change has no effect on a
        // ring that is already there.
        targetTouch.TouchPoint.Enabled = ToucPpointEnable;
        Show(targetTouch, position);
        LeaveOpen(targetTouch, size);
    }

    /// <summary>A second place to touch, as on the other half of a face.</summary>
    public void ShowMirrorTouch(Vector3 position) => Show(targetMirrorTouch, position);

    public void ShowTouchAnimation(Vector3 position, Vector2 size)
    {
        Show(m_HandAnimation, position);
        LeaveOpen(m_HandAnimation, size);
    }

    public void ShowHandClick(Vector3 position) => Show(m_HandClick, position);

    /// <summary>
    /// The area is shared: this closes it even if another marker opened it.
    /// </summary>
    public void HideTouch() => targetTouch.Object.ActiveSelf = m_GuideArea.Object.ActiveSelf = false;
    public void HideMirrorTouch() => targetMirrorTouch.Object.ActiveSelf = m_GuideArea.Object.ActiveSelf = false;
    public void HideTouchAnimation() => m_HandAnimation.Object.ActiveSelf = m_GuideArea.Object.ActiveSelf = false;
    /// <summary>
    /// ShowHandClick opens no area, so there is none to close here.
    /// </summary>
    public void HideHandClick() => m_HandClick.Object.ActiveSelf = false;

    static void Show(SceneComponent marker, Vector3 position)
    {
        marker.Transform.Position = position;
        marker.Object.ActiveSelf = true;
    }

    /// <summary>
    /// Call it after Show: it reads the marker's local position, which follows from the world
    /// position set there. A second call moves the one area instead of adding another.
    /// </summary>
    void LeaveOpen(SceneComponent marker, Vector2 size)
    {
        m_GuideArea.Object.ActiveSelf = true;
        m_GuideArea.SetArea(marker.Transform.LocalPosition.AsVector2(), size);
    }

    /// <summary>
    /// May be called at any time, also when nothing is shown. The shared area is closed along with
    /// the touches.
    /// </summary>
    public void Stop()
    {
        HideFinger();
        Tip.HideTip();
        HideTouch();
        HideMirrorTouch();
        HideTouchAnimation();
        HideHandClick();
        Drag.Stop();
    }
}

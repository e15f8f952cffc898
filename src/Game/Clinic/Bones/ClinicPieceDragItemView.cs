using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Touch;
using SnowTown.Presentation;

namespace SnowTown.Clinic.Bones;

/// <summary>A loose piece of bone. It hangs left of and above the finger, and stays where it belongs.</summary>
public sealed class ClinicPieceDragItemView : GameView, IPointerDown, IPointerUp, IDragStart, IDrag, IDragEnd
{
    const string mParName = "Particle_star_SpliceBone";

    /// <summary>From the finger to the piece, so that it can be seen.</summary>
    public static readonly Vector2 Grip = new(-85, 85);

    Vector3 initScale;
    bool isCanDrag = true;

    /// <summary>Its place in the bone, with a picture that shows once it is there.</summary>
    public SceneObject targetTrans { get; set; } = null!;

    /// <summary>Where the finger has to go, in the interface's world.</summary>
    public Vector3 Goal => targetTrans.Transform.Parent!.ToWorld(targetTrans.Transform.LocalPosition - new Vector3(Grip, 0));

    /// <summary>Where it lies, and returns to.</summary>
    public Vector3 startPos { get; set; }
    public Action OnDragSuccess { get; set; } = () => { };
    public Tweezers Tweezers { get; set; } = null!;

    Camera? UICamera => Object.Get<Canvas>(Search.Above)?.Camera;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        (isCanDrag, initScale, startPos) = (true, Transform.LocalScale, Transform.LocalPosition);
        targetTrans.Get<Picture>()!.Enabled = false;
    }

    public void OnPointerDown(PointerEvent e) => Take();
    public void OnDragStart(PointerEvent e) => Take();
    public void OnPointerUp(PointerEvent e) => LayBack();
    public void OnDragEnd(PointerEvent e) => LayBack();

    void Take()
    {
        if (isCanDrag)
            Transform.LocalScale = Vector3.One;
    }

    void LayBack()
    {
        (Transform.LocalScale, Transform.LocalPosition) = (initScale, startPos);
        Tweezers.Object.ActiveSelf = false;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!isCanDrag)
            return;
        var point = e.Position + Grip;
        Transform.LocalPosition = new(Interface.PointOn(Transform.Parent!, point), 0);
        Tweezers.Hold(e.Position);
        if (QWCollider.IsTouchCollider(UICamera, targetTrans.Get<BoxCollider>()!, point))
            Place();
    }

    void Place()
    {
        var stars = LumoLoad.Instantiate(mParName, targetTrans.Transform.Parent)!;
        (stars.Transform.LocalPosition, stars.Transform.LocalScale) = (targetTrans.Transform.LocalPosition, Vector3.One);
        LumoAudio.PlaySound($"sound_effect/hospital_{Chance.Shared.Next(13, 16)}_bone");
        isCanDrag = false;
        targetTrans.Get<Picture>()!.Enabled = true;
        LayBack();
        Object.ActiveSelf = false;
        OnDragSuccess();
    }
}

/// <summary>Soft arms between the finger and the piece: it is held, not pushed.</summary>
public sealed class Tweezers : SceneComponent
{
    public void Hold(Vector2 finger)
    {
        Object.ActiveSelf = true;
        Transform.LocalPosition = new(Interface.PointOn(Transform.Parent!, finger + ClinicPieceDragItemView.Grip / 2), 0);
    }
}

using SnowTown.Kit.Sounds;
using SnowTown.Look;

namespace SnowTown.Spa.Tools;

/// <summary>
/// Something that is put on her face, stays there for a while and is taken off into a tray. Dropped anywhere it finds its place
/// by itself, and follows her.
/// </summary>
public abstract class SpaPasteButton : SpaDragButton
{
    const float FlySeconds = 0.2f, HopEvery = 1.2f, m_TrayScale = 0.6f;

    enum Status
    {
        Paste,
        Freeze,
        Remove,
        Done,
    }

    Status m_Status;
    Transform? m_TrayPosTrans;
    float _hop;

    /// <summary>On her face; null: in the player's hand, or not on her.</summary>
    public Vector2? Spot { get; private set; }

    /// <summary>In the tray.</summary>
    public bool IsDone => m_Status == Status.Done;

    /// <summary>It may be taken off.</summary>
    public bool IsReady => m_Status == Status.Remove;

    public override bool HasWork => m_Status is Status.Paste or Status.Remove;
    public override Vector3[] Goals => [m_Status == Status.Remove ? m_TrayPosTrans!.Position : PlaceOf(FindSpot())];
    protected abstract string PutOnSound { get; }

    /// <summary>The free place that is nearest to where it was dropped.</summary>
    protected abstract Vector2 FindSpot();

    /// <summary>It lies on her face.</summary>
    protected abstract void OnPasteFinished();

    /// <summary>It lies in the tray.</summary>
    protected abstract void OnRemoveFinished();

    /// <summary>From now on it may be taken off; it hops until somebody does.</summary>
    public void PrepareRemove(Transform slot) => (m_Status, m_TrayPosTrans) = (Status.Remove, slot);

    protected override void OnQWDragStart(PointerEvent e)
    {
        if (m_Status is Status.Paste or Status.Remove)
            base.OnQWDragStart(e);
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        if (!IsHeld)
            return;
        LetGo();
        if (m_Status == Status.Remove)
        {
            PutInTray(e);
            return;
        }
        m_Status = Status.Freeze;
        OnMoveBackFinish();
        Run(PutOn(FindSpot()));
    }

    void PutInTray(PointerEvent e)
    {
        (Spot, m_Status) = (null, Status.Done);
        Transform.SetParent(m_TrayPosTrans, Keep.World);
        (m_StartLocalPos, m_StartPos) = (Vector3.Zero, m_TrayPosTrans!.Position);
        Tween.Scale(Object, new(m_TrayScale), FlySeconds);
        StopDrag(e);
    }

    protected override void Arrive()
    {
        base.Arrive();
        if (IsDone && !IsDestroyed)
            OnRemoveFinished();
    }

    IEnumerator PutOn(Vector2 spot)
    {
        var from = Transform.Position;
        for (var t = 0f; t < 1; t += Clock.Delta / FlySeconds)
        {
            Transform.Position = Vector3.Lerp(from, PlaceOf(spot), t);
            yield return null;
        }
        Spot = spot;
        LumoAudio.PlaySoundAt(Object, PutOnSound);
        Object.Bump();
        OnPasteFinished();
    }

    protected Vector3 PlaceOf(Vector2 uv) => m_PlantControl.SeenOn(Transform.Parent!, uv);

    protected override void OnLateFrame()
    {
        if (Spot is not { } spot || m_InDrag)
            return;
        Transform.Position = PlaceOf(spot);
        if (m_Status != Status.Remove || Clock.Now < _hop)
            return;
        _hop = Clock.Now + HopEvery;
        Object.Bump();
    }
}

/// <summary>A slice of cucumber for each eye.</summary>
public sealed class CucumberButton : SpaPasteButton
{
    protected override string PutOnSound => "sound_effect/spa_11_cucumber";

    protected override Vector2 FindSpot() =>
        new[] { SpaData.LeftEye, SpaData.RightEye }.Where(eye => !m_PlantControl.Cucumbers.Any(slice => slice.Spot == eye))
            .MinBy(eye => Vector3.Distance(PlaceOf(eye), Transform.Position));

    protected override void OnPasteFinished() => m_PlantControl.CheckFaceFinished();
    protected override void OnRemoveFinished() => m_PlantControl.CheckFaceFinished();
}

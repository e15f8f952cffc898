using SnowTown.Kit.Sounds;
using SnowTown.Look;

namespace SnowTown.Spa.Tools;

/// <summary>
/// Something that is put on her face, stays there for a while and is taken off again. Dropped anywhere it finds its place by
/// itself, and follows her.
/// </summary>
public abstract class SpaPasteButton : SpaDragButton
{
    const float FlySeconds = 0.2f, HopEvery = 1.2f;

    enum Status
    {
        Paste,
        Freeze,
        Remove,
        Done,
    }

    Status m_Status;
    Vector3 _home;
    float _hop;

    /// <summary>On her face; null: on the plate.</summary>
    public Vector2? Spot { get; private set; }
    public bool IsDone => m_Status == Status.Done;

    /// <summary>It may be taken off.</summary>
    public bool IsReady => m_Status == Status.Remove;

    protected abstract string PutOnSound { get; }

    /// <summary>The free place that is nearest to where it was dropped.</summary>
    protected abstract Vector2 FindSpot();

    /// <summary>It lies on her face.</summary>
    protected virtual void OnPasteFinished()
    {
    }

    /// <summary>It has been taken off.</summary>
    protected virtual void OnRemoveFinished()
    {
    }

    protected override void OnStart()
    {
        base.OnStart();
        _home = Transform.LocalPosition;
    }

    /// <summary>From now on it may be taken off; it hops until somebody does.</summary>
    public void PrepareRemove() => m_Status = Status.Remove;

    protected override void OnQWDragStart(PointerEvent e)
    {
        if (m_Status is Status.Freeze or Status.Done)
            return;
        base.OnQWDragStart(e);
        (m_StartLocalPos, m_StartPos) = (_home, Transform.Parent!.ToWorld(_home));
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        if (!IsHeld)
            return;
        if (m_Status == Status.Remove)
        {
            (Spot, m_Status) = (null, Status.Done);
            base.OnQWDragEnd(e);
            OnRemoveFinished();
            return;
        }
        LetGo();
        m_Status = Status.Freeze;
        OnMoveBackFinish();
        Run(PutOn(FindSpot()));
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
        LumoAudio.PlaySound(PutOnSound);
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

/// <summary>Sticks to her nose for a moment. It comes off with a pull, and all the pepper with it.</summary>
public sealed class SpaNosestripButton : SpaPasteButton
{
    const float StaySeconds = 1.7f, RingSize = 92;

    Picture m_ProcessImage = null!;

    protected override string PutOnSound => "sound_effect/spa_05_nosepaste_up";
    protected override Vector2 FindSpot() => SpaData.Nose;

    protected override void OnStart()
    {
        base.OnStart();
        m_ProcessImage = Ui.Picture(Object, "Ring", Sprites.Ring, RingSize, RingSize).At(120, 0);
        (m_ProcessImage.Fill, m_ProcessImage.FillAmount, m_ProcessImage.Color) = (Fill.Radial, 0, Palette.Yellow.ToColor());
    }

    protected override void OnPasteFinished() =>
        Tween.Value(Object, 0, 1, StaySeconds, share => m_ProcessImage.FillAmount = share).Then(() =>
        {
            m_ProcessImage.FillAmount = 0;
            PrepareRemove();
        });

    protected override void OnRemoveFinished()
    {
        LumoAudio.PlaySound("sound_effect/spa_06_nosepaste_down");
        Girl.EraseTextures(m_category);
        Girl.PlayFaceEffect();
        OnFinished();
    }
}

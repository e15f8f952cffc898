using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;
using SnowTown.Look;

namespace SnowTown.Spa.Tools;

/// <summary>
/// A tool on the plate. While it is in the player's hand she closes her eyes; when its work is done it goes home by itself, so
/// that nobody rubs for ever.
/// </summary>
public abstract class SpaDragButton : LumoUIDragButton
{
    const int ShownAtOnce = 4;   // places by a helping hand
    const float GoesHomeAfter = 0.6f;
    const float Size = 128, TipAside = 44;
    const float Stride = 0.014f;   // of the texture: what a quick hand passes over counts too

    Vector2? _last;

    [Inject] public SpaNextSignal m_NextSingal { get; set; } = null!;

    public SpaCategory m_category { get; set; }
    public SpaPlateControl m_PlantControl { get => field ??= Object.Get<SpaPlateControl>(Search.Above)!; set; }

    /// <summary>The point that works.</summary>
    public Transform m_IconPos { get; private set; } = null!;

    /// <summary>In the player's hand, and not on its way home.</summary>
    protected bool IsHeld { get; private set; }

    /// <summary>The work is done; only the way home is left.</summary>
    protected bool m_Finished { get; private set; }

    /// <summary>As long as it is held, but heard only while it is at work.</summary>
    protected virtual string Sound => "";

    /// <summary>It touches her, or reaches her with what comes out of it.</summary>
    protected virtual bool IsAtWork => Girl.HeadCollider.Below(Tip) != null;

    /// <summary>Where on her face it has to go; null: anywhere.</summary>
    protected virtual SpaItemData? Places => null;

    /// <summary>Somebody should take it.</summary>
    public virtual bool HasWork => !m_Finished && Places?.IsAllFinished() != true;

    /// <summary>Where a helping hand takes it, in the interface's world: its tip is beside the finger.</summary>
    public virtual Vector3[] Goals =>
        [.. (Places?.Open.Take(ShownAtOnce) ?? [SpaData.Nose])
            .Select(place => m_PlantControl.SeenOn(Transform.Parent!, place) + Transform.Position - m_IconPos.Position)];

    /// <summary>How long it has to be held there.</summary>
    public virtual float WorkSeconds => 0.5f;

    protected SpaCharacterControl Girl => m_PlantControl.Girl;
    protected Vector2 Tip => Interface.ToScreen(m_IconPos.Position);

    public static T Add<T>(SceneObject parent, string picture, SpaCategory category, float x = 0, Vector2? tip = null)
        where T : SpaDragButton, new()
    {
        var tool = Ui.Picture(parent, picture, Resources.Get<Sprite>($"spa_tool/{picture}"), Size, Size, takesTouches: true)
            .At(x, 22).Object;
        var at = tip ?? new(-TipAside, TipAside);
        var point = tool.Child("Tip").Sized(1, 1).At(at.X, at.Y).Transform;
        return tool.Add<T>(t => (t.m_category, t.m_IconPos, t.m_EnableBackAnimation) = (category, point, true));
    }

    protected override void OnQWDragStart(PointerEvent e)
    {
        if (m_InDrag || m_Finished)
            return;
        base.OnQWDragStart(e);
        (IsHeld, _last) = (true, null);
        Girl.FaceToCamera();
        Girl.SetEyeOpenEnable(false);
        if (Sound != "")
            LumoAudio.PlayOnTarget(Object, Sound, loop: true);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (IsHeld && Sound != "")
            LumoAudio.MuteOnTarget(Object, !IsAtWork);
    }

    protected override void OnQWDragMove(PointerEvent e)
    {
        base.OnQWDragMove(e);
        if (!IsHeld || m_Finished)
            return;
        if (Girl.HeadCollider.Below(Tip) is not { } hit)
        {
            _last = null;
            return;
        }
        var from = _last ?? hit.Uv;
        var dabs = Math.Clamp((int)(Vector2.Distance(from, hit.Uv) / Stride), 1, 24);
        for (var i = 1; i <= dabs && !m_Finished; i++)
            Work(Vector2.Lerp(from, hit.Uv, i / (float)dabs), hit.Uv - from);
        _last = hit.Uv;
    }

    /// <summary>It moves over her face there, on its way.</summary>
    protected virtual void Work(Vector2 uv, Vector2 way)
    {
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        if (!IsHeld)
            return;
        LetGo();
        base.OnQWDragEnd(e);
        if (m_Finished)
            OnFinished();
        else if (!m_PlantControl.HasSliceOnEye)
            Girl.SetEyeOpenEnable(true);
    }

    protected void LetGo()
    {
        IsHeld = false;
        if (Sound != "")
            LumoAudio.StopOnTarget(Object);
    }

    protected override void OnDisabled()
    {
        if (IsHeld)
            LetGo();
        base.OnDisabled();
    }

    /// <summary>It works once more.</summary>
    protected void Renew() => m_Finished = false;

    protected void Finish()
    {
        m_Finished = true;
        Girl.PlayFaceEffect();
        Run(GoHome());
    }

    IEnumerator GoHome()
    {
        yield return Wait.Seconds(GoesHomeAfter);
        OnQWDragEnd(new PointerEvent());
    }

    /// <summary>It is out of the player's hand, and its work is done.</summary>
    protected virtual void OnFinished()
    {
        Girl.Answer(m_category);
        m_NextSingal.Dispatch(m_category);
    }
}

using SnowTown.Kit.Lists;
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Touch;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation;

namespace SnowTown.Styling;

/// <summary>The kinds of things, and on the wheel those of the chosen kind. A scene's own list makes the buttons.</summary>
public abstract class StylingList<TCategoryButton> : GameView where TCategoryButton : StylingCategoryButton
{
    const float Breath = 0.1f;   // until the new things can be touched
    const float BarAfter = 0.3f, KindEvery = 0.05f;

    List<TCategoryButton> _kinds = [];

    public LumoScrollControl m_CategoryScroll { get; set; } = null!;
    public ChoiceWheel Wheel { get; set; } = null!;

    protected IReadOnlyList<TCategoryButton> Kinds => _kinds;

    protected SceneObject? NextKind =>
        _kinds.Count == 0 ? null : _kinds[(_kinds.FindIndex(kind => kind.m_IsSelect) + 1) % _kinds.Count].Object;

    /// <summary>Dispatched by the buttons that <see cref="MakeKinds"/> makes.</summary>
    protected abstract Signal<TCategoryButton> KindClicked { get; }

    protected abstract IEnumerable<TCategoryButton> MakeKinds(Transform bar);

    /// <summary>
    /// What is on the wheel for this kind, from top to bottom. Each has a dish, see <see cref="StylingItemButton"/>.
    /// </summary>
    protected abstract IEnumerable<SceneObject> MakeItems(TCategoryButton kind, Transform wheel);

    /// <summary>The last things sink away now; these come when they are down.</summary>
    protected virtual void OnWanted(TCategoryButton kind)
    {
    }

    /// <summary>The things have come up and can be touched. The wheel rolls on to what she doesn't know yet.</summary>
    protected virtual void OnShown(TCategoryButton kind)
    {
        if (!Wheel.InSight.Any(IsUnknown) && Wheel.Items.FirstOrDefault(IsUnknown) is { } unknown)
            Wheel.RollTo(unknown);
    }

    /// <summary>She has never tried it, in no visit.</summary>
    protected virtual bool IsUnknown(SceneObject item) => false;

    /// <summary>The first kind is chosen.</summary>
    protected void FillBar()
    {
        _kinds = [.. MakeKinds(m_CategoryScroll.GridGroup.Transform)];
        m_CategoryScroll.InitSize();
        KindClicked.Dispatch(_kinds[0]);
    }

    /// <summary>The kinds drop into their column, one after the other.</summary>
    public void ShowBar()
    {
        foreach (var (i, kind) in _kinds.Index())
            kind.Object.Appear(BarAfter + i * KindEvery);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(KindClicked, Show);
        Wheel.Ticked += Tick;
    }

    protected override void RemoveListeners()
    {
        Wheel.Ticked -= Tick;
        base.RemoveListeners();
    }

    void Tick() => LumoAudio.PlayOnTarget(Object, "sound_effect/machinery", false);

    void Show(TCategoryButton clicked)
    {
        foreach (var kind in _kinds)
            kind.ChangeStatus(kind == clicked, Wheel.Color);
        OnWanted(clicked);
        Run(UpdateItemList(clicked));
    }

    IEnumerator UpdateItemList(TCategoryButton kind)
    {
        using (new TouchBreak())
        {
            Wheel.AppearView();
            yield return Wait.RealSeconds(ChoiceWheel.SlideSeconds);
            Wheel.Clear();
            foreach (var item in MakeItems(kind, Wheel.scaleParent.Transform))
                Wheel.InitAgeItems(item);
            yield return Wait.RealSeconds(Breath);
        }
        OnShown(kind);
    }
}

using SnowTown.Presentation;

namespace SnowTown.Clinic.Tools;

/// <summary>A thing of a list that grows, above the others, while it is the one to look at.</summary>
public sealed class ItemsDragScale : GameView
{
    const float Seconds = 0.5f;

    int CurSibling;

    [Inject] public UIScaleEffectSignal scaleEffectSignal { get; set; } = null!;

    public Vector3 mScale { get; set; } = new(1.1f);

    protected override void OnStart()
    {
        base.OnStart();
        CurSibling = Transform.SiblingIndex;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(scaleEffectSignal, UpdatePos);
    }

    public void UpdatePos(ItemsDragScale item)
    {
        Tween.Cancel(Object);
        Tween.Scale(Object, item == this ? mScale : Vector3.One, Seconds);
        if (item == this)
            Run(ComeToTop());
        else
            Transform.SiblingIndex = CurSibling;
    }

    IEnumerator ComeToTop()
    {
        yield return null;
        Transform.SiblingIndex = Transform.Parent!.Children.Count - 1;
    }
}

/// <summary>Chooses which thing of a list is looked at: the first one that is as high as a given place.</summary>
public sealed class TestScale : GameView
{
    List<ItemsDragScale> Items = [];
    ItemsDragScale? temp;

    [Inject] public UIScaleEffectSignal scaleEffectSignal { get; set; } = null!;

    public SceneObject MiddlePosition { get; set; } = null!;
    public float Dis { get; set; }

    protected override void OnStart()
    {
        base.OnStart();
        SetItems();
    }

    public void SetItems()
    {
        Items = [.. Object.GetAll<ItemsDragScale>(Search.Below)];
        if (Items.Count > 0)
            scaleEffectSignal.Dispatch(temp = Items[0]);
    }

    /// <summary>After the list or the place has moved.</summary>
    public void UpdateP()
    {
        var near = Items.Find(item => MathF.Abs(item.Transform.Position.Y - MiddlePosition.Transform.Position.Y) < Dis);
        if (near != null && near != temp)
            scaleEffectSignal.Dispatch(temp = near);
    }
}

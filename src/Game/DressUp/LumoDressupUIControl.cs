using SnowTown.Characters.Roles;
using SnowTown.Characters.Wardrobe;
using SnowTown.Kit.Lists;
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Touch;
using SnowTown.Look.Parts;
using SnowTown.Presentation;

namespace SnowTown.DressUp;

/// <summary>The kinds of clothes, and on the wheel those of the chosen kind.</summary>
public sealed class LumoDressupUIControl : GameView
{
    const float Breath = 0.1f;   // until the new clothes can be touched
    const int InSight = 3;       // of the clothes, when they have just come

    Dictionary<string, List<LumoRoleDressItemHolder>> m_CategoryItemDic = [];

    [Inject] public LumoDressupCategoryBtnClickSignal dressupCategoryBtnClickSignal { get; set; } = null!;
    [Inject] public GameDressupCategoryBtnLoadFinishSignal dressupCategoryBtnLoadFinishSignal { get; set; } = null!;
    [Inject] public LumoRoleControl roleControl { get; set; } = null!;

    public LumoScrollControl m_CategoryScroll { get; set; } = null!;
    public ChoiceWheel Wheel { get; set; } = null!;

    /// <summary>A piece that can be seen and isn't worn.</summary>
    public SceneObject? SomethingNew => Wheel.Items.Take(InSight).LastOrDefault(item => !item.Get<LumoDressupItemButton>()!.m_Select.Object.ActiveSelf);

    public static string[] GetCategoryList() => ["top", "bottom", "shoes", "hat", "accessories"];

    /// <summary>With the clothes of one list of the wardrobe; the first kind is chosen.</summary>
    public void Init(string sceneID)
    {
        m_CategoryItemDic = roleControl.CurRole!.Dress.GetDressSceneHolder(sceneID)!.CategoryItemHolderDic;
        var buttons = GetCategoryList().Select(id => LumoDressupCategoryButton.Create(id, m_CategoryScroll.GridGroup.Transform)).ToList();
        m_CategoryScroll.InitSize();
        dressupCategoryBtnClickSignal.Dispatch(buttons[0]);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        dressupCategoryBtnClickSignal.Add(OnDressupCategoryBtnClick);
        Wheel.Ticked += Tick;
    }

    protected override void RemoveListeners()
    {
        Wheel.Ticked -= Tick;
        dressupCategoryBtnClickSignal.Remove(OnDressupCategoryBtnClick);
        base.RemoveListeners();
    }

    void Tick() => LumoAudio.PlayOnTarget(Object, "sound_effect/machinery", false);

    void OnDressupCategoryBtnClick(LumoDressupCategoryButton button) => Run(UpdateItemList(button.m_DressupCategoryData));

    IEnumerator UpdateItemList(LumoDressupCategoryData data)
    {
        using (new TouchBreak())
        {
            Wheel.AppearView();
            yield return Wait.Seconds(ChoiceWheel.SlideSeconds);
            InitCategoryItems(data);
            yield return Wait.Seconds(Breath);
        }
        dressupCategoryBtnLoadFinishSignal.Dispatch(data);
    }

    void InitCategoryItems(LumoDressupCategoryData data)
    {
        Wheel.Clear();
        foreach (var item in m_CategoryItemDic.GetValueOrDefault(data.CategoryID) ?? [])
            Wheel.InitAgeItems(LumoDressupItemButton.Create(data.m_ItemPrefabsPath, item, Wheel.scaleParent.Transform).Object);
    }
}

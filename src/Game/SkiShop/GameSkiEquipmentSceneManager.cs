using SnowTown.Characters.Motion;
using SnowTown.Shell.Equipment;
using SnowTown.Styling;

namespace SnowTown.SkiShop;

/// <summary>She takes skis, poles and what else the slope needs. What she leaves with is what she skis with.</summary>
public sealed class GameSkiEquipmentSceneManager : StylingSceneManager
{
    const float OneAtATime = 0.5f;   // seconds until the next thing can be tapped

    static readonly string[] WhatEverybodyHas = ["skis_001", "ski_poles_001"];

    string m_CurCategory = "";
    float _freeFrom;

    [Inject] public LumoSkiEquipData dressupData { get; set; } = null!;
    [Inject] public LumoSkiEquipCategoryBtnClickSignal categoryBtnClickSignal { get; set; } = null!;
    [Inject] public LumoSkiEquipItemBtnClickSignal itemBtnClickSignal { get; set; } = null!;

    /// <summary>False while another thing is still on its way to her.</summary>
    public bool TakeTurn()
    {
        if (Clock.Now < _freeFrom)
            return false;
        _freeFrom = Clock.Now + OneAtATime;
        return true;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(categoryBtnClickSignal, button => m_CurCategory = button.m_CategoryData.CategoryID);
        Listen(itemBtnClickSignal, OnItemBtnClick);
    }

    protected override void initCharacter()
    {
        base.initCharacter();
        ShowHer("skiequip_animator", new SkiEquipAnimationData(dressupData));
        Object.Get<GameSkisAndPolesNewControl>()!.Init(CurRole.Animation.Object);
        Object.Get<GameSkiEquipUIControl>()!.InitCategories(dressupData.GetSceneID(m_SceneID)!);
    }

    void OnItemBtnClick(GameSkiEquipItemButton button)
    {
        var item = button.m_DressItemData;
        if (dressupData.GetCategoryData(item.LinkedDressItemHolder?.Category?.id)?.m_Animation is { } clip)
            ShowOff(clip, Feeling.Love);
        if (!Array.Exists(WhatEverybodyHas, item.id.Contains))
            PayForNew(item.id, isEasy: recordStateModel.EquipmentComplete && m_CurCategory is "gloves" or "helmet");
    }

    protected override void SceneComplete()
    {
        base.SceneComplete();
        recordStateModel.EquipmentComplete = true;
    }
}

/*
 * Runs the ski equipment shop. initCharacter shows her with the shop's animations, sets the ticks
 * to what she wears, starts the helpers on this object and then fills the list. After that,
 * signals drive it: a category button sets the current category, and an item button leads to a
 * show-off animation, achievements and payment. The item buttons also use avoidForce and
 * AvoidForce to keep taps apart.
 */
using SnowTown.Characters.Equipment;
using SnowTown.Characters.Motion;
using SnowTown.Kit;
using SnowTown.Records;
using SnowTown.Styling;

namespace SnowTown.SkiShop;

/// <summary>She takes skis, poles and what else the slope needs. What she leaves with is what she skis with.</summary>
public sealed class GameSkiEquipmentSceneManager : StylingSceneManager
{
    const float OneAtATime = 0.5f;   // seconds until the next thing can be tapped

    static readonly string[] WhatEverybodyHas = ["skis_001", "ski_poles_001"];

    static readonly (Key Key, string Clip)[] TestKeys =
        [(Key.Number1, "skiing_du_glove"), (Key.Number2, "skiing_du_head"), (Key.Number3, "skiing_du_skid"),
            (Key.Number4, "skiing_du_slider")];

    string m_CurCategory = "";

    [Inject] public LumoSkiEquipData dressupData { get; set; } = null!;
    [Inject] public LumoSkiEquipCategoryBtnClickSignal categoryBtnClickSignal { get; set; } = null!;
    [Inject] public LumoSkiEquipItemBtnClickSignal itemBtnClickSignal { get; set; } = null!;

    /// <summary>Something is still on its way to her; taps on further things don't count.</summary>
    public bool avoidForce { get; private set; }

    GameSkiEquipUIControl List => Object.Get<GameSkiEquipUIControl>()!;

    protected override SceneObject? WayOn => base.WayOn ?? List.SomethingNew;

    /// <summary>
    /// Check avoidForce before calling. A second call 0.3 seconds after the first wouldn't prolong
    /// the pause, since the first timer still ends it at 0.5.
    /// </summary>
    public void AvoidForce()
    {
        avoidForce = true;
        Run(LumoWait.WaitForTime(OneAtATime, () => avoidForce = false));
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(categoryBtnClickSignal, button => m_CurCategory = button.m_DressupCategoryData.CategoryID);
        Listen(itemBtnClickSignal, OnItemBtnClick);
    }

    protected override void initCharacter()
    {
        base.initCharacter();
        ShowHer("skiequip_animator", new SkiEquipAnimationData(dressupData));
        // What she holds is ticked, also when the power went while a pair flew to her.
        (recordStateModel.SkiUiStatusIndex, recordStateModel.SkiPolesUiStatusIndex) =
            (recordStateModel.SkiDressIndex, recordStateModel.SkiPolesDressIndex);
        Object.Get<GameSkisAndPolesNewControl>()!.Init(CurRole.Animation.Object);
        Object.Get<GearDelivery>()!.Begin();
        Object.Get<SkisTryOut>()!.Begin();
        // Comes after the indices are set, because the item buttons compare themselves with them
        // to know whether they are ticked.
        List.InitCategories(dressupData.GetSceneID(m_SceneID)!);
    }

    void OnItemBtnClick(GameSkiEquipItemButton button)
    {
        var item = button.m_DressItemData;
        // A missing holder, category or animation anywhere along the way gives null, and then she
        // simply doesn't show the thing off.
        if (dressupData.GetCategoryData(item.LinkedDressItemHolder?.Category?.id)?.m_Animation is { } clip)
            ShowOff(clip, Feeling.Love);
        GameCenterData.Instance.SetFashionDesignerAchievements(item.id);
        // The first skis and poles skip payment; they are recognised by a part of the id, so a
        // longer id containing "skis_001" counts too. Gloves and helmets are easy only once her
        // equipment is complete.
        if (!Array.Exists(WhatEverybodyHas, item.id.Contains))
            PayForNew(item.id, isEasy: recordStateModel.EquipmentComplete && m_CurCategory is "gloves" or "helmet");
    }

    protected override void OnFrame()
    {
        if (!App.IsDeveloper)
            return;
        foreach (var (key, clip) in TestKeys)
            if (Keys.Pressed(key))
                CurRole.Animation.Play(new QWAnimationData(clip, "", WrapMode.Once));
    }
}

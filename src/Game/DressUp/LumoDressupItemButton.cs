using SnowTown.Characters.Outfits;
using SnowTown.Characters.Roles;
using SnowTown.Characters.Wardrobe;
using SnowTown.Kit;
using SnowTown.Kit.Effects;
using SnowTown.Kit.Lists;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Shell.Faces;
using SnowTown.Shell.Records;

namespace SnowTown.DressUp;

/// <summary>One piece on the wheel: a tap puts it on her, the next one takes it off.</summary>
public sealed class LumoDressupItemButton : LumoScrollDragButton
{
    public const string Template = "prefabs/Dressup_Item";

    const float PressedSize = 1.15f, PressSeconds = 0.12f;

    /// <summary>They cover the ears.</summary>
    static readonly string[] HatsWithoutEarmuffs = ["hat_006", "hat_007"];

    [Inject] public ShapingRoleData shapingRoleData { get; set; } = null!;
    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public LumoDressupItemBtnClickSignal dressupItemBtnClickSignal { get; set; } = null!;
    [Inject] public GameGlobalData globalData { get; set; } = null!;
    [Inject] public GameRecordStateModel m_gameRecordStateModel { get; set; } = null!;

    public LumoRoleDressItemHolder m_DressItemData { get; private set; } = null!;
    public Picture m_Icon { get; private set; } = null!;
    public Picture m_Select { get; private set; } = null!;

    LumoRoleEntity Role => roleControl.CurRole!;
    LumoRoleDress Dress => Role.Dress;
    string Id => m_DressItemData.id;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var (icon, tick) = Ui.WheelItem(root);
        root.Add<LumoDressupItemButton>(button =>
        {
            (button.m_Icon, button.m_Select, button.m_EnableMove) = (icon, tick, false);
            button.pressScale.Used = tick.Object.ActiveSelf = false;   // the wheel scales the whole
        });
    }

    public static LumoDressupItemButton Create(string path, LumoRoleDressItemHolder item, Transform parent)
    {
        var button = LumoLoad.Instantiate<LumoDressupItemButton>(path, parent)!;
        button.InitInfo(item);
        return button;
    }

    public void InitInfo(LumoRoleDressItemHolder item)
    {
        m_DressItemData = item;
        Object.Name = item.id;
        item.LinkedDressItemHolder?.LoadIconImage(m_Icon);
        ChangeStatus();
    }

    public void ChangeStatus()
    {
        var (tick, isWorn) = (m_Select.Object, Dress.ItemIsDressed(Id));
        if (isWorn && !tick.ActiveSelf)
            tick.Appear();
        tick.ActiveSelf = isWorn;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        dressupItemBtnClickSignal.Add(OnDressupItemBtnClick);
    }

    protected override void RemoveListeners()
    {
        dressupItemBtnClickSignal.Remove(OnDressupItemBtnClick);
        base.RemoveListeners();
    }

    /// <summary>Other pieces may have come off with it.</summary>
    void OnDressupItemBtnClick(LumoDressupItemButton button) => ChangeStatus();

    protected override void OnButtonPress(bool press)
    {
        base.OnButtonPress(press);
        Tween.Scale(m_Icon.Object, new(press ? PressedSize : 1), PressSeconds).Unscaled();
    }

    protected override void OnClick()
    {
        base.OnClick();
        if (m_Select.Object.ActiveSelf)
            TakeOff();
        else
            PutOn();
        globalData.TriggerChangeClothBouns = true;
    }

    void TakeOff()
    {
        Dress.RemoveDressItem(Id, Tell);
        if (Id.Contains("hat"))
            shapingRoleData.SetHairRemoveHat(Role);
    }

    void PutOn()
    {
        Dress.AddDressItem(Id, _ => Tell());
        if (Id.Contains("hat"))
        {
            shapingRoleData.SetHatRemoveHair(Role);
            SetHatRemoveEarmuffs();
        }
        if (Id.Contains("earmuffs"))
            SetEatmuffsRemoveHat();
        PlayEffect(Id);
    }

    void Tell() => dressupItemBtnClickSignal.Dispatch(this);

    void SetHatRemoveEarmuffs()
    {
        if (!Array.Exists(HatsWithoutEarmuffs, Id.Contains))
            return;
        m_gameRecordStateModel.Cur_HatID = Id;
        if (m_gameRecordStateModel.Cur_EarmuffsID is { } earmuffs)
            Dress.RemoveDressItem(earmuffs, Tell);
    }

    void SetEatmuffsRemoveHat()
    {
        m_gameRecordStateModel.Cur_EarmuffsID = Id;
        if (m_gameRecordStateModel.Cur_HatID is not { } hat)
            return;
        Dress.RemoveDressItem(hat, Tell);
        shapingRoleData.SetHairRemoveHat(Role);
    }

    void PlayEffect(string itemId)
    {
        if (Dress.GetDressItem(itemId) is not { } worn)
            return;
        foreach (var renderer in worn.ItemRenderers)
            LumoSkinnedMeshEffect.Create(renderer);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_15);
    }
}

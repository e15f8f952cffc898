/*
 * Puts a piece of clothing on from the wheel and keeps certain hats and earmuffs from being worn
 * together. The buttons don't know each other: the ids of the last such hat and earmuffs lie in
 * the shared GameRecordStateModel, where PutOn writes its own id and reads the other's to take it
 * off.
 */
using SnowTown.Kit.Holders;
using SnowTown.Records;
using SnowTown.Styling;

namespace SnowTown.DressUp;

/// <summary>One of her clothes on the wheel. Earmuffs and hats that cover the ears take turns.</summary>
public sealed class LumoDressupItemButton : WardrobeItemButton<LumoDressupItemButton>
{
    public const string Template = "prefabs/Dressup_Item";

    /// <summary>
    /// Matched as part of the id. Other hats, hat_005 for example, are not recorded and leave the
    /// earmuffs on.
    /// </summary>
    static readonly string[] HatsWithoutEarmuffs = ["hat_006", "hat_007"];

    [Inject] public LumoDressupItemBtnClickSignal dressupItemBtnClickSignal { get; set; } = null!;
    [Inject] public GameRecordStateModel m_gameRecordStateModel { get; set; } = null!;

    /// <summary>Long sleeves without a skirt, long legs, and whatever else keeps her warm.</summary>
    public bool IsWarm => m_DressItemData.LinkedDressItemHolder is { } item && item.Category?.id switch
    {
        "top" => item.CoverLayer.HasFlag(LumoDressCoverLayer.Top_Arm)
            && !item.CoverLayer.HasFlag(LumoDressCoverLayer.Bottom_Pants),
        "bottom" => item.CoverLayer.HasFlag(LumoDressCoverLayer.Bottom_Skin),
        _ => true,
    };

    protected override bool CoversHair => Id.Contains("hat");
    protected override Signal<LumoDressupItemButton> Changed => dressupItemBtnClickSignal;

    [Template(Template)]
    static void Look(SceneObject root) => Look<LumoDressupItemButton>(root);

    protected override void OnClick()
    {
        base.OnClick();
        globalData.TriggerChangeClothBouns = true;
    }

    protected override void PutOn()
    {
        base.PutOn();
        if (Array.Exists(HatsWithoutEarmuffs, Id.Contains))
            SetHatRemoveEarmuffs();
        // Tested by itself, not as an else, because the two name tests are independent of each
        // other.
        if (Id.Contains("earmuffs"))
            SetEatmuffsRemoveHat();
    }

    void SetHatRemoveEarmuffs()
    {
        m_gameRecordStateModel.Cur_HatID = Id;
        if (m_gameRecordStateModel.Cur_EarmuffsID is { } earmuffs)
            Dress.RemoveDressItem(earmuffs, Tell);
    }

    void SetEatmuffsRemoveHat()
    {
        m_gameRecordStateModel.Cur_EarmuffsID = Id;
        // Without a recorded hat there is nothing to take off, and her hair stays as it is.
        if (m_gameRecordStateModel.Cur_HatID is not { } hat)
            return;
        Dress.RemoveDressItem(hat, Tell);
        // Hats cover hair, so once the hat is off the hair has to be set again as well.
        shapingRoleData.SetHairRemoveHat(Role);
    }
}

using SnowTown.Characters.Faces;
using SnowTown.Characters.Outfits;
using SnowTown.Characters.Roles;
using SnowTown.Characters.Wardrobe;
using SnowTown.Kit;
using SnowTown.Kit.Effects;
using SnowTown.Kit.Sounds;
using SnowTown.Records;

namespace SnowTown.Styling;

/// <summary>One piece of her wardrobe on the wheel: a tap puts it on her, the next one takes it off.</summary>
/// <typeparam name="TSelf">The scene's own button.</typeparam>
public abstract class WardrobeItemButton<TSelf> : StylingItemButton where TSelf : WardrobeItemButton<TSelf>
{
    [Inject] public ShapingRoleData shapingRoleData { get; set; } = null!;
    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public GameGlobalData globalData { get; set; } = null!;

    public LumoRoleDressItemHolder m_DressItemData { get; private set; } = null!;

    protected LumoRoleEntity Role => roleControl.CurRole!;
    protected LumoRoleDress Dress => Role.Dress;
    protected string Id => m_DressItemData.id;

    protected virtual bool IsChosen => Dress.ItemIsDressed(Id);

    /// <summary>Her hair lies flat below it.</summary>
    protected abstract bool CoversHair { get; }

    /// <summary>It was put on or taken off. Other pieces may have come off with it, so all buttons look again.</summary>
    protected abstract Signal<TSelf> Changed { get; }

    public static TSelf Create(string path, LumoRoleDressItemHolder item, Transform parent)
    {
        var button = LumoLoad.Instantiate<TSelf>(path, parent)!;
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

    public void ChangeStatus() => IsMarked = IsChosen;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(Changed, _ => ChangeStatus());
    }

    protected void Tell() => Changed.Dispatch((TSelf)this);

    protected override void OnClick()
    {
        base.OnClick();
        if (IsMarked)
            TakeOff();
        else
            PutOn();
    }

    void TakeOff()
    {
        Dress.RemoveDressItem(Id, Tell);
        if (CoversHair)
            shapingRoleData.SetHairRemoveHat(Role);
    }

    protected virtual void PutOn()
    {
        Dress.AddDressItem(Id, _ => Tell());
        if (CoversHair)
            shapingRoleData.SetHatRemoveHair(Role);
        PlayEffect();
    }

    protected virtual void PlayEffect()
    {
        if (Dress.GetDressItem(Id) is not { } worn)
            return;
        foreach (var renderer in worn.ItemRenderers)
            LumoSkinnedMeshEffect.Create(renderer);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_15);
    }
}

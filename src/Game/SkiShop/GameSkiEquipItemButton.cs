using SnowTown.Characters.Wardrobe;
using SnowTown.Kit;
using SnowTown.Shell.Equipment;
using SnowTown.Shell.Records;
using SnowTown.Styling;

namespace SnowTown.SkiShop;

/// <summary>One thing of the shop on the wheel. Of skis and poles she always has one pair: tapped again, the last pair comes back.</summary>
public sealed class GameSkiEquipItemButton : WardrobeItemButton
{
    public const string Template = "prefabs/SkiEquip_Item";

    [Inject] public LumoSkiEquipItemBtnClickSignal itemBtnClickSignal { get; set; } = null!;
    [Inject] public GameGlobalData globalData { get; set; } = null!;
    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;

    GameSkiEquipmentSceneManager Scene { get => field ??= SceneObject.FindFirst<GameSkiEquipmentSceneManager>()!; set; }

    bool IsSkis => Id.Contains("skis");
    bool IsPoles => Id.Contains("ski_poles");

    protected override bool CoversHair => Id.Contains("helmet");

    protected override bool IsChosen =>
        IsSkis ? ChangeNameToIndex(Id) == recordStateModel.SkiUiStatusIndex
        : IsPoles ? ChangeNameToIndex(Id) == recordStateModel.SkiPolesUiStatusIndex
        : base.IsChosen;

    [Template(Template)]
    static void Look(SceneObject root) => Look<GameSkiEquipItemButton>(root);

    public static GameSkiEquipItemButton Create(string path, LumoRoleDressItemHolder item, Transform parent)
    {
        var button = LumoLoad.Instantiate<GameSkiEquipItemButton>(path, parent)!;
        button.InitInfo(item);
        return button;
    }

    /// <summary>"skis_002_003" is the third of the second group of four.</summary>
    public static int ChangeNameToIndex(string name) => name[^1] - '0' + 4 * (name[^5] - '0' - 1);

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(itemBtnClickSignal, _ => ChangeStatus());
    }

    protected override void Tell() => itemBtnClickSignal.Dispatch(this);

    protected override void OnClick()
    {
        if (!Scene.TakeTurn())
            return;
        OnClickSpecialForSkiAndSkipoles();
        base.OnClick();
        globalData.TriggerChangeEquipBouns = true;
    }

    protected override void PlayEffect()
    {
        if (!IsSkis && !IsPoles)
            base.PlayEffect();
    }

    void OnClickSpecialForSkiAndSkipoles()
    {
        if (!IsSkis && !IsPoles)
            return;
        var held = Scene.Object.Get<GameSkisAndPolesNewControl>()!;
        held.OnItemClick(Id);
        if (IsSkis)
            (recordStateModel.SkiUiStatusIndex, held.m_LastSkiUiIndex) = Choose(recordStateModel.SkiUiStatusIndex, held.m_LastSkiUiIndex);
        else
            (recordStateModel.SkiPolesUiStatusIndex, held.m_LastSkipolesUiIndex) = Choose(recordStateModel.SkiPolesUiStatusIndex, held.m_LastSkipolesUiIndex);
    }

    (int Chosen, int Last) Choose(int chosen, int last) => IsMarked ? (last, last) : (ChangeNameToIndex(Id), chosen);
}

/*
 * Handles a tap on one piece of ski equipment. OnClick first asks the scene manager whether taps
 * count at the moment, then closes that gate for a while, updates skis or poles, and leaves the
 * rest to the base class. Skis and poles are ticked by their index in the record state, other
 * things by the base class.
 */
using SnowTown.Characters.Equipment;
using SnowTown.Records;
using SnowTown.Styling;

namespace SnowTown.SkiShop;

/// <summary>
/// One thing of the shop on the wheel. Of skis and poles she always has one pair: tapped again, the last pair comes back.
/// </summary>
public sealed class GameSkiEquipItemButton : WardrobeItemButton<GameSkiEquipItemButton>
{
    public const string Template = "prefabs/SkiEquip_Item";

    [Inject] public LumoSkiEquipItemBtnClickSignal itemBtnClickSignal { get; set; } = null!;
    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;

    GameSkiEquipmentSceneManager gameSkiEquipmentSceneManager => field ??= SceneObject.FindFirst<GameSkiEquipmentSceneManager>()!;

    /// <summary>
    /// The id "ski_poles_001" doesn't contain "skis", so poles aren't taken for skis.
    /// </summary>
    bool IsSkis => Id.Contains("skis");
    bool IsPoles => Id.Contains("ski_poles");

    protected override Signal<GameSkiEquipItemButton> Changed => itemBtnClickSignal;

    protected override bool CoversHair => Id.Contains("helmet");

    protected override bool IsChosen =>
        IsSkis ? Index == recordStateModel.SkiUiStatusIndex
        : IsPoles ? Index == recordStateModel.SkiPolesUiStatusIndex
        : base.IsChosen;

    int Index => GameSkisAndPolesNewControl.IndexOf(Id);

    [Template(Template)]
    static void Look(SceneObject root) => Look<GameSkiEquipItemButton>(root);

    protected override void OnClick()
    {
        if (gameSkiEquipmentSceneManager.avoidForce)
            return;
        gameSkiEquipmentSceneManager.AvoidForce();
        // Comes before the base class handles the tap, as Choose depends on whether this button
        // was marked when she tapped it.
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
        var held = gameSkiEquipmentSceneManager.Object.Get<GameSkisAndPolesNewControl>()!;
        held.OnItemClick(Id);
        // Suppose pair 3 is chosen and 1 was the last. A tap on 5 gives chosen 5, last 3; a second
        // tap on 5 gives 3 and 3. Another tap on 3 changes nothing, so she is never without a
        // pair.
        if (IsSkis)
            (recordStateModel.SkiUiStatusIndex, held.m_LastSkiUiIndex) =
                Choose(recordStateModel.SkiUiStatusIndex, held.m_LastSkiUiIndex);
        else
            (recordStateModel.SkiPolesUiStatusIndex, held.m_LastSkipolesUiIndex) =
                Choose(recordStateModel.SkiPolesUiStatusIndex, held.m_LastSkipolesUiIndex);
    }

    (int Chosen, int Last) Choose(int chosen, int last) => IsMarked ? (last, last) : (Index, chosen);
}

/*
 * Shows, hides and throws her skis and poles. PlayEquipmentAnim hides the worn pieces and leaves
 * flying copies in their stead; PickUp destroys the copies and shows the worn ones again. The flag
 * haveHideEquipment ties the two together.
 */
using SnowTown.Characters.Equipment;
using SnowTown.Records;

namespace SnowTown.FreeSki;

/// <summary>Her skis and poles. While she falls they fly through the air, and are hidden on her until she starts again.</summary>
sealed class SkiGear(EquipmentControl worn, GameRecordStateModel record, float size)
{
    public const int OverSomethingSmall = 0;

    readonly List<SceneObject> _flyingEquipment = [];
    bool haveHideEquipment;

    public SceneObject[] Skis => worn.Skis;

    public void ControlSkidsandpoles(bool show)
    {
        Show(worn.Skis, show);
        Show(worn.skipoles, show);
    }

    /// <param name="fallType">Over something small she loses her skis, too.</param>
    /// <param name="place">Of her feet.</param>
    public void PlayEquipmentAnim(int fallType, Vector3 place)
    {
        haveHideEquipment = true;
        // Any other kind of fall leaves the skis on her feet; the poles go in both cases if she
        // has them.
        if (fallType == OverSomethingSmall && record.IsHasSki)
        {
            Show(worn.Skis, false);
            // The number has at least three digits: index 7 gives skis/skis_007.
            Leave(FlyingGear.ThrowSkis($"skis/skis_{record.SkiDressIndex:D3}", place));
        }
        if (!record.IsHasSkipoles)
            return;
        Show(worn.skipoles, false);
        Leave(FlyingGear.ThrowPoles($"skipoles/ski_poles_{record.SkiPolesDressIndex:D3}", place));
    }

    public void PickUp()
    {
        // Without a fall before it, nothing is shown or destroyed, so gear hidden by
        // ControlSkidsandpoles stays hidden.
        if (!haveHideEquipment)
            return;
        haveHideEquipment = false;
        foreach (var flying in _flyingEquipment)
            flying.Destroy();
        _flyingEquipment.Clear();
        ControlSkidsandpoles(true);
    }

    public void TakeOff()
    {
        worn.RemoveSki();
        worn.RemoveSkipoles();
    }

    void Leave(SceneObject? gear)
    {
        // Nothing was thrown, so there is nothing to scale or to clear away later.
        if (gear == null)
            return;
        // The copies aren't created below her here, so they are given the size themselves.
        gear.Transform.LocalScale = new(size);
        _flyingEquipment.Add(gear);
    }

    static void Show(SceneObject[] pair, bool show)
    {
        foreach (var part in pair)
            part.ActiveSelf = show;
    }
}

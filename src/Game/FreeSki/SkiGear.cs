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
        if (fallType == OverSomethingSmall && record.IsHasSki)
        {
            Show(worn.Skis, false);
            Throw($"skis/skis_{record.SkiDressIndex:D3}", "bone_l_board", "bone_r_board", place);
        }
        if (!record.IsHasSkipoles)
            return;
        Show(worn.skipoles, false);
        Throw($"skipoles/ski_poles_{record.SkiPolesDressIndex:D3}", "bone_l_poles", "bone_r_poles", place);
    }

    public void PickUp()
    {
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

    void Throw(string template, string left, string right, Vector3 place)
    {
        var gear = FlyingGear.Throw(template, left, right, place);
        if (gear == null)
            return;
        gear.Transform.LocalScale = new(size);
        _flyingEquipment.Add(gear);
    }

    static void Show(SceneObject[] pair, bool show)
    {
        foreach (var part in pair)
            part.ActiveSelf = show;
    }
}

/*
 * Puts the recorded skis and poles on the figure and changes them when an item is tapped.
 * InitEquip must come first, since the other methods rely on the role and the record it stores. A
 * tap goes from OnItemClick to the method for skis or poles, which removes the old pair and may
 * load another. EquipmentPair holds the objects; GameRecordStateModel keeps the choice.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Records;

namespace SnowTown.Characters.Equipment;

/// <summary>In the run: the skis on her feet and the poles in her hands, as she chose them.</summary>
public sealed class EquipmentControl : SceneComponent
{
    /// <summary>
    /// The index is added to the path in three digits, so 2 loads "skis/skis_002"; the last two
    /// names find the halves within it.
    /// </summary>
    readonly EquipmentPair _skis = new("skis/skis_", "ski", "bone_l_board", "bone_r_board");
    readonly EquipmentPair _poles = new("skipoles/ski_poles_", "skipoles", "bone_l_poles", "bone_r_poles");
    GameRecordStateModel gameStateModel = null!;
    SceneObject m_CurRole = null!;

    /// <summary>The pair, its left and its right half.</summary>
    public SceneObject[] Skis => _skis.Parts;
    public SceneObject[] skipoles => _poles.Parts;
    public SceneObject? CurEquipmentSkis => _skis.Whole;

    public void InitEquip(SceneObject role)
    {
        m_CurRole = role;
        gameStateModel = LumoRoot.GetInstance<GameRecordStateModel>()!;
        if (gameStateModel.IsHasSki)
            AddSkisDress(gameStateModel.SkiDressIndex);
        if (gameStateModel.IsHasSkipoles)
            AddSkisPolesDress(gameStateModel.SkiPolesDressIndex);
    }

    /// <param name="name">Of a template; its last digit counts.</param>
    public void OnItemClick(string name)
    {
        // "skis_003" gives 3. Names with "ski_poles" do not contain "skis", so the two cases
        // cannot mix.
        if (name.Contains("skis"))
            OnSkiItemClick(name[^1] - '0');
        else if (name.Contains("ski_poles"))
            OnSkipolesItemClick(name[^1] - '0');
    }

    /// <summary>Those that she wears are taken off.</summary>
    public void OnSkiItemClick(int index)
    {
        RemoveSki();
        // With 2 on record, a tap on 3 swaps the pairs, while a tap on 2 only takes them off.
        if (index != gameStateModel.SkiDressIndex)
            AddSkisDress(index);
    }

    public void OnSkipolesItemClick(int index)
    {
        RemoveSkipoles();
        if (index != gameStateModel.SkiPolesDressIndex)
            AddSkisPolesDress(index);
    }

    public void RemoveSki() => _skis.Remove();
    public void RemoveSkipoles() => _poles.Remove();

    void AddSkisDress(int index)
    {
        // The record changes only when the template was found, so it never names a pair that
        // failed to load.
        if (_skis.Load(m_CurRole, index, "Bip001 L Foot", "Bip001 R Foot"))
            (gameStateModel.IsHasSki, gameStateModel.SkiDressIndex) = (true, index);
    }

    void AddSkisPolesDress(int index)
    {
        if (_poles.Load(m_CurRole, index, "Bip001 L Hand", "Bip001 R Hand"))
            (gameStateModel.IsHasSkipoles, gameStateModel.SkiPolesDressIndex) = (true, index);
    }
}

/*
 * Hides the skis and poles she wears and throws copies from the same bones, which are collected in
 * _flyingEquipment.
 */
namespace SnowTown.FreeSki;

// Skis and poles that fly through the air while she falls.
public sealed partial class FreeStyleSceneManager
{
    const int OverSomethingSmall = 0;

    readonly List<SceneObject> _flyingEquipment = [];

    /// <summary>What she wears is hidden until she starts again.</summary>
    bool haveHideEquipment;

    void PlayEquipmentAnim()
    {
        haveHideEquipment = true;
        // Only a small obstacle takes the skis; the poles fly in either case, if she has any.
        if (skilData.equipAnimType == OverSomethingSmall && recordStateModel.IsHasSki)
        {
            // D3 pads the index with zeros: 7 asks for "skis/skis_007".
            Show(equipmentControl.Skis, false);
            Throw($"skis/skis_{recordStateModel.SkiDressIndex:D3}", "bone_l_board", "bone_r_board");
        }
        if (!recordStateModel.IsHasSkipoles)
            return;
        Show(equipmentControl.skipoles, false);
        Throw($"skipoles/ski_poles_{recordStateModel.SkiPolesDressIndex:D3}", "bone_l_poles", "bone_r_poles");
    }

    void Throw(string template, string left, string right)
    {
        var gear = FlyingGear.Throw(template, left, right, CurRole.Transform.Position);
        // Without a copy there is nothing to scale or to remember.
        if (gear == null)
            return;
        gear.Transform.LocalScale = new(SeenSize);
        _flyingEquipment.Add(gear);
    }
}

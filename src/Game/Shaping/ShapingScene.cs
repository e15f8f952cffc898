/*
 * Builds the scene in code: the face stage with wheel and bar, the name plate, the button to the
 * other girls, and one object that carries the controls. Build makes the visible things first,
 * because the controls are given references to them as they are added. From then on
 * ShapingSceneManager leads the visit and ShapingUIControl fills bar and wheel.
 */
using SnowTown.Characters.Faces;
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Shell.Stars;
using SnowTown.Styling;

namespace SnowTown.Shaping;

/// <summary>Nothing but her face, a wheel of pictures of herself, and her name.</summary>
static class ShapingScene
{
    const float PlateWidth = 286, PlateHeight = 80;
    const float CoinsLieAt = 190;   // above her name

    [Scene("Shaping")]
    static void Build()
    {
        var stage = FaceStage.Build(Palette.Sky);
        stage.Touch.Filling();
        // Plate, button and glints go onto the parent of the wheel, so the wheel has to have one.
        var sheet = stage.Wheel.Transform.Parent!.Object;
        sheet.Get<GameGenerateStarView>(Search.Below)!.y = CoinsLieAt;
        var name = AddNamePlate(sheet);
        var others = GameShapingRoleButton.AddTo(sheet).At(Corner.BottomLeft, 396, 78);
        // The controls share this object because they find one another with Object.Get. On an
        // object of its own, FaceSpring or ShapePhotos would not be found by the scene manager.
        var manager = new SceneObject("SceneManager");
        var control = manager.Add<MakeupNewControl>(makeup => makeup.OnlySwaps = true);
        manager.Add<FaceSpring>();
        manager.Add<ShapePhotos>();
        manager.Add<ShapingUIControl>(list =>
            (list.Wheel, list.m_CategoryScroll, list.m_MakeupControl) = (stage.Wheel, stage.Bar, control));
        manager.Add<ShapingSceneManager>(scene =>
        {
            (scene.BackSceneID, scene.nextButton, scene.GirlsPlace) = (LumoSceneID.Map, stage.Next, stage.GirlsPlace);
            (scene.Touch, scene.m_NameText, scene.Others, scene.Sheet) = (stage.Touch, name, others, sheet);
        });
    }

    static NamePlate AddNamePlate(SceneObject sheet)
    {
        var plate = sheet.Child("rename").Sized(PlateWidth, PlateHeight).At(Corner.BottomLeft, 40 + PlateWidth / 2, 74);
        Ui.Card(plate);
        var label = Ui.Write(plate.Child("Text").Filling(24, 6, 80, 10), "", Ui.Heading with { Size = 38, Wrap = false });
        Ui.Picture(plate, "Dot", Sprites.Dot(Palette.Pink), 60, 60).At(Corner.Right, 44, 0);
        Ui.Icon(plate, "Pencil", "pencil", 42, shadow: false).At(Corner.Right, 44, 0);
        // ShapingSceneManager compares this key when a button is clicked; change it in both
        // places.
        plate.Add<LumoUINormalButton>(button => button.ButtonKey = "rename");
        return plate.Add<NamePlate>(name => name.Label = label);
    }
}

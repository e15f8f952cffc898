using SkiaSharp;
using SnowTown.Characters.Roles;
using SnowTown.Kit.Cameras;
using SnowTown.Kit.Holders;
using SnowTown.Look;
using SnowTown.Look.Light;

namespace SnowTown.Styling;

/// <summary>For scenes of her face: nothing else is seen, the salon is a soft colour behind it.</summary>
public static class FaceStage
{
    const float Nearest = 1.3f, Farthest = 1.6f;   // metres before her face
    const float FieldOfView = 16, RigScale = 3.06f;
    const float FaceWidth = 440;   // screen units, with room for both cheeks when she turns her head
    const float BarHeight = 588, BarSize = 0.8f;   // seven kinds have to be seen at once

    static readonly Vector3 Rig = new(0.065f, -2.245f, 0.108f);

    /// <summary>All of her face.</summary>
    public static readonly CameraPose Far = new(new(-0.05f, 1.08f, 0.53f), new(0, 180, 0));

    static readonly LumoDressCoverLayer[] InTheWay = [LumoDressCoverLayer.Head_Glasses, LumoDressCoverLayer.Top_Necklace];

    /// <summary>For the time of her visit she wears nothing that would hide her face or catch a brush.</summary>
    public static void SetFaceFree(this LumoRoleEntity girl, bool isFree)
    {
        foreach (var layer in InTheWay)
            girl.Dress.SetDressItemsActiveByCoverLayer(layer, !isFree);
    }

    [Template("Places/Salon")]
    static void Place(SceneObject root) => root.Child("Girl");

    public static StylingStage Build(SKColor color)
    {
        var stage = new StylingStage("Places/Salon", PlaceLights.Salon, color);
        ComeNear(stage.Camera);
        stage.Touch.InvitesToTurn = false;
        stage.Bar.Object.Sized(96, BarHeight).Transform.LocalScale = new(BarSize);
        return stage;
    }

    /// <summary>The places from which her face is looked at are given for a smaller world.</summary>
    static void ComeNear(GameDressCameraControl camera)
    {
        var rig = camera.Transform.Parent!;
        (rig.LocalPosition, rig.LocalScale) = (Rig, new(RigScale));
        camera.Object.Get<Camera>()!.FieldOfView = FieldOfView;
        camera.Room.Width = FaceWidth;
        var follow = camera.Object.Get<LumoSceneObjectFollowSpecial>()!;
        (follow._nearPos, follow._farPos) = (Nearest, Farthest);
        camera.Show(Far);
    }
}

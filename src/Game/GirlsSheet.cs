/*
 * Sets up a scene with light, a camera and the girls in a row, so that they can be compared. Build
 * makes the objects and adds this view, whose OnStart creates a temporary role for each ID, shapes
 * it and gives it the dressing animator. The injected controls supply the roles and their data.
 */
using SnowTown.Characters.Roles;
using SnowTown.Look.Light;
using SnowTown.Presentation;
using SnowTown.Shell.Faces;
using SnowTown.Shell.Records;

namespace SnowTown;

/// <summary>The four girls side by side, to look at them closely in everything they can wear and do. For developers.</summary>
sealed class GirlsSheet : GameView
{
    const float Apart = 0.72f;

    readonly List<LumoRoleEntity> _girls = [];

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;
    [Inject] public ShapingRoleData shapingRoleData { get; set; } = null!;

    [Scene("GirlsSheet")]
    static void Build()
    {
        new SceneObject("Light").Add<Lighting>(PlaceLights.Cover);
        var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
        eye.Transform.Position = new(0, 0.9f, 5);
        // From about 5 units away, 20 degrees take in some 1.8 units of height.
        eye.Transform.LookAt(new(0, 0.62f, 0));
        eye.Add<Camera>(camera => (camera.FieldOfView, camera.Background) = (20, Color.Hex(0xE9E2F4)));
        new SceneObject("Girls").Add<GirlsSheet>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        for (var id = GameRoleID.Lumo; id <= GameRoleID.Rose; id++)
        {
            var girl = roleControl.CreateTempRole(gameGlobalData.GetRoleConfigID(id), $"{id}", Transform)!;
            // Spreads them evenly round the middle: ID 0 stands at (0 - 1.5) * -0.72 = 1.08 and ID
            // 3 at -1.08. Another number of girls needs another middle than 1.5.
            girl.Transform.LocalPosition = new(((int)id - 1.5f) * -Apart, 0, 0);
            shapingRoleData.SetRoleData(girl, gameGlobalData.roleBasicInfos(id));
            girl.Animation.SetAnimatorController("dressup_animator");
            _girls.Add(girl);
        }
    }
}

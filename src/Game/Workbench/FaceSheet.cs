/*
 * Builds a small scene with a light, a fixed camera and one girl, and lets three buttons change
 * her face or run water beside her. The scene method only adds the view; the view's start creates
 * the girl and then the buttons, whose handlers read her field when they are pressed. The shower
 * reports back through a callback that moves a ring on the sheet.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Looks;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Painting;
using SnowTown.Characters.Roles;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Presentation;
using SnowTown.Records;
using SnowTown.Styling;

namespace SnowTown.Workbench;

/// <summary>
/// What no place of the game does with a face yet: make-up that was worn once is put on again, eyes come by chance, and a shower
/// tells what it wets. For developers.
/// </summary>
sealed class FaceSheet : GameView
{
    /// <summary>
    /// Count is the upper bound given to the random draw of an index, with 0 as the lower one, so
    /// it must fit the looks that exist for that kind.
    /// </summary>
    static readonly (LumoMakeupCategory Kind, int Count)[] Kinds =
    [
        (LumoMakeupCategory.Eyeshadow, 16), (LumoMakeupCategory.Eyeline, 10), (LumoMakeupCategory.Eyelash, 12),
        (LumoMakeupCategory.Lipstick, 16), (LumoMakeupCategory.Cheek, 10), (LumoMakeupCategory.Painting, 10),
    ];

    LumoRoleEntity _girl = null!;
    Picture _wet = null!;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;
    [Inject] public ShapingRoleData shapingRoleData { get; set; } = null!;

    [Scene("FaceSheet")]
    static void Build()
    {
        new SceneObject("Light").Add<Lighting>(PlaceLights.Room);
        var camera = new SceneObject("Main Camera") { Tag = "MainCamera" }
            .Add<Camera>(camera => (camera.Background, camera.FieldOfView) = (Palette.Lilac.ToColor(), 20));
        camera.Transform.Position = new(0.1f, 1.08f, 1.9f);
        camera.Transform.LookAt(new(0.1f, 1.05f, 0));
        new SceneObject("Girl").Add<FaceSheet>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        _girl = roleControl.CreateTempRole(gameGlobalData.GetRoleConfigID(GameRoleID.Lumo), "Lumo", Transform)!;
        shapingRoleData.SetRoleData(_girl, gameGlobalData.roleBasicInfos(GameRoleID.Lumo));
        _girl.Animation.SetAnimatorController("Makeup_animator_old");
        _girl.Animation.Play(new QWAnimationData("face_standby", "", WrapMode.Loop));

        var sheet = Ui.Sheet();
        // The ring must be in its field before water first hits the box, because the shower's
        // callback moves it without a null check.
        _wet = Ui.Picture(sheet, "Wet", Sprites.Ring, 60, 60);
        var shower = AddShower();
        Ui.Button(sheet, "MakeUp", "As she was", Palette.Rose).Sized(300, 76).At(-440, 120).Clicked += MakeUp;
        Ui.Button(sheet, "Eyes", "Other eyes", Palette.Sky).Sized(300, 76).At(-440, 20).Clicked += () =>
            MakeupNewControl.SetRandomEye(_girl);
        Ui.Button(sheet, "Shower", "Shower", Palette.Mint).Sized(300, 76).At(-440, -80).Clicked += () =>
        {
            // The showerhead's own state decides which way the button switches, so no second flag
            // has to be kept in step with it.
            if (shower.ShowerIsRunning)
                shower.ShowerEnd();
            else
                shower.ShowerStart();
        };
    }

    /// <summary>One of each kind.</summary>
    void MakeUp() => shapingRoleData.SetAllMakeupData(_girl, Kinds.Select(kind =>
        new GameCharacterMakeupData { m_CurMakeupCategory = kind.Kind, m_Index = Chance.Shared.Next(0, kind.Count) }));

    /// <summary>It points at a box; a ring lies round what is wet there.</summary>
    LumoMakeupShowerhead AddShower()
    {
        new SceneObject("Box", Transform)
            .Add<BoxCollider>(ball => ball.Size = new(0.16f)).Transform.Position = new(-0.28f, 0.95f, 0);
        var shower = new SceneObject("Showerhead", Transform);
        (shower.Transform.Position, shower.Transform.LocalAngles) = (new(-0.28f, 1.22f, 0), new(90, 0, 0));
        // The top of the box is at 0.95 + 0.08 = 1.03, which is 0.19 below the head at 1.22. The
        // slowest, shortest-lived drop flies 1 * 0.2 = 0.2 and so just reaches it; move the box or
        // the head and these ranges must follow.
        shower.Add<Particles>(water => water.Settings = new()
        {
            Rate = 200, Life = new(0.2f, 0.25f), Speed = new(1, 1.2f), Size = new(0.006f, 0.012f), Shape = Emitter.Cone,
            Angle = 12, Extent = new(0.02f),
            From = Palette.Sky.ToColor(), To = Palette.Ice.ToColor(), World = true, Most = 80,
        });
        // The callback gets a place in the world, so it is turned into a place on the ring's
        // parent before it is used as a local position.
        return shower.Add<LumoMakeupShowerhead>(head =>
            head.OnShowerCollision = wet =>
            _wet.Transform.LocalPosition = new(Interface.SeenOn(_wet.Transform.Parent!, wet.Center), 0));
    }
}

using SnowTown.Look.Light;
using SnowTown.SkiJump.Arena;
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;
using SnowTown.SkiJump.Sounds;

namespace SnowTown.SkiJump;

/// <summary>The arena as every scene of the ski jump sees it: place, hills, light and camera.</summary>
sealed class JumpStage
{
    public SceneObject Place { get; } = Resources.Get<ObjectTemplate>("Places/Jump")!.Create();
    public Camera Camera { get; } = MainCamera();
    public Lighting Light { get; } = new SceneObject("Light").Add<Lighting>(SetLight);

    public IReadOnlyList<JumpHill> Hills { get; }

    /// <param name="control">Finds the hills below itself.</param>
    public JumpStage(SceneObject control) => Hills = Array.ConvertAll([HillType.Small, HillType.Middle, HillType.Large],
        type => HillBuilder.Build(type, control.Transform, Place.Transform.Find($"{type}Hill")!.Position));

    /// <summary>The light goes with the jumpers, people cheer, and speed is heard.</summary>
    public void ComeAlive(JumpControlBase control, params JumpRoleBase[] jumpers)
    {
        Light.Object.Add<JumpHours>(hours => (hours.Control, hours.Jumpers) = (control, jumpers));
        control.Object.Add<JumpCrowd>(crowd => (crowd.Place, crowd.Control) = (Place, control));
        foreach (var balloon in Place.Transform.Children.Where(thing =>
            thing.Object.Name.StartsWith("Balloon", StringComparison.Ordinal)))
            balloon.Object.Add<Drifting>();
        control.Object.Add<Fireworks>(sky => (sky.Control, sky.Jumpers) = (control, jumpers));
        new SceneObject("NightSky").Add<NightSky>(sky =>
            (sky.Control, sky.Camera, sky.Jumpers) = (control, Camera.Transform, jumpers));
        control.Object.Add<RunSounds>(sounds => sounds.Jumpers = jumpers);
    }

    /// <summary>Somebody who slides, flies and touches what lies in her way.</summary>
    public static T Jumper<T>(string name) where T : JumpRoleBase, new()
    {
        var jumper = new SceneObject(name);
        jumper.Add<Body>();
        return jumper.Add<T>();
    }

    static Camera MainCamera()
    {
        var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
        eye.Transform.Position = new(7, 3.2f, 236);   // until somebody takes it: the arena from below
        eye.Transform.LookAt(new(0, 30, 150));
        return eye.Add<Camera>(camera => (camera.Near, camera.Far, camera.FieldOfView) = (0.4f, 1400, 48));
    }

    static void SetLight(Lighting light)
    {
        PlaceLights.Run(light);
        light.SunDirection = -Vector3.Normalize(new(-0.62f, 0.60f, 0.30f));
        light.SkyPicture = Resources.Get<Texture>("Places/Jump/Sky");
        light.Bounce = new(0.60f, 0.57f, 0.66f);
        (light.HazeFrom, light.HazeTo, light.HazeMost, light.ShadeOnFigures) = (90, 420, 0.8f, 0);
    }
}

using SnowTown.Look;
using SnowTown.Look.Light;

namespace SnowTown.Stories.Choosing;

/// <summary>
/// Where the girls to choose from stand side by side: in the snow, far from everything else, before an eye of their own.
/// </summary>
public sealed class RoleStage : SceneComponent
{
    const float GirlsSize = 1.4f, GirlsStandAt = 0.52f;
    const float OpeningOnWideScreens = 23.5f, WideScreen = 16f / 9;
    const float GlideSeconds = 1.7f;

    static readonly Vector3 Place = new(-3000, 0, 0);
    static readonly Vector3 EyeFrom = new(0, 1.12f, -4.95f), LookTo = new(0, 0.60f, 0);

    Camera _eye = null!;

    /// <summary>It looks towards the eye.</summary>
    public Transform Girls { get; private set; } = null!;

    public Texture Picture => _eye.Target!;

    public static RoleStage Build()
    {
        var root = new SceneObject("RoleStage");
        root.Transform.Position = Place;
        var ground = Resources.Get<ObjectTemplate>("Run/Start")!.Create(root.Transform);
        ground.Transform.LocalPosition = new(0, 0, -20);
        var girls = root.Child("Girls").Transform;
        (girls.LocalPosition, girls.LocalAngles, girls.LocalScale) =
            (new(0, GirlsStandAt * GirlsSize, 0), new(0, 180, 0), new(GirlsSize));
        var stage = root.Add<RoleStage>(stage => (stage.Girls, stage._eye) = (girls, Eye(root)));
        stage.Fit();
        return stage;
    }

    static Camera Eye(SceneObject root)
    {
        var eye = root.Child("Eye");
        return eye.Add<Camera>(camera =>
        {
            (camera.Far, camera.Depth) = (600, -10);
            camera.Light = eye.Add<Lighting>(Dawn);
        });
    }

    /// <summary>All four are seen in a window of any shape.</summary>
    public void Fit()
    {
        var wider = MathF.Max(1, WideScreen * Screen.Height / Screen.Width);
        _eye.FieldOfView = 2 * float.RadiansToDegrees(
            MathF.Atan(wider * MathF.Tan(float.DegreesToRadians(OpeningOnWideScreens) / 2)));
        _eye.Target?.Destroy();
        _eye.Target = new RenderTexture(Screen.PixelWidth, Screen.PixelHeight, samples: 4);
    }

    static void Dawn(Lighting light)
    {
        PlaceLights.Run(light);
        light.SunDirection = -Vector3.Normalize(new(-0.55f, 0.75f, -0.75f));
        (light.Sun, light.Sky, light.Bounce) = (new(0.66f, 0.50f, 0.44f), new(0.46f, 0.44f, 0.72f), new(0.50f, 0.42f, 0.52f));
        light.Haze = Palette.Lilac.Tint(0.55f).ToColor();
        (light.HazeFrom, light.HazeTo, light.HazeMost) = (12, 110, 0.7f);
        light.Enabled = false;   // the scene keeps its own
        (light.ShadowCenter, light.ShadowRadius, light.ShadeOnFigures) = (Place + new Vector3(0, 0, 4), 12, 0.1f);
    }

    protected override void OnStart() => LookAt(EyeFrom, LookTo);

    void LookAt(Vector3 from, Vector3 to)
    {
        _eye.Transform.LocalPosition = from;
        _eye.Transform.LookAt(Place + to);
    }

    /// <summary>Her feet, from the screen's lower left corner.</summary>
    public Vector2 SeenAt(Transform girl) => _eye.ToScreen(girl.Position).AsVector2();

    /// <summary>Towards the chosen one; all others stay in the picture.</summary>
    public void GlideTo(Transform girl)
    {
        var aside = (girl.Position.X - Place.X) * 0.1f;   // with more the farthest would be cut off
        Tween.Value(Object, 0, 1, GlideSeconds, t => LookAt(
            Vector3.Lerp(EyeFrom, new(aside, 1.08f, -4.65f), t),
            Vector3.Lerp(LookTo, new(aside, 0.66f, 0), t))).With(Ease.InOutSine).Unscaled();
    }

    protected override void OnDestroyed() => _eye.Target?.Destroy();
}

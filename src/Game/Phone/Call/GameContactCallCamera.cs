using SnowTown.Characters.Roles;

namespace SnowTown.Phone.Call;

/// <summary>Two eyes far from the scene, with a light of their own: she stands before one, a friend before the other.</summary>
public sealed class GameContactCallCamera : SceneComponent
{
    const float FarAway = 1500;

    // He is taller, and would lose his hair.
    const float HerOpening = 42, HisOpening = 46;

    public Camera girlCamera = null!, boyCamera = null!;

    [Template("ContactRoleCamera")]
    static void Look(SceneObject root) => root.Add<GameContactCallCamera>(cameras =>
        (cameras.girlCamera, cameras.boyCamera) =
            (Eye(root, "GirlCamera", -FarAway, HerOpening), Eye(root, "BoyCamera", FarAway, HisOpening)));

    public static Camera Eye(SceneObject root, string name, float x, float opening)
    {
        var eye = root.Child(name);
        eye.Transform.LocalPosition = new(x, FarAway, 0);
        var light = eye.Add<Lighting>(light =>
        {
            light.SunDirection = -Vector3.Normalize(new(-0.55f, 0.62f, -0.75f));
            (light.Sun, light.Sky, light.Bounce) = (new(0.66f, 0.53f, 0.38f), new(0.58f, 0.60f, 0.74f), new(0.56f, 0.48f, 0.52f));
            (light.HazeMost, light.ShadowCenter, light.ShadowRadius) = (0, new(x, FarAway, 1.5f), 2);
            light.Enabled = false;   // the scene keeps its own
        });
        return eye.Add<Camera>(camera =>

        {
            (camera.FieldOfView, camera.Background, camera.Near, camera.Far, camera.Light) = (opening, default, 0.1f, 8, light);
            camera.Enabled = false;   // without a picture of its own it would cover the screen
        });
    }

    /// <summary>What this eye sees, as sharp as the screen.</summary>
    public static Texture Open(Camera eye)
    {
        eye.Enabled = true;
        return eye.Target = new RenderTexture(Screen.PixelHeight, Screen.PixelHeight, 2);
    }

    protected override void OnDestroyed()
    {
        girlCamera.Target?.Destroy();
        boyCamera.Target?.Destroy();
    }
}

/// <summary>The player's girl while she is needed elsewhere: she comes back to where she stood, as she stood.</summary>
sealed class BorrowedGirl
{
    readonly LumoRoleEntity _girl;
    readonly Transform? _parent;
    readonly Vector3 _position, _angles, _scale;
    readonly bool _isActive;
    readonly LivingFigure _life;
    readonly (Transform? LookAt, AudioSource? Voice) _before;

    public BorrowedGirl(LumoRoleEntity girl)
    {
        _life = girl.Animation.animator.Object.Get<LivingFigure>()!;
        _before = (_life.LookAt, _life.Voice);
        var at = girl.Transform;
        (_girl, _isActive) = (girl, girl.Object.ActiveSelf);
        (_parent, _position, _angles, _scale) = (at.Parent, at.Position, at.Angles, at.LocalScale);
        girl.Object.ActiveSelf = true;
    }

    public void StandBefore(Camera eye, Vector3 place, Vector3 angles, string controller)
    {
        _girl.StandBefore(eye, place, angles);
        _girl.Animation.SetAnimatorController(controller);
    }

    public void GiveBack()
    {
        if (!_girl.Exists())
            return;
        _girl.Animation.CleanAnimatorController();
        (_life.LookAt, _life.Voice) = _before;   // else her eyes would search for the one who isn't there any more
        _girl.Transform.SetParent(_parent is { Object.IsDestroyed: false } ? _parent : null);
        (_girl.Transform.Position, _girl.Transform.Angles, _girl.Transform.LocalScale) = (_position, _angles, _scale);
        _girl.Object.ActiveSelf = _isActive;
    }
}

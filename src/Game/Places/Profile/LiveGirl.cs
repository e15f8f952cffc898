/*
 * Films the current role with a camera of its own and shows the result in the LivePicture on the
 * same object. OnStart sets this up on the map when a role is there; otherwise _girl and _studio
 * stay null and the other methods have nothing to act on. The camera runs while the component is
 * enabled. LetGo gives the role back, and OnDestroyed calls it before it frees the texture.
 */
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Shell.Map;

namespace SnowTown.Places;

/// <summary>
/// She herself looks out of a picture on the map, breathes, and waves when she comes. Elsewhere, and until she is there, the picture
/// keeps its photograph.
/// </summary>
public sealed class LiveGirl : SceneComponent
{
    const int Sharpness = 2;   // pixels for each unit
    const float OpeningAngle = 24, GreetsAfter = 0.9f;

    static readonly Vector3 Eye = new(0, 0.98f, 1.72f);

    LumoRoleEntity? _girl;
    CaptureAvatarManager? _studio;

    public static LiveGirl Add(LivePicture picture) => picture.Object.Add<LiveGirl>();

    protected override void OnStart()
    {
        if (SceneObject.FindFirst<GameMapSceneManager>() == null || LumoRoot.GetInstance<LumoRoleControl>()?.CurRole is not { } girl)
            return;
        _girl = girl;
        girl.Object.ActiveSelf = true;
        // She moves to the studio's layer for as long as she is filmed; LetGo puts her back on
        // layer 0.
        girl.Object.SetLayer(CaptureAvatarManager.Layer);
        var waiting = new QWSceneAnimationData();
        waiting.SetStanbyData(new QWAnimationData("du_standby", "", WrapMode.Once));
        girl.Animation.SetAnimationData(waiting);
        girl.Animation.Play("du_standby");
        _studio = CaptureAvatarManager.Create(girl.Transform);
        _studio.Transform.LocalPosition = Eye;
        // An area of 150 by 200 units gives a texture of 300 by 400 pixels.
        var size = Object.Area.Size * Sharpness;
        var camera = _studio.m_AvatorCamera;
        (camera.FieldOfView, camera.Depth, camera.Enabled) = (OpeningAngle, -10, true);
        // Picture and camera share one texture, so what the camera draws appears without copying.
        Object.Get<LivePicture>()!.Texture = camera.Target = new RenderTexture((int)size.X, (int)size.Y, samples: 4);
        Run(Greet());
    }

    IEnumerator Greet()
    {
        yield return Wait.RealSeconds(GreetsAfter);
        // LetGo may have been called during the wait; then there is nobody to wave.
        _girl?.Animation.Play("wave");
    }

    public void Feel(Feeling feeling) => _girl?.Animation.React(feeling);

    /// <summary>She is needed elsewhere; the picture stays as it was last.</summary>
    public void LetGo()
    {
        // Makes a second call harmless, as when OnDestroyed follows an earlier LetGo.
        if (_girl == null)
            return;
        _studio!.Object.Destroy();
        _girl.Object.SetLayer(0);
        _girl.Object.ActiveSelf = false;
        _girl = null;
    }

    protected override void OnEnabled() => Watch(true);
    protected override void OnDisabled() => Watch(false);

    void Watch(bool isSeen) => _studio?.m_AvatorCamera.Enabled = isSeen;

    protected override void OnDestroyed()
    {
        // The studio is given up before the texture it draws into. The cast below passes over a
        // photograph, so just a render texture is destroyed.
        LetGo();
        (Object.Get<LivePicture>()?.Texture as RenderTexture)?.Destroy();
    }
}

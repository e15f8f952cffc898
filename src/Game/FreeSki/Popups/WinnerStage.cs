/*
 * Shows the current role as a live picture within the popup. Build lays out rays, confetti layer
 * and an empty picture; OnStart moves her to a layer of her own, hides that from the main camera
 * and lets a second camera draw her into the picture's texture. Celebrate adds confetti and a
 * leap, and OnDestroyed removes the camera and puts her back on layer 0.
 */
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Look;
using SnowTown.Look.Light;

namespace SnowTown.FreeSki.Popups;

/// <summary>She cheers beside her score, in turning light, while the slope behind her sinks back.</summary>
public sealed class WinnerStage : SceneComponent
{
    const int Layer = 9;
    const float Width = 560, Height = 730;
    /// <summary>
    /// Measured for a body of scale 1; LookAt multiplies both by her real scale.
    /// </summary>
    static readonly Vector3 EyeFrom = new(0.15f, 1, 4.4f), LookTo = new(0, 0.66f, 0);

    static readonly QWAnimationData Leap = new(AnimatorControllers.Joy, "voice/player@free_jump02", WrapMode.Once);

    Camera _eye = null!;
    SceneObject _party = null!;
    LivePicture _picture = null!;

    public static WinnerStage Build(SceneObject root)
    {
        var stage = root.Child("Winner").Sized(Width, Height);
        Ui.Rays(stage, "Wide", Palette.Pink, 1350);
        Ui.Rays(stage, "Near", Palette.Yellow, 850);
        var party = Ui.Layer(stage, "Party");   // behind her: paper mustn't hide her face
        var picture = stage.Child("Girl").Filling().Add<LivePicture>(p => p.TakesTouches = false);
        return stage.Add<WinnerStage>(s => (s._party, s._picture) = (party, picture));
    }

    public void Celebrate()
    {
        Ui.Confetti(_party);
        LumoRoot.GetInstance<LumoRoleControl>()?.CurRole?.Animation.Play(Leap);
    }

    protected override void OnStart()
    {
        // Without an active role the picture stays empty and _eye stays null, which OnDestroyed
        // allows for.
        if (LumoRoot.GetInstance<LumoRoleControl>()?.CurRole is not { Object.Active: true } girl)
            return;
        // Nobody else is looked at from here on: she leaves the slope and stands before an eye of her own.
        girl.Object.SetLayer(Layer);
        // Clears only her layer's bit, so the main camera still draws the rest of its layers.
        Camera.Main!.Layers &= ~(1u << Layer);
        girl.Transform.LocalAngles = Vector3.Zero;
        girl.Animation.SetAnimationData(Joy());
        girl.Animation.SetAutoSwithEnable(true);
        girl.Animation.SwitchAnimation();
        LookAt(girl);
    }

    protected override void OnDestroyed()
    {
        _eye.OrNone()?.Object.Destroy();
        LumoRoot.GetInstance<LumoRoleControl>()?.CurRole?.Object.SetLayer(0);
    }

    static QWSceneAnimationData Joy()
    {
        var joy = new QWSceneAnimationData();
        joy.SetStanbyData(FreeSkiingGameData.Win);
        return joy;
    }

    static void Daylight(Lighting light)
    {
        // Run comes first so that the settings after it have the last word.
        PlaceLights.Run(light);
        (light.SkyPicture, light.HazeMost) = (null, 0);
        light.Enabled = false;   // the slope keeps its own
    }

    void LookAt(LumoRoleEntity girl)
    {
        var body = girl.Animation.Object.Transform;
        // As a child of the girl the camera moves and turns with her.
        var eye = new SceneObject("WinnerEye", girl.Transform);
        var size = body.LocalScale.X;
        // At a body scale of 1.5 the eye stands 6.6 before her instead of 4.4, so she fills the
        // picture as much as before.
        eye.Transform.LocalPosition = EyeFrom * size;
        eye.Transform.LookAt(girl.Transform.ToWorld(LookTo * size));
        _eye = eye.Add<Camera>(camera =>
        {
            (camera.FieldOfView, camera.Layers, camera.Background) = (19.5f, 1u << Layer, default);
            // The same size as the stage, so the picture filling it keeps her proportions.
            camera.Target = new RenderTexture((int)Width, (int)Height, 4);
            camera.Light = eye.Add<Lighting>(Daylight);
        });
        _picture.Texture = _eye.Target;
    }
}

using SnowTown.Characters.Roles;
using SnowTown.CoverShoot.Covers;

namespace SnowTown.CoverShoot.Photos;

/// <summary>One click of the camera, kept so that the picture can be printed in any size.</summary>
sealed record CoverShot(HeldPose Pose, CoverDesign Design, CoverFraming Framing, (string Text, Font Font) Name);

/// <summary>
/// Takes pictures of her alone, with nothing behind, in a light of their own. It frames her by her own outline.
/// </summary>
sealed class Photographer : SceneComponent
{
    const int Layer = 10;
    const int TrialWidth = 256, TrialHeight = 320;
    const float Away = 3.95f, Opening = 30, Above = 0.18f, Middle = 0.72f;

    Camera _camera = null!;

    protected override void OnWake()
    {
        var light = Object.Child("Light").Add<Lighting>(Illuminate);
        _camera = Object.Child("Lens").Add<Camera>(camera =>
        {
            (camera.Enabled, camera.Background, camera.Light, camera.Layers) = (false, default, light, 1u << Layer);
            (camera.Near, camera.Far) = (0.5f, 12);
        });
    }

    /// <summary>A warm sun from the upper left, a pink and a blue lamp behind her.</summary>
    static void Illuminate(Lighting light)
    {
        light.Enabled = false;   // the scene keeps its own
        light.SunDirection = Vector3.Normalize(new(-0.45f, -0.55f, -0.75f));
        (light.Sun, light.Sky, light.Bounce) = (new(0.66f, 0.56f, 0.46f), new(0.62f, 0.62f, 0.74f), new(0.56f, 0.50f, 0.54f));
        (light.HazeMost, light.ShadowCenter, light.ShadowRadius) = (0, new(0, 0.7f, 0), 1.6f);
        light.Lamps.Add(new(new(1.3f, 1.5f, -1.2f), 2.6f, new(0.8f, 1.0f, 1.5f)));
        light.Lamps.Add(new(new(-1.3f, 1.6f, -1.2f), 2.6f, new(1.5f, 0.8f, 1.1f)));
    }

    /// <summary>As she is now.</summary>
    public Texture Take(LumoRoleEntity girl, CoverFraming framing, int width, int height)
    {
        var layer = girl.Object.Layer;
        girl.Object.SetLayer(Layer);
        Frame(girl.Transform.Position, framing);
        var photo = Expose(width, height, samples: 4);
        girl.Object.SetLayer(layer);
        return photo;
    }

    void Frame(Vector3 floor, CoverFraming framing)
    {
        var eye = _camera.Transform;
        var seen = floor + new Vector3(0, Middle, 0);
        eye.Position = seen + new Vector3(0, Above, Away);
        eye.LookAt(seen);
        _camera.FieldOfView = Opening;
        var half = Away * MathF.Tan(float.DegreesToRadians(Opening) / 2);
        var metre = TrialHeight / 2 / half;   // in pixels of the trial
        var (middle, tall) = framing.Find(Expose(TrialWidth, TrialHeight, samples: 1), metre, TrialHeight / 2 - Middle * metre);
        var off = (middle - new Vector2(TrialWidth, TrialHeight) / 2) / metre;
        eye.Position += eye.Right * off.X + eye.Up * off.Y;
        _camera.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(tall / metre / 2 / Away));
    }

    Texture Expose(int width, int height, int samples)
    {
        var film = new RenderTexture(width, height, samples);
        _camera.Target = film;
        _camera.Render();
        var picture = film.Copy();
        _camera.Target = null;
        film.DestroyNow();
        return picture;
    }
}

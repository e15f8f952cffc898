using SnowTown.Characters.Roles;

namespace SnowTown.Styling;

/// <summary>Photographs her face, or a part of it, while she has something on for a moment.</summary>
public sealed class FaceCamera : SceneComponent
{
    const int Size = 176;

    const float Away = 1.6f, Above = 0.02f;

    Camera _camera = null!;

    protected override void OnWake() =>
        _camera = new SceneObject("Photographer", Transform).Add<Camera>(camera => camera.Enabled = false);

    /// <param name="girl">Who is photographed.</param>
    /// <param name="middle">Of the picture, as if she stood still and straight.</param>
    /// <param name="height">What is seen, in metres.</param>
    /// <param name="turn">From how far aside, in degrees.</param>
    /// <param name="dress">Put it on.</param>
    /// <param name="undress">Take it off again.</param>
    public RenderTexture Take(LumoRoleEntity girl, Vector3 middle, float height, float turn, Action dress, Action undress)
    {
        var photo = new RenderTexture(Size, Size, samples: 4);
        _camera.Target = photo;
        _camera.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(height / 2 / Away));
        var (aside, before) = MathF.SinCos(float.DegreesToRadians(turn));
        _camera.Transform.Position = girl.Body.OnHead(middle + new Vector3(aside * Away, Above, before * Away));
        _camera.Transform.LookAt(girl.Body.OnHead(middle));
        dress();
        _camera.Render();
        undress();
        return photo;
    }
}

using SnowTown.Characters.Roles;

namespace SnowTown.MakeUp;

/// <summary>Photographs her with each face painting on, for the dishes on the wheel: the player sees what will become of her.</summary>
public sealed class PaintingPhotos : SceneComponent
{
    const int Size = 176;
    const string Layer = "_LayerTex1";

    static readonly Vector3 Face = new(0, 1.06f, 0.13f), Before = new(0, 0.02f, 1.6f);

    readonly Dictionary<string, RenderTexture> _taken = [];
    Camera _camera = null!;

    protected override void OnWake() =>
        _camera = new SceneObject("Photographer", Transform).Add<Camera>(camera => (camera.Enabled, camera.FieldOfView) = (false, 9.5f));

    /// <summary>One a frame, and none while she blinks.</summary>
    public IEnumerator Show(LumoRoleEntity girl, IEnumerable<Styling.MakeupItemButton> paintings)
    {
        foreach (var button in paintings)
        {
            if (!_taken.ContainsKey(button.MakeupItemData.m_TexturePath))
                yield return Wait.Until(() => girl.Animation.Object.Get<LivingFigure>() is not { IsBlinking: true });
            if (button.Exists())
                button.ShowPhoto(Take(girl, button.MakeupItemData.m_TexturePath));
        }
    }

    RenderTexture Take(LumoRoleEntity girl, string painting)
    {
        if (_taken.TryGetValue(painting, out var known))
            return known;
        var photo = new RenderTexture(Size, Size, samples: 4);
        _camera.Target = photo;
        _camera.Transform.Position = girl.Transform.ToWorld(Face + Before);
        _camera.Transform.LookAt(girl.Transform.ToWorld(Face));
        var skin = girl.Body.GetRenderer(LumoRoleRendererID.Head)!.Materials[0];
        var worn = skin.GetTexture(Layer);
        skin.Set(Layer, Resources.Get<Texture>(painting));
        _camera.Render();
        skin.Set(Layer, worn);
        return _taken[painting] = photo;
    }

    protected override void OnDestroyed()
    {
        foreach (var photo in _taken.Values)
            photo.DestroyNow();
    }
}

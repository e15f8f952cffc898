/*
 * Face paintings are photographed on the live character for their buttons. Show goes through the
 * buttons as a coroutine and waits out a blink before each new painting; Take swaps the head's
 * layer texture, has FaceCamera take the picture and puts the old texture back. Results are kept
 * by texture path.
 */
using SnowTown.Characters.Roles;
using SnowTown.Look;
using SnowTown.Styling;

namespace SnowTown.MakeUp;

/// <summary>Photographs her with each face painting on, for the dishes on the wheel: the player sees what will become of her.</summary>
[Needs(typeof(FaceCamera))]
public sealed class PaintingPhotos : SceneComponent
{
    const string Layer = "_LayerTex1";
    const float Height = 0.266f;   // metres

    static readonly Vector3 Face = new(0, 1.06f, 0.13f);

    /// <summary>
    /// A painting found here is shown again without waiting; the textures are destroyed with this
    /// component.
    /// </summary>
    readonly Dictionary<string, RenderTexture> _taken = [];

    /// <summary>One a frame, and none while she blinks.</summary>
    public IEnumerator Show(LumoRoleEntity girl, IEnumerable<MakeupItemButton> paintings)
    {
        foreach (var button in paintings)
        {
            if (!_taken.ContainsKey(button.MakeupItemData.m_TexturePath))
                yield return Wait.Until(() => girl.Animation.Object.Get<LivingFigure>() is not { IsBlinking: true });
            // The button can vanish during the wait, so it is checked again before a picture is
            // made.
            if (button.Exists())
                button.ShowPhoto(Take(girl, button.MakeupItemData.m_TexturePath), Palette.Violet);
        }
    }

    RenderTexture Take(LumoRoleEntity girl, string painting)
    {
        if (_taken.TryGetValue(painting, out var known))
            return known;
        var skin = girl.Body.GetRenderer(LumoRoleRendererID.Head)!.Materials[0];
        // Read before the swap, so that the second action can restore it.
        var worn = skin.GetTexture(Layer);
        return _taken[painting] = Object.Get<FaceCamera>()!.Take(girl, Face, Height, turn: 0,
            () => skin.Set(Layer, Resources.Get<Texture>(painting)), () => skin.Set(Layer, worn));
    }

    protected override void OnDestroyed()
    {
        foreach (var photo in _taken.Values)
            photo.DestroyNow();
    }
}

/*
 * Thumbnails for the item buttons are taken from the live character, one item after another. Show
 * runs as a coroutine: for a texture not yet photographed it waits for a moment without a blink,
 * then Take puts the texture on her, has FaceCamera take the picture and restores what she wore.
 * Photographs are kept by texture path, so a repeated item costs neither a wait nor a second
 * picture.
 */
using SnowTown.Characters.Looks;
using SnowTown.Characters.Roles;
using SnowTown.Look;
using SnowTown.Styling;

namespace SnowTown.MakeUp;

/// <summary>Photographs her with each thing on, for the dishes on the wheel: the player sees what will become of her.</summary>
[Needs(typeof(FaceCamera))]
public sealed class MakeupPhotos : SceneComponent
{
    const int FramesBetween = 2;
    const string Cheeks = "_LayerTex1", Eyes = "_LayerTex2", Lashes = "_MainTex";

    /// <param name="Layer">The picture that changes, on her face or her lashes.</param>
    /// <param name="Middle">Of the photograph, as if she stood still and straight, and how much is seen. In metres.</param>
    readonly record struct View(string Layer, Vector3 Middle, float Height, float Turn = 0, bool ShutsEyes = false);

    /// <summary>
    /// Take indexes this table directly, so a category without an entry throws as soon as one of
    /// its items is photographed.
    /// </summary>
    static readonly Dictionary<LumoMakeupCategory, View> Views = new()
    {
        [LumoMakeupCategory.Eyeshadow] = new(Eyes, new(-0.056f, 1.066f, 0.13f), 0.098f, ShutsEyes: true),
        [LumoMakeupCategory.Eyeline] = new(Eyes, new(-0.090f, 1.060f, 0.12f), 0.080f),
        [LumoMakeupCategory.Eyelash] = new(Lashes, new(-0.094f, 1.068f, 0.11f), 0.074f, Turn: -24),
        [LumoMakeupCategory.Lipstick] = new(Cheeks, new(0, 0.980f, 0.13f), 0.080f),
        [LumoMakeupCategory.Lipgloss] = new(Cheeks, new(0, 0.980f, 0.13f), 0.080f),
        [LumoMakeupCategory.Cheek] = new(Cheeks, new(0.066f, 1.010f, 0.12f), 0.100f),   // the puff lies beside its sign
        [LumoMakeupCategory.Painting] = new(Cheeks, new(0, 1.06f, 0.13f), 0.266f),
    };

    static readonly LumoRoleRendererID[] Lids =
        [LumoRoleRendererID.Head, LumoRoleRendererID.Eyelash, LumoRoleRendererID.EyeLine, LumoRoleRendererID.EyeBrow];

    /// <summary>
    /// Owned here and destroyed with this component; items with the same texture path share one
    /// photograph.
    /// </summary>
    readonly Dictionary<string, RenderTexture> _taken = [];

    /// <summary>None while she blinks.</summary>
    public IEnumerator Show(LumoRoleEntity girl, IEnumerable<MakeupItemButton> things)
    {
        foreach (var button in things)
        {
            if (!_taken.ContainsKey(button.MakeupItemData.m_TexturePath))
            {
                for (var frame = 0; frame < FramesBetween; frame++)
                    yield return null;
                // Take reads the lid weights and later writes them back, so it should not catch
                // them halfway through a blink. Without a LivingFigure the condition holds at
                // once.
                yield return Wait.Until(() => girl.Animation.Object.Get<LivingFigure>() is not { IsBlinking: true });
            }
            // The button may have been destroyed during the waits; then no photograph is taken for
            // it.
            if (button.Exists())
                button.ShowPhoto(Take(girl, button.MakeupItemData), Palette.Violet);
        }
    }

    RenderTexture Take(LumoRoleEntity girl, LumoMakeupItemData thing)
    {
        if (_taken.TryGetValue(thing.m_TexturePath, out var known))
            return known;
        var view = Views[thing.Category];
        // Lashes have a renderer of their own, while the other layers lie on the head's material:
        // Eyelash changes _MainTex on the lashes, Lipstick changes _LayerTex1 on the head.
        var painted = girl.Body.GetRenderer(view.Layer == Lashes
            ? LumoRoleRendererID.Eyelash
            : LumoRoleRendererID.Head)!.Materials[0];
        var worn = painted.GetTexture(view.Layer);
        (SkinnedRenderer Part, int Shape, float Weight)[] lids = [.. Blinks(girl.Body)];
        // The first action puts the item on, the second puts back the worn texture and lid weights
        // read above.
        return _taken[thing.m_TexturePath] = Object.Get<FaceCamera>()!.Take(girl, view.Middle, view.Height, view.Turn, () =>
        {
            painted.Set(view.Layer, Resources.Get<Texture>(thing.m_TexturePath));
            foreach (var (part, shape, _) in lids)
                part.SetShape(shape, view.ShutsEyes ? 100 : 0);
        }, () =>
        {
            painted.Set(view.Layer, worn);
            foreach (var (part, shape, weight) in lids)
                part.SetShape(shape, weight);
        });
    }

    /// <summary>
    /// Parts without a skinned renderer or a "Blink" shape drop out. The query is lazy and reads
    /// weights as it runs, so Take copies it into an array before changing any shape.
    /// </summary>
    static IEnumerable<(SkinnedRenderer, int, float)> Blinks(LumoRoleBody body) =>
        from part in Lids.Select(body.GetRenderer).OfType<SkinnedRenderer>()
        let shape = Array.FindIndex(part.Mesh!.Shapes, shape => shape.Name == "Blink")
        where shape >= 0
        select (part, shape, part.GetShape(shape));

    protected override void OnDestroyed()
    {
        foreach (var photo in _taken.Values)
            photo.DestroyNow();
    }
}

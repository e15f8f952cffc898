using SnowTown.Characters.Looks;
using SnowTown.Characters.Roles;
using SnowTown.Styling;

namespace SnowTown.Shaping;

/// <summary>
/// Photographs her with everything that she could have instead, one after the other, so that no frame takes long.
/// </summary>
[Needs(typeof(FaceCamera))]
public sealed class ShapePhotos : SceneComponent
{
    const int FramesBetween = 3;
    const float Exaggerated = 1.3f;   // in a small dish shapes look alike

    /// <param name="Face">What else she had on when they were taken.</param>
    /// <param name="Photos">By index.</param>
    sealed record Album(string Face, RenderTexture?[] Photos);

    readonly Dictionary<ShapingCategory, Album> _albums = [];
    Routine? _taking;

    /// <summary>Another one is ready.</summary>
    public event Action<ShapingCategory, int>? Taken;

    /// <summary>Null while it isn't taken.</summary>
    public RenderTexture? this[ShapingCategory feature, int index] =>
        _albums.GetValueOrDefault(feature)?.Photos.ElementAtOrDefault(index);

    /// <summary>Those that are still right stay.</summary>
    public void Take(LumoRoleEntity girl, ShapingCategory feature)
    {
        _taking?.Stop();
        var face = string.Join(' ', Enum.GetValues<ShapingCategory>().Where(other => other != feature)
            .Select(other => girl.Appearance[other]));
        if (_albums.GetValueOrDefault(feature) is not { } album || album.Face != face)
        {
            Clear(feature);
            album = _albums[feature] = new(face, new RenderTexture?[RoleAppearance.CountOf(feature)]);
        }
        _taking = Run(Take(girl, feature, album));
    }

    IEnumerator Take(LumoRoleEntity girl, ShapingCategory feature, Album album)
    {
        var count = album.Photos.Length;
        for (var i = 0; i < count; i++)
        {
            var index = feature == ShapingCategory.Eye ? count - 1 - i : i;   // as they lie on the wheel
            if (album.Photos[index] != null)
                continue;
            yield return Wait.Until(() => !Object.Get<FaceSpring>()!.IsMoving);
            album.Photos[index] = Photograph(girl, feature, index);
            Taken?.Invoke(feature, index);
            for (var frame = 0; frame < FramesBetween; frame++)
                yield return null;
        }
    }

    RenderTexture Photograph(LumoRoleEntity girl, ShapingCategory feature, int index)
    {
        var part = FacePart.Of(feature);
        var shares = new float[RoleAppearance.CountOf(feature)];
        shares[index] = feature is ShapingCategory.Skin or ShapingCategory.Eyecolor ? 1 : Exaggerated;
        var face = new Grimace(girl.Body);
        face.HoldStill();
        if (feature == ShapingCategory.Eyebrow)
            face.Show("Blink", 100);   // nothing but the brow is seen
        var photo = Object.Get<FaceCamera>()!.Take(girl, part.Middle, part.Height, part.Turn,
            () => girl.Appearance.Mix(feature, shares), () => girl.Appearance.Mix(feature, null));
        face.GoOn();
        return photo;
    }

    RenderTexture? _portrait;

    /// <summary>As she is. The last one is gone then.</summary>
    public RenderTexture Portrait(LumoRoleEntity girl)
    {
        _portrait?.DestroyNow();
        var part = FacePart.Of(ShapingCategory.Skin);
        var face = new Grimace(girl.Body);
        face.HoldStill();
        _portrait = Object.Get<FaceCamera>()!.Take(girl, part.Middle, part.Height, -20, () => { }, () => { });
        face.GoOn();
        return _portrait;
    }

    void Clear(ShapingCategory feature)
    {
        foreach (var photo in _albums.GetValueOrDefault(feature)?.Photos ?? [])
            photo?.DestroyNow();
    }

    protected override void OnDestroyed()
    {
        _portrait?.DestroyNow();
        foreach (var feature in _albums.Keys)
            Clear(feature);
    }
}

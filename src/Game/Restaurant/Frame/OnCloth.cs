using SnowTown.Kit.Effects;

namespace SnowTown.Restaurant.Frame;

/// <summary>
/// Joins a dish to the table that is seen behind it: dark where it touches the cloth, and its shadow falls towards us.
/// </summary>
static class OnCloth
{
    const float Reach = 4.2f;   // of the shadow, in widths

    /// <summary>Its origin must be its underside. Sizes in the thing's own units. Returns both shadows.</summary>
    public static SceneObject LieOnCloth(this SceneObject thing, float width, float? depth = null)
    {
        var spot = thing.CastContactShadow(width, depth);
        var cloth = spot.Child("Cloth");
        cloth.Transform.LocalScale = new Vector3(Reach * width, 1, Reach * width) / spot.Transform.LocalScale;
        ContactShadow.AddSpot(cloth, 1).Materials[0] = new(Shader.Find("ClothShadow")!) { CastsShadow = false };
        return spot;
    }
}

/*
 * Lays a flat, tinted square under a thing and lets a round gradient fade it towards the rim.
 * CastContactShadow places and scales a child object, then has AddSpot give it mesh and material;
 * AddSpot also works alone, for a spot of a given side. The texture is shared through _fading, but
 * each spot has its own material, so strengths can differ.
 */
using SkiaSharp;

namespace SnowTown.Kit.Effects;

/// <summary>A soft dark spot that joins a thing to what it stands on: <c>cup.CastContactShadow(0.08f)</c>.</summary>
public static class ContactShadow
{
    const int Pixels = 64;
    /// <summary>
    /// A share of the width: a spot for width 0.08 floats 0.00016 above the origin, so it doesn't
    /// lie in one plane with the ground and flicker.
    /// </summary>
    const float AboveGround = 0.002f;

    static readonly Color Dusk = Color.Hex(0x4A3A5C);
    static readonly PerRun<Texture> _fading = new(Fading);

    /// <summary>Its origin must be its underside. Sizes in the thing's own units.</summary>
    public static SceneObject CastContactShadow(this SceneObject thing, float width, float? depth = null, float strength = 0.45f)
    {
        var spot = thing.Child("ContactShadow");
        spot.Transform.LocalPosition = new(0, AboveGround * width, 0);
        // The mesh has side 1, so the scale is the size: width 0.08 without a depth gives 0.12 by
        // 0.12.
        spot.Transform.LocalScale = new(width * 1.5f, 1, (depth ?? width) * 1.5f);   // it fades outwards
        AddSpot(spot, 1).Materials[0].Set("_Color", Dusk.WithAlpha(strength));
        return spot;
    }

    /// <summary>Lies flat around the object's origin.</summary>
    public static MeshRenderer AddSpot(SceneObject on, float side) => on.Add<MeshRenderer>(spot =>
    {
        spot.Mesh = Ground(side);
        spot.Materials.Add(new(Shader.Find("Clear")!) { CastsShadow = false });
        spot.Materials[0].Set("_MainTex", _fading.Value);
        spot.Materials[0].Set("_Color", Dusk);
    });

    static Mesh Ground(float side) => new()
    {
        Still = [Corner(0, 0, side), Corner(0, 1, side), Corner(1, 1, side), Corner(1, 0, side)],
        Indices = [0, 1, 2, 0, 2, 3],
    };

    /// <summary>
    /// Takes x and z as 0 or 1 and centres them: side 2 puts the corners at -1 and 1.
    /// </summary>
    static StillVertex Corner(int x, int z, float side) => new()
    {
        Place = new Vector3(x - 0.5f, 0, z - 0.5f) * side,
        Normal = PackedNormal.Pack(Vector3.UnitY),
        Color = new(255, 255, 255, 255),
        Finish = new(0, 0, 0, 255),
        Uv = new(x, z),
    };

    /// <summary>
    /// White throughout, as the tint comes from _Color. Alpha falls from 255 in the middle to 150
    /// at 16 pixels and 0 at 32, and Clamp keeps the corners beyond that empty.
    /// </summary>
    static Texture Fading()
    {
        using var bitmap = new SKBitmap(Pixels, Pixels);
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                new(Pixels / 2, Pixels / 2), Pixels / 2, [SKColors.White, SKColors.White.WithAlpha(150), SKColors.Transparent],
                    [0, 0.5f, 1], SKShaderTileMode.Clamp),
        };
        canvas.Clear();
        canvas.DrawPaint(paint);
        return Texture.From(bitmap);
    }
}

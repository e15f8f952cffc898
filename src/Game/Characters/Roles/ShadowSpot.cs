using SkiaSharp;

namespace SnowTown.Characters.Roles;

/// <summary>What <see cref="LumoRoleShadow"/> lays below somebody whom no light reaches.</summary>
static class ShadowSpot
{
    const float Side = 0.048f;  // metres, for a shadow of size 1
    const int Pixels = 64;

    static readonly Color Dusk = Color.Hex(0x4A3A5C);

    [Template("role/role_shadow")]
    static void Look(SceneObject root)
    {
        root.Add<MeshRenderer>(spot =>
        {
            spot.Mesh = Ground();
            spot.Materials.Add(new(Shader.Find("Clear")!) { CastsShadow = false });
            spot.Materials[0].Set("_MainTex", Fading());
            spot.Materials[0].Set("_Color", Dusk);
        });
        root.Add<LumoRoleShadow>();
    }

    static Mesh Ground() => new()
    {
        Still = [Corner(0, 0), Corner(0, 1), Corner(1, 1), Corner(1, 0)],
        Indices = [0, 1, 2, 0, 2, 3],
    };

    static StillVertex Corner(int x, int z) => new()
    {
        Place = new Vector3(x - 0.5f, 0, z - 0.5f) * Side,
        Normal = PackedNormal.Pack(Vector3.UnitY),
        Color = new(255, 255, 255, 255),
        Finish = new(0, 0, 0, 255),
        Uv = new(x, z),
    };

    static Texture Fading()
    {
        using var bitmap = new SKBitmap(Pixels, Pixels);
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                new(Pixels / 2, Pixels / 2), Pixels / 2, [SKColors.White, SKColors.White.WithAlpha(150), SKColors.Transparent], [0, 0.5f, 1], SKShaderTileMode.Clamp),
        };
        canvas.Clear();
        canvas.DrawPaint(paint);
        return Texture.From(bitmap);
    }
}

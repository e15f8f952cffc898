/*
 * Shows a grid of balls that share one mesh, each with its own "Kit" material set up to show one
 * ability of the shader, and then one ball for each QWShaderType. The local Put makes a ball, lets
 * the caller change its material and writes the name beneath. On switches a property group's
 * keyword on before its values are set, and Painted makes small textures from a formula, so the
 * sheet needs few pictures from elsewhere.
 */
using SnowTown.Foundation.Extensions;
using SnowTown.Kit.Shading;
using SnowTown.Kit.Tools;
using SnowTown.Look;
using SnowTown.Look.Light;
using static SnowTown.Kit.Shading.KQShaderUtil;

namespace SnowTown.Workbench;

/// <summary>
/// One ball for each thing that the shader "Kit" can do, and for each way to see through. For developers; the game never
/// leads here.
/// </summary>
static class ShadingSheet
{
    /// <summary>
    /// Rings counts the steps both from pole to pole and around the ball.
    /// </summary>
    const int Columns = 5, Rings = 24;
    /// <summary>
    /// A ball is 0.38 wide and the next begins 0.52 further on, which leaves 0.14 between them.
    /// </summary>
    const float Pitch = 0.52f, Radius = 0.19f;

    [Scene("ShadingSheet")]
    static void Build()
    {
        new SceneObject("Light").Add<Lighting>(PlaceLights.Room);
        var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
        eye.Add<Camera>(camera => (camera.Flat, camera.FlatSize, camera.Background) = (true, 0.8f, Color.Hex(0xE9E2F5)));
        eye.Transform.Position = new(0, 0, -4);
        var sheet = Ui.Sheet();
        var (ball, star) = (Ball(), Sprites.Icon("star").ToTexture());
        // Counts the balls put so far; Put reads and raises it, so the order of the calls is the
        // order in the grid.
        var place = 0;

        Put("Plain", _ => { });
        Put("Specular", m => On(m, SpecularPropertyGroup).Set(PROPERTY_SHININESS, 0.6f));
        Put("Reflection", m => On(m, ReflectionPropertyGroup)
            .Set(PROPERTY_REFLECT_CUBE, Painted((x, y) => Color.Mix(Palette.Plum.ToColor(), Palette.Sky.ToColor(), y))));
        Put("Rim", m => On(m, RimWrapPropertyGroup).Set(PROPERTY_RIM_COLOR, Palette.Amber.ToColor()));
        // In a normal map 0.5 means no lean. Red swings between 0.1 and 0.9 across the picture, so
        // the relief runs in upright ridges.
        Put("Relief", m => On(m, NormalmapPropertyGroup)
            .Set(PROPERTY_NORMAL_BUMP_MAP, Painted((x, y) => new(0.5f + 0.4f * MathF.Sin(x * 40), 0.5f, 0.9f))));
        Put("Toon", m => On(m, ToonmapPropertyGroup)
            .Set(PROPERTY_TOONMAP_CUBE, Painted((x, y) => x < 0.5f ? new(0.6f, 0.5f, 0.75f) : Color.White)));
        Put("Hue moved", m =>
        {
            m.Switch(KEYWORD_DISCOLOR_HSL_BLEND, true);
            m.Set(PROPERTY_HUE, 0.3f);
        });
        Put("Hue replaced", m =>
        {
            m.Switch(KEYWORD_DISCOLOR_HUE_REPLACE, true);
            m.Set(PROPERTY_HUE_COLOR, Palette.Leaf.ToColor());
        });
        Put("Two decals", m =>
        {
            m.Switch(KEYWORD_DECAL_LAYER_2, true);
            m.Switch(KEYWORD_DECAL_LAYER_2_UV2_ON, true);
            m.Set(PROPERTY_DECAL_TEX1, star);
            // The sines make about ten waves each way, and their product passes 0.6 only near
            // shared peaks or shared troughs, which leaves separate dots on a clear ground.
            m.Set(PROPERTY_DECAL_TEX2, Painted((x, y) =>
                Color.White.WithAlpha(MathF.Sin(x * 63) * MathF.Sin(y * 63) > 0.6f ? 1 : 0)));
        });
        Put("Bottom layer", m =>
        {
            On(m, BottomLayerPropertyGroup)
                .Set(PROPERTY_BOTTOM_TEX, LumoTexture.CreateColor32Texture(1, 1, TextureFormat.ARGB32,
                Palette.Sky.ToColor().ToRgba())!);
            m.Set(PROPERTY_MAIN_TEX, star);
        });
        Put("Cut out", m =>
        {
            SetupMaterialWithRenderingMode(m, KQShaderRenderingMode.Cutout);
            m.Set(PROPERTY_MAIN_TEX, star);
        });
        Put("See-through", m =>
        {
            SetupMaterialWithRenderingMode(m, KQShaderRenderingMode.Transparent);
            m.Set(PROPERTY_MAIN_COLOR, Color.White.WithAlpha(0.4f));
        });

        // Twelve balls come before these, so the first has place 12: row 2, column 2, at x 0 and y
        // -0.48. The type is set after Put because QWShader.Set takes the finished renderer.
        foreach (var type in Enum.GetValues<QWShaderType>())
            QWShader.Set(Put($"{type}", m => m.Set(PROPERTY_MAIN_COLOR, Palette.Sky.ToColor().WithAlpha(0.6f))), type);

        MeshRenderer Put(string name, Action<Material> set)
        {
            // Place 0 gives row 0 and column 0, at x -1.04 and y 0.56; place 7 gives row 1 and
            // column 2, at x 0 and y 0.04.
            var (row, column) = Math.DivRem(place++, Columns);
            var thing = new SceneObject(name);
            thing.Transform.Position = new((column - 2) * Pitch, (1 - row) * Pitch + 0.04f, 0);
            var material = new Material(Shader.Find("Kit")!);
            set(material);
            var look = thing.Add<MeshRenderer>(renderer => renderer.Mesh = ball);
            look.Materials.Add(material);
            // The factor 480 turns the scene's lengths into the sheet's, so the name stands 0.24
            // below the ball's middle: for place 0 at -499.2 and 153.6. It holds only for this
            // FlatSize. Columns are 249.6 apart here, so a text 240 wide just fits.
            Ui.Text(sheet, name, name, Ui.Small).Sized(240, 30)
                .At((column - 2) * Pitch * 480, ((1 - row) * Pitch + 0.04f - 0.24f) * 480);
            return look;
        }
    }

    static Material On(Material material, KQTogglePropertyGroup group)
    {
        material.Switch(group.MainKeyword, true);
        return material;
    }

    /// <summary>
    /// Calls colorAt once for each pixel, with x and y from 0 up to 63/64, never 1. Pixel 65 is
    /// column 1 of row 1, so both are 1/64. The texture repeats, which the ball needs because its
    /// Uv begins at -1.
    /// </summary>
    static Texture Painted(Func<float, float, Color> colorAt)
    {
        const int side = 64;
        var texture = new Texture(side, side) { Repeat = true };
        for (var i = 0; i < side * side; i++)
            texture.Pixels()[i] = colorAt(i % side / (float)side, i / side / (float)side).ToRgba();
        return texture;
    }

    /// <summary>Its front shows a whole picture.</summary>
    static Mesh Ball()
    {
        // One corner more than steps: the last column lies on the first in space but has Uv 1
        // instead of -1, so the picture doesn't run backwards across the seam.
        const int corners = Rings + 1;
        var still = new StillVertex[corners * corners];
        var triangles = new List<uint>();
        for (var i = 0; i < still.Length; i++)
        {
            var (row, column) = Math.DivRem(i, corners);
            // Row 0 is the lower pole and row 24 the upper one. Column 18 looks straight at the
            // camera on the negative z side; its Uv is 0.5, and columns 12 to 24, the front half,
            // run from 0 to 1.
            var (up, round) = (MathF.PI * row / Rings, MathF.Tau * column / Rings);
            var way = new Vector3(MathF.Sin(up) * MathF.Cos(round), -MathF.Cos(up), MathF.Sin(up) * MathF.Sin(round));
            still[i] = new()
            {
                Place = way * Radius,
                Normal = PackedNormal.Pack(way),
                Color = Palette.Rose.ToColor().ToRgba(),
                Finish = new(0, 0, 0, 255),
                Uv = new(2f * column / Rings - 1, (float)row / Rings),
            };
            // The last row and column only close the cells before them and start none. Corner 0
            // gives the triangles 0, 25, 1 and 1, 25, 26.
            if (row < Rings && column < Rings)
                triangles.AddRange([(uint)i, (uint)(i + corners), (uint)i + 1, (uint)i + 1, (uint)(i + corners),
                    (uint)(i + corners + 1)]);
        }
        return new() { Still = still, Indices = [.. triangles] };
    }
}

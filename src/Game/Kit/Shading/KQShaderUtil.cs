/*
 * Ties each feature of the shader to its keyword, its main property and the properties that matter
 * while it is on, and sets a material up for a rendering mode. The groups are fixed tables; asked
 * through GetEnabledSubNames, they look at the material's keywords and answer with names or null.
 * SetupMaterialWithRenderingMode works the other way and switches keywords, among them the one
 * that AlphaTestPropertyGroup reads.
 */
namespace SnowTown.Kit.Shading;

public enum KQShaderRenderingMode
{
    Opaque = 0,
    Cutout = 1,
    Transparent = 2,
}

public enum KQShaderDiscolorMode
{
    None = 0,
    HslBlend = 1,
    HueReplace = 2,
}

/// <summary>The words of the shader "Kit", which can gleam, mirror, change its hue and carry further pictures.</summary>
public static partial class KQShaderUtil
{
    /// <summary>
    /// Fog has a keyword but no further properties, so its GetEnabledSubNames gives null even while
    /// fog is on.
    /// </summary>
    public static readonly KQTogglePropertyGroup
        AlphaTestPropertyGroup = new("", KEYWORD_ALPHA_TEST_ON, PROPERTY_CUTOFF),
        SpecularPropertyGroup = new(PROPERTY_SPECULAR, KEYWORD_SPECULAR_ON, PROPERTY_SPEC_COLOR, PROPERTY_SHININESS),
        ReflectionPropertyGroup = new(PROPERTY_REFLECTION, KEYWORD_REFLECTION_ON, PROPERTY_REFLECT_COLOR, PROPERTY_REFLECT_CUBE),
        RimWrapPropertyGroup = new(
            PROPERTY_RIM_WRAP, KEYWORD_RIM_WRAP_ON, PROPERTY_RIM_COLOR, PROPERTY_RIM_POWER, PROPERTY_WRAP_POWER,
                PROPERTY_LIGHT_POWER),
        NormalmapPropertyGroup = new(PROPERTY_NORMALMAP, KEYWORD_NORMALMAP_ON, PROPERTY_NORMAL_BUMP_MAP),
        ToonmapPropertyGroup = new(PROPERTY_TOONMAP, KEYWORD_TOONMAP_ON, PROPERTY_TOONMAP_CUBE),
        BottomLayerPropertyGroup = new(PROPERTY_BOTTOM_LAYER, KEYWORD_BOTTOM_LAYER_ON, PROPERTY_BOTTOM_TEX),
        FogPropertyGroup = new(PROPERTY_FOG, KEYWORD_FOG_ON);

    /// <summary>
    /// Has to stand above DecalLayerPropertyGroup, because static fields are filled in the order of
    /// the text and that group slices this array. The order inside counts as well: each layer adds
    /// a texture and its UV2 entry, so [..2] is layer 1 and [..4] layers 1 and 2.
    /// </summary>
    static readonly string[] Decals =
    [
        PROPERTY_DECAL_TEX1, PROPERTY_DECAL_TEX1_UV2, PROPERTY_DECAL_TEX2, PROPERTY_DECAL_TEX2_UV2, PROPERTY_DECAL_TEX3,
        PROPERTY_DECAL_TEX3_UV2,
    ];

    /// <summary>
    /// The first keyword that is on decides. With the keywords of decal layers 1 and 3 both on,
    /// only the two names of layer 1 come back; with none on, the result is null.
    /// </summary>
    public static readonly KQKeywordPropertyGroup
        DiscolorPropertyGroup = new(
            PROPERTY_DISCOLOR,
            (KEYWORD_DISCOLOR_HSL_BLEND, [PROPERTY_HUE, PROPERTY_SATURATION, PROPERTY_LIGHTNESS, PROPERTY_MIXING_FACTOR]),
            (KEYWORD_DISCOLOR_HUE_REPLACE,
            [
                PROPERTY_HUE_COLOR, PROPERTY_SATUR_MIN, PROPERTY_SATUR_RATIO, PROPERTY_SATUR_ADD,
                PROPERTY_LIGHT_MAX, PROPERTY_LIGHT_RATIO, PROPERTY_LIGHT_ADD,
            ])),
        DecalLayerPropertyGroup = new(
            PROPERTY_DECAL_LAYER, (KEYWORD_DECAL_LAYER_1, Decals[..2]), (KEYWORD_DECAL_LAYER_2, Decals[..4]),
                (KEYWORD_DECAL_LAYER_3, Decals));

    /// <summary>Without a queue the mode's own.</summary>
    public static void SetupMaterialWithRenderingMode(Material material, KQShaderRenderingMode renderingMode,
        int renderQueue = -1)
    {
        material.IsSeeThrough = renderingMode == KQShaderRenderingMode.Transparent;
        // Both keywords are set on every call, also to off, so a material that goes from Cutout to
        // Transparent doesn't keep its alpha test.
        material.Switch(KEYWORD_ALPHA_TEST_ON, renderingMode == KQShaderRenderingMode.Cutout);
        material.Switch(KEYWORD_ALPHA_BLEND_ON, renderingMode == KQShaderRenderingMode.Transparent);
        // A queue of 0 or more wins over the mode: Cutout alone gives 2450, Cutout with 2460 gives
        // 2460. Opaque without a queue gives -1.
        material.Queue = renderQueue >= 0 ? renderQueue : renderingMode switch
        {
            KQShaderRenderingMode.Transparent => 3000,
            KQShaderRenderingMode.Cutout => 2450,
            _ => -1,
        };
    }
}

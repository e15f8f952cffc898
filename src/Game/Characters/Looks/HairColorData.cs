using SnowTown.Characters.Roles;
using SnowTown.Foundation.Extensions;
using SnowTown.Kit.Values;

namespace SnowTown.Characters.Looks;

/// <summary>
/// One hair dye. What the two fixes mean says <see cref="LumoColorBlend.ReplaceHue(Color, float, Vector3, Vector3)"/>.
/// </summary>
public sealed class HairPaintingData(int index, float hue)
{
    const float HueCircle = 359;

    /// <summary>
    /// Dark hair would swallow every dye, so it is bleached first: at least so strong a colour, and so much light.
    /// </summary>
    static readonly Vector3 Strong = new(0.62f, 0, 0.62f), Light = new(0, 0.42f, 0.54f);

    public readonly int index = index;

    /// <summary>Off for the natural colour.</summary>
    public bool replaceHue = true;

    /// <summary>Degrees.</summary>
    public readonly float hue = hue;
    public Vector3 saturationFix = new(0, 1, 0.1f);
    public Vector3 lightFix = new(2, 0.5f, 3);

    public Color Dye(Color natural) =>
        replaceHue ? LumoColorBlend.ReplaceHue(LumoColorBlend.ReplaceHue(natural, 0, Strong, Light), hue / HueCircle,
            saturationFix, lightFix) : natural;
}

/// <summary>The dyes of the salon, numbered from 1; number 1 is the natural colour.</summary>
public sealed class HairColorData
{
    static readonly PerRun<HairColorData> _instance = new(() => new());

    public static HairColorData Instance => _instance.Value;

    public IReadOnlyList<HairPaintingData> paintingDatas { get; } =
    [
        new(1, 0) { replaceHue = false },
        new(2, 11),
        new(3, 26),
        new(4, 36) { saturationFix = new(1.1f, 1, -0.2f), lightFix = new(0.4f, 0.9f, -0.05f) },
        new(5, 80),
        new(6, 98),
        new(7, 118),
        new(8, 172),
        new(9, 192),
        new(10, 214),
        new(11, 234),
        new(12, 259),
        new(13, 271),
        new(14, 291),
        new(15, 316),
        new(16, 333),
        new(17, 348),
        new(18, 58),
        new(19, 241) { saturationFix = new(1.1f, 0.06f, 0.01f), lightFix = new(0.9f, 0.9f, 0.1f) },
        new(20, 20) { saturationFix = new(1.1f, 1, 0.01f), lightFix = new(0.1f, 0.5f, 0) },
        new(21, 21) { saturationFix = new(1.1f, 0.01f, 0.01f), lightFix = new(0.01f, 0.5f, -0.26f) },
    ];

    /// <summary>Of the dye's spray, in the same order: red, green, blue.</summary>
    public IReadOnlyList<string> ParticleColors { get; } =
    [
        "973D00", "CD2A06", "8A5500", "816131", "5B7F13", "166E1B", "0CD606", "06D1B7", "065F76", "0250BC", "081ACF",
        "4603CF", "501BF4", "C90DE7", "790759", "BF1038", "DD072E", "d9d636", "cac9de", "491800", "000000",
    ];

    /// <summary>Null outside of 1 to 21.</summary>
    public HairPaintingData? GetPaintData(int textureIndex) => paintingDatas.ElementAtOrDefault(textureIndex - 1);

    /// <summary>Whatever hair she wears from now on. A number without a dye changes nothing.</summary>
    public void SetHairMaterial(LumoRoleEntity role, int index)
    {
        if (GetPaintData(index) is { } dye)
            role.Appearance.HairDye = dye;
    }

    /// <summary>The short hair under a hat; it keeps its dye when the natural colour is asked for.</summary>
    public void SetHatHairMaterial(LumoRoleEntity role, int index)
    {
        foreach (var worn in role.Dress.GetDressItemsByCategory("hair_hat"))
            SetHairMaterial(worn.ItemRenderers[0], GetPaintData(index));
    }

    /// <summary>One mesh alone, such as the loose hair in the salon.</summary>
    public void SetHairMaterial(SkinnedRenderer renderer, HairPaintingData? data)
    {
        if (data is { replaceHue: true })
            renderer.Looks = Dyed(renderer, data);
    }

    /// <summary>All hair of a mesh in its new colour; ribbons keep theirs.</summary>
    /// <param name="own">What she has without a dye. The dyes themselves shine as brightly on everybody.</param>
    internal static FigureLook[] Dyed(SkinnedRenderer renderer, HairPaintingData dye, FigureLook? own = null)
    {
        var looks = renderer.Looks.ToArray();
        for (var i = 0; i < looks.Length; i++)
            if (looks[i].Surface == Surface.Hair && ((dye.replaceHue ? null : own) ?? renderer.Mesh!.Looks[i]) is var natural)
                looks[i] = looks[i] with
                {
                    Color = dye.Dye(natural.Color),
                    Second = dye.replaceHue ? Lighter(dye.Dye(natural.Second)) : natural.Second
                };
        return looks;
    }

    /// <summary>Bleached hair takes one colour everywhere; only its tips stay a little paler.</summary>
    static Color Lighter(Color color)
    {
        color.ColorToHSV(out var hue, out var saturation, out var light);
        return ColorExtensions.ColorFromHSV(hue, saturation * 0.74f, Math.Min(1, light * 1.08f));
    }
}

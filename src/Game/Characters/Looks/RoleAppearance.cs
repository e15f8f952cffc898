using SnowTown.Characters.Roles;
using SnowTown.Characters.Wardrobe;

namespace SnowTown.Characters.Looks;

/// <summary>What can be chosen of a face.</summary>
public enum ShapingCategory
{
    None = 0,
    Eye = 1,
    Face = 2,
    Mouth = 3,
    Nose = 4,
    Skin = 5,
    Eyebrow = 6,
    Eyecolor = 7,
}

/// <summary>
/// What is somebody's own, whatever she wears: face, skin, eyes, brows and the colour of her hair. Clothes and hair that she
/// puts on later get these colours by themselves.
/// </summary>
public sealed partial class RoleAppearance : LumoRoleUnitBase
{
    const int ShapesOfFeature = 6, Brows = 12;
    const float FullShape = 100, WidestFace = 80;
    const float BrowShade = 0.72f;   // darker than the hair

    /// <summary>The shapes of one mesh that make a feature; some are stored backwards.</summary>
    readonly record struct ShapeRun(LumoRoleRendererID Mesh, ShapingCategory Feature, int First, int Step = 1,
        int Count = ShapesOfFeature);

    static readonly ShapeRun[] Runs =
    [
        new(LumoRoleRendererID.EyeBall, ShapingCategory.Eye, 0),
        new(LumoRoleRendererID.Eyelash, ShapingCategory.Eye, 0),
        new(LumoRoleRendererID.EyeLine, ShapingCategory.Eye, 0),
        new(LumoRoleRendererID.EyeBrow, ShapingCategory.Eye, 0),
        new(LumoRoleRendererID.EyeBrow, ShapingCategory.Eyebrow, 18, Count: Brows),
        new(LumoRoleRendererID.Head, ShapingCategory.Eye, 18),
        new(LumoRoleRendererID.Head, ShapingCategory.Mouth, 0),
        new(LumoRoleRendererID.Head, ShapingCategory.Face, 11, -1),
        new(LumoRoleRendererID.Head, ShapingCategory.Nose, 17, -1),
        new(LumoRoleRendererID.Mouth, ShapingCategory.Face, 5, -1),
    ];

    /// <summary>The shape that gives everybody of the game the same size of head.</summary>
    static readonly Dictionary<LumoRoleRendererID, int> HeadShapes = new()
    {
        [LumoRoleRendererID.Head] = 24,
        [LumoRoleRendererID.Eyelash] = 6,
        [LumoRoleRendererID.EyeLine] = 6,
        [LumoRoleRendererID.EyeBrow] = 6,
    };

    static readonly Color[] SkinColors = Colors(0xFFF0E8, 0xFFE5D5, 0xFACACD, 0xECB697, 0xE5A788, 0xCE7F58, 0x925435, 0x6F3D24);

    static readonly Color[] EyeColors = Colors(
        0x2FC4B4, 0x3F8AD8, 0xC858A0, 0xE8A82C, 0x7A9A3C, 0x8B5CF0, 0x8C4F2A, 0x4FA06A, 0x8AD4F4, 0xC8783C, 0x6B4226, 0x8890A8);

    static readonly Vector3 LidShade = new(0.70f, 0.50f, 0.47f);   // the fold above the eye

    readonly Dictionary<ShapingCategory, int> _chosen = new()
    {
        [ShapingCategory.Face] = 2,
        [ShapingCategory.Mouth] = 4,
        [ShapingCategory.Nose] = 2,
        [ShapingCategory.Skin] = 1,
        [ShapingCategory.Eyecolor] = 1,
    };

    /// <summary>Only while a feature changes.</summary>
    readonly Dictionary<ShapingCategory, float[]> _mixed = [];

    static Color[] Colors(params uint[] colors) => Array.ConvertAll(colors, color => Color.Hex(color));

    /// <summary>Counted from 0. A shape that doesn't exist gives the plain face.</summary>
    public int this[ShapingCategory feature]
    {
        get => _chosen.GetValueOrDefault(feature);
        set
        {
            _chosen[feature] = value;
            _mixed.Remove(feature);
            ColorCheeks();
            Refresh();
        }
    }

    /// <summary>How many there are to choose from.</summary>
    public static int CountOf(ShapingCategory feature) => feature switch
    {
        ShapingCategory.Skin => SkinColors.Length,
        ShapingCategory.Eyecolor => EyeColors.Length,
        ShapingCategory.Eyebrow => Brows,
        _ => ShapesOfFeature,
    };

    /// <summary>
    /// On its way from one look to another: how much is seen of each, for shapes also a little more than all of it. Null: what is
    /// chosen, and nothing else.
    /// </summary>
    public void Mix(ShapingCategory feature, float[]? shares)
    {
        if (shares == null)
            _mixed.Remove(feature);
        else
            _mixed[feature] = shares;
        Refresh();
    }

    float ShareOf(ShapingCategory feature, int index) =>
        _mixed.TryGetValue(feature, out var shares) ? shares[index] : index == this[feature] ? 1 : 0;

    /// <summary>Of all colours together.</summary>
    Color Mixed(ShapingCategory feature, Color[] colors)
    {
        if (!_mixed.TryGetValue(feature, out var shares))
            return colors[Math.Clamp(this[feature], 0, colors.Length - 1)];
        var sum = Vector3.Zero;
        for (var i = 0; i < colors.Length; i++)
            sum += shares[i] * new Vector3(colors[i].R, colors[i].G, colors[i].B);
        return new(sum.X, sum.Y, sum.Z);
    }

    /// <summary>A whole face at once. Without a dye the hair keeps its colour.</summary>
    public void Take(Dictionary<ShapingCategory, int> features, HairPaintingData? dye, bool hasFreckles = false)
    {
        foreach (var (feature, index) in features)
            _chosen[feature] = index;
        HasFreckles = hasFreckles;
        WashFace();
        HairDye = dye ?? HairDye;
    }

    public HairPaintingData HairDye
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = HairColorData.Instance.GetPaintData(1)!;

    public bool HasFreckles { get; private set; }

    public Color SkinColor => Mixed(ShapingCategory.Skin, SkinColors);
    public static Color GetSkinColor(int index) => SkinColors[Math.Clamp(index, 0, SkinColors.Length - 1)];

    Color EyeColor => Mixed(ShapingCategory.Eyecolor, EyeColors);

    /// <summary>From the roots to the tips, whatever style she wears. Without it each style has a colour of its own.</summary>
    public FigureLook? NaturalHair { get; set; }

    /// <summary>At the roots, as it is dyed now.</summary>
    Color HairColor => NaturalHair is { } own && !HairDye.replaceHue ? own.Color : HairDye.Dye(
        Renderers.SelectMany(worn => worn.Mesh!.Looks).FirstOrDefault(look => look.Surface == Surface.Hair, Bald).Color);

    static readonly FigureLook Bald = new(Surface.Hair, Color.Hex(0x7E4C2C));

    IEnumerable<SkinnedRenderer> Renderers => Owner.Dress.GetAllDressItems().SelectMany(worn => worn.ItemRenderers);

    public override void Init(LumoRoleEntity owner)
    {
        base.Init(owner);
        BeLike(owner.RoleHolder);
        owner.Dress.OnRendererChanged += OnRendererChanged;
        Refresh();
    }

    /// <summary>The face that this role is born with.</summary>
    public void BeLike(LumoRoleHolder role) => Take(
        role.features.ToDictionary(feature => Enum.Parse<ShapingCategory>(feature.Key), feature => feature.Value), dye: null,
            role.hasFreckles);

    void OnRendererChanged(SkinnedRenderer renderer, bool added)
    {
        if (added)
            Show(renderer, HairColor);
    }

    /// <summary>After a mesh was swapped.</summary>
    public void Refresh()
    {
        var hair = HairColor;
        foreach (var renderer in Renderers)
            Show(renderer, hair);
    }

    void Show(SkinnedRenderer renderer, Color hair)
    {
        var id = Owner.Body.GetID(renderer);
        if (id == LumoRoleRendererID.Head)
            Wear(renderer, _face);
        if (id == LumoRoleRendererID.Eyelash)
            Wear(renderer, _lashes);
        Shape(renderer, id);
        var looks = HairColorData.Dyed(renderer, HairDye, NaturalHair);
        for (var i = 0; i < looks.Length; i++)
            looks[i] = Tint(looks[i], i == 0 ? id : LumoRoleRendererID.None, hair);
        if (_hair != null && Array.Exists(looks, look => look.Surface == Surface.Hair))
        {
            Wear(renderer, _hair);
            looks = Array.ConvertAll(looks, look => look with { Layered = look.Surface == Surface.Hair });
        }
        renderer.Looks = looks;
    }

    FigureLook Tint(FigureLook look, LumoRoleRendererID id, Color hair) => id switch
    {
        LumoRoleRendererID.Head => look with { Color = SkinColor, Thread = hair },
        LumoRoleRendererID.EyeBall => look with { Color = SkinColor, Second = EyeColor },
        LumoRoleRendererID.EyeBrow => look with { Color = Shaded(hair, new(BrowShade)) },
        LumoRoleRendererID.EyeLine => look with { Color = Shaded(SkinColor, LidShade) },
        LumoRoleRendererID.Eyelash when _lashes != null => look with { Color = Color.White, Layered = true },
        _ => look.Surface == Surface.Skin ? look with { Color = SkinColor } : look,
    };

    static Color Shaded(Color color, Vector3 shade) => new(color.R * shade.X, color.G * shade.Y, color.B * shade.Z);

    static void Wear(SkinnedRenderer renderer, Material? painted)
    {
        if (painted != null && renderer.Materials.Count == 0)
            renderer.Materials.Add(painted);
    }

    void Shape(SkinnedRenderer renderer, LumoRoleRendererID id)
    {
        foreach (var run in Runs)
            if (run.Mesh == id)
                for (var i = 0; i < run.Count; i++)
                    renderer.SetShape(run.First + i * run.Step, ShareOf(run.Feature, i) * WeightOf(run.Feature, i));
        if (HeadShapes.TryGetValue(id, out var shape))
            renderer.SetShape(shape, FullShape);
    }

    static float WeightOf(ShapingCategory feature, int index) =>
        feature == ShapingCategory.Face && index == ShapesOfFeature - 1 ? WidestFace : FullShape;
}

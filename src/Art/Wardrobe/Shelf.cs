/*
 * Builds bodies, clothes, hair and ski gear in the shared workshop and puts them into a pack under
 * paths that other code, such as Appearance and Doll, works out again with PathOf and CategoryOf.
 * The public Add methods choose category, name and kind; the private ones write the meshes and the
 * models that refer to them. Worn and body meshes are packed twice, in full and more coarsely
 * below "crowd/", with limits from the table of triangles. Workshop, packer and gear are static
 * and shared by all shelves.
 */
using SnowTown.Art.Figures;
using SnowTown.Art.Wardrobe.SkiSets;

namespace SnowTown.Art.Wardrobe;

/// <summary>Puts finished things into the pack under the paths where the outfit lists look for them.</summary>
sealed class Shelf(PackWriter pack)
{
    /// <summary>
    /// Most triangles of each kind of thing, and in a crowd. Whatever she wears, a girl stays below 20,000 and below 6,000.
    /// </summary>
    static readonly Dictionary<string, (int Near, int Crowd)> Triangles = new()
    {
        ["head"] = (3400, 1000),
        ["eyeball"] = (400, 160),
        ["eyelash"] = (300, 120),
        ["arm"] = (900, 160),
        ["hand"] = (1000, 280),
        ["leg"] = (1100, 320),
        ["body_neck"] = (450, 130),
        ["hair"] = (4100, 1050),
        ["hair_hat"] = (3000, 900),
        ["hat"] = (1100, 300),
        ["helmet"] = (1500, 1000),
        ["accessories"] = (700, 180),
        ["top"] = (3000, 850),
        ["towel"] = (4400, 1300),
        ["dress"] = (4800, 1400),
        ["bottom"] = (2000, 550),
        ["shoes"] = (2300, 500),
    };

    /// <summary>
    /// For kinds that the table doesn't list, such as gloves.
    /// </summary>
    static readonly (int Near, int Crowd) Others = (1000, 300);

    /// <summary>
    /// Static fields are set from top to bottom, so Workshop has to stand above Packer and Gear,
    /// which read it.
    /// </summary>
    static readonly Workshop Workshop = Workshop.Shared;
    static readonly FigurePacker Packer = new(Workshop.Skeleton, Workshop.Shape.Scale);

    public static readonly SkiGear Gear = new(Workshop.Skeleton, Workshop.Shape.Scale);

    public static Model Skeleton => Packer.Bones("player");

    public void AddSkeleton() => pack.Add(PathOf("player", "player"), Skeleton);

    public void AddNature(Nature item)
    {
        // A renderer's name serves three times: as the end of the mesh path, as the kind that sets
        // its triangles, and as the node in the model. Appearance.Of builds the same path for the
        // Doll.
        foreach (var (renderer, make) in item.Renderers)
            AddMesh($"{PathOf(CategoryOf(item.Id), item.Id)}/{renderer}", [make(Workshop)], renderer);
        AddModel(CategoryOf(item.Id), item.Id, [.. item.Renderers.Select(r => r.Renderer)]);
    }

    public void AddGarment(Garment garment) => AddWorn(
        CategoryOf(garment.Model), garment.Model, garment.Model, [.. garment.Sew(Workshop.Tailor)], KindOf(garment),
            garment.Spared);

    /// <summary>
    /// Each hairstyle is cut twice. Appearance.Of takes the cut from hair_hat, with _t at its end,
    /// as soon as something worn covers Head_Hat. The renderer keeps the plain model name in both,
    /// since the Doll names it so.
    /// </summary>
    public void AddHair(Hairdo hairdo)
    {
        AddWorn("hair", hairdo.Model, hairdo.Model, [.. hairdo.Cut(Workshop, underHat: false)], "hair");
        AddWorn("hair_hat", hairdo.Model + "_t", hairdo.Model, [.. hairdo.Cut(Workshop, underHat: true)], "hair_hat");
    }

    public void AddGear()
    {
        const string ski = "skis/ski";
        // One ski mesh serves both feet and all sets, which differ only by their picture and
        // material. Poles are made for each set, and for left and right apart.
        pack.Add(ski, Gear.Ski());
        foreach (var (i, set) in SkiSet.All.Index())
        {
            var skis = $"skis/skis_{SkiGear.PlaceOf(i):D3}";
            pack.Add(skis + "/picture", SkiPainter.Paint(set.Board));
            pack.Add("Materials/" + skis, new MaterialRecipe("Still", skis + "/picture"));
            AddPair(skis, "board", ski, ski, skis);
            var poles = $"skipoles/ski_poles_{SkiGear.PlaceOf(i):D3}";
            pack.Add(poles + "/left", Gear.Pole(set, 1));
            pack.Add(poles + "/right", Gear.Pole(set, -1));
            AddPair(poles, "poles", poles + "/left", poles + "/right");
        }
    }

    /// <summary>
    /// The path needs a slash, as the root is named by its second part: "skis/skis_001" gives
    /// skis_001. Doll.Hold finds the halves by the names bone_l_ and bone_r_, so they must change
    /// together.
    /// </summary>
    void AddPair(string path, string half, string left, string right, params string[] materials) => pack.Add(path, new Model
    {
        Root = new(path.Split('/')[1])
        {
            Children = { new($"bone_l_{half}") { Mesh = left, Materials = materials },
            new($"bone_r_{half}") { Mesh = right, Materials = materials } },
        },
    });

    void AddWorn(string category, string name, string renderer, Part[] parts, string kind, int spared = 0)
    {
        // Mesh and model lie under the same path and are told apart by the type that is asked for:
        // Doll.Wear asks for the Mesh.
        AddMesh(PathOf(category, name), parts, kind, spared);
        pack.Add(PathOf(category, name),
            new Model { Root = new(name) { Children = { new(renderer) { Mesh = PathOf(category, name) } } } });
    }

    void AddModel(string category, string name, string[] renderers) => pack.Add(PathOf(category, name), new Model
    {
        Root = new(name) { Children = [.. renderers.Select(r => new ModelNode(r) { Mesh = $"{PathOf(category, name)}/{r}" })] },
    });

    void AddMesh(string path, Part[] parts, string kind, int spared = 0)
    {
        // Spared triangles are added only to the near mesh: a hat with 200 spared may have 1300
        // near, but still 300 in a crowd.
        var (near, crowd) = Triangles.GetValueOrDefault(kind, Others);
        pack.Add(path, Packer.Pack(FigurePacker.Reduce(parts, near + spared)));
        pack.Add("crowd/" + path, Packer.Pack(FigurePacker.Reduce(parts, crowd)));
    }

    public static string PathOf(Garment garment) => PathOf(CategoryOf(garment.Model), garment.Model);

    /// <summary>
    /// Being a dress changes only the limit on triangles; the path still follows the category of
    /// the model.
    /// </summary>
    static string KindOf(Garment garment) => garment.IsDress ? "dress" : CategoryOf(garment.Model);

    /// <summary>
    /// For example, top and top_002 give role/top/common/models/top_002.
    /// </summary>
    public static string PathOf(string category, string name) => $"role/{category}/common/models/{name}";

    public static string IconOf(string id) => "icon/" + id;

    /// <summary>The category whose list an item stands in.</summary>
    public static string CategoryOf(string id) => id.Split('_')[0] switch
    {
        "earmuffs" or "scarfs" => "accessories",
        "arm" or "hand" or "leg" => "body",
        var kind => kind,
    };
}

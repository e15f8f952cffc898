using SnowTown.Art.Figures;

namespace SnowTown.Art.Wardrobe;

/// <summary>Puts finished things into the pack under the paths where the outfit lists look for them.</summary>
sealed class Shelf(PackWriter pack)
{
    /// <summary>Most triangles of each kind of thing; together a girl stays below 20,000, in a crowd below 6,000.</summary>
    static readonly Dictionary<string, int> Triangles = new()
    {
        ["head"] = 3200, ["hair"] = 4800, ["top"] = 3600, ["bottom"] = 2600, ["shoes"] = 2400, ["hat"] = 1500, ["accessories"] = 1200,
    };

    const int OtherTriangles = 2000;
    const float CrowdShare = 0.28f;

    readonly Workshop _workshop = new();

    FigurePacker Packer => field ??= new(_workshop.Skeleton, _workshop.Shape.Scale);

    public void AddSkeleton() => pack.Add(PathOf("player", "player"), Packer.Bones("player"));

    public void AddNature(Nature item)
    {
        foreach (var (renderer, make) in item.Renderers)
            AddMesh($"{PathOf(CategoryOf(item.Id), item.Id)}/{renderer}", [make(_workshop)], Triangles.GetValueOrDefault(renderer, OtherTriangles));
        AddModel(CategoryOf(item.Id), item.Id, [.. item.Renderers.Select(r => r.Renderer)]);
    }

    public void AddBrow(int style) =>
        AddMesh(PathOf("eyebrow", $"eyebrow_{style + 1:D3}"), [Nature.Brow(_workshop, style)], OtherTriangles);

    public void AddGarment(Garment garment)
    {
        var category = CategoryOf(garment.Model);
        AddWorn(category, garment.Model, garment.Model, [.. garment.Sew(_workshop.Clothes)]);
    }

    public void AddHair(Hairdo hairdo)
    {
        AddWorn("hair", hairdo.Model, hairdo.Model, [.. hairdo.Cut(_workshop, underHat: false)]);
        AddWorn("hair_hat", hairdo.Model + "_t", hairdo.Model, [.. hairdo.Cut(_workshop, underHat: true)]);
    }

    void AddWorn(string category, string name, string renderer, Part[] parts)
    {
        AddMesh(PathOf(category, name), parts, Triangles.GetValueOrDefault(category, OtherTriangles));
        pack.Add(PathOf(category, name), new Model { Root = new(name) { Children = { new(renderer) { Mesh = PathOf(category, name) } } } });
    }

    void AddModel(string category, string name, string[] renderers) => pack.Add(PathOf(category, name), new Model
    {
        Root = new(name) { Children = [.. renderers.Select(r => new ModelNode(r) { Mesh = $"{PathOf(category, name)}/{r}" })] },
    });

    void AddMesh(string path, Part[] parts, int triangles)
    {
        pack.Add(path, Packer.Pack(FigurePacker.Reduce(parts, triangles)));
        pack.Add("crowd/" + path, Packer.Pack(FigurePacker.Reduce(parts, (int)(parts.Sum(p => p.Mesh.Triangles) * CrowdShare))));
    }

    public static string PathOf(string category, string name) => $"role/{category}/common/models/{name}";

    /// <summary>The category whose list an item stands in.</summary>
    public static string CategoryOf(string id) => id.Split('_')[0] switch
    {
        "earmuffs" or "scarfs" => "accessories",
        "arm" or "hand" or "leg" or "foot" => "body",
        var kind => kind,
    };
}

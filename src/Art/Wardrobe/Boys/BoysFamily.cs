/*
 * Makes the boys' skeleton, body meshes, hair and clothes and puts them into the pack. Make adds
 * the bones, sews all pieces in parallel, and then adds the models that join body meshes under one
 * root. Every mesh passes through Add, which stores a near and a crowd version; hair and clothes
 * go through AddWorn, which adds a model beside the mesh. All of it draws on BoysWorkshop.Shared.
 */
using System.Threading.Tasks;
using SnowTown.Art.Figures;
using SnowTown.Art.Making;

namespace SnowTown.Art.Wardrobe.Boys;

/// <summary>Boys and what they wear, where the outfit lists look for them.</summary>
static class BoysFamily
{
    const int NearClothes = 6200, CrowdClothes = 1750, NearHair = 3600, CrowdHair = 1000;

    public static Family Family => new("boys", Make);

    static void Make(PackWriter pack)
    {
        pack.Add(Shelf.PathOf("boy_player", "boy_player"), BoysWorkshop.Shared.Packer.Bones("boy_player"));
        Piece[] pieces =
        [
            .. BoysNature.All.Select(nature =>
                Piece.Of(nature, (p, n) => Add(p, $"{Shelf.PathOf(n.Kind, n.Kind)}/{n.Renderer}", [n.Make(BoysWorkshop.Shared)],
                n.Near, n.Crowd))),
            .. Boy.All.Select(boy => Piece.Of(boy.Hair, (p, hair) =>
                AddWorn(p, "boy_hair", hair.Id, [hair.Cut(BoysWorkshop.Shared)], NearHair, CrowdHair))),
            .. Boy.All.Select(boy => boy.Clothes).Concat(Boy.Guests).Concat(Boy.GuidesOwn)
            .Select(clothes => Piece.Of(clothes, Sew)),
        ];
        // Sewing functions run on several threads at once over the one shared workshop, so they
        // must not change anything in it.
        Parallel.ForEach(pieces, piece => piece.AddTo(pack));
        // Body meshes were packed one by one; here those of one kind become children of one model.
        // The root boy_head, for example, gets head, mouth, eyelash, eyeline and eyebrow.
        foreach (var body in BoysNature.All.GroupBy(nature => nature.Kind))
            pack.Add(Shelf.PathOf(body.Key, body.Key), new Model
            {
                Root = new(body.Key)
                {
                    Children =
                [.. body.Select(n => new ModelNode(n.Renderer) { Mesh = $"{Shelf.PathOf(n.Kind, n.Kind)}/{n.Renderer}" })]
                },
            });
        // The teacher's things get a second model under their bare id, which points to the mesh
        // already packed.
        foreach (var thing in Boy.GuidesOwn)
            pack.Add(thing.Id, ModelOf(thing.Id, Shelf.PathOf(thing.Kind, thing.Id)));
    }

    static void Sew(PackWriter pack, BoysClothes clothes) =>
        AddWorn(pack, clothes.Kind, clothes.Id, [.. clothes.Sew(BoysWorkshop.Shared.TailorFor(clothes.Wide))], NearClothes,
            CrowdClothes);

    static void AddWorn(PackWriter pack, string kind, string id, Part[] parts, int near, int crowd)
    {
        var path = Shelf.PathOf(kind, id);
        Add(pack, path, parts, near, crowd);
        pack.Add(path, ModelOf(id, path));
    }

    static Model ModelOf(string id, string mesh) => new() { Root = new(id) { Children = { new(id) { Mesh = mesh } } } };

    /// <summary>
    /// Parts are sewn once and reduced twice, so both versions come from the same shape; the crowd
    /// one has the same path behind "crowd/".
    /// </summary>
    static void Add(PackWriter pack, string path, Part[] parts, int near, int crowd)
    {
        var packer = BoysWorkshop.Shared.Packer;
        pack.Add(path, packer.Pack(FigurePacker.Reduce(parts, near)));
        pack.Add("crowd/" + path, packer.Pack(FigurePacker.Reduce(parts, crowd)));
    }
}

/*
 * Opens the shipped packs directly and walks the node tree of each model in them, collecting the
 * meshes and materials it names. Each must be an entry of some pack, or a material that the
 * running game can supply.
 */
using System.IO;
using SnowTown.Playing;

namespace SnowTown.Content;

public sealed class PackedModelTests
{
    /// <summary>A place whose mesh or material is missing throws only when a player enters it.</summary>
    [Fact]
    public void EveryModelFindsItsMeshesAndMaterials()
    {
        var packs = Directory.GetFiles(Files.Shipped, "*.pack").Select(Pack.Open).ToArray();
        // Names are compared without regard to case, and the type belongs to the key, so a mesh
        // can't pass for a material of the same path.
        var known = packs.SelectMany(p => p.Entries).Select(e => (e.Path.ToLowerInvariant(), e.Type)).ToHashSet();
        var models = packs.SelectMany(p =>
            p.Entries.Where(e => e.Type == typeof(Model)).Select(e => (Model)p.Read(e.Path, typeof(Model))!)).ToArray();

        Assert.NotEmpty(models);
        using var game = Player.Start(new() { Scene = "Workbench" });   // what food is made of, the game itself knows
        Assert.DoesNotContain(models.SelectMany(m => Wanted(m.Root)).Distinct(),
            w => !known.Contains((w.Path.ToLowerInvariant(), w.Type)) && Resources.Get<Material>(w.Path) == null);
    }

    /// <summary>
    /// Yields a node's own needs, then those of its children, down the whole tree. A node without a
    /// mesh may still name materials.
    /// </summary>
    static IEnumerable<(string Path, Type Type)> Wanted(ModelNode node)
    {
        if (node.Mesh != null)
            yield return (node.Mesh, typeof(Mesh));
        foreach (var material in node.Materials)
            yield return ("Materials/" + material, typeof(MaterialRecipe));
        foreach (var wanted in node.Children.SelectMany(Wanted))
            yield return wanted;
    }
}

using SnowTown.Art.Places.Modelling;
using SnowTown.Look.Light;

namespace SnowTown.Art.Places.Food.Basics;

/// <summary>
/// Something to eat or to cook with, about 100 units large: <c>Food/Oatmeal</c>. Each part has a stuff of its own.
/// </summary>
sealed class DishModel(string name, float reach = 95)
{
    readonly Place _place = new($"{FoodStuff.Album}/{name}", new Album(FoodStuff.Album, atlasSide: 64)) { Reach = reach };

    /// <summary>The middle of the ball in which parts keep light from each other.</summary>
    public Vector3 Middle { set => _place.Middle = value; }

    /// <summary>A part that the game finds by its name.</summary>
    public SolidMesh Add(string part, string stuff, float x = 0, float y = 0, float z = 0) =>
        _place.Add(part, x, y, z, material: stuff).Mesh;

    /// <summary>The part that was added last.</summary>
    public SolidMesh Last => _place.Things[^1].Mesh;

    /// <summary>Something that is all of one stuff.</summary>
    public static void Write(PackWriter pack, string name, string part, string stuff, Action<SolidMesh> build, float reach = 95)
    {
        var model = new DishModel(name, reach);
        build(model.Add(part, stuff));
        model.Write(pack);
    }

    public void Write(PackWriter pack)
    {
        foreach (var thing in _place.Things.Where(thing => thing.Mesh.Vertices.TrueForAll(v => v.Uv == default)))
            thing.Mesh.Grain();
        _place.Write(pack);
    }
}

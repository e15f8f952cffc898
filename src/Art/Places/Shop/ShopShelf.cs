using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Wardrobe;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Shop;

/// <summary>Two boards with all helmets, each a thing of its own by its name: the one on her head is missing here.</summary>
static class ShopShelf
{
    const float Length = 1.56f, Deep = 0.34f;
    const float Inside = 0.118f;   // radius of the dark that fills a helmet

    static readonly float[] Boards = [1.52f, 1.06f];

    public static void Add(Place place, float x, float wall)
    {
        var wood = place.Add("Shelf", x, 0, wall + Deep / 2 + 0.02f).Mesh;
        foreach (var y in Boards)
        {
            wood.With(WoodLight.Mix(WoodDark, 0.55f), Finish.Satin).Box(0, y - 0.05f, 0, Length, 0.05f, Deep, 0.018f);
            foreach (var side in new[] { -0.6f, 0.6f })
                wood.With(WoodDark, Finish.Satin).Box(side, y - 0.17f, -0.06f, 0.05f, 0.13f, 0.20f, 0.02f);
        }
        var perBoard = (Hats.Helmets.Length + 1) / Boards.Length;
        foreach (var (i, helmet) in Hats.Helmets.Index())
        {
            var along = (i % perBoard + 0.5f) / perBoard - 0.5f;
            var thing = place.Add(helmet.Model, x + along * Length, Boards[i / perBoard], wall + Deep / 2 + 0.03f,
                -6 + 12 * (i % 2));
            AddHelmet(thing.Mesh, FigureFamilies.Sewn(helmet).Read<Mesh>(Shelf.PathOf(helmet)));
        }
    }

    /// <summary>A thing to wear, standing on its rim like any other.</summary>
    static void AddHelmet(SolidMesh mesh, Mesh worn)
    {
        var foot = worn.Bounds.Center with { Y = worn.Bounds.Min.Y };
        foreach (var v in worn.Figure)
        {
            var color = worn.Looks[v.Part].Color;
            var (place, normal) = (v.Place - foot, PackedNormal.Unpack(v.Normal));
            mesh.Vertices.Add(new(place with { X = -place.X }, normal with { X = -normal.X },
                new((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255)), Finish.Shiny, default));
        }
        foreach (var corners in worn.Indices.Chunk(3))
            mesh.Indices.AddRange([(int)corners[0], (int)corners[2], (int)corners[1]]);
        mesh.With(Plum).Ball(0, Inside, -0.01f, Inside, 1, 14);
    }
}

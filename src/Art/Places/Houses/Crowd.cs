using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>A row of small round spectators, cheap enough to be everywhere.</summary>
static class Crowd
{
    static readonly SKColor[] Coats = [Rose, Sky, Yellow, Mint, Lilac, Coral, Pink, Blue];

    public static void Add(SolidMesh mesh, float y, float z, float width, int people, int seed)
    {
        var chance = new Random(seed);
        for (var i = 0; i < people; i++)
        {
            var x = width * ((i + 0.5f) / people - 0.5f) + (chance.NextSingle() - 0.5f) * 0.2f;
            using var place = mesh.At(x, y, z, 0, 0.9f + 0.2f * chance.NextSingle());
            mesh.With(Coats[chance.Next(8)]).Lathe(4, (0.3f, 0), (0.3f, 0.5f), (0.12f, 0.8f));
            mesh.With(Skin).Ball(0, 0.95f, 0, 0.21f, 1, 4);
            mesh.With(Coats[chance.Next(8)]).Lathe(4, (0.24f, 1.0f), (0, 1.28f));
        }
    }
}

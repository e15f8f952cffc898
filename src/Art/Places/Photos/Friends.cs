using SnowTown.Art.Making;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Present;
using SnowTown.Art.Places.Winter;

namespace SnowTown.Art.Places.Photos;

/// <summary>Who waves from the corner of a cover: <c>Friends/Penguin</c>, photographed with nothing behind.</summary>
static class Friends
{
    const int Width = 560, Height = 640;

    public static void Write(PackWriter pack) => Darkroom.Use(() =>
    {
        foreach (var (name, make, arms) in Toys.All)
            pack.Add($"Friends/{name}", Photograph(Waving(make(), Toys.Arm(arms))));
        pack.Add("Friends/Snowman", Photograph(Snowman.Make()));
    });

    static SolidMesh Waving(SolidMesh toy, SolidMesh arm)
    {
        foreach (var (side, lifted) in new[] { (-1, -24), (1, 150) })
            using (toy.Tilted(side * Toys.Shoulder.X, Toys.Shoulder.Y, 0.03f, 0, lifted))
                toy.Append(arm);
        return toy;
    }

    static Texture Photograph(SolidMesh friend)
    {
        using var studio = new Studio();
        studio.Add(friend.ToMesh());
        studio.LookFrom(new(0.12f, 0.12f, 1));
        return studio.Photograph(Width, Height);
    }
}

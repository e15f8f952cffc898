/*
 * Builds a chalet with an awning over its front and an upright lipstick beside it. Build moves the
 * mesh's origin to the lipstick's foot, and AddLipstick stacks case, collar and colour from there,
 * each starting a little inside the one below so that no gap shows.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>Pink, with a lipstick as tall as the door.</summary>
static class MakeupShop
{
    static readonly (float Radius, float Height)[] Lipstick =
    [
        (0.76f, 3.5f), (0.76f, 3.9f), (0.76f, 4.4f), (0.76f, 4.9f), (0.74f, 5.1f), (0.66f, 5.25f), (0.5f, 5.36f), (0.3f, 5.42f),
        (0.1f, 5.44f), (0, 5.44f),
    ];

    public static void Build(Thing house)
    {
        new Chalet(Pink.Tint(0.55f), White, Rose, Pink, "lipstick", 3).Build(house);
        house.AddAwning(0, 3.4f, 3.25f, 6.8f, 1.2f, Pink);
        using (house.Mesh.At(5.2f, 0, 2.2f))
            AddLipstick(house.Mesh);
    }

    static void AddLipstick(SolidMesh mesh)
    {
        mesh.With(Violet, Finish.Shiny).Lathe(16, (1.15f, -0.2f), (1.2f, 0.1f), (1.2f, 2.3f), (1.12f, 2.4f), (0.9f, 2.42f));
        mesh.With(Yellow, Finish.Shiny).Lathe(16, (0.95f, 2.3f), (0.98f, 2.45f), (0.98f, 3.5f), (0.9f, 3.6f), (0.7f, 3.62f));
        mesh.With(Rose, Finish.Shiny).Surface(16, Lipstick.Length - 1, (u, v) =>
        {
            var (radius, height) = Lipstick[(int)MathF.Round(v * (Lipstick.Length - 1))];
            // Tilts the tip without moving the straight part: below 4.3 the slant is 0. Scaling by
            // radius / 0.76 makes it vanish on the axis, so the closing points still meet. At
            // radius 0.76 and height 4.9 it adds up to 0.6 / 1.1 * 0.62 = 0.34 on one side and
            // takes as much off the other.
            var slant = Math.Max(0, height - 4.3f) / 1.1f * 0.62f * MathF.Sin(u * MathF.Tau) * radius / 0.76f;
            return SolidMesh.Around(u * MathF.Tau, radius, height + slant);
        }, wrap: true);
    }
}

using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Run;

/// <summary>What flies and drives on the run; modelled looking towards -z, as the course runs.</summary>
static class Vehicles
{
    /// <summary>Two bottles with fins on straps; the origin lies between her shoulders, the pack behind it.</summary>
    public static Place MakeRocketPack(Album album)
    {
        var place = new Place("Run/RocketPack", album) { Middle = new(0, 0, 0.1f), Reach = 0.6f, LooksAhead = true };
        var mesh = place.Add("Pack").Mesh;
        foreach (var side in new[] { -1f, 1f })
            using (mesh.At(side * 0.1f, -0.06f, 0.13f))
            {
                mesh.With(White, Finish.Shiny).Lathe(12, (0.05f, -0.20f), (0.085f, -0.16f), (0.088f, 0.1f));
                mesh.With(Rose, Finish.Shiny).Lathe(12, (0.09f, 0.09f), (0.085f, 0.14f), (0.045f, 0.21f), (0, 0.24f));
                mesh.With(Plum, Finish.Satin).Lathe(10, (0.04f, -0.19f), (0.065f, -0.25f), (0.05f, -0.25f));
                mesh.With(Yellow, Finish.Shiny).Lathe(12, (0.09f, -0.06f), (0.095f, -0.05f), (0.095f, -0.02f), (0.09f, -0.01f));
                mesh.With(Rose, Finish.Shiny).Extrude([new(side * 0.07f, -0.02f), new(side * 0.19f, -0.19f),
                    new(side * 0.17f, -0.25f), new(side * 0.05f, -0.15f)], 0.025f, 0.006f);
            }
        mesh.With(Violet, Finish.Satin).Box(0, -0.17f, 0.07f, 0.2f, 0.24f, 0.06f, 0.02f);
        foreach (var side in new[] { -1, 1 })
            place.Mark(side < 0 ? "Flame1" : "Flame2", side * 0.1f, -0.32f, 0.13f);
        return place;
    }

    /// <summary>
    /// A friendly orange plough, one lane wide, with a lamp on its roof; the whole of it can sink or drive away.
    /// </summary>
    public static Place MakeSnowPlough(Album album)
    {
        var place = new Place("Run/SnowPlough", album) { Middle = new(0, 1.2f, 0), Reach = 3, LooksAhead = true };
        var target = place.Add("target");
        var mesh = target.Mesh;
        mesh.With(Amber, Finish.Shiny).Box(0, 0.55f, 0.1f, 2.0f, 0.85f, 3.0f, 0.18f, 1);
        mesh.Box(0, 1.3f, -0.1f, 1.8f, 1.0f, 1.3f, 0.2f);
        mesh.With(Ice, new Finish(0.9f, 0.35f)).Box(0, 1.5f, 0.52f, 1.5f, 0.6f, 0.1f, 0.04f);
        mesh.Box(0, 1.5f, -0.72f, 1.5f, 0.6f, 0.1f, 0.04f);
        mesh.With(Rose, Finish.Lit).Ball(0, 2.42f, -0.1f, 0.17f, 1.1f, 8);
        target.Glow(0, 2.45f, -0.1f, 1.2f, Amber, 0.6f);
        mesh.With(Snow, Finish.Snow).Box(0, 2.24f, -0.1f, 1.85f, 0.16f, 1.35f, 0.08f);
        foreach (var side in new[] { -1f, 1f })
        {
            mesh.With(Plum.Tint(0.1f)).Box(side * 0.95f, 0, 0.1f, 0.45f, 0.72f, 2.8f, 0.33f, 1);
            mesh.With(Lamplight, Finish.Lit).Ball(side * 0.62f, 1.0f, 1.6f, 0.15f, 1, 8);
            mesh.Ball(side * 0.62f, 1.0f, -1.4f, 0.13f, 1, 8);
        }
        // The blade turns towards who comes up behind it.
        mesh.With(Yellow, Finish.Satin)
            .Surface(8, 5, (u, v) => new Vector3((u - 0.5f) * 2.7f, 0.05f + 1.0f * v, 2.05f - 0.35f * MathF.Sin(v * MathF.PI)),
                facing: Vector3.UnitZ);
        mesh.Surface(8, 5, (u, v) => new Vector3((u - 0.5f) * 2.7f, 0.05f + 1.0f * v, 1.98f - 0.35f * MathF.Sin(v * MathF.PI)),
            facing: -Vector3.UnitZ);
        foreach (var (x, size) in new[] { (-0.9f, 0.62f), (0.05f, 0.78f), (0.95f, 0.6f) })
            SnowField.AddHeap(mesh, x, 0, 2.35f, size, size * 0.9f, (int)(x * 7) + 9, 8);
        return place;
    }
}

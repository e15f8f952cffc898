using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Run;

/// <summary>Bridges of one lane that give way, and a tree that falls.</summary>
static class Bridges
{
    const int Planks = 16;
    const float PlankDepth = 0.62f;

    /// <summary>Every plank is a thing of its own; 10 long, from z = 0 to 10, walked on at y = 0.</summary>
    public static Place MakePlanks(Album album)
    {
        var place = new Place("Run/BridgeOne", album) { Middle = new(0, 0, -5), Reach = 6, LooksAhead = true };
        var plank = new SolidMesh().With(WoodLight, Finish.Satin);
        plank.Box(0, -0.14f, 0, 2.6f, 0.14f, 0.54f, 0.04f);
        plank.With(Snow, Finish.Snow).Box(-0.7f, -0.02f, 0, 0.7f, 0.06f, 0.4f, 0.03f);
        for (var i = 0; i < Planks; i++)
            place.AddCopies($"Plank{i + 1:00}", plank, 0, 0, -PlankDepth * (i + 0.5f)).Put(0, 0, 0, i % 2 * 180);
        var ropes = place.Add("Ropes").Mesh;
        foreach (var side in new[] { -1f, 1f })
        {
            ropes.With(Crust).Tube([.. Enumerable.Range(0, 9)
                .Select(i => new Vector3(side * 1.4f, 0.95f - 0.35f * MathF.Sin(i / 8f * MathF.PI), -i * 1.25f))], 0.05f, 4);
            foreach (var z in new[] { 0f, -10f })
                using (ropes.At(side * 1.4f, 0, z))
                    ropes.With(WoodDark).Lathe(6, (0.13f, -0.5f), (0.12f, 1.05f), (0, 1.1f));
        }
        return place;
    }

    /// <summary>A way of ice that holds, with edges in eight pieces that don't; 10 long.</summary>
    public static Place MakeIce(Album album)
    {
        var place = new Place("Run/BridgeTwo", album) { Middle = new(0, 0, -5), Reach = 6, LooksAhead = true };
        var mesh = place.Add("Body").Mesh;
        mesh.With(Ice, new Finish(0.9f, 0.15f)).Surface(6, 10, (u, v) =>
            new Vector3((u - 0.5f) * 2.2f,
                -0.25f - 0.9f * MathF.Sin(v * MathF.PI) * (1 - MathF.Pow(2 * u - 1, 2) * 0.6f)
                    * (0.7f + 0.5f * Noise.At(u * 4, v * 9)), -10 * v), facing: -Vector3.UnitY);
        mesh.With(Ice.Tint(0.25f), new Finish(0.9f, 0.2f)).Box(0, -0.3f, -5, 2.3f, 0.27f, 10, 0.08f, 2);
        mesh.With(Snow, Finish.Snow).Box(0, -0.1f, -5, 2.0f, 0.1f, 10.2f, 0.04f);
        foreach (var side in new[] { -1f, 1f })
            mesh.With(Sky).Tube([.. Enumerable.Range(0, 5)
                .Select(i => new Vector3(side * (0.1f + 0.3f * (i % 2)), 0, -5 - side * (0.4f + i)))], 0.03f, 3);
        for (var i = 0; i < 8; i++)
            AddEdge(place.Add($"Edge{i + 1}", (i % 2 * 2 - 1) * 1.35f, 0, -1.25f - i / 2 * 2.5f).Mesh, i);
        return place;
    }

    /// <summary>A block with snow on it, a row of icicles below and a pointed post above.</summary>
    static void AddEdge(SolidMesh mesh, int number)
    {
        mesh.With(Ice.Mix(Sky, 0.2f), new Finish(0.9f, 0.2f)).Box(0, -0.42f, 0, 0.42f, 0.5f, 2.4f, 0.1f);
        mesh.With(Snow, Finish.Snow).Box(0, 0.04f, 0, 0.44f, 0.2f, 2.3f, 0.09f, 2);
        mesh.With(Sky.Mix(Ice, 0.4f), new Finish(0.9f, 0.25f));
        for (var i = -1; i <= 1; i++)
            mesh.Rod(new(0, -0.35f, i * 0.7f), new(0, -0.95f - 0.3f * ((i + number) & 1), i * 0.7f), 0.14f, 4, 0.01f);
        using (mesh.At(0, 0, number < 4 ? 0.7f : -0.7f))
            mesh.Lathe(5, (0.2f, 0), (0.24f, 0.35f), (0.16f, 0.9f), (0, 1.25f));
    }

    /// <summary>It stands on the origin; turned by 90 degrees about z it lies.</summary>
    public static void AddTree(SolidMesh mesh)
    {
        mesh.Append(Pines.Near(), 1.15f);
        mesh.With(WoodDark).Lathe(7, (0.42f, -0.2f), (0.3f, 0.35f), (0.26f, 0.9f));
        SnowField.AddHeap(mesh, 0, 0, 0, 0.8f, 0.25f, 3, 8);
    }
}

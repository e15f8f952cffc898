using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Party;

/// <summary>A snowman plays the records. It is warm in here: one drop after the other comes to his brow.</summary>
static class PartyStage
{
    const float High = 0.30f, SnowmanSize = 0.42f, HeadY = 2.08f, HeadRadius = 0.40f;

    public static void Build(Place place, float back)
    {
        var mesh = place.Add("Stage").Mesh;
        mesh.With(Violet.Shade(0.2f), Finish.Satin).Box(0, 0, back + 0.65f, 4.6f, High, 1.15f, 0.06f, 6);
        mesh.With(Pink, new Finish(0.4f, 0.8f)).Box(0, High - 0.06f, back + 1.225f, 4.5f, 0.04f, 0.03f, 0.015f);
        AddDesk(mesh, back + 0.86f);
        foreach (var side in new[] { -1f, 1f })
            AddSpeaker(mesh, side * 1.55f, back + 0.65f);
        AddSnowman(place, back + 0.42f);
    }

    static void AddDesk(SolidMesh mesh, float z)
    {
        mesh.With(White, Finish.Satin).Box(0, High, z, 1.3f, 0.55f, 0.42f, 0.06f);
        mesh.With(Pink, new Finish(0.3f, 0.6f)).Box(0, High + 0.22f, z + 0.205f, 1.1f, 0.10f, 0.02f, 0.01f);
        foreach (var side in new[] { -0.38f, 0.38f })
            using (mesh.At(side, 0, z))
                mesh.With(Plum, Finish.Shiny)
                    .Lathe(24, (0, High + 0.55f), (0.17f, High + 0.55f), (0.17f, High + 0.58f), (0, High + 0.58f));
    }

    static void AddSpeaker(SolidMesh mesh, float x, float z)
    {
        mesh.With(Plum.Tint(0.12f), Finish.Satin).Box(x, High, z, 0.72f, 1.35f, 0.55f, 0.06f);
        foreach (var (y, radius, colour) in new[] { (0.66f, 0.25f, Rose), (1.25f, 0.17f, Sky) })
            using (mesh.Tilted(x, y, z + 0.28f, 90))
                mesh.With(colour, new Finish(0.5f, 0.55f))
                    .Lathe(36, (radius, 0), (radius + 0.02f, 0.02f), (radius - 0.03f, 0.04f));
    }

    static void AddSnowman(Place place, float z)
    {
        place.Add("Snowman", 0, High, z, scale: SnowmanSize).Mesh.Append(Snowman.Make());
        var phones = place.Add("Headphones", 0, High + HeadY * SnowmanSize, z, scale: SnowmanSize).Mesh.With(Rose, Finish.Shiny);
        phones.Tube([.. Enumerable.Range(0, 13).Select(i => Bow(i / 12f))], 0.045f, 8);
        foreach (var side in new[] { -1, 1 })
            using (phones.Tilted(side * (HeadRadius + 0.03f), 0, 0, 0, 90))
                phones.Lathe(16, (0, -0.07f), (0.15f, -0.06f), (0.17f, 0), (0.15f, 0.06f), (0, 0.07f));
        for (var i = 0; i < 4; i++)
        {
            var x = (i - 1.5f) * 0.15f;
            place.Add($"Drop{i + 1}", x * SnowmanSize, High + (HeadY + 0.13f) * SnowmanSize, z + 0.40f * SnowmanSize,
                scale: SnowmanSize).Mesh
                .With(Sky.Tint(0.3f), new Finish(1, 0.4f))
                .Lathe(10, (0, -0.06f), (0.04f, -0.045f), (0.05f, -0.01f), (0.03f, 0.05f), (0, 0.10f));
        }
    }

    static Vector3 Bow(float t)
    {
        var (sin, cos) = MathF.SinCos(t * MathF.PI);
        return new((HeadRadius + 0.05f) * cos, (HeadRadius + 0.26f) * sin, 0);
    }
}

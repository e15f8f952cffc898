using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Run;

/// <summary>What drives and flies on the run. All look towards -z, as the course runs.</summary>
static class Vehicles
{
    /// <summary>A snowmobile for a girl of 1.25: 1.9 long, the seat 0.5 high. Its belt is a thing of its own.</summary>
    public static Place MakeSnowmobile(Album album)
    {
        var place = new Place("Run/Snowmobile", album) { Middle = new(0, 0.4f, 0), Reach = 1.4f };
        var body = place.Add("Body").Mesh;
        body.With(Rose, Finish.Shiny).Surface(14, 12, (u, v) => Hull(u * MathF.Tau, v), wrap: true);
        body.With(White, Finish.Shiny).Box(0, 0.30f, -0.55f, 0.60f, 0.05f, 0.72f, 0.02f);
        body.With(Violet, Finish.Satin).Box(0, 0.42f, 0.36f, 0.36f, 0.13f, 0.92f, 0.06f, 1);
        body.With(Ice, new Finish(0.9f, 0.25f)).Surface(6, 3, (u, v) => new Vector3((u - 0.5f) * 0.5f, 0.56f + 0.28f * v, -0.46f + 0.12f * v - 0.18f * MathF.Pow(2 * u - 1, 2) * -1), facing: new(0, 0.2f, 1));
        body.With(Plum, Finish.Satin).Tube([new(-0.32f, 0.72f, -0.16f), new(-0.1f, 0.70f, -0.26f), new(0.1f, 0.70f, -0.26f), new(0.32f, 0.72f, -0.16f)], 0.028f, 6);
        foreach (var side in new[] { -1f, 1f })
        {
            body.With(Yellow, Finish.Shiny).Tube([new(side * 0.36f, 0.05f, -0.1f), new(side * 0.36f, 0.04f, -0.85f), new(side * 0.36f, 0.12f, -1.08f), new(side * 0.36f, 0.26f, -1.16f)], 0.05f, 6);
            body.With(Plum).Rod(new(side * 0.36f, 0.06f, -0.5f), new(side * 0.2f, 0.32f, -0.5f), 0.035f, 5);
            body.With(Lamplight, Finish.Lit).Ball(side * 0.14f, 0.42f, -0.98f, 0.075f, 1, 8);
        }
        AddBelt(place.Add("target").Mesh);
        return place;
    }

    static Vector3 Hull(float angle, float v)
    {
        var along = -1.08f + 1.95f * v;
        var end = MathF.Pow(MathF.Sin(MathF.PI * Math.Clamp(v, 0.001f, 0.999f)), 0.4f);
        var high = 0.17f + 0.08f * MathF.Exp(-MathF.Pow((v - 0.3f) * 5, 2));
        var (sin, cos) = MathF.SinCos(angle);
        return new Vector3(0.3f * end * sin, 0.34f + high * end * cos, along);
    }

    /// <summary>Ribs all around; the picture's row runs along the belt, so that the game can make it turn.</summary>
    static void AddBelt(SolidMesh mesh)
    {
        for (var i = 0; i < 18; i++)
        {
            var p = Loop(i / 18f);
            var next = Loop((i + 0.02f) / 18f) - p;
            using (mesh.Tilted(0, p.Y, p.Z, MathF.Atan2(-next.Y, next.Z) * 180 / MathF.PI))
                mesh.With(i % 2 == 0 ? Plum.Tint(0.15f) : Plum).Box(0, -0.025f, 0, 0.32f, 0.05f, 0.115f, 0.015f);
        }

        static Vector3 Loop(float t)
        {
            var (sin, cos) = MathF.SinCos(t * MathF.Tau);
            return new Vector3(0, 0.145f + 0.115f * MathF.Sign(sin) * MathF.Pow(Math.Abs(sin), 0.5f), 0.35f + 0.58f * cos);
        }
    }

    /// <summary>Two bottles with fins on straps; the origin lies between her shoulders, the pack behind it.</summary>
    public static Place MakeRocketPack(Album album)
    {
        var place = new Place("Run/RocketPack", album) { Middle = new(0, 0, 0.1f), Reach = 0.6f };
        var mesh = place.Add("Pack").Mesh;
        foreach (var side in new[] { -1f, 1f })
            using (mesh.At(side * 0.1f, -0.06f, 0.13f))
            {
                mesh.With(White, Finish.Shiny).Lathe(12, (0.05f, -0.20f), (0.085f, -0.16f), (0.088f, 0.1f));
                mesh.With(Rose, Finish.Shiny).Lathe(12, (0.09f, 0.09f), (0.085f, 0.14f), (0.045f, 0.21f), (0, 0.24f));
                mesh.With(Plum, Finish.Satin).Lathe(10, (0.04f, -0.19f), (0.065f, -0.25f), (0.05f, -0.25f));
                mesh.With(Yellow, Finish.Shiny).Lathe(12, (0.09f, -0.06f), (0.095f, -0.05f), (0.095f, -0.02f), (0.09f, -0.01f));
                mesh.With(Rose, Finish.Shiny).Extrude([new(side * 0.07f, -0.02f), new(side * 0.19f, -0.19f), new(side * 0.17f, -0.25f), new(side * 0.05f, -0.15f)], 0.025f, 0.006f);
            }
        mesh.With(Violet, Finish.Satin).Box(0, -0.17f, 0.07f, 0.2f, 0.24f, 0.06f, 0.02f);
        foreach (var side in new[] { -1, 1 })
            place.Mark(side < 0 ? "Flame1" : "Flame2", side * 0.1f, -0.32f, 0.13f);
        return place;
    }

    /// <summary>A friendly orange plough, one lane wide, with a lamp on its roof; the whole of it can sink or drive away.</summary>
    public static Place MakeSnowPlough(Album album)
    {
        var place = new Place("Run/SnowPlough", album) { Middle = new(0, 1.2f, 0), Reach = 3 };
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
        mesh.With(Yellow, Finish.Satin).Surface(8, 5, (u, v) => new Vector3((u - 0.5f) * 2.7f, 0.05f + 1.0f * v, 2.05f - 0.35f * MathF.Sin(v * MathF.PI)), facing: Vector3.UnitZ);
        mesh.Surface(8, 5, (u, v) => new Vector3((u - 0.5f) * 2.7f, 0.05f + 1.0f * v, 1.98f - 0.35f * MathF.Sin(v * MathF.PI)), facing: -Vector3.UnitZ);
        mesh.With(Snow, Finish.Snow).Surface(8, 3, (u, v) => new Vector3((u - 0.5f) * 2.9f, 0.55f * MathF.Sin(v * MathF.PI) * (0.8f + 0.3f * Noise.At(u * 5, 3)), 2.0f + v * 0.9f), facing: new(0, 1, 1));
        return place;
    }
}

using SkiaSharp;
using SnowTown.Art.Places.Indoors;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Photos;

/// <summary>
/// The photo studio: paper hangs from a roll and runs out on the floor, a plain one and one that the game prints a cover on. Each
/// soft box has a lit side of its own, so that the game can switch it on.
/// </summary>
static class PhotosPlace
{
    const float PaperWidth = 1.38f, PaperHeight = 1.76f, PaperZ = -0.62f, Bend = 0.12f, Run = 1.9f;
    const float OnFloor = 0.03f;   // share of the picture that goes on down there

    static readonly RoomShell Shell = new(7.4f, 3.4f, -2, 4.2f)
    {
        Panels = Lilac,
        Paper = canvas => WallPaper.Paint(canvas, Lilac.Mix(Violet, 0.22f).Tint(0.14f), Lilac.Mix(Violet, 0.22f).Tint(0.08f),
        White.Fade(0.3f), WallPaper.Star, 0.7f),
        Floor = canvas => FloorPainter.Planks(canvas, Lilac.Mix(WoodLight, 0.35f).Tint(0.3f)),
    };

    public static void Write(PackWriter pack)
    {
        var place = new Place("Places/CoverShoot") { Middle = new(0, 1.2f, 0), Reach = 5 };
        Shell.Build(place);
        Shell.AddFrontWall(place, Lilac.Tint(0.5f));
        AddRoll(place.Add("Roll", 0, PaperHeight, PaperZ).Mesh);
        AddPaper(place.Add("Plain", 0, PaperHeight, PaperZ).Mesh.With(Lilac.Tint(0.42f), new Finish(0.1f, 0.06f)), 0);
        AddPaper(place.Add("Cover", 0, PaperHeight, PaperZ, material: Album.Ground).Mesh.With(White,
            new Finish(0.1f, 0.1f, 0, 1)), 0.006f);
        AddSoftBox(place, "Left", -1.45f, -0.15f, 34);
        AddSoftBox(place, "Right", 1.47f, -0.25f, -34);
        AddSoftBox(place, "FarRight", 2.75f, 0.1f, -52);
        AddCostumes(place.Add("Costumes", -2.65f, 0, -1.2f, 18).Mesh);
        Plant.Add(place.Add("Plant").Mesh, 2.35f, -1.5f, 1.05f, Rose.Tint(0.2f), 12);
        place.Mark("Girl", 0, 0, 0);
        place.Write(pack);
        place.Album.Write(pack);
    }

    /// <summary>Hangs from its origin, so that it can be rolled down; its picture ends on the floor before her.</summary>
    static void AddPaper(SolidMesh mesh, float before)
    {
        const float hangs = PaperHeight - Bend, bends = Bend * MathF.PI / 2;
        const float all = hangs + bends + Run;
        var first = mesh.Vertices.Count;
        mesh.Surface(12, 48, (u, v) =>
        {
            var (x, way) = ((u - 0.5f) * PaperWidth, v * all);
            if (way < hangs)
                return new Vector3(x, -way, before);
            var (sin, cos) = MathF.SinCos(Math.Min(1, (way - hangs) / bends) * MathF.PI / 2);
            return new Vector3(x, -hangs - Bend * sin + 0.008f + before,
                before + Bend * (1 - cos) + Math.Max(0, way - hangs - bends));
        }, facing: new(0, 0.6f, 0.8f), withUv: true);
        mesh.MapUv(first, at =>
        {
            var way = at.Uv.Y * all;
            return new(at.Uv.X, way < hangs
                ? way / hangs * (1 - OnFloor)
                : 1 - OnFloor + OnFloor * 0.9f * (way - hangs) / (all - hangs));
        });
    }

    static void AddRoll(SolidMesh mesh)
    {
        mesh.With(Mist.Tint(0.3f), Finish.Satin).Rod(new(-0.84f, 0.01f, -0.03f), new(0.84f, 0.01f, -0.03f), 0.045f, 14);
        mesh.With(Violet.Tint(0.25f), Finish.Satin);
        foreach (var side in new[] { -0.80f, 0.80f })
        {
            mesh.Rod(new(side, -PaperHeight, -0.08f), new(side, 0.12f, -0.08f), 0.019f, 10);
            mesh.Ball(side, 0.13f, -0.08f, 0.03f, 1, 10);
            foreach (var foot in new[] { -1, 1 })
                mesh.Rod(new(side, 0.2f - PaperHeight, -0.08f), new(side + foot * 0.17f, 0.01f - PaperHeight, -0.02f), 0.013f, 8);
        }
    }

    static void AddSoftBox(Place place, string name, float x, float z, float turn)
    {
        const float height = 1.66f, tilt = 14;
        var mesh = place.Add($"Stand{name}", x, 0, z, turn).Mesh;
        mesh.With(Plum.Tint(0.25f), Finish.Satin).Rod(new(0, 0.02f, 0), new(0, 1.52f, 0), 0.018f, 10);
        foreach (var angle in new[] { 0f, 2.1f, 4.2f })
            mesh.Rod(new(0, 0.30f, 0), new(0.27f * MathF.Sin(angle), 0.01f, 0.27f * MathF.Cos(angle)), 0.013f, 8);
        using (mesh.Tilted(0, height, 0, tilt))
        {
            mesh.With(Plum.Tint(0.14f), Finish.Satin).Box(0, -0.35f, 0, 0.64f, 0.70f, 0.16f, 0.05f);
            mesh.With(Mist.Shade(0.12f)).Box(0, -0.30f, 0.07f, 0.55f, 0.60f, 0.03f, 0.018f);
        }
        var lit = place.Add($"Lamp{name}", x, 0, z, turn);
        using (lit.Mesh.Tilted(0, height, 0, tilt))
        {
            lit.Mesh.With(White, new Finish(0, 1)).Box(0, -0.30f, 0.078f, 0.55f, 0.60f, 0.03f, 0.018f);
            lit.Glow(0, 0, 0.2f, 0.62f, Lamplight.Tint(0.5f), 0.4f);
        }
    }

    /// <summary>What she could have worn; only wide windows show it.</summary>
    static void AddCostumes(SolidMesh mesh)
    {
        mesh.With(Yellow, Finish.Shiny).Rod(new(-0.65f, 1.45f, 0), new(0.65f, 1.45f, 0), 0.018f, 10);
        foreach (var side in new[] { -0.65f, 0.65f })
            mesh.Rod(new(side, 0.03f, 0), new(side, 1.45f, 0), 0.018f, 10);
        (SKColor Color, SKColor Trim, bool IsDress)[] clothes =
            [(Rose, White, false), (Mint, Yellow, true), (Violet, Pink, true), (Sky, White, false), (Yellow, Coral, true)];
        for (var i = 0; i < clothes.Length; i++)
            using (mesh.At(-0.48f + 0.24f * i, 1.42f, 0, 62))
                if (clothes[i].IsDress)
                    HungClothes.AddDress(mesh, clothes[i].Color, clothes[i].Trim);
                else
                    HungClothes.AddCoat(mesh, clothes[i].Color, clothes[i].Trim);
    }
}

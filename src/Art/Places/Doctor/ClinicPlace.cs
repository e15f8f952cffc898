using SnowTown.Art.ClinicTools;
using SnowTown.Art.Places.Indoors;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Present;
using SnowTown.Art.Places.Props;
using SnowTown.Look.Icons;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Doctor;

/// <summary>
/// A sunny room where nothing is sharp: a bed with a blue cover by the window. The bear who came along moves by himself.
/// </summary>
static class ClinicPlace
{
    const string Heart = "M0 8 C-9 1 -9 -8 -4 -8 C-1 -8 0 -5 0 -4 C0 -5 1 -8 4 -8 C9 -8 9 1 0 8 Z";
    const float Neck = 0.56f;   // of the bear

    static readonly RoomShell Shell = new(7.4f, 3, -1.5f, 3.8f)
    {
        Panels = Ice.Tint(0.5f),
        Paper = canvas => WallPaper.Paint(canvas, Ice.Tint(0.50f), Ice.Tint(0.38f), White.Fade(0.9f), Heart, 1.1f),
        Floor = canvas => FloorPainter.Planks(canvas, Mint.Tint(0.55f)),
    };

    public static void Write(PackWriter pack)
    {
        var place = new Place("Places/Clinic") { Middle = new(0, 1, 0.2f), Reach = 4 };
        Shell.Build(place);
        RoomWindow.Build(place, -1.25f, 1.62f, Shell.Back, Yellow.Tint(0.35f));
        AddBed(place.Add("Bed").Mesh);
        AddNightTable(place.Add("NightTable", 1.42f, 0, -0.72f).Mesh);
        AddPicture(place);
        Plant.Add(place.Add("Plant").Mesh, 2.2f, -0.85f, 1.15f, Coral.Tint(0.2f), 14);
        place.Write(pack);
        foreach (var thing in Things(place.Album))
            thing.Write(pack);
        place.Album.Write(pack);
    }

    static IEnumerable<Place> Things(Album album)
    {
        var bear = new Place("Clinic/Bear", album) { Middle = new(0, 0.5f, 0), Reach = 1.2f };
        Toys.BearBody(bear.Add("Body").Mesh, fine: 2);
        var head = bear.Add("Head", 0, Neck).Mesh;
        using (head.At(0, -Neck, 0))
            Toys.BearHead(head, fine: 2);
        // as copies, since these know no shade of his body: he raises them
        var arm = Toys.Arm(Toys.All[2].Arms.Shade(0.08f), fine: 2);
        foreach (var (name, side) in new[] { ("LeftArm", -1), ("RightArm", 1) })
            bear.AddCopies(name, arm, side * Toys.Shoulder.X, Toys.Shoulder.Y, 0.03f).Put(0, 0, 0);
        yield return bear;

        yield return Single("Clinic/IceBag", 0.3f, Tools.IceBag);
        yield return Single("Clinic/CableCar", 0.2f, AddCableCar);
        yield return Single("Clinic/Plaster", 0.1f, Marks.AddPlaster);
        yield return Single("Clinic/Scrape", 0.1f, mesh => Marks.AddScrape(mesh, lines: 3));
        yield return Single("Clinic/Scratch", 0.1f, mesh => Marks.AddScrape(mesh, lines: 1));
        yield return Bones.Of(album);

        Place Single(string name, float reach, Action<SolidMesh> build)
        {
            var place = new Place(name, album) { Reach = reach };
            build(place.Add("Body").Mesh);
            return place;
        }
    }

    static void AddBed(SolidMesh bed)
    {
        bed.With(White, Finish.Satin).Box(0, 0.10f, -0.28f, 1.95f, 0.16f, 0.78f, 0.06f);
        bed.With(Cream).Box(0, 0.22f, -0.28f, 1.90f, 0.17f, 0.74f, 0.08f, 3);
        bed.With(Sky.Tint(0.35f)).Box(0.33f, 0.235f, -0.27f, 1.20f, 0.17f, 0.79f, 0.08f, 3);
        bed.With(White).Box(-0.26f, 0.238f, -0.27f, 0.12f, 0.17f, 0.795f, 0.08f, 3);   // the cover is turned back
        bed.With(White, Finish.Satin).Box(0, 0.2f, -0.70f, 2.0f, 0.70f, 0.08f, 0.04f, 3);
        bed.Box(0, 0.88f, -0.70f, 2.06f, 0.07f, 0.13f, 0.035f, 3);
        foreach (var side in new[] { -1, 1 })
            bed.With(Yellow, Finish.Shiny).Ball(side * 1.0f, 0.99f, -0.70f, 0.055f, 1, 16);
        AddPillow(bed);
    }

    /// <summary>It sleeps, with a white seam round it.</summary>
    static void AddPillow(SolidMesh bed)
    {
        const int stitches = 48;
        using var tilt = bed.Tilted(-0.56f, 0.55f, -0.50f, -14);
        bed.With(Pink.Tint(0.25f)).Surface(40, 20, On, wrap: true);
        bed.With(White);
        for (var i = 0; i < stitches; i++)
            bed.Rod(On((float)i / stitches, 0.5f), On((i + 1f) / stitches, 0.5f), 0.009f);
        ToyFace.Add(bed, 0, 0.01f, 0.092f, 0.26f, sleeps: true);

        static Vector3 On(float u, float v)
        {
            var ((sin, cos), (up, across)) = (MathF.SinCos(u * MathF.Tau), MathF.SinCos((v - 0.5f) * MathF.PI));
            return new Vector3(0.29f * Full(sin) * across, 0.18f * Full(cos) * across, 0.105f * up);
        }

        static float Full(float x) => MathF.Sign(x) * MathF.Pow(MathF.Abs(x), 0.5f);
    }

    /// <summary>For afterwards: lollipops in a jar, and an apple.</summary>
    static void AddNightTable(SolidMesh mesh)
    {
        mesh.With(White, Finish.Satin).Box(0, 0, 0, 0.64f, 0.60f, 0.46f, 0.05f);
        mesh.With(Mint.Tint(0.25f), Finish.Satin).Box(0, 0.33f, 0.225f, 0.50f, 0.19f, 0.03f, 0.014f);
        mesh.Box(0, 0.08f, 0.225f, 0.50f, 0.19f, 0.03f, 0.014f);
        foreach (var y in new[] { 0.425f, 0.175f })
            mesh.With(Yellow, Finish.Shiny).Ball(0, y, 0.255f, 0.026f, 1, 12);
        mesh.With(Sky.Tint(0.55f), Finish.Shiny)
            .Lathe(24, (0, 0.60f), (0.085f, 0.60f), (0.10f, 0.63f), (0.10f, 0.74f), (0.085f, 0.77f), (0.09f, 0.79f), (0, 0.79f));
        foreach (var (x, lean, color) in new[] { (-0.04f, 16f, Rose), (0.01f, -2f, Yellow), (0.05f, -20f, Mint),
            (0.02f, 8f, Violet) })
            using (mesh.Tilted(x, 0.76f, 0.01f, lean / 2, lean))
            {
                mesh.With(White).Rod(Vector3.Zero, new(0, 0.20f, 0), 0.006f);
                mesh.With(color, Finish.Shiny).Ball(0, 0.24f, 0, 0.045f, 1, 16);
            }
        mesh.With(Red.Tint(0.1f), Finish.Shiny).Ball(-0.2f, 0.655f, 0.05f, 0.062f, 0.92f, 20);
        mesh.With(Wood).Rod(new(-0.2f, 0.70f, 0.05f), new(-0.19f, 0.74f, 0.05f), 0.005f);
    }

    /// <summary>Far away, behind the window; it hangs from its origin.</summary>
    static void AddCableCar(SolidMesh mesh)
    {
        mesh.With(Plum).Rod(Vector3.Zero, new(0, -0.05f, 0), 0.004f);
        mesh.With(Red, Finish.Shiny).Box(0, -0.125f, 0, 0.105f, 0.08f, 0.012f, 0.005f);
        foreach (var x in new[] { -0.033f, 0, 0.033f })
            mesh.With(Lamplight.Tint(0.4f), Finish.Lit).Box(x, -0.092f, 0.006f, 0.024f, 0.032f, 0.004f, 0.001f);
    }

    /// <summary>Somebody was here before, and it went well.</summary>
    static void AddPicture(Place place)
    {
        var drawn = place.Album.Atlas.Draw("heart", 200, 200, canvas =>
        {
            canvas.Clear(Cream);
            IconSet.Draw(canvas, "heart", 100, 104, 138);
            canvas.Translate(112, 92);
            canvas.RotateDegrees(-32);
            using var paint = new SkiaSharp.SKPaint { IsAntialias = true, Color = Yellow.Tint(0.45f) };
            canvas.DrawRoundRect(-40, -13, 80, 26, 13, 13, paint);
            paint.Color = Amber.Tint(0.25f);
            canvas.DrawRoundRect(-15, -13, 30, 26, 4, 4, paint);
        });
        var frame = place.Add("Picture", 0.92f, 1.50f, Shell.Back).Mesh;
        frame.With(Mint, Finish.Satin).Box(0, -0.20f, 0.03f, 0.40f, 0.40f, 0.04f, 0.018f);
        frame.Picture(drawn, 0, 0, 0.055f, 0.33f, 0.33f, 0.3f);
    }
}

using SkiaSharp;

namespace SnowTown.Art.Wardrobe;

/// <summary>
/// A garment in a second colour. It is sewn only once: white stays white, everything else turns on the colour wheel.
/// </summary>
/// <param name="Turn">Degrees.</param>
sealed record Dyed(Garment Garment, int Turn)
{
    const int LeastSaturation = 12;   // percent; below it something is white, grey or black

    const float SoftGreen = 0.6f;     // a green as strong as a pink would glare

    static readonly int[] Turns = [150, 215, 100];

    /// <summary>All but the plain ones, which everybody has.</summary>
    public static IEnumerable<Dyed> All => ((Garment[][])[Tops.All, Bottoms.All, Shoes.All]).SelectMany(AllOf);

    public static IEnumerable<Dyed> AllOf(Garment[] garments) =>
        garments.Skip(1).Select((garment, i) => new Dyed(garment, Turns[i % Turns.Length]));

    public string Id => Garment.Model + "_002";

    public static void Dye(PackWriter pack, Dyed dyed)
    {
        var sewn = FigureFamilies.Sewn(dyed.Garment).Open();
        foreach (var (path, type) in sewn.Entries)
        {
            var place = path.Replace(dyed.Garment.Model, dyed.Id);
            if (sewn.Read(path, type) is Mesh mesh)
            {
                mesh.Looks = Array.ConvertAll(mesh.Looks, look => Turned(look, dyed.Turn));
                pack.Add(place, mesh);
            }
            else
                pack.Add(place, new Model { Root = new(dyed.Id) { Children = { new(dyed.Garment.Model) { Mesh = place } } } });
        }
    }

    static FigureLook Turned(FigureLook look, float degrees) => look.Surface == Surface.Skin ? look : look with
    {
        Color = Turned(look.Color, degrees),
        Second = Turned(look.Second, degrees),
        Thread = Turned(look.Thread, degrees),
    };

    static Color Turned(Color color, float degrees)
    {
        new SKColor((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255))
            .ToHsv(out var hue, out var saturation, out var value);
        if (saturation < LeastSaturation)
            return color;
        hue = (hue + degrees) % 360;
        var turned = SKColor.FromHsv(hue, saturation * (hue is > 60 and < 170 ? SoftGreen : 1), value);
        return new(turned.Red / 255f, turned.Green / 255f, turned.Blue / 255f, color.A);
    }
}

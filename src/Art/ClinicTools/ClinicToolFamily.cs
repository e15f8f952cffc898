/*
 * Makes the clinic_tools pack: photographs of the models from Tools, and two red overlays for the
 * head. Make adds the photographs first, then each overlay as a texture with a material that
 * refers to it. Icon, Held and Layer each turn a shape into a named picture. Icon and Held share
 * Photograph and differ in size and name, while Layer keeps one fixed camera so that its pictures
 * can be laid over each other.
 */
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Making;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Props;
using SnowTown.Look;

namespace SnowTown.Art.ClinicTools;

/// <summary>Photographs of the tools, for the list and for the hand, and the red of a fever.</summary>
static class ClinicToolFamily
{
    const int IconSize = 160, HandSize = 320;
    const float FieldOfView = 12;

    static readonly SKColor Fever = SKColor.Parse("#F04E5A");

    public static Family Family =>
        new("clinic_tools", Make)
        {
            Sheets = folder =>
        ContactSheet.OfPack(folder, "clinic_tools", columns: 8, within: "clinic/")
        };

    static void Make(PackWriter pack)
    {
        foreach (var (name, picture) in Photographs())
            pack.Add(name, picture);
        // Spots are points of FaceChart in radians, where the eyes lie at (±0.405, -0.105) and the
        // mouth at (0, -0.605). So these three fall on both cheeks and the nose, and those of
        // head_red on the forehead.
        AddOverlay(pack, "face_red", [(0.52f, -0.42f, 0.36f), (-0.52f, -0.42f, 0.36f), (0, -0.32f, 0.20f)]);
        AddOverlay(pack, "head_red", [(0, 0.40f, 0.42f), (0.34f, 0.34f, 0.30f), (-0.34f, 0.34f, 0.30f)]);
    }

    /// <summary>White spots for the game to colour.</summary>
    static void AddOverlay(PackWriter pack, string name, (float X, float Y, float Radius)[] spots)
    {
        // ToUv is the layout of the skin layers, so the overlay lines up with them on the head.
        pack.Add($"Clinic/{name}", FacePainter.Draw(FaceChart.ToUv, FacePainter.LayerSize, p =>
        {
            foreach (var (x, y, radius) in spots)
                p.Spot(new(x, y), radius, Fever.WithAlpha(0x88));
        }));
        // The recipe finds its picture by name, so this path must be the one the texture was added
        // under.
        pack.Add(name, new MaterialRecipe("Fever", $"Clinic/{name}"));
    }

    static List<(string Name, Texture Picture)> Photographs() => Darkroom.Use<List<(string, Texture)>>(() =>
    [
        Icon("injector", -45, m => Tools.Syringe(m, isFull: true, sleeps: false)), Icon("thermometer", 45, m => Tools.Thermometer(m, sleeps: false)),
        Icon("stethoscope", 35, m => Tools.Stethoscope(m, sleeps: false)), Icon("pill", -32, m => Tools.Pill(m, sleeps: false)),
        Icon("spray", 0, m => Tools.Spray(m, sleeps: false)), Icon("cotton", 45, m => Tools.Cotton(m, SKColors.White, sleeps: false)),
        Icon("icebag", 8, m => Tools.IceBag(m, sleeps: false)), Icon("xray", -12, Tools.XRay),

        // Layers of one thing are seen from one place.
        Layer("syringe_pusher", Tools.Pusher), Layer("syringe_barrel", Tools.Barrel), Layer("syringe_liquid", Tools.Liquid),
        Layer("syringe_none", m => Tools.Syringe(m, isFull: false, sleeps: false)), Layer("syringe_face", m => ToyFace.Add(m, 0, 0.35f, 0.10f, 0.13f, sleeps: true)),
        Layer("thermometer_tube", Tools.Tube), Layer("thermometer_column", Tools.Column), Layer("thermometer_bulb", m => Tools.Bulb(m, sleeps: true)),
        Layer("ico_termomete", m => Tools.Thermometer(m, sleeps: false)),

        Held("stethoscope", 0, m => Tools.Stethoscope(m, sleeps: true)), Held("pill", -32, m => Tools.Pill(m, sleeps: false)),
        Held("spray", 0, m => Tools.Spray(m, sleeps: true)), Held("cotton_swab", 42, m => Tools.Cotton(m, SKColors.White, sleeps: true)),
        Held("cotton_swab_1", 42, m => Tools.Cotton(m, Palette.Pink.Tint(0.55f), sleeps: true)), Held("icebag", 8, m => Tools.IceBag(m, sleeps: false)),
        Held("frame", 0, Tools.Frame), Held("monitor", 0, Tools.Monitor),
    ]);

    static (string, Texture) Icon(string name, float lean, Action<SolidMesh> shape) =>
        ($"clinic/icon_{name}", Photograph(shape, lean, IconSize));
    /// <summary>
    /// Shares the bare "clinic/" prefix with Layer, so the names given to these two must differ; an
    /// icon may reuse a name because of its "icon_".
    /// </summary>
    static (string, Texture) Held(string name, float lean, Action<SolidMesh> shape) =>
        ($"clinic/{name}", Photograph(shape, lean, HandSize));

    static Texture Photograph(Action<SolidMesh> shape, float lean, int size)
    {
        using var studio = new Studio();
        // The tool itself is turned about the viewing axis, so the camera stays the same for any
        // lean.
        studio.Add(SolidMesh.Of(shape).ToMesh()).Transform.LocalAngles = new(0, 0, lean);
        studio.LookFrom(new(0.12f, 0.14f, 1));
        return studio.Photograph(size, size);
    }

    /// <summary>Half as wide as high; from 0.08 below to 1.06 above the tool's tip.</summary>
    static (string, Texture) Layer(string name, Action<SolidMesh> shape)
    {
        const float low = -0.08f, high = 1.06f;
        using var studio = new Studio();
        studio.Add(SolidMesh.Of(shape).ToMesh());
        // Half the visible height over the tangent of half the angle: 0.57 / tan 6° is about 5.42.
        // At that distance the plane z = 0 fills the picture from low to high, whatever the shape,
        // so a part keeps its place when photographed alone.
        var away = (high - low) / 2 / MathF.Tan(float.DegreesToRadians(FieldOfView) / 2);
        studio.Look(new(0, (low + high) / 2, away), new(0, (low + high) / 2, 0), FieldOfView);
        return ($"clinic/{name}", studio.Photograph(HandSize, 2 * HandSize));
    }
}

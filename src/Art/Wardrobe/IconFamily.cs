using System.IO;
using SnowTown.Art.Making;
using SnowTown.Art.Wardrobe.Sheets;

namespace SnowTown.Art.Wardrobe;

/// <summary>Photographs of everything in the wardrobe, on a see-through ground, for the shops' lists.</summary>
static class IconFamily
{
    const int Size = 224;

    public static readonly Family Family = new("icons", ["Art/Figures", "Art/Geometry", "Art/Wardrobe"], Make) { Sheets = DrawSheet };

    /// <summary>Where the camera stands, by kind of thing: shoes and hats look best a little from above and from the side.</summary>
    static readonly Dictionary<string, Vector3> Views = new()
    {
        ["shoes"] = new(0.75f, 0.42f, 1),
        ["hat"] = new(0.40f, 0.20f, 1),
        ["helmet"] = new(0.45f, 0.20f, 1),
        ["hair"] = new(0.45f, 0.08f, 1),
        ["earmuffs"] = new(0.95f, 0.16f, 1),
    };

    static readonly Vector3 FromTheFront = new(0.22f, 0.06f, 1);

    static void Make(PackWriter pack)
    {
        foreach (var (id, icon) in Photographs(new Shelf(pack)))
            pack.Add(Shelf.IconOf(id), icon);
    }

    static void DrawSheet(string folder) =>
        ContactSheet.Save(Path.Combine(folder, "wardrobe.png"), 10, Photographs(new Shelf(new PackWriter())));

    /// <summary>Sewn by all cores, photographed one after the other.</summary>
    static List<(string Id, Texture Icon)> Photographs(Shelf shelf)
    {
        (string Id, Func<Mesh> Make)[] things =
        [
            .. Garment.All.Select(garment => (garment.Id, (Func<Mesh>)(() => shelf.PictureOf(garment)))),
            .. Hairdos.All.Select(hairdo => (hairdo.Id, (Func<Mesh>)(() => shelf.MeshOf(hairdo)))),
        ];
        var made = things.AsParallel().AsOrdered().Select(thing => (thing.Id, Mesh: thing.Make())).ToArray();
        return Darkroom.Use<List<(string, Texture)>>(() =>
        [
            .. made.Select(thing => (thing.Id, Photograph(shelf, thing.Id, thing.Mesh))),
            .. SkiGear.Designs.Select((design, i) => (SkiGear.IdOf("skis", i), PhotographPair(shelf.Gear.Ski(design)))),
            .. SkiGear.Designs.Select((design, i) => (SkiGear.IdOf("ski_poles", i), PhotographPair(shelf.Gear.Pole(design, 1)))),
        ]);
    }

    static Texture Photograph(Shelf shelf, string id, Mesh mesh)
    {
        using var studio = new Studio();
        var doll = studio.Add(shelf.Skeleton);
        var areGloves = id.StartsWith("gloves");
        LowerArms(doll.Transform, together: areGloves);
        if (areGloves)
            doll.Transform.LocalAngles = new(0, 0, 180); // fingers up
        doll.Child(id).Add<SkinnedRenderer>(renderer =>
        {
            renderer.Mesh = mesh;
            renderer.Bind(doll.Transform);
        });
        studio.LookFrom(Views.GetValueOrDefault(id.Split('_')[0], FromTheFront));
        return studio.Photograph(Size, Size);
    }

    /// <summary>Skis or poles, upright and crossed.</summary>
    static Texture PhotographPair(Mesh half)
    {
        const float lean = 0.30f;
        var upright = Quaternion.CreateFromYawPitchRoll(MathF.PI, -MathF.PI / 2, 0);
        using var studio = new Studio();
        foreach (var side in new[] { 1, -1 })
        {
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, side * lean) * upright;
            var thing = studio.Add(half).Transform;
            thing.LocalRotation = turn;
            thing.LocalPosition = new Vector3(0, 0, side * 0.02f) - Vector3.Transform(half.Bounds.Center, turn);
        }
        studio.Look(new(0.6f, 0.2f, 6), default, 2 * float.RadiansToDegrees(MathF.Atan(half.Bounds.Size.Z * 0.51f / 6)));
        return studio.Photograph(Size, Size);
    }

    /// <summary>Sleeves hang down like on a hanger. The helper bone at the shoulder takes half of the turn.</summary>
    /// <param name="together">Both hands side by side, for gloves.</param>
    static void LowerArms(Transform doll, bool together)
    {
        const float degrees = 34, shoulder = 0.105f;
        foreach (var (side, way) in new[] { ("L", 1), ("R", -1) })
        {
            var arm = doll.Find($"Bip001 {side} UpperArm")!;
            arm.LocalAngles = new(0, 0, way * (together ? 53 : degrees));
            doll.Find($"Half {side} UpperArm")!.LocalAngles = new(0, 0, way * degrees / 2);
            if (together)
                arm.Position += new Vector3(way * (shoulder - 0.045f), 0, 0);
        }
    }
}

using SkiaSharp;
using SnowTown.Art.Figures;
using SnowTown.Art.Making;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Wardrobe.SkiSets;
using SnowTown.Look;

namespace SnowTown.Art.Wardrobe;

/// <summary>Photographs of one thing each, on a see-through ground.</summary>
static class Portrait
{
    const int Size = 224;

    /// <summary>
    /// Where the camera stands, by kind of thing: shoes and hats look best a little from above and from the side.
    /// </summary>
    static readonly Dictionary<string, Vector3> Views = new()
    {
        ["shoes"] = new(0.75f, 0.42f, 1),
        ["hat"] = new(0.40f, 0.20f, 1),
        ["helmet"] = new(0.45f, 0.20f, 1),
        ["hair"] = new(0.45f, 0.08f, 1),
        ["goggles"] = new(0.30f, 1, 1),   // they look up
        ["earmuffs"] = new(0.95f, 0.16f, 1),
    };

    static readonly Vector3 FromTheFront = new(0.22f, 0.06f, 1);

    public static void Take(PackWriter pack, Garment garment) =>
        Take(pack, garment.Id, WithoutLongParts(FigureFamilies.Sewn(garment).Read<Mesh>(Shelf.PathOf(garment))));

    public static void Take(PackWriter pack, Dyed dyed) =>
        Take(pack, dyed.Id, WithoutLongParts(Piece.Of(dyed, Dyed.Dye)
            .Read<Mesh>(Shelf.PathOf(Shelf.CategoryOf(dyed.Id), dyed.Id))));

    public static void Take(PackWriter pack, Hairdo hairdo) =>
        Take(pack, hairdo.Id, FigureFamilies.Cut(hairdo).Read<Mesh>(Shelf.PathOf("hair", hairdo.Model)));

    public static void TakePair(PackWriter pack, (int Index, SkiSet Set) pair)
    {
        pack.Add(Shelf.IconOf(SkiGear.IdOf("skis", pair.Index)), Skis(Shelf.Gear.Ski(), SkiPainter.Paint(pair.Set.Board)));
        pack.Add(Shelf.IconOf(SkiGear.IdOf("ski_poles", pair.Index)), Poles(Shelf.Gear.Pole(pair.Set, 1)));
    }

    /// <summary>They would fill the picture: tights that come with some clothes, and all but the beginning of a strap.</summary>
    static Mesh WithoutLongParts(Mesh mesh)
    {
        var beginning = mesh.Bounds.Max.Z * 0.62f;
        mesh.Indices = [.. mesh.Parts.Where(part => part.Name != "tights").SelectMany(part =>
            mesh.Indices[part.FirstIndex..(part.FirstIndex + part.IndexCount)].Chunk(3)
                .Where(corners => part.Name != "goggles strap" || corners.All(i => mesh.Figure[i].Place.Z > beginning))
                .SelectMany(corners => corners))];
        var places = mesh.Indices.Select(i => mesh.Figure[i].Place);
        mesh.Bounds = new(places.Aggregate(Vector3.Min), places.Aggregate(Vector3.Max));
        return mesh;
    }

    static void Take(PackWriter pack, string id, Mesh mesh)
    {
        using var studio = new Studio();
        var doll = studio.Add(Shelf.Skeleton);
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
        pack.Add(Shelf.IconOf(id), studio.Photograph(Size, Size));
    }

    /// <summary>Held up to the camera, tips first, and broader than they are, so that their picture is large.</summary>
    static Texture Skis(Mesh ski, Texture picture)
    {
        var painted = new Material(Shader.Find("Still")!);
        painted.Set("_MainTex", picture);
        return Pair(ski, new(0.30f, 0.52f, 0.80f), apart: 0.068f, cross: 0, new(0.13f, 0.155f, 1.15f), fieldOfView: 45,
            stout: new(1.6f, 1, 1), painted);
    }

    /// <summary>Crossed, the charms on their grips in front.</summary>
    static Texture Poles(Mesh pole) =>
        Pair(pole, new(0, 0.50f, 0.87f), apart: 0, cross: 0.24f, new(0, 0.087f, 0.52f), fieldOfView: 50,
        stout: new(1.35f, 1.35f, 1));

    /// <param name="ahead">Where their front ends point; +z is towards the camera.</param>
    /// <param name="apart">Metres from the middle of the pair.</param>
    /// <param name="cross">Radians.</param>
    /// <param name="eye">How far away the camera is, and on which point of the picture's plane its middle lies.</param>
    /// <param name="stout">How much thicker they are than in her hands.</param>
    static Texture Pair(
        Mesh half, Vector3 ahead, float apart, float cross, Vector3 eye, float fieldOfView, Vector3 stout,
            params ReadOnlySpan<Material> materials)
    {
        using var studio = new Studio();
        var (forward, right) = (Vector3.Normalize(ahead), Vector3.Normalize(Vector3.Cross(ahead, Vector3.UnitZ)));
        var up = Vector3.Cross(right, forward);
        foreach (var side in new[] { 1, -1 })
        {
            var turn = Turns.Look(forward, up) * Quaternion.CreateFromAxisAngle(Vector3.UnitY, side * cross);
            var thing = studio.Add(half, materials).Transform;
            (thing.LocalRotation, thing.LocalScale) = (turn, stout);
            thing.LocalPosition = right * (side * apart) + up * (side * 0.012f)
                - Vector3.Transform(half.Bounds.Center * stout, turn);
        }
        studio.Light.SunDirection = Vector3.Normalize(new(-0.2f, 0.4f, -1));   // they lean forward, away from the light above
        studio.Look(eye with { X = 0, Y = 0 }, eye with { Z = 0 }, fieldOfView);
        return Rimmed(studio.Photograph(Size, Size));
    }

    /// <summary>White things are seen on a white dish, too.</summary>
    static Texture Rimmed(Texture photo)
    {
        const float rim = 2.2f;
        using var plain = photo.ToBitmap();
        using var paint = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, 0, rim, rim, Palette.Plum) };
        return Pictures.DrawTexture(photo.Width, photo.Height, canvas =>
            canvas.DrawBitmap(plain, 0, 0, SKSamplingOptions.Default, paint));
    }

    /// <summary>Sleeves hang down like on a hanger. The helper bone at the shoulder takes half of the turn.</summary>
    /// <param name="together">Both hands side by side, for gloves.</param>
    static void LowerArms(Transform doll, bool together)
    {
        const float degrees = 34, shoulder = 0.105f;
        foreach (var (side, way) in Skeleton.NamedSides)
        {
            var arm = doll.Find($"Bip001 {side} UpperArm")!;
            arm.LocalAngles = new(0, 0, way * (together ? 53 : degrees));
            if (together)
                // their backs to the front
                arm.LocalRotation *= Quaternion.CreateFromAxisAngle(new(way * -0.8f, -0.6f, 0), way * MathF.PI / 2);
            doll.Find($"Half {side} UpperArm")!.LocalAngles = new(0, 0, way * degrees / 2);
            if (together)
                arm.Position += new Vector3(way * (shoulder - 0.045f), 0, 0);
        }
    }
}

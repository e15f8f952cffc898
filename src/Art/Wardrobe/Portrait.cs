namespace SnowTown.Art.Wardrobe;

/// <summary>Photographs of one thing each, on a see-through ground.</summary>
static class Portrait
{
    const int Size = 224;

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

    public static void Take(PackWriter pack, Garment garment) =>
        Take(pack, garment.Id, WithoutTights(FigureFamilies.Sewn(garment).Read<Mesh>(Shelf.PathOf(garment))));

    public static void Take(PackWriter pack, Hairdo hairdo) =>
        Take(pack, hairdo.Id, FigureFamilies.Cut(hairdo).Read<Mesh>(Shelf.PathOf("hair", hairdo.Model)));

    public static void TakePair(PackWriter pack, int index)
    {
        var design = SkiGear.Designs[index];
        pack.Add(Shelf.IconOf(SkiGear.IdOf("skis", index)), Crossed(Shelf.Gear.Ski(design)));
        pack.Add(Shelf.IconOf(SkiGear.IdOf("ski_poles", index)), Crossed(Shelf.Gear.Pole(design, 1)));
    }

    /// <summary>Those that come with some clothes would fill the picture.</summary>
    static Mesh WithoutTights(Mesh mesh)
    {
        mesh.Indices = [.. mesh.Parts.Where(part => part.Name != "tights")
            .SelectMany(part => mesh.Indices[part.FirstIndex..(part.FirstIndex + part.IndexCount)])];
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

    /// <summary>Skis or poles, upright and crossed.</summary>
    static Texture Crossed(Mesh half)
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

using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Tailoring;

/// <summary>
/// Clothes are shells of the body volume: the same blobs a little thicker, cut along hem, neckline and cuffs, with
/// folded edges. Colour borders (trims, soles, emblems) are cut the same way, so they are always razor-sharp.
/// </summary>
sealed partial class Tailor(BodyMaker body, HeadMaker head)
{
    const float Cell = 0.0125f;
    readonly BodyShape _s = body.Shape;
    readonly Skeleton _bones = body.Skeleton;

    Vector3 At(string bone) => _bones.At("Bip001 " + bone);

    public float Hip => _s.HipHeight;
    public float Waist => _s.HipHeight + _s.TorsoLength * 0.34f;
    public float Chest => _s.HipHeight + _s.TorsoLength * 0.66f;
    public float NeckBase => At("Neck").Y;
    float SleeveFull => _s.UpperArm + _s.Forearm;

    WorkMesh Shell(
        Field field, Field keep, float fold = 0.006f, float cell = Cell, float low = -0.01f, float high = 0, float wide = 0.43f,
        float deep = 0.24f) =>
        Finish(
            SurfaceNets
                .Build(field, new(-wide, low, -deep), new(wide, high > 0 ? high : NeckBase + 0.06f, deep), cell)
                .Keep(keep),
            field,
            fold);

    WorkMesh Finish(WorkMesh mesh, Field field, float fold, float error = 0.0024f)
    {
        var sleeves = mesh.Vertices.Exists(v => body.AlongArm(v.Position) > BodyMaker.Armhole);
        mesh = body.Bind(mesh, followsArms: sleeves).BakeLight(field, 0.045f);
        if (error > 0)
            mesh = mesh.Simplify(error, 0.056f);
        mesh.MeasureEdges();
        if (fold > 0)
            mesh.FoldEdges(fold);
        if (!sleeves)
            return mesh.Halves()
                .Each(v =>
                {
                    v.Uv = BodyMaker.TrunkUv(v.Position);
                    return v;
                });
        // Patterns run along the sleeves, so cloth is divided at the armhole like real cloth.
        var trunk = mesh.Keep(p => body.AlongArm(p) - BodyMaker.Armhole)
            .Halves()
            .Each(v =>
            {
                v.Uv = BodyMaker.TrunkUv(v.Position);
                return v;
            });
        return trunk.Append(
            mesh.Keep(p => BodyMaker.Armhole - body.AlongArm(p))
                .Each(v =>
                {
                    v.Uv = body.SleeveUv(v.Position);
                    return v;
                }));
    }

    /// <summary>Rigid add-on bound to one bone, or to the cloth below it.</summary>
    Part Solid(
        string name, Field field, Vector3 middle, Vector3 half, FigureLook material, float cell = 0.006f, string? bone = null)
    {
        var mesh = SurfaceNets.Build(field, middle - half, middle + half, cell);
        if (bone is null)
            body.Bind(mesh);
        else
            mesh.Each(v =>
            {
                v.BindTo(_bones["Bip001 " + bone]);
                return v;
            });
        mesh.Each(v =>
        {
            v.Uv = new(v.Position.X, v.Position.Y);
            return v;
        });
        return new(name, mesh.BakeLight(field, 0.02f).Simplify(cell * 0.30f), material);
    }

    /// <summary>The point of the cloth that is seen at this place from the front.</summary>
    static Vector3 OnFront(Field cloth, float x, float y)
    {
        var z = 0.25f;
        for (var i = 0; i < 40; i++)
            z -= cloth(new(x, y, z)) * 0.9f;
        return new(x, y, z);
    }
}

using SnowTown.HairSalon.Tools;

namespace SnowTown.HairSalon.OnHair;

/// <summary>Rolls the locks on her back up round curlers, like window blinds.</summary>
public sealed class Rolls
{
    const float Above = 0.040f;                       // metres over the middle of a strand, where its curler stays
    const float Radius = 0.021f, Thicker = 0.004f;    // with each turn
    const float Narrow = 0.024f, Soft = 0.03f;        // half of what lies on a curler, and the way into it
    const float Outer = 0.012f;                       // thick: what lies deeper goes on hanging, or she would look shorn

    readonly SkinnedRenderer _hair;
    readonly Vector3[] _middles;

    /// <summary>She has her back to us and sits still.</summary>
    public Rolls(SkinnedRenderer hair, HairMap map, Vector3 head, HairOnPlane.Field[] strands)
    {
        _hair = hair;
        var mesh = hair.Mesh!;
        var now = Enumerable.Range(0, mesh.Figure.Length).Select(place => map[place]).ToArray();
        var locks = Locks(mesh).Select(all =>
            Array.FindAll(all, place => now[place].Z > head.Z && now[place].Y < strands[0].High + Above))
            .Where(low => low.Length > 0).ToArray();
        var looks = hair.Looks;
        var own = strands.Select((strand, i) =>
            OuterOf([.. locks.Where(low => IsOf(low.Average(place => now[place].X), i, strands))], now)).ToArray();
        _middles = [.. own.Zip(strands, (low, strand) => Middle(low, strand, now))];
        hair.Mesh = new()
        {
            Name = mesh.Name, Figure = mesh.Figure, Indices = mesh.Indices, Parts = mesh.Parts, Skin = mesh.Skin,
            Looks = mesh.Looks, Bounds = mesh.Bounds,
            Shapes = [.. own.Select((low, i) => Shape($"roll{i}", mesh, low, now, _middles[i]))],
        };
        hair.Looks = looks;
    }

    /// <summary>Where the curler stays in the end.</summary>
    public Vector3 this[int strand] => _middles[strand];

    /// <param name="share">0: it hangs down, 1: it is rolled up.</param>
    public void Roll(int strand, float share) => _hair.SetShape(strand, share * 100);

    static int[] OuterOf(int[][] locks, Vector3[] now)
    {
        var depths = Array.ConvertAll(locks, low => low.Average(place => now[place].Z));
        var outermost = depths.DefaultIfEmpty().Max();
        return [.. locks.Where((_, i) => depths[i] > outermost - Outer).SelectMany(low => low)];
    }

    /// <summary>What hangs beside the outer strands belongs to them.</summary>
    static bool IsOf(float x, int strand, HairOnPlane.Field[] strands) =>
        (strand == 0 || x > strands[strand].Left) && (strand == strands.Length - 1 || x <= strands[strand].Right);

    static Vector3 Middle(int[] low, HairOnPlane.Field strand, Vector3[] now)
    {
        var high = strand.Middle.Y + Above;
        var near = Array.FindAll(low, place => MathF.Abs(now[place].Y - high) < 0.03f);
        return new(low.Average(place => now[place].X), high, (near.Length > 0 ? near : low).Max(place => now[place].Z) - Radius);
    }

    static BlendShape Shape(string name, Mesh mesh, int[] low, Vector3[] now, Vector3 middle)
    {
        var moved = Array.FindAll(low, place => now[place].Y < middle.Y);
        var (places, normals) = (new Vector3[moved.Length], new Vector3[moved.Length]);
        for (var i = 0; i < moved.Length; i++)
        {
            var place = now[moved[i]];
            var hangs = middle.Y - place.Y;
            var turned = hangs / Radius;
            var radius = Radius + Thicker * turned / MathF.Tau;
            var (sin, cos) = MathF.SinCos(turned);
            var share = MathF.Min(hangs / Soft, 1);
            var aside = Math.Clamp((place.X - middle.X) * 0.6f, -Narrow, Narrow);
            var to = Vector3.Lerp(place, new(middle.X + aside, middle.Y - radius * sin, middle.Z + radius * cos), share);
            places[i] = Turned(to - place);
            var normal = PackedNormal.Unpack(mesh.Figure[moved[i]].Normal);
            normals[i] = share * (new Vector3(0, -sin, -cos) - normal);
        }
        return new(name, moved, places, normals);
    }

    /// <summary>She looks away from us.</summary>
    static Vector3 Turned(Vector3 way) => new(-way.X, way.Y, -way.Z);

    /// <summary>Places that hang together.</summary>
    static IEnumerable<int[]> Locks(Mesh mesh)
    {
        int[] first = [.. Enumerable.Range(0, mesh.Figure.Length)];
        int First(int place) => first[place] == place ? place : first[place] = First(first[place]);
        for (var i = 0; i < mesh.Indices.Length; i += 3)
            for (var corner = 1; corner < 3; corner++)
                first[First((int)mesh.Indices[i + corner])] = First((int)mesh.Indices[i]);
        return Enumerable.Range(0, first.Length).GroupBy(First).Select(all => all.ToArray());
    }
}

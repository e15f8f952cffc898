/*
 * Computes the points of one peel strip for a given progress and builds a closed mesh from them.
 * The constructor walks the rows from foot to top: Hug lays those up to the hinge on the banana;
 * beyond it, Follow carries a position and turn from row to row and Hang spreads the row's points
 * around them. AddTo then reads the stored points, colours the vertices and gives strip 0 the
 * stalk.
 */
using System.Runtime.InteropServices;
using SkiaSharp;
using SnowTown.Art.Places.Food.Basics;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Art.Places.Food.Banana.BananaForm;
using static SnowTown.Art.Places.Food.Basics.Kitchen;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Banana;

/// <summary>
/// A quarter of the peel. Below its hinge it hugs the banana; above it bends out, over and down. The hinge runs down as it is
/// peeled.
/// </summary>
sealed class PeelStrip
{
    public const int Count = 4;

    const int Rows = 48, Columns = 8;
    const int Around = 2 * Columns + 2;
    const float Deepest = 0.74f, Thick = 1.7f;

    static readonly SKColor Peel = new(0xFFFFDD3C), Ridge = new(0xFFF5BE28), Inside = new(0xFFFFF0C0), Speck = new(0xFF8C5A28);

    readonly int _number;
    readonly float _middle, _hinge, _progress;
    readonly Vector3[,,] _points = new Vector3[2, Rows + 1, Columns + 1];

    /// <summary>
    /// Strips are centred at 45, 135, 225 and 315 degrees; the hinge falls from 1 at progress 0 to
    /// 0.26 at progress 1.
    /// </summary>
    public PeelStrip(int number, float progress)
    {
        (_number, _progress, _middle, _hinge) = (number, progress, (45 + 90 * number) * MathF.PI / 180, 1 - Deepest * progress);
        var bent = new Bent(Spine(_hinge) + Across(_hinge, _middle).Out * Wide(_hinge), 0, _hinge);
        for (var row = 0; row <= Rows; row++)
        {
            var t = row / (float)Rows;
            if (t <= _hinge || progress <= 0.001f)
                Hug(row, t);
            else
                Hang(row, bent = Follow(bent, t));
        }
    }

    /// <summary>Where the free part has come to, how far it is turned over, and at which share of the height it was.</summary>
    readonly record struct Bent(Vector3 At, float Turn, float Share);

    void Hug(int row, float t)
    {
        for (var c = 0; c <= Columns; c++)
        {
            var across = AngleOf(c);
            var radius = Wide(t) * (1 + 0.05f * MathF.Pow(MathF.Abs(across) / 0.785f, 3));
            var outwards = Across(t, _middle + across).Out;
            (_points[0, row, c], _points[1, row, c]) = (Spine(t) + outwards * radius, Spine(t) + outwards * (radius - Thick));
        }
    }

    Bent Follow(Bent last, float t)
    {
        var far = (t - _hinge) * Tall;
        // The turn grows with the distance past the hinge and stops at 2.75 radians, about 158
        // degrees, so the peel hangs down without curling in. The divisor grows from 9.5 to 14.5,
        // which widens the bend, and the number in the sine makes the strips differ.
        var turn = MathF.Min(2.75f, far / (9.5f + 5 * _progress) + 0.12f * MathF.Sin(far * 0.12f + _number));
        var way = (turn + last.Turn) / 2;
        return new(last.At + (t - last.Share) * Tall
            * (Up(_hinge) * MathF.Cos(way) + Across(_hinge, _middle).Out * MathF.Sin(way)), turn, t);
    }

    /// <summary>The farther from the hinge, the flatter.</summary>
    void Hang(int row, Bent bent)
    {
        var (outwards, side) = Across(_hinge, _middle);
        // At turn 0 this points away from the banana; past 90 degrees the outside looks back
        // towards it.
        var normal = outwards * MathF.Cos(bent.Turn) - Up(_hinge) * MathF.Sin(bent.Turn);
        var flat = MathF.Min(1, (bent.Share - _hinge) * Tall / 22);
        var wide = MathF.Max(Wide(bent.Share), 2.2f);
        for (var c = 0; c <= Columns; c++)
        {
            var across = AngleOf(c);
            var outside = bent.At + side * wide * MathF.Sin(across) * (1 + 0.08f * flat) - normal
                * (wide * (1 - MathF.Cos(across)) * (1 - 0.55f * flat));
            (_points[0, row, c], _points[1, row, c]) = (outside, outside - normal * Thick);
        }
    }

    /// <summary>
    /// Stops at 0.985 of 45 degrees on either side, which leaves a gap of 1.35 degrees between
    /// neighbours.
    /// </summary>
    static float AngleOf(int column) => (column / (float)Columns * 2 - 1) * 0.985f * MathF.PI / 4;

    /// <summary>Outside, inside and both edges in one closed skin.</summary>
    public void AddTo(SolidMesh peel)
    {
        peel.With(Peel, new Finish(0.45f)).Surface(Around, Rows, (u, v) =>
        {
            // The remainder brings u = 1 back to point 0. Points 9 to 17 run backwards through the
            // inside, 9 at column 8 and 17 at column 0, so the edges join.
            var (i, row) = ((int)MathF.Round(u * Around) % Around, (int)MathF.Round(v * Rows));
            return i <= Columns ? _points[0, row, i] : _points[1, row, 2 * Columns + 1 - i];
        }, wrap: true);
        // Must come before the stalk: the index sum takes the vertices to be this surface alone,
        // row by row with 19 in each, the last repeating the first. So i = 20 is column 1 of row
        // 1.
        var skin = CollectionsMarshal.AsSpan(peel.Vertices);
        for (var i = 0; i < skin.Length; i++)
            skin[i].Color = ColorAt(i % (Around + 1) % Around, i / (Around + 1));
        if (_number == 0)
            AddStalk(peel);
        peel.MapUv(0, Fibres);
    }

    /// <summary>It stays on the first strip.</summary>
    void AddStalk(SolidMesh peel)
    {
        var end = _progress > 0.001f ? _points[0, Rows, Columns / 2] : Spine(1) - Up(1) * 2;
        var way = _progress > 0.001f ? Vector3.Normalize(end - _points[0, Rows - 3, Columns / 2]) : Up(1);
        peel.With(Leaf.Mix(Peel, 0.35f), new Finish(0.2f))
            .Tube([end - way * 3, end + way * 4, end + way * 9 + new Vector3(0.8f, 0, 0), end + way * 13 + new Vector3(2, 0, 0)],
            3.6f, 12, 2.9f);
        peel.With(Speck).Rod(end + way * 12.6f + new Vector3(1.8f, 0, 0), end + way * 14.2f + new Vector3(2.3f, 0, 0), 3, 12);
    }

    SKColor ColorAt(int column, int row)
    {
        if (column > Columns)
            return Inside.Mix(BananaSlice.Flesh, 0.4f);
        // edge is 0 in the middle and 1 at both edges; its cube keeps the ridge colour narrow,
        // with 0.125 left at 0.5.
        var (t, edge) = (row / (float)Rows, MathF.Abs(column / (float)Columns * 2 - 1));
        var speck = Smooth(0.80f, 0.90f, Noise.At(column * 1.35f + _number * 30 + 50, row * 0.8f + 50));
        return Peel.Mix(Ridge, 0.6f * edge * edge * edge).Mix(Leaf, 0.35f * Smooth(0.88f, 1, t)).Mix(Speck, 0.45f * speck)
            .Mix(Speck, 0.7f * Smooth(0.05f, 0, t));
    }
}

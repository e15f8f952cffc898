namespace SnowTown.HairSalon.OnHair;

/// <summary>Finds places on loose hair: round a spot, and down along a strand.</summary>
public sealed class HairMap(SkinnedRenderer hair)
{
    const float Step = 0.028f, Aside = 2.2f;   // metres; how much worse a place beside is than one too near

    static readonly Vector3 HeadMiddle = new(0, 1.10f, 0);

    readonly FigureVertex[] _rest = hair.Mesh!.Figure;
    readonly int[] _outside = [.. Enumerable.Range(0, hair.Mesh!.Figure.Length)
        .Where(place => IsOutside(hair.Mesh!.Figure[place]))];

    public bool IsOf(SkinnedRenderer other) => other == hair && other.Mesh!.Figure == _rest;

    /// <summary>Where a place of the hair is now.</summary>
    public Vector3 this[int place] => hair.VertexAt(place);

    static Vector3 Away(Vector3 place) => Vector3.Normalize(place - HeadMiddle with { Y = MathF.Min(HeadMiddle.Y, place.Y) });

    /// <summary>It isn't covered by other hair.</summary>
    static bool IsOutside(in FigureVertex place) => Vector3.Dot(PackedNormal.Unpack(place.Normal), Away(place.Place)) > 0.35f;

    /// <summary>The outermost hair in one direction from the middle of her head.</summary>
    public int Towards(Vector3 direction)
    {
        direction = Vector3.Normalize(direction);
        return Best(place =>
        {
            var from = _rest[place].Place - HeadMiddle;
            var along = Vector3.Dot(from, direction);
            return 1.6f * (from - along * direction).Length() - along;
        });
    }

    /// <summary>The spot itself first, then others round it, well spread.</summary>
    public int[] Round(int spot, int count, float reach)
    {
        var middle = _rest[spot].Place;
        int[] near = [.. _outside.Where(place => Vector3.Distance(_rest[place].Place, middle) < reach)];
        var taken = new List<int> { spot };
        while (taken.Count < Math.Min(count, near.Length))
            taken.Add(near.MaxBy(place =>
                taken.Min(other => Vector3.Distance(_rest[other].Place, _rest[place].Place)) - 0.2f
                * Vector3.Distance(_rest[place].Place, middle)));
        return [.. taken];
    }

    /// <summary>The way of a drop, as far as there is hair.</summary>
    public int[] Down(int from, int steps)
    {
        var way = new List<int> { from };
        while (way.Count < steps)
        {
            var wanted = _rest[way[^1]].Place - Step * Vector3.UnitY + 0.4f * Step * Away(_rest[way[^1]].Place);
            var next = Best(place => (_rest[place].Place - wanted)
                .Length() + Aside * Vector2.Distance(Level(place), new(wanted.X, wanted.Z)));
            if (_rest[next].Place.Y > _rest[way[^1]].Place.Y - Step / 3)
                break;
            way.Add(next);
        }
        return [.. way];
    }

    Vector2 Level(int place) => new(_rest[place].Place.X, _rest[place].Place.Z);

    int Best(Func<int, float> cost)
    {
        var (best, least) = (0, float.MaxValue);
        foreach (var place in _outside)
            if (cost(place) is var worth && worth < least)
                (best, least) = (place, worth);
        return best;
    }
}

using static SnowTown.Art.Geometry.Sdf;

namespace SnowTown.Art.Figures.Hair;

// Short hair, as the boys wear it.
sealed partial class HairMaker
{
    /// <summary>A cap of hair to the ears with a straight fringe.</summary>
    public void Mop()
    {
        Curtains(-0.36f, wave: 0.06f, curl: -0.10f, locks: 9, from: 0.10f);
        Fringe(lean: 10, low: 19, soft: 0.6f);
    }

    /// <summary>Short sides; above the forehead the hair rises in a soft wave.</summary>
    public void SweptRight() => Swept(1);

    public void SweptLeft() => Swept(-1);

    /// <summary>Long on top, back over the ears to the neck.</summary>
    public void SweptBack()
    {
        Locks((s, t) =>
        {
            var around = Mix(34, 326, s);
            return head.OnSkull(
                Vector3.Lerp(Direction(around, 84), Direction(around, MathF.Min(Hairline(around), 10) - 6), t),
                0.085f + 0.05f * MathF.Sin(t * 2.6f) + 0.05f * t * t * t);
        }, 14, new(0.085f, 0.55f, 0.06f, 0.3f, 1, 1.1f, 11));
        Swept(1);
    }

    void Swept(float side)
    {
        Locks((s, t) =>
        {
            var around = Mix(30, 330, s);
            return head.OnSkull(Vector3.Lerp(Direction(around, 80), Direction(around, Hairline(around) + 1), t),
                Mix(0.075f, 0.030f, t));
        }, 18, new(0.045f, 0.75f, 0.3f, 0.3f, 1, 0.8f, 7));
        Locks((s, t) =>
        {
            var around = Mix(54, -52, s);
            var root = Direction(around * side, Hairline(around) + 0.5f);
            var end = Vector3.Normalize(Vector3.Lerp(new(0.35f * side, 1, -0.42f), new(-0.95f * side, 0.62f, -0.10f), s));
            var rise = MathF.Sqrt(MathF.Max(0, MathF.Sin((t * 0.98f + 0.02f) * MathF.PI)))
                * (0.45f + 0.55f * MathF.Sin(MathF.PI * (0.06f + 0.88f * s)));
            var way = Vector3.Lerp(root, end, MathF.Pow(t, 1.1f)) + new Vector3(-0.10f * side * MathF.Sin(t * MathF.PI), 0, 0);
            return head.OnSkull(way, 0.015f + 0.145f * rise + 0.085f * t);
        }, 10, new(0.045f, 0.55f, 0.05f, 0.35f, 1, 0.9f, 13));
    }

    /// <summary>One round crown of small curls.</summary>
    public void RoundCurls() => Cloud(new(0, 0.50f, -0.20f), 0.98f);

    /// <summary>Curls on top, short sides.</summary>
    public void Curls()
    {
        Crop();
        foreach (var (x, y, z, radius) in new[] { (0f, 0.90f, 0.42f, 0.40f), (0, 0.52f, -0.72f, 0.50f) })
            Cloud(new(x, y, z), radius);
        foreach (var side in Skeleton.Sides)
            foreach (var (x, y, z, radius) in new[] { (0.52f, 0.76f, 0.30f, 0.40f), (0.36f, 0.92f, -0.20f, 0.46f),
                (0.78f, 0.40f, -0.10f, 0.36f) })
                Cloud(new(x * side, y, z), radius);
    }

    /// <summary>A finger's breadth all over.</summary>
    public void Crop() => Locks((s, t) =>
    {
        var around = 360 * s + 9;
        return head.OnSkull(Vector3.Lerp(Direction(around, 86), Direction(around, Hairline(around) + 1.5f), t),
            Mix(0.075f, 0.035f, t));
    }, 26, new(0.045f, 0.7f, 0.25f, 0.3f, 1, 1.1f, 8));

    /// <summary>Cropped, and the front falls to one side.</summary>
    public void FringeAside()
    {
        Crop();
        Fringe(lean: 26, low: 22, soft: 1);
    }
}

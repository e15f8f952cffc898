namespace SnowTown.HairSalon.Tools;

/// <summary>Where a tool is on the plane in which locks are cut and strands are curled.</summary>
public static class HairOnPlane
{
    public const float PlaneZ = -0.23f;
    const float Lowest = 0.15f;
    const float Finger = 0.016f;   // metres: round a place where it still counts
    const float Step = 0.008f;   // metres: a quick hand must not jump over a lock

    public readonly record struct Field(float Left, float Right, float Low, float High)
    {
        public bool Contains(Vector2 place) => place.X > Left && place.X < Right && place.Y > Low && place.Y < High;

        /// <summary>A child's finger is broad.</summary>
        public bool IsNear(Vector2 place) =>
            place.X > Left - Finger && place.X < Right + Finger && place.Y > Low - Finger && place.Y < High + Finger;
        public Vector3 Middle => new((Left + Right) / 2, (Low + High) / 2, PlaneZ);
    }

    public static Vector2 At(Vector2 screen)
    {
        var ray = Camera.Main!.RayAt(screen);
        var place = ray.Origin + ray.Direction * ((PlaneZ - ray.Origin.Z) / ray.Direction.Z);
        return new(place.X, MathF.Max(place.Y, Lowest));
    }

    /// <summary>All places on the way of the hand.</summary>
    public static IEnumerable<Vector2> Way(Vector2 from, Vector2 to)
    {
        var steps = Math.Max(1, (int)(Vector2.Distance(from, to) / Step));
        for (var i = 1; i <= steps; i++)
            yield return Vector2.Lerp(from, to, i / (float)steps);
    }
}

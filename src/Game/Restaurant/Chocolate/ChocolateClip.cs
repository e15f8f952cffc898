namespace SnowTown.Restaurant.Chocolate;

/// <summary>The jug tips over the cup, and the level rises.</summary>
static class ChocolateClip
{
    /// <summary>Degrees; the finger alone leans it so far.</summary>
    public const float ByFinger = -18;

    const float Seconds = 2, Tips = 0.8f, Pours = -66;

    /// <summary>
    /// Where the jug's lip is while it stands, while it pours, and when it has; the cup's middle is the origin.
    /// </summary>
    public static readonly Vector3 Stands = new(-58, 58, 0), Over = new(-13, 94, 0), Away = new(-120, 190, 0);

    /// <summary>So low that the large cup still stands on the table.</summary>
    public static readonly Vector3 CupNear = new(0, -10, 0);

    /// <summary>From the jug to the full cup.</summary>
    public static readonly Vector3 SteamMoves = new(78, -10, -12);

    public static AnimationClip Make(string name, float empty) => new AnimationClip(name, Seconds)
        .Track("hot_chocolate_jar", Property.PositionX, Curve.Smooth(Stands.X, Over.X, Tips))
        .Track("hot_chocolate_jar", Property.PositionY, Curve.Smooth(Stands.Y, Over.Y, Tips * 0.8f))
        .Track("hot_chocolate_jar", Property.AngleZ,
            new Curve(new Curve.Key(0, ByFinger), new Curve.Key(Tips * 0.4f, ByFinger), new Curve.Key(Tips, Pours),
            new Curve.Key(Seconds, Pours - 14)))
        .Track("Drink", Property.PositionY, new Curve(new Curve.Key(Tips, empty), new Curve.Key(Seconds, 0)))
        .Track("Drink", Property.ScaleX, Widens).Track("Drink", Property.ScaleZ, Widens);

    /// <summary>The cup is narrow below.</summary>
    static Curve Widens => new(new Curve.Key(Tips, 0.8f), new Curve.Key(Seconds, 1));
}

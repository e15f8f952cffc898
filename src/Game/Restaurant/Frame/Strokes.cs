namespace SnowTown.Restaurant.Frame;

/// <summary>Which way a finger went. Children's strokes are seldom straight: half-way aslant counts, too.</summary>
static class Strokes
{
    static readonly float Aslant = MathF.Cos(float.DegreesToRadians(67.5f));

    public static bool Leads(this SwipeGesture stroke, Vector2 way) =>
        Vector2.Dot(Vector2.Normalize(stroke.Move), way) > Aslant;

    public static bool LeadsDown(this SwipeGesture stroke) => stroke.Leads(-Vector2.UnitY);
    public static bool LeadsRight(this SwipeGesture stroke) => stroke.Leads(Vector2.UnitX);
    public static bool LeadsLeft(this SwipeGesture stroke) => stroke.Leads(-Vector2.UnitX);
}

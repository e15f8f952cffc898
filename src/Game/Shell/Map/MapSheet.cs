namespace SnowTown.Shell.Map;

/// <summary>
/// The map that a finger moves. The town itself stands behind it: this keeps the camera where the map is, so that each house lies
/// below its button at any zoom.
/// </summary>
sealed class MapSheet : SceneComponent
{
    public const float Width = 3060, Height = 768;   // of the whole picture
    public const float UnitsPerMetre = 16;
    const float Away = 200;

    static readonly Vector3 Up = new(0, 0.866f, -0.5f), Back = new(0, 0.5f, 0.866f);

    public Camera Camera { get; set; } = null!;

    /// <summary>The nearest place for the map's middle at which no edge shows.</summary>
    public static Vector2 Keep(Vector2 place, float zoom)
    {
        var room = Vector2.Max(Vector2.Zero, (new Vector2(Width, Height) * zoom - new Vector2(Screen.Width, Screen.Height)) / 2);
        return Vector2.Clamp(place, -room, room);
    }

    /// <summary>
    /// Where on the map something of the town is seen, from the middle of the map. The town looks towards +z, so its x runs the
    /// other way.
    /// </summary>
    public static Vector2 PlaceOf(Vector3 town) => new Vector2(-town.X, Vector3.Dot(town, Up)) * UnitsPerMetre;

    protected override void OnStart()
    {
        Camera.Transform.Forward = -Back;
        Follow();
    }

    protected override void OnLateFrame() => Follow();

    void Follow()
    {
        var (place, zoom) = (Transform.LocalPosition, Transform.LocalScale.X);
        var metres = place / (UnitsPerMetre * zoom);
        Camera.FlatSize = Height / 2 / UnitsPerMetre / zoom;
        Camera.Transform.Position = new Vector3(metres.X, 0, 0) - Up * metres.Y + Back * Away;
    }
}

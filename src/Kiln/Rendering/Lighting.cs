namespace Kiln;

/// <summary>A small lamp for evening scenes.</summary>
public readonly record struct Lamp(Vector3 Place, float Reach, Color Color);

/// <summary>The light of a scene: a sun, a sky, a bounce, a haze, lamps, and the ball that the shadow map covers.</summary>
public class Lighting : SceneComponent
{
    /// <summary>From the sun towards the ground.</summary>
    public Vector3 SunDirection { get; set; } = Vector3.Normalize(new Vector3(0.4f, -0.8f, 0.5f));
    public Color Sun { get; set; } = Color.White;
    public Color Sky { get; set; } = new(0.55f, 0.62f, 0.85f);
    public Color Bounce { get; set; } = new(0.55f, 0.5f, 0.6f);
    public Color Haze { get; set; } = new(0.75f, 0.82f, 0.95f);
    public float HazeFrom { get; set; } = 40;
    public float HazeTo { get; set; } = 200;
    public float HazeMost { get; set; } = 0.8f;
    public Vector3 ShadowCenter { get; set; }
    public float ShadowRadius { get; set; } = 20;
    public List<Lamp> Lamps { get; } = [];
}

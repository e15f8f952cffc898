namespace Kiln;

/// <summary>A small lamp for evening scenes: reaches only a few metres.</summary>
public readonly record struct Lamp(Vector3 Place, float Reach, Color Color);

/// <summary>
/// The light of a scene: a sun, a sky, a bounce, a haze, lamps, and the ball that the shadow map covers. Sun, sky, bounce and
/// lamps are strengths, not colours seen on the screen: white snow in full sun and shade should come near 1.
/// </summary>
public class Lighting : SceneComponent
{
    /// <summary>From the sun towards the ground.</summary>
    public Vector3 SunDirection { get; set; } = Vector3.Normalize(new Vector3(-0.55f, -0.62f, -0.5f));
    public Color Sun { get; set; } = new(0.84f, 0.69f, 0.46f);
    public Color Sky { get; set; } = new(0.38f, 0.48f, 0.72f);
    public Color Bounce { get; set; } = new(0.42f, 0.38f, 0.48f);

    /// <summary>As seen on the screen.</summary>
    public Color Haze { get; set; } = new(0.75f, 0.82f, 0.95f);

    /// <summary>It begins here and is two thirds full at <see cref="HazeTo"/>.</summary>
    public float HazeFrom { get; set; } = 60;
    public float HazeTo { get; set; } = 380;
    public float HazeMost { get; set; } = 0.85f;

    /// <summary>How much the haze warms up towards the sun.</summary>
    public float HazeWarmth { get; set; } = 0.55f;

    /// <summary>The ball in which still things cast shadows.</summary>
    public Vector3 ShadowCenter { get; set; }
    public float ShadowRadius { get; set; } = 20;

    /// <summary>So far around figures other moving things cast shadows, too. More makes those on her coarser.</summary>
    public float ShadowsBesideFigures { get; set; }

    /// <summary>How much still things darken figures: a lamp's shadow across a face helps nobody.</summary>
    public float ShadeOnFigures { get; set; } = 0.5f;

    /// <summary>Up to eight count.</summary>
    public List<Lamp> Lamps { get; } = [];

    /// <summary>Gradient and clouds around the whole horizon, from 8 degrees below it to 64 above.</summary>
    public Texture? SkyPicture { get; set; }

    /// <summary>Above 1 the sky picture is shown smaller and repeats: for cameras that see only a low strip of sky.</summary>
    public int SkyZoom { get; set; } = 1;

    /// <summary>Colours the sky picture: the same sky at another hour.</summary>
    public Color SkyTint { get; set; } = Color.White;

    /// <summary>Width of the figures' outline in pixels.</summary>
    public float Outline { get; set; } = 1.1f;

    internal Vector3 ToSun => Vector3.Normalize(-SunDirection);
    internal ShadowMap Shadows { get; } = new();

    /// <summary>What the lamps add on the ground below a place.</summary>
    internal Vector3 LampsAt(Vector3 place)
    {
        var sum = Vector3.Zero;
        foreach (var lamp in Lamps)
        {
            var near = Math.Clamp(1 - Vector3.Distance(lamp.Place, place) / lamp.Reach, 0, 1);
            sum += lamp.Color.ToVector().AsVector3() * (near * near * 0.6f);
        }
        return sum;
    }

    /// <summary>A number that stays while still things look the same in this light.</summary>
    internal int Mark
    {
        get
        {
            var sum = new HashCode();
            foreach (var color in (ReadOnlySpan<Color>)[Sun, Sky, Bounce, Haze, SkyTint])
                sum.Add(color);
            sum.Add(HashCode.Combine(SunDirection, HazeFrom, HazeTo, HazeMost, HazeWarmth, SkyPicture, SkyZoom,
                Shadows.StillVersion));
            foreach (var lamp in Lamps)
                sum.Add(lamp);
            return sum.ToHashCode();
        }
    }

    protected override void OnEnabled() => Live.Lights.Add(this);
    protected override void OnDisabled() => Live.Lights.Remove(this);
}

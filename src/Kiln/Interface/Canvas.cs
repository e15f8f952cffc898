namespace Kiln;

/// <summary>
/// A sheet of widgets: over everything, or on a plane before a camera whose view it fills. It is always 768 units high;
/// before the interface's own camera one world unit is 76.8 canvas units.
/// </summary>
public class Canvas : SceneComponent
{
    internal const float UnitsPerMetre = 76.8f;

    static readonly PerRun<List<Canvas>> _all = new(() => []);

    /// <summary>Null: over everything.</summary>
    public Camera? Camera { get; set; }

    /// <summary>Of its plane from the camera.</summary>
    public float Distance { get; set; } = 100;

    /// <summary>Higher ones lie above lower ones of the same camera.</summary>
    public int Order { get; set; }
    public bool TakesTouches { get; set; } = true;

    /// <summary>Active ones, the topmost last.</summary>
    internal static List<Canvas> All => _all.Value;

    internal static void Sort() => Sorting.Sort(All, static (a, b) => a.CompareTo(b));

    protected override void OnEnabled()
    {
        All.Add(this);
        Fit();
    }

    protected override void OnDisabled() => All.Remove(this);

    int CompareTo(Canvas other)
    {
        if (Camera == null != (other.Camera == null))
            return Camera == null ? 1 : -1;
        var byCamera = (Camera?.Depth ?? 0).CompareTo(other.Camera?.Depth ?? 0);
        return byCamera != 0 ? byCamera
            : Order != other.Order ? Order.CompareTo(other.Order)
            : other.Distance.CompareTo(Distance);
    }

    internal static Canvas? Above(Transform? at)
    {
        for (; at != null; at = at.Parent)
            if (at.Object.Get<Canvas>() is { } canvas)
                return canvas;
        return null;
    }

    /// <summary>Takes the size and the place that fill the present view.</summary>
    internal void Fit()
    {
        var size = ViewSize;
        if (Object.Area.Size != size)
            Object.Area.SetSize(size.X, size.Y);
        var height = Camera switch
        {
            null => 768 / UnitsPerMetre,
            { Flat: true } => 2 * Camera.FlatSize,
            _ => 2 * Distance * MathF.Tan(Camera.FieldOfView * MathF.PI / 360),
        };
        var scale = new Vector3(height / 768);
        if (Transform.LocalScale != scale)
            Transform.LocalScale = scale;
        var (place, turn) = Camera == null ? (Vector3.Zero, Quaternion.Identity)
            : (Camera.Transform.Position + Camera.Transform.Forward * Distance, Camera.Transform.Rotation);
        if (Transform.Position != place)
            Transform.Position = place;
        if (Transform.Rotation != turn)
            Transform.Rotation = turn;
    }

    Vector2 ViewSize
    {
        get
        {
            if (Camera?.Target is { } target)
                return new(768f * target.Width / target.Height, 768);
            var part = Camera?.Viewport ?? new Rect(0, 0, 1, 1);
            return new(Screen.Width * part.Width / part.Height, 768);
        }
    }

    /// <summary>
    /// From canvas units to the screen. The canvas fills its camera's view, so only what stands out of its plane is seen in
    /// perspective.
    /// </summary>
    internal Matrix4x4 ToScreen
    {
        get
        {
            var size = Object.Area.Size;
            var matrix = Matrix4x4.CreateScale(2 / size.X, 2 / size.Y, 0);
            if (Camera is { Flat: false })
                matrix.M34 = Transform.LocalScale.Z / Distance;
            return matrix;
        }
    }

    internal float PixelsPerUnit => (Camera?.Target?.Height ?? Screen.PixelHeight * (Camera?.Viewport.Height ?? 1)) / 768;

    /// <summary>From the eye through a point of the screen, in the world.</summary>
    internal Ray RayAt(Vector2 screen)
    {
        if (Camera?.Viewport is { } part)
            screen = (screen - part.Min * new Vector2(Screen.Width, 768)) / part.Height;
        var point = Transform.ToWorld(new Vector3(screen - Object.Area.Size / 2, 0));
        if (Camera is { Flat: false })
            return new Ray(Camera.Transform.Position, Vector3.Normalize(point - Camera.Transform.Position));
        var forward = Vector3.Transform(Vector3.UnitZ, Transform.Rotation);
        return new Ray(point - forward * Distance, forward);
    }
}

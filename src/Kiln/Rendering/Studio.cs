namespace Kiln;

/// <summary>
/// Photographs of things without a game around them: for the content maker and for looking at one's work.
/// <code>
/// using var studio = new Studio();
/// studio.Add(model).Transform.Angles = new(0, 30, 0);
/// File.WriteAllBytes("girl.png", studio.Photograph(512, 512).ToPng());
/// </code>
/// Without <see cref="Look(Vector3, Vector3, float)"/> the camera finds a place from which everything is seen.
/// </summary>
public sealed class Studio : IDisposable
{
    /// <summary>The layer of what is photographed, so that a running game stays out of the picture.</summary>
    const int Layer = 31;
    const float Margin = 1.06f;

    readonly SceneObject _root = new("Studio");
    bool _isPlaced;

    public Studio()
    {
        Light = _root.Child("Light").Add<Lighting>();
        (Light.SunDirection, Light.HazeMost) = (Vector3.Normalize(new(-0.42f, -0.70f, -0.75f)), 0);
        (Light.Sun, Light.Sky, Light.Bounce) = (new(0.58f, 0.50f, 0.42f), new(0.66f, 0.66f, 0.76f), new(0.58f, 0.50f, 0.54f));
        Camera = _root.Child("Camera").Add<Camera>(camera =>
        {
            (camera.Enabled, camera.Background, camera.Light) = (false, default, Light);
            (camera.FieldOfView, camera.Near, camera.Far, camera.Layers) = (12, 0.05f, 1000, 1u << Layer);
        });
        Light.Enabled = false;
    }

    /// <summary>Soft and neutral.</summary>
    public Lighting Light { get; }

    /// <summary>Its ground is see-through.</summary>
    public Camera Camera { get; }

    /// <summary>An empty object to hang things on.</summary>
    public SceneObject Add(string name = "Thing") => _root.Child(name);

    public SceneObject Add(Model model)
    {
        var made = Add(model.Name);
        model.Build(made);
        return made;
    }

    public SceneObject Add(Mesh mesh, params ReadOnlySpan<Material> materials)
    {
        var made = Add(mesh.Name);
        Renderer renderer = mesh.IsFigure
            ? made.Add<SkinnedRenderer>(r => r.Mesh = mesh)
            : made.Add<MeshRenderer>(r => r.Mesh = mesh);
        foreach (var material in materials)
            renderer.Materials.Add(material);
        return made;
    }

    public void Look(Vector3 from, Vector3 to, float fieldOfView)
    {
        Camera.Transform.Position = from;
        Camera.Transform.LookAt(to);
        Camera.FieldOfView = fieldOfView;
        _isPlaced = true;
    }

    /// <summary>
    /// Everything from a direction, as large as it fits; the last call of <see cref="Look(Vector3, Vector3, float)"/> is
    /// forgotten.
    /// </summary>
    public void LookFrom(Vector3 direction)
    {
        _isPlaced = false;
        Camera.Transform.Forward = -direction;
    }

    public Texture Photograph(int width, int height, int samples = 4)
    {
        _root.SetLayer(Layer);
        var box = Extent();
        (Light.ShadowCenter, Light.ShadowRadius) = (box.Center, Math.Max(box.Size.Length() / 2, 0.01f));
        if (!_isPlaced)
        {
            StepBack(box, width / (float)height);
            MoveIn(Take(width, height, 1), Vector3.Distance(Camera.Transform.Position, box.Center));
        }
        return Take(width, height, samples);
    }

    Texture Take(int width, int height, int samples)
    {
        var target = new RenderTexture(width, height, samples);
        Camera.Target = target;
        Camera.Render();
        var photograph = target.Copy();
        Camera.Target = null;
        target.DestroyNow();
        return photograph;
    }

    Box Extent()
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var renderer in _root.GetAll<Renderer>(Search.Below))
            (min, max) = (Vector3.Min(min, renderer.Bounds.Min), Vector3.Max(max, renderer.Bounds.Max));
        return min.X <= max.X ? new(min, max) : default;
    }

    void StepBack(Box box, float aspect)
    {
        var (right, up, forward) = (Camera.Transform.Right, Camera.Transform.Up, Camera.Transform.Forward);
        var wide = Math.Max(Reach(box.Size, up), Reach(box.Size, right) / aspect) * Margin;
        var distance = wide / 2 / MathF.Tan(float.DegreesToRadians(Camera.FieldOfView) / 2) + Reach(box.Size, forward) / 2;
        Camera.Transform.Position = box.Center - forward * distance;
    }

    /// <summary>A box is larger than what is in it: only the trial picture shows how much room is left.</summary>
    void MoveIn(Texture trial, float distance)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        var pixels = trial.Pixels();
        for (var i = 0; i < pixels.Length; i++)
            if (pixels[i].A > 0)
            {
                var place = new Vector2(i % trial.Width, i / trial.Width);
                (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place + Vector2.One));
            }
        if (min.X > max.X)
            return;
        var high = MathF.Tan(float.DegreesToRadians(Camera.FieldOfView) / 2);
        var off = ((min + max) / 2 - new Vector2(trial.Width, trial.Height) / 2) * 2 * high * distance / trial.Height;
        Camera.Transform.Position += Camera.Transform.Right * off.X + Camera.Transform.Up * off.Y;
        var share = Math.Max((max.X - min.X) / trial.Width, (max.Y - min.Y) / trial.Height) * Margin;
        Camera.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(high * share));
    }

    static float Reach(Vector3 size, Vector3 way) => Vector3.Dot(size, Vector3.Abs(way));

    public void Dispose() => _root.DestroyNow();
}

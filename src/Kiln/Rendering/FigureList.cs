using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>All figures of the game and the passes that draw them.</summary>
sealed class FigureList
{
    const int Shells = 14;

    static readonly PerRun<int> _outfits = new(() => 0);

    readonly List<FigureBody> _bodies = [], _seen = [];
    readonly List<SkinnedRenderer> _worn = [];
    int _sorted = -1;

    /// <summary>Somebody put something on or off.</summary>
    public static void OutfitChanged() => _outfits.Value++;

    /// <summary>Once for every picture, before any pass.</summary>
    public void Follow()
    {
        foreach (var skin in Live.Skins)
            skin.FindSkeleton();
        foreach (var body in _bodies)
            foreach (var member in body.Members)
                if (member.Object.Layer != body.Layer)
                    _sorted = -1;
        if (_sorted != _outfits.Value)
            Sort();
        foreach (var body in _bodies)
            body.Follow();
    }

    void Sort()
    {
        _sorted = _outfits.Value;
        foreach (var skin in Live.Skins)
            if (Counts(skin) && _bodies.TrueForAll(body => !Belongs(skin, body)))
                _bodies.Add(new(skin.Skeleton, skin.Object.Layer));
        for (var i = _bodies.Count - 1; i >= 0; i--)
        {
            _worn.Clear();
            foreach (var skin in Live.Skins)
                if (Counts(skin) && Belongs(skin, _bodies[i]))
                    _worn.Add(skin);
            if (_worn.Count > 0)
            {
                _bodies[i].Wear(_worn);
                continue;
            }
            _bodies[i].Free();
            _bodies.RemoveAt(i);
        }
    }

    static bool Counts(SkinnedRenderer skin) => skin.Mesh is { IsFigure: true } && !skin.IsOnCanvas;
    static bool Belongs(SkinnedRenderer skin, FigureBody body) => skin.Skeleton == body.Skeleton && skin.Object.Layer == body.Layer;

    /// <summary>Those in a view.</summary>
    public void Collect(View view)
    {
        _seen.Clear();
        foreach (var body in _bodies)
            if (view.Sees(body.Layer) && view.Sees(body.Bones.Ball))
                _seen.Add(body);
    }

    /// <summary>A ball around the figures that matter: the nearest one and all that stand not much farther away.</summary>
    public Ball Around(View view)
    {
        var near = float.MaxValue;
        foreach (var body in _seen)
            near = Math.Min(near, view.DistanceTo(body.Bones.Ball.Center));
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var body in _seen)
            if (view.DistanceTo(body.Bones.Ball.Center) < near * 2 + 3)
                (sum, count) = (sum + body.Bones.Ball.Center, count + 1);
        if (count == 0)
            return default;
        var (center, radius) = (sum / count, 0f);
        foreach (var body in _seen)
            if (view.DistanceTo(body.Bones.Ball.Center) < near * 2 + 3)
                radius = Math.Max(radius, Vector3.Distance(center, body.Bones.Ball.Center) + body.Bones.Ball.Radius * 1.25f);
        return new(center, radius);
    }

    public void AddContacts(LightBlock light)
    {
        light.ClearContacts();
        foreach (var body in _seen)
            body.Bones.AddContacts(light);
    }

    public void DrawShadows(View sun, in Ball ball)
    {
        var program = Begin(StandardMaterials.Figure, ShaderPass.Depth, sun);
        foreach (var body in _bodies)
        {
            if (!ball.Touches(body.Bones.Ball))
                continue;
            body.Bind();
            body.Draw(FigureGroup.Shaded, FigureGroup.Tulle);
        }
    }

    static GpuProgram Begin(Material material, ShaderPass pass, View view)
    {
        var program = material.Programs[pass];
        program.Use();
        program.Set("toScreen", view.ToScreen);
        program.Set("grow", 0f);
        program.Set("back", 0f);
        program.Set("shells", 0f);
        return program;
    }

    public void Draw(View view)
    {
        if (_seen.Count == 0)
            return;
        Gpu.Gl.Disable(EnableCap.CullFace);
        foreach (var body in _seen)
            Draw(body, view);
        Gpu.Gl.Enable(EnableCap.CullFace);
    }

    static void Draw(FigureBody body, View view)
    {
        body.Bind();
        var standard = StandardMaterials.Figure;
        var program = Begin(body, standard, view, layered: false);
        body.Draw(FigureGroup.Inner, FigureGroup.Outlined, counts: true);
        for (var i = 0; i < body.Ranges.Count; i++)
            if (body.Ranges[i] is { Group: FigureGroup.OutlinedFur or FigureGroup.Fur } fur)
                DrawFur(body, fur, program, view);
        Gpu.Gl.Enable(EnableCap.SampleAlphaToCoverage);
        Gpu.Gl.Enable(EnableCap.SampleAlphaToOne);
        for (var i = 0; i < body.Ranges.Count; i++)
            if (body.Ranges[i] is { Group: FigureGroup.OutlinedTulle or FigureGroup.Tulle } tulle)
                body.Draw(tulle.First, tulle.Count);
        Gpu.Gl.Disable(EnableCap.SampleAlphaToCoverage);
        Gpu.Gl.Disable(EnableCap.SampleAlphaToOne);
        for (var i = 0; i < body.Ranges.Count; i++)
            if (body.Ranges[i] is { Owner: { } owner } range)
                DrawOwn(body, range, owner.Materials, view);
    }

    static GpuProgram Begin(FigureBody body, Material material, View view, bool layered)
    {
        var program = Begin(material, ShaderPass.Color, view);
        material.Apply(program);
        program.Set("gaze", body.Gaze);
        program.Set("faceRight", body.Bones.FaceRight);
        program.Set("layered", layered ? 1 : 0);
        return program;
    }

    static void DrawFur(FigureBody body, in FigureRange range, GpuProgram program, View view)
    {
        var far = view.DistanceTo(body.Bones.Ball.Center);
        var shells = GraphicsQuality.IsSimple || far > 6 ? Shells / 3 : Shells;
        program.Set("shells", (float)shells);
        body.Draw(range.First, range.Count, shells + 1);
        program.Set("shells", 0f);
    }

    /// <summary>Own textures, then further materials over the whole part.</summary>
    static void DrawOwn(FigureBody body, in FigureRange range, IList<Material> materials, View view)
    {
        for (var i = 0; i < Math.Max(materials.Count, 1); i++)
        {
            var material = i < materials.Count ? materials[i] : StandardMaterials.Figure;
            Begin(body, material, view, range.Layered && i == 0);
            GpuState.Blend(material.Shader.Blend);
            body.Draw(range.First, range.Count);
        }
        GpuState.Blend(Blend.None);
    }

    /// <summary>As wide as a pixel, wherever she stands. It steps back, so that only true silhouettes get one.</summary>
    public void DrawOutlines(View view, float width)
    {
        if (_seen.Count == 0 || width <= 0)
            return;
        var program = Begin(StandardMaterials.Figure, ShaderPass.Outline, view);
        Gpu.Gl.CullFace(TriangleFace.Front);
        var main = GraphicsQuality.IsSimple ? Nearest(view) : null;
        foreach (var body in _seen)
        {
            if (main != null && body != main)
                continue;
            body.Bind();
            program.Set("grow", view.Pixel * width * (view.Flat ? 1 : Vector3.Distance(body.Bones.Head, view.Eye)));
            program.Set("back", 0.012f * body.Bones.Size);
            body.Draw(FigureGroup.Outlined, FigureGroup.OutlinedTulle);
        }
        Gpu.Gl.CullFace(TriangleFace.Back);
    }

    FigureBody Nearest(View view)
    {
        var nearest = _seen[0];
        foreach (var body in _seen)
            if (view.DistanceTo(body.Bones.Head) < view.DistanceTo(nearest.Bones.Head))
                nearest = body;
        return nearest;
    }
}

/*
 * Draws each particle cloud as one instanced call of four-cornered strips. The Draw that takes
 * only a view picks the clouds to show, sorts them by the distance of their objects and hands each
 * to the other Draw, which fills the rows, sends them and sets up the material. Rows and buffer
 * are shared and overwritten by the next cloud, so sending and drawing must stay together.
 * Particles inside a cloud keep the cloud's order and are not sorted.
 */
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>Draws the clouds of particles, one call each, the farthest first.</summary>
sealed class ParticleList
{
    readonly record struct Row(Vector4 PlaceAndSize, Vector4 Color, Vector4 Turn)
    {
        /// <summary>
        /// Bytes of three vectors with four floats each; Send uses it as the stride, so it must
        /// change together with the fields.
        /// </summary>
        public const int Size = 48;
    }

    readonly List<Particles> _seen = [];
    readonly Dictionary<string, Texture?> _pictures = [];
    Row[] _rows = new Row[256];
    GpuVertices? _array;
    GpuBuffer? _buffer;
    View _view = null!;
    /// <summary>
    /// Reads _view when it compares, so Draw must set that field before sorting.
    /// </summary>
    readonly Comparison<Particles> _farthestFirst;

    public ParticleList() => _farthestFirst = (a, b) =>
        _view.DistanceTo(b.Transform.Position).CompareTo(_view.DistanceTo(a.Transform.Position));

    public void Draw(View view)
    {
        _view = view;
        _seen.Clear();
        foreach (var particles in Live.Particles)
            if (particles.Shown.Length > 0 && !particles.IsOnCanvas && view.Sees(particles.Object.Layer))
                _seen.Add(particles);
        if (_seen.Count > 1)
            _seen.Sort(_farthestFirst);
        foreach (var particles in _seen)
            Draw(particles, view);
    }

    public void Draw(Particles particles, View view)
    {
        var shown = particles.Shown;
        if (shown.Length == 0)
            return;
        if (_rows.Length < shown.Length)
            _rows = new Row[shown.Length * 2];
        // With neither rate nor burst, as for particles handed in through Set, the places count as
        // world places and the object's matrix is left out.
        var world = particles.Settings.World || particles.Settings.Rate == 0 && particles.Settings.Burst == 0;
        var place = particles.Transform.ToWorldMatrix;
        // The length of the matrix's first row is the scale along x; uneven scales still give one
        // size.
        var size = world ? 1 : new Vector3(place.M11, place.M12, place.M13).Length();
        var tint = particles.Tint.ToVector();
        for (var i = 0; i < shown.Length; i++)
        {
            ref readonly var one = ref shown[i];
            var at = world ? one.Place : Vector3.Transform(one.Place, place);
            var angle = float.DegreesToRadians(one.Angle);
            // Sends half the diameter: size 0.1 under scale 2 becomes 0.1.
            _rows[i] = new(new(at, one.Size * size / 2), one.Color.ToVector() * tint,
                new(MathF.Cos(angle), MathF.Sin(angle), 0, 0));
        }
        Send(shown.Length);
        var material = particles.Materials.Count > 0 ? particles.Materials[0] : particles.Standard;
        var program = material.Programs[ShaderPass.Color];
        program.Use();
        material.Apply(program);
        program.Set("toScreen", view.ToScreen);
        program.Set("right", view.Right);
        program.Set("up", view.Up);
        program.Set("dotKind", particles.Settings.Picture != null || material.GetTexture("_MainTex") != null
            ? 0
            : particles.Settings.Glows ? 2 : 1);
        if (PictureOf(particles.Settings.Picture) is { } picture)
            picture.Gpu.Bind(TextureUnits.Picture);
        GpuState.Blend(particles.Settings.Glows ? Blend.Add : material.Shader.Blend);
        // Both sides are drawn here; culling goes back on for whatever is drawn next.
        Gpu.Gl.Disable(EnableCap.CullFace);
        Gpu.Gl.DrawArraysInstanced(PrimitiveType.TriangleStrip, 0, 4, (uint)shown.Length);
        Gpu.Gl.Enable(EnableCap.CullFace);
        DrawCount.Add(shown.Length * 2);
    }

    void Send(int count)
    {
        _array ??= new GpuVertices();
        _buffer ??= new GpuBuffer(BufferTargetARB.ArrayBuffer);
        _array.Bind();
        _buffer.Fill<Row>(_rows.AsSpan(0, count), often: true);
        // The three vectors start at bytes 0, 16 and 32 and advance once per particle, not per
        // corner.
        for (uint i = 0; i < 3; i++)
            GpuVertices.Attribute(i, 4, VertexAttribPointerType.Float, Row.Size, (int)i * 16, perCopy: true);
    }

    Texture? PictureOf(string? path)
    {
        if (path == null)
            return null;
        if (_pictures.TryGetValue(path, out var texture))
            return texture;
        texture = Resources.Get<Sprite>(path)?.ToTexture() ?? Resources.Get<Texture>(path);
        if (texture == null)
            Log.Error($"No picture '{path}' for particles");
        // A failed search is remembered as null too, so a missing path is searched and logged once
        // instead of at each draw.
        return _pictures[path] = texture;
    }
}

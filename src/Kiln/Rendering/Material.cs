/*
 * Keeps a shader together with the values and keywords that differ from its defaults, and finds
 * the programs that fit them. Values are looked up by name, first among the material's own, then
 * among the shader's properties. Programs are fetched when first asked for and kept until the
 * shader or a keyword changes. For drawing, a caller takes one of these sets, puts a program in
 * use and lets Apply fill it.
 */
namespace Kiln;

/// <summary>A shader with its values.</summary>
public class Material(Shader shader) : EngineObject
{
    record struct Entry(string Name, Vector4 Value, Texture? Texture);

    static readonly PerRun<int> _made = new(() => 0);

    Entry[] _values = [];
    /// <summary>
    /// Sorted, separated by single spaces and free of repeats when Switch has written it, so the
    /// same set of words gives the same text.
    /// </summary>
    string _keywords = "";
    Shader _shader = shader;
    /// <summary>
    /// The key holds only the further words, not the shader or the keywords, so a change of either
    /// must clear it.
    /// </summary>
    readonly Dictionary<string, ShaderPrograms> _programs = [];

    internal int Number { get; } = ++_made.Value;

    public Shader Shader
    {
        get => _shader;
        set
        {
            // Values stay, by name: a property that both shaders have keeps what was set.
            _shader = value;
            _programs.Clear();
        }
    }

    /// <summary>-1: the shader's.</summary>
    public int Queue { get; set; } = -1;

    /// <summary>Ceilings and walls behind the camera do without.</summary>
    public bool CastsShadow { get; set; } = true;

    /// <summary>
    /// Lets through what is behind it, by its alpha, also when its shader doesn't. It needs a queue from 3000 on.
    /// </summary>
    public bool IsSeeThrough
    {
        get;
        set
        {
            field = value;
            Switch("SEETHROUGH", value);
        }
    }

    /// <summary>
    /// Only a shader without blending is switched to alpha; one that blends in its own way keeps
    /// that.
    /// </summary>
    internal Blend Blend => IsSeeThrough && _shader.Blend == Blend.None ? Blend.Alpha : _shader.Blend;
    internal int RealQueue => Queue < 0 ? _shader.Queue : Queue;

    /// <summary>
    /// The order counts: setting IsSeeThrough rewrites the keywords, and the full list then
    /// replaces them. Entries are structs, so the copy's values change on their own, while both
    /// share the textures.
    /// </summary>
    public Material Copy() => new(_shader)
    {
        Name = Name,
        Queue = Queue,
        CastsShadow = CastsShadow,
        IsSeeThrough = IsSeeThrough,
        _values = [.. _values],
        _keywords = _keywords,
    };

    /// <summary>Its shader has a property of this name.</summary>
    public bool Has(string property)
    {
        foreach (var known in _shader.Properties)
            if (known.Name == property)
                return true;
        return false;
    }

    /// <summary>
    /// Fills all four components, so GetFloat can read the first.
    /// </summary>
    public void Set(string property, float value) => Slot(property).Value = new(value);
    public void Set(string property, Vector4 value) => Slot(property).Value = value;
    public void Set(string property, Color value) => Slot(property).Value = value.ToVector();
    public void Set(string property, Texture? value) => Slot(property).Texture = value;

    public float GetFloat(string property) => GetVector(property).X;

    public Vector4 GetVector(string property)
    {
        foreach (ref readonly var entry in _values.AsSpan())
            if (entry.Name == property)
                return entry.Value;
        foreach (var known in _shader.Properties)
            if (known.Name == property)
                return known.Default;
        return default;
    }

    public Texture? GetTexture(string property)
    {
        foreach (ref readonly var entry in _values.AsSpan())
            if (entry.Name == property)
                return entry.Texture;
        return null;
    }

    /// <summary>Defines or removes a word that the shader's text asks for.</summary>
    public void Switch(string keyword, bool on)
    {
        var words = _keywords.Split(' ', StringSplitOptions.RemoveEmptyEntries).Where(word => word != keyword);
        // The word is taken out before it is added, so switching it on twice leaves it there once.
        // With "B" present, switching on "A" gives "A B".
        _keywords = string.Join(' ', (on ? words.Append(keyword) : words).Order());
        _programs.Clear();
    }

    public bool IsOn(string keyword) => _keywords.Split(' ').Contains(keyword);

    /// <summary>Moves on with every change.</summary>
    internal int Version { get; private set; }

    ref Entry Slot(string property)
    {
        // Counts before the caller writes through the reference, and also when the same value is
        // set again.
        Version++;
        for (var i = 0; i < _values.Length; i++)
            if (_values[i].Name == property)
                return ref _values[i];
        // A new entry starts with the shader's default, so setting only a texture leaves the
        // vector as it was. The array is replaced here, so a reference from an earlier call must
        // not be kept.
        _values = [.. _values, new(property, GetVector(property), null)];
        return ref _values[^1];
    }

    internal ShaderPrograms Programs => ProgramsWith(GraphicsQuality.IsSimple ? "SIMPLE" : "");

    /// <summary>Still things without a graphics card: lit by their vertices, unless the shader has a say in it.</summary>
    internal ShaderPrograms PlainPrograms =>
        !GraphicsQuality.IsSimple || !_shader.CanLightVertices
            ? Programs
            : ProgramsWith(GetTexture("_MainTex").Exists() ? "SIMPLE BYVERTEX PICTURE" : "SIMPLE BYVERTEX");

    /// <summary>The shader with further words defined.</summary>
    internal ShaderPrograms ProgramsWith(string words)
    {
        // Keywords "SEETHROUGH" with "SIMPLE" ask for "SEETHROUGH SIMPLE"; trimming removes the
        // space that is left when either is empty.
        if (!_programs.TryGetValue(words, out var programs))
            _programs[words] = programs = _shader.Programs($"{_keywords} {words}".Trim());
        return programs;
    }

    /// <summary>Hands all values to the program in use.</summary>
    internal void Apply(GpuProgram program)
    {
        var unit = TextureUnits.FirstLayer;
        foreach (var property in _shader.Properties)
        {
            if (property.IsTexture)
            {
                var isPicture = property.Name == "_MainTex";
                var texture = GetTexture(property.Name).OrNone() ?? (isPicture ? PlainTextures.White : PlainTextures.Clear);
                // Other textures take units in the order of the shader's properties, and an unset
                // one uses up its unit too. So the samplers must be numbered in that same order.
                texture.Gpu.Bind(isPicture ? TextureUnits.Picture : unit++);
                continue;
            }
            var value = GetVector(property.Name);
            switch (property.Type)
            {
                case "float": program.Set(property.Name, value.X); break;
                case "vec2": program.Set(property.Name, new Vector2(value.X, value.Y)); break;
                case "vec3": program.Set(property.Name, new Vector3(value.X, value.Y, value.Z)); break;
                case "vec4": program.Set(property.Name, value); break;
                // Any other type is handed over as an integer, cut towards zero: 2.9 becomes 2.
                default: program.Set(property.Name, (int)value.X); break;
            }
        }
    }
}

/// <summary>What stands in for textures that nobody set.</summary>
static class PlainTextures
{
    /// <summary>
    /// White stands in for the main picture; the other, zero in all four channels, for every
    /// further layer.
    /// </summary>
    static readonly PerRun<(Texture White, Texture Clear)> _all = new(() => (Dot(new(255, 255, 255, 255)), Dot(default)));

    public static Texture White => _all.Value.White;
    public static Texture Clear => _all.Value.Clear;

    static Texture Dot(Rgba color)
    {
        var dot = new Texture(1, 1);
        dot.Pixels()[0] = color;
        return dot;
    }
}

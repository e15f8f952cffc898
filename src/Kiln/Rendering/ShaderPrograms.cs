namespace Kiln;

enum ShaderPass { Color, Depth, Outline }

/// <summary>A shader with one set of keywords on the graphics card, one program a pass.</summary>
sealed class ShaderPrograms(Shader shader, string keywords)
{
    readonly GpuProgram?[] _programs = new GpuProgram?[3];

    /// <summary>Tells programs apart when drawing is sorted.</summary>
    public int Order { get; } = HashCode.Combine(keywords, shader.Name);

    public GpuProgram this[ShaderPass pass] => _programs[(int)pass] ??= Make(pass);

    GpuProgram Make(ShaderPass pass)
    {
        var (vertex, pixel) = ShaderText.Join(shader, keywords, pass);
        if (Gpu.Find(vertex + pixel) is { } known)
            return known;
        var program = Gpu.Keep(vertex + pixel, new GpuProgram(shader.Name, vertex, pixel));
        program.Use();
        program.Set("shadowMap", TextureUnits.Shadows);
        program.Set("mirror", TextureUnits.Mirror);
        var unit = TextureUnits.FirstLayer;
        foreach (var property in shader.Properties)
            if (property.IsTexture)
                program.Set(property.Name, property.Name == "_MainTex" ? TextureUnits.Picture : unit++);
        return program;
    }
}

static class TextureUnits
{
    public const int Picture = 0, Shadows = 1, Mirror = 2, FirstLayer = 3;

    /// <summary>For changing textures without disturbing those that are about to be drawn with.</summary>
    public const int Work = 15;
}

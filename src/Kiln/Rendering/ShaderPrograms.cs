using System.IO;
using System.Threading.Tasks;

namespace Kiln;

enum ShaderPass { Color, Depth, Outline }

/// <summary>A shader with one set of keywords on the graphics card, one program a pass.</summary>
sealed class ShaderPrograms(Shader shader, string keywords)
{
    readonly GpuProgram?[] _programs = new GpuProgram?[3];
    readonly Task<GpuProgram>?[] _ahead = new Task<GpuProgram>?[3];
    readonly bool[] _drawn = new bool[3];
    bool _isFaulty;

    /// <summary>Tells programs apart when drawing is sorted.</summary>
    public int Order { get; } = HashCode.Combine(keywords, shader.Name);

    /// <summary>True when drawing needn't wait for it; else another thread begins to compile it, where there is one.</summary>
    public bool Has(ShaderPass pass)
    {
        if (_programs[(int)pass] != null)
            return true;
        if (Gpu.Compiler is not { } compiler)
            return false;
        return (_ahead[(int)pass] ??= compiler.Run(() => Compile(pass))).IsCompleted;
    }

    /// <summary>
    /// The drawing thread still has its own part of the first draw to do, which is short after the other thread's.
    /// </summary>
    public bool IsFresh(ShaderPass pass) => !_drawn[(int)pass];

    public void DrawFirst(ShaderPass pass)
    {
        _drawn[(int)pass] = true;
        this[pass].Use();
        FirstDraw.Of(shader, pass);
    }

    public GpuProgram this[ShaderPass pass] => _programs[(int)pass] ??= MakeOrReplace(pass);

    /// <summary>A faulty text of one feature mustn't darken the whole picture.</summary>
    GpuProgram MakeOrReplace(ShaderPass pass)
    {
        var plain = shader.Kind.ToString();
        try
        {
            if (!_isFaulty)
                return Make(pass);
        }
        catch (InvalidDataException fault) when (shader.Name != plain)
        {
            Log.Error(fault.Message);
            _isFaulty = true;
        }
        return Shader.Need(plain).Programs("")[pass];
    }

    /// <summary>Throws with the line when the text has a fault.</summary>
    public GpuProgram Make(ShaderPass pass)
    {
        try
        {
            if (_ahead[(int)pass] is { } ahead)
                return ahead.GetAwaiter().GetResult();
        }
        catch (InvalidOperationException)
        {
            // The other thread has no context after all.
        }
        return Compile(pass);
    }

    /// <summary>On the drawing thread or the compiler's.</summary>
    GpuProgram Compile(ShaderPass pass)
    {
        var (vertex, pixel) = ShaderText.Join(shader, keywords, pass);
        if (Gpu.Find(vertex + pixel) is { } known)
            return known;
        var program = new GpuProgram(shader.Name, vertex, pixel);
        program.Use();
        program.Set("shadowMap", TextureUnits.Shadows);
        program.Set("mirror", TextureUnits.Mirror);
        var unit = TextureUnits.FirstLayer;
        foreach (var property in shader.Properties)
            if (property.IsTexture)
                program.Set(property.Name, property.Name == "_MainTex" ? TextureUnits.Picture : unit++);
        if (Gpu.IsCompiling)
        {
            FirstDraw.Of(shader, pass);
            Gpu.Gl.Finish();   // only then the other context may use it
        }
        return Gpu.Keep(vertex + pixel, program);
    }
}

static class TextureUnits
{
    public const int Picture = 0, Shadows = 1, Mirror = 2, FirstLayer = 3;

    /// <summary>For changing textures without disturbing those that are about to be drawn with.</summary>
    public const int Work = 15;
}

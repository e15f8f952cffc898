using System.IO;
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>A vertex and a fragment shader, linked.</summary>
sealed unsafe class GpuProgram
{
    static readonly string[] Blocks = ["Light", "Bones", "Looks"];

    readonly uint _id;
    readonly Dictionary<string, int> _places = [];

    /// <param name="name">For the error line when the text doesn't compile.</param>
    /// <param name="vertex">Without the version line.</param>
    /// <param name="fragment">Without the version line.</param>
    public GpuProgram(string name, string vertex, string fragment)
    {
        var gl = Gpu.Gl;
        _id = gl.CreateProgram();
        Attach(name, ShaderType.VertexShader, vertex);
        Attach(name, ShaderType.FragmentShader, "#define PIXELS\n" + fragment);
        gl.LinkProgram(_id);
        if (gl.GetProgram(_id, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidDataException($"Shader '{name}' can't be linked: {gl.GetProgramInfoLog(_id)}");
        for (uint i = 0; i < Blocks.Length; i++)
        {
            var block = gl.GetUniformBlockIndex(_id, Blocks[i]);
            if (block != uint.MaxValue)
                gl.UniformBlockBinding(_id, block, i);
        }
    }

    /// <summary>
    /// Made of embedded texts, <c>name.vertex.glsl</c> and <c>name.pixel.glsl</c>, the first time it is asked for.
    /// </summary>
    /// <param name="name">Of the files.</param>
    /// <param name="common">A text that both begin with.</param>
    /// <param name="simple">Defines the word SIMPLE: without a graphics card.</param>
    /// <param name="vertex">Whose vertex text it takes, if not its own.</param>
    public static GpuProgram Read(string name, string? common = null, bool simple = false, string? vertex = null)
    {
        var key = simple ? name + " simple" : name;
        if (Gpu.Find(key) is { } known)
            return known;
        var head = (simple ? "#define SIMPLE\n" : "") + (common == null ? "" : Text(common));
        return Gpu.Keep(key, new GpuProgram(name, head + Text((vertex ?? name) + ".vertex"), head + Text(name + ".pixel")));
    }

    public static string Text(string name)
    {
        using var stream = typeof(GpuProgram).Assembly.GetManifestResourceStream("shaders/" + name)
            ?? throw new FileNotFoundException($"No shader text '{name}'.");
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }

    void Attach(string name, ShaderType type, string text)
    {
        var gl = Gpu.Gl;
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, "#version 330 core\n" + text);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidDataException($"{type} '{name}' doesn't compile: {gl.GetShaderInfoLog(shader)}");
        gl.AttachShader(_id, shader);
        gl.DeleteShader(shader);
    }

    public void Use() => Gpu.Gl.UseProgram(_id);

    /// <summary>-1 where the shader doesn't use it; setting it is then without effect.</summary>
    public int Place(string name)
    {
        if (!_places.TryGetValue(name, out var place))
            _places[name] = place = Gpu.Gl.GetUniformLocation(_id, name);
        return place;
    }

    // The program must be in use.
    public void Set(string name, int value) => Gpu.Gl.Uniform1(Place(name), value);
    public void Set(string name, float value) => Gpu.Gl.Uniform1(Place(name), value);
    public void Set(string name, Vector2 value) => Gpu.Gl.Uniform2(Place(name), value.X, value.Y);
    public void Set(string name, Vector3 value) => Gpu.Gl.Uniform3(Place(name), value.X, value.Y, value.Z);
    public void Set(string name, Vector4 value) => Gpu.Gl.Uniform4(Place(name), value.X, value.Y, value.Z, value.W);
    public void Set(string name, Matrix4x4 value) => Gpu.Gl.UniformMatrix4(Place(name), 1, false, (float*)&value);
}

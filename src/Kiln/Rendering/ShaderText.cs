/*
 * Builds the shader texts that are compiled and finds the properties that materials can set. Join
 * stacks defines, the common text of the kind, the shader's own text with stubs for absent
 * functions, and the engine's closing text. ShaderPrograms looks programs up by the joined result,
 * so equal texts share one program. Properties works apart from that, on declarations alone, and
 * keeps the first of those with the same name.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Kiln;

/// <summary>Puts a feature's text between what the engine does before and after it.</summary>
static partial class ShaderText
{
    /// <summary>What every text of a kind may use.</summary>
    public static string Common(ShaderKind kind) => kind switch
    {
        ShaderKind.Still or ShaderKind.Particle => GpuProgram.Text("light") + GpuProgram.Text("surface"),
        ShaderKind.Figure => GpuProgram.Text("light") + GpuProgram.Text("surface") + GpuProgram.Text("looks"),
        ShaderKind.Interface => GpuProgram.Text("widget"),
        _ => GpuProgram.Text("screen"),
    };

    /// <summary>A vertex and a fragment text.</summary>
    public static (string Vertex, string Pixel) Join(Shader shader, string keywords, ShaderPass pass)
    {
        // "A=2 B" becomes "#define A 2" and "#define B", each on its own line.
        var defines = string.Concat(keywords.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(word => $"#define {word.Replace('=', ' ')}\n"))
            + (shader.Blend == Blend.None ? "" : "#define SEETHROUGH\n");
        // DEPTH comes after the common text, so an #ifdef there doesn't see it; only what is
        // appended later does.
        var head = defines + Common(shader.Kind) + (pass == ShaderPass.Depth ? "#define DEPTH\n" : "");
        var own = shader.Text + Missing(shader);
        var vertex = shader.Kind switch
        {
            ShaderKind.Still => head + own + GpuProgram.Text("still.vertex"),
            ShaderKind.Figure => head + own + GpuProgram.Text("figure.vertex"),
            ShaderKind.Particle => head + own + GpuProgram.Text("particle.vertex"),
            ShaderKind.Interface => GpuProgram.Text("interface.vertex"),
            _ => head + GpuProgram.Text("screen.vertex"),
        };
        // The pass is matched before the kind, so depth and outline texts are the same for all
        // kinds but for the head.
        var pixel = (shader.Kind, pass) switch
        {
            (_, ShaderPass.Depth) => "void main() { }",
            (_, ShaderPass.Outline) => head + GpuProgram.Text("outline.pixel"),
            (ShaderKind.Still, _) => head + own + GpuProgram.Text("still.pixel"),
            (ShaderKind.Figure, _) => head + GpuProgram.Text("cloth") + own + GpuProgram.Text("eye") + GpuProgram.Text("figure.pixel"),
            (ShaderKind.Particle, _) => head + own + GpuProgram.Text("particle.pixel"),
            (ShaderKind.Interface, _) => head + own + GpuProgram.Text("widget.pixel"),
            _ => head + own + GpuProgram.Text("screen.pixel"),
        };
        return (vertex, pixel);
    }

    /// <summary>
    /// Relies on the order of ShaderKind: Screen and Interface come after Particle and get no
    /// stubs. The search is literal, so a shader must write "void surface(" with just this spacing.
    /// </summary>
    static string Missing(Shader shader) => shader.Kind > ShaderKind.Particle ? "" :
        (shader.Text.Contains("void surface(") ? "" : "void surface(inout Surface s) { }\n")
            + (shader.Bends ? "" : "void bend(inout vec3 place) { }\n");

    /// <summary>The uniforms that materials set; their names begin with an underscore.</summary>
    public static ShaderProperty[] Properties(string text) =>
        [.. Uniform().Matches(text).SelectMany(match =>
            NextName().Split(match.Groups[2].Value).Select(one => Property(match.Groups[1].Value, one))).DistinctBy(p => p.Name)];

    static ShaderProperty Property(string type, string text)
    {
        var parts = text.Split('=', 2, StringSplitOptions.TrimEntries);
        return new(parts[0].Trim(), type, Default(type, parts.Length > 1 ? parts[1] : ""));
    }

    static Vector4 Default(string type, string text)
    {
        // The type goes first, or the 3 of "vec3(1, 0.5, 0)" would count as a number.
        float[] numbers = [.. Number().Matches(text.Replace(type, ""))
            .Select(m => float.Parse(m.Value, CultureInfo.InvariantCulture))];
        // One number fills all four components, as in GLSL; with two or three the rest are zero.
        return numbers.Length switch
        {
            0 => Vector4.Zero,
            1 => new(numbers[0]),
            _ => new(numbers[0], numbers[1], numbers.ElementAtOrDefault(2), numbers.ElementAtOrDefault(3)),
        };
    }

    /// <summary>
    /// Brackets are taken whole, and only declarations at the very start of a line count.
    /// </summary>
    [GeneratedRegex(@"^uniform (\w+) (_\w+(?:[^;(]|\([^)]*\))*);", RegexOptions.Multiline)]
    private static partial Regex Uniform();

    /// <summary>Between two uniforms of one line, not between the numbers of a vector.</summary>
    [GeneratedRegex(@",\s*(?=_)")]
    private static partial Regex NextName();

    [GeneratedRegex(@"-?\d+(\.\d+)?")]
    private static partial Regex Number();
}

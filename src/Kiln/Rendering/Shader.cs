using System.Globalization;
using System.IO;
using System.Reflection;

namespace Kiln;

/// <summary>What a shader's text is wrapped into.</summary>
enum ShaderKind { Still, Figure, Particle, Screen, Interface }

enum Blend { None, Alpha, Add }

readonly record struct ShaderProperty(string Name, string Type, Vector4 Default)
{
    public bool IsTexture => Type == "sampler2D";
}

/// <summary>
/// How a surface looks. Features bring their own as embedded <c>.glsl</c> texts with the functions <c>surface</c> (colour, gloss,
/// normal before light falls on them) and, if wanted, <c>bend</c> (moves places in the world; shadows fall as if it didn't).
/// Lines that begin with <c>//!</c> tell the rest: <c>name</c>, <c>draws</c> (still, figure, particle, screen, interface),
/// <c>queue</c>, <c>blend</c>, and <c>pixels</c>: what follows it is only for pixels.
/// </summary>
public class Shader : EngineObject
{
    sealed class Library
    {
        public readonly Dictionary<string, Shader> Known = new(StringComparer.OrdinalIgnoreCase);
        public readonly HashSet<Assembly> Read = [];
    }

    static readonly PerRun<Library> _library = new(() => new Library());

    readonly Dictionary<string, ShaderPrograms> _programs = [];
    readonly string _text;

    /// <summary>
    /// The queue of its materials unless they set their own: 2000 solid, 2450 cut-out, 3000 see-through, 4000 on top.
    /// </summary>
    public int Queue { get; }

    internal ShaderKind Kind { get; }
    internal Blend Blend { get; }
    internal ShaderProperty[] Properties { get; }

    /// <summary>It moves places, so that nobody can tell what is in view.</summary>
    internal bool Bends { get; }

    /// <summary>It changes with the clock: waves, flags.</summary>
    internal bool Flows { get; }

    /// <summary>Solid, and with the engine's own surface.</summary>
    internal bool CanLightVertices { get; }

    internal string Text => _text;

    Shader(string file, string text)
    {
        var notes = Notes(text);
        Name = notes.GetValueOrDefault("name", file);
        Kind = Enum.Parse<ShaderKind>(notes.GetValueOrDefault("draws", "still"), ignoreCase: true);
        Queue = int.Parse(notes.GetValueOrDefault("queue", "2000"), CultureInfo.InvariantCulture);
        Blend = Enum.Parse<Blend>(notes.GetValueOrDefault("blend", Queue < 3000 ? "none" : "alpha"), ignoreCase: true);
        Bends = text.Contains("void bend(");
        Flows = text.Contains("cameraAt.w");
        CanLightVertices = Kind == ShaderKind.Still && Queue == 2000 && !text.Contains("void surface(");
        _text = text.Replace("//! pixels", "#ifdef PIXELS") + (text.Contains("//! pixels") ? "\n#endif\n" : "\n");
        Properties = ShaderText.Properties(ShaderText.Common(Kind) + text);
    }

    /// <summary>By the name in its text or that of its file, regardless of case.</summary>
    public static Shader? Find(string name) => _library.Value.Known.GetValueOrDefault(name) ?? ReadNew().GetValueOrDefault(name);

    public static IEnumerable<Shader> All => ReadNew().Values;

    /// <summary>Compiles it now instead of when it is first drawn with; a fault in its text throws with the line.</summary>
    public void Prepare() => Programs(GraphicsQuality.IsSimple ? "SIMPLE" : "").Make(ShaderPass.Color);

    internal static Shader Need(string name) => Find(name) ?? throw new InvalidOperationException($"No shader '{name}'");

    internal ShaderPrograms Programs(string keywords)
    {
        if (!_programs.TryGetValue(keywords, out var programs))
            _programs[keywords] = programs = new ShaderPrograms(this, keywords);
        return programs;
    }

    static Dictionary<string, string> Notes(string text) => text.Split('\n')
        .Where(line => line.StartsWith("//!") && line.Contains(':'))
        .ToDictionary(line => line[3..line.IndexOf(':')].Trim(), line => line[(line.IndexOf(':') + 1)..].Trim());

    /// <summary>
    /// All texts with a name, from the engine and whatever is built on it; libraries are loaded late, at their first use.
    /// </summary>
    static Dictionary<string, Shader> ReadNew()
    {
        var library = _library.Value;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies().Where(a => !a.IsDynamic && library.Read.Add(a)))
            foreach (var path in assembly.GetManifestResourceNames().Where(p => p.StartsWith("shaders/")))
                if (Read(assembly, path) is var text && text.StartsWith("//!"))
                {
                    var shader = new Shader(path["shaders/".Length..], text);
                    library.Known[shader.Name] = shader;
                }
        return library.Known;
    }

    static string Read(Assembly assembly, string path)
    {
        using var reader = new StreamReader(assembly.GetManifestResourceStream(path)!);
        return reader.ReadToEnd();
    }
}

using System.IO;
using System.Reflection;
using System.Reflection.Metadata;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;

namespace SnowTown.Art.Making;

/// <summary>
/// Tells by their sources whether two makings of a family would give the same. It knows them as they were compiled: somebody may
/// have changed a file since.
/// </summary>
static class SourceHash
{
    static readonly Dictionary<string, byte[]> Compiled =
        new[] { typeof(SourceHash), typeof(Look.Palette), typeof(Engine) }.SelectMany(type => FilesOf(type.Assembly)).ToDictionary();

    /// <summary>How assets lie in a pack concerns everything.</summary>
    static readonly string[] Formats = ["Kiln/Content", "Kiln/Core/Values.cs", "Kiln/Rendering/Mesh.cs", "Kiln/Rendering/FigureLook.cs"];

    /// <param name="sources">Files and folders below <c>src</c>.</param>
    public static string Of(params string[] sources)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var (file, content) in sources.Concat(Formats).SelectMany(FilesIn).Distinct().OrderBy(f => f.Key, StringComparer.Ordinal))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(file));
            hash.AppendData(content);
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset())[..24];
    }

    static IEnumerable<KeyValuePair<string, byte[]>> FilesIn(string source)
    {
        var files = Compiled.Where(c => c.Key == source || c.Key.StartsWith(source + "/"));
        return files.Any() ? files : throw new DirectoryNotFoundException($"No source '{source}' was compiled");
    }

    /// <summary>The debug information lists them with their hashes.</summary>
    static IEnumerable<KeyValuePair<string, byte[]>> FilesOf(Assembly assembly)
    {
        using var stream = File.OpenRead(Path.ChangeExtension(assembly.Location, ".pdb"));
        using var provider = MetadataReaderProvider.FromPortablePdbStream(stream);
        var reader = provider.GetMetadataReader();
        var root = Path.GetFullPath(Path.Combine(ThisFile(), "../../.."));
        return [.. reader.Documents.Select(reader.GetDocument).Select(document => KeyValuePair.Create(
            Path.GetRelativePath(root, reader.GetString(document.Name)).Replace('\\', '/'), reader.GetBlobBytes(document.Hash)))];
    }

    static string ThisFile([CallerFilePath] string file = "") => file;
}

using System.IO;
using System.Reflection.Metadata;
using System.Security.Cryptography;

namespace SnowTown.Art.Making;

/// <summary>How assets lie in a pack: a change there concerns everything that was made before.</summary>
static class PackFormat
{
    static readonly string[] Sources =
        ["/Kiln/Content/", "/Kiln/Core/Values.cs", "/Kiln/Rendering/Mesh.cs", "/Kiln/Rendering/FigureLook.cs"];

    /// <summary>Of the sources as they were compiled; the debug information lists them with their own hashes.</summary>
    public static readonly string Hash = Read();

    static string Read()
    {
        using var stream = File.OpenRead(Path.ChangeExtension(typeof(PackWriter).Assembly.Location, ".pdb"));
        using var provider = MetadataReaderProvider.FromPortablePdbStream(stream);
        var reader = provider.GetMetadataReader();
        var files = reader.Documents.Select(reader.GetDocument)
            .Select(file => (Name: reader.GetString(file.Name).Replace('\\', '/'), Hash: reader.GetBlobBytes(file.Hash)))
            .Where(file => Array.Exists(Sources, file.Name.Contains)).OrderBy(file => file.Name, StringComparer.Ordinal);
        return Convert.ToHexStringLower(SHA256.HashData([.. files.SelectMany(file => file.Hash)]));
    }
}

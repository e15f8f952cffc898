using System.IO;
using System.Security.Cryptography;
using System.Text;

namespace SnowTown.Art.Making;

/// <summary>Tells by their sources whether two makings of a family would give the same.</summary>
sealed class SourceHash(string root)
{
    /// <summary>How assets lie in a pack concerns every family.</summary>
    static readonly string[] Formats =
    [
        "Kiln/Content", "Kiln/Core/Values.cs", "Kiln/Rendering/Mesh.cs", "Kiln/Rendering/FigureLook.cs",
    ];

    public string Of(Family family)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in Formats.Concat(family.Sources).SelectMany(Files).Distinct().Order(StringComparer.Ordinal))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(file));
            hash.AppendData(File.ReadAllBytes(Path.Combine(root, file)));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset())[..24];
    }

    IEnumerable<string> Files(string source)
    {
        var path = Path.Combine(root, source);
        if (File.Exists(path))
            return [source];
        if (!Directory.Exists(path))
            throw new DirectoryNotFoundException($"No source '{source}' below {root}");
        return Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories)
            .Select(f => Path.GetRelativePath(root, f).Replace('\\', '/'));
    }
}

/*
 * Builds the property list that an app's signature vouches for, with a hash for each file under
 * MacOS, except the program, and under Resources. Of collects the files, describes resources by
 * their content and libraries by their signatures, and puts the rules beside them; the small
 * methods below make the list's elements. Libraries must be signed before Of is called, because
 * their entries are read from their signatures.
 */
using System.IO;
using System.Security.Cryptography;
using System.Xml.Linq;

namespace SnowTown.Seal;

/// <summary>
/// Names each file of an app with its hash. The rules beside them tell the system which files must be named, and how.
/// </summary>
static class ResourceList
{
    const string Code = "MacOS/", Resources = "Resources/";

    /// <param name="contents">The app's folder of that name.</param>
    /// <param name="program">Isn't listed: it carries the list's own hash.</param>
    public static string Of(string contents, string program)
    {
        // Both sets are named relative to contents, with forward slashes and in ordinal order, so
        // the same files give the same list whatever the system's language or order of folders.
        var (code, resources) = (FilesIn(Code).Where(file => file.Path != program), FilesIn(Resources));
        // The older table, files, holds SHA-1 hashes of the resources alone; files2 holds SHA-256
        // and the libraries too. Where several rules fit a name, the greater weight wins:
        // Info.plist fits both "^.*" and "^[^/]+$", but its own rule with 20 leaves it out.
        var list = new XElement("plist", new XAttribute("version", "1.0"), Table(
            ("files", Table(resources.Select(file => (file.Name, Data(Hash(file.Path, SHA1.HashData)))))),
            ("files2", Table([
                .. code.Select(file => (file.Name, Library(file.Path))),
                .. resources.Select(file => (file.Name, Resource(file.Path)))])),
            ("rules", Table(("^Resources/", Yes), ("^version.plist$", Yes))),
            ("rules2", Table(
                ("^.*", Yes),
                (@"^(.*/)?\.DS_Store$", Rule("omit", 2000)),
                ("^(Frameworks|SharedFrameworks|PlugIns|Plug-ins|XPCServices|Helpers|MacOS|Library/(Automator|Spotlight|LoginItems))/", Rule("nested", 10)),
                ("^[^/]+$", Rule("nested", 10)),
                (@"^Info\.plist$", Rule("omit", 20)),
                ("^PkgInfo$", Rule("omit", 20)),
                ("^Resources/", Table(Weight(20)))))));
        var type = new XDocumentType("plist", "-//Apple//DTD PLIST 1.0//EN",
            "http://www.apple.com/DTDs/PropertyList-1.0.dtd", null);
        // The first line is written by hand, since an XElement's text has no XML declaration.
        // UTF-8 must stay true of the bytes that the caller writes.
        return $"<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n{type}\n{list}\n";

        (string Name, string Path)[] FilesIn(string folder) =>
        [
            .. Directory.EnumerateFiles(Path.Combine(contents, folder), "*", SearchOption.AllDirectories)
                .Select(path => (Name: Path.GetRelativePath(contents, path).Replace('\\', '/'), path))
                .OrderBy(file => file.Name, StringComparer.Ordinal),
        ];
    }

    static XElement Yes => new("true");

    static XElement Resource(string path) => Table(("hash2", Data(Hash(path, SHA256.HashData))));

    /// <summary>It answers for itself by the signature that it brings, one for each kind of processor.</summary>
    static XElement Library(string path)
    {
        // The first processor's hash stands for the library, while the requirement accepts any of
        // them: two processors give two cdhash terms joined by "or".
        var hashes = MachProgram.SignatureHashes(File.ReadAllBytes(path));
        return Table(
            ("cdhash", Data(hashes[0])),
            ("requirement", new("string",
                string.Join(" or ", hashes.Select(hash => $"cdhash H\"{Convert.ToHexStringLower(hash)}\"")))));
    }

    static XElement Rule(string what, int weight) => Table((what, Yes), Weight(weight));
    static (string, XElement) Weight(int weight) => ("weight", new("real", weight));
    static XElement Data(byte[] bytes) => new("data", Convert.ToBase64String(bytes));

    /// <summary>
    /// A dict pairs key and value by order alone, so each row becomes two neighbouring elements;
    /// XElement takes the arrays apart when it adds them.
    /// </summary>
    static XElement Table(params IEnumerable<(string Key, XElement Value)> rows) =>
        new("dict", rows.Select(row => new[] { new XElement("key", row.Key), row.Value }));

    /// <summary>
    /// Hashes from the stream, so a large resource needn't be in memory as a whole.
    /// </summary>
    static byte[] Hash(string path, Func<Stream, byte[]> hash)
    {
        using var stream = File.OpenRead(path);
        return hash(stream);
    }
}

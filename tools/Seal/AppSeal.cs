using System.IO;
using System.Text;
using System.Xml.Linq;

namespace SnowTown.Seal;

/// <summary>
/// Seals an app for macOS as a whole, without a certificate: the system then sees that nothing in it is missing or changed,
/// and only asks whether its unknown maker is to be trusted.
/// </summary>
public static class AppSeal
{
    public static void Close(string app)
    {
        var contents = Path.Combine(app, "Contents");
        var description = File.ReadAllBytes(Path.Combine(contents, "Info.plist"));
        var entries = XDocument.Parse(Encoding.UTF8.GetString(description)).Descendants("key")
            .ToDictionary(key => key.Value, key => (XElement)key.NextNode!);
        var program = Path.Combine(contents, "MacOS", entries["CFBundleExecutable"].Value);
        foreach (var library in Directory.GetFiles(Path.Combine(contents, "MacOS")).Where(file => file != program))
            if (File.ReadAllBytes(library) is var bytes && !MachProgram.IsSigned(bytes))
                File.WriteAllBytes(library, MachProgram.Sign(bytes, Path.GetFileNameWithoutExtension(library)));
        var files = Encoding.UTF8.GetBytes(ResourceList.Of(contents, program));
        var seal = Directory.CreateDirectory(Path.Combine(contents, "_CodeSignature"));
        File.WriteAllBytes(Path.Combine(seal.FullName, "CodeResources"), files);
        File.WriteAllBytes(program,
            MachProgram.Sign(File.ReadAllBytes(program), entries["CFBundleIdentifier"].Value, description, files));
    }
}

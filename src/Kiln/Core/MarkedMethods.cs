using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using SkiaSharp;

namespace Kiln;

/// <summary>
/// Finds the methods that make templates, scenes and sprites. It reads the assembly's tables instead of asking reflection
/// for every method, so the start costs a few milliseconds, and a method costs nothing before it is used.
/// </summary>
static class MarkedMethods
{
    readonly record struct Mark(string Attribute, string Path, int Index, Assembly Assembly, int Token)
    {
        public MethodInfo Method => (MethodInfo)Assembly.ManifestModule.ResolveMethod(Token)!;
        public string Name => Path[(Path.LastIndexOf('/') + 1)..];
    }

    public static void Register(Assembly assembly)
    {
        foreach (var mark in Find(assembly))
            switch (mark.Attribute)
            {
                case nameof(TemplateAttribute):
                    Resources.Add(mark.Path, () =>
                        new ObjectTemplate(mark.Method.CreateDelegate<Action<SceneObject>>()) { Name = mark.Name });
                    break;
                case nameof(SpriteAttribute):
                    Resources.Add(mark.Path, () => MakeSprite(mark));
                    break;
                case nameof(SceneAttribute):
                    Scenes.Add(mark.Path, () => mark.Method.CreateDelegate<Action>()(), mark.Index);
                    break;
            }
    }

    static Sprite MakeSprite(Mark mark)
    {
        var look = mark.Method.GetCustomAttributes<SpriteAttribute>().First(look => look.Path == mark.Path);
        return Sprite.Draw(look.Width, look.Height, mark.Method.CreateDelegate<Action<SKCanvas>>(), look.Border);
    }

    static unsafe IEnumerable<Mark> Find(Assembly assembly)
    {
        var found = new List<Mark>();
        if (!assembly.TryGetRawMetadata(out var start, out var length))
            return found;
        var tables = new MetadataReader(start, length);
        foreach (var handle in tables.CustomAttributes)
        {
            var attribute = tables.GetCustomAttribute(handle);
            if (attribute.Parent.Kind != HandleKind.MethodDefinition || NameOf(tables, attribute) is not { } name)
                continue;
            var arguments = tables.GetBlobReader(attribute.Value);
            arguments.ReadUInt16();
            var path = arguments.ReadSerializedString()!;
            var index = name == nameof(SceneAttribute) ? ReadIndex(arguments) : -1;
            found.Add(new Mark(name, path, index, assembly, MetadataTokens.GetToken(attribute.Parent)));
        }
        return found;
    }

    /// <summary>The only property that a scene's attribute may set.</summary>
    static int ReadIndex(System.Reflection.Metadata.BlobReader arguments)
    {
        if (arguments.ReadUInt16() == 0)
            return -1;
        arguments.ReadUInt16();   // "a property", "a number"
        arguments.ReadSerializedString();
        return arguments.ReadInt32();
    }

    /// <summary>Null unless it is one of the engine's, seen from another assembly.</summary>
    static string? NameOf(MetadataReader tables, CustomAttribute attribute)
    {
        if (attribute.Constructor.Kind != HandleKind.MemberReference)
            return null;
        var type = tables.GetMemberReference((MemberReferenceHandle)attribute.Constructor).Parent;
        if (type.Kind != HandleKind.TypeReference)
            return null;
        var reference = tables.GetTypeReference((TypeReferenceHandle)type);
        return tables.StringComparer.Equals(reference.Namespace, nameof(Kiln)) ? tables.GetString(reference.Name) : null;
    }
}

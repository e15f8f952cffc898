using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace SnowTown.Art.Making;

/// <summary>
/// Tells whether two makings of a thing would give the same: by the values that it is made from, and by the compiled code of all
/// that our own workshop does for it. So a source that somebody edits meanwhile can't confuse it.
/// </summary>
sealed class CodeHash
{
    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly Assembly[] Workshop = [typeof(CodeHash).Assembly, typeof(Look.Palette).Assembly];
    static readonly ConcurrentDictionary<MethodBase, CompiledMethod> Read = [];

    readonly IncrementalHash _hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);

    /// <summary>Members by when they were met first: the compiler's own names for them change too easily.</summary>
    readonly Dictionary<MemberInfo, int> _met = [];
    readonly Queue<MethodBase> _toRead = [];

    public static string Of(params ReadOnlySpan<object> values)
    {
        var hash = new CodeHash();
        hash.Add(PackFormat.Hash);
        foreach (var value in values)
            hash.AddValue(value);
        while (hash._toRead.TryDequeue(out var method))
            hash.AddCode(Read.GetOrAdd(method, CompiledMethod.Read));
        return Convert.ToHexStringLower(hash._hash.GetHashAndReset())[..24];
    }

    void Add(string text) => _hash.AppendData(Encoding.UTF8.GetBytes(text + "\n"));

    void AddValue(object? value)
    {
        switch (value)
        {
            case null or IConvertible or IFormattable:
                Add(FormattableString.Invariant($"{value}"));
                break;
            case Delegate work:
                AddMember(work.Method);
                AddFields(work.Target);
                break;
            case IEnumerable list:
                foreach (var item in list)
                    AddValue(item);
                Add("end");
                break;
            default:
                AddFields(value);
                break;
        }
    }

    void AddFields(object? value)
    {
        for (var type = value?.GetType(); type != null && type != typeof(object); type = type.BaseType)
        {
            AddMember(type);
            foreach (var field in InOrder(type.GetFields(Own)))
                AddValue(field.GetValue(value));
        }
    }

    void AddCode(CompiledMethod method)
    {
        _hash.AppendData(method.Instructions);
        foreach (var (text, member) in method.Names)
            AddName(text, member);
    }

    void AddMember(MemberInfo member) => AddName(CompiledMethod.NameOf(member), member);

    void AddName(string text, MemberInfo? member)
    {
        Add(text);
        if (member == null || !IsOurs(member) || member is Type { HasElementType: true } or Type { IsGenericParameter: true })
            return;
        var plain = member.Module.ResolveMember(member.MetadataToken)!;
        Add($"{_met.GetValueOrDefault(plain, _met.Count)}");
        if (!_met.TryAdd(plain, _met.Count))
            return;
        if (plain is MethodBase method)
            _toRead.Enqueue(method);
        if (plain is FieldInfo { IsStatic: true, DeclaringType.TypeInitializer: { } filling })
            AddMember(filling);
        if (plain is Type type)
            AddUnnamed(type);
        else if (plain.DeclaringType is { } owner)
            AddMember(owner);
    }

    /// <summary>How things are kept doesn't change them.</summary>
    static bool IsOurs(MemberInfo member) =>
        Workshop.Contains(member.Module.Assembly)
            && (member as Type ?? member.DeclaringType)?.Namespace != typeof(CodeHash).Namespace;

    /// <summary>
    /// What happens without a call by name: whoever has an object has made it, and others call what it overrides.
    /// </summary>
    void AddUnnamed(Type type)
    {
        foreach (var constructor in InOrder(type.GetConstructors(Own)))
            AddMember(constructor);
        foreach (var method in InOrder(type.GetMethods(Own)).Where(m => m.IsVirtual))
            AddMember(method);
    }

    /// <summary>As in the source; else those come first that somebody has asked for before.</summary>
    static IEnumerable<T> InOrder<T>(T[] members) where T : MemberInfo => members.OrderBy(m => m.MetadataToken);
}

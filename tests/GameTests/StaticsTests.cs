using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using SnowTown.Start;

/// <summary>What changes and outlives a run carries listeners and numbers into the next one; it belongs into a PerRun.</summary>
public class StaticsTests
{
    const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Assembly[] Ours =
        [typeof(Engine).Assembly, typeof(Context).Assembly, typeof(Opening).Assembly, typeof(SnowTown.Look.Palette).Assembly];

    [Fact]
    public void NoChangeableStaticOutlivesARun() =>
        Assert.Empty(Ours.SelectMany(assembly => assembly.GetTypes())
            .Where(type => !type.IsDefined(typeof(CompilerGeneratedAttribute)) && !type.Name.Contains('<')
                && !type.ContainsGenericParameters)
            .SelectMany(type => type.GetFields(Statics))
            .Where(field => IsChangeable(field) && !OutlivesRuns.Contains(NameOf(field)))
            .Select(NameOf));

    /// <summary>The number of the run itself, and the first context, which every start of the game resets.</summary>
    static readonly HashSet<string> OutlivesRuns = ["GameRun.<Number>k__BackingField", "Context.<First>k__BackingField"];

    static string NameOf(FieldInfo field) => $"{field.DeclaringType!.Name}.{field.Name}";

    static bool IsChangeable(FieldInfo field) =>
        !field.IsLiteral && (!field.IsInitOnly || typeof(Delegate).IsAssignableFrom(field.FieldType)
            && field.IsDefined(typeof(CompilerGeneratedAttribute))
            || IsCollection(field.FieldType));

    /// <summary>Fixed tables are arrays or frozen; a list can grow.</summary>
    static bool IsCollection(Type type) =>
        typeof(IList).IsAssignableFrom(type) && !type.IsArray || type.IsGenericType
            && type.GetGenericTypeDefinition() == typeof(Queue<>);
}

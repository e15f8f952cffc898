using System.Reflection;

namespace SnowTown.Foundation.Reflection;

/// <summary>Finds types by their simple name. Every loaded assembly is asked for its first one.</summary>
public static class ReflectionUtils
{
    internal static IEnumerable<Type> AllTypes => AppDomain.CurrentDomain.GetAssemblies().SelectMany(TypesOf);

    /// <summary>None when no type of that name can be made without parameters.</summary>
    public static object? Create(string typeName) =>
        FindTypes(typeName).Where(CanBeMade).Select(type => type.GetConstructor([])).OfType<ConstructorInfo>()
            .FirstOrDefault()?.Invoke(null);

    public static IEnumerable<Type> FindTypes(string name) => FindTypes(type => type.Name == name);

    /// <summary>The base type itself doesn't count.</summary>
    public static IEnumerable<Type> FindTypes(string name, Type baseType) =>
        FindTypes(type => type.Name == name && type.IsSubclassOf(baseType));

    internal static bool CanBeMade(Type type) => !type.IsAbstract && !type.ContainsGenericParameters;

    static List<Type> FindTypes(Func<Type, bool> fits) =>
        [.. AppDomain.CurrentDomain.GetAssemblies().Select(assembly => TypesOf(assembly).FirstOrDefault(fits)).OfType<Type>()];

    static IEnumerable<Type> TypesOf(Assembly assembly)
    {
        try
        {
            return assembly.GetTypes();
        }
        catch (ReflectionTypeLoadException error)
        {
            return error.Types.OfType<Type>();   // some lean on a library that isn't there
        }
    }
}

/// <summary>Makes objects of whatever class implements an interface.</summary>
public static class ReflectiveFactory<T> where T : class
{
    static readonly Lazy<Type[]> _implementors = new(() =>
        [.. ReflectionUtils.AllTypes.Where(type => type.GetInterfaces().Any(known => known.Name == typeof(T).Name))]);

    static ReflectiveFactory()
    {
        if (!typeof(T).IsInterface)
            throw new ArgumentException("GetImplementros() only works on interfaces!");
    }

    public static IReadOnlyList<Type> Implementors => _implementors.Value;

    public static T? CreateProvider(string className, object[] parameters) =>
        Implementors.FirstOrDefault(type => type.Name == className) is { } found ? CreateProvider(found, parameters) : null;

    /// <summary>Of the first class that can be made with these.</summary>
    public static T? CreateProvider(object[] parameters) =>
        Implementors.Select(type => CreateProvider(type, parameters)).FirstOrDefault(made => made != null);

    public static T? CreateProvider(Type implementor, object[] parameters) =>
        ReflectionUtils.CanBeMade(implementor)
            ? implementor.GetConstructor([.. parameters.Select(parameter => parameter.GetType())])?.Invoke(parameters) as T
            : null;

    /// <summary>One that is in the game already, else a new one.</summary>
    public static T? FindProvider() => SceneObject.FindFirst<T>() ?? CreateProvider([]);
}

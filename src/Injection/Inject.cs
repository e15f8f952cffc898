namespace Injection;

/// <summary>On a property: the context fills it by its type, and by the name when there is one.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class InjectAttribute(object? name = null) : Attribute
{
    public object? Name => name;
}

/// <summary>On one method: runs once all marked properties are filled.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class AfterInjectionAttribute : Attribute;

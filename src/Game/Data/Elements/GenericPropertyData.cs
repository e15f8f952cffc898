/*
 * Keeps named values as text in a list and turns them into flags and numbers when they are read.
 * Reading and writing both go through GetIndexOrCreate, so a mere read can make the list longer.
 * Numbers are parsed in the invariant culture, so the computer's language doesn't change what a
 * text means.
 */
using System.Globalization;

namespace SnowTown.Data.Elements;

public enum PropertyType
{
    Bool,
    Float,
    Image,
    Int,
    Prefab,
    String,
}

/// <summary>A named value that has no field of its own, always held as text.</summary>
public sealed class GenericPropertyData
{
    public string? id;
    public PropertyType type;
    public string? value;

    public GenericPropertyData Clone() => (GenericPropertyData)MemberwiseClone();

    public override string ToString() => $"[GenericPropertyData: Id={id}, Type={type}, Value={value}]";
}

/// <summary>A property that is read before it was set is added to the list with its default.</summary>
public static class GenericPropertyListExtensions
{
    /// <summary>
    /// The id alone decides. Type and default matter only for a new entry; one that exists keeps
    /// both its type and its value, even when asked for as another type.
    /// </summary>
    public static int GetIndexOrCreate(this List<GenericPropertyData> list, string id, PropertyType type, string? defaultValue)
    {
        var index = list.FindIndex(property => property.id == id);
        if (index >= 0)
            return index;
        list.Add(new GenericPropertyData { id = id, type = type, value = defaultValue });
        return list.Count - 1;
    }

    /// <summary>
    /// Only the exact text "true" counts, which is what SetProperty writes. The default "False",
    /// "false" and null all read as false.
    /// </summary>
    public static bool GetBoolProperty(this List<GenericPropertyData> list, string id) =>
        list.Read(id, PropertyType.Bool, "False") == "true";

    public static float GetIntProperty(this List<GenericPropertyData> list, string id) =>
        Number(list.Read(id, PropertyType.Int, "0"));

    public static float GetFloatProperty(this List<GenericPropertyData> list, string id) =>
        Number(list.Read(id, PropertyType.Float, "0"));

    /// <summary>
    /// Reading an unknown id adds an entry whose value is null, so null doesn't tell whether the
    /// property was there before.
    /// </summary>
    public static string? GetStringProperty(this List<GenericPropertyData> list, string id) =>
        list.Read(id, PropertyType.String, null);

    public static string? GetImageProperty(this List<GenericPropertyData> list, string id) => list.GetStringProperty(id);

    public static void SetProperty(this List<GenericPropertyData> list, string id, bool flag) =>
        list.SetProperty(id, PropertyType.Bool, flag ? "true" : "false");

    /// <summary>
    /// A new entry gets the value already as its default, and the assignment merely repeats it. For
    /// an existing one the assignment does the work, and the given type is ignored.
    /// </summary>
    public static void SetProperty(this List<GenericPropertyData> list, string id, PropertyType type, string? value) =>
        list[list.GetIndexOrCreate(id, type, value)].value = value;

    static string? Read(this List<GenericPropertyData> list, string id, PropertyType type, string? defaultValue) =>
        list[list.GetIndexOrCreate(id, type, defaultValue)].value;

    /// <summary>
    /// Null, empty or unreadable text gives 0 instead of an exception. The decimal sign is a point:
    /// "1.5" gives 1.5, but "1,5" gives 0.
    /// </summary>
    static float Number(string? text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0;
}

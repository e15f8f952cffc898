/*
 * Looks up tuning values by id in the config rows and turns their text into the type asked for.
 * Each getter goes through Find, which returns a row only if its stored type is the one the getter
 * stands for; otherwise, or when the text can't be parsed, the caller's default holds.
 */
using System.Globalization;
using SnowTown.Foundation.Logging;

namespace SnowTown.Data.Parameters;

public sealed class GeneralParameterConfigData : IConfigData
{
    public string id = "";
    public string? type;    // string, int, float or bool
    public string? value;
    public string? description;

    public string GetTableName() => "general_parameter_config";
    public string GetId() => id;
    public string ToLogString() => $"GeneralParameterConfigData: Id:{id}, Type:{type}, Value:{value}, Description:{description}";
}

/// <summary>Named values that tune services without a new build.</summary>
public sealed class GeneralParameterConfigModel : ConfigModel<GeneralParameterConfigData>
{
    /// <summary>
    /// Only a missing value gives way to the default; an empty text is returned as it is.
    /// </summary>
    public string GetString(string id, string defaultValue = "") =>
        Find("GetString", id, "string")?.value ?? defaultValue;

    /// <summary>
    /// TryParse returns false for null, so a missing row, a wrong type and an unreadable number all
    /// end in the default.
    /// </summary>
    public int GetInt(string id, int defaultValue = 0) =>
        int.TryParse(Find("GetInt", id, "int")?.value, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    /// <summary>
    /// The invariant culture reads "0.5" as one half also on devices whose language writes a
    /// decimal comma.
    /// </summary>
    public float GetFloat(string id, float defaultValue = 0) =>
        float.TryParse(Find("GetFloat", id, "float")?.value, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public bool GetBool(string id, bool defaultValue = false) =>
        bool.TryParse(Find("GetBool", id, "bool")?.value, out var value) ? value : defaultValue;

    GeneralParameterConfigData? Find(string getter, string id, string type)
    {
        var parameter = _configs.Find(row => row.id == id);
        if (parameter == null)
            CoreLogger.LogWarning(_loggerModule, $"{getter}: id=\"{id}\" not found. Returning default value.");
        else if (parameter.type != type)
            CoreLogger.LogWarning(_loggerModule,
                $"{getter}: called for id=\"{id}\" that stored as type={parameter.type}. Returning default value.");
        else
            return parameter;
        return null;
    }
}

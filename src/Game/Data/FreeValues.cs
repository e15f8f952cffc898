/*
 * Gives a saved record four dictionaries, one for each kind of value, and a model to read and
 * write them by key. The type of the argument picks the dictionary in SetData, and Put then stores
 * the value and saves the record. The getters only read and add nothing.
 */
namespace SnowTown.Data;

/// <summary>A saved record with room for single values by key.</summary>
public abstract class FreeValuesData
{
    public Dictionary<string, string> stringKeyValueDic = [];
    public Dictionary<string, int> intKeyValueDic = [];
    public Dictionary<string, float> floatKeyValueDic = [];
    public Dictionary<string, bool> boolKeyValueDic = [];
}

/// <summary>Every value is saved at once.</summary>
public abstract class FreeValuesModel<TStateData> : StateModel<TStateData> where TStateData : FreeValuesData, IStateData, new()
{
    /// <summary>
    /// The kinds don't displace each other: after SetData("a", 1) and SetData("a", 1.5f), GetInt
    /// gives 1 and GetFloat 1.5.
    /// </summary>
    public void SetData(string key, bool value) => Put(_data.boolKeyValueDic, key, value);
    public void SetData(string key, int value) => Put(_data.intKeyValueDic, key, value);
    public void SetData(string key, float value) => Put(_data.floatKeyValueDic, key, value);
    public void SetData(string key, string value) => Put(_data.stringKeyValueDic, key, value);

    // What isn't there reads as false, 0 or "".
    public bool GetBool(string key) => _data.boolKeyValueDic.GetValueOrDefault(key);
    public int GetInt(string key) => _data.intKeyValueDic.GetValueOrDefault(key);
    public float GetFloat(string key) => _data.floatKeyValueDic.GetValueOrDefault(key);
    public string GetString(string key) => _data.stringKeyValueDic.GetValueOrDefault(key, "");

    /// <summary>
    /// Tells a stored 0 or false from a missing one, but not which kind of value lies under the
    /// key.
    /// </summary>
    public bool HasKey(string key) =>
        _data.stringKeyValueDic.ContainsKey(key) || _data.intKeyValueDic.ContainsKey(key)
        || _data.floatKeyValueDic.ContainsKey(key) || _data.boolKeyValueDic.ContainsKey(key);

    /// <summary>
    /// The value must be in place before Save, which would otherwise write the record without it.
    /// An unchanged value is saved again, too.
    /// </summary>
    void Put<T>(Dictionary<string, T> values, string key, T value)
    {
        values[key] = value;
        Save();
    }
}

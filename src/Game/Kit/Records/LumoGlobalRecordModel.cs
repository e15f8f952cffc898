/*
 * Holds the player-wide record and saves it on each change: every property setter and every
 * SetData ends in Change, which writes to _data and then calls Save. The free store exists twice,
 * as JSON text in SaveStr and as the parsed object in m_JsData. Reads go through the parsed
 * object, which JsData builds on first use, and Store writes both so that they stay equal.
 */
using System.Text.Json;
using SnowTown.Data;
using SnowTown.Foundation.Json;

namespace SnowTown.Kit.Records;

public enum GPType
{
    None = 0,
    Test_A = 1,
    Test_B = 2,
}

public sealed class LumoGlobalRecordData : IStateData
{
    public int mGameDuration;        // minutes
    public int mSessionNumber;
    public bool mFirstTimeFlowOver;
    public int mFunnelSceneCount;
    public GPType curLocalGpType;
    public GPType curGpType;
    public string SaveStr = "";      // a JSON object

    public string GetStateName() => "LumoRecordState";
    /// <summary>
    /// Built with nameof, so renaming either field changes the text given out here, while the state
    /// name is a literal and stays.
    /// </summary>
    public IReadOnlyList<string> GetPassingMembers() => [nameof(mGameDuration), nameof(mSessionNumber)];
    public string ToLogString() => GetStateName();
    public override string ToString() => GetStateName();
}

/// <summary>What the game remembers about the player as a whole, and a free store for single values.</summary>
public sealed class LumoGlobalRecordModel : StateModel<LumoGlobalRecordData>
{
    /// <summary>
    /// Null until the first read and again after each sync; JsData then parses SaveStr anew.
    /// </summary>
    DataElement? m_JsData;

    public int GameDuration { get => _data.mGameDuration; set => Change(() => _data.mGameDuration = value); }
    public int SessionNumber { get => _data.mSessionNumber; set => Change(() => _data.mSessionNumber = value); }
    public bool FirstTimeFlowOver { get => _data.mFirstTimeFlowOver; set => Change(() => _data.mFirstTimeFlowOver = value); }
    public int FunnelSceneCount { get => _data.mFunnelSceneCount; set => Change(() => _data.mFunnelSceneCount = value); }
    public GPType CurGPType { get => _data.curGpType; set => Change(() => _data.curGpType = value); }
    public GPType CurLocalGPType { get => _data.curLocalGpType; set => Change(() => _data.curLocalGpType = value); }

    public DataElement JsData => m_JsData ??= Parse(_data.SaveStr);

    public void SetData(string key, bool value) => Store(key, value);
    public void SetData(string key, int value) => Store(key, value);
    public void SetData(string key, float value) => Store(key, value);
    public void SetData(string key, string value) => Store(key, value);

    // What isn't there reads as false, 0 or "".
    public bool GetBool(string key) => HasKey(key) && JsData[key];
    public int GetInt(string key) => HasKey(key) ? JsData[key] : 0;
    public float GetFloat(string key) => HasKey(key) ? JsData[key] : 0f;
    public string GetString(string key) => HasKey(key) ? JsData[key] : "";
    public bool HasKey(string key) => JsData.ContainsKey(key);

    /// <summary>
    /// Without this, reads would still come from the object parsed before the sync, and the next
    /// Store would write its old content over SaveStr.
    /// </summary>
    protected override void PerformAfterSync() => m_JsData = null;

    void Store(string key, DataElement value)
    {
        // A text that couldn't be parsed, or that holds something other than an object, is given
        // up here: after SetData("a", 1) the store is just {"a":1}.
        if (JsData is not DataObject)
            m_JsData = new DataObject();
        JsData[key] = value;
        // The whole object becomes text again for each single value, so many SetData calls in a
        // row cost as many conversions and saves.
        Change(() => _data.SaveStr = JsData.ToString());
    }

    /// <summary>
    /// The change has to run before Save, or the old value would be stored. Equal values aren't
    /// filtered out, so they save too.
    /// </summary>
    void Change(Action change)
    {
        change();
        Save();
    }

    static DataElement Parse(string text)
    {
        try
        {
            return DataElement.Parse(text);
        }
        catch (JsonException e)
        {
            Log.Error($"The free store can't be read and begins anew: {e.Message}");
            return DataElement.Null;
        }
    }
}

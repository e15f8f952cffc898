using SnowTown.Foundation.Extensions;

namespace SnowTown.Kit.Sounds;

/// <summary>Gives sounds their clips.</summary>
public interface ILumoAudioData
{
    /// <summary>Below "Sounds/"; empty for a sound without clips.</summary>
    string GetAudioName(LumoAudioID id);
}

/// <summary>A table of clips. Of several for one sound, each time another one is heard by chance.</summary>
public abstract class LumoAudioBaseData : ILumoAudioData
{
    protected Dictionary<LumoAudioID, List<string>> m_AudioDataDic = [];

    protected LumoAudioBaseData() => InitAudioDatas();

    protected abstract void InitAudioDatas();

    protected void AddAudioData(LumoAudioID id, params string[] names) => m_AudioDataDic.Add(id, [.. names]);

    public virtual string GetAudioName(LumoAudioID id) =>
        m_AudioDataDic.TryGetValue(id, out var names) && names.Count > 0 ? names.GetRandomItem()! : "";
}

using SnowTown.Data;
using SnowTown.Kit;

namespace SnowTown.Rankings.Lists;

/// <summary>Shows that were filmed, each as a text; the last one is the newest.</summary>
public sealed class GameVideoRecordData : IStateData
{
    public List<string> myRecordVideoList = [];
    public List<string> RankVideoList = [];

    /// <summary>A <see cref="GameVideoData"/>.</summary>
    public string newestVideo = "";
    public string SaveStr = "";

    public string GetStateName() => "GameVideoState";
    public string ToLogString() => GetStateName();
    public override string ToString() => GetStateName();
}

/// <summary>For scenes of their own with filmed shows; there is none yet.</summary>
public sealed class GameVideoModul : LumoModuleBase;

/// <summary>Every change is saved at once.</summary>
public sealed class GameVideoRecordModel : StateModel<GameVideoRecordData>
{
    public List<string> MyRecordVideoList
    {
        get => _data.myRecordVideoList;
        set => Change(() => _data.myRecordVideoList = value);
    }

    public List<string> RankVideoList { get => _data.RankVideoList; set => Change(() => _data.RankVideoList = value); }
    public string MyNewestVideo { get => _data.newestVideo; set => Change(() => _data.newestVideo = value); }

    // An index outside of the list changes nothing.
    public void UpdateMyVideo(string newData, int index) => Update(MyRecordVideoList, newData, index);
    public void UpDateRankVideo(string newData, int index) => Update(RankVideoList, newData, index);

    public void AddMyRankVideo(string playerVideoData) => Change(() => MyRecordVideoList.Add(playerVideoData));

    public void RemoveMyRankVideo(int pIndex)
    {
        if (Has(MyRecordVideoList, pIndex))
            Change(() => MyRecordVideoList.RemoveAt(pIndex));
    }

    public string GetMyNewVideo() => MyRecordVideoList.LastOrDefault("");

    void Update(List<string> videos, string newData, int index)
    {
        if (Has(videos, index))
            Change(() => videos[index] = newData);
    }

    static bool Has(List<string> videos, int index) => index >= 0 && index < videos.Count;

    void Change(Action change)
    {
        change();
        Save();
    }
}

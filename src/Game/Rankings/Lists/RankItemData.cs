using System.Text.Json;
using SnowTown.Data;
using SnowTown.Kernel.Contexts;
using SnowTown.Records;

namespace SnowTown.Rankings.Lists;

/// <summary>One of the hundred whom the player has to pass.</summary>
public sealed class RecordVideoData
{
    public int showTimesIndex;
    public string showName = "";
    public bool isMy;
    public string avatarImage = "50head/role_1";
    public int likesNum;
    public int timeBaseFactor = 60;
    public string saveTime = "";
    public int fansNum;
    public int videoDataIndex;

    public RecordVideoData Clone() => (RecordVideoData)MemberwiseClone();
}

public sealed class AllVideos
{
    public List<RecordVideoData> rankVideoData = [];
}

/// <summary>The list of a hundred, and the player's place on it by her fans.</summary>
public sealed class RankItemData
{
    const string VideoDataKey = "VIDEOS_DATA";
    const int Faces = 50, LastPlace = 100;
    const int RunsBeforeDance = 4;

    static readonly PerRun<RankItemData> _instance = new(() => new());

    readonly GameRankVideoStateModel recordStateModel = LumoRoot.GetInstance<GameRankVideoStateModel>()!;
    readonly GameRecordStateModel gameStateModel = LumoRoot.GetInstance<GameRecordStateModel>()!;
    bool isLevelup;

    RankItemData() => InitData();

    public static RankItemData Instance => _instance.Value;

    public AllVideos AllVideosData { get; private set; } = new();

    /// <summary>From 1, as worked out last.</summary>
    public int CharacterCurIndex { get; private set; } = LastPlace;

    static RankData rankData => RankData.Instance;

    /// <summary>As saved; the first time, or when nobody can read it any more, afresh.</summary>
    public void InitData()
    {
        if (recordStateModel.HasKey(VideoDataKey) && GetVideosData() is { rankVideoData.Count: >= LastPlace } saved)
        {
            AllVideosData = saved;
            return;
        }
        AllVideosData = new() { rankVideoData = [.. rankData.GamePlayersName.Select(Opponent)] };
        SaveNewVideosData();
    }

    static RecordVideoData Opponent(string name, int index) => new()
    {
        showName = name,
        fansNum = rankData.GameFansLevelsNum[index],
        avatarImage = $"50head/avatar_{(index % Faces == 0 ? Faces : index % Faces):D2}",
        videoDataIndex = index,
    };

    /// <summary>A new copy of what is saved.</summary>
    public AllVideos? GetVideosData()
    {
        try
        {
            return SavedJson.Read<AllVideos>(recordStateModel.GetString(VideoDataKey));
        }
        catch (JsonException error)
        {
            Log.Warning($"The list of opponents can't be read: {error.Message}");
            return null;
        }
    }

    public void SaveNewVideosData() => SaveNewVideosData(SavedJson.Write(AllVideosData));
    public void SaveNewVideosData(string jsonData) => recordStateModel.SetData(VideoDataKey, jsonData);

    /// <summary>Works out her place; true when it is better than the one she was told last.</summary>
    public bool IsLevelup()
    {
        if (gameStateModel.ShowCompleteTimes == RunsBeforeDance && !gameStateModel.ChangeRankForDance)
        {
            ChangeRankListForDance();
            gameStateModel.ChangeRankForDance = true;
        }
        var next = AllVideosData.rankVideoData.FindIndex(opponent => opponent.fansNum < gameStateModel.CharacterFans);
        if (next < 0)
            return isLevelup;
        CharacterCurIndex = next + 1;
        return isLevelup = CharacterCurIndex < gameStateModel.CharacterLastIndex;
    }

    /// <summary>Two opponents get ahead of her, once.</summary>
    public void ChangeRankListForDance()
    {
        (AllVideosData.rankVideoData[68].fansNum, AllVideosData.rankVideoData[69].fansNum) = (2215, 2150);
        SaveNewVideosData();
    }
}

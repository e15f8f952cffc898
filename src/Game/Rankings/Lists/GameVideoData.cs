using SnowTown.Characters.Looks;
using SnowTown.Kit.Tools;
using SnowTown.Records;

namespace SnowTown.Rankings.Lists;

/// <summary>A filmed show: who stood on which stage, and how it was liked.</summary>
public sealed class GameVideoData
{
    public bool m_NewVideo = true;
    public string m_VideoImagePath = "";
    public GameCharacterVideoData? m_CurCharacterData, m_BattlerCharacterData;

    // -1: none.
    public int m_PlayerCrewIndex = -1, m_BattlerCrewIndex = -1;
    public GameSceneVideoData? m_CurSceneData;
    public LikesBase? likeBase;
    public string? m_BattlerName;
    public int m_BattlerRankIndex, m_PlayerRankIndex;
    public string? m_BattlerAvatarPath, m_PlayerAvatarPath;
}

public sealed class GameCharacterVideoData
{
    public List<string>? m_CurPlayerDressData;
    public List<GameCharacterMakeupData>? m_CurPlayerMakeupData;
    public GameRoleDB? m_CurRoleData;
}

public sealed class GameSceneVideoData
{
    public string[]? m_CurDanceStageData;
    public List<GameSceneEffectData>? m_CurPlayerEffectData;
    public string? m_BattlerMusicName;
    public bool m_havePickedSong;
}

/// <summary>Which effect, and when.</summary>
public sealed class GameSceneEffectData
{
    public int m_Time, m_Index;
}

/// <summary>How a show was liked at the start, and how fast that grows.</summary>
public sealed class LikesBase
{
    public int baseLikeNum, baseFactore;

    /// <summary>Seconds since 1970.</summary>
    public string savetime = "";

    public LikesBase()
    {
    }

    public LikesBase(int likenum, int factore, string time) => (baseLikeNum, baseFactore, savetime) = (likenum, factore, time);
}

public static class VideoDataExtensions
{
    /// <summary>Many at first, then ever more slowly.</summary>
    public static int GetFansNum(this LikesBase likeBase)
    {
        var hours = Math.Max(0, (Clock.Date - QWTool.StringConverToDateTime(likeBase.savetime)).TotalHours);
        return likeBase.baseLikeNum + (int)(Math.Pow(hours, 0.25) * likeBase.baseFactore);
    }
}

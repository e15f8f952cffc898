/*
 * Checks the list of a hundred opponents ordered by fans, the likes that grow with time, and the
 * saved videos. Fans and the last place are written into Record; RankItemData then works out the
 * new place from them. Kill and Restart make the game read its saved data again, so what is
 * asserted afterwards has really been stored.
 */
using SnowTown.Data;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit.Tools;
using SnowTown.Playing;
using SnowTown.Rankings.Lists;
using SnowTown.Records;

namespace GameTests.Rankings;

/// <summary>The list of a hundred, by fans.</summary>
public sealed class RankTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });

    public void Dispose() => _game.Dispose();

    static GameRecordStateModel Record => LumoRoot.GetInstance<GameRecordStateModel>()!;
    static RankItemData Ranks => RankItemData.Instance;

    [Theory]
    [InlineData(3301, 100, 1, true)]
    [InlineData(3300, 100, 2, true)]    // equals stay ahead
    [InlineData(3000, 7, 7, false)]     // no better than before
    [InlineData(1, 100, 100, false)]
    [InlineData(0, 50, 100, false)]     // nobody has fewer
    public void FansMakeThePlace(int fans, int before, int place, bool isBetter)
    {
        (Record.CharacterFans, Record.CharacterLastIndex) = (fans, before);
        // The tuple is evaluated from left to right, so IsLevelup has run before the current place
        // is read.
        Assert.Equal((isBetter, place), (Ranks.IsLevelup(), Ranks.CharacterCurIndex));
        // Asking whether she has climbed must not move the remembered place.
        Assert.Equal(before, Record.CharacterLastIndex);
    }

    [Fact]
    public void AfterTheFourthRunTwoOpponentsGetAheadForGood()
    {
        (Record.ShowCompleteTimes, Record.CharacterFans, Record.CharacterLastIndex) = (4, 2200, 100);
        // Called for its effect: with four runs behind her it also moves the two opponents, and
        // the place is worked out against the changed list.
        Ranks.IsLevelup();
        Assert.Equal(31, Ranks.CharacterCurIndex);

        _game.Kill();
        _game.Until("scene CoverPage");
        Assert.True(Record.ChangeRankForDance);
        // The changed numbers have to come back from the saved list; her 2200 fans lie between
        // these two.
        Assert.Equal((2215, 2150), (Ranks.AllVideosData.rankVideoData[68].fansNum,
            Ranks.AllVideosData.rankVideoData[69].fansNum));
        // The portraits repeat after fifty: entries 0 and 50 share avatar_50, and entry 49 has
        // avatar_49.
        Assert.Equal(("Laura", "50head/avatar_50", "50head/avatar_49", "50head/avatar_50"),
            (Ranks.AllVideosData.rankVideoData[0].showName,
            Ranks.AllVideosData.rankVideoData[0].avatarImage, Ranks.AllVideosData.rankVideoData[49].avatarImage,
                Ranks.AllVideosData.rankVideoData[50].avatarImage));
    }

    [Fact]
    public void ASpoiltListIsMadeAnew()
    {
        // The text breaks off in the middle of the JSON, so reading it fails at the next start and
        // a full list of 100 must take its place.
        LumoRoot.GetInstance<GameRankVideoStateModel>()!.SetData("VIDEOS_DATA", "{\"rankVideoData\":[{");
        _game.Restart();
        _game.Until("scene CoverPage");
        Assert.Equal(100, Ranks.AllVideosData.rankVideoData.Count);
        Assert.Equal(100, Ranks.GetVideosData()!.rankVideoData.Count);
    }

    [Theory]
    [InlineData(16.5, 50)]
    [InlineData(-3, 10)]
    public void ShowsAreLikedMoreAndMoreSlowly(double hoursAgo, int likes)
    {
        // Reckoned from the game's own clock, which the likes are measured against.
        var since = QWTool.ConvertDateTime(Clock.Date.AddHours(-hoursAgo));
        Assert.Equal(likes, new LikesBase(10, 20, $"{since}").GetFansNum());
    }

    [Fact]
    public void AFilmedShowComesBackAsItWas()
    {
        var videos = LumoRoot.GetInstance<GameVideoRecordModel>()!;
        Assert.Equal("", videos.GetMyNewVideo());
        videos.AddMyRankVideo(SavedJson.Write(new GameVideoData
        {
            m_BattlerName = "Tina",
            m_CurCharacterData = new() { m_CurPlayerMakeupData = [new()], m_CurRoleData = new() { name = "Mia" } },
        }));
        // One video is stored, at index 0. The indexes -1, 1 and 5 lie outside the list, so these
        // calls must neither throw nor touch it.
        videos.UpdateMyVideo("nothing", -1);
        videos.UpdateMyVideo("nothing", 1);
        videos.RemoveMyRankVideo(5);

        _game.Restart();
        _game.Until("scene CoverPage");
        // Read through the nested character data, to show that the inner objects and their list
        // are saved along with the outer one.
        var show = SavedJson.Read<GameVideoData>(LumoRoot.GetInstance<GameVideoRecordModel>()!.GetMyNewVideo());
        Assert.Equal(("Tina", "Mia", 1),
            (show.m_BattlerName, show.m_CurCharacterData!.m_CurRoleData!.name,
            show.m_CurCharacterData.m_CurPlayerMakeupData!.Count));
    }
}

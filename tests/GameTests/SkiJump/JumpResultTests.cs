/*
 * Tests how jumps are scored, which results become records, and how the records and their files
 * survive restarts and damage. KeptJumps plays three jumps at a time from a string of signs. The
 * records are then read from Jumps, which asks for the current unit at each use and so still works
 * after Kill or Restart, and the files from Folder.
 */
using System.IO;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Results;

namespace GameTests.SkiJump;

/// <summary>What jumps are worth, and which of them are kept.</summary>
public sealed class JumpResultTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });

    public void Dispose() => _game.Dispose();

    static GLDJumpUnit Jumps => LumoRoot.GetInstance<GLDControl>()!.JumpUnit;
    static string Folder => Path.Combine(Files.Saved, "jump_record");

    [Theory]
    [InlineData(87, 50, 80, 61)]      // well timed, half of the flight balanced
    [InlineData(100, 100, 90, 90)]    // perfect
    [InlineData(0, 0, 0, 3)]          // hopeless, but on the board
    [InlineData(100, float.NaN, 90, 0)]   // never in the air
    public void TakeOffAndBalanceMakeTheMetres(float timing, float balanced, float upright, float metres)
    {
        // A balance that isn't a number must come out as 0 metres and not spread into the
        // distance. Zeros everywhere still give 3.
        Jumps.AddResultData(new()
        {
            HillType = HillType.Small, ReleaseTimingFactor = timing, BalanceTimeFactor = balanced,
            BalanceAngle = upright
        });
        Assert.Equal(metres, Jumps.GetResultData(HillType.Small)!.TotalDistance);
    }

    /// <summary>75, 150 and 225 metres each win a medal.</summary>
    [Theory]
    [InlineData(HillType.Small, 75)]
    [InlineData(HillType.Middle, 150)]
    [InlineData(HillType.Large, 225)]
    public void AnExcellentJumpReachesTheMedalOfItsHill(HillType hill, float metres)
    {
        // The same three factors on each hill; only the hill makes the difference between 75 and
        // 225 metres.
        Jumps.AddResultData(new() { HillType = hill, ReleaseTimingFactor = 98, BalanceTimeFactor = 95, BalanceAngle = 88 });
        Assert.True(Jumps.GetResultData(hill)!.TotalDistance >= metres);
    }

    [Theory]
    [InlineData("+++", HillType.Large)]
    [InlineData("+--", HillType.Small)]
    [InlineData("-+-", HillType.Middle)]
    [InlineData("---", HillType.None)]
    public void OnlyGoodJumpsCountAndTheBestIsKept(string jumps, HillType best)
    {
        // One sign for each hill from small to large, with a plus for a good jump: "-+-" is good
        // on the middle hill alone. With "+++" the large one is best.
        KeptJumps.Play(jumps);
        var final = Jumps.FinalResultData!;
        // A hill without a result adds nothing, and the rest must make up the final score.
        var counted = Enum.GetValues<HillType>().Sum(hill => Jumps.GetResultData(hill)?.TotalScore ?? 0);
        Assert.Equal((3, counted, best, best != HillType.None),
            (final.JumpCount, final.FinalScore, final.BestHillType, Jumps.IsFinalResultFinish));
        Jumps.CommitFinalResult();
        Jumps.CommitFinalResult();   // the impatient second tap
        Assert.Equal(best == HillType.None ? 0 : 1, Jumps.HistoryRecords.Count);
        if (best != HillType.None)
            Assert.Equal(best, Jumps.ReadRun(Jumps.BestHistoryRecord!)!.HillType);
    }

    [Fact]
    public void TheBestVideoAndTheNineLatestAreThereNextTime()
    {
        // The records get the numbers 0 to 11. The first is the best, and the others reach only
        // the small hill.
        for (var i = 0; i < 12; i++)
            KeptJumps.Add(i == 0 ? "+++" : "+--");
        // By now the list holds 0, 3, 4, 5 and so on, so the fourth entry is number 5.
        Jumps.CancelHistoryRecordNewFlag(Jumps.HistoryRecords[3]);

        _game.Kill();
        _game.Until("scene CoverPage");
        // Number 0 stays because it is the best, and 3 to 11 are the nine latest.
        Assert.Equal([0, .. Enumerable.Range(3, 9)], Jumps.HistoryRecords.Select(record => record.Id));
        Assert.Equal(0, Jumps.BestHistoryRecord!.Id);
        Assert.Equal([5], Jumps.HistoryRecords.Where(record => !record.IsNew).Select(record => record.Id));
        // Ten records with two files each.
        Assert.Equal(20, Directory.GetFiles(Folder).Length);
        Assert.Equal(444, JumpRecordFiles.ReadCover(7)!.Width);

        Jumps.RemoveHistoryRecord(Jumps.BestHistoryRecord);
        // Among equals the latest is best, so 11 follows. Nine records leave 18 files.
        Assert.Equal((11, 18), (Jumps.BestHistoryRecord!.Id, Directory.GetFiles(Folder).Length));
    }

    [Fact]
    public void AVideoThatTheDiskRefusedIsKeptAsSoonAsItCan()
    {
        Directory.CreateDirectory(JumpRecordFiles.RunPath(0) + ".new");   // in the way once, and removed with the refusal
        KeptJumps.Add("+++");
        Assert.Empty(Jumps.HistoryRecords);
        // The first of these saves the refused video, and the second must not add it again.
        Jumps.CommitFinalResult();
        Jumps.CommitFinalResult();
        Assert.Single(Jumps.HistoryRecords);
    }

    /// <summary>Like a stick that isn't plugged in.</summary>
    [Fact]
    public void VideosWhoseFolderIsAwayForOneStartAreBackTheNextTime()
    {
        var away = Folder + "_away";
        for (var i = 0; i < 3; i++)
            KeptJumps.Add("+++");
        Directory.Move(Folder, away);

        _game.Restart();
        _game.Until("scene CoverPage");
        Assert.Empty(Jumps.HistoryRecords);
        Assert.False(Jumps.HasHistoryRecord);
        // The list is empty now, but this record must become number 3. As number 0 it would take
        // the file names of one that is away, and the move below would fail.
        KeptJumps.Add("+--");   // she jumps meanwhile

        foreach (var file in Directory.GetFiles(away))
            File.Move(file, Path.Combine(Folder, Path.GetFileName(file)));
        _game.Restart();
        _game.Until("scene CoverPage");
        Assert.Equal([0, 1, 2, 3], Jumps.HistoryRecords.Select(record => record.Id));
        // Numbers 0 to 2 are equally good and the latest wins; number 3 is newer but worse.
        Assert.Equal(2, Jumps.BestHistoryRecord!.Id);
    }

    [Fact]
    public void ABrokenMissingOrForeignVideoIsSkipped()
    {
        var elsewhere = Path.Combine(Files.Saved, "diary.json");
        for (var i = 0; i < 5; i++)
            KeptJumps.Add("+++");
        // Each record gets a fate of its own: 0 loses its file, 1 is cut after 99 characters, 2
        // holds other data, 3 points outside the folder, and 4 stays whole.
        File.Copy(JumpRecordFiles.RunPath(4), elsewhere);
        File.Delete(JumpRecordFiles.RunPath(0));
        File.WriteAllText(JumpRecordFiles.RunPath(1), File.ReadAllText(JumpRecordFiles.RunPath(1))[..99]);
        File.WriteAllText(JumpRecordFiles.RunPath(2), "{\"name\":\"something else\"}");
        Jumps.HistoryRecords[3].RunRecordInfoPath = Jumps.HistoryRecords[3].CoverTexturePath = elsewhere;
        // Without this the changed paths would be lost in the restart.
        LumoRoot.GetInstance<GLDControl>()!.SaveState();

        _game.Restart();
        _game.Until("scene CoverPage");
        // Only the missing file is noticed at the start. The broken ones stay listed until they
        // are read.
        Assert.Equal([1, 2, 3, 4], Jumps.HistoryRecords.Select(record => record.Id));
        // Reading drops broken records from the list, so a copy is walked through instead of the
        // list itself.
        Assert.Equal([3, 4], Jumps.HistoryRecords.ToArray().Where(record => Jumps.ReadRun(record) != null)
            .Select(record => record.Id));
        // Numbers 1 and 2 are gone by now, so this is 3. Its record goes, but the file outside the
        // folder must stay.
        Jumps.RemoveHistoryRecord(Jumps.HistoryRecords[0]);
        Assert.True(File.Exists(elsewhere));
        Assert.Equal([4], Jumps.HistoryRecords.Select(record => record.Id));
    }
}

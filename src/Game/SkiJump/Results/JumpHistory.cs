using System.IO;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Videos;

namespace SnowTown.SkiJump.Results;

/// <summary>
/// The jumps that are kept as videos: a list in the saved state, and their files. A jump whose file is missing isn't shown, but
/// it stays on the saved list: the file may be back the next time.
/// </summary>
sealed class JumpHistory(GLDStateModel state)
{
    GLDJumpHistoryData Data => state.JumpHistoryData;

    public IReadOnlyList<GLDJumpRecordData> Records => Data.RecordDatas.FindAll(record => JumpRecordFiles.HasRun(record.Id));
    public GLDJumpRecordData? Best => Records.ElementAtOrDefault(FindBest(Records));

    /// <summary>
    /// Saved at once. Of more than <paramref name="most"/> the oldest one goes that isn't the best. False when the disk refuses.
    /// </summary>
    public bool Store(float score, RoleRunRecordInfo run, Texture? cover, int most)
    {
        // A state from elsewhere may count from lower numbers than its jumps have.
        var id = Math.Max(Data.NextRecordId, Data.RecordDatas.Select(record => record.Id + 1).DefaultIfEmpty().Max());
        if (!JumpRecordFiles.Write(id, run, cover))
            return false;
        Data.RecordDatas.Add(new()
        {
            Id = id,
            Score = score,
            RunRecordInfoPath = JumpRecordFiles.RunPath(id),
            CoverTexturePath = cover.Exists() ? JumpRecordFiles.CoverPath(id) : "",
        });
        Data.NextRecordId = id + 1;
        var best = Best;
        var tooMany = Records.Where(record => record != best).Take(Records.Count - most).ToArray();
        Array.ForEach(tooMany, TakeOut);
        Save();
        foreach (var record in tooMany)
            JumpRecordFiles.Delete(record.Id);
        return true;
    }

    /// <summary>Saved at once, before the files go.</summary>
    public void Remove(GLDJumpRecordData record)
    {
        if (!Data.RecordDatas.Contains(record))
            return;
        TakeOut(record);
        Save();
        JumpRecordFiles.Delete(record.Id);
    }

    /// <summary>Null, with a line in the log, for a jump that can't be shown. One that never can be again is forgotten.</summary>
    public RoleRunRecordInfo? Read(GLDJumpRecordData record)
    {
        try
        {
            if (JumpRecordFiles.ReadRun(record.Id) is { } run)
                return run;
            Log.Warning($"Jump {record.Id} is skipped: its file holds no jump");
            Remove(record);
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Jump {record.Id} is skipped: {refusal.Message}");
        }
        return null;
    }

    void TakeOut(GLDJumpRecordData record) => Data.RecordDatas.Remove(record);

    void Save()
    {
        Data.BestRecordIndex = FindBest(Data.RecordDatas);
        state.SaveState();
    }

    /// <summary>Of equals the latest. Below 0: there is none.</summary>
    static int FindBest(IReadOnlyList<GLDJumpRecordData> records)
    {
        var (index, best) = (-1, 0f);
        for (var i = 0; i < records.Count; i++)
            if (records[i].Score >= best)
                (index, best) = (i, records[i].Score);
        return index;
    }
}

using System.IO;

namespace SnowTown.SkiJump;

/// <summary>The jumps that are kept as videos: a list in the saved state, and their files.</summary>
sealed class JumpHistory(GLDStateModel state)
{
    GLDJumpHistoryData Data => state.JumpHistoryData;

    public IReadOnlyList<GLDJumpRecordData> Records => Data.RecordDatas;
    public GLDJumpRecordData? Best => Records.ElementAtOrDefault(Data.BestRecordIndex);

    /// <summary>Saved at once. When there are <paramref name="most"/>, the oldest one goes. False when the disk refuses.</summary>
    public bool Store(float score, RoleRunRecordInfo run, Texture? cover, int most)
    {
        // A state from elsewhere may count from lower numbers than its jumps have.
        var id = Math.Max(Data.NextRecordId, Records.Select(record => record.Id + 1).DefaultIfEmpty().Max());
        if (!JumpRecordFiles.Write(id, run, cover))
            return false;
        var oldest = Records.Count >= most ? Records.FirstOrDefault() : null;
        if (oldest != null)
            TakeOut(oldest);
        var best = Best;
        Data.RecordDatas.Add(new()
        {
            Id = id,
            Score = score,
            RunRecordInfoPath = JumpRecordFiles.RunPath(id),
            CoverTexturePath = cover.Exists() ? JumpRecordFiles.CoverPath(id) : "",
        });
        Data.NextRecordId = id + 1;
        if (best == null || score >= best.Score)
            Data.BestRecordIndex = Records.Count - 1;
        state.SaveState();
        if (oldest != null)
            JumpRecordFiles.Delete(oldest.Id);
        return true;
    }

    /// <summary>Saved at once, before the files go.</summary>
    public void Remove(GLDJumpRecordData record)
    {
        if (!TakeOut(record))
            return;
        state.SaveState();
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

    public void DropLost()
    {
        var lost = Records.Where(record => !JumpRecordFiles.HasRun(record.Id)).ToArray();
        foreach (var record in lost)
        {
            Log.Warning($"Jump {record.Id} is skipped: its file is missing");
            TakeOut(record);
        }
        if (lost.Length > 0)
            state.SaveState();
    }

    bool TakeOut(GLDJumpRecordData record)
    {
        var index = Data.RecordDatas.IndexOf(record);
        if (index < 0)
            return false;
        Data.RecordDatas.RemoveAt(index);
        if (Data.BestRecordIndex >= index)
            Data.BestRecordIndex = FindBest();
        return true;
    }

    /// <summary>Of equals the latest.</summary>
    int FindBest()
    {
        var (index, best) = (-1, 0f);
        for (var i = 0; i < Records.Count; i++)
            if (Records[i].Score >= best)
                (index, best) = (i, Records[i].Score);
        return index;
    }
}

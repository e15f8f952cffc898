using System.IO;
using SnowTown.SkiJump.Data;

namespace SnowTown.SkiJump.Results;

/// <summary>A jump that was kept as a video.</summary>
public sealed class GLDJumpRecordData
{
    /// <summary>
    /// Names its files, see <see cref="JumpRecordFiles"/>. The saved paths are only told, never followed, and of each the last
    /// part alone: the folders before it often hold a family's name, and a server gets them.
    /// </summary>
    public int Id { get; set; }
    public float Score { get; set; }
    public string RunRecordInfoPath { get; set => field = Path.GetFileName(value); } = "";
    public string CoverTexturePath { get; set => field = Path.GetFileName(value); } = "";

    /// <summary>Nobody has watched it yet.</summary>
    public bool IsNew { get; set; } = true;

    public override string ToString() =>
        $"Id: {Id}, Score: {Score}, RunRecordInfoPath: {RunRecordInfoPath}, CoverTexturePath: {CoverTexturePath}, IsNew: {IsNew}";
}

/// <summary>The kept jumps, the oldest first.</summary>
public sealed class GLDJumpHistoryData
{
    public List<GLDJumpRecordData> RecordDatas { get; set; } = [];

    /// <summary>Outside the list: there is none.</summary>
    public int BestRecordIndex { get; set; }
    public int NextRecordId { get; set; }

    public override string ToString() => $"RecordDatas: {Lines.Of(RecordDatas)}, BestRecordIndex: {BestRecordIndex}";
}

using System.IO;

namespace SnowTown.Backstage.Online.Realtime;

// Nothing in the bytes tells these apart: who receives one knows which it must be.

/// <summary>All draw the same chances from now on.</summary>
public sealed class SyncRealtimeDto : BaseDto
{
    public int randomSeed;

    protected override void DoSerialize(BinaryWriter writer) => writer.Write(randomSeed);
    protected override void DoDesserialize(BinaryReader reader) => randomSeed = reader.ReadInt32();
}

public sealed class ReadyDto : BaseDto
{
    public int level;

    protected override void DoSerialize(BinaryWriter writer) => writer.Write(level);
    protected override void DoDesserialize(BinaryReader reader) => level = reader.ReadInt32();
}

public sealed class GameOverDto : BaseDto
{
    public int score;

    protected override void DoSerialize(BinaryWriter writer) => writer.Write(score);
    protected override void DoDesserialize(BinaryReader reader) => score = reader.ReadInt32();
}

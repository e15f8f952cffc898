using System.IO;

namespace SnowTown.Backstage.Online;

/// <summary>A message between players, as few bytes as possible.</summary>
public abstract class BaseDto
{
    public byte[] Serialize()
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        DoSerialize(writer);
        return bytes.ToArray();
    }

    public void Desserialize(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        DoDesserialize(reader);
    }

    protected virtual void DoSerialize(BinaryWriter writer)
    {
    }

    protected virtual void DoDesserialize(BinaryReader reader)
    {
    }
}

/// <summary>Empty: only how long it takes matters.</summary>
public sealed class PingDto : BaseDto;

using System.Buffers.Binary;

namespace SnowTown.Data;

/// <summary>
/// The file beside a database ("-wal") into which SQLite writes each change first: a head, then changed pages, each behind a head
/// of its own. sqlite.org/fileformat.html#walformat describes it.
/// </summary>
static class WriteAheadLog
{
    const int HeadLength = 32, PageHeadLength = 24;
    const uint Mark = 0x377f0682;   // its last bit tells in which order the bytes are summed

    /// <summary>The database as SQLite reads it with this log. A save that a power cut broke off doesn't count.</summary>
    public static byte[] Apply(byte[] database, byte[] log)
    {
        if (log.Length < HeadLength || (Number(log, 0) & ~1u) != Mark)
            return database;
        var sum = new Sum(IsBigEndian: (Number(log, 0) & 1) != 0).With(log.AsSpan(0, 24));
        if (!sum.StandsAt(log, 24))
            return database;
        var pageSize = (int)Number(log, 8);
        var changes = new List<(int Page, int Place)>();
        for (var head = HeadLength; head + PageHeadLength + pageSize <= log.Length; head += PageHeadLength + pageSize)
        {
            var place = head + PageHeadLength;
            sum = sum.With(log.AsSpan(head, 8)).With(log.AsSpan(place, pageSize));
            if (!log.AsSpan(head + 8, 8).SequenceEqual(log.AsSpan(16, 8)) || !sum.StandsAt(log, head + 16))
                break;   // from here on it tells of an earlier time, or a power cut
            changes.Add(((int)Number(log, head), place));
            if (Number(log, head + 4) is var pages and > 0)
                Complete(ref database, log, changes, (int)pages, pageSize);
        }
        return database;
    }

    /// <summary>The last page of a save tells how many the database has now.</summary>
    static void Complete(ref byte[] database, byte[] log, List<(int Page, int Place)> changes, int pages, int pageSize)
    {
        Array.Resize(ref database, pages * pageSize);
        foreach (var (page, place) in changes.Where(change => change.Page <= pages))
            log.AsSpan(place, pageSize).CopyTo(database.AsSpan((page - 1) * pageSize));
        changes.Clear();
    }

    static uint Number(byte[] log, int place) => BinaryPrimitives.ReadUInt32BigEndian(log.AsSpan(place));

    /// <summary>Runs on through the whole log, so nothing old or half written passes for new.</summary>
    readonly record struct Sum(bool IsBigEndian, uint First = 0, uint Second = 0)
    {
        public Sum With(ReadOnlySpan<byte> bytes)
        {
            var (first, second) = (First, Second);
            for (; bytes.Length > 0; bytes = bytes[8..])
            {
                first += Number(bytes) + second;
                second += Number(bytes[4..]) + first;
            }
            return this with { First = first, Second = second };
        }

        public bool StandsAt(byte[] log, int place) =>
            First == WriteAheadLog.Number(log, place) && Second == WriteAheadLog.Number(log, place + 4);

        uint Number(ReadOnlySpan<byte> bytes) =>
            IsBigEndian ? BinaryPrimitives.ReadUInt32BigEndian(bytes) : BinaryPrimitives.ReadUInt32LittleEndian(bytes);
    }
}

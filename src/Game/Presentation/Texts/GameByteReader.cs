using System.Text;

namespace SnowTown.Presentation.Texts;

/// <summary>A growing row of values whose storage stays when it is emptied.</summary>
public sealed class GameBetterList<T>
{
    const int FirstLength = 32;

    public T[]? buffer;
    public int size;

    public T this[int index]
    {
        get => buffer![index];
        set => buffer![index] = value;
    }

    public void Add(T item)
    {
        if (buffer == null || size == buffer.Length)
            AllocateMore();
        buffer![size++] = item;
    }

    public void Clear() => size = 0;

    void AllocateMore() => Array.Resize(ref buffer, Math.Max((buffer?.Length ?? 0) * 2, FirstLength));
}

/// <summary>Reads text tables line by line: those with commas, and those with a key, an equals sign and a value.</summary>
public sealed class GameByteReader(byte[]? mBuffer)
{
    static readonly PerRun<GameBetterList<string>> mTemp = new(() => new());

    int mOffset;

    public GameByteReader(TextFile? asset) : this(asset?.Bytes)
    {
    }

    public bool canRead => mOffset < (mBuffer?.Length ?? 0);

    /// <summary>Null at the end.</summary>
    public string? ReadLine(bool skipEmptyLines = true)
    {
        while (skipEmptyLines && canRead && mBuffer![mOffset] < ' ')
            mOffset++;
        if (!canRead)
            return null;
        var rest = mBuffer.AsSpan(mOffset);
        var end = rest.IndexOfAny((byte)'\r', (byte)'\n');
        var length = end < 0 ? rest.Length : end;
        // The two signs at the end of a Windows line are one line break.
        var isDouble = end >= 0 && rest[end..].StartsWith("\r\n"u8);
        mOffset += length + (isDouble ? 2 : 1);
        return Encoding.UTF8.GetString(rest[..length]);
    }

    /// <summary>
    /// The cells of the next record; null when there is none. The next call fills the same list again. A cell in quotes may
    /// hold commas, line breaks and doubled quotes.
    /// </summary>
    public GameBetterList<string>? ReadCSV()
    {
        var cells = mTemp.Value;
        cells.Clear();
        var record = ReadWithBreaks(skipEmptyLines: true);
        var at = 0;
        while (record != null && !TakeCells(record, ref at, cells))
            record = ReadWithBreaks(skipEmptyLines: false) is { } more ? $"{record}\n{more}" : null;
        return record == null ? null : cells;
    }

    /// <summary>The rest of a table without columns.</summary>
    public Dictionary<string, string> ReadDictionary()
    {
        var table = new Dictionary<string, string>();
        while (ReadLine() is { } line)
        {
            if (line.StartsWith("//", StringComparison.Ordinal))
                continue;
            if (line.Split('=', 2, StringSplitOptions.RemoveEmptyEntries) is [var key, var value])
                table[key.Trim()] = WithBreaks(value.Trim());
        }
        return table;
    }

    /// <summary>
    /// False when the record goes on in the next line: then <paramref name="at"/> is where its open cell begins.
    /// </summary>
    static bool TakeCells(string line, ref int at, GameBetterList<string> cells)
    {
        while (at < line.Length)
        {
            if (line[at] != '"')
            {
                var comma = line.IndexOf(',', at);
                cells.Add(line[at..(comma < 0 ? line.Length : comma)]);
                at = comma < 0 ? line.Length : comma + 1;
                continue;
            }
            var end = EndOfQuotes(line, at + 1);
            if (end < 0)
                return false;
            cells.Add(line[(at + 1)..end].Replace("\"\"", "\""));
            at = end + 1;
            if (at < line.Length && line[at] == ',')
                at++;
        }
        return true;
    }

    static int EndOfQuotes(string line, int from)
    {
        for (var i = from; i < line.Length; i++)
        {
            if (line[i] != '"')
                continue;
            if (i + 1 == line.Length || line[i + 1] != '"')
                return i;
            i++;
        }
        return -1;
    }

    string? ReadWithBreaks(bool skipEmptyLines) => ReadLine(skipEmptyLines) is { } line ? WithBreaks(line) : null;
    static string WithBreaks(string text) => text.Replace("\\n", "\n");
}

/*
 * Stores an asset as two runs of bytes: the arrays go straight to the stream, while counts and
 * single values gather in memory until Finish appends them. The reader does the reverse: it loads
 * the facts first, then returns to the start and walks through the arrays. Nothing in the file
 * names a type or field, so reads must repeat the writes in the same order and with the same
 * types.
 */
using System.IO;
using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Kiln;

/// <summary>
/// Writes one asset: arrays at once into the file, single values and lengths into a short list of facts behind them.
/// </summary>
sealed class BlobWriter
{
    readonly Stream _stream;
    readonly MemoryStream _facts = new();

    public BlobWriter(Stream stream)
    {
        _stream = stream;
        // Only the start of an asset is aligned, not its later arrays: at position 37, 11 zeros
        // follow and Start becomes 48.
        while (stream.Position % 16 != 0)
            stream.WriteByte(0);
        Start = stream.Position;
        Facts = new BinaryWriter(_facts, Encoding.UTF8);
    }

    public long Start { get; }
    public BinaryWriter Facts { get; }

    public void Array<T>(ReadOnlySpan<T> values) where T : unmanaged
    {
        // Counts elements, not bytes: ten quaternions give 10 here and 160 bytes in the stream.
        Facts.Write(values.Length);
        _stream.Write(MemoryMarshal.AsBytes(values));
    }

    /// <summary>For pictures: large flat areas shrink to a tenth, and are unpacked faster than a disk reads them.</summary>
    public void Squeezed<T>(ReadOnlySpan<T> values) where T : unmanaged
    {
        using var squeezed = new MemoryStream();
        // Must be closed before the length is taken below, since the last compressed bytes come
        // out only then.
        using (var stream = new DeflateStream(squeezed, CompressionLevel.Optimal, leaveOpen: true))
            stream.Write(MemoryMarshal.AsBytes(values));
        // The buffer is usually larger than its content, hence the cut. The count stored is the
        // compressed size; the reader must know the unpacked one from elsewhere.
        Array<byte>(squeezed.GetBuffer().AsSpan(0, (int)squeezed.Length));
    }

    public void Value<T>(T value) where T : unmanaged => Facts.Write(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(ref value)));

    public void List<T>(IReadOnlyCollection<T> items, Action<T> write)
    {
        Facts.Write(items.Count);
        foreach (var item in items)
            write(item);
    }

    /// <summary>Writes the facts and tells where they begin.</summary>
    public long Finish()
    {
        // Call it once, after the last array: the facts' length and the facts land right behind
        // the bulk data.
        var place = _stream.Position;
        _stream.Write(BitConverter.GetBytes((int)_facts.Length));
        _facts.WriteTo(_stream);
        return place;
    }
}

/// <summary>Reads in the order in which <see cref="BlobWriter"/> wrote; arrays come from the file in one piece.</summary>
sealed class BlobReader
{
    readonly SafeFileHandle _file;
    long _place;

    public BlobReader(SafeFileHandle file, PackEntry entry)
    {
        _file = file;
        _place = entry.Facts;
        Span<int> length = [0];
        Fill(length);
        var facts = new byte[length[0]];
        Fill<byte>(facts);
        _place = entry.Start;
        Facts = new BinaryReader(new MemoryStream(facts), Encoding.UTF8);
    }

    public BinaryReader Facts { get; }

    public T[] Array<T>() where T : unmanaged
    {
        // The memory needn't be cleared, as Fill overwrites it wholly or throws.
        var values = GC.AllocateUninitializedArray<T>(Facts.ReadInt32());
        Fill<T>(values);
        return values;
    }

    public void Squeezed<T>(Span<T> values) where T : unmanaged
    {
        using var stream = new DeflateStream(new MemoryStream(Array<byte>()), CompressionMode.Decompress);
        stream.ReadExactly(MemoryMarshal.AsBytes(values));
    }

    public T Value<T>() where T : unmanaged =>
        MemoryMarshal.Read<T>(Facts.ReadBytes(System.Runtime.CompilerServices.Unsafe.SizeOf<T>()));

    public T[] List<T>(Func<T> read)
    {
        var items = new T[Facts.ReadInt32()];
        for (var i = 0; i < items.Length; i++)
            items[i] = read();
        return items;
    }

    void Fill<T>(Span<T> values) where T : unmanaged
    {
        var rest = MemoryMarshal.AsBytes(values);
        while (rest.Length > 0)
        {
            // A read may bring less than asked, so it repeats until the span is full; 0 means the
            // file is over. The place is passed along, so readers on several threads can share the
            // handle.
            var got = RandomAccess.Read(_file, rest, _place);
            if (got == 0)
                throw new EndOfStreamException("A content pack ends in the middle of an asset");
            _place += got;
            rest = rest[got..];
        }
    }
}

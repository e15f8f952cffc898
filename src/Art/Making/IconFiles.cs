/*
 * Paints the game's icon at several sizes and wraps the PNG pictures by hand into an .ico and an
 * .icns container. Write is the way in: each container is built whole in memory and then compared
 * with the file on disk. Both builders get their pictures from Draw and differ only in the bytes
 * they put around them.
 */
using System.Buffers.Binary;
using System.IO;
using System.Text;
using SkiaSharp;
using SnowTown.Look;

namespace SnowTown.Art.Making;

/// <summary>
/// The game's icon in the two forms that Windows and macOS show beside a program's name. Both hold PNG pictures.
/// </summary>
static class IconFiles
{
    /// <summary>
    /// A kind must be four ASCII letters, because Chunk writes the length right behind them at byte
    /// 4.
    /// </summary>
    static readonly (string Kind, int Size)[] OfMac = [("ic07", 128), ("ic08", 256), ("ic09", 512)];
    /// <summary>
    /// The directory keeps a size in one byte, so 256 is the largest that fits, wrapped to 0 by the
    /// cast.
    /// </summary>
    static readonly int[] OfWindows = [16, 32, 48, 256];

    public static void Write(string folder)
    {
        WriteChanged(Path.Combine(folder, "icon.ico"), ForWindows());
        WriteChanged(Path.Combine(folder, "icon.icns"), ForMac());
    }

    static byte[] ForWindows()
    {
        const int headSize = 6, entrySize = 16;
        var file = new MemoryStream();
        var writer = new BinaryWriter(file);
        // Reserved 0, type 1 for an icon, then the number of pictures, each as a little-endian
        // 16-bit number.
        foreach (var number in (ReadOnlySpan<int>)[0, 1, OfWindows.Length])
            writer.Write((ushort)number);
        var pictures = OfWindows.Select(Draw).ToList();
        // Offsets count from the start of the file: with four pictures the first lies at 6 + 16 *
        // 4 = 70.
        var at = headSize + entrySize * pictures.Count;
        foreach (var (picture, size) in pictures.Zip(OfWindows))
        {
            writer.Write((byte)size);   // 0 stands for 256
            writer.Write((byte)size);
            writer.Write((ushort)0);
            writer.Write((ushort)1);    // planes
            writer.Write((ushort)32);   // bits a pixel
            writer.Write(picture.Length);
            writer.Write(at);
            at += picture.Length;
        }
        pictures.ForEach(writer.Write);
        return file.ToArray();
    }

    static byte[] ForMac()
    {
        var parts = OfMac.Select(part => Chunk(part.Kind, Draw(part.Size))).SelectMany(bytes => bytes).ToArray();
        return Chunk("icns", parts);
    }

    static byte[] Chunk(string kind, byte[] content)
    {
        // The length is big-endian and counts the eight bytes of the head too: 100 bytes of
        // content give 108.
        var chunk = new byte[8 + content.Length];
        Encoding.ASCII.GetBytes(kind, chunk);
        BinaryPrimitives.WriteInt32BigEndian(chunk.AsSpan(4), chunk.Length);
        content.CopyTo(chunk, 8);
        return chunk;
    }

    static byte[] Draw(int size)
    {
        using var picture = new SKBitmap(size, size);
        using var canvas = new SKCanvas(picture);
        GameIcon.Paint(canvas, size);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>A file that only looks new would have the game compiled again.</summary>
    static void WriteChanged(string path, byte[] bytes)
    {
        if (!File.Exists(path) || !File.ReadAllBytes(path).AsSpan().SequenceEqual(bytes))
            File.WriteAllBytes(path, bytes);
    }
}

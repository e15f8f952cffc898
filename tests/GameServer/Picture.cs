/*
 * Draws a PNG in memory without an image library. Of computes the rows pixel by pixel into a zlib
 * stream, then wraps header, pixels and end mark with Chunk, which adds the length and the
 * checksum from Sum. The same size and name give the same picture.
 */
using System.Buffers.Binary;
using System.IO;
using System.IO.Compression;
using System.Text;

namespace SnowTown.Serving;

/// <summary>A hill of snow under a sky whose colour depends on the name: enough to tell pictures apart.</summary>
static class Picture
{
    public static byte[] Of(int width, int height, string name)
    {
        // An angle from 0 to 359 degrees, in radians: "a" gives 17 * 31 + 97 = 624, and so 264.
        var hue = name.Aggregate(17u, (sum, letter) => sum * 31 + letter) % 360 * MathF.PI / 180;
        using var lines = new MemoryStream();
        // Must be closed before lines is read, because closing writes the last compressed bytes.
        using (var zip = new ZLibStream(lines, CompressionLevel.Fastest, leaveOpen: true))
        {
            for (var y = 0; y < height; y++)
            {
                zip.WriteByte(0);   // this line is stored as it is
                for (var x = 0; x < width; x++)
                {
                    // Snow begins below 70% of the height at the edges and 55% in the middle,
                    // which makes the hill.
                    var isSnow = y > height * (0.7f - 0.15f * MathF.Sin(MathF.PI * x / width));
                    for (var channel = 0; channel < 3; channel++)
                        zip.WriteByte(isSnow ? (byte)245
                            : (byte)(150 + 80 * MathF.Cos(hue + channel * 2.1f) * (1 - 0.5f * y / height)));
                }
            }
        }
        var head = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(head, width);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), height);
        (head[8], head[9]) = (8, 2);   // bits a channel; colours without transparency
        return [0x89, .. "PNG\r\n\u001a\n"u8, .. Chunk("IHDR", head), .. Chunk("IDAT", lines.ToArray()), .. Chunk("IEND", [])];
    }

    static byte[] Chunk(string type, byte[] data)
    {
        // Twelve bytes more than the data: four each for length, type and checksum.
        var chunk = new byte[data.Length + 12];
        BinaryPrimitives.WriteInt32BigEndian(chunk, data.Length);
        Encoding.ASCII.GetBytes(type, chunk.AsSpan(4));
        data.CopyTo(chunk, 8);
        // The checksum covers type and data, but not the length.
        BinaryPrimitives.WriteUInt32BigEndian(chunk.AsSpan(data.Length + 8), Sum(chunk.AsSpan(4, data.Length + 4)));
        return chunk;
    }

    static uint Sum(ReadOnlySpan<byte> bytes)
    {
        var sum = uint.MaxValue;
        foreach (var value in bytes)
        {
            sum ^= value;
            // The bracket is all ones when the lowest bit is set and zero otherwise, so the
            // constant is mixed in only then.
            for (var bit = 0; bit < 8; bit++)
                sum = (sum >> 1) ^ (0xEDB88320 & (0u - (sum & 1)));
        }
        return ~sum;
    }
}

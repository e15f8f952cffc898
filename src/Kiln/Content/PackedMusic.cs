using System.Buffers.Binary;
using Concentus;
using Concentus.Enums;

namespace Kiln;

/// <summary>
/// Music as Opus, a tenth of its size. It is packed as the loop that it is, with a little of its end before and of its beginning
/// behind, and cut out again to the sample: so nobody hears where it begins anew.
/// </summary>
/// <param name="Packets">Each behind its size.</param>
/// <param name="Skipped">Samples to leave out at the beginning.</param>
/// <param name="Length">Of the loop, in samples.</param>
sealed record PackedMusic(byte[] Packets, int Skipped, int Length)
{
    public const int Rate = 48000;

    const int Channels = 2, Frame = Rate / 50, BitsPerSecond = 128_000, LargestPacket = 4000;

    /// <summary>Of the loop's end, until the codec has found its way in.</summary>
    const int Before = 10 * Frame;

    static PackedMusic() => OpusCodecFactory.AttemptToUseNativeLibrary = false;   // the same bytes on every computer

    public static PackedMusic Pack(ReadOnlySpan<short> samples)
    {
        using var encoder = OpusCodecFactory.CreateEncoder(Rate, Channels, OpusApplication.OPUS_APPLICATION_AUDIO);
        (encoder.Bitrate, encoder.UseVBR, encoder.Complexity) = (BitsPerSecond, true, 10);
        var (length, skipped) = (samples.Length / Channels, Before + encoder.Lookahead);
        var (packets, packet, frame) = (new List<byte>(), new byte[LargestPacket], new short[Frame * Channels]);
        for (var at = 0; at < skipped + length; at += Frame)
        {
            for (var i = 0; i < Frame; i++)
                samples.Slice(((at + i - Before) % length + length) % length * Channels, Channels)
                    .CopyTo(frame.AsSpan(i * Channels));
            var size = encoder.Encode(frame, Frame, packet, packet.Length);
            packets.AddRange([(byte)size, (byte)(size >> 8), .. packet.AsSpan(0, size)]);
        }
        return new([.. packets], skipped, length);
    }

    /// <param name="ready">Hears after each packet how many samples are there.</param>
    public void Unpack(Span<short> into, Action<int> ready)
    {
        ReadOnlySpan<byte> packets = Packets;
        using var decoder = OpusCodecFactory.CreateDecoder(Rate, Channels);
        var frame = new short[Frame * Channels];
        for (var at = -Skipped * Channels; at < into.Length; at += frame.Length)
        {
            var size = BinaryPrimitives.ReadUInt16LittleEndian(packets);
            decoder.Decode(packets.Slice(sizeof(ushort), size), frame, Frame);
            packets = packets[(sizeof(ushort) + size)..];
            var (first, last) = (Math.Max(0, -at), Math.Min(frame.Length, into.Length - at));
            if (first >= last)
                continue;
            frame.AsSpan(first..last).CopyTo(into[(at + first)..]);
            ready((at + last) / Channels);
        }
    }
}

/*
 * Decodes a packed piece into a buffer of its full length, on a pool thread or, in scripted runs,
 * whenever Samples is asked for; Ready tells the mixer how many samples of each side it may read
 * so far.
 */
using System.Threading;
using System.Threading.Tasks;

namespace Kiln;

/// <summary>
/// A long sound that another thread unpacks, much faster than it plays. Scripted runs unpack only what they hear, at once.
/// </summary>
sealed class Music : AudioClip
{
    readonly Lock _unpacking = new();
    int _ready;

    public Music(PackedMusic packed) : base(new short[packed.Length * 2], 2, PackedMusic.Rate)
    {
        Packed = packed;
        if (!Engine.Settings.IsScripted)
            Task.Run(Unpack);
    }

    public PackedMusic Packed { get; }

    internal override int Ready => Volatile.Read(ref _ready);

    public override short[] Samples
    {
        get
        {
            if (Engine.Settings.IsScripted)
                Unpack();
            return base.Samples;
        }
    }

    void Unpack()
    {
        lock (_unpacking)
        {
            // Later calls end here, so asking for Samples again costs only the lock.
            if (_ready == Length)
                return;
            try
            {
                Packed.Unpack(base.Samples, ready => Volatile.Write(ref _ready, ready));
            }
            catch (Exception error)
            {
                Log.Error($"The music '{Name}' falls silent, as it can't be unpacked: {error.Message}");
                // Counting it as complete ends the voices' wait and prevents another try; what
                // wasn't written stays zero.
                Volatile.Write(ref _ready, Length);
            }
        }
    }
}

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Threading;
using SDL;
using static SDL.SDL3;

namespace Kiln;

/// <summary>
/// Adds up the voices on SDL's sound thread. It stays ahead of the device, because a garbage collection holds that thread too.
/// </summary>
sealed unsafe partial class Mixer
{
    const int Rate = AudioClip.UsualRate, Voices = 40, Block = 512;
    const float FadeOfLoops = 0.4f, FadeOfOthers = 0.06f;   // seconds
    const int BytesAhead = Rate * 40 / 1000 * 2 * sizeof(float);

    readonly Lock _lock = new();
    readonly Voice[] _voices = new Voice[Voices];
    readonly float[] _block = new float[Block * 2], _loops = new float[Block * 2], _brief = new float[Block * 2];
    GCHandle _self;
    SDL_AudioStream* _stream;
    int _count;
    float _loopGain = 1;

    /// <summary>False for one that is only asked for its blocks.</summary>
    public bool IsHeard => _stream is not null;

    /// <summary>Null, and a line in the log, when this computer has no sound.</summary>
    public static Mixer? Open()
    {
        var mixer = new Mixer();
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Rate };
        mixer._self = GCHandle.Alloc(mixer);
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            mixer._stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill,
                GCHandle.ToIntPtr(mixer._self));
        if (mixer._stream is not null)
        {
            SDL_ResumeAudioStreamDevice(mixer._stream);
            return mixer;
        }
        Log.Warning($"The game stays silent, as there is no sound device: {SDL_GetError()}");
        mixer._self.Free();
        return null;
    }

    public void Close()
    {
        if (!IsHeard)
            return;
        SDL_DestroyAudioStream(_stream);   // waits for the sound thread
        _self.Free();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    public void Silence(bool silent)
    {
        if (silent)
            SDL_PauseAudioStreamDevice(_stream);
        else
            SDL_ResumeAudioStreamDevice(_stream);
    }

    /// <summary>Returns a number for the other calls; it means nothing any more once the voice has ended.</summary>
    /// <param name="pan">From -1, all on the left, to 1.</param>
    public int Play(AudioClip clip, float volume, bool loop, float from, float pan = 0)
    {
        lock (_lock)
        {
            ref var voice = ref _voices[Free()];
            voice = new Voice(clip, ++_count, volume, loop, from, pan);
            return _count;
        }
    }

    public void Stop(int number)
    {
        lock (_lock)
            Find(number).End();
    }

    /// <summary>It fades out, and later goes on with what was next when it was held.</summary>
    public void Hold(int number, bool held)
    {
        lock (_lock)
            Find(number).Hold(held);
    }

    /// <summary>Seconds of a voice that came out of the loudspeaker, all rounds of a loop counted.</summary>
    public double Heard(int number)
    {
        var waiting = Waiting;   // asked without our lock: the sound thread holds the stream's when it takes ours
        lock (_lock)
            return Find(number).Mixed - waiting;
    }

    /// <summary>
    /// Seconds of sound that are mixed, but not heard yet: those in the stream, and those that the device has taken.
    /// </summary>
    double Waiting
    {
        get
        {
            SDL_AudioSpec device;
            int frames;
            var taken = SDL_GetAudioDeviceFormat(SDL_GetAudioStreamDevice(_stream), &device, &frames)
                ? frames / (double)device.freq
                : 0;
            return taken + SDL_GetAudioStreamAvailable(_stream) / (double)(Rate * 2 * sizeof(float));
        }
    }

    public void Set(int number, float volume, bool loop, float pan)
    {
        lock (_lock)
        {
            ref var voice = ref Find(number);
            (voice.Volume, voice.Loops, voice.Pan) = (volume, loop, pan);
        }
    }

    /// <summary>A resting voice, else the oldest.</summary>
    int Free()
    {
        var best = 0;
        for (var i = 0; i < Voices; i++)
        {
            if (_voices[i].Samples is null)
                return i;
            if (_voices[i].Number < _voices[best].Number)
                best = i;
        }
        return best;
    }

    ref Voice Find(int number)
    {
        for (var i = 0; i < Voices; i++)
            if (_voices[i].Number == number && _voices[i].Samples is not null)
                return ref _voices[i];
        return ref _nobody;
    }

    Voice _nobody;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint self, SDL_AudioStream* stream, int missing, int asked)
    {
        var mixer = (Mixer)GCHandle.FromIntPtr(self).Target!;
        for (var bytes = asked + BytesAhead - SDL_GetAudioStreamAvailable(stream); bytes > 0; bytes -= Block * 2 * sizeof(float))
        {
            mixer.MixBlock();
            fixed (float* samples = mixer._block)
                SDL_PutAudioStreamData(stream, (nint)samples, Block * 2 * sizeof(float));
        }
    }

    /// <summary>The next 512 samples of both sides, left first; they hold until the next call.</summary>
    public ReadOnlySpan<float> MixBlock()
    {
        Array.Clear(_block);
        Array.Clear(_loops);
        Array.Clear(_brief);
        lock (_lock)
            for (var i = 0; i < Voices; i++)
                if (_voices[i].Samples is not null)
                    _voices[i].AddTo(_voices[i].Loops ? _loops : _voices[i].IsBrief ? _brief : _block);
        AddOthers();
        for (var i = 0; i < _block.Length; i++)
            _block[i] = Soft(_block[i]);
        return _block;
    }

    /// <summary>Music and engines step back while something is said or won, but not for each coin and click.</summary>
    void AddOthers()
    {
        const float Least = 0.62f, Loud = 0.1f;   // Loud: the mean level of a clear word
        const float Back = Block / (Rate * 0.08f), Forth = Block / (Rate * 0.6f);   // of the way, each block
        var power = 0f;
        foreach (var sample in _block)
            power += sample * sample;
        var goal = 1 - (1 - Least) * MathF.Min(1, MathF.Sqrt(power / _block.Length) / Loud);
        var change = (goal - _loopGain) * (goal < _loopGain ? Back : Forth) / _block.Length;
        for (var i = 0; i < _block.Length; i++)
            _block[i] += _brief[i] + _loops[i] * (_loopGain += change);
    }

    /// <summary>Many loud sounds at once are pressed together instead of cut off; a decibel stays free for the device.</summary>
    static float Soft(float sample)
    {
        const float Clean = 0.7f, Loudest = 0.89f;
        var loud = MathF.Abs(sample);
        if (loud <= Clean)
            return sample;
        var over = (loud - Clean) / (Loudest - Clean);
        return MathF.CopySign(Clean + (Loudest - Clean) * over / (1 + over), sample);
    }
}

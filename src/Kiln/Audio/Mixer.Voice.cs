namespace Kiln;

sealed partial class Mixer
{
    /// <summary>
    /// One sound on its way. Volume glides over a block, or it would click: from nothing when a loop begins, since that is in
    /// mid-wave. What ends early fades, music and engines slowly, and so comes back what goes on in its middle. A short sound is
    /// never quite the same twice, or it would tire the ear.
    /// </summary>
    struct Voice(AudioClip clip, int number, float volume, bool loop, float from, float pan)
    {
        public readonly short[]? Samples => _samples;
        public readonly int Number = number;
        public float Volume = volume, Pan = pan;
        public bool Loops = loop;

        public readonly bool IsBrief = clip.Seconds < Brief;

        const float Short = 2, Brief = 0.4f;   // seconds; a word lasts longer

        readonly int _channels = clip.Channels;
        readonly int _length = clip.Length;
        readonly double _pace = clip.Rate / (double)Rate * (1 + clip.Spread * Chance(clip, number, 0.618, loop));
        readonly float _strength = 1 + 0.12f * Chance(clip, number, 0.755, loop);
        short[]? _samples = clip.Samples;
        double _place = from * clip.Rate;
        double _heldAt = -1, _rounds;
        float _heard;   // seconds
        bool _ends;
        float _loudness = loop || from > 0 ? 0 : volume, _faded = from > 0 ? 0 : 1, _pan = pan;

        public readonly double Mixed => (_rounds + (_heldAt >= 0 ? _heldAt : _place)) / clip.Rate;

        readonly bool Held => _heldAt >= 0;

        public void Hold(bool held)
        {
            if (held == Held)
                return;
            if (!held)
                (_place, _loudness) = (_heldAt, 0);
            _heldAt = held ? _place : -1;
        }

        /// <summary>
        /// Nobody misses what has hardly begun, such as a scene's music that a party starts anew: it doesn't fade for longer than
        /// it was heard.
        /// </summary>
        public void End()
        {
            _ends = true;
            if (_heard == 0)
                _samples = null;
        }

        public void AddTo(float[] block)
        {
            _faded = MathF.Min(1, _faded + Block / (Rate * FadeOfLoops));
            var goal = Held || _ends ? 0 : Volume * _faded;
            if (Held && _loudness == 0 && !_ends)
                return;
            if (IsAwaited())
            {
                _samples = _ends ? null : _samples;
                return;
            }
            if (goal == 0)
                goal = MathF.Max(0, _loudness - Block / (Rate * MathF.Min(_heard, Loops ? FadeOfLoops : FadeOfOthers)));
            _heard += Block / (float)Rate;
            var (change, turn) = ((goal - _loudness) / Block, (Pan - _pan) / Block);
            for (var i = 0; i < Block && Continues(); i++, _place += _pace, _loudness += change, _pan += turn)
            {
                var at = (int)_place;
                var next = at + 1 < _length ? at + 1 : Loops ? 0 : at;
                var share = (float)(_place - at);
                var gain = _loudness * _strength / 32768;
                var right = _channels - 1;
                block[2 * i] += gain * MathF.Min(1, 1 - _pan) * Between(at * _channels, next * _channels, share);
                block[2 * i + 1] += gain * MathF.Min(1, 1 + _pan)
                    * Between(at * _channels + right, next * _channels + right, share);
            }
            (_loudness, _pan) = (goal, Pan);
            if (_ends && goal == 0)
                _samples = null;
        }

        /// <summary>Music that is still being unpacked: it begins a moment later instead of with a gap.</summary>
        readonly bool IsAwaited() => clip.Ready is var ready && ready < _length && _place + Block * _pace + 1 >= ready;

        /// <summary>From -1 to 1, well spread over sounds that follow each other.</summary>
        static float Chance(AudioClip clip, int number, double step, bool loop) =>
            loop || clip.Seconds > Short ? 0 : (float)(number * step % 1 * 2 - 1);

        bool Continues()
        {
            if (_place < _length)
                return true;
            _place -= _length;
            _rounds += Held ? 0 : _length;
            if (!Loops || _length == 0)
                _samples = null;
            return _samples is not null;
        }

        readonly float Between(int a, int b, float share) => _samples![a] + (_samples[b] - _samples[a]) * share;
    }
}

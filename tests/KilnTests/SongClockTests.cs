namespace KilnTests;

public sealed class SongClockTests
{
    /// <summary>A device that answers in blocks, is slower than the computer's clock, and pictures that take long.</summary>
    [Fact]
    public void ItStaysWithWhatIsHeardWhateverTheDeviceAndThePicturesDo()
    {
        const double pace = 0.98, block = 512 / 48000.0;
        var chance = new Chance(3);
        var clock = new SongClock();
        var (time, worst, last) = (0.0, 0.0, 0.0);
        clock.Follow(0, 0);
        for (var i = 0; i < 3000; i++)
        {
            var seconds = i % 150 == 149 ? chance.Next(0.15f, 0.45f) : 1 / 60.0;
            time += seconds;
            clock.Follow(Math.Floor(time * pace / block) * block, seconds);
            worst = Math.Max(worst, Math.Abs(clock.Now - time * pace));
            Assert.True(clock.Now >= last, "it went back");
            last = clock.Now;
        }
        Assert.InRange(worst, 0, 0.045);   // a ring is perfect for 0.24 s on both sides of the beat
    }

    [Fact]
    public void AMusicThatIsHeldGoesOnWhereItWas()
    {
        var mixer = new Mixer();
        var samples = new short[AudioClip.UsualRate * 2];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (short)(i / 4);   // louder and louder: what is heard tells the place
        var voice = mixer.Play(new(samples), 1, true, 0);
        float Last(int blocks)
        {
            var heard = 0f;
            for (var i = 0; i < blocks; i++)
                heard = mixer.MixBlock()[^2];
            return heard;
        }
        var before = Last(40);
        mixer.Hold(voice, true);
        Assert.Equal(0, Last(60));
        mixer.Hold(voice, false);
        Assert.InRange(Last(2) / before, 1, 1.08f);
    }
}

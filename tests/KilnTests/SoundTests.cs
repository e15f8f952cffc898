/// <summary>
/// Checks sound at two levels: sources on scene objects, timed in engine steps, and the mixer,
/// whose blocks are read directly. Steps last 1/60 s, so a clip of half a second ends with the
/// 30th. Samples alternate between left and right, so in a block [^2] is the last one on the left
/// and [^1] the last on the right.
/// </summary>
public sealed class SoundTests : EngineTest
{
    static AudioSource Source(float seconds)
    {
        var clip = new AudioClip(new short[(int)(AudioClip.UsualRate * seconds) * 2]) { Name = "bell" };
        return new SceneObject("Bell").Add<AudioSource>(source => source.Clip = clip);
    }

    [Fact]
    public void ASoundLastsAsLongAsItsClipWhetherOrNotTheGameStandsStill()
    {
        var bell = Source(0.5f);
        Clock.Scale = 0;
        bell.Play();
        Steps(29);
        Assert.True(bell.IsPlaying);
        Steps(1);
        Assert.False(bell.IsPlaying);
    }

    [Fact]
    public void APauseDoesntShortenIt()
    {
        var bell = Source(0.5f);
        bell.Play();
        // 20 steps before the pause and 10 after it make up the 30; the 100 in between don't
        // count.
        Steps(20);
        bell.Pause();
        Steps(100);
        Assert.False(bell.IsPlaying);
        bell.Play();
        Steps(9);
        Assert.True(bell.IsPlaying);
        Steps(1);
        Assert.False(bell.IsPlaying);
    }

    [Fact]
    public void WhatEndedBeforeAPauseStaysSilentAfterIt()
    {
        var bell = Source(0.5f);
        bell.Play();
        // The clip is over after 30 steps, so UnPause has nothing left to continue.
        Steps(40);
        bell.Pause();
        bell.UnPause();
        Assert.False(bell.IsPlaying);
    }

    [Fact]
    public void ALoopFallsSilentWithItsObjectAndComesBackWithIt()
    {
        var bell = Source(0.1f);
        (bell.Loop, bell.PlayOnStart) = (true, true);
        // 50 steps are far more than the 6 the clip lasts, so only the loop keeps it playing.
        Steps(50);
        Assert.True(bell.IsPlaying);
        bell.Object.ActiveSelf = false;
        Assert.False(bell.IsPlaying);
        bell.Object.ActiveSelf = true;
        Assert.True(bell.IsPlaying);
    }

    [Theory]
    [InlineData(0.3f, 1)]      // a coin
    [InlineData(0.8f, 0.8f)]   // a word
    public void MusicStepsBackOnlyForWhatLasts(float seconds, float most)
    {
        var mixer = new Mixer();
        mixer.Play(Steady(1, 0, 8000), 1, true, 0);    // on the left
        // The second sound is on the right only, so the left side holds the music alone and shows
        // how far it was turned down.
        mixer.Play(Steady(seconds, 1, 8000), 1, false, 0);
        var left = 0f;
        for (var i = 0; i < 20; i++)
            left = mixer.MixBlock()[^2];
        Assert.InRange(left / (8000 / 32768f), most - 0.2f, most + 0.001f);
    }

    [Theory]
    [InlineData(-0.5f, 1, 0.5f)]
    [InlineData(0, 1, 1)]
    [InlineData(1, 0, 1)]
    public void ASoundAsideIsSofterOnTheOtherSide(float pan, float left, float right)
    {
        var mixer = new Mixer();
        mixer.Play(new(Enumerable.Repeat((short)8000, AudioClip.UsualRate).ToArray()), 1, true, 0, pan);
        Assert.Equal(0, mixer.MixBlock()[0]);   // a loop begins in mid-wave, and would click
        var block = mixer.MixBlock();
        // Panning weakens just the far side: at -0.5 the left keeps its full strength and the
        // right has half.
        Assert.Equal((left, right), (block[^2] / (8000 / 32768f), block[^1] / (8000 / 32768f)));
    }

    static AudioClip Steady(float seconds, int side, short strength)
    {
        var samples = new short[(int)(AudioClip.UsualRate * seconds) * 2];
        for (var i = side; i < samples.Length; i += 2)
            samples[i] = strength;
        return new(samples);
    }
}

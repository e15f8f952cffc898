public sealed class SoundTests : EngineTest
{
    static AudioSource Source(float seconds)
    {
        var clip = new AudioClip(new short[(int)(44100 * seconds) * 2]) { Name = "bell" };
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
        Steps(50);
        Assert.True(bell.IsPlaying);
        bell.Object.ActiveSelf = false;
        Assert.False(bell.IsPlaying);
        bell.Object.ActiveSelf = true;
        Assert.True(bell.IsPlaying);
    }
}

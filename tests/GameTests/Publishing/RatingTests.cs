/*
 * Checks when parents may be asked for a rating, and that the answer outlives restarts. The tests
 * drive the service held by ORKAMgr through Rules and move the game's clock with Wait and
 * Minimise, so no real minutes pass.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Publishing.Device;
using SnowTown.Publishing.Rating;
using SnowTown.Publishing.Sdk;
using SnowTown.Publishing.Services;

namespace GameTests.Publishing;

public sealed class RatingTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "CoverPage", IsDeveloper = true });

    public void Dispose() => _game.Dispose();

    static OrkaRateUsService Rules => ORKAMgr.Instance.GetRateUs()!;

    [Fact]
    public void ParentsAreAskedAgainAfterThreeMinutesAndNeverOnceTheySaidSo()
    {
        Assert.True(Rules.ShouldShowRateUs());
        Rules.Show("https://snowtown.invalid/rate");
        // 170 seconds fall short of the three minutes, so the answer is still no; the 190 after
        // the restart exceed 180 and turn it to yes.
        _game.Wait(170);
        Assert.False(Rules.ShouldShowRateUs());
        _game.Restart();
        _game.Until("scene CoverPage");
        Assert.False(Rules.ShouldShowRateUs());
        _game.Wait(190);   // a scripted day begins anew with each start
        Assert.True(Rules.ShouldShowRateUs());

        _game.Minimise(seconds: 300 * 24 * 3600);   // the computer's clock stands in the future, until somebody sets it
        Rules.Show("https://snowtown.invalid/rate");
        _game.Restart();
        _game.Until("scene CoverPage");
        Assert.True(Rules.ShouldShowRateUs());

        Rules.NeverShow();
        _game.Restart();
        _game.Until("scene CoverPage");
        // 200 seconds outlast the pause of three minutes, so the no that follows can only come
        // from NeverShow having been kept.
        _game.Wait(200);
        Assert.False(Rules.LargeSatisfactionPointReached());
    }

    [Fact]
    public void WithoutTheInternetParentsAreToldSo()
    {
        _game.Until("object SkipButton");
        LumoRoot.GetInstance<NetworkCheck>()!.SetFakeNoConnection(true);
        Rules.Show("https://snowtown.invalid/rate");
        _game.Wait(0.5f);
        _game.Expect("text No internet connection");
        _game.Press(Key.Escape);
        _game.Wait(0.5f);
        _game.Expect("no text No internet connection");
        _game.Expect("scene CoverPage");
    }

    [Fact]
    public void NobodyIsAskedWithoutAPageToRateOn() =>
        Assert.False(LumoRoot.GetInstance<IRateUsService>()!.ShouldShowRateUs());
}

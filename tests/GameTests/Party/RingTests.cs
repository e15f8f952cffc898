/*
 * Checks the worth of a tap at each size of the golden ring and the choice of places for new
 * rings. Scoring goes in two steps, from scale to grade and from grade to points, and needs no
 * game.
 */
using SnowTown.Party;
using SnowTown.Party.Rings;
using SnowTown.Playing;

namespace GameTests.Party;

public class RingTests
{
    /// <summary>
    /// The rows sit on the edges of the grades: 1.0 still gives 60 but 0.99 gives 70, and below
    /// zero the tap is worth nothing.
    /// </summary>
    [Theory]
    [InlineData(1.4f, 60, 40)]
    [InlineData(1.0f, 60, 40)]
    [InlineData(0.99f, 70, 45)]
    [InlineData(0.7f, 70, 45)]
    [InlineData(0.5f, 80, 50)]
    [InlineData(0.3f, 70, 50)]
    [InlineData(0.2f, 70, 45)]
    [InlineData(0, 60, 40)]
    [InlineData(-0.01f, 0, 0)]
    public void ATapIsWorthWhatTheGoldenRingSays(float scale, int single, int both)
    {
        Assert.Equal(single, RingScore.Points(RingScore.GradeOf(scale, isDouble: false), isDouble: false));
        Assert.Equal(both, RingScore.Points(RingScore.GradeOf(scale, isDouble: true), isDouble: true));
    }

    [Fact]
    public void NoPlaceComesAgainWithinFourRings()
    {
        using var game = Player.Start();
        var data = new DanceData();
        data.InitDanceData();
        var places = Enumerable.Range(0, 200).Select(_ => data.getDanceOneButtonData()).ToList();
        Assert.Equal(5, places.Distinct().Count());
        // Each place is compared with the three before it; with five places in all, two remain to
        // choose from.
        for (var i = 3; i < places.Count; i++)
            Assert.DoesNotContain(places[i], places[(i - 3)..i]);
    }
}

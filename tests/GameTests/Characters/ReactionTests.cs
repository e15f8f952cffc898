/*
 * Draws reactions for each feeling from the clips that an animator offers, and checks that they
 * vary without repeating at once. If none of the offered clips suits the feeling, no reaction
 * comes back.
 */
using SnowTown.Characters.Motion;

namespace GameTests.Characters;

public sealed class ReactionTests
{
    [Theory]
    [InlineData("dressup_animator")]
    [InlineData("Makeup_animator_old")]
    public void SheNeverShowsTheSameTwiceRunning(string animator)
    {
        using var game = SnowTown.Playing.Player.Start(new() { Scene = "DressUp" });
        var clips = Resources.Get<StateGraph>(animator)!.Clips;
        var reactions = new Reactions();
        foreach (var feeling in Enum.GetValues<Feeling>())
        {
            List<string> shown = [.. Enumerable.Range(0, 30).Select(_ => reactions.Next(feeling, clips.Keys)!.AnimName)];
            Assert.Equal(3, shown.Distinct().Count());
            // Pairs each name with its successor; 30 draws give 29 pairs.
            Assert.DoesNotContain(shown.Zip(shown.Skip(1)), pair => pair.First == pair.Second);
        }
    }

    [Fact]
    public void WhoSitsAtTheTableGoesOnEating() =>
        Assert.Null(new Reactions().Next(Feeling.Funny, ["restaurant_eating_food_smile"]));
}

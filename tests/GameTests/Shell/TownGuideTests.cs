/*
 * Enters the map at several steps of the first visit and checks that only the house whose turn it
 * is can be tapped.
 */
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Shell.FirstTime;
using SnowTown.Shell.Records;

namespace GameTests.Shell;

public class TownGuideTests
{
    /// <summary>Whoever taps elsewhere stays where she is.</summary>
    [Theory]
    [InlineData(FirstStep.HasSkied, "DressUp", "Jump")]
    [InlineData(FirstStep.ChoosesClothes, "DressUp", "Jump")]
    [InlineData(FirstStep.Dressed, "Jump", "DressUp")]
    public void OnlyTheHouseThatIsShownAnswers(FirstStep step, string house, string other)
    {
        // The game begins in another scene, so that the step is set before the map opens.
        using var game = Player.Start(new() { Scene = "Shaping", HasStories = true });
        LumoRoot.GetInstance<GameRecordStateModel>()!.FlowStep = step;
        LumoRoot.GetInstance<FTUEControl>()!.HaveShowRankStory = true;
        game.Enter("Map");
        game.Until("scene Map", 20);
        game.Wait(3);
        // A tap that finds no way to its button throws, which is what the other house must cause.
        Assert.Throws<PlayFailure>(() => game.Tap($"{other}Button"));
        game.Tap($"{house}Button");
        game.Until($"scene {house}", 20);
        Assert.Empty(game.Journal.Errors);
    }
}

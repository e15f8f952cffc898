/*
 * Checks that finished work in a care scene wins one star and that the star outlasts a restart.
 * One test uses the scene's own play helper, the other lets HandFollower play within a time limit.
 * Both read the star from the game's record.
 */
using GameTests.Clinic;
using GameTests.Spa;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Records;

namespace GameTests;

/// <summary>Different work, the same star.</summary>
public sealed class CareStarTests
{
    public static TheoryData<string, Action<Player>> Visits =>
        new() { { "Spa", SpaPlay.TreatHerFace }, { "Clinic", ClinicPlay.HealHer } };

    /// <summary>
    /// Looks the model up at each read, since a restart must not leave an old one in use.
    /// </summary>
    static int Stars => LumoRoot.GetInstance<GameRecordStateModel>()!.currentStar;

    [Theory]
    [MemberData(nameof(Visits))]
    public void AllToolsWinAStarThatStays(string scene, Action<Player> useAll)
    {
        using var game = Player.Start(new() { Scene = scene });
        game.Wait(3);
        useAll(game);
        game.Until("object NextButton", 40);
        game.Restart();
        // The star may be read only once the restarted game has a scene.
        game.Until(() => game.Scene != "", 30);
        Assert.Equal(1, Stars);
        Assert.Empty(game.Journal.Errors);
    }

    [Theory]
    [InlineData("Spa", 240)]
    [InlineData("Clinic", 200)]
    [InlineData("Restaurant", 120)]
    public void HandsAloneLeadAChildToTheStar(string scene, int seconds)
    {
        using var game = Player.Start(new() { Scene = scene });
        new HandFollower(game).PlayUntil(() => Stars == 1, seconds);
    }
}

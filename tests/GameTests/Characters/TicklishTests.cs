/*
 * Taps the wall and then the girl in several scenes, counts the giggles started by each tap, and
 * checks that her laugh begins and ends without errors in the journal.
 */
using SnowTown.Playing;

namespace GameTests.Characters;

public sealed class TicklishTests
{
    const string Giggle = "Sounds/voice/player@salon_smile";

    [Theory]
    [InlineData("DressUp")]
    [InlineData("SkiEquipment")]
    [InlineData("MakeUp")]
    [InlineData("Shaping")]
    [InlineData("HairSalon")]
    [InlineData("Restaurant")]
    [InlineData("Spa")]
    [InlineData("Clinic")]
    public void WhoTapsHerHearsHerGiggleAndWhoTapsTheWallDoesNot(string scene)
    {
        using var game = Player.Start(new() { Scene = scene });
        game.Wait(4);
        int Heard(string place)
        {
            // Sounds played earlier are skipped, so only those since this tap count.
            var before = game.Sounds.Count;
            game.Tap(place);
            game.Wait(0.2f);
            return game.Sounds.Skip(before).Count(sound => sound == Giggle);
        }
        // The wall comes first, as tuple parts are evaluated from left to right; a giggle from her
        // tap can't be counted for it.
        Assert.Equal((0, 1), (Heard("60,400"), Heard("520,470")));
        Assert.True(Laughs);
        game.Wait(1);
        Assert.False(Laughs);
        Assert.Empty(game.Journal.Errors);
    }

    static bool Laughs => SceneObject.FindAll<LivingFigure>().Any(figure => figure.Laughs);
}

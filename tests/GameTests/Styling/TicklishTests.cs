/*
 * Taps the wall and then the girl in several scenes, and counts how often the giggle is played by
 * comparing the list of sounds before and after each tap. Then it follows her laughing figure
 * until it is still again.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Playing;

namespace GameTests.Styling;

public sealed class TicklishTests
{
    const string Giggle = "Sounds/voice/player@salon_smile";

    [Theory]
    [InlineData("DressUp")]
    [InlineData("SkiEquipment")]
    [InlineData("MakeUp")]
    [InlineData("Shaping")]
    [InlineData("HairSalon")]
    public void WhoTapsHerHearsHerGiggleAndWhoTapsTheWallDoesNot(string scene)
    {
        using var game = Player.Start(new() { Scene = scene });
        game.Wait(4);
        int Heard(string place)
        {
            // Sounds played earlier are skipped by their number, so only those that follow this
            // tap are counted.
            var before = game.Sounds.Count;
            game.Tap(place);
            game.Wait(0.2f);
            return game.Sounds.Skip(before).Count(sound => sound == Giggle);
        }
        // The wall comes first, so that no giggle from tapping her can fall into its count.
        Assert.Equal((0, 1), (Heard("60,400"), Heard("520,470")));
        var figure = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Animation.animator.Object.Get<LivingFigure>()!;
        Assert.True(figure.Laughs);
        game.Wait(1);
        Assert.False(figure.Laughs);
        Assert.Empty(game.Journal.Errors);
    }
}

/*
 * Plays a new player's way from the first start over the ski run and the dressing room to her
 * first star, then starts the game again to see that clothes and star were kept. It is one long
 * test, since each step needs what the step before left behind. Until waits for what takes time,
 * while Expect checks what must be true at that moment.
 */
using GameTests.FreeSki;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.Shell.Stars;

namespace GameTests.DressUp;

/// <summary>The first minutes of a new player, as she plays them.</summary>
public sealed class FirstStarTests : IDisposable
{
    readonly Player _game = Player.Start();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Asks for the girl at each read, so after Restart it tells what the new game's girl wears.
    /// </summary>
    static List<string> Worn => LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Dress.GetAllDressIds();

    [Fact]
    public void ThreeNewThingsWinAStarThatIsThereTomorrow()
    {
        _game.Begin();
        _game.SkiHome();
        _game.Wait(3);
        _game.Tap("DressUpButton");
        _game.Until("scene DressUp", 20);
        _game.Wait(1);

        _game.Choose("top", "top_006_001");
        _game.Choose("shoes", "shoes_010_001");
        _game.Choose("hat", "hat_001_001");
        _game.Until($"object {GameFinishedStarView.Template}", 20);
        _game.Until("object NextButton");
        _game.Wait(1);
        var worn = Worn;
        Assert.Equal(3, worn.Intersect(["top_006_001", "shoes_010_001", "hat_001_001"]).Count());

        _game.Tap("NextButton");
        _game.Until("scene Map", 20);
        // The map must first show the old count and raise it before her eyes, so the order of
        // these two lines matters.
        _game.Expect("text 0 / 3");
        _game.Until("text 1 / 3");

        _game.Restart();
        _game.Until("object StartButton", 20);
        // Both lists are sorted, because only what she wears has to be kept, not its order.
        Assert.Equal(worn.Order(), Worn.Order());
        _game.Expect("row state GameRecordState currentStar 1");
        Assert.Equal(FirstStep.Dressed, LumoRoot.GetInstance<GameRecordStateModel>()!.FlowStep);
        Assert.Empty(_game.Journal.Errors);
    }
}

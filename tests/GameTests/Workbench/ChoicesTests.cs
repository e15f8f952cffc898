/*
 * Tries out choices, swipes and moving panels on a sheet made for them. Each test gets a fresh
 * sheet from the field below, acts through Tap and PressBack, which wait until the panels have
 * moved, and reads the result from texts and objects on the sheet. Dispose then checks the
 * journal, so an error logged in any of them fails that test.
 */
using SnowTown.Playing;

namespace GameTests.Workbench;

public sealed class ChoicesTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "ChoicesSheet" });

    public void Dispose()
    {
        // The game ends before the check, so a failing check can't leave it running for the next
        // test.
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    void Tap(string name)
    {
        _game.Tap(name);
        _game.Wait(0.6f);
    }

    void PressBack()
    {
        _game.Press(Key.Escape);
        _game.Wait(0.6f);
    }

    [Fact]
    public void OneOfAListIsChosenAndShown()
    {
        Tap("OneOrNone/shoe");
        _game.Expect("text chosen: shoe");
        // The same button again takes the choice back; in this group none may be chosen.
        Tap("OneOrNone/shoe");
        _game.Expect("text not any more: shoe");
        Tap("LastPressed/goggles");
        // Here the later press replaces the earlier one, and only its page remains.
        Tap("LastPressed/skis");
        _game.Expect("object \"Page skis\"");
        _game.Expect("no object \"Page goggles\"");
    }

    [Fact]
    public void OnePressToAndFroIsOneSwipe()
    {
        // The finger turns back twice without being lifted. Only the release ends the swipe, so it
        // counts once.
        _game.Hold(1, "400,700", "600,700", "400,700", "600,700");
        _game.Release();
        _game.Step();
        _game.Expect("text swipes: 1");
    }

    [Fact]
    public void PanelsMovedByClipsComeAndGo()
    {
        Tap("OpenDrawer");
        _game.Expect("object Mask");
        PressBack();
        _game.Expect("no object Mask");
        PressBack();   // the drawer leaves the key to others now
        Tap("OpenPopup");
        _game.Expect("object Popup");
        Tap("Popup/CloseButton");
        _game.Expect("no object Popup");
    }
}

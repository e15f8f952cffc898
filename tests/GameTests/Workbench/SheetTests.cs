/*
 * Starts one sheet scene per test, works it by taps and checks what it shows. Every test hands its
 * steps to Play, which starts the player, waits half a second, runs them and then requires a
 * journal without errors.
 */
using SnowTown.Playing;

namespace GameTests.Workbench;

/// <summary>What only developers see works, too.</summary>
public class SheetTests
{
    [Fact]
    public void PartsThatNoPlaceUsesAreAtWork() => Play("SpareSheet", game =>
    {
        game.Tap("Lesson");
        game.Expect("no text Tap to jump!");
        game.Tap("Arrive");
        game.Wait(0.2f);
        game.Expect("text Tap to jump!");
    });

    [Fact]
    public void AClipOpensALock() => Play("LocksSheet", game =>
    {
        game.Tap("Things/Content/hat");
        game.Until("text open: hat", 10);
    });

    [Fact]
    public void AComputerAnswersWhereAPhoneIsAsked() => Play("PublisherDemo", game =>
    {
        game.Tap("Showfilm");
        game.Tap("Film");
        game.Tap("Hidefilm");
        foreach (var report in new[] { "onShown", "onClicked", "onHidden" })
            game.Expect($"event {report}");
        game.Tap("Phone");
        game.Wait(1);
        game.Expect("text pretended: (camera, True), (microphone, False)");
    });

    [Fact]
    public void MakeUpIsPutOnAgain() => Play("FaceSheet", game =>
    {
        game.Tap("Eyes");
        game.Tap("Shower");
        game.Tap("MakeUp");
        var face = SceneObject.FindAll<SkinnedRenderer>().First(part => part.Object.Name == "head").Materials[0];
        // One nearly opaque pixel, alpha above 200 of 255, is enough to show that the layer is
        // painted again after the shower.
        Assert.Contains(face.GetTexture("_LayerTex1")!.Pixels().ToArray(), pixel => pixel.A > 200);
    });

    /// <summary>
    /// The errors are checked only after the steps, so a failing step is told first; the player is
    /// disposed either way.
    /// </summary>
    static void Play(string sheet, Action<Player> play)
    {
        using var game = Player.Start(new() { Scene = sheet });
        game.Wait(0.5f);
        play(game);
        Assert.Empty(game.Journal.Errors);
    }
}

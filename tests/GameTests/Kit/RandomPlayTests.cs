/*
 * Lets a Toddler play at random and then checks that the game still works: a run can be skied to
 * its end, or a button still answers. LetPlay does the playing, tidies up and demands a journal
 * without errors. Game and child get fixed seeds, which make a failure easier to repeat.
 */
using SnowTown.Kit;
using SnowTown.Kit.Lists;
using SnowTown.Playing;

namespace GameTests.Kit;

public class RandomPlayTests
{
    static readonly Key[] Strokes = [Key.Up, Key.Left, Key.Down, Key.Right];

    [Fact]
    public void AfterTheWildestPlayARunCanBeSkiedToItsEnd()
    {
        using var game = Player.Start(new() { Scene = "CoverPage", Seed = 1 });
        LetPlay(game, new Toddler(game, seed: 1), deeds: 10_000);

        game.Enter("FreeStyleSkiing");
        game.Until("scene FreeStypeSkiing");
        SkiToTheEnd(game);
        game.Until("scene Map");
    }

    [Fact]
    public void AfterTheWildestPlayWithListsTheNextTapWorks()
    {
        using var game = Player.Start(new() { Scene = "HandsSheet", Seed = 2 });
        LetPlay(game, new Toddler(game, seed: 2) { Stays = true }, deeds: 5_000);
        foreach (var thing in SceneObject.FindAll<LumoScrollDragButton>()
            .Where(thing => thing.Transform.Parent!.Object.Name == "Dragroot"))
            thing.Object.Destroy();   // what she left lying about
        game.Step();
        game.Tap("Normal");
        game.Expect("text \"clicked: normal\"");
    }

    static void LetPlay(Player game, Toddler child, int deeds)
    {
        child.Play(deeds);
        child.TidyUp();
        // Names each kind of deed and how often it was done, to show in the message what led to an
        // error.
        var done = string.Join(", ", child.Done.Select(entry => $"{entry.Key} {entry.Value}"));
        Assert.True(game.Journal.Errors.Count == 0, $"{string.Join("\n", game.Journal.Errors)}\nafter: {done}");
    }

    /// <summary>Not well, but somehow; what opens on the way is closed.</summary>
    static void SkiToTheEnd(Player game)
    {
        for (var strokes = 0; game.Scene == "FreeStypeSkiing"; strokes++)
        {
            // Keeps a run that never ends from hanging the test: 2000 strokes of 0.2 seconds are
            // 400 seconds of play.
            Assert.True(strokes < 2000, "the run has no end");
            game.Press(Strokes[strokes % Strokes.Length]);
            game.Wait(0.2f);
            if (!LumoMainController.isPopupShowing)
                continue;
            game.Wait(3);
            // The scene may have changed during the three seconds, and then there is nothing left
            // to close. That is why it is asked again before the tap.
            if (game.Scene == "FreeStypeSkiing")
                game.Tap(SceneObject.Find("NextButton") != null ? "NextButton" : "CloseButton");
        }
    }
}

/*
 * Plays the spa's tools through fed input rather than by calling them. Places are points on the
 * girl's face map; Use turns each into a screen point and feeds press, moves and release while
 * game time runs. TreatHerFace chains such strokes in a fixed order, in which a later stroke may
 * take off what an earlier one laid on her, as with the strip.
 */
using SnowTown.Playing;
using SnowTown.Spa;
using SnowTown.Spa.Tools;

namespace GameTests.Spa;

/// <summary>How a child treats her face.</summary>
static class SpaPlay
{
    /// <summary>
    /// SpaVisitTests strokes only the first five and then reads the coat at index 3, so the order
    /// counts.
    /// </summary>
    public static readonly Vector2[] WholeFace =
    [
        new(0.36f, 0.33f), new(0.30f, 0.26f), new(0.44f, 0.20f), new(0.56f, 0.15f), new(0.67f, 0.20f), new(0.79f, 0.28f), new(0.74f, 0.34f), new(0.56f, 0.38f),
        new(0.55f, 0.58f), new(0.45f, 0.585f), new(0.38f, 0.56f), new(0.57f, 0.57f), new(0.67f, 0.62f), new(0.74f, 0.56f), new(0.66f, 0.55f), new(0.46f, 0.58f),
    ];

    static readonly Vector2[] Cheeks =
        [new(0.30f, 0.32f), new(0.36f, 0.32f), new(0.45f, 0.35f), new(0.66f, 0.34f), new(0.76f, 0.32f)];
    static readonly Vector2[] BelowEyes = [new(0.30f, 0.385f), new(0.40f, 0.385f), new(0.70f, 0.38f), new(0.80f, 0.38f)];

    public static readonly Vector2 Chin = new(0.56f, 0.12f);

    /// <summary>Takes a tool to places of her face, and holds it at the last one.</summary>
    public static void Use(this Player game, string name, float hold, params Vector2[] places)
    {
        // A paste button that has a Spot but isn't ready is passed over, and so is one that is
        // done; First throws if no other tool has the name.
        var tool = SceneObject.FindAll<SpaDragButton>()
            .First(tool => tool.Object.Name == name
            && tool is not (SpaPasteButton { Spot: not null, IsReady: false } or SpaPasteButton { IsDone: true }));
        var girl = SceneObject.FindFirst<SpaCharacterControl>()!;
        var at = Interface.ToScreen(tool.Transform.Position);
        // The finger holds the tool at its own position, so this offset is taken off each target
        // to bring the icon's position, not the finger, to the place.
        var tip = Interface.ToScreen(tool.m_IconPos.Position) - at;
        InputSystem.Feed(InputEvent.Press(at));
        game.Wait(0.05f);
        foreach (var place in places)
        {
            var from = at;
            // Goes from 1/8 to 8/8, so the last move lands on the place itself.
            for (var i = 1; i <= 8; i++)
            {
                var seen = Camera.Main!.ToScreen(girl.Map[place].Place);   // she moves, and the hand after her
                at = Vector2.Lerp(from, new Vector2(seen.X, seen.Y) - tip, i / 8f);
                InputSystem.Feed(InputEvent.Move(at));
                game.Step();
            }
        }
        // Still pressed here: the hold comes before the release.
        game.Wait(hold);
        InputSystem.Feed(InputEvent.Release(at));
        game.Wait(2);
    }

    /// <summary>Eight treatments, one after the other.</summary>
    public static void TreatHerFace(this Player game)
    {
        game.Use("cleanser", 0.8f, WholeFace);
        game.Use("nozzle", 0.8f, WholeFace);
        game.Use("mask", 0.8f, WholeFace);
        foreach (var place in new[] { SpaData.RightEye, SpaData.LeftEye, Chin, Chin })   // two slices on, and off again
            game.Use("cucumber", 0, place);
        game.Use("nozzle", 0.8f, WholeFace);
        game.Use("needle", 0, SpaData.m_PimplePos);
        game.Use("swab", 0.8f, SpaData.m_PimplePos);
        game.Use("strip", 0, SpaData.Nose);
        game.Wait(1);
        game.Use("strip", 0, new Vector2(0.8f, 0.1f));
        game.Use("steam", 3.3f, SpaData.Nose);
        game.Use("pouch", 0.8f, BelowEyes);
        game.Use("concealer", 0.8f, Cheeks);
        game.Use("perfume", 3.3f, SpaData.Nose);
    }
}

/*
 * Lets tests put on make-up through the same touches as a player. Open switches to a category, and
 * Rub then drags one of its pieces over the area where it belongs. The category must be open
 * before Rub, which looks up the piece by its name on the screen.
 */
using SnowTown.Characters.Looks;
using SnowTown.MakeUp;
using SnowTown.Playing;

namespace GameTests.MakeUp;

/// <summary>How a child makes her up.</summary>
static class MakeupPlay
{
    public const float HandBeside = 28;   // units from the tip, both ways

    public static GameMakeupSceneManager Manager => SceneObject.Find("SceneManager")!.Get<GameMakeupSceneManager>()!;

    public static void Open(this Player game, LumoMakeupCategory kind)
    {
        game.Tap($"Categories/Content/{kind}");
        game.Wait(1.2f);
    }

    /// <summary>To and fro over the place where it belongs, as a child does.</summary>
    public static void Rub(this Player game, LumoMakeupCategory kind, int number = 1, float seconds = 0.25f)
    {
        // The zoom must be over before the outline is turned into screen points, or the strokes
        // would miss.
        Manager.View.ZoomCameraToCharacter(true);
        game.Wait(0.6f);
        var way = new List<string> { $"{kind}_{number:D3}" };
        // Pieces are numbered from 1, areas from 0.
        foreach (var outline in Manager.Areas.Of(kind, number - 1).Outlines)
            way.AddRange(Zigzag([.. outline.Select(point => Camera.Main!.ToScreen(point))
                .Select(seen => new Vector2(seen.X, seen.Y))]));
        game.Drag(seconds, [.. way]);
        game.Wait(1);
    }

    /// <summary>
    /// Covers the box around the outline in rows 22 units apart, each from left to right. The hand
    /// is placed beside each point so that the tip touches it.
    /// </summary>
    static IEnumerable<string> Zigzag(Vector2[] outline)
    {
        const float pitch = 22;
        var (min, max) = (outline.Aggregate(Vector2.Min), outline.Aggregate(Vector2.Max));
        for (var y = min.Y; y <= max.Y; y += pitch)
            foreach (var x in new[] { min.X, max.X })
                yield return $"{x + HandBeside},{y - HandBeside}";
    }
}

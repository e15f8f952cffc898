/*
 * Gives the salon tests the moves of a child: tools are dragged to places on her head, rubbed over
 * her hair or put on as curlers. CutAndWash must come before Curl, since they follow the order of
 * the salon's steps. Places in the world become screen text through At, as Drag takes names or
 * places as strings.
 */
using SnowTown.HairSalon.Tools;
using SnowTown.HairSalon.Water;
using SnowTown.Playing;

namespace GameTests.HairSalon;

/// <summary>How a child does her hair.</summary>
static class SalonPlay
{
    public static string At(Vector3 place)
    {
        var seen = Camera.Main!.ToScreen(place);
        return $"{seen.X},{seen.Y}";
    }

    /// <summary>
    /// A tool counts only if it is there, active and open to touches.
    /// </summary>
    static bool Has<T>() where T : HairSalonBaseItem =>
        SceneObject.FindFirst<T>() is { Object.Active: true, IsTouchEnabled: true };

    /// <summary>And lets it fly back.</summary>
    public static void Take(this Player game, float seconds, string tool, string to)
    {
        game.Drag(seconds, tool, to);
        game.Wait(1);
    }

    /// <summary>Over every spot of her hair, and a while on each.</summary>
    static void Rub<T>(this Player game, float seconds) where T : HairSalonDwellItem
    {
        // The names are collected before rubbing starts. At least one spot must exist, since the
        // tool is first held over spots[0].
        string[] spots = [.. SceneObject.FindAll<HairsalonWaterItem>().Select(spot => spot.Object.Name)];
        game.Hold(0.5f, typeof(T).Name, spots[0]);
        // The finger stays down from spot to spot until Release, so the tool isn't dropped in
        // between.
        foreach (var spot in spots)
        {
            game.Hold(0.3f, spot);
            game.Wait(seconds);
        }
        game.Release();
        game.Wait(3.5f);
    }

    static void Cut(this Player game)
    {
        // Asks again before each tuft, because the scissors may be put away after a cut.
        foreach (var tuft in HairSalonScissorsView.Locks)
            if (Has<HairSalonScissorsView>())
                game.Take(0.6f, "HairSalonScissorsView", At(tuft.Middle));
        game.Wait(3);
    }

    public static void CutAndWash(this Player game)
    {
        game.Cut();
        game.Rub<HairSalonShampooView>(0.4f);
        game.Rub<HairSalonShowerView>(0.4f);
        game.Rub<HairSalonDirerView>(0.9f);
    }

    /// <summary>Ends among the styles.</summary>
    public static void Curl(this Player game)
    {
        game.Roll();
        game.Until("object HairColorAuto", 20);
        game.Wait(2);
    }

    /// <summary>A curler for each strand.</summary>
    public static void Roll(this Player game)
    {
        // Curlers and strands are paired by their order, so there must be no more curlers than
        // strands. ToArray fixes the list before the first one moves.
        var strand = 0;
        foreach (var curler in SceneObject.FindAll<HairSalonCurlerView>().ToArray())
        {
            var place = Interface.ToScreen(curler.Transform.Position);
            game.Take(0.6f, $"{place.X},{place.Y}", At(HairSalonCurlerView.Strands[strand++].Middle));
        }
    }
}

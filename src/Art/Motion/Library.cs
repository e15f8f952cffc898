/*
 * Gathers the clips of the repertoire classes into titled groups, built once, and derives the flat
 * list from them, so a clip class has to be entered in a group to be found through either.
 */
using SnowTown.Art.Motion.Repertoire;

namespace SnowTown.Art.Motion;

/// <summary>All clips by the names the game asks for.</summary>
static class Library
{
    /// <summary>
    /// Flattened again at each enumeration, in group order, but it yields the same Clip objects,
    /// because Groups keeps its arrays.
    /// </summary>
    public static IEnumerable<Clip> All => Groups.SelectMany(g => g.Clips);

    public static IReadOnlyList<(string Title, Clip[] Clips)> Groups { get; } =
    [
        ("Standing", [.. Idling.Clips, .. ToBeChosen.Clips, .. Feelings.Clips, .. Greetings.Clips, .. Reactions.Clips,
            .. Holding.Clips, .. Walking.Clips]),
        ("Trying on clothes", [.. TryingClothes.Clips, .. TryingHats.Clips, .. SkiShop.Clips]),
        ("Cover shoot", CoverPoses.Clips),
        ("At the table", [.. AtTheTable.Clips, .. Eating.Clips]),
        ("Free ski run", [.. SkiStart.Clips, .. SkiRun.Clips, .. SkiTricks.Clips, .. SkiFalls.Clips, .. Triumph.Clips,
            .. Snowmobile.Clips, .. Rocket.Clips]),
        ("Ski jump", [.. JumpRun.Clips, .. JumpPoses.Clips, .. JumpLandings.Clips, .. JumpTotals.Clips]),
        ("Dance", Dancing.Clips),
        ("Close-ups and talking", [.. CloseUps.Clips, .. SalonChair.Clips, .. ClinicBed.Clips, .. Talking.Clips,
            .. PhoneCalls.Clips, .. StoryTalk.Clips]),
    ];
}

using SnowTown.Art.Motion.Repertoire.Party;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>All that is danced at the party, each clip once for her and once for him.</summary>
static class Dancing
{
    public static Clip[] Clips => [.. Dances.All.SelectMany(dance => new[] { dance.For(girl: true), dance.For(girl: false) }),
        Sway(girl: true), Sway(girl: false), ThankYou.For(girl: true), ThankYou.For(girl: false)];

    /// <summary>Four beats to one side, four to the other; knees give on each.</summary>
    static Clip Sway(bool girl)
    {
        const int halfBeats = 16;
        var keys = Enumerable.Range(0, halfBeats)
            .Select(i => new Key(i * CoupleDance.Beat / 2, Swaying(girl, i / 4 % 2 == 0 ? 1 : -1, isDown: i % 2 == 0)));
        return Clip.Loop(girl ? "girl/dance_stand" : "boy/dance_stand", halfBeats * CoupleDance.Beat / 2, [.. keys]) with
        {
            Overlap = 0.7f,
        };
    }

    static Pose Swaying(bool girl, int side, bool isDown) => PartyPoses.Beside((girl ? PartyPoses.Girl : PartyPoses.Boy) with
    {
        Hips = new(Side: 0.020f * side, Up: isDown ? -0.030f : -0.008f, Lean: -5 * side),
        Chest = new(Pitch: isDown ? 3 : -2, Lean: 3 * side),
        Head = new(Pitch: isDown ? 5 : -2, Lean: 5 * side, Turn: girl ? 8 : -8),
    }, girl, 0.30f, 22);
}

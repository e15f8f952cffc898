/*
 * Searches the scene's colliders and snowflakes for what lies between two z places and hands it to
 * a SlopePlan. Plan joins the things from Blocks with the gaps from Holes, and adds the coins.
 * Their distances are relative to from, so place 110 in a plan from 100 is 10. IsFree looks at
 * Blocks alone, so missing ground doesn't make a stretch unfree.
 */
using SnowTown.FreeSki.Course;

namespace SnowTown.Playing.Skiing;

/// <summary>Looks at the real things on the run, as a plan needs them.</summary>
public static class SlopeView
{
    const float Lane = 3, Body = 0.35f, Knee = 0.9f, Ducked = 0.65f;

    static readonly int[] Lanes = [0, 1, 2];

    /// <summary>All that stands between two places of the world; the plan counts from the first.</summary>
    public static SlopePlan Plan(float from, float to, float pace = 1, bool hurries = false) =>
        new(Blocks(from, to).Concat(Holes(from, to)), Coins(from, to), (int)((to - from) / pace), pace, hurries);

    public static bool IsFree(float from, float to) => !Blocks(from, to).Any();

    /// <summary>
    /// The lanes' centres lie at x -3, 0 and 3, which gives 0, 1 and 2; what lies farther out
    /// counts to the outer lane.
    /// </summary>
    public static int LaneAt(float x) => Math.Clamp((int)MathF.Round(x / Lane) + 1, 0, 2);

    static IEnumerable<Block> Blocks(float from, float to)
    {
        foreach (var box in SceneObject.FindAll<BoxCollider>())
        {
            var bounds = box.Bounds;
            if (bounds.Max.Z < from || bounds.Min.Z > to || Ask(box, bounds) is not { } demand)
                continue;
            // Lengthens the block beyond the far end of the box, so that its demand still holds
            // there for a while.
            var ahead = box.Object.Get<SnowClearMoveControl>(Search.Above) != null ? 30 : demand == Demand.Straight ? 9 : 0;
            // A wide box blocks several lanes: 6 wide around x 0 reaches 3.35 with the body added,
            // which takes in all three, while 4 wide reaches 2.35 and blocks the middle one.
            foreach (var lane in Lanes)
                if (MathF.Abs((bounds.Min.X + bounds.Max.X) / 2 - (lane - 1) * Lane) < (bounds.Max.X - bounds.Min.X) / 2 + Body)
                    yield return new(lane, bounds.Min.Z - Body - from, bounds.Max.Z + Body + ahead - from, demand);
        }
    }

    /// <summary>
    /// Null means that the box asks nothing of the skier, and Blocks passes over it. Ducking is
    /// tried before jumping, so a low bottom edge is needed for a jump.
    /// </summary>
    static Demand? Ask(BoxCollider box, Box bounds) => box.Object.Tag switch
    {
        "Bigobstruct" => Demand.GoRound,
        "obstruct" => bounds.Min.Y > Ducked ? Demand.Duck : bounds.Max.Y < Knee ? Demand.Jump : Demand.GoRound,
        _ => !box.IsTrigger && box.Object.Name == "Slope" ? Demand.Straight : null,
    };

    static IEnumerable<Block> Holes(float from, float to)
    {
        // Kept as a list, because it is gone through again for each lane at each step.
        var ground = SceneObject.FindAll<BoxCollider>().Where(box => !box.IsTrigger).Select(box => box.Bounds)
            .Where(bounds => bounds.Max.Z > from && bounds.Min.Z < to).ToList();
        // Ground is probed once per unit. If it is missing at z 11 in a plan from 10, the block
        // reaches from 0.5 to 1.5, and neighbouring gaps join without a space.
        for (var z = from; z < to; z++)
            foreach (var lane in Lanes)
                if (!ground.Exists(bounds => Carries(bounds, (lane - 1) * Lane, z)))
                    yield return new(lane, z - 0.5f - from, z + 0.5f - from, Demand.GoRound);
    }

    /// <summary>
    /// Both ends in z count, so two pieces that meet exactly at z leave no hole.
    /// </summary>
    static bool Carries(Box ground, float x, float z) =>
        ground.Min.X < x && ground.Max.X > x && ground.Min.Z <= z && ground.Max.Z >= z;

    static IEnumerable<(int, float)> Coins(float from, float to)
    {
        foreach (var coin in SceneObject.FindAll<SnowflakeControl>())
            if (coin.Transform.Position is var place && place.Z > from && place.Z < to)
                yield return (LaneAt(place.X), place.Z - from);
    }
}

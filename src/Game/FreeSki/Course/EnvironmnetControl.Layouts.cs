/*
 * Reads the layouts and decides which one a part of the course gets. ReadLayouts must run before
 * anything is asked for; after that GetObstacleConfig counts in haveCrateObstaleNum and chooses by
 * that count: front layouts first, then those of the landscape, with special ones in between. The
 * same count tells CanCreateSpecialItem when the run is far enough along.
 */
using SnowTown.Foundation.Extensions;

namespace SnowTown.FreeSki.Course;

// Which layout a part gets.
public sealed partial class EnvironmnetControl
{
    const int FirstSpecial = 40, SpecialEvery = 20;
    const int SpecialItemsFrom = 10;
    const int FrontLayouts = 5;   // of each landscape: village, forest, rocky

    readonly List<ObstacleConfigData> coins = [], forest = [], rocky = [], village = [], special = [], front = [];
    int haveCrateObstaleNum;

    public TextFile[] CoinConfigs = [], ForestConfigs = [], RockyConfigs = [], VillageConfigs = [];
    public TextFile[] SpecialConfigs = [], FrontTrackConfigs = [];

    /// <summary>The layout just handed out is placed whole.</summary>
    public bool needAllshow { get; private set; }

    void ReadLayouts()
    {
        AnalyzingData(coins, CoinConfigs);
        AnalyzingData(forest, ForestConfigs);
        AnalyzingData(rocky, RockyConfigs);
        AnalyzingData(village, VillageConfigs);
        AnalyzingData(special, SpecialConfigs);
        AnalyzingData(front, FrontTrackConfigs);
    }

    static void AnalyzingData(List<ObstacleConfigData> layouts, TextFile[] assets)
    {
        foreach (var asset in assets)
            layouts.Add(ObstacleConfigData.JsonToData(asset.Text));
    }

    /// <summary>Rockets and ploughs are no toys for beginners.</summary>
    public bool CanCreateSpecialItem() => haveCrateObstaleNum > SpecialItemsFrom;

    /// <param name="type">The landscape of the part that asks.</param>
    /// <param name="specify">Take the one at <paramref name="index"/>, not any.</param>
    /// <param name="index">Counted from 0.</param>
    public ObstacleConfigData? GetObstacleConfig(TrackType type, bool specify, int index)
    {
        needAllshow = false;
        haveCrateObstaleNum++;
        // With three special layouts the counts 40 to 42, 60 to 62 and so on get one. With none
        // the test always fails, so no item is drawn from an empty list.
        if (haveCrateObstaleNum >= FirstSpecial && (haveCrateObstaleNum - FirstSpecial) % SpecialEvery < special.Count)
            return special.GetRandomItem();
        // With frontTrackNum at 5, counts 1 to 6 get a front layout.
        if (haveCrateObstaleNum <= frontTrackNum + 1)
        {
            needAllshow = true;
            return front[GetFrontIndex(type)];
        }
        var layouts = type switch
        {
            TrackType.Rocky => rocky,
            TrackType.Village => village,
            TrackType.Forest => forest,
            _ => null,
        };
        if (layouts is not { Count: > 0 } || (specify && index >= layouts.Count))
            return null;
        // An ordinary layout counts twice, a front or special one once, so ordinary ones bring the
        // next special closer by two.
        haveCrateObstaleNum++;
        return specify ? layouts[index] : layouts.GetRandomItem();
    }

    /// <summary>
    /// The order in the front list matters: indexes 0 to 4 are village, 5 to 9 forest, 10 to 14
    /// rocky. Forest thus uses the files numbered 6 to 10.
    /// </summary>
    static int GetFrontIndex(TrackType type) => type switch
    {
        TrackType.Village => Chance.Shared.Next(0, FrontLayouts),
        TrackType.Forest => Chance.Shared.Next(FrontLayouts, 2 * FrontLayouts),
        TrackType.Rocky => Chance.Shared.Next(2 * FrontLayouts, 3 * FrontLayouts),
        _ => 0,
    };
}

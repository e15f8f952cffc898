/*
 * Turns single deeds into achievement reports. Ids of different things go through Collect into a
 * saved list, plain counts are raised by one, and both end in Reach, which reports the medals
 * whose goal is exactly the new count. Metres and coins instead pick a band with BandOf, and a
 * saved flag for each band keeps it from being reported twice. The numbers live in
 * GameCenterRecordModel, whose setters save them, and Report hands each medal to
 * LumoGcGpgsService.
 */
using SnowTown.Kernel.Contexts;

namespace SnowTown.Records;

/// <summary>Counts what she does in all places, and reports an achievement at the moment when it is reached.</summary>
public sealed class GameCenterData
{
    public const string LEADERBOARD_TOP_SKIERS = "leaderboard_top_skiers";
    const int Whole = 100;

    static readonly PerRun<GameCenterData> _instance = new(() => new());

    /// <summary>
    /// Fetched once, when this object is built. The ! only quiets the compiler, so LumoRoot must be
    /// able to give the model by then.
    /// </summary>
    readonly GameCenterRecordModel _record = LumoRoot.GetInstance<GameCenterRecordModel>()!;

    public static GameCenterData Instance => _instance.Value;

    // ---- different things: each counts once ----

    public void SetFashionDesignerAchievements(string id) =>
        Collect("fashionista", _record.FashionDesignerAchievementsList, id, list =>
        _record.FashionDesignerAchievementsList = list);
    public bool HasWorn(string id) => _record.FashionDesignerAchievementsList.Contains(id);
    public void SetMakeUpAchievements(string id) =>
        Collect("makeovermagician", _record.MakeUpAchievementsList, id, list => _record.MakeUpAchievementsList = list);
    public bool HasPainted(string id) => _record.MakeUpAchievementsList.Contains(id);
    public void SetDataBoysAchievements(string name) =>
        Collect("date", _record.DataBoysList, name, list => _record.DataBoysList = list);

    // ---- how often ----

    public void AddHairSalonCompleteTimes() => Reach("hair_master", ++_record.CompleteHairSalonTime);
    public void AddDrinkChocolateTimes() => Reach("hotchocolate", ++_record.DrinkChocolateNum);
    public void AddCollectDiamondsNum() => Reach("persistentglider", ++_record.CollectDiamonsNum);

    // ---- how much at once: only the best that it is good for ----

    public void SetTopJumpAhievements(int metres)
    {
        // Only the band reached is looked at: a jump straight into band 3 reports band 3 alone,
        // and bands 1 and 2 stay open for a shorter jump later. Band 0, or a band whose flag is
        // set, matches no case and nothing happens.
        switch (BandOf("topjumper", metres))
        {
            case 1 when !_record.HaveRecordJump1:
                _record.HaveRecordJump1 = true;
                Report("topjumper", 1);
                break;
            case 2 when !_record.HaveRecordJump2:
                _record.HaveRecordJump2 = true;
                Report("topjumper", 2);
                break;
            case 3 when !_record.HaveRecordJump3:
                _record.HaveRecordJump3 = true;
                Report("topjumper", 3);
                break;
        }
    }

    public void SetCollectDiamondsAhievements(int coins)
    {
        switch (BandOf("topglider", coins))
        {
            case 1 when !_record.TriggerDiamods1:
                _record.TriggerDiamods1 = true;
                Report("topglider", 1);
                break;
            case 2 when !_record.TriggerDiamods2:
                _record.TriggerDiamods2 = true;
                Report("topglider", 2);
                break;
            case 3 when !_record.TriggerDiamods3:
                _record.TriggerDiamods3 = true;
                Report("topglider", 3);
                break;
        }
    }

    /// <summary>What she has towards this one. Null: it is won by a single great deed.</summary>
    public int? CountFor(Medal medal) => medal.Family switch
    {
        "fashionista" => _record.FashionDesignerAchievementsList.Count,
        "makeovermagician" => _record.MakeUpAchievementsList.Count,
        "hair_master" => _record.CompleteHairSalonTime,
        "hotchocolate" => _record.DrinkChocolateNum,
        "persistentglider" => _record.CollectDiamonsNum,
        "date" => _record.DataBoysList.Count,
        _ => null,
    };

    public void SendLeaderBoard(int score) => LumoGcGpgsService.Instance.SetLeaderboardScoreByName(LEADERBOARD_TOP_SKIERS, score);

    static void Collect(string family, List<string> known, string id, Action<List<string>> save)
    {
        if (known.Contains(id))
            return;
        // This is the live list from the record. Add alone changes it in memory; the setter behind
        // save is what writes it.
        known.Add(id);
        save(known);
        Reach(family, known.Count);
    }

    static void Reach(string family, int count)
    {
        // Equality is enough because the counts grow by one at a time: with a goal of 5, counts 4
        // and 6 report nothing and count 5 reports once.
        foreach (var medal in Medal.Of(family).Where(medal => medal.Goal == count))
            Report(medal);
    }

    /// <summary>0: below the first.</summary>
    static int BandOf(string family, int value) => Medal.Of(family).Count(medal => value >= medal.Goal);

    /// <summary>
    /// Bands count from 1 and elements from 0, so band 2 takes the second medal. This fits BandOf
    /// only if Medal.Of gives the goals in rising order.
    /// </summary>
    static void Report(string family, int band) => Report(Medal.Of(family).ElementAt(band - 1));

    static void Report(Medal medal)
    {
        Log.Info($"Achievement {medal.Id}");
        LumoGcGpgsService.Instance.SetAchievementProgressByName(medal.Id, Whole);
    }
}

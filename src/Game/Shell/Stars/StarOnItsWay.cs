using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Records;

namespace SnowTown.Shell.Stars;

/// <summary>
/// A star is hers as soon as its hundred points are earned, but it is counted when it has been shown. In between it is noted
/// here: if she goes home while its coins fly, or the computer is switched off, the next scene counts it. What is noted is the
/// count that it makes, so that counting twice changes nothing.
/// </summary>
static class StarOnItsWay
{
    const string Key = "starOnItsWay", PlaceKey = "starOnItsWayFrom";

    static GameRecordStateModel Record => LumoRoot.GetInstance<GameRecordStateModel>()!;

    /// <summary>Where she has won it; null: there is none.</summary>
    public static LumoSceneID? From => Record.GetInt(Key) == 0 ? null : (LumoSceneID)Record.GetInt(PlaceKey);

    public static void Note()
    {
        var record = Record;
        record.SetData(PlaceKey, (int)LumoRoot.GetInstance<GameGlobalData>()!.CurSceneID);
        record.SetData(Key, Math.Min(record.currentStar + 1, record.maxStar));
    }

    /// <summary>With all that finishing a scene is good for.</summary>
    public static void Count(LumoSceneID scene)
    {
        var record = Record;
        record.currentStar = Math.Max(record.currentStar, Math.Min(record.GetInt(Key), record.maxStar));
        record.Practise(scene);
        switch (scene)
        {
            case LumoSceneID.DressUp:
                record.DressupComplete = true;
                if (record.FlowStep == FirstStep.ChoosesClothes)
                    record.FlowStep = FirstStep.Dressed;
                break;
            case LumoSceneID.SkiEquipment:
                record.EquipmentComplete = true;
                break;
            case LumoSceneID.MakeUp:
                record.MakeupComplete = true;
                break;
            case LumoSceneID.HairSalon:
                GameCenterData.Instance.AddHairSalonCompleteTimes();
                break;
        }
        record.SetData(Key, 0);
    }
}

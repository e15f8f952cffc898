/*
 * Turns a finished scene into progress on one of three bars: style, fitness or dance. Practise
 * picks the bar by scene, and AfterLesson works out its new level and progress; a scene not listed
 * changes nothing.
 */
using SnowTown.Kit;

namespace SnowTown.Records;

/// <summary>Whatever she finishes makes her better at something: the bars on her profile.</summary>
public static class Skills
{
    const float Lesson = 0.2f;   // of a level

    public static void Practise(this GameRecordStateModel record, LumoSceneID scene)
    {
        switch (scene)
        {
            case LumoSceneID.DressUp or LumoSceneID.MakeUp or LumoSceneID.HairSalon or LumoSceneID.Spa or LumoSceneID.SkiEquipment
                or LumoSceneID.CoverShoot:
                (record.styleLevel, record.styleProgress) = AfterLesson(record.styleLevel, record.styleProgress);
                break;
            case LumoSceneID.FreeStyleSkiing or LumoSceneID.Jump or LumoSceneID.Restaurant or LumoSceneID.Clinic:
                (record.fitnessLevel, record.fitnessProgress) = AfterLesson(record.fitnessLevel, record.fitnessProgress);
                break;
            case LumoSceneID.Party:
                (record.danceLevel, record.danceProgress) = AfterLesson(record.danceLevel, record.danceProgress);
                break;
        }
    }

    /// <summary>A full bar begins anew, one level higher.</summary>
    static (int Level, float Progress) AfterLesson(int level, float progress)
    {
        // Rounding keeps repeated steps of 0.2 from drifting, so the fifth lesson from 0 gives
        // exactly 1 and lifts the level. Anything above 1 is carried over: 0.9 becomes 1.1, then
        // one level more and 0.1.
        var sum = MathF.Round(progress + Lesson, 2);
        return sum < 1 ? (level, sum) : (level + 1, MathF.Round(sum - 1, 2));
    }
}

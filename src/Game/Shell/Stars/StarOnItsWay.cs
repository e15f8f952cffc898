using SnowTown.Shell.Records;

namespace SnowTown.Shell.Stars;

/// <summary>
/// A star is hers as soon as the score bar is full, but it is counted when it has been shown. In between it is noted here, so that
/// she has it also when the computer is switched off while it flies. What is noted is the count that it makes: counting twice
/// changes nothing.
/// </summary>
static class StarOnItsWay
{
    const string Key = "starOnItsWay";

    public static void Note(GameRecordStateModel record, int count) => record.SetData(Key, count);

    public static void Count(GameRecordStateModel record)
    {
        if (record.GetInt(Key) > record.currentStar)
            record.currentStar = Math.Min(record.GetInt(Key), record.maxStar);
        if (record.GetInt(Key) != 0)
            record.SetData(Key, 0);
    }
}

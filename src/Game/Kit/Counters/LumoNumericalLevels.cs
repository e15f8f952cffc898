/*
 * Derives a level and the progress within it from a value. A config turns a value into an index
 * counted from the first level, and an index into a span; the base class maps indexes to level
 * numbers and keeps them between startLevel and fullLevel. The two configs differ in how wide
 * levels are. LumoNumericalLevelData holds such a config and refreshes its cached level when the
 * config is set or the value changes through Init, Increase or Decrease.
 */
using System.Text.Json.Serialization;

namespace SnowTown.Kit.Counters;

/// <summary>Where a level begins, and how far it goes.</summary>
public readonly record struct LevelSpan(int Start, int Width);

/// <summary>Turns a value into a level. Values and levels may both rise or fall.</summary>
public abstract class LumoNumericalLevelConfigData(int startValue, bool valueIsRising, int startLevel, int fullLevel)
{
    public int StartValue => startValue;
    public bool ValueIsRising => valueIsRising;
    public int StartLevel => startLevel;
    public int FullLevel => fullLevel;

    /// <summary>1 when values rise, -1 when they fall.</summary>
    protected int Direction => valueIsRising ? 1 : -1;
    /// <summary>
    /// Equal start and full levels give -1, which does no harm as Inside leaves just that one
    /// level.
    /// </summary>
    int LevelDirection => startLevel < fullLevel ? 1 : -1;

    /// <param name="levelIndex">Levels away from the first one.</param>
    public abstract LevelSpan GetLevelDataByIndex(int levelIndex);
    /// <summary>
    /// May be negative for a value before the start; GetLevelByValue then settles on the first
    /// level.
    /// </summary>
    public abstract int GetLevelIndexByValue(int val);

    /// <summary>
    /// With levels falling from 10 to 1, level 7 has index 3. A level outside the bounds is moved
    /// to the nearest one first.
    /// </summary>
    public LevelSpan GetLevelData(int level) => GetLevelDataByIndex(Whole(Math.Abs((long)Inside(level) - startLevel)));

    public int GetLevelByValue(int val) => Inside(startLevel + (long)LevelDirection * GetLevelIndexByValue(val));

    /// <summary>From 0 to 1 within its level.</summary>
    public float GetLevelProgress(int val, out int level)
    {
        level = GetLevelByValue(val);
        var span = GetLevelData(level);
        // Values falling from 100 in steps of 10: 75 is in the level that starts at 80, so -1 *
        // (75 - 80) / 10 gives 0.5. A level without width would divide by zero.
        return span.Width == 0 ? 0 : Math.Clamp(Direction * (val - (float)span.Start) / span.Width, 0, 1);
    }

    public bool LevelIsFull(int val)
    {
        var last = GetLevelData(fullLevel);
        // Full means the end of the last level, not its start: with width 100, start value 0 and
        // levels 0 to 3, that is 400 and not 300.
        return Direction * ((long)val - last.Start) >= last.Width;
    }

    public bool LevelIsEmpty(int val) => Direction * ((long)val - GetLevelData(startLevel).Start) < 0;

    /// <summary>Far levels end where whole numbers do.</summary>
    protected static int Whole(long value) => (int)Math.Clamp(value, int.MinValue, int.MaxValue);

    /// <summary>
    /// Takes a long so that a sum beyond the int range is still whole when it is clamped.
    /// </summary>
    int Inside(long level) => (int)Math.Clamp(level, Math.Min(startLevel, fullLevel), Math.Max(startLevel, fullLevel));
}

/// <summary>All levels are equally wide.</summary>
public sealed class LumoNumericalLevelFixedIntervalConfigData(
    int interval, int startValue, bool valueIsRising = true, int startLevel = 0, int fullLevel = int.MaxValue)
    : LumoNumericalLevelConfigData(startValue, valueIsRising, startLevel, fullLevel)
{
    public int Interval => interval;

    /// <summary>
    /// The long factor comes first, so the whole product is worked out as long before Whole cuts
    /// it.
    /// </summary>
    public override LevelSpan GetLevelDataByIndex(int levelIndex) =>
        new(Whole(StartValue + (long)Direction * levelIndex * interval), interval);
    public override int GetLevelIndexByValue(int val) =>
        interval == 0 ? 0 : Whole(Direction * ((long)val - StartValue) / interval);
}

/// <summary>Each level has a width of its own; the last one repeats for ever.</summary>
public sealed class LumoNumericalLevelNonFixedIntervalConfigData : LumoNumericalLevelConfigData
{
    public LumoNumericalLevelNonFixedIntervalConfigData(
        List<int>? intervals, int startValue, bool valueIsRising = true, int startLevel = 0, int fullLevel = int.MaxValue)
        : base(startValue, valueIsRising, startLevel, fullLevel)
    {
        // The list is kept, not copied, and the starts are summed up only here; widths changed
        // later would no longer match LevelStartValues.
        LevelIntervals = intervals ?? [];
        var start = startValue;
        foreach (var width in LevelIntervals)
        {
            LevelStartValues.Add(start);
            start = Whole(start + (long)Direction * width);
        }
    }

    public List<int> LevelIntervals { get; }
    public List<int> LevelStartValues { get; } = [];

    public override LevelSpan GetLevelDataByIndex(int levelIndex)
    {
        if (LevelIntervals.Count == 0)
            return default;
        // Beyond the list, the last width carries on: with widths 10 and 20 from 0, index 4 starts
        // at 10 + 3 * 20 = 70. A negative index steps back by the first width.
        var listed = Math.Clamp(levelIndex, 0, LevelIntervals.Count - 1);
        var width = LevelIntervals[listed];
        return new(Whole(LevelStartValues[listed] + (long)Direction * (levelIndex - listed) * width), width);
    }

    public override int GetLevelIndexByValue(int val)
    {
        if (LevelIntervals.Count == 0)
            return 0;
        var left = Direction * ((long)val - StartValue);
        // Rounds down, so 5 before the start with width 10 is index -1; plain integer division
        // would give 0, the first level.
        if (left < 0)
            return LevelIntervals[0] == 0 ? 0 : (int)Math.Floor((double)left / LevelIntervals[0]);
        for (var i = 0; i < LevelIntervals.Count; i++)
        {
            if (left < LevelIntervals[i])
                return i;
            left -= LevelIntervals[i];
        }
        // What is left lies past the listed levels. With widths 10 and 20, value 75 leaves 45, and
        // 2 + 45 / 20 gives index 4.
        return LevelIntervals.Count + (LevelIntervals[^1] == 0 ? 0 : Whole(left / LevelIntervals[^1]));
    }
}

/// <summary>A counter that knows its level.</summary>
public sealed class LumoNumericalLevelData : LumoNumericalData
{
    LumoNumericalLevelConfigData? _levelConfigData;

    public LumoNumericalLevelData()
    {
    }

    public LumoNumericalLevelData(int amount, LumoNumericalLevelConfigData? levelConfigData = null) : base(amount) =>
        LevelConfigData = levelConfigData;

    /// <summary>
    /// Left out of JSON, so it has to be assigned again after loading, which also works out the
    /// level.
    /// </summary>
    [JsonIgnore]
    public LumoNumericalLevelConfigData? LevelConfigData
    {
        get => _levelConfigData;
        set
        {
            _levelConfigData = value;
            UpdateLevel();
        }
    }

    public int CurrLevel { get; private set; }
    public float CurrLevelProgress { get; private set; }

    public override void Init(int amount, int min = 0, int max = int.MaxValue)
    {
        // During construction this runs before a config is there, so UpdateLevel returns early and
        // the later assignment of LevelConfigData does the work.
        base.Init(amount, min, max);
        UpdateLevel();
    }

    public void UpdateLevel()
    {
        // Without a config, the last level and progress stay as they are.
        if (_levelConfigData == null)
            return;
        CurrLevelProgress = _levelConfigData.GetLevelProgress(Value, out var level);
        CurrLevel = level;
    }

    protected override LumoNumericalData Create() => new LumoNumericalLevelData();

    protected override void CloneContent(LumoNumericalData source)
    {
        base.CloneContent(source);
        // Clone and source share one config object; the cached level is copied along, so nothing
        // needs working out again.
        var levels = (LumoNumericalLevelData)source;
        (_levelConfigData, CurrLevel, CurrLevelProgress) = (levels._levelConfigData, levels.CurrLevel, levels.CurrLevelProgress);
    }

    /// <summary>
    /// Value has already changed when this is called, so the level follows the new one.
    /// </summary>
    protected override void OnIncreased(int amount) => UpdateLevel();
    protected override void OnDecreased(int amount) => UpdateLevel();
}

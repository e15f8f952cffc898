/*
 * Keeps the records of one match, from its start through score, progress, XP and currency to its
 * end. The start methods all lead to StartMatchInLevelWithSeed, which replaces the players, the
 * level data and the random generator, then signals the start. During the match the other methods
 * change the local player's record, reached through Player. EndMatch sets the final status,
 * reports the level, adds to the lasting progress and keeps the level's best result, in that
 * order, because the report compares with what the later steps change.
 */
using System.Globalization;
using SnowTown.Backstage.Economy.Owned;
using SnowTown.Backstage.Online.Social;
using SnowTown.Backstage.Online.Sync;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Data.Progress;
using SnowTown.Publishing.Services;

namespace SnowTown.Backstage.Online.Matches;

public sealed class MatchStartSignal : Signal<MatchStateData>;
public sealed class MatchEndSignal : Signal;
public sealed class MatchRestoreSignal : Signal<MatchStateData>;
public sealed class MatchScoreUpdatedSignal : Signal<int>;   // the score before the change
public sealed class RequestMatchStartSignal : Signal;

/// <summary>The match that is played, or was played last. What it brings goes into the player's progress when it ends.</summary>
public class MatchStateModel : StateModel<MatchStateData>
{
    /// <summary>
    /// Asks for a random seed, so a match can't be started with -1 as its own seed.
    /// </summary>
    const int AnySeed = -1;
    /// <summary>
    /// Stored as null in the level data. The number -1 given to StartMatchInLevel becomes this text
    /// too, and so starts a match without a level.
    /// </summary>
    const string NoLevel = "-1";

    /// <summary>
    /// Replaced at each start; until the first one, draws come from seed 0.
    /// </summary>
    Chance _randGenerator = new(0);
    Enum? _leadingProgressType;

    [Inject] public MatchStartSignal matchStartSignal { get; set; } = null!;
    [Inject] public MatchEndSignal matchEndSignal { get; set; } = null!;
    [Inject] public MatchScoreUpdatedSignal matchScoreUpdateSignal { get; set; } = null!;
    [Inject] public ProgressStateModel progressStateModel { get; set; } = null!;
    [Inject] public CurrencyStateModel currencyStateModel { get; set; } = null!;
    [Inject] public InventoryStateModel inventoryStateModel { get; set; } = null!;
    [Inject] public SocialStateModel socialStateModel { get; set; } = null!;
    [Inject] public LevelStateModel levelStateModel { get; set; } = null!;
    [Inject] public IAnalyticsService analyticsService { get; set; } = null!;
    [Inject] public ISyncService syncService { get; set; } = null!;

    public bool SyncDataOnMatchEnd { get; set; } = true;
    public MatchStatus MatchStatus => Player.matchStatus;

    /// <summary>Who plays at this computer; the record itself.</summary>
    public PlayerMatchData Player
    {
        // When no local record is in the list, reading adds a new one, so callers don't get null,
        // but a mere read can change the state.
        get
        {
            if (_data.playersMatchData.Find(player => player.playerType == PlayerType.Local) is { } local)
                return local;
            _data.playersMatchData.Add(local = new());
            return local;
        }
    }

    /// <summary>Which progress tells the better of two results; without one the score does.</summary>
    public virtual void SetLeadingProgressType(Enum progressType) => _leadingProgressType = progressType;

    public virtual void StartMatch() => StartMatchWithSeed(AnySeed);
    public virtual void StartMatchWithSeed(int seed) => StartMatchInLevelWithSeed(seed, NoLevel);
    public virtual void StartMatchInLevel(int levelConfigId) =>
        StartMatchInLevel(levelConfigId.ToString(CultureInfo.InvariantCulture));
    public virtual void StartMatchInLevel(string levelConfigId) => StartMatchInLevelWithSeed(AnySeed, levelConfigId);

    public virtual void StartMatchInLevelWithSeed(int seed, string levelConfigId)
    {
        if (MatchStatus == MatchStatus.Playing)
        {
            Log.Error($"MatchStateModel: Starting a match when the current match status is {MatchStatus}, StartMatch was called multiple "
                + "times without calling EndMatch");
        }
        if (seed == AnySeed)
            seed = Chance.Shared.Next(0, int.MaxValue);
        // The items are cloned so that the match keeps its own records when the inventory changes
        // later.
        _data.playersMatchData =
        [
            new()
            {
                itemsInUse = [.. inventoryStateModel.GetItemsInUse().Select(item => item.Clone())],
                playerProfile = socialStateModel.GetState(),
                matchStatus = MatchStatus.Playing,
            },
        ];
        _data.levelMatchData = new() { levelConfigId = levelConfigId == NoLevel ? null : levelConfigId, seed = seed };
        _randGenerator = new(seed);
        matchStartSignal.Dispatch(_data.Clone());
    }

    public virtual void EndMatch(MatchStatus matchStatus)
    {
        // Once a final status is set, a second call stops here, so score and XP aren't added
        // twice.
        if (MatchStatus is not (MatchStatus.Playing or MatchStatus.Pause))
        {
            Log.Error("Tried to end a match when status isnt Playing or Paused, make sure a match has been started.");
            return;
        }
        // Set first, because the steps below read it through MatchStatus or store it with the
        // result.
        Player.matchStatus = matchStatus;
        ReportLevel();        // before the progress: it tells whether this was the first time
        AddToProgress();
        KeepBestResult();
        matchEndSignal.Dispatch();
        if (SyncDataOnMatchEnd)
            syncService.SyncData();
        Save();
    }

    public GameElementData GetProgress(Enum key) => Find(key)?.Clone() ?? GameElementData.CreateState(key.ToString(), 0);

    public bool SetProgress(Enum key, int value, bool setOnlyIfHigher)
    {
        // An equal value passes and returns true. With 5 stored, 4 is refused while 5 and 6 are
        // written; a missing key takes any value.
        if (setOnlyIfHigher && Find(key) is { } present && value < present.value)
            return false;
        var progress = Player.progress;
        var (index, element) = (progress.GetIndex(key.ToString()), GameElementData.CreateState(key.ToString(), value));
        if (index < 0)
            progress.Add(element);
        else
            progress[index] = element;
        return true;
    }

    public bool IncreaseProgress(Enum key, int value) =>
        SetProgress(key, GameElementData.Total(GetProgress(key).value, value), setOnlyIfHigher: false);

    public string? GetLevel() => _data.levelMatchData.levelConfigId;
    public LevelMatchData GetLevelData() => _data.levelMatchData.Clone();
    public PlayerMatchData? GetPlayer(string profileId) => FindPlayer(profileId)?.Clone();
    public List<PlayerMatchData> GetPlayers() => [.. _data.playersMatchData.Select(player => player.Clone())];

    /// <summary>Takes the place of the player with this very profile, not with one like it.</summary>
    public bool SetPlayer(PlayerMatchData player)
    {
        // The record goes in as it is, without a clone, so the caller still holds the live one.
        var index = _data.playersMatchData.FindIndex(stored => ReferenceEquals(stored.playerProfile, player.playerProfile));
        if (index >= 0)
            _data.playersMatchData[index] = player;
        return index >= 0;
    }

    public bool IncreaseScore(int score) => SetScore(GameElementData.Total(Player.score, score));

    public bool SetScore(int score)
    {
        // Sent before the score changes: going from 10 to 15, listeners receive 10 and still read
        // 10 from GetScore. An unchanged score sends nothing.
        if (score != Player.score)
            matchScoreUpdateSignal.Dispatch(Player.score);
        Player.score = score;
        return true;
    }

    /// <summary>
    /// An empty id means the local player; an id nobody has gives 0.
    /// </summary>
    public int GetScore(string? profileId) => string.IsNullOrEmpty(profileId) ? Player.score : FindPlayer(profileId)?.score ?? 0;

    public bool IncreaseXp(int deltaXp)
    {
        Player.xpGained = GameElementData.Total(Player.xpGained, deltaXp);
        return true;
    }

    /// <summary>It is in her purse at once.</summary>
    public bool IncreaseCurrencyEarned(Enum key, int value)
    {
        // The same element goes to the purse and to the match's record. AddToProgress leaves
        // currencies out, so they aren't paid again at the end.
        var earned = GameElementData.CreateCurrency(key, value);
        currencyStateModel.IncreaseCurrency(earned);
        Player.currenciesEarned.Increase(earned);
        return true;
    }

    public int MatchSeed() => _data.levelMatchData.seed;

    /// <summary>From 0 up to, not including, 1.</summary>
    public float GetRandValue()
    {
        // A float holds whole numbers exactly up to 2^24, so the highest result is
        // 16777215/16777216. With more steps, rounding could bring it to 1.
        const int steps = 1 << 24;
        return _randGenerator.Next(0, steps) / (float)steps;
    }

    /// <summary>
    /// The cast picks the float overload; without it the method would call itself forever. For (1,
    /// 4) the result is 1, 2 or 3.
    /// </summary>
    public int GetRandValue(int min, int max) => (int)MathF.Floor(GetRandValue((float)min, max));
    public float GetRandValue(float min, float max) => GetRandValue() * (max - min) + min;

    void ReportLevel()
    {
        if (GetLevel() is not { } level)
            return;
        var won = MatchStatus == MatchStatus.Won;
        // Read before KeepBestResult stores this match. A level whose stored score is 0 still
        // counts as new.
        var isFirstTime = levelStateModel.GetLevel(level).score == 0;
        analyticsService.LevelReport(level, won, isFirstTime, won && progressStateModel.GetMaxLevel() < Number(level),
            Player.score);
    }

    void AddToProgress()
    {
        // Only a won level with a number above 0 is reported as reached. Score, XP and progress
        // count after a lost match as well.
        if (MatchStatus == MatchStatus.Won && Number(GetLevel()) is > 0 and var level)
            progressStateModel.ReportLevel(level);
        progressStateModel.ReportScore(Player.score);
        progressStateModel.IncreaseXp(Player.xpGained);
        foreach (var progress in Player.progress)
            progressStateModel.IncreaseProgress(progress);
    }

    void KeepBestResult()
    {
        if (GetLevel() is not { } level || !IsBest(levelStateModel.GetLevel(level)))
            return;
        // The clone keeps the stored lists apart from the match's own record. A lost match can get
        // here too, as IsBest doesn't look at the status.
        var result = Player.Clone();
        levelStateModel.SetLevel(new()
        {
            id = level,
            score = result.score,
            xpGained = result.xpGained,
            status = result.matchStatus,
            itemsInUse = result.itemsInUse,
            progress = result.progress,
            properties = result.properties,
            currenciesEarned = result.currenciesEarned,
        });
    }

    bool IsBest(LevelStateData stored)
    {
        var isScoreAsGood = Player.score >= stored.score;
        if (_leadingProgressType == null)
            return isScoreAsGood;
        // The leading progress decides and the score breaks a tie. With progress 3 and score 100
        // stored, 4 and 50 wins, 3 and 99 loses, and 3 and 100 replaces the old result.
        var now = GetProgress(_leadingProgressType).value;
        var then = levelStateModel.GetLevelProgress(stored.id, _leadingProgressType).value;
        return now > then || (now == then && isScoreAsGood);
    }

    GameElementData? Find(Enum key) => Player.progress.Find(element => element.key == key.ToString());
    PlayerMatchData? FindPlayer(string profileId) =>
        _data.playersMatchData.Find(player => player.playerProfile.playerId == profileId);
    /// <summary>
    /// No level, or one whose name isn't a number, becomes 0, which AddToProgress takes as nothing
    /// to report.
    /// </summary>
    static int Number(string? level) => int.TryParse(level, CultureInfo.InvariantCulture, out var number) ? number : 0;
}

/// <summary>Tells the server how far the player has come.</summary>
public sealed class ReportMaxProgressCommand(int levelReached) : Command
{
    [Inject] public ISyncService syncService { get; set; } = null!;

    public override void Execute()
    {
        Log.Info($"ReportMaxProgressCommand.Execute : reporting max progress for new level reached - {levelReached}");
        syncService.ReportMaxProgress(levelReached);
    }
}

/*
 * Makes the jump, rank and timer units on first use and fits them to the saved state. Prepared
 * loads a unit's config, then Settle gives it a first state if the model has none for it and
 * validates it. When the model replaces its state, the units already made are settled again.
 * Pausing and quitting save the time of last activity, and a loop ticks the timer unit.
 */
using SnowTown.Presentation;
using SnowTown.SkiJump.Results;

namespace SnowTown.SkiJump.Data;

/// <summary>
/// The owner of all that the player reaches on skis. It lives as long as the game; each unit is made when it is first asked for.
/// </summary>
public sealed class GLDControl : GameView
{
    const float TimerInterval = 1;

    GLDJumpUnit? _jumpUnit;
    GLDRankUnit? _rankUnit;
    GLDTimerUnit? _timerUnit;
    Routine? _timerLoop;

    [Inject] public GLDStateModel GLDStateModel { get; set; } = null!;
    [Inject] public GLDTimerTargetReachedSignal TimerTargetReachedSignal { get; set; } = null!;

    /// <summary>
    /// The field is filled only when Prepared has returned, so a unit must not ask for itself
    /// through its property while it is being prepared.
    /// </summary>
    public GLDJumpUnit JumpUnit => _jumpUnit ??= Prepared(new GLDJumpUnit(this));
    public GLDRankUnit RankUnit => _rankUnit ??= Prepared(new GLDRankUnit(this));
    public GLDTimerUnit TimerUnit => _timerUnit ??= Prepared(new GLDTimerUnit(this));

    public void SaveState() => GLDStateModel.SaveState();

    public void RecordActiveTime()
    {
        GLDStateModel.LastActiveTime = Clock.Date;
        SaveState();
    }

    /// <summary>
    /// A second call does nothing, as the first routine is kept.
    /// </summary>
    public void StartupTimerLoop() => _timerLoop ??= Run(TimerLoop());

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(TimerTargetReachedSignal, OnTimerTargetReached);
        // These are plain events, so each one added here has to be taken off in RemoveListeners.
        App.Paused += OnPaused;
        App.Quitting += RecordActiveTime;
        GLDStateModel.Replaced += SettleUnits;
    }

    protected override void RemoveListeners()
    {
        App.Paused -= OnPaused;
        App.Quitting -= RecordActiveTime;
        GLDStateModel.Replaced -= SettleUnits;
        base.RemoveListeners();
    }

    void OnPaused(bool paused)
    {
        // Only going into the pause is recorded, not coming back from it.
        if (paused)
            RecordActiveTime();
    }

    void OnTimerTargetReached(GLDTimerID id) => Log.Info($"{nameof(GLDControl)}->OnTimerTargetReached: {id}");

    T Prepared<T>(T unit) where T : GLDControlUnitBase
    {
        unit.InitConfig();
        Settle(unit);
        return unit;
    }

    /// <summary>Another state came, from a server or a rescued file: whoever is there already has to live with it.</summary>
    void SettleUnits()
    {
        // Units not made yet are skipped; they are settled against the new state when first asked
        // for.
        foreach (var unit in (GLDControlUnitBase?[])[_jumpUnit, _rankUnit, _timerUnit])
            if (unit != null)
                Settle(unit);
    }

    void Settle(GLDControlUnitBase unit)
    {
        // The class name is the key in the saved state. Renaming a unit class would make it look
        // new, and InitState would run again on a state that already has its data.
        var name = unit.GetType().Name;
        if (!GLDStateModel.IsUnitInited(name))
        {
            unit.InitState();
            GLDStateModel.SetUnitInited(name);
            SaveState();
        }
        // Runs on every settling, also for a state that was initialised long ago.
        unit.ValidateInit();
    }

    IEnumerator TimerLoop()
    {
        while (true)
        {
            // Ticks before it waits, so the first tick comes at the start and makes the timer unit
            // if nobody has asked for it.
            TimerUnit.Tick();
            yield return Wait.Seconds(TimerInterval);
        }
    }
}

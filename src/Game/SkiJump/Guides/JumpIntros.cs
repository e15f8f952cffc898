/*
 * Holds the lessons that wait for their moment: a place, a well-timed take-off or a tilt in the
 * air. NeedShow only says that the lesson is wanted; each ShowPrompt adds its own condition before
 * the base class shows the hand and the line. The first is driven by a trigger signal, the other
 * two ask the current jumper on every frame.
 */
namespace SnowTown.SkiJump.Guides;

/// <summary>Waits until she comes to a place.</summary>
public sealed class JumpAreaIntro : JumpIntro
{
    public Collider _triggerArea = null!;

    bool _isInArea;

    [Inject] public RoleEnterTriggerSignal RoleEnterTriggerSignal { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(RoleEnterTriggerSignal, OnRoleEntered);
    }

    public override void Init() => _isInArea = false;

    protected override bool ShowPrompt() => _isInArea && base.ShowPrompt();

    void OnRoleEntered(Collider area, bool isDummy)
    {
        if (isDummy || area != _triggerArea)
            return;
        // Kept even while the lesson isn't wanted: if NeedShow turns true later, its setter calls
        // ShowPrompt, which then passes.
        _isInArea = true;
        if (NeedShow)
            ShowPrompt();
    }
}

/// <summary>On the table, when a jump would be timed well. While she learns, the game stands still until she taps.</summary>
public sealed class JumpTakeOffIntro : JumpIntro
{
    [Inject] public JumpSceneModule SceneModule { get; set; } = null!;
    [Inject] public PauseGamePlaySignal PauseGamePlaySignal { get; set; } = null!;

    public override bool CanSkipped => IsAlreadyShowed || IsLearnt;

    protected override void OnFrame()
    {
        if (NeedShow)
            ShowPrompt();
    }

    protected override bool ShowPrompt()
    {
        // The jumper is asked first because base.ShowPrompt already sends the prompts. That
        // returns false while the lesson is up, so the pause goes out once per showing and not on
        // every frame.
        if (SceneModule.Control?.CurrRole is not { ShouldShowTakeOffIntro: true } role || !base.ShowPrompt())
            return false;
        if (!IsLearnt)
            PauseGamePlaySignal.Dispatch(true);
        role.SetTakeOffIntroShowed();
        return true;
    }

    protected override bool HidePrompt()
    {
        if (!base.HidePrompt())
            return false;
        // Must answer as it did in ShowPrompt, or the pause set there isn't lifted here; so the
        // lesson may be marked as finished only after it is hidden.
        if (!IsLearnt)
            PauseGamePlaySignal.Dispatch(false);
        return true;
    }
}

/// <summary>In the air, when the wind has tilted her back for the first time.</summary>
public sealed class JumpBalanceIntro : JumpIntro
{
    [Inject] public JumpSceneModule SceneModule { get; set; } = null!;

    protected override void OnFrame()
    {
        if (NeedShow)
            ShowPrompt();
    }

    protected override bool ShowPrompt()
    {
        if (SceneModule.Control?.CurrRole is not { ShouldShowBalanceIntro: true } role)
            return false;
        // Reported before the base call, so the moment counts as used even if that returns false.
        role.SetBalanceIntroShowed();
        return base.ShowPrompt();
    }
}

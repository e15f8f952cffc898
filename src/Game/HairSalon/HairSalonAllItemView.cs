/*
 * Leads through the tool steps, from the scissors to the change to styles and dyes. Begin starts
 * the first step; after that tools report by signal, one for the effect and her laugh, one to go
 * on. Going on ticks the finished step, gives its stars and calls PlayCategory, which swaps the
 * tools while the tray is down. At ShowRight the tray stays down and ShowMidRect takes over.
 * m_CurStep is what the handlers and Wanted go by.
 */
using SnowTown.HairSalon.Tools;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Shell.Stars;

namespace SnowTown.HairSalon;

/// <summary>
/// The tray with the tools: it brings one after the other, and makes way for styles and dyes when all have been used.
/// </summary>
public sealed class HairSalonAllItemView : GameView
{
    const float Down = -300, Up = -6, exitTime = 0.5f;
    const int Stars = 5, Points = 18;

    readonly HashSet<HairsalonCategory> userItemList = [];
    HairsalonCategory m_CurStep;
    Routine? _change;

    [Inject] public HairSalonToNextStepSignal toNextStepSignal { get; set; } = null!;
    [Inject] public HairSalonPlayCompletePSSignal completePsSignal { get; set; } = null!;
    [Inject] public GenerateStarSingal generateStarSingal { get; set; } = null!;
    [Inject] public HairSalonPutdownHairSignal putdownHair { get; set; } = null!;

    public HairSalonRoleControl m_RoleControl { get; set; } = null!;
    public SalonChair Chair { get; set; } = null!;
    public HairsalonGuideControl m_GuideControl { get; set; } = null!;

    /// <summary>The tools of each step, and the tick that it gets.</summary>
    public Dictionary<HairsalonCategory, (SceneObject Tools, SceneObject Tick)> m_CategoryDict { get; set; } = [];

    /// <summary>All steps are done.</summary>
    public Action ShowMidRect { get; set; } = () => { };

    /// <summary>The tool that is wanted now; null: none.</summary>
    public HairSalonBaseItem? Wanted => m_CategoryDict.GetValueOrDefault(m_CurStep).Tools?.GetAll<HairSalonBaseItem>(Search.Below)
        .FirstOrDefault(tool => tool.IsTouchEnabled && tool.Object.Get<Picture>()!.Enabled);

    /// <summary>
    /// Both signals carry the step that the tool belongs to, not the one that follows.
    /// </summary>
    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(toNextStepSignal, toNextStepHandler);
        Listen(completePsSignal, playCompletePSHandler);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Object.At(0, Down);
    }

    public void Begin()
    {
        HairSalonData.Instance.Init();
        m_CurStep = HairsalonCategory.Scissors;
        PlayCategory(m_CurStep);
    }

    /// <summary>Developers have styles and dyes at once.</summary>
    protected override void OnFrame()
    {
        // m_CurStep becomes ShowRight below, so a second press does nothing.
        if (!App.IsDeveloper || !Keys.Pressed(Key.A) || m_CurStep == HairsalonCategory.ShowRight)
            return;
        Chair.Turn(toUs: true);
        // Tufts count from 1, so the last number equals the length of Locks. They are put down
        // here because the scissors may not have cut them yet.
        for (var tuft = 1; tuft <= HairSalonScissorsView.Locks.Length; tuft++)
            putdownHair.Dispatch(tuft);
        // Goes past OnCategoryFinished, so skipped steps get neither tick nor stars.
        PlayCategory(m_CurStep = HairsalonCategory.ShowRight);
    }

    /// <summary>
    /// Leaves m_CurStep alone: the tray moves on only with the other signal.
    /// </summary>
    void playCompletePSHandler(HairsalonCategory category)
    {
        HairSalonData.Instance.AddFinishedCategory(category);
        m_RoleControl.PlayFinishedEffect();
        m_RoleControl.Laugh();
    }

    /// <summary>A tool that reports twice changes nothing.</summary>
    void toNextStepHandler(HairsalonCategory category)
    {
        var next = category.GetNextStep();
        // After the first report m_CurStep already is the step that follows, so the same report
        // again ends here, without a second tick or another move of the tray.
        if (next == m_CurStep)
            return;
        OnCategoryFinished(category);
        m_CurStep = next;
        PlayCategory(next);
    }

    void OnCategoryFinished(HairsalonCategory category)
    {
        if (category is HairsalonCategory.None or HairsalonCategory.ShowRight)
            return;
        // From here on her loose hair is wet for the steps that follow.
        if (category == HairsalonCategory.Shampoo)
            m_RoleControl.Hair.Wet();
        // Each step that can finish needs its entry in m_CategoryDict, or this lookup throws.
        m_CategoryDict[category].Tick.Appear();
        m_CategoryDict[category].Tick.ActiveSelf = true;
        if (userItemList.Add(category))
            generateStarSingal.Dispatch(Stars, Points);
    }

    /// <summary>
    /// The tray sinks, changes its tool and comes up again. Meanwhile she turns to where the next tool is needed.
    /// </summary>
    void PlayCategory(HairsalonCategory category)
    {
        if (category == HairsalonCategory.None)
            return;
        m_GuideControl.StopGuide();
        // Stops a change that is still under way, so that it can't bring up its own tools or guide
        // later.
        _change?.Stop();
        _change = Run(ChangeTools(category));
        // Shampoo turns her to us and the curler turns her away; for other steps the chair stays
        // as it is.
        if (category is HairsalonCategory.Shampoo or HairsalonCategory.Curler)
            Chair.Turn(toUs: category == HairsalonCategory.Shampoo);
    }

    /// <summary>
    /// Half a second down and half a second up. For the first step the tray is down already, yet
    /// the wait is the same.
    /// </summary>
    IEnumerator ChangeTools(HairsalonCategory category)
    {
        Tween.MoveAxis(Object, Axis.Y, Down, exitTime).With(Ease.InBack);
        yield return Wait.Seconds(exitTime);
        // Done while the tray is down, so the swap isn't seen. Only the group of this step stays
        // active.
        foreach (var (step, (tools, _)) in m_CategoryDict)
            tools.ActiveSelf = step == category;
        if (category == HairsalonCategory.ShowRight)
        {
            ShowMidRect();
            yield break;
        }
        Tween.MoveAxis(Object, Axis.Y, Up, exitTime).With(Ease.OutBack);
        yield return Wait.Seconds(exitTime);
        // Asked only now, because Wanted looks for a tool below the group that has just been made
        // active.
        if (Wanted is { } tool)
            m_GuideControl.PlayGuide(tool, wait: false);
    }
}

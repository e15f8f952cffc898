using SnowTown.Presentation;
using SnowTown.Publishing.Analytics;
using SnowTown.SkiJump.Data;

namespace SnowTown.SkiJump.Guides;

/// <summary>One lesson: a hand and a line. When it is wanted it shows itself at once; the others wait for their moment.</summary>
public class JumpIntro : GameView
{
    public IntroId _introId;
    public FingerPromptMode _fingerPromptMode;
    public int _fingerPromptLoopCount = -1;
    public ScreenTextPromptId _screenTextId;

    bool _needShow, _isShowing;

    [Inject] public GLDControl GLDControl { get; set; } = null!;
    [Inject] public ShowFingerPromptSignal ShowFingerPromptSignal { get; set; } = null!;
    [Inject] public HideFingerPromptSignal HideFingerPromptSignal { get; set; } = null!;
    [Inject] public ShowScreenTextPromptSignal ShowScreenTextPromptSignal { get; set; } = null!;
    [Inject] public HideScreenTextPromptSignal HideScreenTextPromptSignal { get; set; } = null!;

    public IntroId IntroId => _introId;

    /// <summary>At least once in this visit.</summary>
    public bool IsAlreadyShowed { get; private set; }

    /// <summary>The screen that it belongs to is there.</summary>
    public bool NeedShow
    {
        get => _needShow;
        set
        {
            if (value == _needShow)
                return;
            _needShow = value;
            if (value)
                ShowPrompt();
            else
                HidePrompt();
        }
    }

    /// <summary>The player may go on without having seen it.</summary>
    public virtual bool CanSkipped => true;

    protected bool IsLearnt => GLDControl.JumpUnit.IsIntroFinished(_introId);

    protected override void OnStart()
    {
        base.OnStart();
        Init();
    }

    /// <summary>Before every replay.</summary>
    public virtual void Init() => _isShowing = false;

    /// <summary>False: it is there already, or its moment hasn't come.</summary>
    protected virtual bool ShowPrompt()
    {
        if (_isShowing)
            return false;
        ShowFingerPromptSignal.Dispatch(_fingerPromptMode, _fingerPromptLoopCount);
        ShowScreenTextPromptSignal.Dispatch(_screenTextId, -1);
        _isShowing = IsAlreadyShowed = true;
        LogLesson("Starts");
        return true;
    }

    protected virtual bool HidePrompt()
    {
        if (!_isShowing)
            return false;
        HideFingerPromptSignal.Dispatch(_fingerPromptMode);
        HideScreenTextPromptSignal.Dispatch(_screenTextId);
        _isShowing = false;
        LogLesson("Completed");
        return true;
    }

    void LogLesson(string step)
    {
        if (!IsLearnt)
            LumoFlurry.LogEvent($"Jump_tutorial_{_introId}_{step}");
    }
}

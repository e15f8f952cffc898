/*
 * Turns show and hide signals into prompts below this view and keeps the current one of each kind
 * in a field. A show handler destroys the prompt of its kind, creates the next from a template,
 * fills in its values and waits for its OnEnd. A prompt goes when it is replaced, when it ends by
 * itself or, for hand and lines, when a hide signal names it. Each of these ways leads through the
 * CleanPrompt overloads, which keep the field and the scene in step.
 */
using SnowTown.Kit;
using SnowTown.Presentation;

namespace SnowTown.SkiJump.Guides;

/// <summary>Shows words, hand and lines when somebody asks for them: one of each kind at a time.</summary>
public sealed class JumpPromptControl : GameView
{
    const string BubblePath = "jump/prompt_bubble", FingerPath = "jump/prompt_finger", TextPath = "jump/prompt_text";

    JumpPromptBase<BubblePromptId>? _currBubblePrompt;
    JumpPromptBase<FingerPromptMode>? _currFingerPrompt;
    JumpPromptBase<ScreenTextPromptId>? _currScreenTextPrompt;

    [Inject] public ShowBubbulePromptSignal ShowBubbulePromptSignal { get; set; } = null!;
    [Inject] public ShowFingerPromptSignal ShowFingerPromptSignal { get; set; } = null!;
    [Inject] public HideFingerPromptSignal HideFingerPromptSignal { get; set; } = null!;
    [Inject] public ShowScreenTextPromptSignal ShowScreenTextPromptSignal { get; set; } = null!;
    [Inject] public HideScreenTextPromptSignal HideScreenTextPromptSignal { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(ShowBubbulePromptSignal, OnShowBubbulePrompt);
        Listen(ShowFingerPromptSignal, OnShowFingerPrompt);
        Listen(HideFingerPromptSignal, mode => CleanPrompt(ref _currFingerPrompt, mode));
        Listen(ShowScreenTextPromptSignal, OnShowScreenTextPrompt);
        Listen(HideScreenTextPromptSignal, id => CleanPrompt(ref _currScreenTextPrompt, id));
    }

    void OnShowBubbulePrompt(BubblePromptId id)
    {
        // None clears whichever word is up, so a quick second word replaces the first instead of
        // covering it.
        CleanPrompt(ref _currBubblePrompt, BubblePromptId.None);
        _currBubblePrompt = Create<JumpBubblePrompt, BubblePromptId>(BubblePath, id);
        _currBubblePrompt.OnEnd += prompt => CleanPrompt(ref _currBubblePrompt, prompt);
    }

    void OnShowFingerPrompt(FingerPromptMode mode, int loopCount)
    {
        CleanPrompt(ref _currFingerPrompt, FingerPromptMode.None);
        var prompt = Create<JumpFingerPrompt, FingerPromptMode>(FingerPath, mode);
        prompt._loopCount = loopCount;
        _currFingerPrompt = prompt;
        prompt.OnEnd += ended => CleanPrompt(ref _currFingerPrompt, ended);
    }

    void OnShowScreenTextPrompt(ScreenTextPromptId id, float showTime)
    {
        CleanPrompt(ref _currScreenTextPrompt, ScreenTextPromptId.None);
        // The time decides how the line goes: 2.5 sets Used, and it folds away 2.5 seconds after
        // it has unfolded; 0 or less leaves Used off, and it stays until it is hidden or replaced.
        var prompt = Create<JumpScreenTextPrompt, ScreenTextPromptId>(TextPath, id);
        (prompt._showTime.Used, prompt._showTime.Value) = (showTime > 0, showTime);
        prompt.Transform.SiblingIndex = 0;   // below the hand
        _currScreenTextPrompt = prompt;
        prompt.OnEnd += ended => CleanPrompt(ref _currScreenTextPrompt, ended);
    }

    TPrompt Create<TPrompt, T>(string path, T id) where TPrompt : JumpPromptBase<T> where T : struct, Enum
    {
        var prompt = LumoLoad.Instantiate<TPrompt>(path, Transform, LumoLoad.TransStayOption.Local)!;
        prompt.ID = id;
        return prompt;
    }

    /// <summary>None: whichever is there.</summary>
    static void CleanPrompt<T>(ref JumpPromptBase<T>? current, T id) where T : struct, Enum
    {
        // A hide for SpeedUp leaves a TakeOff line alone, because the IDs differ; a hide with the
        // enum's default value removes either. With nothing shown it does nothing, so a late hide
        // does no harm.
        if (current != null && (id.Equals(default(T)) || id.Equals(current.ID)))
            CleanPrompt(ref current, current);
    }

    static void CleanPrompt<T>(ref JumpPromptBase<T>? current, JumpPromptBase<T> prompt) where T : struct, Enum
    {
        // Only the prompt that the field holds may empty it. If an older one reports its end after
        // a newer one came, the older is destroyed and the newer stays known, so it can still be
        // hidden.
        if (current == prompt)
            current = null;
        prompt.Object.Destroy();
    }
}

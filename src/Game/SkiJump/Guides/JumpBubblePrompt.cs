using SnowTown.Kit;
using SnowTown.Look;

namespace SnowTown.SkiJump.Guides;

/// <summary>A word that pops up, stays for a moment and fades. It stands in the upper left corner, free of her cap.</summary>
public sealed class JumpBubblePrompt : JumpPromptBase<BubblePromptId>
{
    const float PopSeconds = 0.3f, FadeSeconds = 0.2f;

    public Label _hint = null!;
    public float _hintDuration = 0.6f;

    [Template("jump/prompt_bubble")]
    static void Look(SceneObject root) => root.Filling().Add<JumpBubblePrompt>(prompt =>
        prompt._hint = Ui.Text(root, "Hint", "", Ui.Title).Sized(470, 150).At(Corner.TopLeft, 250, 120));

    public override void Show()
    {
        if (ConfigData.GetBubblePromptInfo(ID) is not { } text)
            return;
        _hint.Text = text;
        var word = _hint.Object;
        word.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(word, Vector3.One, PopSeconds).With(Ease.OutBack).Unscaled()
            .Then(() => Run(LumoWait.WaitForTime(_hintDuration, Fade)));
    }

    void Fade() => Tween.Fade(_hint.Object, 0, FadeSeconds).Unscaled().Then(End);
}

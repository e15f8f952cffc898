using SnowTown.Kit;
using SnowTown.Kit.Values;
using SnowTown.Look;

namespace SnowTown.SkiJump.Guides;

/// <summary>
/// A line that tells what to do, beside the hand that shows it. It unfolds in game time, so it stays shut while the game stands
/// still.
/// </summary>
public sealed class JumpScreenTextPrompt : JumpPromptBase<ScreenTextPromptId>
{
    const float FoldSeconds = 0.3f;
    const float Wide = 500, Left = 64, WindGauge = 166;   // the gauge stands at the right

    public Label _screenText = null!;

    /// <summary>Off: it stays until it is hidden.</summary>
    public LumoOptionalFloatProperty _showTime = new();

    [Template("jump/prompt_text")]
    static void Look(SceneObject root)
    {
        var width = MathF.Min(Wide, Screen.Width - Left - WindGauge);
        root.Sized(width, 88).At(Corner.BottomLeft, Left + width / 2, 84);
        Ui.Card(root).TakesTouches = false;
        root.Add<JumpScreenTextPrompt>(prompt =>
            prompt._screenText = Ui.Text(root, "Text", "", Ui.Heading with { Size = 34 }).Filling(112, 6, 22, 8));
    }

    public override void Show()
    {
        Transform.LocalScale = new(1, 0, 1);
        _screenText.Text = ConfigData.GetScreenTextPromptInfo(ID) ?? "";
        Fold(1, () =>
        {
            if (_showTime.Used)
                Run(LumoWait.WaitForTime(_showTime.Value, () => Fold(0, End)));
        });
    }

    void Fold(float height, Action then)
    {
        Tween.Cancel(Object);
        Tween.Scale(Object, new(1, height, 1), FoldSeconds).Then(then);
    }
}

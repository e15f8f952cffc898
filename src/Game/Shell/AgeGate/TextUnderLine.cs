/*
 * Writes the translated words in capitals into its own object's label and underlines them with a
 * second label full of underscores.
 */
using SnowTown.Presentation.Texts;

namespace SnowTown.Shell.AgeGate;

/// <summary>A link: capitals with a line below, as wide as the words.</summary>
public sealed class TextUnderLine : LumoLocalizeView
{
    const float LineDrop = 8;

    public Label underlineText = null!;

    public TextUnderLine() => key = "txt_age_skip";

    public override void OnLocalize() => CreateLink();

    public void CreateLink()
    {
        if (Object.Get<Label>() is not { } originText)
            return;
        originText.Text = LumoLocalization.Get(key).ToUpperInvariant();
        underlineText.Object.Area.Stretch();
        underlineText.Transform.LocalPosition = new(0, -LineDrop, 0);
        // One underscore is measured first: words 200 wide over 18 give 11. At least one is kept.
        underlineText.Text = "_";
        var count = MathF.Round(originText.PreferredSize.X / underlineText.PreferredSize.X);
        underlineText.Text = new string('_', Math.Max(1, (int)count));
    }
}

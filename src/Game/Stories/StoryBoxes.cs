using SnowTown.Kit.Buttons;
using SnowTown.Look;

namespace SnowTown.Stories;

/// <summary>All speech boxes: a paper for the words, somebody's name on its edge, and what leads on.</summary>
static class StoryBoxes
{
    const float MostWidth = 940, Edge = 40, LeastBeside = 300, MostBeside = 383, Beside = 0.28f;   // of the screen's width
    const float LeastWidth = 600;   // in a narrow window it lies below her chin rather than before her mouth
    const float TextLeft = 58, TextRight = 92;

    /// <param name="Side">Where the speaker stands; 0: the paper lies in the middle.</param>
    /// <param name="Foot">The paper's lower edge, from the words' place.</param>
    readonly record struct Layout(float Side, float Foot);

    static readonly Dictionary<string, Layout> Layouts = new()
    {
        ["StoryDialogLeft"] = new(-1, -114), ["StoryDialogBubbleLeft"] = new(-1, -114),
        ["StoryDialogRight"] = new(1, -102), ["StoryDialogBubbleRight"] = new(1, -102),
        ["StoryDialogTop"] = new(0, 170), ["StoryDialogBottom"] = new(0, 161),
        ["StoryDialogDJLeft"] = new(0, 116), ["StoryDialogDJRight"] = new(0, 136),
    };

    [Template("StoryDialogLeft"), Template("StoryDialogBubbleLeft"), Template("StoryDialogRight"),
        Template("StoryDialogBubbleRight")]
    [Template("StoryDialogTop"), Template("StoryDialogBottom"), Template("StoryDialogDJLeft"), Template("StoryDialogDJRight")]
    static void Look(SceneObject root)
    {
        var layout = Layouts[root.Name];
        root.Sized(0, 0);
        var words = root.Child("Words").Sized(0, 0);
        var paper = words.Child("Paper");
        paper.Area.Pivot = new(0.5f, 0);
        paper.Sized(WidthOf(layout.Side), 123).At(0, layout.Foot);
        var box = paper.Add<Picture>(picture => picture.TakesTouches = false);
        var text = Ui.Text(paper, "Text", "", Ui.Heading with { Size = 34, Align = Align.Left });
        text.Sized(WidthOf(layout.Side) - TextLeft - TextRight, 41).At((TextLeft - TextRight) / 2, 0).Object.Add<StoryTextView>();
        var picture = Ui.Picture(root, "Head", null, 1, 1);
        picture.Transform.SiblingIndex = 0;
        var close = Ui.RoundButton<LumoUINormalButton>(paper, "Next", "next", Palette.Leaf, 30).At(Corner.BottomRight, 50, 48);
        var button = paper.Child("Way").Sized(96, 104).At(Corner.BottomRight, 44, 54);
        var tip = Ui.Hand(paper.Child("Tip").Sized(0, 0).At(Corner.BottomRight, 50, 48));
        root.Add<LumoStoryDialogItemControl>(item =>
        {
            (item.PaperSide, item.Paper, item.m_TextTransform, item.m_text, item.m_HeadIcon) =
                (layout.Side, box, words, text, picture);
            (item.m_Close, item.m_Button, item.m_Tip) = (close, button, tip);
        });
    }

    /// <summary>The window has another size; its height follows the words.</summary>
    public static void Fit(LumoStoryDialogItemControl box)
    {
        var (paper, words, width) = (box.Paper.Object.Area, box.m_text.Object.Area, WidthOf(box.PaperSide));
        paper.SetSize(width, paper.Size.Y);
        words.SetSize(width - TextLeft - TextRight, words.Size.Y);
    }

    static float WidthOf(float side) => MathF.Min(MostWidth, Screen.Width - Edge - (side == 0 ? Edge : BesideSpeaker));

    static float BesideSpeaker => MathF.Max(Edge,
        MathF.Min(Math.Clamp(Screen.Width * Beside, LeastBeside, MostBeside), Screen.Width - Edge - LeastWidth));

    /// <summary>
    /// Of the paper's middle, from the middle of the screen: it begins beside the speaker, however wide the window is.
    /// </summary>
    public static float PlaceOf(float side, float width) => side * (Screen.Width / 2 - BesideSpeaker - width / 2);
}

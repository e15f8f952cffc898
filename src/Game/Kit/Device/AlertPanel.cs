using SkiaSharp;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Tools;
using SnowTown.Look;

namespace SnowTown.Kit.Device;

/// <summary>What a message with one or two answers looks like.</summary>
static class AlertPanel
{
    /// <param name="root">Becomes the popup.</param>
    /// <param name="first">Key of the first answer's button.</param>
    /// <param name="other">Key of the second's.</param>
    public static GameUIAlertViewContentAdjuster Build(SceneObject root, string first, string other)
    {
        var panel = root.PopupPanel("", Palette.Violet, 640, 400);
        return panel.Add<GameUIAlertViewContentAdjuster>(texts =>
        {
            texts.title = panel.Transform.Find("Title")!.Object.Get<Label>(Search.Below)!;
            texts.message = Ui.Text(panel, "Message", "", Ui.Body).Sized(540, 170).At(0, 44);
            (texts.buttonOne, texts.buttonTwo) = (Answer(panel, first, Palette.Leaf), Answer(panel, other, Palette.Sky));
            texts.buttonOffsetX = 140;
        });
    }

    static Label Answer(SceneObject panel, string key, SKColor color) =>
        Ui.Button<LumoUINormalButton>(panel, key, " ", color, set: button => button.ButtonKey = key).Sized(250, 88).At(0, -108)
            .Object.Get<Label>(Search.Below)!;
}

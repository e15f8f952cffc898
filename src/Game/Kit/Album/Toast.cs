using SnowTown.Look;

namespace SnowTown.Kit.Album;

/// <summary>A short message at the upper edge. It stays over a change of scenes and goes by itself.</summary>
static class Toast
{
    const float Seconds = 3;

    public static void Show(string text, string icon)
    {
        var sheet = Ui.Sheet("Toast", order: 1900);
        sheet.Transform.SetParent(LumoMainController.Instance!.Transform);
        var paper = sheet.Child("Paper").Sized(620, 104).At(Corner.Top, 0, 74);
        Ui.Card(paper, Palette.White).TakesTouches = false;
        Ui.Icon(paper, "Icon", icon, 60).At(Corner.Left, 62, 0);
        Ui.Write(paper, text, Ui.Heading with { Size = 32 }, margins: new(110, 10, 24, 12));
        paper.Appear();
        Tween.Fade(paper, 0, 0.3f).After(Seconds).Unscaled().Then(sheet.Destroy);
    }
}

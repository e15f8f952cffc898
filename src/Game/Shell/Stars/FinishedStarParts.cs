using SnowTown.Kit.Texts;
using SnowTown.Kit.Tools;
using SnowTown.Look;
using SnowTown.Presentation.Modals;

namespace SnowTown.Shell.Stars;

/// <summary>What the finished star's popup looks like: she stands in the light at the left, the star shines at the right.</summary>
public sealed class FinishedStarParts
{
    public const float BarX = 178, BarY = -262;
    public static readonly Vector3 StarPlace = new(215, 84, 0);

    const float StarSize = 430, Width = 1000;   // in narrower windows all is smaller

    public required Group All { get; init; }
    public required SceneObject Star { get; init; }

    /// <summary>The rays behind the star.</summary>
    public required SceneObject Light { get; init; }
    public required ProgressBarControl Bar { get; init; }
    public required Triumph Her { get; init; }

    /// <summary>Where the bar waits, beyond the right edge.</summary>
    public float OutsideX => Screen.Width / 2 / NarrowFit.ScaleFor(Width) + 320;

    [Template(GameFinishedStarView.Template)]
    static void Look(SceneObject root)
    {
        root.Filling();
        Ui.Picture(root, "Veil", null, 1, 1, takesTouches: true).Filling(-4, -4, -4, -4).Color = Palette.Plum.Fade(0.9f).ToColor();
        var light = root.Fitting(Width).Child("GiftLighting").Sized(10, 10).At(StarPlace.X, StarPlace.Y);
        Ui.Rays(light, "Wide", Palette.Pink, 1000);
        Ui.Rays(light, "Near", Palette.Yellow, 640);
        var girl = Ui.Layer(root, "Girl");
        var stage = root.Fitting(Width);
        Ui.Confetti(stage).Filling(left: 590);   // not over her face
        Ui.Ribbon(stage, "Praise", "You won a star!", Palette.Rose, Math.Clamp(Screen.Width / 16, Width / 16, 76)).At(StarPlace.X, -160).Object.Appear(after: 0.35f);
        var bar = StarParts.Goals(stage);
        var star = Ui.Picture(stage, "Image_Star", StarPainter.Sprite, StarSize, StarSize).Object;
        var her = Triumph.Add(girl, star, taken: () => new(Right: Screen.Width / 2 - 120));
        root.Localized();
        root.Add<AppModalView>();
        var all = root.Add<Group>();
        stage.Add<GameFinishedStarView>(view => view.Parts = new() { All = all, Star = star, Light = light, Bar = bar, Her = her });
    }
}

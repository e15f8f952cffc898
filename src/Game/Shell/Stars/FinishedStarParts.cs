using SnowTown.Characters.Roles;
using SnowTown.Look;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Texts;
using SnowTown.Presentation.Widgets;

namespace SnowTown.Shell.Stars;

/// <summary>
/// What the finished star's popup looks like: a stage full of light, she at the left and the star at the right of it, or above
/// her.
/// </summary>
public sealed class FinishedStarParts
{
    const float Beyond = 440;   // the window's edges: no star flies further from its middle, and the stage goes with it

    public required Group All { get; init; }
    public required SceneObject Star { get; init; }

    /// <summary>Its middle shines, and lies behind the star.</summary>
    public required SceneObject Stage { get; init; }

    /// <summary>The rays behind the star.</summary>
    public required SceneObject Light { get; init; }
    public required ProgressBarControl Bar { get; init; }
    public required Triumph Her { get; init; }

    /// <summary>Where things stand, from the middle.</summary>
    public required Places At { get; init; }

    /// <summary>Of all but the girl.</summary>
    public static float Scale => NarrowFit.ScaleFor(Places.InThisWindow.Width);

    /// <summary>Where the bar waits, beyond the right edge.</summary>
    public float OutsideX => Screen.Width / 2 / Scale + 320;

    /// <param name="Width">In narrower windows all is smaller.</param>
    /// <param name="Star">Its middle.</param>
    /// <param name="StarSize">Across.</param>
    /// <param name="Praise">Its height.</param>
    /// <param name="Bar">Its middle.</param>
    public readonly record struct Places(float Width, Vector3 Star, float StarSize, float Praise, Vector2 Bar)
    {
        static readonly Places Beside = new(1000, new(235, 84, 0), 430, -160, new(198, -262)),
            Above = new(660, new(0, 240, 0), 230, 102, new(-50, 28));

        public static Places InThisWindow => Screen.Width < Screen.Height ? Above : Beside;

        /// <summary>What is left is hers.</summary>
        public Taken Taken => this == Above ? new(Top: Screen.Height * 0.455f) : new(Right: Screen.Width / 2 - 20);
    }

    [Template(GameFinishedStarView.Template)]
    static void Look(SceneObject root)
    {
        var at = Places.InThisWindow;
        root.Filling();
        var shines = at.Star * Scale;
        var ground = Ui.Picture(root, "Stage", StarPainter.Stage, 1, 1, takesTouches: true)
            .Filling(shines.X - Beyond, -shines.Y - Beyond, -shines.X - Beyond, shines.Y - Beyond).Object;
        var light = root.Fitting(at.Width).Child("GiftLighting").Sized(10, 10).At(at.Star.X, at.Star.Y);
        Ui.Rays(light, "Near", Palette.Yellow, 1.6f * at.StarSize);
        var girl = Ui.Layer(root, "Girl");
        var stage = root.Fitting(at.Width);
        Ui.Confetti(stage).Filling(left: at.Taken.Right > 0 ? 590 : 0, bottom: at.Taken.Top);   // not over her face
        Ui.Ribbon(stage, "Praise", "You won a star!", Palette.Rose, Math.Clamp(Screen.Width / 16, 62, 76))
            .At(at.Star.X, at.Praise).Object.Appear(after: 0.35f);
        var bar = StarParts.Goals(stage);
        var star = Ui.Picture(stage, "Image_Star", StarPainter.Sprite, at.StarSize, at.StarSize).Object;
        var her = Triumph.Add(girl, star, taken: () => at.Taken);
        root.Localized();
        root.Add<AppModalView>();
        var all = root.Add<Group>();
        stage.Add<GameFinishedStarView>(view =>
            view.Parts = new() { All = all, Star = star, Stage = ground, Light = light, Bar = bar, Her = her, At = at });
    }
}

/*
 * Shows a portrait with a speech bubble that slides in from the left edge. Add builds the bar and
 * the closed bubble, and OnStart adds the portrait. The caller then plays Come, Ask, FallSilent
 * and Go in that order; each only starts its tweens and returns, so the caller has to do the
 * waiting.
 */
using SnowTown.Look;
using SnowTown.Presentation.Widgets;
using SnowTown.Records;
using SnowTown.Stories;

namespace SnowTown.CoverShoot.Popups;

/// <summary>Romy leans in from the left and asks something.</summary>
sealed class Presenter : SceneComponent
{
    public const float Hidden = -280, Shown = 200;

    /// <summary>
    /// Scaled by the portrait's own proportions, so a picture 400 wide isn't distorted.
    /// </summary>
    const float Height = 400, PictureHeight = Height * StoryPortrait.Height / StoryPortrait.Width;

    StoryPortrait? _romy;

    public SceneObject Talk { get; private set; } = null!;

    /// <summary>
    /// Its x is counted from the left edge of the screen. Where that is narrower than she needs, she is smaller.
    /// </summary>
    public static Presenter Add(SceneObject parent, string question, float needed = 930)
    {
        var edge = parent.Child("LeftEdge").Sized(10, 10).At(Corner.BottomLeft, 0, 0);
        edge.Add<NarrowFit>(fit => fit.Needed = needed);
        var bar = edge.Child("Romy").Sized(Height, Height);
        bar.Transform.LocalPosition = new(Hidden, Height / 2, 0);
        var talk = Ui.Bubble(bar, "Talk", question, Palette.Violet, tailAt: 0.1f).Sized(310, 108).At(104, -88);
        // The pivot lies at the tail, the same 0.1 as tailAt, so the bubble grows out of the tail
        // and shrinks back into it.
        talk.Object.Area.Pivot = new(0.1f, 0);
        talk.Style = Ui.Heading with { Size = 32 };
        talk.Transform.LocalScale = Vector3.Zero;
        return bar.Add<Presenter>(presenter => presenter.Talk = talk.Object);
    }

    protected override void OnStart()
    {
        _romy = StoryPortrait.Build(GameRoleID.Report, -1, PictureHeight);
        var picture = Object.Child("Portrait").Sized(Height, PictureHeight);
        // Add has already created the bubble, so the portrait must move in front of it in the
        // child order.
        picture.Transform.SiblingIndex = 0;
        picture.Add<LivePicture>(p => (p.Texture, p.TakesTouches) = (_romy.Picture, false));
        _romy.Ask();
        _romy.Come(0.1f);
    }

    public void Come() => Tween.MoveAxis(Object, Axis.X, Shown, 0.5f).With(Ease.OutBack);
    public void Go(float seconds) => Tween.MoveAxis(Object, Axis.X, Hidden, seconds).With(Ease.InBack);

    public void Ask()
    {
        Tween.Scale(Talk, Vector3.One, 0.4f).With(Ease.OutBack);
        // Without a portrait, as before OnStart, only the bubble opens.
        _romy?.Speak(null);
    }

    public void FallSilent(float seconds) => Tween.Scale(Talk, Vector3.Zero, seconds).With(Ease.InBack);

    /// <summary>
    /// The portrait was built without this object as its parent, so it is destroyed explicitly.
    /// </summary>
    protected override void OnDestroyed() => _romy.OrNone()?.Object.Destroy();
}

/*
 * Builds and plays the panel that hides a change of scene. Look builds the template and hands its
 * parts to the component. TransitionInAsync fades the panel in and runs the bar to a random stop;
 * TransitionOutAsync takes up that stop and runs to the end, so it has to come second. In between
 * the game is covered, and each leg lasts one second of real time.
 */
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation;

namespace SnowTown.Shell.Loading;

/// <summary>
/// The panel between two scenes: a little skier runs along a bar through the evening valley. It keeps real time: a scene that is
/// being left may still stop the game's.
/// </summary>
public sealed class GameSceneTransiotion : LumoSceneTransitionBase
{
    const float LegSeconds = 1;
    const float FadeSeconds = 0.2f;
    const float BarWidth = 500;
    const float SkierHeight = 28;
    const int AboveEverything = 2000;

    public Picture m_FillImage = null!;
    public Label m_LoadingText = null!;
    public SceneObject m_SkierImage = null!;

    /// <summary>Kept: it is shown before every scene.</summary>
    static readonly PerRun<Texture?> _evening = new(() => Resources.Get<Texture>("Pictures/Evening"));

    readonly CoveredGame _game = new();
    Group _panel = null!;

    /// <summary>How far the bar gets before the new scene is there.</summary>
    float m_LoadingFontValue;

    [Template("UI Scene Transition")]
    static void Look(SceneObject root)
    {
        var sheet = root.Child("Panel");
        sheet.Add<Canvas>(canvas => canvas.Order = AboveEverything);
        Valley(sheet);
        Ui.Layer(sheet, "Snow").Add<Snowfall>();
        var bar = Ui.Bar(sheet, "Bar", Palette.Pink, BarWidth + 40, 36).At(Corner.Bottom, 0, 68);
        bar.Label.Object.Sized(200, 40).At(0, 0);
        var skier = bar.Object.Child("Skier").Sized(84, 84);
        skier.Add<SnowSpray>();
        Glide(Ui.Icon(skier, "Picture", "skier", 84).Object);
        root.Add<GameSceneTransiotion>(transition =>
            (transition.m_FillImage, transition.m_LoadingText, transition.m_SkierImage, transition._panel) =
            (bar.Filling, bar.Label, skier, sheet.Add<Group>()));
    }

    /// <summary>Over small waves in the snow.</summary>
    static void Glide(SceneObject skier)
    {
        const float lean = 6, seconds = 0.35f;
        skier.Bob(7);
        skier.Transform.LocalAngles = new(0, 0, lean);
        Tween.Turn(skier, new(0, 0, -lean), seconds).With(Ease.InOutSine).Repeat(-1, backAndForth: true).Unscaled();
    }

    static void Valley(SceneObject sheet)
    {
        sheet.Child("Night").Filling().Add<Picture>(night => night.Color = Palette.Violet.ToColor());
        if (_evening.Value is { } evening)
            sheet.Child("Valley").Sized(1792, 768).Add<LivePicture>(valley => valley.Texture = evening);
    }

    /// <summary>
    /// The setup and the fade start at the call itself, but the bar moves only when the caller runs
    /// the returned enumerator.
    /// </summary>
    public override IEnumerator TransitionInAsync()
    {
        m_LoadingFontValue = Chance.Shared.Next(0.4f, 0.9f);
        _panel.Alpha = 0;
        // The game is covered only after the fade, because until then it can still be seen through
        // the panel.
        Tween.Fade(_panel.Object, 1, FadeSeconds).Unscaled().Then(() => _game.Cover());
        return Advance(0, m_LoadingFontValue);
    }

    public override void Cover() => _game.Cover();

    public override IEnumerator TransitionOutAsync()
    {
        _game.Cover();
        // Waiting 0.8 seconds lets the fade of 0.2 end together with the bar's leg of 1 second.
        // The game is uncovered first, as it shows through once the fade begins.
        Run(LumoWait.WaitForRealTime(LegSeconds - FadeSeconds, () =>
        {
            _game.Uncover();
            Tween.Fade(_panel.Object, 0, FadeSeconds).Unscaled();
        }));
        return Advance(m_LoadingFontValue, 1);
    }

    /// <summary>
    /// A panel destroyed before its fade-out begins would otherwise leave the game covered.
    /// </summary>
    protected override void OnDestroyed() => _game.Uncover();

    IEnumerator Advance(float from, float to)
    {
        Show(from);
        Tween.Value(Object, from, to, LegSeconds, Show).With(Ease.Linear).Unscaled();
        yield return Wait.RealSeconds(LegSeconds);
    }

    /// <summary>
    /// Places are counted from the bar's middle. At 0.5 the text says 50%, the skier stands at 0
    /// and the label at -125, the middle of the stretch from -250 to the skier. The cast cuts off
    /// fractions, so 100% appears only at the very end.
    /// </summary>
    void Show(float progress)
    {
        m_FillImage.FillAmount = progress;
        m_LoadingText.Text = $"{(int)(progress * 100)}% . . .";
        m_LoadingText.Object.Area.Position = new((progress - 1) * BarWidth / 2, 0, 0);
        m_SkierImage.Area.Position = new(progress * BarWidth - BarWidth / 2, SkierHeight, 0);
    }
}

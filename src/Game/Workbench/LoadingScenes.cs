/*
 * Lets two scenes switch to each other through one manager, with the transition given as a
 * template. The splash scene queues three pieces of work and, when they are done, loads the other
 * scene with a fade; that scene offers a button for each transition back. Both start with the same
 * helper, which makes the camera, the scene's controller and, if there is none, the log view. The
 * manager's events write each stage of a switch into that log.
 */
using SnowTown.Backstage.SceneService;
using SnowTown.Backstage.SceneService.Transitions;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Start.Application;
using SnowTown.Workbench.Panel;

namespace SnowTown.Workbench;

/// <summary>
/// Two scenes that lead to each other with the framework's own switch. For developers; the game never leads here.
/// </summary>
static class LoadingScenes
{
    public const string Splash = "SplashScreen", Backstage = "Backstage";

    /// <summary>
    /// Looks for a living manager first and creates one only if there is none. As it persists
    /// across scenes, the reports are subscribed once, at its creation, and a switch does not write
    /// its lines twice.
    /// </summary>
    static SceneManager Manager =>
        SceneObject.FindFirst<SceneManager>() ?? new SceneObject(nameof(SceneManager)) { Persistent = true }
            .Add<SceneManager>(Report);

    /// <summary>
    /// Each read of these properties makes a new template, so a change to one that was handed out
    /// does not reach the next.
    /// </summary>
    static ObjectTemplate Fade => Template<SceneFadeOutIn>("Fade", fade => fade.fadeColor = Palette.Violet.ToColor());
    static ObjectTemplate Crossfade => Template<SceneCrossfade>("Crossfade");
    static ObjectTemplate Flurry =>
        Template<ShaderSceneTransition>("Flurry", blend => blend.material = new(Shader.Find("Flurry")!));

    /// <summary>Pictures while some work is done, then on by itself.</summary>
    [Scene(Splash)]
    static void BuildSplash()
    {
        Begin(Splash, Palette.Lilac);
        var splash = new SceneObject("Splash").Add<SplashScreen>(screen =>
        {
            screen.segments = [new(Sprites.Icon("skier"), 1), new(Sprites.Icon("trophy"), 1), new(Sprites.Icon("star"), 1)];
            screen.transition = new(new(Shader.Find("Flurry")!), 1);
        });
        for (var i = 1; i <= 3; i++)
            splash.Enqueue(Work, $"work {i}");
        // Subscribed after the work is queued but within the same build, so the way on is in place
        // when the last piece ends.
        splash.Done += () => Manager.GetLoader(Backstage, Fade, []).Start(-1);

        // Stands for work by waiting one second, so the three pieces need about three seconds if
        // they run one after another.
        static IEnumerator Work()
        {
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>One button for each way out.</summary>
    [Scene(Backstage)]
    static void BuildBackstage()
    {
        var eye = Begin(Backstage, Palette.Sky);
        new SceneObject("Light").Add<Lighting>(PlaceLights.Room);
        var lamp = Resources.Get<ObjectTemplate>("Props/Lamp")!.Create();
        lamp.Transform.Position = new(0, 0.6f, 2);
        eye.Add<SceneCamera>(view => (view.background, view.orthographicSize) = (lamp, 1.2f));
        var sheet = Ui.Sheet();
        // The index sets the height: 280, 180 and 80 from the bottom. Each pass has its own
        // variable for the template, so each button keeps its own way out.
        foreach (var (row, way) in new[] { Fade, Crossfade, Flurry }.Index())
        {
            Ui.Button(sheet, way.Name, way.Name, Palette.Violet).Sized(300, 80)
                .At(Corner.BottomLeft, 190, 280 - row * 100).Clicked +=
                () => Manager.GetLoader(Splash, way, []).Start(-1);
        }
    }

    static SceneObject Begin(string name, SkiaSharp.SKColor color)
    {
        var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
        eye.Add<Camera>(camera => camera.Background = color.ToColor());
        var controller = new SceneObject(nameof(SceneController));
        // The name must be the one that the scene is registered and loaded under; the constants
        // above serve for all three.
        controller.Add<SceneController>(scene => scene.sceneName = name);
        controller.Add<SceneContextBridge>();
        // A log view that is still there is used again, so its lines are not shown by two views at
        // once.
        if (DebugLoadingView.Instance == null)
            DebugLoadingView.Build(Ui.Sheet("LoadingLog", order: 1));
        return eye;
    }

    static void Report(SceneManager manager)
    {
        manager.SceneLoaded += scene => DebugLoadingView.SetText($"{scene} is loaded");
        manager.TransitionOutStarted += scene =>
        {
            DebugLoadingView.SetText($"{scene} begins to go");
            DebugLoadingView.SetExtraLoadingInfo($"Seconds since {scene} began to go:");
        };
        manager.TransitionOutEnded += scene => DebugLoadingView.SetText($"{scene} has gone");
        manager.TransitionInStarted += scene => DebugLoadingView.SetText($"{scene} begins to come");
        manager.TransitionInEnded += scene => DebugLoadingView.SetText($"{scene} has come");
    }

    /// <summary>
    /// The shortest times, 0.5 out and 1 in, are set before the caller's own settings, which can
    /// therefore replace them. The name is also what the button for this transition shows.
    /// </summary>
    static ObjectTemplate Template<T>(string name, Action<T>? set = null) where T : SceneTransition, new() =>
        new(root => root.Add<T>(transition =>
        {
            (transition.transitionOutMinimalDuration, transition.transitionInMinimalDuration) = (0.5f, 1);
            set?.Invoke(transition);
        }))
        { Name = name };
}

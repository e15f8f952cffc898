/*
 * On waking, GameInitializer gets the application object, arranges what opens the first scene, and
 * lets ServiceInitializer prepare the assets. Once they are ready, Init runs, either as a task of
 * the splash screen or as a plain coroutine. The scene opens on the splash screen's Done or,
 * without one, on InitDone. Build puts the scene together without a splash screen, so there the
 * second way is taken.
 */
using SnowTown.Foundation.Logging;
using SnowTown.Kernel.Application;
using SnowTown.Kit.Assets;
using SnowTown.Look;

namespace SnowTown.Start.Application;

/// <summary>The first scene component of the game proper: builds the application, then opens the first scene.</summary>
public sealed class GameInitializer : SceneComponent
{
    public const string Scene = "Init";

    /// <summary>Seconds for the assets to get ready; they take a moment.</summary>
    const float LongestWait = 60;

    public string openingScene = "MainMenu";

    bool _hasAnswer;

    protected override void OnWake()
    {
        var application = GameApplication.CreateOrGet(out var existed);
        var splash = Object.Get<SplashScreen>(Search.Below);
        // The handler reads openingScene only when it runs, so a value set after waking still
        // counts.
        if (splash == null)
            GameApplication.InitDone += () => application.SceneManager.SwitchScene(openingScene);
        else
            Cover(splash, application);
        // Comes after the handlers above, because with no children to wait for the answer arrives
        // before Run returns.
        new ServiceInitializer().Run(Object.GetAll<IApplicationPreInit>(Search.Below), success =>
        {
            _hasAnswer = true;
            if (!success)
                GameApplication.FailToStart("the assets are not ready");
            else if (splash != null)
                splash.Enqueue(application.Init, "Build Game Application");
            else
                Run(application.Init());
        });
        Run(GiveUp());
        Debugger.Assert(!existed, "GameApplication initialization called twice!");
    }

    /// <summary>Pictures are shown from the first frame on, also while the assets get ready.</summary>
    void Cover(SplashScreen splash, GameApplication application)
    {
        // Keeps the queue busy until the assets have answered. The callback that sets _hasAnswer
        // also enqueues Init, so no frame falls between the two in which the queue would look
        // finished.
        splash.Parallelize(() => _hasAnswer, -1, "Prepare assets");
        splash.Done += () => application.SceneManager.SwitchScene(openingScene);
    }

    /// <summary>
    /// Limits the wait for the assets alone; once they have answered, Init watches its own time.
    /// </summary>
    IEnumerator GiveUp()
    {
        yield return Wait.Seconds(LongestWait);
        if (!_hasAnswer)
            GameApplication.FailToStart($"the assets are not ready after {LongestWait} seconds");
    }

    [Scene(Scene, Index = 1)]
    static void Build()
    {
        new SceneObject("Main Camera") { Tag = "MainCamera" }.Add<Camera>(camera => camera.Background = Palette.Violet.ToColor());
        var sheet = Ui.Sheet();
        Ui.Picture(sheet, "Dusk", Sprites.Dusk, 1, 1).Filling();
        var root = new SceneObject(nameof(GameInitializer));
        // Has to sit below the root, since OnWake searches there for what must be ready first.
        root.Child("Assets").Add<GameAssetPreInitSample>(assets =>
            (assets._loadingBar, assets._loadingInfo) = (Progress(sheet), Problems(sheet)));
        root.Add<GameInitializer>(initializer => initializer.openingScene = Opening.Scene);
    }

    /// <summary>For developers.</summary>
    static Label? Problems(SceneObject sheet) =>
        App.IsDeveloper ? Ui.Text(sheet, "Problems", "", Ui.Small).Sized(900, 200).At(Corner.Bottom, 0, 200) : null;

    /// <summary>Seen only where it takes longer than usual.</summary>
    static Picture Progress(SceneObject sheet)
    {
        const float usual = 1;   // seconds
        var bar = Ui.Bar(sheet, "Progress", Palette.Pink, 500, 36).At(Corner.Bottom, 0, 68);
        // Starts invisible: the fade begins after 1 second and takes 0.3, so a start shorter than
        // a second shows no bar.
        bar.Object.Add<Group>().Alpha = 0;
        Tween.Fade(bar.Object, 1, 0.3f).After(usual).Unscaled();
        return bar.Filling;
    }
}

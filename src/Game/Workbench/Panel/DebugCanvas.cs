using SnowTown.Backstage.Online;
using SnowTown.Foundation.Logging;
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Presentation.Widgets;
using SnowTown.Start.Application;

namespace SnowTown.Workbench.Panel;

/// <summary>The developers' corner: a small button over every scene leads to the game's own page, then to the panel.</summary>
public sealed class DebugCanvas : SceneComponent
{
    const int AboveAll = 500;

    SceneObject _panel = null!;
    SceneObject? _frameRate;

    [Template("Debug/DebugCanvas")]
    static void Build(SceneObject root)
    {
        var panel = Begin(root, "DebugPanel", AboveAll + 1);
        DebugPanel.Build(panel);
        var corner = Ui.RoundButton(root, "DebugButton", "settings", Palette.Stone, 16).At(Corner.BottomLeft, 20, 20);
        corner.Object.Add<DebugButton>(button => button._panel = panel);
        LumoVCSInfoDisplayer.Build(root);
        root.Add<DebugCanvas>(canvas => canvas._panel = panel);
        if (!GameApplication.GetConfiguration("serverLogger").IsNull)
            root.Child("ServerLogger").Add<ServerLoggerProvider>();
    }

    /// <summary>One page over the game, as large as fits.</summary>
    public static SceneObject Begin(SceneObject root, string page, int order = AboveAll)
    {
        root.Add<Canvas>(canvas => canvas.Order = order);
        return root.Child(page).Sized(1240, 700).Add<NarrowFit>(fit => fit.Needed = 1260).Object;
    }

    public void ToggleDebugPanel() => _panel.ActiveSelf = !_panel.ActiveSelf;

    protected override void OnStart() => _panel.ActiveSelf = false;

    protected override void OnFrame()
    {
        if (LumoDebugSettingsData.Instance.IsFPSHudEnabled && !_frameRate.Exists())
            _frameRate = LumoHudFPS.Show();
    }
}

/// <summary>Closed, the game's own page, the panel, closed.</summary>
[Needs(typeof(Button))]
public sealed class DebugButton : GameView
{
    internal SceneObject _panel = null!;
    SceneObject? _gamePage;

    public void ToggleOnClick()
    {
        var (isPage, isPanel) = (_gamePage?.ActiveSelf == true, _panel.ActiveSelf);
        _panel.ActiveSelf = !isPanel && (isPage || _gamePage == null);
        if (_gamePage != null)
            _gamePage.ActiveSelf = !isPanel && !isPage;
    }

    protected override void AddListeners()
    {
        Listen(Object.Get<Button>()!, ToggleOnClick);
        if (Resources.Get<ObjectTemplate>("Debug/GameDebugCanvas") is not { } template)
            return;
        _gamePage = template.Create();
        _gamePage.Persistent = true;
        _gamePage.ActiveSelf = false;
        logger.Log(LogKind.Info, Tag, "Loaded game debug canvas...");
    }
}

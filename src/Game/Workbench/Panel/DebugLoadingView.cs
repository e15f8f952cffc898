using System.Globalization;
using System.Text;
using SnowTown.Look;

namespace SnowTown.Workbench.Panel;

/// <summary>A log over the game, in pages, that outlives scenes: what happens while they load.</summary>
public sealed class DebugLoadingView : SceneComponent
{
    const int MAX_PAGES = 8;
    const float RefreshSeconds = 0.5f;
    static readonly Color Yellow = new(1, 235 / 255f, 4 / 255f), Red = new(1, 0, 0);

    static readonly PerRun<DebugLoadingView?> _instance = new(() => null);

    readonly List<StringBuilder> _pages = [];
    Label _log = null!, _page = null!;
    SceneObject _panel = null!, _left = null!, _right = null!;
    ScrollView _scroll = null!;
    int _lineCount, _currentPage = -1;
    float _firstLineTime;
    bool _isRefreshAsked, _isPaging;
    string[]? _filtered;   // lines of the newest page, while a filter is on
    string _extraInfo = "", _visible = "";
    float _extraInfoTime;

    public int maxLines = 100;
    public Label? extraInfo;

    /// <summary>Whatever is new, the first lines stay in view.</summary>
    public bool ScrollLockActive { get; set; }

    /// <summary>A filter colours its lines instead of hiding the others.</summary>
    public bool ColorFilter { get; set; }

    /// <summary>The last one made.</summary>
    public static DebugLoadingView? Instance => _instance.Value.OrNone();

    public static void Build(SceneObject root)
    {
        var panel = root.Child("LogPanel").Sized(760, 420).At(Corner.TopRight, 400, 300);
        panel.Add<Picture>(paper => paper.Color = new(0.16f, 0.12f, 0.2f, 0.8f));
        var (scroll, text) = LogWindow.Build(panel.Child("Log").Filling(10, 10, 10, 60), Palette.White);
        var filter = Ui.Input(panel, "Filter", 260).Sized(260, 46).At(Corner.BottomLeft, 146, 30);
        var paint = Button("PaintFilter", "Paint", 110).At(Corner.BottomLeft, 340, 30);
        var page = Ui.Text(panel, "Page", "", Ui.Small, Palette.White).Sized(80, 30).At(Corner.BottomRight, 130, 30);
        var left = Button("PageLeft", "<", 70).At(Corner.BottomRight, 210, 30);
        var right = Button("PageRight", ">", 70).At(Corner.BottomRight, 50, 30);
        var toggle = Ui.Button(root, "LogToggle", "Log", Palette.Stone).Sized(110, 56).At(Corner.TopRight, 75, 50);
        var extraInfo = Ui.Text(root, "ExtraInfo", "", Ui.Small).Sized(600, 40).At(Corner.TopRight, 450, 50);
        root.Add<DebugLoadingView>(view =>
        {
            (view._log, view._page, view._panel, view._scroll) = (text, page, panel, scroll);
            (view._left, view._right, view.extraInfo) = (left.Object, right.Object, extraInfo);
            filter.Changed += view.UpdateFilter;
            paint.Clicked += () =>
            {
                view.ColorFilter = !view.ColorFilter;
                view.UpdateFilter(filter.Text);
            };
            left.Clicked += view.PageLeft;
            right.Clicked += view.PageRight;
            toggle.Clicked += view.ToggleLogPanel;
        });

        Button Button(string name, string text, float width) => Ui.Button(panel, name, text, Palette.Sky).Sized(width, 46);
    }

    public static void SetText(string text) => Append(text, Color.White);
    public static void SetWarning(string text) => Append(text, Yellow);
    public static void SetError(string text) => Append(text, Red);

    /// <summary>For those who follow a log: errors with where they happened, and warnings.</summary>
    public static void Norvale_Logger_MessageLogged(string message, string stackTrace, LogKind kind)
    {
        if (kind == LogKind.Error)
            SetError($"{message[Math.Max(0, message.IndexOf(":Error:", StringComparison.Ordinal))..]}: {stackTrace}");
        else if (kind == LogKind.Warning)
            SetWarning(message);
    }

    public static void SetExtraLoadingInfo(string text)
    {
        if (Instance is { extraInfo: not null } view)
            (view._extraInfo, view._extraInfoTime) = (text, Clock.RealNow);
    }

    public void PageLeft()
    {
        if (!_isPaging && _pages.Count < 2)
            return;
        SetCurrentPage(Math.Max(0, (_isPaging ? _currentPage : _pages.Count - 1) - 1));
        _isPaging = true;
    }

    public void PageRight()
    {
        if (!_isPaging)
            return;
        SetCurrentPage(Math.Min(_currentPage + 1, _pages.Count - 1));
        _isPaging = _currentPage < _pages.Count - 1;
    }

    public void ToggleLogPanel()
    {
        _panel.ActiveSelf = !_panel.ActiveSelf;
        Show(_visible);
    }

    public void UpdateFilter(string filter)
    {
        if (filter == "")
        {
            _filtered = null;
            Show(_pages[_currentPage].ToString());
            return;
        }
        _filtered ??= _pages[^1].ToString().Split('\n');
        bool Fits(string line) => line.Contains(filter, StringComparison.OrdinalIgnoreCase);
        Show(string.Join('\n', ColorFilter
            ? _filtered.Select(line => Fits(line) ? Paint(line, Yellow) : line)
            : _filtered.Where(Fits)));
        if (!ColorFilter)
            _scroll.Place = new(0, 1);
    }

    public void LoadInitScene() => Load("Init");
    public void LoadSplashScene() => Load(LoadingScenes.Splash);
    public void SetLoading() => Reset();

    protected override void OnWake()
    {
        Object.Persistent = true;
        _instance.Value = this;
        Reset();
    }

    protected override void OnStart() => Run(Refreshing());

    void Load(string scene)
    {
        Reset();
        Scenes.Load(scene);
    }

    void Reset()
    {
        _firstLineTime = Clock.RealNow;
        AddPage();
        _left.ActiveSelf = _right.ActiveSelf = _page.Object.ActiveSelf = false;
    }

    void AddPage()
    {
        _pages.Add(new());
        _lineCount = 0;
        if (_pages.Count > MAX_PAGES)
        {
            _pages.RemoveAt(0);
            _currentPage = Math.Max(0, _currentPage - 1);   // who reads an older page goes on reading it
        }
        SetCurrentPage(_isPaging ? _currentPage : _pages.Count - 1);
        _left.ActiveSelf = _right.ActiveSelf = _page.Object.ActiveSelf = _pages.Count > 1;
    }

    void SetCurrentPage(int page)
    {
        _currentPage = page;
        _page.Text = $"{page + 1}/{_pages.Count}";
        _scroll.Place = new(0, 1);
        _isRefreshAsked = true;
    }

    IEnumerator Refreshing()
    {
        while (true)
        {
            if (_isRefreshAsked && _filtered == null)
            {
                _isRefreshAsked = false;
                Show(_pages[_currentPage].ToString());
                if (ScrollLockActive)
                    _scroll.Place = new(0, 1);
            }
            if (_extraInfo != "")
                extraInfo?.Text = string.Create(CultureInfo.InvariantCulture,
                    $"{_extraInfo} {Clock.RealNow - _extraInfoTime:0.00}");
            yield return Wait.Seconds(RefreshSeconds);
        }
    }

    void Show(string text)
    {
        _visible = text;
        if (_panel.ActiveSelf)
            _log.Text = text;
    }

    static void Append(string text, Color color)
    {
        if (text != "")
            Instance?.AppendLine(color == Color.White ? text : Paint(text, color));
    }

    void AppendLine(string text)
    {
        if (_lineCount > maxLines)
            AddPage();
        _pages[^1].Append(CultureInfo.InvariantCulture, $"{Clock.RealNow - _firstLineTime:0.00}:{text}\n");
        _lineCount++;
        _isRefreshAsked = true;
    }

    static string Paint(string text, Color color) =>
        $"<color=#{(int)(color.R * 255):X2}{(int)(color.G * 255):X2}{(int)(color.B * 255):X2}>{text}</color>";
}

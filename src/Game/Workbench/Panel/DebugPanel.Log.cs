using System.Text;
using SnowTown.Foundation.Logging;
using SnowTown.Look;

namespace SnowTown.Workbench.Panel;

// The engine's log as it is written, and a letter with it.
public sealed partial class DebugPanel
{
    const int LongestLog = 15_000, KeptOfLog = 14_000;   // letters; the oldest stay, as most faults begin there
    const int ShownLines = 60;                           // the newest; the letter has them all
    const string MailAddress = "VIREOAdminEmail";

    readonly StringBuilder _logText = new();
    DebugPanelLogger? _logger;
    LogView _log = null!;
    bool _isLogOld;

    sealed record LogView(Group All, Picture[] Papers, ScrollView Window, Label Text, Button Clear, Button Send);

    static LogView BuildLog(SceneObject root, Picture panel)
    {
        var view = root.Child("LogView").Sized(740, 602).At(Corner.TopRight, 396, 375);
        var paper = view.Add<Picture>();
        var (window, text) = LogWindow.Build(view.Child("Lines").Filling(10, 10, 10, 60), Palette.Plum);
        var (clear, send) = (SmallButton(view, "Clear log"), SmallButton(view, "Send log"));
        clear.At(Corner.BottomLeft, 115, 30);
        send.At(Corner.BottomRight, 115, 30);
        view.ActiveSelf = false;
        return new(view.Add<Group>(), [panel, paper], window, text, clear, send);
    }

    /// <summary>Switches the live log on and off.</summary>
    public void OnTestLogging()
    {
        var view = _log.All.Object;
        view.ActiveSelf = !view.ActiveSelf;
        if (_logger != null)
            _logger.OnLogEvent -= Append;
        _logger = view.ActiveSelf ? new DebugPanelLogger() : null;
        if (_logger != null)
            _logger.OnLogEvent += Append;
    }

    public void ClearLog()
    {
        _logText.Clear();
        _isLogOld = true;
    }

    /// <summary>Opens the player's mail program with all that is needed to understand a fault.</summary>
    public void ReportLog()
    {
        var address = generalParameterConfigModel.GetString(MailAddress, "support@snowtown.invalid");
        var body = "Please Enter your message here \n\n\n\n________\n\n Please Do Not Modify This\n\n"
            + $"Model: {App.Platform}\n\nOS: {Environment.OSVersion}\n\nDevice log: \n\n------------------{_logText}\n\n------------------";
        Log.Info($"DebugPanel: Email sent to {address}");
        App.Open($"mailto:{address}?subject={Uri.EscapeDataString($"{App.Name} - Device log")}&body={Uri.EscapeDataString(body)}");
    }

    /// <summary>Panel and log let see and touch the game below, to play and read at once.</summary>
    public void TransparencyToggle()
    {
        var isClear = _log.All.Interactive;
        (_log.All.Interactive, _log.All.TakesTouches) = (!isClear, !isClear);
        foreach (var paper in _log.Papers)
            (paper.TakesTouches, paper.Color) = (!isClear, Color.White.WithAlpha(isClear ? 0 : 1));
    }

    void Append(LogKind kind, string text)
    {
        if (_logText.Length > LongestLog)
            _logText.Length = KeptOfLog;
        _logText.Append(text).Append('\n');
        _isLogOld = true;
    }

    void ShowLog()
    {
        if (!_isLogOld || !_log.All.Object.ActiveSelf)
            return;
        _isLogOld = false;
        _log.Text.Text = string.Join('\n', _logText.ToString().Split('\n').TakeLast(ShownLines));
        Interface.Arrange(_log.Text.Object.Area);
        _log.Window.Place = Vector2.Zero;
    }
}

using System.Text;
using SnowTown.Foundation.Logging;
using SnowTown.Look;

namespace SnowTown.Workbench.Panel;

// The engine's log as it is written, and a letter with it.
public sealed partial class DebugPanel
{
    const int LongestLog = 15_000, KeptOfLog = 14_000;   // letters; the oldest stay, as most faults begin there
    const string MailAddress = "VIREOAdminEmail";

    readonly StringBuilder _logText = new();
    DebugPanelLogger? _logger;
    LogView _log = null!;
    bool _isTransparent, _isLogOld;

    sealed record LogView(ScrollView Window, Picture Paper, Label Text);

    static LogView BuildLog(SceneObject root)
    {
        var window = root.Child("Log").Sized(800, 610).At(Corner.Right, 430, -10);
        var paper = window.Add<Picture>(picture => picture.Color = new(1, 1, 1, 0.9f));
        var text = Ui.Text(window, "Text", "", Ui.Small with { Size = 15, Align = Align.Left }).Sized(780, 4000);
        text.Object.Area.Pivot = new(0.5f, 1);
        text.Object.Area.Place(new(0.5f, 1), default, new(780, 4000));
        var view = window.Add<ScrollView>(scroll => scroll.Content = text.Object.Area);
        window.ActiveSelf = false;
        return new(view, paper, text);
    }

    /// <summary>Switches the live log on and off.</summary>
    public void OnTestLogging()
    {
        var window = _log.Window.Object;
        window.ActiveSelf = !window.ActiveSelf;
        if (_logger != null)
            _logger.OnLogEvent -= Append;
        _logger = window.ActiveSelf ? new DebugPanelLogger() : null;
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
        var address = generalParameterConfigModel.GetString(MailAddress);
        var body = "Please Enter your message here \n\n\n\n________\n\n Please Do Not Modify This\n\n"
            + $"Model: {App.Platform}\n\nOS: {Environment.OSVersion}\n\nDevice log: \n\n------------------{_logText}\n\n------------------";
        Log.Info($"DebugPanel: Email sent to {address}");
        App.Open($"mailto:{address}?subject={Uri.EscapeDataString($"{App.Name} - Device log")}&body={Uri.EscapeDataString(body)}");
    }

    /// <summary>Seen through, the log lets touches pass to the game.</summary>
    public void TransparencyToggle()
    {
        _isTransparent = !_isTransparent;
        (_log.Paper.TakesTouches, _log.Paper.Color) = (!_isTransparent, new(1, 1, 1, _isTransparent ? 0 : 0.9f));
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
        if (!_isLogOld || !_log.Window.Object.ActiveSelf)
            return;
        _isLogOld = false;
        _log.Text.Text = _logText.ToString();
    }
}

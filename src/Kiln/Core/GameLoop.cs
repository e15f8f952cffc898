using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Threading;

namespace Kiln;

/// <summary>Runs the game in its window, in real time.</summary>
public static class GameLoop
{
    const string FullScreenKey = "window.fullscreen", WidthKey = "window.width", HeightKey = "window.height";
    const int IdleMilliseconds = 30;

    static readonly PerRun<bool> _isMinimised = new(() => false);

    /// <summary>Opens the window as the player left it. Throws with the reason when that can't be done.</summary>
    public static void Open()
    {
        var settings = Engine.Settings;
        var (width, height) = (Preferences.Get(WidthKey, 0), Preferences.Get(HeightKey, 0));
        if (width > 0 && height > 0)
            Window.Open(settings.Name, width, height);
        else
            Window.Open(settings.Name, settings.Width, settings.Height, isUsual: true);
        if (Preferences.Get(FullScreenKey, 0) != 0)
            Screen.FullScreen = true;
        Measure();
        AudioSystem.Open();
    }

    /// <summary>Until the player closes the window or the game quits.</summary>
    public static void Run()
    {
        using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
        using var broken = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
        using var leftAlone = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Quit);
        var timer = new FrameTimer();
        var last = Stopwatch.GetTimestamp();
        var lastPicture = last;
        var shown = -1f;
        while (!App.WantsQuit)
        {
            if (_isMinimised.Value)
            {
                WaitForReturn();
                last = Stopwatch.GetTimestamp();
            }
            var now = Stopwatch.GetTimestamp();
            Clock.Correct(DateTime.Now);
            timer.Refreshes = Window.RefreshRate;
            var steps = timer.Take(Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
            var isNew = steps > 0 || timer.Rest != shown;
            shown = timer.Rest;
            if (ShowsMomentsBetween(timer) && isNew)
            {
                ShowBetween(steps, shown);
                continue;
            }
            if (steps == 0)
                Thread.Sleep(1);
            for (; steps > 0 && GoesOn; steps--)
            {
                var draws = steps == 1 && IsPictureDue(lastPicture);
                if (draws)
                    lastPicture = Stopwatch.GetTimestamp();
                var shownBefore = Screen.Pictures;
                Engine.Step(draws);
                if (Screen.Pictures > shownBefore)
                    PictureShown();
            }
        }
    }

    static bool GoesOn => !App.WantsQuit && !_isMinimised.Value;

    /// <summary>A slow machine has no time for more pictures than steps.</summary>
    static bool ShowsMomentsBetween(FrameTimer timer) =>
        !timer.IsOneStep && Screen.Quality == Quality.High && Screen.FrameRate >= 60;

    /// <summary>This screen's pictures come at other times than the steps: each shows the moment in between.</summary>
    static void ShowBetween(int steps, float rest)
    {
        for (; steps > 0 && GoesOn; steps--)
        {
            Engine.Step();
            Smoothing.Remember();
        }
        if (GoesOn && Arrival.Step())
        {
            Graphics.DrawBetween(rest);
            Screen.Pictures++;
            PictureShown();
        }
    }

    /// <summary>Told also where a player's game keeps quiet: who starts it by a script waits for this line.</summary>
    static void PictureShown()
    {
        if (Screen.Pictures == 1)
            Log.Handler.Write(LogKind.Info, $"First picture {Engine.SinceStart:0.00} s after the start");
    }

    /// <summary>The computer shuts down, or the terminal closes: the player's progress is saved as on any other end.</summary>
    static void Quit(PosixSignalContext signal)
    {
        signal.Cancel = true;
        App.Quit();
    }

    static bool IsPictureDue(long last) =>
        Screen.FrameRate >= 60 || Stopwatch.GetElapsedTime(last).TotalSeconds >= 1.0 / Math.Max(Screen.FrameRate, 1)
            - Clock.StepSeconds / 2;

    /// <summary>In the frame's place for everything from outside.</summary>
    internal static void TakeEvents()
    {
        if (Window.IsOpen)
            Window.Pump(Take);
    }

    /// <summary>The keys of the window itself.</summary>
    internal static void TakeKeys()
    {
        if (Window.IsOpen && (Keys.Pressed(Key.F11) || (Keys.IsDown(Key.Alt) && Keys.Pressed(Key.Enter))))
            Screen.FullScreen = !Screen.FullScreen;
    }

    static void Take(WindowChange change)
    {
        switch (change)
        {
            case WindowChange.Closed: App.Quit(); break;
            case WindowChange.Resized: Measure(); break;
            case WindowChange.Minimised: SetMinimised(true); break;
            case WindowChange.Restored: SetMinimised(false); break;
            case WindowChange.FocusGained: App.TellFocused(true); break;
            case WindowChange.FocusLost: App.TellFocused(false); break;
            case WindowChange.Called: Window.ComeToFront(); break;
        }
    }

    static void SetMinimised(bool minimised)
    {
        if (_isMinimised.Value == minimised)
            return;
        _isMinimised.Value = minimised;
        AudioSystem.Silence(minimised);
        App.TellPaused(minimised);
        if (minimised)
            Preferences.Save();
    }

    /// <summary>Nothing runs meanwhile; only the real time goes on.</summary>
    static void WaitForReturn()
    {
        var last = Stopwatch.GetTimestamp();
        while (_isMinimised.Value && !App.WantsQuit)
        {
            Thread.Sleep(IdleMilliseconds);
            var now = Stopwatch.GetTimestamp();
            Clock.Skip(Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            Clock.Correct(DateTime.Now);
            last = now;
            TakeEvents();   // who hears of the return asks how long it took
        }
    }

    static void Measure()
    {
        Screen.Resize(Window.Width, Window.Height, Window.PixelsPerInch);
        if (Screen.FullScreen)
            return;
        Preferences.Set(WidthKey, Window.SystemSize.Width);
        Preferences.Set(HeightKey, Window.SystemSize.Height);
    }

    internal static void ShowFullScreen(bool on)
    {
        if (!Window.IsOpen)
            return;
        Window.FullScreen = on;
        Preferences.Set(FullScreenKey, on ? 1 : 0);
        Preferences.Save();
    }

    internal static void Close()
    {
        AudioSystem.Close();
        Window.Close();
        Gpu.Release();
    }
}

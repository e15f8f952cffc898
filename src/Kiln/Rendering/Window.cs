using SDL;
using static SDL.SDL3;

namespace Kiln;

public enum WindowChange
{
    Closed,
    Resized,
    Minimised,
    Restored,
    FocusGained,
    FocusLost,

    /// <summary>The game was started a second time: the player looks for this window.</summary>
    Called,
}

/// <summary>The game's window and what happens to it. Runs without a window never open it.</summary>
public static unsafe class Window
{
    const float Narrowest = 4 / 3f, Widest = 2.4f;   // screens sold as 21:9 have up to 2.39

    static readonly PerRun<bool> _isOpen = new(() => false);

    public static bool IsOpen => _isOpen.Value;

    /// <summary>Pixels of the whole window.</summary>
    public static (int Width, int Height) Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(Gpu.Window, &width, &height);
            return (Math.Max(width, 1), Math.Max(height, 1));
        }
    }

    /// <summary>The picture's place in the window, in pixels from the bottom left: bars remain outside 4:3 to 21:9.</summary>
    public static (int X, int Y, int Width, int Height) Picture
    {
        get
        {
            var (width, height) = Size;
            var aspect = Math.Clamp(width / (float)height, Narrowest, Widest);
            var w = Math.Min(width, (int)MathF.Round(height * aspect));
            var h = Math.Min(height, (int)MathF.Round(width / aspect));
            return ((width - w) / 2, (height - h) / 2, w, h);
        }
    }

    /// <summary>As the system counts: on some sharp screens a unit is several pixels.</summary>
    internal static (int Width, int Height) SystemSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSize(Gpu.Window, &width, &height);
            return (width, height);
        }
    }

    public static int Width => Picture.Width;
    public static int Height => Picture.Height;

    /// <summary>Refreshes of its screen in a second.</summary>
    public static float RefreshRate
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(Gpu.Window));
            return mode == null || mode->refresh_rate < 20 ? 60 : mode->refresh_rate;
        }
    }

    /// <summary>Screen pixels in an inch, as far as the system tells.</summary>
    public static float PixelsPerInch => 96 * SDL_GetWindowDisplayScale(Gpu.Window);

    /// <summary>
    /// The mouse stays inside meanwhile: a stray click on a second screen must not take a child out of the game.
    /// </summary>
    public static bool FullScreen
    {
        get => SDL_GetWindowFlags(Gpu.Window).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set
        {
            SDL_SetWindowFullscreen(Gpu.Window, value);
            SDL_SetWindowMouseGrab(Gpu.Window, value);
        }
    }

    /// <summary>Throws with the reason when there is no display or no OpenGL 3.3.</summary>
    /// <param name="isUsual">The size is meant for a usual screen; on a sharp one the window gets more pixels.</param>
    public static void Open(string title, int width, int height, bool isUsual = false)
    {
        SDL_SetAppMetadata(title, App.Version, null);   // how the system's volume control calls it
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);   // the tap that brings the window back counts
        Gpu.Open(title, width, height, visible: true, isUsual);
        SDL_SetWindowMinimumSize(Gpu.Window, 640, 480);
        SDL_GL_SetSwapInterval(1);
        _isOpen.Value = true;
        QualityWatch.LookAtCard();
        Arrival.CompileUsual();
    }

    /// <summary>Stands for the game wherever the system lists its windows.</summary>
    public static void ShowIcon(Texture picture)
    {
        var rows = new Rgba[picture.Width * picture.Height];
        PixelMath.Flip(picture.Pixels(), rows, picture.Width);
        fixed (Rgba* first = rows)
        {
            var surface = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888,
                (nint)first, picture.Width * sizeof(Rgba));
            SDL_SetWindowIcon(Gpu.Window, surface);
            SDL_DestroySurface(surface);
        }
    }

    /// <summary>
    /// A box of the system's own, which needs nothing that we draw with; waits until it is closed. False: there was no way to
    /// show it.
    /// </summary>
    public static bool ShowMessage(string title, string text)
    {
        SDL_setenv_unsafe("LC_ALL"u8, "C.UTF-8"u8, 1);   // else a plain Linux desktop stops at é where her own isn't installed
        return SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
    }

    /// <summary>From any thread: the window comes to the front in its next look at what happened.</summary>
    public static void Call()
    {
        var call = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_USER };
        if (IsOpen)
            SDL_PushEvent(&call);
    }

    internal static void ComeToFront()
    {
        if (SDL_GetWindowFlags(Gpu.Window).HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED))
            SDL_RestoreWindow(Gpu.Window);
        SDL_SetHint(SDL_HINT_FORCE_RAISEWINDOW, "1"u8);   // Windows only lets it blink otherwise
        SDL_RaiseWindow(Gpu.Window);
    }

    public static void Close()
    {
        if (!IsOpen)
            return;
        SDL_HideWindow(Gpu.Window);
        _isOpen.Value = false;
    }

    /// <summary>
    /// Passes on all that happened since the last call: input to <see cref="InputSystem"/>, the rest to the listener.
    /// </summary>
    public static void Pump(Action<WindowChange> changed)
    {
        FollowTextField();
        SDL_Event e;
        while (IsOpen && SDL_PollEvent(&e))
        {
            if (WindowInput.Translate(e) is { } input)
                InputSystem.Feed(input);
            else if (ChangeOf(e.Type) is { } change)
                changed(change);
        }
    }

    /// <summary>The system sends text, and shows its keyboard or its choice of characters, only while a field wants it.</summary>
    static void FollowTextField()
    {
        if (!IsOpen || SDL_TextInputActive(Gpu.Window) == InputSystem.WantsText)
            return;
        if (InputSystem.WantsText)
            SDL_StartTextInput(Gpu.Window);
        else
            SDL_StopTextInput(Gpu.Window);
    }

    static WindowChange? ChangeOf(SDL_EventType type) => type switch
    {
        SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED => WindowChange.Closed,
        SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED => WindowChange.Resized,
        SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED => WindowChange.Minimised,
        SDL_EventType.SDL_EVENT_WINDOW_RESTORED => WindowChange.Restored,
        SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED => WindowChange.FocusGained,
        SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST => WindowChange.FocusLost,
        SDL_EventType.SDL_EVENT_USER => WindowChange.Called,
        _ => null,
    };
}

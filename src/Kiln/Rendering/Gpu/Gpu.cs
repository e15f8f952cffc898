using System.Collections.Concurrent;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Kiln;

/// <summary>
/// The graphics context. It is made for the first picture, with a hidden window when the game has none, and kept for all
/// runs of the process. One thread holds it at a time.
/// </summary>
static unsafe class Gpu
{
    static readonly Holder _holder = new();

    sealed class Holder
    {
        public readonly ConcurrentQueue<(GpuKind Kind, uint Id)> Left = new();
        public readonly ConcurrentDictionary<string, GpuProgram> Programs = [];
        public GL? Gl;
        public SDL_Window* Window;
        public SDL_GLContextState* Context;
        public int Thread, CompilingThread;
        public GpuCompiler? Compiler;
    }

    public static GL Gl
    {
        get
        {
            if (_holder.Thread != Environment.CurrentManagedThreadId && !IsCompiling)
                Take();
            return _holder.Gl!;
        }
    }

    public static SDL_Window* Window => _holder.Window;

    /// <summary>Only games in a window have one.</summary>
    public static GpuCompiler? Compiler => _holder.Compiler;

    /// <summary>This thread has a context of its own, which shares its programs with the one that draws.</summary>
    public static bool IsCompiling
    {
        get => _holder.CompilingThread == Environment.CurrentManagedThreadId;
        set => _holder.CompilingThread = value ? Environment.CurrentManagedThreadId : 0;
    }

    /// <summary>Makes the window that the context belongs to.</summary>
    public static void Open(string title, int width, int height, bool visible, bool isUsual = false)
    {
        if (_holder.Context != null)
        {
            ShowAgain(title, width, height, isUsual);
            return;
        }
        if (!SDL_WasInit(SDL_InitFlags.SDL_INIT_VIDEO).HasFlag(SDL_InitFlags.SDL_INIT_VIDEO) && !StartVideo(visible))
            throw new NoGraphicsException($"No display for the window: {SDL_GetError()}");
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (visible)
            (width, height) = FitScreen(width, height, isUsual);
        _holder.Window = SDL_CreateWindow(title, width, height, visible ? flags : flags | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        _holder.Context = _holder.Window == null ? null : SDL_GL_CreateContext(_holder.Window);
        if (_holder.Context == null)
            throw new NoGraphicsException($"No OpenGL 3.3, which the game draws with: {SDL_GetError()}");
        _holder.Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        _holder.Thread = Environment.CurrentManagedThreadId;
        DriverMemory.Keep();
        if (visible)
            _holder.Compiler = GpuCompiler.Open(_holder.Window, _holder.Context);
    }

    /// <summary>A further run of the same process: programs and pictures belong to the first context.</summary>
    static void ShowAgain(string title, int width, int height, bool isUsual)
    {
        Take();
        (width, height) = FitScreen(width, height, isUsual);
        SDL_SetWindowTitle(_holder.Window, title);
        SDL_SetWindowSize(_holder.Window, width, height);
        SDL_ShowWindow(_holder.Window);
        SDL_SyncWindow(_holder.Window);
        _holder.Compiler ??= GpuCompiler.Open(_holder.Window, _holder.Context);
    }

    /// <summary>
    /// Settings may come from a larger screen, or from nowhere; some systems end a program that asks for too much. The title bar
    /// has to find room, too, or nobody can move the window.
    /// </summary>
    static (int Width, int Height) FitScreen(int width, int height, bool isUsual)
    {
        const float TitleBar = 36;
        var display = SDL_GetPrimaryDisplay();
        var sharpness = Math.Max(1, SDL_GetDisplayContentScale(display));
        if (isUsual)
            (width, height) = ((int)(width * sharpness), (int)(height * sharpness));
        SDL_Rect room;
        return SDL_GetDisplayUsableBounds(display, &room)
            ? (Math.Min(width, room.w), Math.Min(height, room.h - (int)(TitleBar * sharpness)))
            : (width, height);
    }

    static bool StartVideo(bool visible)
    {
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            return true;
        if (visible)
            return false;
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        return SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    static void Take()
    {
        if (_holder.Context == null)
            Open("Snow Town", 64, 64, visible: false);
        else if (!SDL_GL_MakeCurrent(_holder.Window, _holder.Context))
            throw new InvalidOperationException($"Another thread still holds the graphics context: {SDL_GetError()}");
        _holder.Thread = Environment.CurrentManagedThreadId;
    }

    /// <summary>Programs are compiled once a process, whatever run asks for them.</summary>
    public static GpuProgram? Find(string key) => _holder.Programs.GetValueOrDefault(key);

    public static GpuProgram Keep(string key, GpuProgram program) => _holder.Programs[key] = program;

    /// <summary>Lets another thread draw next: at the end of a run.</summary>
    public static void Release()
    {
        if (_holder.Context == null || _holder.Thread != Environment.CurrentManagedThreadId)
            return;
        SDL_GL_MakeCurrent(_holder.Window, null);
        _holder.Thread = 0;
    }

    /// <summary>From any thread, also the collector's: the next picture gives the memory back.</summary>
    public static void Leave(GpuKind kind, uint id) => _holder.Left.Enqueue((kind, id));

    public static void FreeLeft()
    {
        while (_holder.Left.TryDequeue(out var left))
        {
            switch (left.Kind)
            {
                case GpuKind.Buffer: Gl.DeleteBuffer(left.Id); break;
                case GpuKind.Texture: Gl.DeleteTexture(left.Id); break;
                case GpuKind.Vertices: Gl.DeleteVertexArray(left.Id); break;
                case GpuKind.Target: Gl.DeleteFramebuffer(left.Id); break;
                case GpuKind.Samples: Gl.DeleteRenderbuffer(left.Id); break;
            }
        }
    }
}

/// <summary>This computer has nothing to draw with.</summary>
public sealed class NoGraphicsException(string reason) : InvalidOperationException(reason);

enum GpuKind { Buffer, Texture, Vertices, Target, Samples }

/// <summary>Something on the graphics card that goes when nobody holds it any more.</summary>
abstract class GpuThing(GpuKind kind, uint id)
{
    public uint Id => id;

    ~GpuThing() => Gpu.Leave(kind, id);

    /// <summary>At once instead of whenever the collector comes by.</summary>
    public void Free()
    {
        GC.SuppressFinalize(this);
        Gpu.Leave(kind, id);
    }
}

using System.Collections.Concurrent;
using System.Threading;
using System.Threading.Tasks;
using SDL;
using static SDL.SDL3;

namespace Kiln;

/// <summary>Makes programs and textures on a thread with a graphics context of its own; both contexts share them.</summary>
sealed unsafe class GpuCompiler
{
    /// <summary>Longer than any single program takes.</summary>
    const int EndsWithin = 5000;   // milliseconds

    /// <summary>Milliseconds; the first scene has got everything by then.</summary>
    const int Pause = 700;

    readonly BlockingCollection<Action> _jobs = [];
    volatile bool _isEnding;

    GpuCompiler(SDL_Window* window, SDL_GLContextState* context)
    {
        var (place, own) = ((nint)window, (nint)context);
        new Thread(() => Work((SDL_Window*)place, (SDL_GLContextState*)own)) { IsBackground = true, Name = "Shaders" }.Start();
        AppDomain.CurrentDomain.ProcessExit += (_, _) => End();
    }

    /// <summary>Null where the system gives no second context; then the drawing thread compiles. Call it there.</summary>
    public static GpuCompiler? Open(SDL_Window* drawing, SDL_GLContextState* context)
    {
        if (OperatingSystem.IsMacOS())
            // there the main thread has to help when another one takes a context, and it may be waiting for a program
            return null;
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 1);
        var window = SDL_CreateWindow("", 1, 1, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        var own = window == null ? null : SDL_GL_CreateContext(window);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 0);
        SDL_GL_MakeCurrent(drawing, context);
        return own == null ? null : new GpuCompiler(window, own);
    }

    public Task<T> Run<T>(Func<T> make)
    {
        var done = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        _jobs.Add(() =>
        {
            if (_isEnding)
                return;
            try
            {
                done.SetResult(make());
            }
            catch (Exception error)
            {
                done.SetException(error);
            }
        });
        return done.Task;
    }

    /// <summary>A driver that is compiling while the process takes it apart would crash.</summary>
    void End()
    {
        _isEnding = true;
        var rest = new TaskCompletionSource();
        _jobs.Add(rest.SetResult);
        rest.Task.Wait(EndsWithin);
    }

    void Work(SDL_Window* window, SDL_GLContextState* context)
    {
        Gpu.IsCompiling = SDL_GL_MakeCurrent(window, context);
        while (_jobs.TryTake(out var first, Pause))
            first();
        if (GraphicsQuality.IsSimple)
            DriverMemory.Prepare(goesOn: () => _jobs.Count == 0);
        foreach (var job in _jobs.GetConsumingEnumerable())
            job();
    }
}

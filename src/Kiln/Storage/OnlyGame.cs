using System.IO;
using System.IO.Pipes;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Kiln;

/// <summary>
/// Two games on one folder would overwrite each other's progress, so the first keeps it until its process ends, in whatever way.
/// A second start calls the first one's window to the front instead.
/// </summary>
public sealed class OnlyGame : IDisposable
{
    /// <summary>Milliseconds. A game that was just closed may still be saving.</summary>
    const int Patience = 5000, AnswerTime = 200;

    readonly FileStream? _hold;
    readonly CancellationTokenSource _ended = new();

    OnlyGame(FileStream? hold) => _hold = hold;

    /// <summary>Null when another game has the folder; its window was called if it answered.</summary>
    public static OnlyGame? Begin(string folder, Action called)
    {
        var patience = Environment.TickCount64 + Patience;
        while (true)
        {
            if (Take(folder) is { } game)
            {
                _ = Task.Run(() => game.Listen(NameOf(folder), called));
                return game;
            }
            if (Call(NameOf(folder)) || Environment.TickCount64 > patience)
                return null;
        }
    }

    /// <summary>From now on a new start waits for this game's end rather than calling it.</summary>
    public void StopListening() => _ended.Cancel();

    public void Dispose()
    {
        StopListening();
        _hold?.Dispose();
    }

    /// <summary>
    /// The system frees the file when its process ends. Where none can be written, nothing can be overwritten either.
    /// </summary>
    static OnlyGame? Take(string folder)
    {
        try
        {
            return new(new FileStream(Path.Combine(folder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite,
                FileShare.None));
        }
        catch (IOException refusal) when (Files.IsHeld(refusal))
        {
            return null;
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Another game on the same folder wouldn't be noticed: {refusal.Message}");
            return new(null);
        }
    }

    /// <summary>Short, since some systems make a path of it, and different for each folder.</summary>
    static string NameOf(string folder) =>
        "game-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))), 0, 8);

    /// <summary>A game that hangs takes the call and never answers.</summary>
    static bool Call(string name)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", name, PipeDirection.In,
                PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
            pipe.Connect(AnswerTime);
            using var patience = new CancellationTokenSource(AnswerTime);
            return pipe.ReadAsync(new byte[1], patience.Token).AsTask().GetAwaiter().GetResult() > 0;
        }
        catch (Exception silence) when (
            silence is TimeoutException or OperationCanceledException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    static void Answer(NamedPipeServerStream caller)
    {
        try
        {
            caller.WriteByte(1);
        }
        catch (IOException gone)
        {
            Log.Info($"A second start didn't wait for the answer: {gone.Message}");
        }
    }

    /// <summary>Its task is cancelled when the game ends.</summary>
    async Task Listen(string name, Action called)
    {
        try
        {
            while (true)
            {
                await using var pipe = new NamedPipeServerStream(name, PipeDirection.Out, 1, PipeTransmissionMode.Byte,
                    PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
                await pipe.WaitForConnectionAsync(_ended.Token);
                called();
                Answer(pipe);
            }
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException or SocketException)
        {
            Log.Warning($"A second start can't call this window: {refusal.Message}");
        }
    }
}

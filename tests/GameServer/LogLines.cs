/*
 * Listens on a fixed loopback port and passes each line that a connected game writes to show,
 * which may be called for several games at once.
 */
using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Threading.Tasks;

namespace SnowTown.Serving;

/// <summary>Shows the logs of games on this computer, line by line.</summary>
static class LogLines
{
    public const int Port = 28777;

    public static async Task Listen(Action<string> show)
    {
        using var listener = new TcpListener(IPAddress.Loopback, Port);
        listener.Start();
        // Follow isn't awaited, so the next game can connect while earlier ones still write.
        while (true)
            _ = Follow(await listener.AcceptTcpClientAsync(), show);
    }

    static async Task Follow(TcpClient game, Action<string> show)
    {
        using var _ = game;
        using var reader = new StreamReader(game.GetStream());
        try
        {
            while (await reader.ReadLineAsync() is { } line)
                show(line);
        }
        catch (IOException)
        {
            // A broken connection ends only this game's loop.
            show("A game has gone");
        }
    }
}

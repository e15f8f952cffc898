/*
 * Puts itself in the place of the current log provider and copies each line to a TCP socket on
 * this computer. On waking it remembers the old provider, takes over and tries to connect; from
 * then on each severity's delegate sends the line and, with passthrough on, hands it to the old
 * provider. Without a connection _socket stays null and sending does nothing, so logging goes on
 * as before.
 */
using System.Globalization;
using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Text;
using SnowTown.Data;
using SnowTown.Foundation.Logging;
using SnowTown.Kernel.Configuration;

namespace SnowTown.Backstage.Online;

/// <summary>
/// Sends the log, line by line, to a program that shows it on this computer, and passes it on to whoever wrote it before. The
/// lines travel in the clear, so they go nowhere else.
/// </summary>
public sealed class ServerLoggerProvider : SceneComponent, CoreLogger.ILoggerProvider
{
    public const string IP_KEY = "ServerLoggerProvider_IP_KEY";
    public const string PORT_KEY = "ServerLoggerProvider_PORT_KEY";

    const string Module = nameof(ServerLoggerProvider);

    public ServerAddress defaultServer = new() { ip = "127.0.0.1", port = 28777 };
    /// <summary>
    /// When off, lines go to the socket alone, and are lost while there is no connection.
    /// </summary>
    public bool passthrough = true;
    public int sendTimeout = 1000;   // milliseconds

    /// <summary>
    /// Set in OnWake; the severity properties below read it, so they can't be used earlier.
    /// </summary>
    CoreLogger.ILoggerProvider _oldProvider = null!;
    Socket? _socket;

    public Action<string, string> LogTrace => Line("trace", _oldProvider.LogTrace);
    public Action<string, string> LogInfo => Line("info", _oldProvider.LogInfo);
    public Action<string, string> LogDebug => Line("debug", _oldProvider.LogDebug);
    public Action<string, string> LogNotice => Line("notice", _oldProvider.LogNotice);
    public Action<string, string> LogWarning => Line("warning", _oldProvider.LogWarning);
    public Action<string, string> LogError => Line("error", _oldProvider.LogError);
    public Action<string, string> LogCritical => Line("critical", _oldProvider.LogCritical);

    /// <summary>
    /// Both parts are needed: an empty ip or a port of 0 counts as nothing saved.
    /// </summary>
    public static bool HasSavedServerAddress() =>
        NVPlayerPrefs.GetValue(IP_KEY, "") != "" && NVPlayerPrefs.GetValue(PORT_KEY, 0) != 0;

    public static void SetServerAddress(string ip, int port)
    {
        NVPlayerPrefs.SetValue(IP_KEY, ip);
        NVPlayerPrefs.SetValue(PORT_KEY, port);
    }

    /// <summary>
    /// A saved address goes before the configuration, and defaultServer serves only when there is
    /// neither.
    /// </summary>
    public ServerAddress GetServerAddress()
    {
        if (HasSavedServerAddress())
            return new() { ip = NVPlayerPrefs.GetValue(IP_KEY, ""), port = NVPlayerPrefs.GetValue(PORT_KEY, 0) };
        var settings = FrameworkFiles.GetConfiguration("serverLogger");
        return settings.IsNull ? defaultServer : new() { ip = settings["ip"], port = settings["port"] };
    }

    public bool IsConnected() => _socket is { Connected: true };

    protected override void OnWake()
    {
        Object.Persistent = true;
        // Must be read before the next line replaces it, or each line would be passed back to this
        // provider without end.
        _oldProvider = CoreLogger.Provider;
        CoreLogger.Provider = this;
        App.Quitting += Disconnect;
        Connect();
    }

    protected override void OnDestroyed()
    {
        App.Quitting -= Disconnect;
        Disconnect();
    }

    void Connect()
    {
        Disconnect();
        CoreLogger.LogDebug(Module, "creating socket...");
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { SendTimeout = sendTimeout };
        CoreLogger.LogInfo(Module, "socket created");
        try
        {
            var server = GetRemoteEndPoint();
            CoreLogger.LogInfo(Module, $"server is in {server}");
            socket.Connect(server);
            // Kept only once connected, so the lines logged above reach the old provider but not
            // the socket.
            _socket = socket;
            foreach (var module in CoreLogger.Modules)
                Send($"+node|{module}|NorvaleLog\r\n");
            LogDebug(Module, "provider set");
        }
        catch (Exception failure) when (failure is SocketException or FormatException or ArgumentException or IOException)
        {
            // Clears _socket before the warning is logged, so that the warning isn't sent through
            // a closed socket. A socket that failed to connect was never stored there and needs
            // its own Dispose.
            Disconnect();
            socket.Dispose();
            CoreLogger.LogWarning(Module, $"failed to connect to socket: {failure.Message}");
        }
    }

    IPEndPoint GetRemoteEndPoint()
    {
        var address = GetServerAddress();
        var ip = IPAddress.Parse(address.ip ?? "");
        // Only loopback addresses pass; the exception ends in Connect's catch as a warning.
        return IPAddress.IsLoopback(ip) ? new(ip, address.port) : throw new IOException($"{address} is another computer");
    }

    Action<string, string> Line(string severity, Action<string, string> old) => (module, message) =>
    {
        TrySend($"+log|NorvaleLog|{module}|{severity}|{Clock.Now.ToString(CultureInfo.InvariantCulture)}:{message}\r\n");
        if (passthrough)
            old(module, message);
    };

    void TrySend(string line)
    {
        try
        {
            Send(line);
        }
        catch (SocketException failure)
        {
            Log.Info($"{Module}: socket.Send fail {(passthrough ? 1 : 2)} {failure.Message}");
        }
    }

    /// <summary>
    /// Characters outside ASCII arrive as question marks.
    /// </summary>
    void Send(string line) => _socket?.Send(Encoding.ASCII.GetBytes(line));

    /// <summary>
    /// Can be called again at any time; Connect does so first to drop an earlier socket.
    /// </summary>
    void Disconnect()
    {
        _socket?.Dispose();
        _socket = null;
    }
}

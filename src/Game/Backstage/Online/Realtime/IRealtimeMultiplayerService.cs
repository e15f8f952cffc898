using SnowTown.Kernel.Services;

namespace SnowTown.Backstage.Online.Realtime;

/// <summary>Matches in which all play at once.</summary>
public interface IRealtimeMultiplayerService : IService
{
    void Init();
    void ShowMatchmakerWithMinMaxPlayers(int minPlayers, int maxPlayers);
    void StartQuickMatch(int minPlayers, int maxPlayers);
    string SendRawMessageToAllPeers(byte[] bytes, bool reliably);
    void DisconnectFromMatch();

    /// <summary>Whether this copy of the game decides what counts.</summary>
    bool IsMaster();
}

/// <summary>Nobody else is there.</summary>
public sealed class NullRealtimeService : MonoService, IRealtimeMultiplayerService
{
    public void Init()
    {
    }

    public void ShowMatchmakerWithMinMaxPlayers(int minPlayers, int maxPlayers)
    {
    }

    public void StartQuickMatch(int minPlayers, int maxPlayers)
    {
    }

    public string SendRawMessageToAllPeers(byte[] bytes, bool reliably) => "";

    public void DisconnectFromMatch()
    {
    }

    public bool IsMaster() => true;
}

/// <summary>Matches in which players take turns: there are none yet.</summary>
public sealed class TurnedBasedMatchManager;

/*
 * Carries news of the player's connection to listeners as typed signals: why it ended, which
 * social player may be switched to or start a new game, and what the server answered.
 */
namespace SnowTown.Backstage.Online;

public enum SocialNetwork
{
    NoNetwork,
    Facebook,
    GameCenter,
    PlayServices,
}

public enum FlowDisconnectReason
{
    /// <summary>
    /// As the first member it is 0, so a reason that nobody set reads as Undefined.
    /// </summary>
    Undefined,
    NoInternet,
    CantReachServer,
    ServerInternalError,
    ExpiredToken,
    SwitchUser,
    ClientUpdateStarted,
}

/// <summary>A player that a social network knows.</summary>
public sealed class NewSocialPlayerData
{
    public string? id;
    public string? name;
    public int level;
    public SocialNetwork socialType;
}

public sealed class ConnectionDisconnectedSignal : Signal<FlowDisconnectReason>;
public sealed class ConnectionAllowUserToSwitchUserSignal : Signal<NewSocialPlayerData>;
public sealed class ConnectionAllowUserToStartNewGameSignal : Signal<NewSocialPlayerData>;
public sealed class ServerResponseSignal : Signal<string>;

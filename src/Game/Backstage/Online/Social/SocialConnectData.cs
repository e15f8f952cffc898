namespace SnowTown.Backstage.Online.Social;

/// <summary>One attempt to join the player with somebody whom a social network knows.</summary>
public sealed class SocialConnectData
{
    public SocialNetwork network;
    public string email = "";
    public string photoUrl = "";
    public string userName = "";
    public string userId = "";

    /// <summary>The network's proof that it is she. Never logged.</summary>
    public string? userToken;
    public bool firstTimeConnect;
    public bool initiatedByUser;
}

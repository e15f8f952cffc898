/*
 * Holds the player's ids, names and picture as one saved state, and the model through which other
 * code reads and changes it. Setters go through Change, which alters the data and then saves it.
 * After a sync the model announces the picture, if there is one. The flag for a pending login is
 * kept apart from that state, in the preferences.
 */
using SnowTown.Backstage.Assets;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Backstage.Online.Social;

/// <summary>Who the player is to the game's server and to social networks.</summary>
public sealed class SocialStateData : IStateData
{
    public string playerId = "";
    public string playerName = "";
    public string facebookId = "";
    public string facebookName = "";
    public string gameCenterId = "";
    public string googlePlayId = "";
    public string email = "";
    public AssetData profileImage = new("", AssetType.String, "");
    public List<GenericPropertyData> properties = [];

    public string GetStateName() => "socialState";

    /// <summary>
    /// Leaves out the e-mail address and the picture.
    /// </summary>
    public string ToLogString() => $"SocialStateData: PlayerId:{playerId}, PlayerName:{playerName}, FacebookId:{facebookId}, "
        + $"FacebookName:{facebookName}, GameCenterId:{gameCenterId}, GooglePlayId:{googlePlayId}, Properties:{properties.ArrayString()}";

    /// <summary>
    /// The text must equal the member's name as it is written back. TryParse ignores blanks around
    /// it, so " Facebook" is parsed but fails the comparison and gives NoNetwork, as does text that
    /// can't be parsed.
    /// </summary>
    public static SocialNetwork GetNetworkFromString(string text) =>
        Enum.TryParse<SocialNetwork>(text, out var network) && network.ToString() == text ? network : SocialNetwork.NoNetwork;

    /// <summary>
    /// An empty answer means that no user of this network is known, or that the network has no id
    /// here. SocialSync takes it as the sign of a first connection.
    /// </summary>
    public string GetNetworkUserId(SocialNetwork network) => network switch
    {
        SocialNetwork.Facebook => facebookId,
        SocialNetwork.GameCenter => gameCenterId,
        SocialNetwork.PlayServices => googlePlayId,
        _ => "",
    };
}

public sealed class SocialImageReadySignal : Signal<string>;   // where the player's picture lies

/// <summary>Every setter saves; its answer is whether that worked.</summary>
public sealed class SocialStateModel : StateModel<SocialStateData>
{
    const string WaitingKey = "WaitingForSocialLogin";

    [Inject] public SocialImageReadySignal socialImageReadySignal { get; set; } = null!;

    /// <summary>Stays on this computer.</summary>
    public bool WaitingForSocialLogin
    {
        get => NVPlayerPrefs.GetValue(WaitingKey, false);
        set => NVPlayerPrefs.SetValue(WaitingKey, value);
    }

    public string GetPlayerId() => _data.playerId;
    public string GetPlayerName() => _data.playerName;
    public string GetFacebookId() => _data.facebookId;
    public string GetFacebookName() => _data.facebookName;
    public string GetGameCenterId() => _data.gameCenterId;
    public string GetGooglePlayId() => _data.googlePlayId;
    public string GetEmail() => _data.email;
    public string GetNetworkUserId(SocialNetwork network) => _data.GetNetworkUserId(network);

    public bool SetPlayerId(string id) => Change(() => _data.playerId = id);
    public bool SetPlayerName(string name) => Change(() => _data.playerName = name);
    public bool SetFacebookId(string id) => Change(() => _data.facebookId = id);
    public bool SetFacebookName(string name) => Change(() => _data.facebookName = name);
    public bool SetGameCenterId(string id) => Change(() => _data.gameCenterId = id);
    public bool SetGooglePlayId(string id) => Change(() => _data.googlePlayId = id);
    public bool SetEmail(string email) => Change(() => _data.email = email);

    /// <summary>
    /// A network without a field of its own changes and saves nothing, and the answer is false.
    /// </summary>
    public bool SetNetworkUserId(SocialNetwork network, string userId) => network switch
    {
        SocialNetwork.Facebook => SetFacebookId(userId),
        SocialNetwork.GameCenter => SetGameCenterId(userId),
        SocialNetwork.PlayServices => SetGooglePlayId(userId),
        _ => false,
    };

    public bool HasProfileImage() => !string.IsNullOrEmpty(_data.profileImage.value);
    /// <summary>
    /// Hands out a clone, so that a caller who alters it doesn't alter the state without saving.
    /// </summary>
    public AssetData GetProfileImage() => (AssetData)_data.profileImage.Clone();

    public bool SetProfileImage(AssetData img)
    {
        // Only the type is checked, not the value; a refused picture leaves the old one in place.
        if (img.assetType == AssetType.Image)
            return Change(() => _data.profileImage = img);
        Log.Error("ProfileImage needs to be of type Image.");
        return false;
    }

    protected override void PerformAfterSync()
    {
        // The picture may have come with the sync, so whoever shows it is told only now, and not
        // at all when its value is empty.
        if (HasProfileImage())
            socialImageReadySignal.Dispatch(_data.profileImage.value);
    }

    bool Change(Action change)
    {
        // The change is made in memory before Save runs and isn't taken back here if Save answers
        // false.
        change();
        return Save();
    }
}

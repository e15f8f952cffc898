using System.Globalization;
using System.Security.Cryptography;
using SnowTown.Data;

namespace SnowTown.Backstage.Online;

/// <summary>Who the player is to the game's server; "0" until it has given her a number.</summary>
public sealed class PlayerInfoService
{
    const string Key = "playerId";
    const string SecretKey = "playerSecret";

    public string PlayerId => NVPlayerPrefs.GetValue(Key, "0");

    public long NumericalPlayerId => long.TryParse(PlayerId, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>Proves to the server that this computer may play as her. Made up once; only the login sends it.</summary>
    public static string Secret
    {
        get
        {
            const int letters = 64;
            if (!NVPlayerPrefs.HasKey(SecretKey))
                NVPlayerPrefs.SetValue(SecretKey, RandomNumberGenerator.GetHexString(letters, lowercase: true));
            return NVPlayerPrefs.GetValue(SecretKey, "");
        }
    }
}

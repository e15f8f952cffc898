using System.Globalization;
using SnowTown.Data;

namespace SnowTown.Online;

/// <summary>Who the player is to the game's server; "0" until it has given her a number.</summary>
public sealed class PlayerInfoService
{
    const string Key = "playerId";

    public string PlayerId => NVPlayerPrefs.GetValue(Key, "0");

    public long NumericalPlayerId => long.Parse(PlayerId, CultureInfo.InvariantCulture);
}

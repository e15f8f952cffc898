namespace SnowTown.FreeSki.Runner;

/// <summary>Coins in a row climb the scale; a long row becomes a tune.</summary>
sealed class CoinTune
{
    const float RowGap = 0.5f;   // seconds between two coins of a row

    static readonly string[] CoinSounds =
    [
        "sound_effect/PowerupCoin", "sound_effect/PowerupCoin_2", "sound_effect/PowerupCoin_3", "sound_effect/PowerupCoin_4",
        "sound_effect/PowerupCoin_5", "sound_effect/PowerupCoin_6", "sound_effect/PowerupCoin_7", "sound_effect/PowerupCoin_8",
    ];

    /// <summary>What a row goes on with once it has climbed all tones.</summary>
    static readonly int[] Melody = [5, 6, 4, 5, 3, 4, 2, 3, 4, 3, 5, 4, 6, 5, 7, 6];

    int _coinsInRow;
    float _rowEnds;

    public string Next()
    {
        _coinsInRow = Clock.Now < _rowEnds ? _coinsInRow + 1 : 0;
        _rowEnds = Clock.Now + RowGap;
        return CoinSounds[ToneOf(_coinsInRow)];
    }

    static int ToneOf(int coin) => coin < CoinSounds.Length ? coin : Melody[(coin - CoinSounds.Length) % Melody.Length];
}

namespace SnowTown.FreeSki;

// What a run is worth.
public sealed partial class FreeSkiingGameData
{
    public const int _coinRotio = 20;   // points a coin

    // Style: a share of the points, a little luck, and more for whoever has prepared.
    const float _minRandom = 0.05f, _maxRanom = 0.1f;
    const float _changeequipbonus = 0.1f, _changeclothbonus = 0.05f, _rvbonus = 0.15f;

    /// <summary>Drawn anew with each call.</summary>
    public float GetStyleFactor() =>
        Chance.Shared.Next(_minRandom, _maxRanom)
        + (_haveChangeCloth ? _changeclothbonus : 0)
        + (_haveChangeEquip ? _changeequipbonus : 0)
        + (_haveshowrv ? _rvbonus : 0);

    /// <summary>Metres and coins, without what style adds.</summary>
    public int Points => (int)MoveDistance + GetCoinNum * _coinRotio;

    /// <summary>Her best score before this run.</summary>
    public int BestBefore { get; set; }

    /// <summary>The whole score of the run.</summary>
    public int GetGLDScoreNum(out int styleScore)
    {
        styleScore = (int)(GetStyleFactor() * Points);
        return Points + styleScore;
    }
}

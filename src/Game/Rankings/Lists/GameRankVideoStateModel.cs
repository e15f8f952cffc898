using SnowTown.Data;

namespace SnowTown.Rankings.Lists;

/// <summary>Holds the list of a hundred, as one text.</summary>
public sealed class GameRankVideoData : FreeValuesData, IStateData
{
    public string GetStateName() => "GameRankVideoState";
    public string ToLogString() => GetStateName();
    public override string ToString() => GetStateName();
}

public sealed class GameRankVideoStateModel : FreeValuesModel<GameRankVideoData>;

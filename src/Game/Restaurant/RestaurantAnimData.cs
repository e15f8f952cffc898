using SnowTown.Characters.Motion;

namespace SnowTown.Restaurant;

/// <summary>She waits for her food, never twice in the same way.</summary>
public sealed class RestaurantAnimData : ISceneAnimationData
{
    readonly List<QWAnimationData> m_basicData =
        [RestaurantGameData.Standby1, RestaurantGameData.Standby2, RestaurantGameData.smile];
    int oldIndex = -1;

    public QWAnimationData GetNextAnimData() => m_basicData[oldIndex = Chance.Shared.Another(m_basicData.Count, oldIndex)];
}

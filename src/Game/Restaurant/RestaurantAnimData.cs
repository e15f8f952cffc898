using SnowTown.Characters.Motion;

namespace SnowTown.Restaurant;

/// <summary>She waits for her food, never twice in the same way.</summary>
public sealed class RestaurantAnimData : ISceneAnimationData
{
    readonly List<QWAnimationData> m_basicData = [RestaurantGameData.Standby1, RestaurantGameData.Standby2, RestaurantGameData.smile];
    int oldIndex = -1;

    public QWAnimationData GetNextAnimData()
    {
        int index;
        do
            index = Chance.Shared.Next(0, m_basicData.Count);
        while (index == oldIndex);
        return m_basicData[oldIndex = index];
    }
}

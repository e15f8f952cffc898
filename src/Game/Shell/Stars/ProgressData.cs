using SnowTown.Kit;

namespace SnowTown.Shell.Stars;

/// <summary>The stars that the town hasn't shown yet. Not saved.</summary>
public sealed class ProgressData
{
    readonly List<LumoSceneID> mStarSceneIDs = [];

    /// <summary>How many stars the town showed last; -1 until then.</summary>
    public int originStar { get; set; } = -1;

    /// <summary>A copy.</summary>
    public List<LumoSceneID> SceneFinishStar => [.. mStarSceneIDs];

    public void AddSceneFinishStar(LumoSceneID scene)
    {
        if (!mStarSceneIDs.Contains(scene))
            mStarSceneIDs.Add(scene);
    }

    public void CleanSceneFinishStar() => mStarSceneIDs.Clear();
}

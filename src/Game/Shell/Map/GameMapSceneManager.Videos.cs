using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Records;

namespace SnowTown.Shell.Map;

// Her kept jumps. She watches one in a scene of its own, and then finds the map as she left it.
public sealed partial class GameMapSceneManager
{
    /// <summary>Of the object, too: the list flies out of it.</summary>
    public const string VideoButton = "videobutton";

    const string VideoPopup = "jump_video/jump_video_popup", RankPopup = "Popup/RankPopup";

    /// <summary>In <see cref="GameGlobalData.CurRankType"/>, when she left the leaderboard to watch a jump.</summary>
    public const string RankReturnKey = "videoClicic";

    bool changePos;   // the map stands where she left it

    [Inject] public LumoSceneInitFinishSignal m_SceneInitFinishSignal { get; set; } = null!;

    /// <summary>One of the lists leads to a jump. Afterwards it is open again, and where it was.</summary>
    /// <param name="list">Its key.</param>
    /// <param name="scrolled">Where its rows are.</param>
    public static void LeaveForVideo(string list, Vector3 scrolled)
    {
        var data = LumoRoot.GetInstance<GameGlobalData>()!;
        (data.CurRankType, data.RnakCurItemPos) = (list, scrolled);
        data.CurMapPos = SceneObject.FindFirst<GameMapSceneManager>()?.Map.Position ?? Vector3.Zero;
        LumoMainController.EnterScene(LumoSceneID.JumpVideo);
    }

    /// <summary>
    /// The list that she left says so in its note, and clears it when it is as it was. Until then the loading panel stays.
    /// </summary>
    void ComeBackFromVideo()
    {
        if (!(changePos = gameGlobalData.CurRankType != ""))
            return;
        m_SceneInitFinishSignal.Dispatch(false);
        Map.Position = gameGlobalData.CurMapPos;
        Run(OpenListAgain());
    }

    IEnumerator OpenListAgain()
    {
        yield return Wait.EndOfFrame;
        LumoMainController.ShowPopup(gameGlobalData.CurRankType == RankReturnKey ? RankPopup : VideoPopup);
    }
}

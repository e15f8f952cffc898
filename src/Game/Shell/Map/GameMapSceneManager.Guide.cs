using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Publishing.Analytics;
using SnowTown.Records;

namespace SnowTown.Shell.Map;

// On her first evening the town shows her one house after the other.
public sealed partial class GameMapSceneManager
{
    const float GuidePan = 0.8f, GuideWait = 1, RingRadius = 165;
    const int AboveTheMap = 20;

    /// <summary>The house in the ring of light: whatever else of the town she touches there means this one.</summary>
    MapHouseButton? _called;

    bool IsGuided => !gameGlobalData.isSkipStory && recordStateModel.FlowStep is > FirstStep.New and < FirstStep.Over
        && !ftueContorl.IsAwaitedAtTheList && LumoMainController.CanEnter(FirstWay);

    /// <summary>The list has told her first story, and closes: on to her first house.</summary>
    public void OnDialogClose()
    {
        LumoFlurry.LogEvent("FirstTimeFlow_12a_ranking_closed");
        if (ButtonOf(FirstWay) is { } house)
            Run(LeadTo(house));
    }

    /// <summary>Where the map has to stand.</summary>
    static float InTheMiddle(MapHouseButton house) => MapSheet.Keep(new(-house.Transform.LocalPosition.X, 0), 1).X;

    /// <summary>Returns where the map will stand.</summary>
    float GoTo(MapHouseButton house)
    {
        var x = InTheMiddle(house);
        Tween.Move(m_MapBuildingParent, new(x, 0, 0), GuidePan).With(Ease.OutQuad);
        return x;
    }

    /// <summary>Only this house answers, as long as it takes.</summary>
    IEnumerator LeadTo(MapHouseButton house)
    {
        foreach (var other in buttons)
            other.HasBubble = other.IsLocked;
        var ring = new Vector2(GoTo(house) + house.Transform.LocalPosition.X, house.Transform.LocalPosition.Y)
            + Array.Find(MapHouse.All, known => known.Scene == house.m_SceneID).Touch.Center;
        yield return Wait.Seconds(GuideWait);
        var sheet = Ui.Sheet("Guide", order: AboveTheMap);
        var light = Ui.Spotlight(sheet);
        light.Show(ring.X, ring.Y, RingRadius);
        light.Veil.Object.Add<OverHere>(spark => spark.Goal = ring);
        sheet.Add<WindowLights>().Shine(ring.X, ring.Y);
        Invite(house.m_SceneID);
        var isToJump = house.m_SceneID == LumoSceneID.Jump;
        LumoFlurry.LogEvent(isToJump ? "FirstTimeFlow_18_Jump_Invitation" : "FirstTimeFlow_14_DU_Invitation");
        (_called, isCanClickBtn) = (house, true);
        yield return Wait.Until(() => !isCanClickBtn);
        light.Open();
        DoorLight.Flood(sheet, house.Transform, EnterAfter);
        GameGlobalData.m_SpecialSceneEntryFrom = SceneEntryFrom.Fron_Invite_Click;
        LumoFlurry.LogEvent(isToJump ? "FirstTimeFlow_19_Jump_Enter" : "FirstTimeFlow_15_DU_Enter");
    }
}

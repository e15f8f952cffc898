using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Publishing.Analytics;
using SnowTown.Records;

namespace SnowTown.Shell.Map;

// From a tap on a house to the scene inside.
public sealed partial class GameMapSceneManager
{
    const string StarStateKey = "starState", ListKey = "rankPopup";
    const float Zoom = 1.5f, ZoomSeconds = 0.8f, EnterAfter = 1;

    static readonly Vector2 HandAt = new(10, -6);   // all of it on the house: she will tap the hand

    /// <summary>Where stars are won, and where not. In this order she gets to know them.</summary>
    static readonly LumoSceneID[] StarHouses =
    [
        LumoSceneID.DressUp, LumoSceneID.Restaurant, LumoSceneID.MakeUp, LumoSceneID.HairSalon, LumoSceneID.Clinic,
        LumoSceneID.Spa, LumoSceneID.SkiEquipment, LumoSceneID.Jump,
    ], OtherHouses = [LumoSceneID.CoverShoot, LumoSceneID.Party];

    SceneObject? _hand;
    Tween _pan;   // to a house beyond the edge; a finger that moves the map ends it

    /// <summary>A hand knocks at the door.</summary>
    void Invite(LumoSceneID scene)
    {
        if (ButtonOf(scene) is not { bubbleImage: not null } button)
            return;
        _hand.OrNone()?.Destroy();
        _hand = Ui.Hand(button.Object).Press(HandAt.X, HandAt.Y).Object;
        BringIntoSight(button.Object);
    }

    protected override void BringIntoSight(SceneObject goal)
    {
        if (isCanClickBtn && goal.Get<MapHouseButton>() is { IsInSight: false } house)
            _pan = Tween.MoveAxis(m_MapBuildingParent, Axis.X, InTheMiddle(house), GuidePan).With(Ease.OutQuad);
    }

    /// <summary>Where a new player is led: she skis, dresses up, and dares the ski jump.</summary>
    LumoSceneID FirstWay => recordStateModel.FlowStep switch
    {
        < FirstStep.HasSkied => LumoSceneID.FreeStyleSkiing,
        < FirstStep.Dressed => LumoSceneID.DressUp,
        _ => LumoSceneID.Jump,
    };

    /// <summary>
    /// Where she was invited; down the slope when it is open; until then to where she hasn't been for the longest time.
    /// </summary>
    LumoSceneID NextHouse =>
        recordStateModel.FlowStep == FirstStep.Invited ? LumoSceneID.Restaurant
        : gameGlobalData.IsSceneLock(LumoSceneID.FreeStyleSkiing) ? LongestAgo([.. StarHouses, .. OtherHouses])
        : LumoSceneID.FreeStyleSkiing;

    LumoSceneID LongestAgo(LumoSceneID[] houses) => houses.Where(LumoMainController.CanEnter).MinBy(recordStateModel.LastVisit);

    /// <summary>Nothing leads on while stars still fly: perhaps they open the slope.</summary>
    protected override SceneObject? WayOn => IsCountingStars ? null : ButtonOf(IsGuided ? FirstWay : NextHouse)?.Object;

    /// <summary>She has asked for the slope: the stars for it are won here.</summary>
    protected override void OnPopupClose(string key)
    {
        base.OnPopupClose(key);
        if (key == StarStateKey)
            Invite(StarHouses.Contains(NextHouse) ? NextHouse : LongestAgo(StarHouses));
        else if (key == ListKey && !IsCanDrag && recordStateModel.FlowStep >= FirstStep.Over)
            Release();
    }

    /// <summary>Also through closed doors: whoever leads her there knows why.</summary>
    public void OnGuideButtonClick(LumoSceneID scene)
    {
        if (ButtonOf(scene) is { } button)
            Run(SwitchSceneAnim(button));
    }

    MapHouseButton? ButtonOf(LumoSceneID scene) => Array.Find(buttons, button => button.m_SceneID == scene);

    void OnMapButtonClick(MapHouseButton button)
    {
        if (!isCanClickBtn || button.m_SceneID == LumoSceneID.None)
            return;
        button = _called ?? button;
        if (!LumoMainController.CanEnter(button.m_SceneID))
            button.SayComingSoon();
        else if (gameGlobalData.IsSceneLock(button.m_SceneID))
            LumoMainController.ShowPopup("Popup/StarStatePopup");
        else
            Run(SwitchSceneAnim(button));
    }

    IEnumerator SwitchSceneAnim(MapHouseButton button)
    {
        var house = button.Transform.LocalPosition;
        var place = MapSheet.Keep(new Vector2(house.X, house.Y) * -Zoom, Zoom);
        var before = Map.LocalPosition;
        _hand.OrNone()?.Destroy();
        IsCanDrag = isCanClickBtn = m_ScrollRect.Enabled = Interface.Enabled = false;
        try
        {
            Tween.Scale(m_MapBuildingParent, new(Zoom), ZoomSeconds);
            Tween.Move(m_MapBuildingParent, new(place, 0), ZoomSeconds);
            yield return Wait.Seconds(EnterAfter);
        }
        finally
        {
            Interface.Enabled = true;
        }
        Enter(button.m_SceneID);
        if (LumoMainController.sceneSwitchControl == null)
            yield return ComeBack(before);
    }

    void Enter(LumoSceneID scene)
    {
        if (scene == LumoSceneID.DressUp && recordStateModel.FlowStep == FirstStep.HasSkied)
        {
            recordStateModel.FlowStep = FirstStep.ChoosesClothes;
            LumoFlurry.LogEvent("FirstTimeFlow_13_story_completed");
        }
        LumoMainController.EnterScene(scene);
    }

    /// <summary>She couldn't go in: the map is as it was.</summary>
    IEnumerator ComeBack(Vector3 place)
    {
        Tween.Scale(m_MapBuildingParent, Vector3.One, ZoomSeconds);
        Tween.Move(m_MapBuildingParent, place, ZoomSeconds);
        yield return Wait.Seconds(ZoomSeconds);
        Release();
    }

    protected override bool OnBackButtonPress() => !Interface.Enabled || base.OnBackButtonPress();
}

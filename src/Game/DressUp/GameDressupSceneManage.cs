using SnowTown.Characters.Motion;
using SnowTown.Characters.Wardrobe;
using SnowTown.Kit;
using SnowTown.Look.Parts;
using SnowTown.Presentation.Modals;
using SnowTown.Publishing.Analytics;
using SnowTown.Shell;
using SnowTown.Shell.FirstTime;
using SnowTown.Shell.Stars;

namespace SnowTown.DressUp;

/// <summary>She stands before her mirror and tries on what the player likes. Whatever is new earns coins.</summary>
public sealed class GameDressupSceneManage : GameGenericSceneBase
{
    const float HintAfter = 2;
    const float GestureEvery = 8;
    const int Coins = 3, Points = 35, PointsLater = 25;
    const int Dressed = 3;   // step of the first-time flow

    static readonly string[] DefaultClothes = ["top_001_001", "bottom_001_001", "shoes_001_001"];

    readonly HashSet<string> userItemList = [];
    string m_CurCategory = "";
    bool animationDelay, curtimeSceneComplete;

    [Inject] public LumoDressupData dressupData { get; set; } = null!;
    [Inject] public LumoDressupCategoryBtnClickSignal categoryBtnClickSignal { get; set; } = null!;
    [Inject] public GameDressupCategoryBtnLoadFinishSignal loadFinishSignal { get; set; } = null!;
    [Inject] public LumoDressupItemBtnClickSignal itemBtnClickSignal { get; set; } = null!;
    [Inject] public GenerateStarSingal generateStarSingal { get; set; } = null!;
    [Inject] public FTUEControl FtueControl { get; set; } = null!;

    /// <summary>Where she stands, and which way she looks.</summary>
    public Transform GirlsPlace { get; set; } = null!;

    /// <summary>Shows a new player what to do.</summary>
    public SceneObject HandTips { get; set; } = null!;

    /// <summary>What everybody has earns nothing.</summary>
    public bool defaultDress { get; set; }

    protected override void AddListeners()
    {
        base.AddListeners();
        categoryBtnClickSignal.Add(OnCategoryBtnClick);
        loadFinishSignal.Add(OnListShown);
        itemBtnClickSignal.Add(OnItemBtnClick);
    }

    protected override void RemoveListeners()
    {
        loadFinishSignal.Remove(OnListShown);
        categoryBtnClickSignal.Remove(OnCategoryBtnClick);
        itemBtnClickSignal.Remove(OnItemBtnClick);
        base.RemoveListeners();
    }

    void OnListShown(LumoDressupCategoryData data)
    {
        if (!gameGlobalData.FirstTimeFlowFinished && HandTips.Exists())
            Run(LumoWait.WaitForTime(HintAfter, FirstTimeShowHandTips));
    }

    /// <summary>On something that she doesn't wear yet.</summary>
    void FirstTimeShowHandTips()
    {
        if (!HandTips.Exists() || Object.Get<LumoDressupUIControl>()!.SomethingNew is not { } item)
            return;
        var place = HandTips.Transform.Parent!.ToLocal(item.Transform.Position);
        HandTips.Get<Hand>()!.Press(place.X, place.Y);
        HandTips.ActiveSelf = true;
    }

    protected override void initCharacter()
    {
        base.initCharacter();
        CurRole.Object.ActiveSelf = true;
        Object.Get<LumoDressupUIControl>()!.Init(dressupData.GetSceneID(m_SceneID)!);
        CurRole.Animation.SetAnimationData(new DressupAnimationData(dressupData));
        CurRole.Animation.SetAnimatorController("dressup_animator");
        CurRole.Animation.SetAutoSwithEnable(true);
        CurRole.Animation.Play(dressupData.CA_Dressup_Standby);
        (CurRole.Transform.Position, CurRole.Transform.Rotation) = (GirlsPlace.Position, GirlsPlace.Rotation);
    }

    protected override void OnLoadingFinished()
    {
        base.OnLoadingFinished();
        if (Array.Find(DefaultClothes, CurRole.Dress.ItemIsDressed) is { } worn)
            userItemList.Add(worn);
    }

    void OnCategoryBtnClick(LumoDressupCategoryButton button)
    {
        m_CurCategory = button.m_DressupCategoryData.CategoryID;
        if (HandTips.Exists())
            HandTips.ActiveSelf = false;
    }

    void OnItemBtnClick(LumoDressupItemButton button)
    {
        HandTips.Destroy();
        var item = button.m_DressItemData;
        if (!animationDelay)
        {
            PlayCharacterAnimation(dressupData.GetCategoryData(item.LinkedDressItemHolder?.Category?.id)?.m_Animation);
            Run(DelayTimer());
        }
        StarScore(item);
    }

    void PlayCharacterAnimation(QWAnimationData? data)
    {
        if (CurRole.Animation.CurrAnimData != data)
            CurRole.Animation.Play(data);
    }

    /// <summary>She doesn't comment on every single piece.</summary>
    IEnumerator DelayTimer()
    {
        animationDelay = true;
        yield return Wait.Seconds(GestureEvery);
        animationDelay = false;
    }

    void StarScore(LumoRoleDressItemHolder item)
    {
        if (defaultDress && Array.Exists(DefaultClothes, item.id.Contains) || !userItemList.Add(item.id))
            return;
        var isEasy = recordStateModel.DressupComplete && m_CurCategory is "top" or "hat" or "accessories";
        generateStarSingal.Dispatch(Coins, isEasy ? PointsLater : Points);
    }

    protected override void SceneComplete()
    {
        recordStateModel.DressupComplete = true;
        if (!gameGlobalData.FirstTimeFlowFinished)
            LumoFlurry.LogEvent("FirstTimeFlow_17_DU_Done");
        if (FtueControl.NeedShowDialog)
            FtueControl.ProcessCheckStory(null, Complete);
        else
            Complete();
    }

    void Complete()
    {
        base.SceneComplete();
        curtimeSceneComplete = true;
    }

    protected override void OnPopupClose(string key)
    {
        if (key == "Rateus")
            LumoMainController.EnterScene(LumoSceneID.Map);
        else
            base.OnPopupClose(key);
    }

    protected override void OnFrame()
    {
        if (App.IsDeveloper && Keys.Pressed(Key.S))
            LumoMainController.ShowPopup("Panel_RateUSPop", IModalMaskType.NonMasked);
    }

    protected override void PlayEnd()
    {
        base.PlayEnd();
        ResetRoleTransform(CurRole);
    }

    protected override void OnUnRegister()
    {
        base.OnUnRegister();
        if (curtimeSceneComplete && !gameGlobalData.FirstTimeFlowFinished)
            recordStateModel.FlowStep = Dressed;
    }
}

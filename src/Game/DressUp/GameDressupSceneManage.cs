/*
 * Runs a visit to the mirror. Setting up the character also fills the list of kinds; after that,
 * signals drive everything: a shown list may start the hint for a new player, a chosen kind is
 * remembered, and a clicked item brings a gesture, an achievement check and perhaps a payment. The
 * hint hand is shared by these handlers and is gone after the first item click.
 */
using SnowTown.Kit;
using SnowTown.Look.Parts;
using SnowTown.Presentation.Modals;
using SnowTown.Publishing.Analytics;
using SnowTown.Records;
using SnowTown.Stories.FirstTime;
using SnowTown.Styling;

namespace SnowTown.DressUp;

/// <summary>She stands before her mirror and tries on what the player likes. A new player is shown how.</summary>
public sealed class GameDressupSceneManage : StylingSceneManager
{
    const float HintAfter = 2;

    /// <summary>
    /// Compared as whole ids when loading ends, but as parts of an id when an item is clicked.
    /// </summary>
    static readonly string[] DefaultClothes = ["top_001_001", "bottom_001_001", "shoes_001_001"];

    string m_CurCategory = "";

    [Inject] public LumoDressupData dressupData { get; set; } = null!;
    [Inject] public LumoDressupCategoryBtnClickSignal categoryBtnClickSignal { get; set; } = null!;
    [Inject] public GameDressupCategoryBtnLoadFinishSignal loadFinishSignal { get; set; } = null!;
    [Inject] public LumoDressupItemBtnClickSignal itemBtnClickSignal { get; set; } = null!;
    [Inject] public FTUEControl FtueControl { get; set; } = null!;

    /// <summary>Shows a new player what to do.</summary>
    public SceneObject HandTips { get; set; } = null!;

    /// <summary>What everybody has earns nothing.</summary>
    public bool defaultDress { get; set; }

    LumoDressupUIControl List => Object.Get<LumoDressupUIControl>()!;

    /// <summary>
    /// The way on from the base goes first; warm clothes are only looked for when it has none.
    /// </summary>
    protected override SceneObject? WayOn => base.WayOn ?? WarmClothes;

    /// <summary>
    /// Something warm that she wears counts as done only if userItemList holds it; otherwise the
    /// way still leads to an item of this kind.
    /// </summary>
    SceneObject? WarmClothes => List.WayToWarmClothes(userItemList.Contains);

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(categoryBtnClickSignal, OnCategoryBtnClick);
        Listen(loadFinishSignal, OnListShown);
        Listen(itemBtnClickSignal, OnItemBtnClick);
    }

    void OnListShown(LumoDressupCategoryData data)
    {
        if (!gameGlobalData.FirstTimeFlowFinished && HandTips.Exists())
            Run(LumoWait.WaitForTime(HintAfter, FirstTimeShowHandTips));
    }

    /// <summary>On something warm that she doesn't wear yet.</summary>
    void FirstTimeShowHandTips()
    {
        // Checked again because the wait lies in between: an item clicked meanwhile has destroyed
        // the hand.
        if (!HandTips.Exists() || WarmClothes is not { } item)
            return;
        HandTips.Get<Hand>()!.PressOn(item.Transform);
        HandTips.ActiveSelf = true;
    }

    protected override void initCharacter()
    {
        base.initCharacter();
        ShowHer("dressup_animator", new DressupAnimationData(dressupData));
        List.InitCategories(dressupData.GetSceneID(m_SceneID)!);
    }

    protected override void OnLoadingFinished()
    {
        base.OnLoadingFinished();
        // Find stops at the first match, so at most one is added: wearing the default top and
        // shoes adds only top_001_001.
        if (Array.Find(DefaultClothes, CurRole.Dress.ItemIsDressed) is { } worn)
            userItemList.Add(worn);
    }

    void OnCategoryBtnClick(LumoDressupCategoryButton button)
    {
        m_CurCategory = button.m_DressupCategoryData.CategoryID;
        // Only hidden, not destroyed, so the next list shown can bring it back.
        if (HandTips.Exists())
            HandTips.ActiveSelf = false;
    }

    void OnItemBtnClick(LumoDressupItemButton button)
    {
        HandTips.Destroy();
        var item = button.m_DressItemData;
        // An item whose kind isn't found gets no gesture, but still goes through the achievement
        // and payment steps below.
        if (dressupData.GetCategoryData(item.LinkedDressItemHolder?.Category?.id) is { } kind)
            ShowOff(kind.m_Animation, kind.Delight);
        GameCenterData.Instance.SetFashionDesignerAchievements(item.id);
        // With defaultDress set, an id containing top_001_001 pays nothing, while hat_006 goes on
        // to PayForNew. It is easy only once DressupComplete is set, and then only for top, hat
        // and accessories.
        if (!defaultDress || !Array.Exists(DefaultClothes, item.id.Contains))
            PayForNew(item.id, isEasy: recordStateModel.DressupComplete && m_CurCategory is "top" or "hat" or "accessories");
    }

    protected override void SceneComplete()
    {
        if (!gameGlobalData.FirstTimeFlowFinished)
            LumoFlurry.LogEvent("FirstTimeFlow_17_DU_Done");
        // The story receives base.SceneComplete as a callback, so it must not be called here as
        // well, or the scene would complete twice.
        if (FtueControl.NeedShowDialog)
            FtueControl.ProcessCheckStory(null, base.SceneComplete);
        else
            base.SceneComplete();
    }

    protected override void OnFrame()
    {
        if (App.IsDeveloper && Keys.Pressed(Key.S))
            LumoMainController.ShowPopup("Panel_RateUSPop", IModalMaskType.NonMasked);
    }
}

using SnowTown.Characters.Faces;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Data;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation.Widgets;
using SnowTown.Publishing.Analytics;
using SnowTown.Records;
using SnowTown.Stories.FirstTime;
using SnowTown.Stories.Guides;

namespace SnowTown.Stories.Choosing;

public sealed class RoleChosenSignal : Signal;   // the player's girl looks like somebody else now

/// <summary>
/// Who do you want to be? Four girls ask to be looked at; the chosen one steps forward, and the others cheer for her.
/// </summary>
public sealed partial class RoleSelectedPopup : LumoGenericPopupBase
{
    public const string Template = "popups/RoleSelectedPopup", Key = "RoleSelectPopup";

    const float GirlsSize = 1 / 1.4f, StandAt = -0.52f;
    const float HelloEvery = 0.55f, HelloAgainAfter = 6;
    const float NamesFromEdge = 61, NamesBelowFeet = 90;
    const float HandStays = 2;   // seconds at each of them

    readonly List<LumoRoleEntity> characters = [];
    RoleStage _stage = null!;
    bool isSelect;
    int selectIndex = -1;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;
    [Inject] public ShapingRoleData shapingRoleData { get; set; } = null!;
    [Inject] public FTUEControl ftueControl { get; set; } = null!;
    [Inject] public GameRoleStateModel roleStateModel { get; set; } = null!;
    [Inject] public RoleChosenSignal roleChosenSignal { get; set; } = null!;
    [Inject] public IGameDB gameDB { get; set; } = null!;

    public SceneObject closeButton { get; set; } = null!;
    public LivePicture Scenery { get; set; } = null!;

    /// <summary>The names, below the girls.</summary>
    public SceneObject[] Buttons { get; set; } = [];
    public SceneObject Title { get; set; } = null!;

    /// <summary>It comes when all four stand there.</summary>
    protected override void ShowPopup()
    {
        m_ScaleParent.Transform.LocalScale = Vector3.Zero;
        closeButton.ActiveSelf = HasGirl;
        Run(Gather());
    }

    /// <summary>One after the other, so that no frame takes long.</summary>
    IEnumerator Gather()
    {
        _stage.OrNone()?.Object.Destroy();   // they have begun before
        characters.Clear();
        _stage = RoleStage.Build();
        yield return null;
        foreach (var choice in RoleChoice.All)
        {
            var girl = roleControl.CreateTempRole(gameGlobalData.GetRoleConfigID(choice.Id), choice.Name, _stage.Girls)!;
            (girl.Transform.LocalPosition, girl.Transform.LocalScale) = (new(choice.Place, StandAt, 0), new(GirlsSize));
            yield return Wait.Until(() => girl.IsReady);
            Dress(girl, choice);
            Animate(girl, choice.Waits);
            characters.Add(girl);
            yield return null;
        }
        ShowStage();
        Screen.Resized += Fit;
        base.ShowPopup();
        Run(AskToBeSeen());
        Object.Add<Invitation>(invitation => invitation.Goal = NextToTap);
    }

    void ShowStage()
    {
        Scenery.Texture = _stage.Picture;
        var scale = NarrowFit.ScaleFor(WidthOfNames);
        for (var i = 0; i < characters.Count; i++)
        {
            var feet = _stage.SeenAt(characters[i].Transform);
            Buttons[i].At(Corner.BottomLeft, feet.X,
                MathF.Max(NamesFromEdge, feet.Y - NamesBelowFeet * scale)).Transform.LocalScale = new(scale);
        }
    }

    void Fit()
    {
        _stage.Fit();
        if (isSelect)
            Scenery.Texture = _stage.Picture;   // the names are on their way out
        else
            ShowStage();
    }

    /// <summary>Who has been played stands there as she was left, with her name; the player's own girl also made up.</summary>
    void Dress(LumoRoleEntity girl, RoleChoice choice)
    {
        var herself = HasGirl && choice.Id == gameGlobalData.PickedRole ? roleControl.CurRole : null;
        var known = herself != null ? shapingRoleData.Today(herself) : shapingRoleData.LeftAs(choice.Id);
        if (known == null)
        {
            shapingRoleData.ForDress(girl, choice.Id);
            shapingRoleData.SetRoleData(girl, gameGlobalData.roleBasicInfos(choice.Id));
            return;
        }
        shapingRoleData.Show(girl, choice.Id, known);
        if (herself != null)
            girl.Appearance.PaintLike(herself.Appearance);
        Buttons[(int)choice.Id].Get<Label>(Search.Below)!.Text = known.Face.name;
    }

    /// <summary>A hand shows who hesitates that she may touch them, one girl after the other: none is the right one.</summary>
    SceneObject? NextToTap() => isSelect
        ? null
        : Buttons[(int)(Clock.RealNow / HandStays) % Buttons.Length].Transform.Find(HandsPlace)!.Object;

    static void Animate(LumoRoleEntity girl, string waits)
    {
        var waiting = new QWSceneAnimationData();
        waiting.SetStanbyData(new QWAnimationData(waits, "", WrapMode.Once));
        girl.Animation.SetAnimatorController("dressup_animator");
        girl.Animation.SetAnimationData(waiting);
        girl.Animation.Play(waits);
    }

    IEnumerator AskToBeSeen()
    {
        while (!isSelect)
        {
            for (var i = 0; i < characters.Count && !isSelect; i++)
            {
                characters[i].Animation.Play(RoleChoice.All[i].Hello);
                yield return Wait.RealSeconds(HelloEvery);
            }
            yield return Wait.RealSeconds(HelloAgainAfter);
        }
    }

    /// <summary>A new player has to be somebody. Who has skied before keeps her girl.</summary>
    bool HasGirl => ftueControl.HaveSelectRole || gameGlobalData.recordStateModel.FlowStep != FirstStep.New;

    /// <summary>A choice is never taken back in the middle.</summary>
    protected override bool OnBackButtonPress() => isSelect || !HasGirl || base.OnBackButtonPress();

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        var index = Array.FindIndex(RoleChoice.All, choice => choice.Key == buttonName);
        if (isSelect || index < 0 || characters.Count < RoleChoice.All.Length)
            return;
        (isSelect, selectIndex) = (true, index);
        closeButton.ActiveSelf = false;
        if (!gameGlobalData.FirstTimeFlowFinished)
            LumoFlurry.LogEvent("FirstTimeFlow_2a_Character_Selected", "Character", $"{RoleChoice.All[index].Id}");
        LumoAudio.PlaySound("voice/player@du_top", false);
        SceneObject.FindFirst<GameShapingRoleButton>()?.ChangeImage(index + 1);
        Run(Celebrate());
        Run(Become(RoleChoice.All[index]));
    }

    /// <summary>
    /// Her star came over it, and with it ended how they gather and wave, or what would have made her the chosen one.
    /// </summary>
    protected override void OnReturned()
    {
        if (isSelect)
        {
            Run(Become(RoleChoice.All[selectIndex]));
        }
        else if (Scenery.Texture != null)
        {
            Run(AskToBeSeen());
        }
        else
        {
            Tween.Cancel(m_ScaleParent);
            ShowPopup();
        }
    }

    protected override void OnDestroyed()
    {
        Screen.Resized -= Fit;
        _stage.OrNone()?.Object.Destroy();
        base.OnDestroyed();
    }
}

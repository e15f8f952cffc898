/*
 * Runs the cover from its first frame to the step into the next scene. OnStart hides the start
 * button and lifts the name; once loading is over, one routine brings the button while another
 * asks for the age and lets the name fall. Popup signals fade the title out and in. A click on the
 * start button ends in StartGame, which chooses between the first run and the map.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Sounds;
using SnowTown.Look.Parts;
using SnowTown.Publishing.Pages;
using SnowTown.Records;
using SnowTown.Shell.AgeGate;

namespace SnowTown.Shell.Cover;

/// <summary>The title screen: greets, asks once for the age, and leads into the town.</summary>
public sealed partial class GameCoverSceneManage : GameGenericSceneBase
{
    const float ButtonComesAfter = 0.2f, ButtonSeconds = 0.8f;
    const float TitleFadeSeconds = 0.3f;

    public LumoUITweenScaleButton tweenButton = null!;
    public FallingTitle m_Name = null!;

    /// <summary>Seen by a brand-new player only.</summary>
    public SceneObject? m_IntroButton;

    /// <summary>What makes room for the question about the age.</summary>
    public Group m_Title = null!;

    /// <summary>The next start leads into her first run.</summary>
    bool hasPlayedIntro;

    [Inject] public LumoPopupShowSignal popupShowSignal { get; set; } = null!;
    [Inject] public OrkaSessionStartSignal orkaSessionStartSignal { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        // True while the player is still at the first step, so it marks a first run that lies
        // ahead. It is read once here and decides both the hand and, in StartGame, the way.
        hasPlayedIntro = recordStateModel.FlowStep == FirstStep.New;
        if (m_IntroButton.Exists())
            m_IntroButton.ActiveSelf = hasPlayedIntro;
        tweenButton.Transform.LocalScale = Vector3.Zero;
        m_Name.Lift();
    }

    protected override void OnLoadingFinished()
    {
        base.OnLoadingFinished();
        // The two run side by side: the button starts to grow after 0.2 seconds without waiting
        // for the answer about the age. OnPopupShow hides it with the title while that question is
        // open.
        Run(BringButton());
        Run(Welcome());
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(popupShowSignal, OnPopupShow);
    }

    /// <summary>Who is new is asked for her age before there is a button that her finger could be on its way to.</summary>
    IEnumerator Welcome()
    {
        yield return Wait.Until(() => !LumoMainController.isPopupShowing);
        // She may be on her way to another scene by the time the popups are gone; no question is
        // opened then.
        if (LumoMainController.sceneSwitchControl != null)
            yield break;
        LumoGcGpgsService.Instance.ShowAgeGatePopup();
        yield return Wait.Until(() => LumoGcGpgsService.Instance.AgeGateAgeSelected);
        m_Name.Fall();
        // The sound waits until the fall is over, so that it is heard as the name lands.
        yield return Wait.Seconds(FallingTitle.FallSeconds);
        LumoAudio.PlaySound("sound_effect/title");
    }

    IEnumerator BringButton()
    {
        yield return Wait.Seconds(ButtonComesAfter);
        Tween.Scale(tweenButton.Object, Vector3.One, ButtonSeconds).With(Ease.OutElastic).Then(tweenButton.PlayTweenScale);
    }

    /// <summary>
    /// Only the age question hides the title; any other popup brings it to full sight.
    /// </summary>
    void OnPopupShow(string key) => ShowTitle(key != GameAgeGateManagerView.Template);

    protected override void OnPopupClose(string key)
    {
        base.OnPopupClose(key);
        ShowTitle(true);
        if (key == GameAgeGateManagerView.Template)
            Rejoice();
    }

    void ShowTitle(bool isSeen) => Tween.Fade(m_Title.Object, isSeen ? 1 : 0, TitleFadeSeconds);

    protected override void OnButtonClickWithButtonName(LumoUINormalButton button, string? pButtonName)
    {
        base.OnButtonClickWithButtonName(button, pButtonName);
        if (pButtonName == "tomap")
            StartGame();
    }

    /// <summary>
    /// The inviting hand points at the start button, as this scene builds no nextButton.
    /// </summary>
    protected override SceneObject? WayOn => tweenButton.Object;

    void StartGame()
    {
        Rejoice();
        // The flag lies in global data, so coming back to the cover and starting again doesn't
        // open a second session.
        if (!LumoGlobalData.m_GamePlayIsStarted)
        {
            LumoGlobalData.m_GamePlayIsStarted = true;
            orkaSessionStartSignal.Dispatch();
        }
        if (hasPlayedIntro && !gameGlobalData.isSkipStory && LumoMainController.CanEnter(LumoSceneID.FreeStyleSkiing))
        {
            // Noted before the switch because the next scene reads it on entry. Without it, a run
            // entered from the cover could be logged as From_Done_Click and raise the funnel
            // count.
            GameGlobalData.m_SpecialSceneEntryFrom = SceneEntryFrom.From_Other;
            LumoMainController.EnterScene(LumoSceneID.FreeStyleSkiing);
        }
        else
        {
            LumoMainController.EnterScene(LumoSceneID.Map);
        }
    }
}

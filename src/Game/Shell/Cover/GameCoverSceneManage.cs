using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Publishing.Pages;
using SnowTown.Shell.Records;

namespace SnowTown.Shell.Cover;

/// <summary>The title screen: greets, asks once for the age, and leads into the town.</summary>
public sealed class GameCoverSceneManage : GameGenericSceneBase
{
    const float ButtonComesAfter = 0.2f, ButtonSeconds = 0.8f;

    public LumoUINormalButton tweenButton = null!;

    /// <summary>Seen by a brand-new player only.</summary>
    public SceneObject? m_IntroButton;

    /// <summary>Where she stands.</summary>
    public Transform? m_Place;

    /// <summary>The next start leads into her first run.</summary>
    bool hasPlayedIntro;

    [Inject] public OrkaSessionStartSignal orkaSessionStartSignal { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        hasPlayedIntro = recordStateModel.FlowStep == 0;
        if (m_IntroButton.Exists())
            m_IntroButton.ActiveSelf = hasPlayedIntro;
        tweenButton.Transform.LocalScale = Vector3.Zero;
    }

    protected override void OnLoadingFinished()
    {
        base.OnLoadingFinished();
        Run(BringButton());
    }

    IEnumerator BringButton()
    {
        yield return Wait.Seconds(ButtonComesAfter);
        Tween.Scale(tweenButton.Object, Vector3.One, ButtonSeconds).With(Ease.OutElastic).Then(() => tweenButton.Object.Pulse());
    }

    protected override void OnButtonClickWithButtonName(LumoUINormalButton button, string? pButtonName)
    {
        base.OnButtonClickWithButtonName(button, pButtonName);
        if (pButtonName == "tomap")
            StartGame();
    }

    void StartGame()
    {
        if (!LumoGlobalData.m_GamePlayIsStarted)
        {
            LumoGlobalData.m_GamePlayIsStarted = true;
            orkaSessionStartSignal.Dispatch();
        }
        if (hasPlayedIntro && !gameGlobalData.isSkipStory && LumoMainController.CanEnter(LumoSceneID.FreeStyleSkiing))
        {
            GameGlobalData.m_SpecialSceneEntryFrom = SceneEntryFrom.From_Other;
            LumoMainController.EnterScene(LumoSceneID.FreeStyleSkiing);
        }
        else
        {
            LumoMainController.EnterScene(LumoSceneID.Map);
        }
    }
}

using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Texts;
using SnowTown.Publishing.Analytics;
using SnowTown.Records;
using SnowTown.Stories.Choosing;

namespace SnowTown.Stories.FirstTime;

// Her first evening, told by the reporter, the ski teacher and herself.
public sealed partial class FTUEControl
{
    const string CountryPopup = "SelectCountryPopup";
    const float LooksAtTheList = 1.2f;   // seconds

    GameRoleID Player => gameGlobalData.GetRoleId();

    /// <summary>Before her first run: where she comes from, who she is, and off she goes.</summary>
    IEnumerator StartGuideRunningStory()
    {
        yield return null;
        if (!HaveSelectCountry)
        {
            LumoMainController.ShowPopup(CountryPopup);
            yield return Wait.Until(() => HaveSelectCountry);
        }
        if (!HaveSelectRole)
        {
            LumoMainController.ShowPopup(RoleSelectedPopup.Template, IModalMaskType.Masked);
            LumoFlurry.LogEvent("FirstTimeFlow_2_Character_Select_Open");
            yield return Wait.Until(() => HaveSelectRole);
            yield return null;   // she puts on warm clothes
        }
        LumoFlurry.LogEvent("FirstTimeFlow_3_Story1_start");
        yield return Tell(Left(GameRoleID.Report, "txt_report_story_01_01"));
        yield return Tell(Right(Player, "txt_player_story_01_01"), "girl_wobble");
        yield return Tell(Left(GameRoleID.Report, "txt_report_story_01_03"), "report_surprise");
    }

    /// <summary>Beside her first place on the list.</summary>
    IEnumerator StartRunningCompleteStory()
    {
        yield return Wait.Seconds(LooksAtTheList);
        yield return Tell(Left(GameRoleID.Report, "txt_report_story_02_01"), "report_surprise");
        yield return Tell(Left(GameRoleID.Judge, "txt_guide_story_02_01", "txt_guide_story_02_02"), "guide_laugh",
            "guide_shiver");
        HaveShowRankStory = true;
    }

    /// <summary>She wears her first new clothes.</summary>
    IEnumerator StartGuideDressUpStory()
    {
        yield return null;
        RemovePopupSignal.Dispatch();
        yield return null;
        yield return Tell(Right(GameRoleID.Judge, "txt_guide_story_03_01"), "guide_amazed");
        yield return Tell(Left(Player, "txt_player_story_03_01"), "girl_fly");
        LumoFlurry.LogEvent("FirstTimeFlow_16_DU_Story_completed");
    }

    /// <summary>She has jumped, and is hungry.</summary>
    IEnumerator StartJumpStory()
    {
        recordStateModel.FlowStep = FirstStep.Invited;
        yield return Wait.Seconds(LooksAtTheList);
        yield return Tell(Left(GameRoleID.Judge, "txt_guide_story_04_runner_01"), "guide_moustache");
        LumoAudio.PlaySound("sound_effect/tummy");
        yield return Invite(Right(Player, "txt_player_story_04_runner_01"), LumoSceneID.Restaurant, "restaurant", "girl_tummy");
    }

    IEnumerator StartGuideRestaurantStory()
    {
        yield return null;
        yield return Tell(Left(Player, "txt_player_story_04_01"), "girl_sniff");
        yield return Tell(Right(GameRoleID.Judge, "txt_guide_story_04_01"));
        yield return Tell(Left(Player, "txt_player_story_04_02"), "girl_yes");
        recordStateModel.FlowStep = FirstStep.ToldAll;
    }

    // ---- how it is told ----

    static LumoStoryDialogDataModel Left(GameRoleID who, params string[] keys) =>
        LumoStoryDialogDB.GeneralLeft(who, Array.ConvertAll(keys, GameLocalization.Get), isBubble: false);

    static LumoStoryDialogDataModel Right(GameRoleID who, params string[] keys) =>
        LumoStoryDialogDB.GeneralRight(who, Array.ConvertAll(keys, GameLocalization.Get), isBubble: false);

    /// <param name="dialog">Who says what.</param>
    /// <param name="gestures">What she does with each line, if it is more than talking.</param>
    static IEnumerator Tell(LumoStoryDialogDataModel dialog, params string[] gestures) => Show(dialog, null, gestures);

    /// <summary>The last line leads to a house; its picture is on the button.</summary>
    static IEnumerator Invite(LumoStoryDialogDataModel dialog, LumoSceneID scene, string icon, params string[] gestures)
    {
        (dialog.buttonEnable, dialog.buttonIcon) = (true, icon);
        return Show(dialog, () =>
        {
            GameGlobalData.m_SpecialSceneEntryFrom = SceneEntryFrom.Fron_Invite_Click;
            LumoMainController.EnterScene(scene);
        }, gestures);
    }

    static IEnumerator Show(LumoStoryDialogDataModel dialog, Action? close, string[] gestures)
    {
        (dialog.tipEnable, dialog.gestures) = (true, gestures);
        return LumoStoryDialogManager.Instance!.ShowDialog(dialog, close);
    }
}

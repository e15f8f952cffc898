using System.Globalization;
using SnowTown.Kit;
using SnowTown.Presentation.Texts;
using SnowTown.Records;

namespace SnowTown.Stories.FirstTime;

// After the third, fourth and fifth run somebody invites her to a place that she may not know yet. Later she cheers for each
// better place on the list.
public sealed partial class FTUEControl
{
    const int SpaRuns = 3, ShopRuns = 4, PartyRuns = 5;

    /// <summary>
    /// How many places lie between her last two on the list of runners: less than 0 when she has risen. Told by the list.
    /// </summary>
    public int RunnerRankChange { get; set; }

    public bool CanShowRankStory() => recordStateModel.ShowCompleteTimes switch
    {
        SpaRuns => !haveShowStorySix,
        ShopRuns => !haveShowStorySevene,
        PartyRuns => !haveShowStoryEight,
        _ => false,
    };

    /// <summary>Also without a story both actions are run.</summary>
    public void ShowRankStory(Action? showDialog, Action? hideDialog, bool isRankUp)
    {
        var cheers = isRankUp && recordStateModel.ShowCompleteTimes > PartyRuns;
        Run(DoStory(CanShowRankStory() ? NextInvitation() : cheers ? StartNineStory() : null, showDialog, hideDialog));
    }

    /// <summary>Each comes once, even if it is broken off.</summary>
    IEnumerator NextInvitation()
    {
        switch (recordStateModel.ShowCompleteTimes)
        {
            case SpaRuns:
                haveShowStorySix = true;
                return StartSixStory();
            case ShopRuns:
                haveShowStorySevene = true;
                return StartSevenStory();
            default:
                haveShowStoryEight = true;
                return StartEightStory();
        }
    }

    IEnumerator StartSixStory()
    {
        yield return null;
        var notes = Left(GameRoleID.Report);
        notes.contentTexts = [GameLocalization.Get("txt_report_story_05_01")
            .Replace("X", RunnerRankChange.ToString(CultureInfo.InvariantCulture))
            .Replace("#name#", gameGlobalData.curRoleInfos.name)];
        yield return Tell(notes);
        yield return Invite(Right(Player, "txt_player_story_05_02"), LumoSceneID.Spa, "bath");
    }

    IEnumerator StartSevenStory()
    {
        yield return null;
        yield return Tell(Left(GameRoleID.Judge, "txt_guide_story_06_01"), "guide_stoop");
        yield return Tell(Right(Player, "txt_player_story_06_01"));
        yield return Tell(Left(GameRoleID.Judge, "txt_guide_story_06_02"));
        yield return Invite(WithoutBackKey(Right(Player, "txt_player_story_06_02")), LumoSceneID.SkiEquipment, "skis",
            "girl_yes");
    }

    IEnumerator StartEightStory()
    {
        yield return null;
        yield return Tell(Left(GameRoleID.Judge, "txt_guide_story_07_01"), "guide_listen");
        yield return Tell(Right(Player, "txt_player_story_07_01"));
        yield return Invite(WithoutBackKey(Right(Player, "txt_player_story_07_02")), LumoSceneID.Party, "party", "girl_yes");
    }

    IEnumerator StartNineStory()
    {
        yield return null;
        yield return Tell(Left(Player, "txt_player_story_08_01"), "girl_call");
    }

    static LumoStoryDialogDataModel WithoutBackKey(LumoStoryDialogDataModel dialog)
    {
        dialog.backEvent = false;
        return dialog;
    }
}

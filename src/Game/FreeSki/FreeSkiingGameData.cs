using SnowTown.Kernel.Contexts;
using SnowTown.Kit.Values;
using SnowTown.Publishing.Analytics;
using SnowTown.Records;

namespace SnowTown.FreeSki;

/// <summary>Everything that one visit to the free run counts, and the rules that follow from it.</summary>
public sealed partial class FreeSkiingGameData
{
    const string guideKey = "track_guide_over";
    const int DensestAt = 10;            // of ten obstacles
    const float DensityAtStart = 5;

    readonly GameRecordStateModel stateModel = LumoRoot.GetInstance<GameRecordStateModel>()!;
    readonly bool _haveChangeCloth, _haveChangeEquip, _haveshowrv;

    public FreeSkiingGameData()
    {
        ResetOffset();
        var _golbalData = LumoRoot.GetInstance<GameGlobalData>()!;
        (_haveChangeCloth, _haveChangeEquip, _haveshowrv) =
            (_golbalData.TriggerChangeClothBouns, _golbalData.TriggerChangeEquipBouns, _golbalData.TriggerRvBouns);
        if (stateModel.FlowStep == FirstStep.New && GuideNum > 0)
            GuideNum = 0;   // her first run was broken off: it begins anew
        thisTimeGuideOver = GuideObstaleOver;
    }

    /// <summary>The girl on the course, called "Lumo"; null before the run.</summary>
    public SceneObject? Runner { get; set; }

    /// <summary>The eye that looks at her when she has fallen.</summary>
    public View.FallView? FallView { get; set; }

    /// <summary>Metres since the start.</summary>
    public float MoveDistance { get; set; }
    public int GetCoinNum { get; set; }
    public int CurBloodNum { get; set; } = 3;
    public int MaxBloodNum { get; set; } = 3;

    /// <summary>Snowmobiles, rockets and magnets that she has picked up.</summary>
    public int PowerUps { get; set; }

    /// <summary>A fall wants to see skis and poles fly.</summary>
    public bool NeedShowEquipAnim { get; set; }

    /// <summary>0: over something small, 1: into something big.</summary>
    public int equipAnimType { get; set; }

    public void ResumeBlood() => CurBloodNum = MaxBloodNum;

    // ---- lessons ----

    public int needGuideNum => 1;

    /// <summary>How often she has learnt to steer. Saved.</summary>
    public int GuideNum { get => stateModel.GetInt(guideKey); set => stateModel.SetData(guideKey, value); }
    public bool GuideObstaleOver => GuideNum >= needGuideNum;

    /// <summary>No lessons, or no more, in this visit.</summary>
    public bool thisTimeGuideOver { get; set; }

    // ---- how dense the course is ----

    /// <summary>Tests of single stretches choose density and course themselves.</summary>
    public bool IsNeedDebug { get; set; }

    /// <summary>Density for tests, in tenths.</summary>
    public int degree { get; set; } = 20;
    public List<TrackInfo> debugTrackInfo { get; } = [];

    public float degree_of_difficulty => MathF.Truncate(MoveDistance / 1000) * 0.05f + 0.3f;

    /// <summary>Of ten obstacles in a layout, so many stand.</summary>
    public float CurObstaleRatio => IsNeedDebug
        ? degree / 10
        : Math.Clamp(MoveDistance / 100 * degree_of_difficulty + DensityAtStart, 0, DensestAt);

    public void AddTrackInfo(TrackInfo track)
    {
        if (!debugTrackInfo.Contains(track))
            debugTrackInfo.Add(track);
    }

    public void RemoveTrackInfo(TrackInfo track) => debugTrackInfo.Remove(track);
    public TrackInfo? GetRandomTrackInfo() => LumoData.GetRandomItem(debugTrackInfo);

    // ---- event log ----

    public void SentLeaveSceneFlurry() => LumoFlurry.LogEvent("Runner_Exit_scene", new()
    {
        ["Lifes"] = CurBloodNum,
        ["PowerUps"] = PowerUps,
        ["Distance"] = (int)MoveDistance,
    });

    public void SentScorePopupFlurry() => LumoFlurry.LogEvent("Runner_Score_PopUp_reached", new()
    {
        ["PowerUps"] = PowerUps,
        ["Distance"] = (int)MoveDistance,
    });
}

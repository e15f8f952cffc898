using SnowTown.Characters.Motion;
using SnowTown.Kit;
using SnowTown.Shell;
using SnowTown.Shell.Stars;

namespace SnowTown.Styling;

/// <summary>She stands at her place and tries on what the player likes. Whatever is new in this visit earns coins.</summary>
public abstract class StylingSceneManager : GameGenericSceneBase
{
    const float GestureEvery = 8;
    const int Coins = 3, Points = 35, PointsLater = 25, PointsForStar = 100;

    protected readonly HashSet<string> userItemList = [];
    bool animationDelay;
    int _earned;

    [Inject] public GenerateStarSingal generateStarSingal { get; set; } = null!;

    /// <summary>Where she stands, and which way she looks.</summary>
    public Transform GirlsPlace { get; set; } = null!;

    /// <summary>The bar will be full when the last coins have arrived.</summary>
    protected bool HasEarnedStar => _earned >= PointsForStar;

    /// <summary>She appears, standing and waiting. Call it in <see cref="GameGenericSceneBase.initCharacter"/>.</summary>
    protected void ShowHer(string animator, ISceneAnimationData idle)
    {
        CurRole.Object.ActiveSelf = true;
        CurRole.Animation.SetAnimationData(idle);
        CurRole.Animation.SetAnimatorController(animator);
        CurRole.Animation.SetAutoSwithEnable(true);
        CurRole.Animation.Play(idle.GetNextAnimData());
        (CurRole.Transform.Position, CurRole.Transform.Rotation) = (GirlsPlace.Position, GirlsPlace.Rotation);
    }

    /// <summary>
    /// She looks at what is new, and is delighted. She doesn't comment on every single piece: in a quick row of them she only
    /// shows what she feels, when she has time for it.
    /// </summary>
    protected void ShowOff(QWAnimationData clip, Feeling delight)
    {
        if (animationDelay)
        {
            if (CurRole.Animation.CurrAnimData == CurRole.Animation.SceneAnimData?.GetNextAnimData())
                CurRole.Animation.React(delight);
            return;
        }
        if (CurRole.Animation.CurrAnimData != clip)
            CurRole.Animation.PlayList(CurRole.Animation.Reaction(delight) is { } joy ? [clip, joy] : [clip]);
        Run(DelayTimer());
    }

    IEnumerator DelayTimer()
    {
        animationDelay = true;
        yield return Wait.Seconds(GestureEvery);
        animationDelay = false;
    }

    /// <summary>Once a visit; things that are easy for who was here before earn less. False: it isn't new.</summary>
    public bool PayForNew(string id, bool isEasy)
    {
        if (!userItemList.Add(id))
            return false;
        var points = isEasy ? PointsLater : Points;
        _earned += points;
        generateStarSingal.Dispatch(Coins, points);
        return true;
    }

    protected override void OnPopupClose(string key)
    {
        if (key == "Rateus")
            LumoMainController.EnterScene(LumoSceneID.Map);
        else
            base.OnPopupClose(key);
    }

    protected override void PlayEnd()
    {
        base.PlayEnd();
        ResetRoleTransform(CurRole);
    }
}

using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Look;

namespace SnowTown.Shell.Map;

// The stars that she has won since she was here last fly out of their houses and are counted.
public sealed partial class GameMapSceneManager
{
    const float StarFlySeconds = 1.5f, HandAfterParty = 1.2f;

    int StarsShownLast => progressData.originStar < 0
        ? Math.Max(0, recordStateModel.currentStar - progressData.SceneFinishStar.Count)
        : Math.Min(progressData.originStar, recordStateModel.currentStar);

    /// <summary>The slope is open already, but she shall see how the star opens it.</summary>
    bool IsLastStarComing => StarsShownLast < recordStateModel.maxStar
        && recordStateModel.currentStar >= recordStateModel.maxStar;

    IEnumerator MapStarAnimation()
    {
        if (progressData.SceneFinishStar.Count > 0)
        {
            foreach (var flight in progressData.SceneFinishStar.ConvertAll(scene => Run(FlyStar(scene))))
                yield return flight;
            Bar.Stars.Icon!.Object.Bump();
            LumoAudio.PlaySound(LumoAudioID.Button_Click_07);
            Ui.Glitter(Bar.Stars.Icon!.Object, 56);
            progressData.CleanSceneFinishStar();
        }
        progressData.originStar = recordStateModel.currentStar;
        ShowStars(recordStateModel.currentStar);
        TellNewLock();
        if (!mainSceneIsLock && ButtonOf(LumoSceneID.FreeStyleSkiing) is { IsLocked: true } slope)
            yield return GiveSlope(slope);
    }

    /// <summary>The map moves meanwhile: it leaves as soon as its house can be seen.</summary>
    IEnumerator FlyStar(LumoSceneID scene)
    {
        var (house, sheet) = (ButtonOf(scene), Bar.Stars.Transform.Parent!);
        yield return Wait.Until(() => house is not { IsInSight: false } || _hasLookedRound);
        var star = LumoLoad.Instantiate("MapStar", sheet)!;
        star.Transform.LocalPosition = sheet.ToLocal((house?.Transform ?? Map).Position);
        star.Appear();
        LumoAudio.PlaySound(LumoAudioID.Button_Click_06);
        var to = sheet.ToLocal(Bar.Stars.Icon!.Transform.Position);
        Tween.Move(star, to, StarFlySeconds).With(Ease.InOutSine);
        Tween.Scale(star, new(0.5f), StarFlySeconds / 2).After(StarFlySeconds / 2);
        yield return Wait.Seconds(StarFlySeconds);
        star.Destroy();
    }

    /// <summary>Out of the counter into the lock, which bursts; then a hand knocks at once.</summary>
    IEnumerator GiveSlope(MapHouseButton slope)
    {
        slope.Unlock();
        BringIntoSight(slope.Object);
        var star = LumoLoad.Instantiate("MapStar", slope.Transform)!;
        star.Transform.LocalPosition = slope.Transform.ToLocal(Bar.Stars.Icon!.Transform.Position);
        star.Appear();
        LumoAudio.PlaySound(LumoAudioID.Button_Click_06);
        Tween.Move(star, slope.bubbleImage!.Object.Area.Position, MapHouseButton.LockHolds).With(Ease.InOutSine);
        yield return Wait.Seconds(MapHouseButton.LockHolds);
        star.Destroy();
        Slope.Open();
        Ui.Confetti(Bar.Stars.Transform.Parent!.Object);
        yield return Wait.Seconds(HandAfterParty);
        Invite(LumoSceneID.FreeStyleSkiing);
    }

    void ShowStars(int count)
    {
        Bar.Stars.Label.Text = $"{count} / {recordStateModel.maxStar}";
        Bar.Stars.Value = count / (float)recordStateModel.maxStar;
        ButtonOf(LumoSceneID.FreeStyleSkiing)?.bubbleImage?.ShowStars(count);
    }

    /// <summary>With the last star the way to the free run is open.</summary>
    void TellNewLock()
    {
        var isLocked = gameGlobalData.IsSceneLock(LumoSceneID.FreeStyleSkiing);
        if (isLocked == mainSceneIsLock)
            return;
        mainSceneIsLock = isLocked;
        TellLock();
    }

    [Template("MapStar")]
    static void StarLook(SceneObject root)
    {
        root.Sized(120, 120);
        root.Add<Picture>(star => (star.Sprite, star.TakesTouches) = (Sprites.Icon("star", shadow: true), false));
    }
}

using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Look;

namespace SnowTown.Shell.Map;

// The stars that she has won since she was here last fly out of their houses and are counted.
public sealed partial class GameMapSceneManager
{
    const float StarFlySeconds = 1.5f;

    IEnumerator MapStarAnimation()
    {
        if (progressData.SceneFinishStar.Count > 0)
        {
            foreach (var scene in progressData.SceneFinishStar)
                FlyStar(scene);
            yield return Wait.Seconds(StarFlySeconds);
            Bar.Stars.Icon!.Object.Bump();
            LumoAudio.PlaySound(LumoAudioID.Button_Click_07);
            Glitter();
            progressData.CleanSceneFinishStar();
        }
        progressData.originStar = recordStateModel.currentStar;
        ShowStars(recordStateModel.currentStar);
        OpenSlope();
    }

    void FlyStar(LumoSceneID scene)
    {
        var sheet = Bar.Stars.Transform.Parent!;
        var from = ButtonOf(scene) is { } house ? house.Transform.Position : Map.Position;
        var to = sheet.ToLocal(Bar.Stars.Icon!.Transform.Position);
        var star = LumoLoad.Instantiate("MapStar", sheet)!;
        star.Transform.LocalPosition = sheet.ToLocal(from);
        Tween.Move(star, to, StarFlySeconds).With(Ease.InOutSine);
        Tween.Scale(star, new(0.5f), StarFlySeconds).Then(star.Destroy);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_06);
    }

    void ShowStars(int count)
    {
        Bar.Stars.Label.Text = $"{count} / {recordStateModel.maxStar}";
        Bar.Stars.Value = count / (float)recordStateModel.maxStar;
    }

    void Glitter()
    {
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.26f);
            Ui.Sparkle(Bar.Stars.Icon!.Object, 56 * cos, 56 * sin, 46, 0.05f * i);
        }
    }

    /// <summary>With the last star the way to the free run is open.</summary>
    void OpenSlope()
    {
        var isLocked = gameGlobalData.IsSceneLock(LumoSceneID.FreeStyleSkiing);
        if (isLocked == mainSceneIsLock)
            return;
        mainSceneIsLock = isLocked;
        ButtonOf(LumoSceneID.FreeStyleSkiing)?.Tint(Color.White);
        TellLock();
    }

    [Template("MapStar")]
    static void StarLook(SceneObject root)
    {
        root.Sized(120, 120);
        root.Add<Picture>(star => (star.Sprite, star.TakesTouches) = (Sprites.Icon("star", shadow: true), false));
    }
}

/*
 * Shows gold moving to and from the score bar, which it looks up by name for each coin.
 * GenerateStar flies a coin to the bar and leaves it to Arrive to report the value while the coin
 * is still on its way. LoseCoin only shows a loss and reports nothing. Both get their coin from
 * MakeCoin, so GoldParent must be set first.
 */
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Shell.Stars;

namespace SnowTown.Party.Rings;

/// <summary>Sends the gold of a tap to the score bar, round the faces.</summary>
public sealed class GymGoldFlyView : GameView
{
    const string Template = "GymGold";
    const float FlySeconds = 0.4f, CountsAfter = 0.3f, LostSeconds = 0.9f, Bend = 130;

    public string starPerfabName = Template;
    public Transform GoldParent = null!;

    [Inject] public GoldFlyToScoreBarFinishSignal goldFlyToScoreBarFinishSignal { get; set; } = null!;

    [Template(Template)]
    static void Look(SceneObject root) =>
        root.Sized(72, 72).Add<Picture>(coin => (coin.Sprite, coin.TakesTouches) = (Sprites.Icon("coin", shadow: true), false));

    public void GenerateStar(int value, Vector3 pos)
    {
        // With nothing to show or no bar to fly to, the value is still reported, at once, so a
        // score of 0 or less isn't lost to the listeners.
        if (value < 1 || SceneObject.Find(GameGoldMoveView.TargetName) is not { } flyToTarget)
        {
            goldFlyToScoreBarFinishSignal.Dispatch(value);
            return;
        }
        var coin = MakeCoin(pos);
        var (from, to) = (coin.Transform.LocalPosition, GoldParent.ToLocal(flyToTarget.Transform.Position));
        // Bends the way up and to the left: from (0, 0) to (200, 400) the middle is (100, 200),
        // and both inner points of the curve lie at (-30, 330).
        var over = (from + to) / 2 + new Vector3(-Bend, Bend, 0);
        Tween.MoveAlong(coin, Way.Bezier(from, over, over, to), FlySeconds);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_06);
        Run(Arrive(coin, value));
    }

    /// <summary>A coin hops out of the bar and falls.</summary>
    public void LoseCoin()
    {
        if (SceneObject.Find(GameGoldMoveView.TargetName) is not { } bar)
            return;
        var coin = MakeCoin(bar.Transform.Position);
        var from = coin.Transform.LocalPosition;
        var over = from + new Vector3(Bend, Bend / 2, 0);
        Tween.MoveAlong(coin, Way.Bezier(from, over, over, from + new Vector3(2 * Bend, -3 * Bend, 0)), LostSeconds)
            .With(Ease.InQuad).Then(coin.Destroy);
        Tween.Fade(coin, 0, LostSeconds / 2).After(LostSeconds / 2);
    }

    SceneObject MakeCoin(Vector3 place)
    {
        var coin = LumoLoad.Instantiate(starPerfabName, GoldParent, LumoLoad.TransStayOption.Local)!;
        coin.Transform.Position = place;
        coin.Transform.LocalScale = Vector3.One;
        return coin;
    }

    IEnumerator Arrive(SceneObject coin, int value)
    {
        yield return Wait.Seconds(CountsAfter);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_07);
        goldFlyToScoreBarFinishSignal.Dispatch(value);
        // The remaining 0.1 s lets the coin finish its flight of 0.4 s before it goes.
        yield return Wait.Seconds(FlySeconds - CountsAfter);
        coin.Destroy();
    }
}

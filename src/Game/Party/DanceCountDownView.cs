/*
 * Counts down by showing the sprites from last to first, each growing and shrinking once while the
 * floor's light moves to another spot. It starts each time the object is enabled and switches the
 * object off at the end, so enabling it again repeats the countdown.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Party.Hall;
using SnowTown.Presentation;

namespace SnowTown.Party;

/// <summary>Three, two, one: with each number only one couple has light, she last.</summary>
public sealed class DanceCountDownView : GameView
{
    /// <summary>
    /// At 3.2 seconds a step lasts 0.4. A picture takes two steps, so three pictures are over after
    /// 2.4 seconds.
    /// </summary>
    const float StepsInAll = 8;

    static readonly Vector3[] Spots = [Vector3.Zero, new(-2, 0, 0), new(2, 0, 0)];

    public float totalTime = 3.2f;
    public Sprite[] countDownSprites = [];
    public DanceFloor Floor = null!;

    Routine? _routine;

    float Step => totalTime / StepsInAll;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _routine = Run(CountDown());
    }

    protected override void OnUnRegister()
    {
        _routine?.Stop();
        base.OnUnRegister();
    }

    IEnumerator CountDown()
    {
        Transform.LocalScale = Vector3.One;
        // Sprite and spot share the index, so there may be no more sprites than spots; index 0,
        // the middle, comes last.
        for (var i = countDownSprites.Length - 1; i >= 0; i--)
        {
            var picture = Object.Get<Picture>()!;
            picture.Sprite = countDownSprites[i];
            Floor.Spot = Spots[i];
            Tween.Scale(Object, new(2), Step);
            LumoAudio.PlaySound(LumoAudioID.Button_Click_20);
            yield return Wait.Seconds(Step);
            Tween.Scale(Object, Vector3.One, Step);
            yield return Wait.Seconds(Step);
        }
        Object.ActiveSelf = false;
    }
}

using SnowTown.Kit.Sounds;
using SnowTown.Kit.Tools;

namespace SnowTown.Clinic.Tools;

/// <summary>What a tool in the hand does once it has found its place.</summary>
public interface IDragItemAnim
{
    void Play();
}

static class HerPlaces
{
    /// <summary>
    /// Where a tool lies that does so there when she is seen from near; its point keeps to her. All count from the middle.
    /// </summary>
    public static Vector3 AtHer(this Transform tool, Vector3 place)
    {
        var point = tool.ToLocal(tool.Find("target")!.Position);
        return tool.Object.Get<Canvas>(Search.Above)!.Transform.ToWorld(ClinicView.SeenAt(place + point) - point);
    }
}

/// <summary>Draws back, comes close, and gives its medicine. Her reaction keeps the same time.</summary>
public sealed class InjectorAnim : SceneComponent, IDragItemAnim
{
    const float Back = 35, MoveSeconds = 0.5f, PushSeconds = 2, Pushed = 20;
    const float Empty = 0.17f, Full = 0.51f;   // how high the liquid stands in its picture
    const float BowAfter = 0.05f, BowSeconds = 0.25f;

    static readonly Vector3 AtHerArm = new(70, -17, 0);   // from the middle of the screen

    public Picture injectorPusher { get; set; } = null!;
    public Picture injecterliquid { get; set; } = null!;
    public Picture InjectorIcon { get; set; } = null!;
    public SceneObject mainObject { get; set; } = null!;

    public void Play() => Run(Inject());

    IEnumerator Inject()
    {
        Transform.Position = Transform.AtHer(AtHerArm);
        Tween.MoveAxis(mainObject, Axis.Y, Back, MoveSeconds).With(Ease.OutBack);
        yield return Wait.Seconds(MoveSeconds);
        Tween.MoveAxis(mainObject, Axis.Y, 0, MoveSeconds).With(Ease.OutBack);
        yield return Wait.Seconds(MoveSeconds);
        LumoAudio.PlaySound("sound_effect/hospital_01_syringes");
        Tween.MoveAxis(injectorPusher.Object, Axis.Y, Pushed, PushSeconds).With(Ease.Linear);
        Tween.Value(injecterliquid.Object, Full, Empty, PushSeconds, high => injecterliquid.FillAmount = high).With(Ease.Linear);
        yield return Wait.Seconds(PushSeconds);
        injectorPusher.Enabled = injecterliquid.Enabled = false;
        LumoSprite.SetSprite(InjectorIcon, "clinic/syringe_none");
        yield return Wait.Seconds(BowAfter);
        Tween.Scale(mainObject, Vector3.Zero, BowSeconds).With(Ease.InBack);
    }

    /// <summary>Taken once more, it is there again, but empty.</summary>
    protected override void OnEnabled() => mainObject.Transform.LocalScale = Vector3.One;
}

/// <summary>Lies between her lips while its red line climbs.</summary>
public sealed class ThermometerAnim : SceneComponent, IDragItemAnim
{
    const float OutSeconds = 0.35f;

    // From the middle of the screen. It is drawn out lengthwise, until its round end is beside her face.
    static readonly Vector3 BeforeHer = new(-96, -24, 0), BetweenHerLips = new(-109, 5.5f, 0),
        BesideHer = BetweenHerLips + new Vector3(124, -66, 0);

    public Picture animIamge { get; set; } = null!;
    public float animTime { get; set; } = 2;

    /// <summary>Its round end; out of sight in her mouth.</summary>
    public SceneObject head { get; set; } = null!;
    public Picture UIImage { get; set; } = null!;

    public void Play() => Run(Measure());

    IEnumerator Measure()
    {
        Transform.Position = Transform.AtHer(BeforeHer);
        yield return Wait.Seconds(0.2f);
        Tween.Move(Object, Transform.AtHer(BetweenHerLips), 0.3f, world: true);
        yield return Wait.Seconds(0.3f);
        head.ActiveSelf = false;
        yield return Wait.Seconds(0.2f);
        LumoAudio.PlaySound("sound_effect/hospital_02_thermometer");
        Tween.Value(animIamge.Object, 0, 1, animTime, degrees => animIamge.FillAmount = degrees).With(Ease.InOutSine);
        yield return Wait.Seconds(animTime);
        head.ActiveSelf = true;
        animIamge.Enabled = false;
        LumoSprite.SetSprite(UIImage, "clinic/ico_termomete");
        Tween.Move(Object, Transform.AtHer(BesideHer), OutSeconds, world: true);
    }
}

/// <summary>A monitor rolls in and shows three beats of her heart.</summary>
public sealed class ECGAnim : SceneComponent, IDragItemAnim
{
    const float Hidden = -122, Shown = 210, Away = -210;   // from the left edge
    const int Beats = 3;
    const float HeardAt = 0.9f, Pulsed = 0.6f, PulseSeconds = 0.5f;

    public SceneObject heartBeatParentObj { get; set; } = null!;
    public Picture waveImg { get; set; } = null!;
    public SceneObject[] hearts { get; set; } = [];

    /// <summary>Waves a second.</summary>
    public float speed { get; set; } = 1.1f;

    protected override void OnStart() => MoveTo(Hidden);

    public void Play() => Run(Listen());

    void MoveTo(float x) => heartBeatParentObj.Area.Position = heartBeatParentObj.Area.Position with { X = x };

    IEnumerator Listen()
    {
        heartBeatParentObj.ActiveSelf = true;
        waveImg.FillAmount = 0;
        foreach (var heart in hearts)
            heart.Transform.LocalScale = Vector3.Zero;
        LumoAudio.PlaySound("sound_effect/hospital_03_move");
        Tween.Value(heartBeatParentObj, Hidden, Shown, 0.5f, MoveTo).With(Ease.OutBack);
        yield return Wait.Seconds(0.5f);
        for (var beat = 0; beat < Beats; beat++)
        {
            for (var isHeard = false; waveImg.FillAmount < 1;)
            {
                yield return null;
                waveImg.FillAmount += Clock.Delta * speed;
                if (isHeard || waveImg.FillAmount < HeardAt)
                    continue;
                isHeard = true;
                Beat(hearts[beat]);
            }
            waveImg.FillAmount = beat < Beats - 1 ? 0 : 1;
        }
        yield return Wait.Seconds(0.5f);
        Tween.Value(heartBeatParentObj, Shown, Away, 1, MoveTo).With(Ease.InBack);
    }

    static void Beat(SceneObject heart)
    {
        heart.Transform.LocalScale = Vector3.One;
        LumoAudio.PlaySound("sound_effect/hospital_04_heart");
        Tween.Scale(heart, new(Pulsed), PulseSeconds).Repeat(4, backAndForth: true);
    }
}

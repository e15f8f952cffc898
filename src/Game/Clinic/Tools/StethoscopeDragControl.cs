using SnowTown.Clinic.Bones;
using SnowTown.Clinic.Spots;
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Tweens;
using SnowTown.Presentation;

namespace SnowTown.Clinic.Tools;

/// <summary>The X-ray frame in the hand: it looks for the one bone that wants help, another one in each visit.</summary>
public sealed class StethoscopeDragControl : GameView, IDragItemAnim
{
    const int Pulses = 6, Alarms = 3;
    const float LooksFor = 1.2f, AlarmEvery = 0.4f;
    const float BeforeBone = 0.08f, Throbs = 8;

    int randomIndex = -1;

    [Inject] public LumoClinicData clinicData { get; set; } = null!;

    // What is broken, where the frame finds it, and the panel on which it is mended.
    public SceneObject[] fractures { get; set; } = [];
    public SceneObject[] colliders { get; set; } = [];
    public BoneGamePopup[] popups { get; set; } = [];
    public LumoTweenScale tweenScale { get; set; } = null!;
    public InsideView Inside { get; set; } = null!;

    /// <summary>What has to be found; the same for the whole visit.</summary>
    public ClinicSickItemView Break
    {
        get
        {
            if (randomIndex < 0)
                randomIndex = Chance.Shared.Next(0, fractures.Length);
            return colliders[randomIndex].Get<ClinicSickItemView>()!;
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Inside.IsOpen = true;
        Hide();
        if (clinicData.GetClinicItemState(GameClinicItemId.Perspective))
            return;
        Break.Object.ActiveSelf = true;
        fractures[randomIndex].ActiveSelf = true;
        Break.SetTipState(GameClinicItemId.Perspective, true);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        tweenScale.TweenStop();
        Inside.IsOpen = false;
        if (!IsDestroyed)
            Hide();
    }

    /// <summary>It glows before the bone, on the side from which it is seen.</summary>
    protected override void OnLateFrame()
    {
        if (randomIndex < 0 || !fractures[randomIndex].ActiveSelf || Camera.Main is not { } eye)
            return;
        var crack = fractures[randomIndex].Transform;
        var bone = crack.Parent!.Position;
        crack.Position = bone + Vector3.Normalize(eye.Transform.Position - bone) * BeforeBone;
        crack.Rotation = eye.Transform.Rotation;
        crack.LocalScale = new(1.3f + 0.3f * MathF.Sin(Clock.Now * Throbs));
    }

    void Hide()
    {
        foreach (var part in fractures.Concat(colliders).Where(part => part.Exists()))
            part.ActiveSelf = false;
    }

    public void Play()
    {
        tweenScale.TweenLoop(true, Pulses);
        Run(Open());
        Run(Alarm());
    }

    IEnumerator Open()
    {
        yield return Wait.Seconds(LooksFor);
        popups[randomIndex].ShowPopup();
        LumoAudio.PlaySound("sound_effect/button_click_16");
    }

    static IEnumerator Alarm()
    {
        for (var i = 0; i < Alarms; i++)
        {
            LumoAudio.PlaySound("sound_effect/hospital_07_alarm");
            yield return Wait.Seconds(AlarmEvery);
        }
    }
}

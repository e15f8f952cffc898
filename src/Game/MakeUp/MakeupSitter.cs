using SnowTown.Characters.Looks;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Presentation.Sounds;

namespace SnowTown.MakeUp;

/// <summary>She holds still for the brush, follows it with her eyes, and shuts them when the player asks for her trust.</summary>
public sealed class MakeupSitter : SceneComponent
{
    const float TipBeforeCamera = 0.9f;   // metres
    const float BetweenEyes = 40;   // units of the screen
    const float Quiet = 0.4f, HushSeconds = 0.5f;   // of the music

    readonly Transform _seen = new SceneObject("Tip").Transform;

    /// <summary>The mascara is at that eye, and she looks away from it.</summary>
    bool OnRightSide;

    public LumoRoleEntity Girl { get; set; } = null!;

    /// <summary>What she does by herself.</summary>
    public MakeupAnimationData CurAnimData { get; } = new();

    LivingFigure Life => Girl.Animation.Object.Get<LivingFigure>()!;
    static AudioGroup Music => SoundManagerPlayer.SetAudioGroup(SoundLayer.Music);

    public static bool ClosesEyes(LumoMakeupCategory category) =>
        category is LumoMakeupCategory.Eyeline or LumoMakeupCategory.Eyeshadow;

    /// <summary>What she does while a tool is on her face, and when it is gone.</summary>
    public void PlayCharacterAnimation(LumoMakeupCategory category, bool onStart)
    {
        CurAnimData.SetEnableSwitch(!onStart);
        if (ClosesEyes(category))
        {
            Hush(onStart);
            Girl.Animation.SetAutoSwithEnable(!onStart);
            Girl.Animation.Play(onStart ? "face_close_eye" : "face_open_eye");
        }
        else if (onStart || category == LumoMakeupCategory.Eyelash)
            Girl.Animation.SwitchAnimation();
    }

    /// <summary>She has shut her eyes and trusts the player; then: look!</summary>
    void Hush(bool isQuiet) => Tween.Value(Object, Music.Volume, isQuiet ? Quiet : 1, HushSeconds, volume =>
        Music.Volume = volume);

    /// <summary>Her eyes follow the tip.</summary>
    public void LookAt(Vector2 tip, LumoMakeupCategory category)
    {
        _seen.Position = Camera.Main!.ToWorld(tip, TipBeforeCamera);
        Life.LookAt = _seen;
        if (category == LumoMakeupCategory.Eyelash)
            LookAwayFrom(tip);
    }

    /// <summary>Whichever eye the mascara comes to. Between them is no man's land.</summary>
    void LookAwayFrom(Vector2 screen)
    {
        var nose = Camera.Main!.ToScreen(Girl.Body.GetBone(LumoRoleBoneID.Head)!.Position).X;
        var isRight = screen.X - nose > (OnRightSide ? -BetweenEyes : BetweenEyes);
        if (isRight == OnRightSide)
            return;
        OnRightSide = isRight;
        var clip = isRight ? "face_eyeblack_right" : "face_eyeblack_left";
        Girl.Animation.PlayList([new(clip, "", WrapMode.Once), new($"{clip}_loop", "", WrapMode.Loop)]);
    }

    /// <summary>Colour appears on her.</summary>
    public void Enjoy() => Life.IsPleased = true;

    /// <summary>The tool is gone.</summary>
    public void Release()
    {
        (Life.LookAt, Life.IsPleased) = (null, false);
        OnRightSide = false;
    }

    /// <summary>
    /// She answers at once. With closed eyes she must open them first, and from mascara she looks back when it is gone.
    /// </summary>
    /// <param name="pose">Null: whichever comes next.</param>
    public void Answer(LumoMakeupCategory category, string? pose)
    {
        CurAnimData.AnswerNow(pose);
        if (!ClosesEyes(category) && category != LumoMakeupCategory.Eyelash)
            Girl.Animation.SwitchAnimation();
    }

    /// <summary>She may leave with a brush before her eyes.</summary>
    public void GetUp()
    {
        Release();
        Tween.Cancel(Object);
        Music.Volume = 1;
    }
}

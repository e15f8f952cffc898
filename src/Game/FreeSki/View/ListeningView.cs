using SnowTown.Characters.Roles;
using SnowTown.Stories;

namespace SnowTown.FreeSki.View;

/// <summary>
/// While others talk to her she stands where they leave room; the camera goes from one side to the other with them. When she
/// answers, her close-up covers her.
/// </summary>
public sealed class ListeningView : SceneComponent
{
    const float SpeakerTakes = 440;   // units of the screen's width
    const float OwnCloseUp = 232;     // its middle, from the edge of the screen
    const float Rate = 3.5f;
    static readonly Vector3 Eye = new(-2.65f, 1, 4.4f), LookAt = new(0, 1, 0);   // she stands above the paper with the words

    Camera _camera = null!;
    float _aside;   // where she stands, in units from the middle of the screen
    bool _hasGreeted;

    public LumoRoleEntity Girl { get; set; } = null!;

    protected override void OnWake() => _camera = Object.Get<Camera>()!;

    protected override void OnLateFrame()
    {
        var stories = LumoStoryDialogManager.Instance;
        var speaker = stories?.SpeaksFrom ?? 0;
        if (speaker != 0 && !_hasGreeted)
            Greet();
        var aside = speaker * (stories?.PlayerSpeaks == true ? Screen.Width / 2 - OwnCloseUp : -SpeakerTakes / 2);
        _aside += (aside - _aside) * MathF.Min(1, Rate * Clock.Delta);
        LookFrom(Girl.Transform.ToWorld(Eye), Girl.Transform.ToWorld(LookAt));
    }

    /// <summary>Without a shout: it's the other's turn to speak.</summary>
    void Greet()
    {
        _hasGreeted = true;
        Girl.Animation.SetSoundEnable(false);
        Girl.Animation.Play(FreeSkiingGameData.StandBy_03);
        Girl.Animation.SetSoundEnable(true);
    }

    void LookFrom(Vector3 eye, Vector3 girl)
    {
        var toRight = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, girl - eye));
        var halfHeight = Vector3.Distance(eye, girl) * MathF.Tan(float.DegreesToRadians(_camera.FieldOfView / 2));
        Transform.Position = eye;
        Transform.LookAt(girl - toRight * (_aside * 2 / Screen.Height * halfHeight));
    }
}

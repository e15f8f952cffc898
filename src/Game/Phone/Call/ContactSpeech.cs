using SnowTown.Characters.Roles;
using SnowTown.Look;
using SnowTown.Phone.Model;
using SnowTown.Stories;

namespace SnowTown.Phone.Call;

/// <summary>Who can't read hears it: each word of a line sounds in the speaker's own voice, and lights up.</summary>
static class ContactSpeech
{
    static readonly ContactRoleName[] Small =
        [ContactRoleName.Boy, ContactRoleName.Evan, ContactRoleName.Charlie, ContactRoleName.Paul, ContactRoleName.Yuri];

    public static string VoiceOf(ContactRoleName boy) => Array.IndexOf(Small, boy) >= 0 ? "lad" : "boy";

    /// <summary>Of sounds that come in several notes, each a little higher.</summary>
    public static string Rising(this string sound, int number) => number == 0 ? sound : $"{sound}_{number + 1}";

    /// <summary>The eyes go to the viewer, and the lips with the voice.</summary>
    public static AudioSource SpeakTo(this LumoRoleEntity role, Camera eye)
    {
        var life = role.Animation.animator.Object.Get<LivingFigure>()!;
        var voice = role.Animation.animator.Object.Get<AudioSource>() ?? role.Animation.animator.Object.Add<AudioSource>();
        (life.LookAt, life.Voice) = (eye.Transform, voice);
        return voice;
    }

    /// <summary>Each friend has five, each higher than the one before.</summary>
    public static string GiggleOf(ContactRoleName boy, int number) => $"voice/giggle_{VoiceOf(boy)}".Rising(number);

    /// <summary>Whatever clip plays, until <see cref="StopLaughing"/>.</summary>
    public static void Laugh(this LumoRoleEntity role, string sound)
    {
        var body = role.Animation.animator.Object;
        body.Get<LivingFigure>()!.Laughs = true;
        if (body.Get<AudioSource>() is not { } voice)
            return;
        voice.Clip = Resources.Get<AudioClip>("Sounds/" + sound);
        voice.Play();
    }

    public static void StopLaughing(this LumoRoleEntity role) =>
        role.Animation.animator.Object.Get<LivingFigure>()!.Laughs = false;

    public static IEnumerator Say(Label text, string line, AudioSource? voice, string person, Func<bool> isOver)
    {
        const float pace = 0.22f;
        var speech = new Speech(line, person, pace, person == "girl" ? Palette.Rose : Palette.Violet);
        for (var word = 0; word < speech.Count && !isOver(); word++)
        {
            text.Text = speech.Lit(word);
            if (voice.Exists())
            {
                voice.Clip = speech.SoundOf(word);
                voice.Play();
            }
            var until = Clock.Now + speech.SecondsOf(word);
            yield return Wait.Until(() => Clock.Now >= until || isOver());
        }
        if (text.Exists() && text.Text != "")
            text.Text = line;
    }
}

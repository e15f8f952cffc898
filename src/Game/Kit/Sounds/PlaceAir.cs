using SnowTown.Presentation.Sounds;

namespace SnowTown.Kit.Sounds;

/// <summary>A place is never quite silent: its air is always heard, and now and then something lives in it.</summary>
public sealed class PlaceAir : SceneComponent
{
    const float Shortest = 6, Longest = 15;   // seconds between signs of life
    const float Farthest = 0.6f;              // to a side

    static readonly string[]
        TownLife =
        [
            "sound_effect/life_bird", "sound_effect/life_sleigh", "sound_effect/life_bird_2", "sound_effect/life_door_bell",
            "sound_effect/life_roof_snow",
        ],
        RoomLife = ["sound_effect/life_roof_snow", "sound_effect/life_door_bell"];

    readonly Chance _chance = new(Clock.Frame);   // its own: what happens in the game must not depend on birds
    string[] _life = [];

    public static void OfTown() => Fill("sound_effect/air_town", TownLife);
    public static void OfRoom() => Fill("sound_effect/air_room", RoomLife);

    static void Fill(string air, string[] life)
    {
        var place = new SceneObject(nameof(PlaceAir));
        place.Add<AudioSource>(source =>
        {
            source.Clip = Resources.Get<AudioClip>($"Sounds/{air}");
            (source.Loop, source.PlayOnStart, source.Group) = (true, true, SoundManagerPlayer.SetAudioGroup(SoundLayer.Main));
        });
        place.Add<PlaceAir>(it => it._life = life);
    }

    protected override void OnStart() => Run(Live());

    IEnumerator Live()
    {
        while (true)
        {
            yield return Wait.Seconds(_chance.Next(Shortest, Longest));
            LumoAudio.PlaySound(_life[_chance.Next(0, _life.Length)], pan: _chance.Next(-Farthest, Farthest));
        }
    }
}

/*
 * Gathers songs and effects into one list and packs them as 16-bit stereo clips. Everything pairs
 * each path with a function that renders only when called; Make runs over that list in parallel,
 * and Record renders one sound, converts it with ToClip and adds it under Sounds/. SoundSheet.Draw
 * reads the same list, so a new entry in Songs or Effects reaches both the pack and the sheets.
 */
using SnowTown.Art.Making;
using SnowTown.Art.Sounds.Effects;
using SnowTown.Art.Sounds.Music;
using SnowTown.Art.Sounds.Sheets;
using SnowTown.Art.Sounds.Songs;
using SnowTown.Art.Sounds.Synthesis;

namespace SnowTown.Art.Sounds;

/// <summary>All music, effects and voices.</summary>
static class SoundFamily
{
    public static Family Family => new("sounds", Make) { Sheets = SoundSheet.Draw };

    static readonly Effect[] Effects = [.. ButtonSounds.All, .. RewardSounds.All, .. RunSounds.All, .. GirlSounds.All,
        .. PresentMusic.All, .. MakeupSounds.All, .. FaceSounds.All, .. PlaceSounds.All, .. SkiJumpSounds.All,
        .. ShopSounds.All, .. SpaSounds.All, .. SalonSounds.All, .. KitchenSounds.All, .. ClinicSounds.All, .. PartySounds.All,
        .. PhotoSounds.All];

    static readonly (string Path, Func<Song> Write)[] Songs =
    [
        ("bgm/snow_star_map", TownMap.Write),
        ("bgm/snow_star_activities", Salon.Write),
        ("bgm/snow_star_activities_care", WarmWater.Write),
        ("bgm/snow_star_ski", FreeSki.Write),
        ("bgm/snow_star_activities_restaurant", Kitchen.Write),
        ("bgm/snow_star_competition", SkiJump.Write),
        ("bgm/snow_star_party", Party.Write),
    ];

    /// <summary>Every sound with its path below <c>Sounds/</c>, the long ones first.</summary>
    public static IEnumerable<(string Path, double Spread, Func<Sound> Render)> Everything() =>
        Songs.Select(s => (s.Path, 0.0, (Func<Sound>)(() => SongRenderer.Render(s.Write()))))
            .Concat(Effects.SelectMany(e => e.Takes()).Select(e => (e.Path, e.Spread, (Func<Sound>)e.Render)));

    /// <summary>
    /// Sounds finish in no fixed order and several threads use the same pack at once, so Record
    /// must not rely on order or on shared state of its own.
    /// </summary>
    static void Make(PackWriter pack) =>
        Everything().AsParallel().ForAll(sound => Piece.Of(sound, Record).AddTo(pack));

    static void Record(PackWriter pack, (string Path, double Spread, Func<Sound> Render) sound) =>
        pack.Add("Sounds/" + sound.Path, ToClip(sound.Render(), sound.Spread));

    /// <summary>A little dither noise keeps quiet tails clean.</summary>
    internal static AudioClip ToClip(Sound sound, double spread)
    {
        // The fixed seed gives the same dither on each run, and one generator per clip keeps
        // parallel clips from disturbing each other.
        var dither = new Noise(5);
        var samples = new short[sound.Length * 2];
        var left = sound.Left;
        var right = sound.Right;
        for (var i = 0; i < sound.Length; i++)
        {
            samples[2 * i] = Round(left[i]);
            samples[2 * i + 1] = Round(right[i]);
        }
        return new AudioClip(samples, 2, Sound.Rate) { Spread = (float)spread };

        // The clamp matters at full scale: 1.0 gives 32767, and dither that pushes it to 32768
        // would no longer fit a short.
        short Round(float value) =>
            (short)Math.Clamp(Math.Round(value * 32767 + (dither.Next() + dither.Next()) * 0.5), short.MinValue, short.MaxValue);
    }
}

/*
 * Turns clip names into resource paths: callers take a list from the shared map, one name of it is
 * drawn by chance, and the folder is put before it.
 */
using SnowTown.Foundation.Extensions;

namespace SnowTown.Presentation.Sounds;

/// <summary>Which clips belong to the common sounds. A game may bring its own under "CustomSoundMapping".</summary>
public sealed class SoundMapping : EngineObject
{
    static readonly PerRun<SoundMapping?> _map = new(() => null);

    public List<string> GeneralButtonClick = ["general_button"];
    public List<string> MenuSlideIn = ["menu_slide_in"];
    public List<string> MenuSlideOut = ["menu_slide_out"];
    public List<string> MatchStart = ["match_start"];
    public List<string> MatchEndList = ["match_start"];

    /// <summary>
    /// Looked up on first use and then kept: the game's own mapping wins, then the common one, then
    /// the names above.
    /// </summary>
    public static SoundMapping Map =>
        _map.Value ??= Resources.Get<SoundMapping>("CustomSoundMapping") ?? Resources.Get<SoundMapping>("SoundMapping") ?? new();

    public static string GetSoundClipPathForEventType(IReadOnlyList<string> soundList) =>
        GetSoundClipPathForEventType(soundList.GetRandomItem());

    public static string GetSoundClipPathForEventType(string soundName) => $"Sounds/{soundName}";
}

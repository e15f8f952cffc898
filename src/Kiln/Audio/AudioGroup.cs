/*
 * Hands out one shared volume and mute setting per name, made when the name is first asked for.
 */
namespace Kiln;

/// <summary>Sounds that are made louder and quieter together.</summary>
public class AudioGroup
{
    /// <summary>
    /// Case doesn't matter: "Music" and "music" share a group.
    /// </summary>
    static readonly PerRun<Dictionary<string, AudioGroup>> _groups = new(() => new(StringComparer.OrdinalIgnoreCase));

    AudioGroup() { }

    public float Volume { get; set; } = 1;
    public bool Mute { get; set; }

    public static AudioGroup Named(string name)
    {
        var groups = _groups.Value;
        return groups.TryGetValue(name, out var group) ? group : groups[name] = new AudioGroup();
    }
}

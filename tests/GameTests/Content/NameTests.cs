using SnowTown.Playing;

namespace SnowTown.Content;

/// <summary>A misspelled name, or one whose asset was dropped, shows only where a player misses something.</summary>
public class NameTests
{
    static readonly HashSet<string> NeedNothing =
    [
        "27/100", "N/A", "Returns True/False", "application/json",                                 // texts
        "soundMute/Main", "Sprite/Category",                                 // a setting, a folder
        "debug/debug_settings",                                              // only for developers who bring it
        "Places/Evening/Sky",                                                // only while the build takes that picture
        "role/role_shadow",                                                  // the light itself casts her shadow
        "jump/jump_role_anim",                                               // made when the first jumper comes
        "50head/role_1",                                                     // a face on a list that isn't shown yet
        "particle/Particle_nail_star_001", "particle/Particle_nail_star_002",   // of a nail salon that the town doesn't have
    ];

    [Fact]
    public void EveryPathInTheCodeLeadsToSomething()
    {
        using var game = Player.Start(new() { Scene = "CoverPage" });
        var paths = SourceCode.Find("""(?<!\$)"(\w[\w ]*(?:/[\w -]+)+(?<!_))"(?!\s*\+)""").Except(NeedNothing).ToList();
        Assert.True(paths.Count > 50, "paths are written in another way now");
        var gone = paths.FindAll(path => !Exists(path));
        Assert.True(gone.Count == 0, string.Join("\n", gone));
    }

    [Fact]
    public void EverySetOfMotionsHasAllItsClips()
    {
        using var game = Player.Start(new() { Scene = "CoverPage" });
        var sets = game.PathsOf<StateGraph>().ToList();
        Assert.NotEmpty(sets);
        Assert.All(sets, set => Assert.NotEmpty(Resources.Get<StateGraph>(set)!.Clips));
        Assert.Empty(game.Journal.Errors);
    }

    static bool Exists(string path) =>
        Has<ObjectTemplate>(path) || Has<Sprite>(path) || Has<AudioClip>(path) || Has<AudioClip>($"Sounds/{path}")
            || Has<Texture>(path)
        || Has<TextFile>(path) || Has<Material>(path) || Has<AnimationClip>(path) || Shader.Find(path) != null;

    static bool Has<T>(string path) where T : EngineObject => Resources.Get<T>(path) != null;
}

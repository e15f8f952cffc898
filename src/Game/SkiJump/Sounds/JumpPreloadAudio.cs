/*
 * Holds four audio sources on child objects: a role and a sled sound for success, and the same for
 * failure. OnWake makes them, the two preload methods fill in their clips, and PlayLandAudios
 * sounds one pair. Both outcomes are loaded beforehand, so the result need not be known until the
 * landing; the landing style must be, since it selects the sled clips.
 */
using SnowTown.Kit.Sounds;
using SnowTown.SkiJump.Data;

namespace SnowTown.SkiJump.Sounds;

/// <summary>The sounds of a landing, ready before she touches the snow.</summary>
public sealed class JumpPreloadAudio : SceneComponent
{
    static readonly (string Success, string Fail)[] SledSounds =
    [
        (JumpConfigData.SFX_SLED_LAND_SUCCESS01, JumpConfigData.SFX_SLED_LAND_FAIL01),
        (JumpConfigData.SFX_SLED_LAND_SUCCESS02, JumpConfigData.SFX_SLED_LAND_FAIL02),
        (JumpConfigData.SFX_SLED_LAND_SUCCESS03, JumpConfigData.SFX_SLED_LAND_FAIL03),
    ];

    AudioSource _landSuccessRoleAudio = null!, _landFailRoleAudio = null!, _landSuccessSledAudio = null!,
        _landFailSledAudio = null!;

    protected override void OnWake()
    {
        (_landSuccessRoleAudio, _landFailRoleAudio) = (AddSource("RoleSuccess"), AddSource("RoleFail"));
        (_landSuccessSledAudio, _landFailSledAudio) = (AddSource("SledSuccess"), AddSource("SledFail"));
    }

    public void PreloadRoleAudios()
    {
        LoadAudio(_landSuccessRoleAudio, JumpConfigData.SFX_CROWD_APPLAUDED);
        LoadAudio(_landFailRoleAudio, JumpConfigData.SFX_PLAYER_LAND_FAILURE);
    }

    /// <summary>Any other style sounds like the last one.</summary>
    public void PreloadSledAudios(int landingStyle)
    {
        // Styles 0 and 1 take their own entry; 2, but also -1 or 7, takes the third, so the index
        // never leaves the table.
        var (success, fail) = landingStyle is 0 or 1 ? SledSounds[landingStyle] : SledSounds[^1];
        LoadAudio(_landSuccessSledAudio, success);
        LoadAudio(_landFailSledAudio, fail);
    }

    public void PlayLandAudios(bool success)
    {
        LumoAudio.PlayTargetSound((success ? _landSuccessRoleAudio : _landFailRoleAudio).Object);
        LumoAudio.PlayTargetSound((success ? _landSuccessSledAudio : _landFailSledAudio).Object);
    }

    /// <summary>Without a clip of that name the source keeps its own.</summary>
    static void LoadAudio(AudioSource source, string name)
    {
        if (Resources.Get<AudioClip>($"Sounds/{name}") is { } clip)
            source.Clip = clip;
    }

    /// <summary>
    /// The source must not start by itself: its sound belongs to the landing.
    /// </summary>
    AudioSource AddSource(string name) => Object.Child(name).Add<AudioSource>(source => source.PlayOnStart = false);
}

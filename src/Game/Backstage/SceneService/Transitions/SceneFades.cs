/*
 * Two covers for a scene switch, both following the stage and Progress that SceneTransition keeps.
 * Each adds its cover in OnWake and sets its alpha from Opacity in every late frame. The crossfade
 * also sends the main camera's picture into a texture, which its cover goes on showing over the
 * new scene.
 */
namespace SnowTown.Backstage.SceneService.Transitions;

/// <summary>Through a colour.</summary>
public sealed class SceneFadeOutIn : SceneTransition
{
    Picture _cover = null!;

    public Color fadeColor = new(0, 0, 0);

    /// <summary>Otherwise the colour is there, or gone, at once.</summary>
    public bool fadeIn = true, fadeOut = true;

    /// <summary>
    /// With fadeIn off, the colour stays full through the whole way in and drops to 0 at Done.
    /// </summary>
    public float Opacity => !fadeOut && CurrentStage == Stage.Out || !fadeIn && CurrentStage == Stage.In ? 1
        : CurrentStage == Stage.Done ? 0 : Progress;

    protected override void OnWake()
    {
        base.OnWake();
        _cover = AddCover<Picture>();
    }

    protected override void OnStartTransitionOut() => OnLateFrame();
    protected override void OnLateFrame() => _cover.Color = fadeColor with { A = Opacity };
}

/// <summary>The old scene pales over the new one.</summary>
public sealed class SceneCrossfade : SceneTransition
{
    LivePicture _cover = null!;
    RenderTexture? _targetTexture;

    public float Opacity => CurrentStage switch
    {
        Stage.Out or Stage.Limbo => 1,
        Stage.In => Progress,
        _ => 0,
    };

    public override void OnActivate()
    {
        // Made before the base call, which starts the routine that hands this texture to the
        // camera.
        _cover.Texture = _targetTexture = new RenderTexture(Screen.PixelWidth, Screen.PixelHeight);
        base.OnActivate();
    }

    protected override void OnWake()
    {
        base.OnWake();
        _cover = AddCover<LivePicture>();
    }

    protected override void OnStartTransitionOut()
    {
        Camera.Main?.Target = _targetTexture;
        // The camera now draws into the texture, so the cover must turn opaque at once.
        OnLateFrame();
    }

    protected override void OnLateFrame() => _cover.Color = new(1, 1, 1, Opacity);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _targetTexture?.DestroyNow();
    }
}

/*
 * Creates every effect once, in the constructor, and replays it on demand instead of instantiating
 * it anew for each coin or landing. The runner's Body must exist by then, since the effects hang
 * on her spine, her feet and her picture. As these belong to the girl and not to this class,
 * Destroy has to be called to take the effects off her.
 */
using SnowTown.Kit;

namespace SnowTown.FreeSki.Runner;

/// <summary>Light, snow and the sound of her skis, which go with her.</summary>
sealed class RunnerEffects
{
    readonly Particles _sparkle, _burst, _puff, _shield;
    readonly Carving _carving;
    readonly SceneObject _glide;

    public RunnerEffects(CharacterMoveControl runner)
    {
        var (body, feet) = (runner.Body, runner.Transform);
        Aura = LumoLoad.Instantiate<Particles>("magneteffect", body.Spine)!;
        _sparkle = LumoLoad.Instantiate<Particles>("gold_Effect", body.Spine)!;
        _burst = LumoLoad.Instantiate<Particles>("collider_effect", feet)!;
        _puff = LumoLoad.Instantiate<Particles>("landing_effect", feet)!;
        _shield = LumoLoad.Instantiate<Particles>("protection_effect", feet)!;
        // On the picture and not on the runner, because the picture swings in her lane by itself.
        _carving = body.Picture.Add<Carving>(carving => carving.Runner = runner);
        _glide = runner.Object.Child("Glide");
        _glide.Add<GlideSound>(glide => glide.Runner = runner);
    }

    /// <summary>Of the magnet.</summary>
    public Particles Aura { get; }

    public void Destroy()
    {
        foreach (var effect in (ReadOnlySpan<Particles>)[Aura, _sparkle, _burst, _puff, _shield])
            effect.Object.Destroy();
        // Just the component goes; the picture it sits on is the girl herself.
        _carving.Destroy();
        // Takes the GlideSound and its audio source along, as both sit on this child.
        _glide.Destroy();
    }

    /// <summary>As long as nothing can happen to her, it is seen.</summary>
    public void ShowProtection(bool isSafe)
    {
        if (isSafe)
            _shield.Play();
        else
            _shield.Stop();
    }

    public void Sparkle() => Again(_sparkle);
    public void PlayLanding() => Again(_puff);

    public void PlayHit(float height = 0.5f)
    {
        // The burst hangs at her feet, so the height is measured from there and set anew for each
        // hit.
        _burst.Transform.LocalPosition = new(0, height, 0);
        Again(_burst);
    }

    /// <summary>Also while it still plays.</summary>
    static void Again(Particles effect)
    {
        // Stopping first makes Play start from the beginning, so two coins in quick succession
        // both give a burst.
        effect.Stop();
        effect.Play();
    }
}

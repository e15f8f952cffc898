/*
 * Fills a ring while steam or perfume is blown at her, and finishes when it is full. OnFrame does
 * the work: it starts or stops the cloud, and moves m_Amount, which the ring shows, with the
 * clock. m_category picks steam or perfume and has to be set before OnStart, which fixes the
 * cloud's look once.
 */
using SnowTown.Look;

namespace SnowTown.Spa.Tools;

/// <summary>Steam and perfume: hold it before her face until the ring is full.</summary>
public sealed class SpaCloudButton : SpaDragButton
{
    const float FillSpeed = 0.4f, EmptySpeed = 3.3f;   // a second
    const float RingSize = 92, FromCamera = 1.5f;

    float m_Amount;
    Picture _ring = null!;
    Particles _cloud = null!;

    bool IsSteam => m_category == SpaCategory.Steam;

    /// <summary>
    /// 2.5 seconds to fill the ring and 0.3 to spare: 2.8.
    /// </summary>
    public override float WorkSeconds => 1 / FillSpeed + 0.3f;
    /// <summary>
    /// Perfume works wherever it is held; steam has to be over her head.
    /// </summary>
    protected override bool IsAtWork => !IsSteam || base.IsAtWork;
    protected override string Sound => IsSteam ? "sound_effect/hospital_05_spray" : "sound_effect/spa_10_perfume";

    protected override void OnStart()
    {
        base.OnStart();
        var ground = Ui.Picture(Object, "Ring", Sprites.Ring, RingSize, RingSize).At(-130, -30);   // beside her face
        ground.Color = Palette.Plum.ToColor().WithAlpha(0.25f);
        _ring = Ui.Picture(ground.Object, "Filled", Sprites.Ring, RingSize, RingSize);
        (_ring.Fill, _ring.FillAmount, _ring.Color) = (Fill.Radial, 0, Palette.Yellow.ToColor());
        ground.Object.ActiveSelf = false;
        _cloud = new SceneObject("Cloud", Girl.Transform).Add<Particles>(cloud => (cloud.Loop, cloud.Settings) = (true, new()
        {
            Rate = IsSteam ? 13 : 18, Life = new(0.9f, 1.5f), Speed = new(0.05f, 0.14f), Growth = IsSteam
                ? 2.6f
                : 1.3f, Size = IsSteam ? new(0.030f, 0.062f) : new(0.014f, 0.028f),
            Shape = Emitter.Cone, Angle = IsSteam
                ? 50
                : 30, Extent = new(0.01f), Gravity = new(0, 0.05f, 0), World = true, Most = 90, Picture = IsSteam
                ? null
                : "icons/heart",
            From = Color.White.WithAlpha(IsSteam ? 0.24f : 1), To = Color.White.WithAlpha(0),
        }));
    }

    protected override void OnDestroyed()
    {
        // The cloud hangs on the girl, not on this button, so it would outlive it.
        _cloud.Object.Destroy();
        base.OnDestroyed();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        _ring.Transform.Parent!.Object.ActiveSelf = m_Amount > 0;
        var works = IsHeld && !m_Finished && IsAtWork;
        if (works)
            Blow();
        else
            _cloud.Stop();
        if (m_Finished)
            return;
        // Three rates: it fills at work, waits while held away from her, and empties when let go.
        // From half full it is empty in about 0.15 seconds.
        m_Amount = Math.Clamp(m_Amount + (works ? FillSpeed : IsHeld ? 0 : -EmptySpeed) * Clock.Delta, 0, 1);
        _ring.FillAmount = m_Amount;
        if (m_Amount < 1)
            return;
        if (IsSteam)
            Girl.EraseTextures(m_category);
        Finish();
    }

    void Blow()
    {
        _cloud.Transform.Position = Camera.Main!.ToWorld(Tip, FromCamera);
        _cloud.Transform.LookAt(Girl.Map[SpaData.Nose].Place);
        _cloud.Play();
    }

    protected override void OnFinished()
    {
        // OnFrame leaves the amount alone once the work is done, so without this the full ring
        // would stay on show.
        m_Amount = 0;
        base.OnFinished();
    }
}

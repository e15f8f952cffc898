/*
 * Moves a shower over the girl's head and, on Pour, sprays tinted particles while runlets of the
 * same colour flow. Show and Pour don't move the object themselves: they tween _up, and
 * OnLateFrame turns it into a position above her head. Salon must be set before OnWake passes it
 * to the runlets, so Create sets it while adding the component.
 */
using SnowTown.HairSalon.OnHair;
using SnowTown.Kit;

namespace SnowTown.HairSalon.Colours;

/// <summary>Hangs above her and pours dye over all of her hair.</summary>
public sealed class DyeShower : SceneComponent
{
    const float Above = 0.235f, Away = 0.35f, SlideSeconds = 0.4f;   // metres over the middle of her head
    const float DipSeconds = 0.1f, Dip = 0.03f, PourSeconds = 0.55f;
    const float Drops = 110;   // a second

    Particles m_PaintHairParticle = null!;
    Runlets _runlets = null!;
    /// <summary>
    /// Height above the pouring place: 0 when it is down, Away when it is up and out of sight.
    /// </summary>
    float _up = Away;

    public HairSalonRoleControl Salon { get; set; } = null!;

    public static DyeShower Create(HairSalonRoleControl salon)
    {
        var shower = Resources.Get<ObjectTemplate>("Places/SalonShower")!.Create();
        shower.Name = "ColorShower";
        return shower.Add<DyeShower>(it => it.Salon = salon);
    }

    protected override void OnWake()
    {
        var spray = Object.Child("m_PaintHairParticle");
        spray.Transform.LocalAngles = new(90, 0, 0);
        m_PaintHairParticle = spray.Add<Particles>(drops => drops.Settings = new()
        {
            Rate = 420, Seconds = PourSeconds, Life = new(0.10f, 0.16f), Speed = new(0.9f, 1.2f), Size = new(0.008f, 0.015f),
            Shape = Emitter.Cone, Angle = 22, Extent = new(0.035f),
            From = Color.White, To = Color.White.WithAlpha(0.6f), World = true, Most = 160,
        });
        _runlets = Object.Add<Runlets>(it => it.Salon = Salon);
    }

    /// <summary>Down from the ceiling, or up again.</summary>
    public void Show(bool down) =>
        Tween.Value(Object, _up, down ? 0 : Away, SlideSeconds, up => _up = up).With(down ? Ease.OutBack : Ease.InQuad);

    public void Pour(Color color)
    {
        m_PaintHairParticle.Tint = _runlets.Tint = color;
        m_PaintHairParticle.Stop();
        m_PaintHairParticle.Play();
        // A short dip and back, which starts from 0 whatever _up was. The shower should therefore
        // be all the way down before Pour is called, or it jumps.
        Tween.Value(Object, 0, -Dip, DipSeconds, up => _up = up).With(Ease.OutBack)
            .Then(() => Tween.Value(Object, -Dip, 0, DipSeconds, up => _up = up));
        _runlets.Flow = Drops;
        Run(LumoWait.WaitForTime(PourSeconds, () => _runlets.Flow = 0));
    }

    protected override void OnLateFrame()
    {
        // Placed anew each frame from her head, so it follows her when she moves.
        Transform.Position = Salon.AroundHead(new(0, Above + _up, 0));
        Transform.LocalAngles = default;
        // Drawn as soon as it leaves the upper place, and hidden again only when _up is back at
        // Away.
        Object.Get<MeshRenderer>(Search.Below)!.Enabled = _up < Away;
    }
}

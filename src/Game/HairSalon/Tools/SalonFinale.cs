using SnowTown.Kit.Sounds;
using SnowTown.Kit.Touch;
using SnowTown.Look;

namespace SnowTown.HairSalon.Tools;

/// <summary>All strands are rolled up: oil runs down her hair, the curlers pop off, and she shakes it out.</summary>
public sealed class SalonFinale : SceneComponent
{
    const int Curlers = 3;
    const float ComesIn = 1, DripsFor = 2.5f, ShakesFor = 3.1f;

    readonly List<HairSalonCurlerView> _curled = [];

    public HairSalonRoleControl Salon { get; set; } = null!;
    public SalonChair Chair { get; set; } = null!;
    public HairSalonSwitchAnimationSignal switchAnimation { get; set; } = null!;

    public void Curled(HairSalonCurlerView curler)
    {
        _curled.Add(curler);
        if (_curled.Count == Curlers)
            Run(Finish());
    }

    IEnumerator Finish()
    {
        using (new TouchBreak())
        {
            yield return Wait.RealSeconds(ComesIn);
            yield return Drip();
            ShakeOut();
            yield return Wait.RealSeconds(ShakesFor);
        }
        _curled[^1].Done();
    }

    IEnumerator Drip()
    {
        var oil = Ui.Icon(Object, "salon_oil", "oil", 150).At(-500, 250);
        Tween.Move(oil.Object, new(-40, 250, 0), ComesIn).With(Ease.OutBack);
        yield return Wait.RealSeconds(ComesIn);
        Tween.Turn(oil.Object, new(0, 0, 150), 0.3f);
        for (var i = 0; i < 5; i++)
        {
            var drop = Ui.Picture(Object, "Drop", SalonPictures.Drop, 20, 28).At(-30, 190);
            drop.Color = Palette.Yellow.ToColor();
            Tween.MoveAxis(drop.Object, Axis.Y, 40, DripsFor / 5).With(Ease.InQuad).Then(drop.Object.Destroy);
            yield return Wait.RealSeconds(DripsFor / 5);
        }
        Tween.Move(oil.Object, new(-800, 400, 0), 0.4f).With(Ease.InBack).Then(oil.Object.Destroy);
    }

    void ShakeOut()
    {
        for (var i = 0; i < _curled.Count; i++)
            _curled[i].PopOff(i * 0.15f);
        Chair.Turn(toUs: true);
        Salon.Role.Animation.Play(HairSalonData.Instance.CA_Salon_Look);
        LumoAudio.PlaySound("voice/player@salon_smile");
    }
}

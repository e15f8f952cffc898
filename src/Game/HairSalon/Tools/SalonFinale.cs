using SnowTown.HairSalon.OnHair;
using SnowTown.Kit.Sounds;

namespace SnowTown.HairSalon.Tools;

/// <summary>All strands are rolled up: oil runs down her hair, the curlers pop off, and she shakes it out.</summary>
public sealed class SalonFinale : SceneComponent
{
    const int Curlers = 3;
    const float ComesIn = 1, DripsFor = 2.5f, ShakesFor = 3.1f;

    const float AboveHead = 0.21f, Upright = -150, Pours = 28, Drops = 34;   // metres, degrees, a second

    static readonly Vector3 Aside = new(0.5f, 0.22f, 0);

    readonly List<HairSalonCurlerView> _curled = [];

    public HairSalonRoleControl Salon { get; set; } = null!;
    public SalonChair Chair { get; set; } = null!;

    /// <summary>Runs down her hair.</summary>
    public Runlets Oil { get; set; } = null!;

    public void Curled(HairSalonCurlerView curler)
    {
        _curled.Add(curler);
        if (_curled.Count == Curlers)
            Run(Finish());
    }

    IEnumerator Finish()
    {
        yield return Wait.Seconds(ComesIn);
        yield return Drip();
        ShakeOut();
        yield return Wait.Seconds(ShakesFor);
        _curled[^1].Done();
    }

    /// <summary>A golden bottle bows over her crown. It does so on the way, or it would dip into her head.</summary>
    IEnumerator Drip()
    {
        var crown = Salon.AroundHead(new(0, AboveHead, 0));
        var oil = Resources.Get<ObjectTemplate>("Places/SalonOil")!.Create();
        oil.Name = "salon_oil";
        (oil.Transform.Position, oil.Transform.LocalAngles) = (crown + Aside, new(0, 0, Upright));
        Tween.Move(oil, crown, ComesIn).With(Ease.OutBack);
        Tween.Turn(oil, new(0, 0, Pours), ComesIn).With(Ease.OutBack);
        yield return Wait.Seconds(ComesIn);
        LumoAudio.PlaySound("sound_effect/hair_01_shampoo");
        Oil.Flow = Drops;
        Salon.Hair.Feel(good: true, shutsEyes: true);
        yield return Wait.Seconds(DripsFor);
        Oil.Flow = 0;
        Salon.Hair.Feel();
        Tween.Turn(oil, new(0, 0, Upright), ComesIn / 2).With(Ease.InBack);
        Tween.Move(oil, crown + Aside, ComesIn / 2).With(Ease.InBack).Then(oil.Destroy);
        yield return Wait.Seconds(ComesIn / 2);
    }

    void ShakeOut()
    {
        for (var i = 0; i < _curled.Count; i++)
            _curled[i].PopOff(i * 0.15f);
        Salon.Hair.Curl();
        Chair.Turn(toUs: true);
        Salon.Role.Animation.Play(HairSalonData.Instance.CA_Salon_Look);
        LumoAudio.PlaySound("voice/player@salon_smile");
    }
}

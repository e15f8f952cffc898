using SnowTown.HairSalon.OnHair;
using SnowTown.Look;
using SnowTown.Look.Parts;

namespace SnowTown.HairSalon.Colours;

/// <summary>A hand that strokes down her hair: so dye is painted.</summary>
public sealed class HairPaintGuide : SceneComponent
{
    const float time = 1.1f, Pause = 0.3f;   // seconds
    const int Times = 2;

    const int Steps = 10;

    /// <summary>From the middle of her head.</summary>
    static readonly Vector3 Begin = new(0.9f, 0.6f, 0.4f);

    /// <summary>Places on the hair that she wears, from the crown down; the second and third pull the way towards them.</summary>
    int[] m_PathTrans = [];

    Hand? m_MoveHand;
    Routine? _passes;

    public HairSalonRoleControl Salon { get; set; } = null!;

    public void PlayGuide()
    {
        HideGuide();
        if (Salon.Map is not { } map)
            return;
        var way = map.Down(map.Towards(Begin), Steps);
        m_PathTrans = [way[0], way[way.Length / 3], way[way.Length * 2 / 3], way[^1]];
        _passes = Run(Passes(map));
    }

    public void HideGuide()
    {
        _passes?.Stop();
        m_MoveHand.OrNone()?.Object.Destroy();
        m_MoveHand = null;
    }

    IEnumerator Passes(HairMap map)
    {
        m_MoveHand = Ui.Hand(Object);
        for (var pass = 0; pass < Times; pass++)
        {
            Tween.Value(m_MoveHand.Object, 0, 1, time, share => m_MoveHand.Transform.LocalPosition = new(OnWay(map, share), 0)).With(Ease.InOutSine);
            yield return Wait.Seconds(time + Pause);
        }
        HideGuide();
    }

    Vector2 OnWay(HairMap map, float t)
    {
        var (a, b, c, d) = (map[m_PathTrans[0]], map[m_PathTrans[1]], map[m_PathTrans[2]], map[m_PathTrans[3]]);
        return Interface.SeenOn(Transform, (1 - t) * (1 - t) * (1 - t) * a + 3 * t * (1 - t) * (1 - t) * b + 3 * t * t * (1 - t) * c + t * t * t * d);
    }
}

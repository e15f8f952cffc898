using SnowTown.Look;
using SnowTown.Look.Parts;

namespace SnowTown.HairSalon.Colours;

/// <summary>A hand that strokes down her hair: so dye is painted.</summary>
public sealed class HairPaintGuide : SceneComponent
{
    const float time = 1.1f, Pause = 0.3f;   // seconds
    const int Times = 2;

    /// <summary>From the middle of her head, in metres; the second and third pull the way towards them.</summary>
    static readonly Vector3[] m_PathTrans = [new(0.10f, 0.12f, 0.1f), new(0.24f, 0.06f, 0.08f), new(0.10f, -0.06f, 0.08f), new(0.19f, -0.17f, 0.08f)];

    Hand? m_MoveHand;
    Routine? _passes;

    public HairSalonRoleControl Salon { get; set; } = null!;

    public void PlayGuide()
    {
        HideGuide();
        _passes = Run(Passes());
    }

    public void HideGuide()
    {
        _passes?.Stop();
        m_MoveHand.OrNone()?.Object.Destroy();
        m_MoveHand = null;
    }

    IEnumerator Passes()
    {
        m_MoveHand = Ui.Hand(Object);
        for (var pass = 0; pass < Times; pass++)
        {
            Tween.Value(m_MoveHand.Object, 0, 1, time, share => m_MoveHand.Transform.LocalPosition = new(OnWay(share), 0)).With(Ease.InOutSine);
            yield return Wait.Seconds(time + Pause);
        }
        HideGuide();
    }

    Vector2 OnWay(float t)
    {
        var (a, b, c, d) = (m_PathTrans[0], m_PathTrans[1], m_PathTrans[2], m_PathTrans[3]);
        var place = (1 - t) * (1 - t) * (1 - t) * a + 3 * t * (1 - t) * (1 - t) * b + 3 * t * t * (1 - t) * c + t * t * t * d;
        var seen = Camera.Main!.ToScreen(Salon.AroundHead(place));
        return Interface.PointOn(Transform, new(seen.X, seen.Y));
    }
}

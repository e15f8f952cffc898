/*
 * Shows how to paint by moving a hand along a path on the hair the girl wears. PlayGuide works out
 * the path and starts Passes, which strokes along it and then clears up. HideGuide can break this
 * off at any time, and PlayGuide calls it first, so two hands never show together.
 */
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

    Hand? m_MoveHand;
    Routine? _passes;

    public HairSalonRoleControl Salon { get; set; } = null!;

    public void PlayGuide()
    {
        HideGuide();
        if (Salon.Map is not { } map)
            return;
        var way = map.Down(map.Towards(Begin), Steps);   // on the hair that she wears
        // Four points of the path steer the curve; with 9 entries they are 0, 3, 6 and 8.
        _passes = Run(Passes(Way.Bezier(map[way[0]], map[way[way.Length / 3]], map[way[way.Length * 2 / 3]], map[way[^1]])));
    }

    public void HideGuide()
    {
        _passes?.Stop();
        m_MoveHand.OrNone()?.Object.Destroy();
        m_MoveHand = null;
    }

    IEnumerator Passes(Way way)
    {
        m_MoveHand = Ui.Hand(Object);
        for (var pass = 0; pass < Times; pass++)
        {
            Tween.Value(m_MoveHand.Object, 0, 1, time, share =>
                m_MoveHand.Transform.LocalPosition = new(Interface.SeenOn(Transform, way.At(share)), 0)).With(Ease.InOutSine);
            // The stroke takes 1.1 of these 1.4 seconds, so the hand rests at the tips before it
            // starts again.
            yield return Wait.Seconds(time + Pause);
        }
        HideGuide();
    }
}

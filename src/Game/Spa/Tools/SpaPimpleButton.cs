/*
 * Treats her spots with two tools from one class: m_category makes it the wand or the swab, and so
 * picks the list, the sound and the size. Work acts only when Reach returns a dot, and the guide
 * is shown from the start of a drag to its end. The tool that clears the last place of both lists
 * finishes for the pair.
 */
using SnowTown.Characters.Motion;
using SnowTown.Kit.Sounds;

namespace SnowTown.Spa.Tools;

/// <summary>A star wand that pops the strawberry dots, and a swab that dabs away the red round them.</summary>
public sealed class SpaPimpleButton : SpaDragButton
{
    const float DotSize = 0.026f, RingSize = 0.038f;   // metres of skin

    bool IsSwab => m_category == SpaCategory.PimpleSwab;
    protected override SpaItemData Places => IsSwab ? Girl.Data.m_PimpleSwabData : Girl.Data.m_PimpleData;

    protected override void OnQWDragStart(PointerEvent e)
    {
        base.OnQWDragStart(e);
        m_PlantControl.Guide.Show(Places);
    }

    protected override void Work(Vector2 uv, Vector2 way)
    {
        if (Places.Reach(uv) is not { } dot)
            return;
        LumoAudio.PlaySoundAt(Object, IsSwab ? "sound_effect/spa_04_cottonswabs" : "sound_effect/spa_03_acne");
        Girl.Erase(m_category, dot, IsSwab ? RingSize : DotSize);
        m_PlantControl.Pop(dot);
        if (!IsSwab)
        {
            m_PlantControl.HopOff(dot, "Spa/pimple_001");
            // Answer goes by what is left: pain at 6, 3 or 0, a funny reaction at 5 or 4.
            Girl.Character.Animation.PlayList([Answer(), SpaData.CA_Spa_CloseEyes]);
        }
        // Both lists count: a wand with no dots left is not finished while the swab still has
        // places.
        if (Girl.Data.m_PimpleData.IsAllFinished() && Girl.Data.m_PimpleSwabData.IsAllFinished())
            Finish();
    }

    /// <summary>"Ouch!" Then it only tickles, until she has forgotten.</summary>
    QWAnimationData? Answer() =>
        Places.Left % 3 == 0 ? SpaData.CA_Face_Pain : Girl.Character.Animation.Reaction(Feeling.Funny);

    protected override void OnQWDragEnd(PointerEvent e)
    {
        m_PlantControl.Guide.Show(null);
        base.OnQWDragEnd(e);
    }

    protected override void OnFinished()
    {
        // Whichever tool was last, her answer and the signal carry Pimple.
        m_category = SpaCategory.Pimple;
        base.OnFinished();
    }
}

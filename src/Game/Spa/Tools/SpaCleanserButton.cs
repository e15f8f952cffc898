/*
 * Lays foam or cream dab by dab as the base passes the points of a stroke to Work, and finishes
 * when no place on her face is open.
 */
namespace SnowTown.Spa.Tools;

/// <summary>Spreads foam, or cream for a mask. Where it has been everywhere, nothing is left below.</summary>
public sealed class SpaCleanserButton : SpaDragButton
{
    const int HalfDone = 4;

    protected override SpaItemData? Places => Girl.Data.m_PaintPosList;
    protected override string Sound => "sound_effect/spa_01_cleanser";

    protected override void Work(Vector2 uv, Vector2 way)
    {
        Girl.Coat.Stroke(uv, way);
        // Without this return, each dab made while Left stays at 4 would blow another bubble.
        if (Girl.Data.m_PaintPosList.Reach(uv) == null)
            return;
        if (Girl.Coat.IsFoam && Girl.Data.m_PaintPosList.Left == HalfDone)
            m_PlantControl.BlowBubble();
        if (!Girl.Data.m_PaintPosList.IsAllFinished())
            return;
        Girl.Coat.Spread();
        Girl.EraseTextures(m_category);
        Finish();
    }

    /// <summary>
    /// The base is not called, so the plate's OnSpread takes the place of her answer and the next
    /// signal.
    /// </summary>
    protected override void OnFinished() => m_PlantControl.OnSpread();
}

namespace SnowTown.Spa.Tools;

/// <summary>Spreads foam, or cream for a mask. Where it has been everywhere, nothing is left below.</summary>
public sealed class SpaCleanserButton : SpaDragButton
{
    const float Stride = 0.012f;   // of the texture, between two dabs

    Vector2? _last;

    protected override SpaItemData? Places => Girl.Data.m_PaintPosList;
    protected override string Sound => "sound_effect/spa_01_cleanser";

    protected override void OnQWDragStart(PointerEvent e)
    {
        _last = null;
        base.OnQWDragStart(e);
    }

    protected override void Work(Vector2 uv)
    {
        var from = _last ?? uv;
        var dabs = Math.Clamp((int)(Vector2.Distance(from, uv) / Stride), 1, 24);
        for (var i = 1; i <= dabs; i++)
        {
            var at = Vector2.Lerp(from, uv, i / (float)dabs);
            Girl.Coat.Stroke(at, uv - from);
            Girl.Data.m_PaintPosList.Reach(at);
        }
        _last = uv;
        if (!Girl.Data.m_PaintPosList.IsAllFinished())
            return;
        Girl.EraseTextures(m_category);
        Finish();
    }

    protected override void OnFinished() => m_PlantControl.OnSpread();
}

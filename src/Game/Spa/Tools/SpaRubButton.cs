namespace SnowTown.Spa.Tools;

/// <summary>Rubs marks away where it has to go: cool jelly moons below her eyes, a powder puff on red cheeks.</summary>
public sealed class SpaRubButton : SpaDragButton
{
    const float BrushSize = 0.036f;   // metres of skin

    protected override SpaItemData Places => m_category == SpaCategory.Pouch ? Girl.Data.m_PouchData : Girl.Data.m_ConcealerData;

    protected override string Sound =>
        m_category == SpaCategory.Pouch ? "sound_effect/spa_08_eyebags" : "sound_effect/spa_09_concealer";

    protected override void OnStart()
    {
        base.OnStart();
        Places.Clear();
    }

    protected override void OnQWDragStart(PointerEvent e)
    {
        base.OnQWDragStart(e);
        m_PlantControl.Guide.Show(Places);
    }

    protected override void Work(Vector2 uv, Vector2 way)
    {
        Girl.Erase(m_category, uv, BrushSize);
        if (Places.Reach(uv) is { } place)
            m_PlantControl.Pop(place);
        if (!Places.IsAllFinished())
            return;
        Girl.EraseTextures(m_category);
        Finish();
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        m_PlantControl.Guide.Show(null);
        base.OnQWDragEnd(e);
    }
}

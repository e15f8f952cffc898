using SnowTown.Characters.Motion;
using SnowTown.Kit.Sounds;

namespace SnowTown.Spa.Tools;

/// <summary>A star wand that pops the strawberry dots, and a swab that dabs away the red round them.</summary>
public sealed class SpaPimpleButton : SpaDragButton
{
    const float DotSize = 0.019f;   // metres of skin

    bool IsSwab => m_category == SpaCategory.PimpleSwab;
    SpaItemData Own => IsSwab ? Girl.Data.m_PimpleSwabData : Girl.Data.m_PimpleData;

    protected override void OnQWDragStart(PointerEvent e)
    {
        base.OnQWDragStart(e);
        m_PlantControl.Guide.Show(Own);
    }

    protected override void Work(Vector2 uv)
    {
        if (Own.Reach(uv) is not { } dot)
            return;
        LumoAudio.PlaySound(IsSwab ? "sound_effect/spa_04_cottonswabs" : "sound_effect/spa_03_acne");
        Girl.Erase(m_category, dot, DotSize);
        m_PlantControl.Pop(dot);
        if (!IsSwab && Own.Left == SpaData.m_PimplePos.Length - 1)   // the first one is a surprise
            Girl.Character.Animation.PlayList([new("face_pain", "voice/player@face_pain", WrapMode.Once), new("face_close_eye", "", WrapMode.Once)]);
        if (Girl.Data.m_PimpleData.IsAllFinished() && Girl.Data.m_PimpleSwabData.IsAllFinished())
            Finish();
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        m_PlantControl.Guide.Show(null);
        base.OnQWDragEnd(e);
    }

    protected override void OnFinished()
    {
        m_category = SpaCategory.Pimple;
        base.OnFinished();
    }
}

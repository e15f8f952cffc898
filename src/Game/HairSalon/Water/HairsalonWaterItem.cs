using SnowTown.HairSalon.OnHair;

namespace SnowTown.HairSalon.Water;

/// <summary>One spot on her hair: it gets foam, the foam is washed off, and it drips until it is dried.</summary>
public sealed class HairsalonWaterItem : SceneComponent
{
    const float showPaoNeedTime = 0.3f, clearPaoNeedTime = 0.3f;   // seconds below the tool
    const float ShowSeconds = 1, FadeSeconds = 1;
    const float ShakeSeconds = 0.5f;
    const float FoamReach = 0.3f, WaterReach = 1;   // metres of the interface

    bool hasShowPao, hasShowWater, hasClearWater;
    float showPaotime, clearPaotime, clearWatertime;
    Tween? m_Action;
    bool waterInShake;

    /// <summary>Which part of the wet hair dries with it.</summary>
    public int index { get; set; }

    public float clearWaterNeedTime { get; set; } = 0.8f;
    public Clinging m_pao { get; set; } = null!;
    public Clinging m_water { get; set; } = null!;

    public SceneObject Ring { get; set; } = null!;

    public bool Wants(HairsalonCategory step) => step switch
    {
        HairsalonCategory.Shampoo => !hasShowPao,
        HairsalonCategory.Shower => !hasShowWater,
        _ => !hasClearWater,
    };

    public bool IsWet => m_water is { Grown: > 0, Gone: 0 };

    /// <summary>Everything below the tool, however far: foam and water run down.</summary>
    bool IsInRect(Vector3 trigger, float x, float y) =>
        MathF.Abs(Transform.Position.X - trigger.X) < x && Transform.Position.Y - trigger.Y < y;

    /// <summary>True when foam comes up just now.</summary>
    public bool ShowPaoHit(Vector3 trigger, Action onComplete)
    {
        if (hasShowPao || !IsInRect(trigger, FoamReach, FoamReach) || (showPaotime += Clock.Delta) < showPaoNeedTime)
            return false;
        hasShowPao = true;
        Tween.Value(m_pao.Object, 0, 1, ShowSeconds, grown => m_pao.Grown = grown).Then(onComplete);
        return true;
    }

    public void ClearPaoHit(Vector3 trigger, Action onClear)
    {
        if (hasShowWater || !IsInRect(trigger, WaterReach, WaterReach) || (clearPaotime += Clock.Delta) < clearPaoNeedTime)
            return;
        hasShowWater = true;
        Tween.Value(m_pao.Object, 0, 1, FadeSeconds, gone => m_pao.Gone = gone).With(Ease.InQuad).Then(onClear);
    }

    /// <summary>From now on it drips.</summary>
    public void AddDropWater()
    {
        Tween.Value(m_water.Object, 0, 1, FadeSeconds, grown => m_water.Grown = grown);
        HairSalonDropWaterControl.Add(Object);
    }

    /// <summary>The part of the wet hair that dries just now; null: none.</summary>
    public int? ClearWaterHit(Vector3 trigger, Action onClear)
    {
        if (hasClearWater)
            return null;
        var isBelow = IsInRect(trigger, WaterReach, WaterReach);
        Shake(isBelow);
        if (!isBelow || (clearWatertime += Clock.Delta) < clearWaterNeedTime)
            return null;
        hasClearWater = true;
        Tween.Value(Object, 0, 1, FadeSeconds, gone => m_water.Gone = gone).Then(() =>
        {
            Tween.Cancel(m_water.Object);
            onClear();
        });
        Object.Get<HairSalonDropWaterControl>(Search.Below)?.Object.Destroy();
        return index;
    }

    public void StopWaterShake() => Shake(false);

    void Shake(bool on)
    {
        if (waterInShake == on)
            return;
        waterInShake = on;
        if (on && m_Action == null)
            m_Action = Tween.Value(m_water.Object, 0, 1, ShakeSeconds, shaken => m_water.Shaken = shaken)
                .Repeat(-1, backAndForth: true);
        m_Action?.Pause(!on);
    }
}

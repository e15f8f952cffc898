namespace SnowTown.HairSalon.Water;

/// <summary>One spot on her hair: it gets foam, the foam is washed off, and it drips until it is dried.</summary>
public sealed class HairsalonWaterItem : SceneComponent
{
    const float showPaoNeedTime = 0.3f, clearPaoNeedTime = 0.3f;   // seconds below the tool
    const float ShowSeconds = 1, FadeSeconds = 1;
    const float ShakeWay = 24, ShakeSeconds = 0.5f;
    const float FoamReach = 0.3f, WaterReach = 1;   // metres of the interface

    bool hasShowPao, hasShowWater, hasClearWater;
    float showPaotime, clearPaotime, clearWatertime;
    Tween? m_Action;
    bool waterInShake;

    /// <summary>Which part of the wet hair dries with it.</summary>
    public int index { get; set; }

    public float clearWaterNeedTime { get; set; } = 0.8f;
    public Picture m_pao { get; set; } = null!;
    public Picture m_water { get; set; } = null!;

    /// <summary>Everything below the tool, however far: foam and water run down.</summary>
    bool IsInRect(Vector3 trigger, float x, float y) =>
        MathF.Abs(Transform.Position.X - trigger.X) < x && Transform.Position.Y - trigger.Y < y;

    /// <summary>True when foam comes up just now.</summary>
    public bool ShowPaoHit(Vector3 trigger, Action onComplete)
    {
        if (hasShowPao || !IsInRect(trigger, FoamReach, FoamReach) || (showPaotime += Clock.Delta) < showPaoNeedTime)
            return false;
        hasShowPao = true;
        m_pao.Object.ActiveSelf = true;
        m_pao.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(m_pao.Object, Vector3.One, ShowSeconds).With(Ease.OutBack);
        m_pao.Color = Color.White.WithAlpha(0);
        Tween.Fade(m_pao.Object, 1, ShowSeconds).Then(onComplete);
        return true;
    }

    public void ClearPaoHit(Vector3 trigger, Action onClear)
    {
        if (hasShowWater || !IsInRect(trigger, WaterReach, WaterReach) || (clearPaotime += Clock.Delta) < clearPaoNeedTime)
            return;
        hasShowWater = true;
        Tween.Move(m_pao.Object, new(0, -40, 0), FadeSeconds).With(Ease.InQuad);
        Tween.Fade(m_pao.Object, 0, FadeSeconds).Then(() =>
        {
            m_pao.Object.ActiveSelf = false;
            onClear();
        });
    }

    /// <summary>From now on it drips.</summary>
    public void AddDropWater()
    {
        m_water.Object.ActiveSelf = true;
        Tween.Fade(m_water.Object, 1, FadeSeconds);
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
        Tween.Fade(m_water.Object, 0, FadeSeconds).Then(() =>
        {
            Tween.Cancel(m_water.Object);
            m_water.Object.ActiveSelf = false;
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
            m_Action = Tween.MoveAxis(m_water.Object, Axis.X, ShakeWay, ShakeSeconds).Repeat(-1, backAndForth: true);
        m_Action?.Pause(!on);
    }
}

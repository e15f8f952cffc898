using SnowTown.Presentation;

namespace SnowTown.SkiJump.Hills;

public enum HillTriggerAreaType
{
    None = 0,
    TakingOff = 1,
}

/// <summary>Something begins when she comes here.</summary>
public class JumpHillArea : GameView
{
    public HillTriggerAreaType _areaType;
    public Collider _mainArea = null!;

    bool _inited;

    public HillTriggerAreaType AreaType { get => _areaType; set => _areaType = value; }
    public Collider MainArea => _mainArea;

    protected override void OnStart()
    {
        base.OnStart();
        Init();
        _inited = true;
    }

    protected override void OnDestroyed()
    {
        if (_inited)
            Clean();
        base.OnDestroyed();
    }

    protected virtual void Init() => _mainArea.IsTrigger = true;
    protected virtual void Clean() { }
    protected virtual bool IsHitArea(Collider collider) => collider == _mainArea;

    public bool IsHit(Collider? collider) => collider != null && IsHitArea(collider);
}

/// <summary>The end of the table: here she has to jump, best in the middle of the window.</summary>
public sealed class JumpHillTakingOffArea : JumpHillArea
{
    Box _validBounds = new(new(-52, 0, 28.2f), new(12, 200, 35.2f));

    [Inject] public JumpSceneModuleBase SceneModuleBase { get; set; } = null!;

    /// <summary>Along the hill.</summary>
    public void SetValidAreaSize(float size)
    {
        var middle = _validBounds.Center.Z;
        _validBounds = new(_validBounds.Min with { Z = middle - size / 2 }, _validBounds.Max with { Z = middle + size / 2 });
    }

    /// <summary>0 in the middle of the window, -100 where it begins and before, 100 where it ends and beyond.</summary>
    public int GetAreaOffsetFactor(Vector3 position)
    {
        var window = SceneModuleBase.BaseControl is { UseFullTakeOffArea: true } ? _mainArea.Bounds : _validBounds;
        var factor = MathF.Round((position.Z - window.Center.Z) * 100 / (window.Size.Z / 2));
        return (int)Math.Clamp(factor, -100, 100);
    }
}

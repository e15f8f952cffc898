namespace SnowTown.Shell.Map;

/// <summary>The chair lift and the flags of the slope. While it is closed the chairs stand still and no flag flies.</summary>
sealed class SlopeLife : SceneComponent
{
    const float RideSeconds = 26, StartSeconds = 2.5f;
    const float FlagSeconds = 0.7f, FlagsApart = 0.14f, FlagFalls = 4;   // metres down its pole

    readonly List<(Transform Seat, float Start)> _chairs = [];
    readonly List<SceneObject> _flags = [];
    Vector3 _foot, _top;
    float _speed = 1, _way;

    public Transform Town { get; set; } = null!;

    public void Close()
    {
        _speed = 0;
        foreach (var flag in _flags)
        {
            flag.Transform.LocalPosition -= Vector3.UnitY * FlagFalls;
            flag.ActiveSelf = false;
        }
    }

    /// <summary>The lift starts, and the flags go up one after the other.</summary>
    public void Open()
    {
        Tween.Value(Object, _speed, 1, StartSeconds, speed => _speed = speed).With(Ease.InOutSine);
        for (var i = 0; i < _flags.Count; i++)
        {
            var flag = _flags[i];
            if (flag.ActiveSelf)
                continue;
            flag.ActiveSelf = true;
            Tween.MoveAxis(flag, Axis.Y, flag.Transform.LocalPosition.Y + FlagFalls, FlagSeconds).After(i * FlagsApart)
                .With(Ease.OutBack);
        }
    }

    protected override void OnWake()
    {
        for (var i = 1; Town.Find($"SlopeFlag{i}") is { } flag; i++)
            _flags.Add(flag.Object);
        if (Town.Find("LiftFoot") is not { } foot || Town.Find("LiftTop") is not { } top)
            return;
        (_foot, _top) = (foot.LocalPosition, top.LocalPosition);
        for (var i = 1; Town.Find($"Chair{i}") is { } chair; i++)
            _chairs.Add((chair, (chair.LocalPosition.Y - _foot.Y) / (_top.Y - _foot.Y)));
    }

    protected override void OnFrame()
    {
        _way += _speed * Clock.Delta / RideSeconds;
        for (var i = 0; i < _chairs.Count; i++)
            Ride(_chairs[i].Seat, _chairs[i].Start, isRising: i % 2 == 0);
    }

    /// <summary>Up on one rope, down on the other.</summary>
    void Ride(Transform seat, float start, bool isRising)
    {
        var share = (start + (isRising ? _way : -_way)) % 1;
        if (share < 0)
            share++;
        seat.LocalPosition = Vector3.Lerp(_foot, _top, share) + new Vector3(isRising ? -0.8f : 0.8f, 0.1f, 0);
        seat.LocalScale = new(Math.Min(1, Math.Min(share, 1 - share) * 14));   // round the wheel at the end
    }
}

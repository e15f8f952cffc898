namespace Kiln;

/// <summary>The clip that plays on an object and the one that fades away below it.</summary>
sealed class ClipBlend(SceneComponent owner, Action<string> tell)
{
    readonly record struct Voice(Playhead Head, BoundClip? Bones, BoundProperty[] Properties);

    readonly Dictionary<AnimationClip, BoundProperty[]> _properties = [];
    Rig? _rig;
    BonePose? _from;
    Voice? _now, _before;   // none before: a fade sets out from a pose that stands still
    float _fade, _speed = 1;
    double _faded, _seen;

    public Playhead? Head => _now?.Head;

    /// <summary>The clock's time of the present pose.</summary>
    public double Now => _seen;

    /// <summary>A living figure needs its pose in every frame, even a pose that stands still.</summary>
    public bool Lives => _rig is not null && Figure is not null;

    /// <summary>How much she breathes and sways.</summary>
    public float Life => Between(_now?.Head.Clip.Life ?? 0, _before?.Head.Clip.Life);

    LivingFigure? Figure => owner.Object.Get<LivingFigure>() is { Enabled: true } figure ? figure : null;

    bool IsFading => _faded < _fade;

    /// <summary>How far the present clip has taken over.</summary>
    float Share => IsFading ? Ease.Smooth.At((float)_faded / _fade) : 1;

    /// <param name="clip">What plays from now on.</param>
    /// <param name="place">Where it begins, 0 to 1.</param>
    /// <param name="fade">Seconds.</param>
    /// <param name="now">The clock's time.</param>
    public void Start(AnimationClip clip, float place, float fade, double now)
    {
        var bones = Bind(clip);
        if (_now is not null && Figure is { } figure && bones is not null)
        {
            _from ??= new(_rig!.Bones.Length);
            bones.Sample(place * clip.Seconds, _from);
            fade = MathF.Max(fade, figure.LeastFade(_rig!, _from, clip));
        }
        if (_now is not null && fade > 0)
            SetOut(fade, now);
        else
            _fade = 0;
        _seen = now;
        if (!_properties.TryGetValue(clip, out var properties))
            _properties[clip] = properties = BoundProperty.Bind(owner.Transform, clip.Tracks);
        foreach (var property in properties)
            property.Remember();
        _now = new(new(clip, place), bones, properties);
    }

    /// <summary>Forgets what played, so that nothing fades out of it.</summary>
    public void Clear() => (_now, _before, _fade) = (null, null, 0);

    public void Follow(double now, float speed)
    {
        var gone = now - _seen;
        _seen = now;
        Move(gone, speed);
    }

    /// <summary>Time runs on for both clips.</summary>
    public void Move(double seconds, float speed)
    {
        _speed = speed;
        _faded += seconds;
        _before?.Head.Move(seconds * speed, null);
        _now?.Head.Move(seconds * speed, tell);
    }

    /// <summary>Brings the pose of this moment to the object and what is below it.</summary>
    public void Apply()
    {
        if (_now is not { } now)
            return;
        foreach (var property in now.Properties)
            property.Apply(now.Head.Second, Share);
        if (_rig is null || now.Bones is null)
            return;
        var figure = Figure;
        now.Bones.Sample(now.Head.Second, _rig.Pose);
        if (IsFading)
        {
            _before?.Bones?.Sample(_before.Value.Head.Second, _from!);
            if (figure is null)
                _rig.Pose.Mix(_from!, 1 - Share);
            else
                figure.Mix(_rig, _from!, (float)_faded, _fade, now.Head.Clip.Glides || _before is { Head.Clip.Glides: true });
        }
        if (figure is null)
            _rig.Write();
        else
            figure.Finish(this, _rig);
    }

    /// <summary>The weight of one expression of the face.</summary>
    public float Face(Expression expression) =>
        Between(_now?.Bones?.Face(expression, _now.Value.Head.Second) ?? 0,
            _before?.Bones?.Face(expression, _before.Value.Head.Second));

    float Between(float now, float? before) => IsFading && before is { } old ? old + (now - old) * Share : now;

    /// <summary>
    /// The old clip runs on while it fades; who is interrupted in the middle of a fade goes on from where she is. So does who
    /// tumbles without control: rolling on past half a turn, she would flip over to the other side.
    /// </summary>
    void SetOut(float fade, double now)
    {
        _now!.Value.Head.Move((now - _seen) * _speed, null);
        if (_rig is not null)
            (_from ??= new(_rig.Bones.Length)).CopyFrom(_rig.Pose);
        _before = IsFading || _now.Value.Head.Clip.Life == 0 ? null : _now;
        (_fade, _faded) = (fade, 0);
    }

    BoundClip? Bind(AnimationClip clip)
    {
        if (clip.Bones.Length == 0)
            return null;
        if (_rig is null || _rig.IsLost)
        {
            Clear();
            (_rig, _from) = (new(owner.Transform), null);
        }
        var bound = _rig.Bind(clip);
        if (bound.FitsAnyBone)
            return bound;
        Log.Warning($"'{owner.Object.Name}' has none of the bones of the clip '{clip.ClipName}'");
        _rig = null;
        return null;
    }
}

namespace Kiln;

/// <summary>
/// What never stops on a figure, whatever clip plays: breath, balance, looks and blinks; lips that move with her voice; swinging
/// hair and skirts; feet that step instead of sliding when the clip changes. It stands on the object that plays the clips, above
/// the bone "Bip001".
/// </summary>
public class LivingFigure : SceneComponent
{
    const float ShortestFade = 0.3f, ShortestGlidingFade = 0.2f, LongestFade = 0.8f;
    const float BrightenSeconds = 2.5f, ShutSeconds = 0.12f, LaughSeconds = 0.2f, LeapSeconds = 0.2f;
    const float Delight = 0.5f;   // so far her head turns to what she cheers at
    const float FarthestStep = 1.2f, LongestStep = 0.1f;   // beyond them she was put somewhere else, or wasn't there

    Rig? _rig;
    LivingBody _body = null!;
    Feet _feet = null!;
    Springs _springs = null!;
    Joints _joints = null!;
    RejoicingLayer _rejoicing = null!;
    Fingers _leftFingers = null!, _rightFingers = null!;
    Breath _breath = new(0);
    Face _face = new([]);
    SkirtForm _skirt;
    Face.Mood _mood;
    readonly Clothes _clothes = new();
    double _time = double.MinValue;
    Vector3 _place;
    Quaternion _turn = Quaternion.Identity;

    /// <summary>People with different numbers breathe and blink at different times.</summary>
    public int Person
    {
        get;
        set
        {
            field = value;
            _breath = new(value);
        }
    }

    /// <summary>Whose eyes she meets; null: the viewer's.</summary>
    public Transform? LookAt { get; set; }

    /// <summary>0 to 1: how far also her head turns to whom she looks at.</summary>
    public float Attention { get; set; }

    /// <summary>What each hand holds fast; null: it does what the clip wants.</summary>
    public Grasp? LeftGrasp { get; set; }
    public Grasp? RightGrasp { get; set; }

    /// <summary>Air that blows through her hair and skirt, in metres a second, seen from her.</summary>
    public Vector3 Wind { get; set; }

    /// <summary>0 to 1: she shakes her head so that her hair flies outwards.</summary>
    public float Shakes { get; set; }

    /// <summary>She closes her eyes, whatever clip plays: there is water.</summary>
    public bool ShutsEyes { get; set; }

    /// <summary>Her mouth opens: how cold! How fast!</summary>
    public bool Gasps { get; set; }

    /// <summary>She laughs, whatever clip plays.</summary>
    public bool Laughs { get; set; }

    /// <summary>She leaps and laughs, whatever clip plays; what she holds is forgotten.</summary>
    public Rejoicing? Rejoicing { get; set; }

    /// <summary>The corners of her mouth rise slowly, whatever clip plays; when it is over they fall as slowly.</summary>
    public bool IsPleased { get; set; }

    /// <summary>Her lips move with it.</summary>
    public AudioSource? Voice { get; set; }

    /// <summary>No moment for a photograph.</summary>
    public bool IsBlinking => _breath.Blink() > 0;

    /// <summary>Finds face and skirt anew. It also happens by itself, a moment later.</summary>
    public void ChangedClothes() => _clothes.Clear();

    /// <summary>Nobody jumps from one pose into another: a longer way takes more time.</summary>
    internal float LeastFade(Rig rig, BonePose to, AnimationClip clip)
    {
        Fit(rig);
        return MathF.Min((clip.Glides ? ShortestGlidingFade : ShortestFade) + _feet.Way(rig.Pose, to), LongestFade);
    }

    internal void Mix(Rig rig, BonePose from, float faded, float fade, bool glides)
    {
        Fit(rig);
        _feet.Mix(rig.Pose, from, faded, fade, glides);
    }

    internal void Finish(ClipBlend clips, Rig rig)
    {
        Fit(rig);
        if (_clothes.HaveChanged(Object))
            Dress();
        _breath.MoveOn(clips.Now);
        _breath.AddTo(_body, clips.Life);
        var seconds = (float)Math.Clamp(clips.Now - _time, 0, LongestStep);
        _breath.Shut = Grown(_breath.Shut, ShutsEyes, seconds / ShutSeconds);
        _mood = new(
            Grown(_mood.Pleasure, IsPleased, seconds / BrightenSeconds),
            Grown(_mood.Laugh, Laughs || Rejoicing != null, seconds / LaughSeconds),
            Grown(_mood.Gasp, Gasps, seconds / ShutSeconds), Grown(_mood.Triumph, Rejoicing != null, seconds / LeapSeconds));
        Grasp(rig.Pose, seconds);
        _rejoicing.LayOver(Rejoicing, _mood.Triumph, clips.Now);
        _body.Take(rig.Pose);
        _body.Shift(_breath.HipShift(clips.Life) * _body.Scale);
        _feet.Stand(rig.Pose, leaps: _mood.Triumph > 0);
        if (MathF.Max(Attention, _mood.Triumph * Delight) is > 0 and var attention)
            TurnHead(attention);
        Swing(clips.Now);
        _joints.Finish(_skirt);
        _body.Write();
        var (aside, up) = Viewer();
        _face.Show(clips, _breath, clips.Life, Meet(aside, up), up, Voice?.Level ?? 0, _mood);
    }

    static float Grown(float share, bool grows, float by) => Math.Clamp(share + (grows ? by : -by), 0, 1);

    void Fit(Rig rig)
    {
        if (rig == _rig)
            return;
        _rig = rig;
        _body = new(rig);
        (_feet, _springs, _joints, _rejoicing) = (new(_body), new(_body), new(_body), new(rig));
        (_leftFingers, _rightFingers) = (new(_body, _body.Left, "L"), new(_body, _body.Right, "R"));
        _clothes.Clear();
    }

    void Dress()
    {
        _face = new(_clothes.Worn);
        _skirt = default;
        foreach (var renderer in _clothes.Worn)
            if (renderer.Mesh is { } mesh && SkirtForm.Of(mesh) is var skirt && skirt.Radius > _skirt.Radius)
                _skirt = skirt;
    }

    void Grasp(BonePose pose, float seconds)
    {
        _leftFingers.Close(pose, Rejoicing == null ? LeftGrasp : null, seconds);
        _rightFingers.Close(pose, Rejoicing == null ? RightGrasp : null, seconds);
    }

    void Swing(double now)
    {
        var seconds = (float)Math.Clamp(now - _time, 0, 1 / 30.0);
        var (place, turn) = (Transform.Position, Transform.Rotation);
        var travel = Vector3.Transform(place - _place, Quaternion.Inverse(turn)) / MathF.Max(Transform.WorldScale.Y, 1e-3f);
        var turned = Quaternion.Normalize(Quaternion.Inverse(_turn) * turn);
        if (travel.Length() > FarthestStep || now - _time > LongestStep)
        {
            _springs.Calm();
            (travel, turned) = (Vector3.Zero, Quaternion.Identity);
        }
        _springs.Swing(seconds, travel, turned, Wind, Shakes, _skirt.IsWorn);
        (_time, _place, _turn) = (now, place, turn);
    }

    /// <summary>As far as a neck allows.</summary>
    void TurnHead(float attention)
    {
        const float Most = 1.25f;   // radians
        var to = ToViewer();
        var angle = MathF.Acos(Math.Clamp(to.Z / MathF.Max(to.Length(), 1e-4f), -1, 1));
        var turn = _body.Turns[_body.Head] * Bend.Arc(Vector3.UnitZ, to) * Quaternion.Inverse(_body.Turns[_body.Head]);
        turn = Bend.Share(turn, attention * MathF.Min(1, Most / MathF.Max(angle, 1e-4f)));
        _body.Swing(_body.Neck, Bend.Share(turn, 0.4f));
        _body.Swing(_body.Head, Bend.Share(turn, 0.6f));
    }

    /// <summary>Seen from her face, which looks along +z.</summary>
    Vector3 ToViewer()
    {
        if ((Rejoicing?.At ?? LookAt ?? Camera.Main?.Transform) is not { } viewer)
            return Vector3.UnitZ;
        var eyes = _body.Places[_body.Head] + Vector3.Transform(new Vector3(0, 0.12f, 0) * _body.Scale, _body.Turns[_body.Head]);
        return Vector3.Transform(Transform.ToLocal(viewer.Position) - eyes, Quaternion.Inverse(_body.Turns[_body.Head]));
    }

    /// <summary>Where the viewer is: how far aside and up, in radians.</summary>
    (float Aside, float Up) Viewer()
    {
        var to = ToViewer();
        return (MathF.Atan2(-to.X, to.Z), MathF.Atan2(to.Y, MathF.Sqrt(to.X * to.X + to.Z * to.Z)));
    }

    /// <summary>Eyes that meet the viewer's, as far as they can turn.</summary>
    static Vector2 Meet(float aside, float up)
    {
        var meets = Math.Clamp(1.6f - MathF.Abs(aside) * 1.2f, 0, 1);   // gives up when the viewer is behind her
        return new Vector2(aside * 0.15f, up * 0.11f) * meets;
    }
}

namespace Kiln;

/// <summary>
/// A change of clip is a short move of its own: hips first, arms last, and feet that must go somewhere else take a step
/// instead of sliding. At all other times they stay where the clip put them, however the hips sway above them.
/// </summary>
sealed class Feet
{
    const float FadeTail = 0.05f;   // the last parts arrive this much before the fade ends
    const float LongestStep = 0.25f;   // beyond it both feet go at once
    const float WidestTurn = 0.8f;   // radians; who turns farther swings her feet round with her hips

    readonly record struct Goal(Vector3 Place, Quaternion Turn);

    sealed class Foot(LivingBody.Limbs leg, int[] chain)
    {
        public readonly LivingBody.Limbs Leg = leg;
        public readonly int[] Chain = chain;   // from the root to the ankle
        public Goal Goal;
        public bool Steps;
    }

    readonly LivingBody _body;
    readonly Foot _left, _right;
    readonly int[] _hips;
    readonly float[] _lags;
    readonly Quaternion[] _gaps;   // from the old pose to the new one
    float _last;
    bool _fading, _fadedBefore, _leftFirst, _turns;

    public Feet(LivingBody body)
    {
        _body = body;
        (_left, _right) = (new(body.Left, Chain(body.Left.Foot)), new(body.Right, Chain(body.Right.Foot)));
        _hips = Chain(body.Pelvis);
        _lags = [.. Enumerable.Range(0, body.Count).Select(Lag)];
        _gaps = new Quaternion[body.Count];
    }

    /// <summary>How far apart hips and feet of two poses are.</summary>
    public float Way(BonePose a, BonePose b) =>
        MathF.Max(Way(_hips, a, b), MathF.Max(Way(_left.Chain, a, b), Way(_right.Chain, a, b)));

    /// <summary>Goes from one pose towards the other, which is changed in place.</summary>
    public void Mix(BonePose to, BonePose from, float faded, float fade, bool glides)
    {
        if (faded < _last || !_fadedBefore)
            Begin(to, from, glides);
        (_last, _fading) = (faded, true);
        Aim(_left, to, from, faded / fade, _leftFirst);
        Aim(_right, to, from, faded / fade, !_leftFirst);
        for (var i = 0; i < _body.Count; i++)
        {
            var share = Ease.Smooth.At((faded - _lags[i]) / MathF.Max(fade - FadeTail, 0.01f));
            _gaps[i] = Bend.Near(Quaternion.Inverse(from.Turns[i]) * to.Turns[i], _gaps[i]);
            to.Turns[i] = from.Turns[i] * Bend.Share(_gaps[i], share);
            to.Places[i] = Vector3.Lerp(from.Places[i], to.Places[i], share);
        }
    }

    void Begin(BonePose to, BonePose from, bool glides)
    {
        Array.Fill(_gaps, Quaternion.Identity);
        _leftFirst = from.Places[_body.Root].X > 0;   // the weight is on the right foot
        _left.Steps = !glides && StepsAside(_left, from, to);
        _right.Steps = !glides && StepsAside(_right, from, to);
        var (a, b) = (Ankle(_hips, from).Turn, Ankle(_hips, to).Turn);
        _turns = MathF.Abs(Quaternion.Dot(a, b)) < MathF.Cos(WidestTurn / 2);
    }

    /// <summary>Puts the feet where they belong, after the hips have moved.</summary>
    /// <param name="leaps">They go with the pose, also in the middle of a fade.</param>
    public void Stand(BonePose pose, bool leaps)
    {
        foreach (var foot in (ReadOnlySpan<Foot>)[_left, _right])
        {
            var goal = _fading && !_turns && !leaps ? foot.Goal : Ankle(foot.Chain, pose);
            _body.Plant(foot.Leg, goal.Place, goal.Turn);
            if (_fading)
                _body.Keep(foot.Leg, pose);
        }
        (_fadedBefore, _fading) = (_fading, false);
    }

    void Aim(Foot foot, BonePose to, BonePose from, float time, bool first)
    {
        var (a, b) = (Ankle(foot.Chain, from), Ankle(foot.Chain, to));
        var share = Ease.Smooth.At(foot.Steps ? (time - (first ? 0 : 0.46f)) / 0.54f : time);
        foot.Goal = new(Vector3.Lerp(a.Place, b.Place, share), Quaternion.Slerp(a.Turn, b.Turn, share));
        if (!foot.Steps)
            return;
        var lifted = 4 * share * (1 - share);
        foot.Goal = new(
            foot.Goal.Place + Vector3.UnitY * lifted * MathF.Min(0.015f + Vector3.Distance(a.Place, b.Place) * 0.3f, 0.07f),
            foot.Goal.Turn * Bend.By(lifted * 14, 0, 0));
    }

    /// <summary>It stands in both poses, but not on the same spot.</summary>
    bool StepsAside(Foot foot, BonePose from, BonePose to)
    {
        var (a, b) = (Ankle(foot.Chain, from).Place, Ankle(foot.Chain, to).Place);
        var ground = _body.Rest[foot.Leg.Foot].Y + 0.03f;
        return a.Y < ground && b.Y < ground && Vector3.Distance(a, b) is > 0.006f and < LongestStep;
    }

    static float Way(int[] chain, BonePose a, BonePose b) => Vector3.Distance(Ankle(chain, a).Place, Ankle(chain, b).Place);

    static Goal Ankle(int[] chain, BonePose pose)
    {
        var (place, turn) = (Vector3.Zero, Quaternion.Identity);
        foreach (var bone in chain)
            (place, turn) = (place + Vector3.Transform(pose.Places[bone], turn), turn * pose.Turns[bone]);
        return new(place, turn);
    }

    int[] Chain(int bone)
    {
        var chain = new List<int>();
        for (; bone >= 0; bone = _body.Parent(bone))
            chain.Insert(0, bone);
        return [.. chain];
    }

    /// <summary>How much later than the hips a bone sets out.</summary>
    float Lag(int bone)
    {
        for (; bone >= 0; bone = _body.Parent(bone))
        {
            if (bone == _body.Left.Clavicle || bone == _body.Right.Clavicle)
                return 0.045f;
            if (bone == _body.Neck)
                return 0.048f;
            if (bone == _body.Spine)
                return 0.024f;
        }
        return 0;
    }
}

namespace Kiln;

/// <summary>
/// A change of clip is a short move of its own: hips first, arms last, and feet that must go somewhere else take a step
/// instead of sliding. At all other times they stay where the clip put them, however the hips sway above them.
/// </summary>
sealed class Feet
{
    const float FadeTail = 0.05f;   // the last parts arrive this much before the fade ends

    readonly record struct Goal(Vector3 Place, Quaternion Turn);

    sealed class Foot(LivingBody.Limbs leg, int[] chain)
    {
        public readonly LivingBody.Limbs Leg = leg;
        public readonly int[] Chain = chain;   // from the root to the ankle
        public Goal Goal;
    }

    readonly LivingBody _body;
    readonly Foot _left, _right;
    readonly float[] _lags;
    float _last;
    bool _fading, _leftFirst;

    public Feet(LivingBody body)
    {
        _body = body;
        (_left, _right) = (new(body.Left, Chain(body.Left.Foot)), new(body.Right, Chain(body.Right.Foot)));
        _lags = [.. Enumerable.Range(0, body.Count).Select(Lag)];
    }

    /// <summary>Goes from one pose towards the other, which is changed in place.</summary>
    public void Mix(BonePose to, BonePose from, float faded, float fade, bool glides)
    {
        if (faded < _last || !_fading)
            _leftFirst = from.Places[_body.Root].X > 0;   // the weight is on the right foot
        (_last, _fading) = (faded, true);
        Aim(_left, to, from, faded / fade, _leftFirst, glides);
        Aim(_right, to, from, faded / fade, !_leftFirst, glides);
        for (var i = 0; i < _body.Count; i++)
        {
            var share = Bend.Smooth((faded - _lags[i]) / MathF.Max(fade - FadeTail, 0.01f));
            to.Turns[i] = Quaternion.Slerp(from.Turns[i], to.Turns[i], share);
            to.Places[i] = Vector3.Lerp(from.Places[i], to.Places[i], share);
        }
    }

    /// <summary>Puts the feet where they belong, after the hips have moved.</summary>
    public void Stand(BonePose pose)
    {
        foreach (var foot in (ReadOnlySpan<Foot>)[_left, _right])
        {
            var goal = _fading ? foot.Goal : Ankle(foot, pose);
            _body.Plant(foot.Leg, goal.Place, goal.Turn);
        }
        _fading = false;
    }

    void Aim(Foot foot, BonePose to, BonePose from, float time, bool first, bool glides)
    {
        var (a, b) = (Ankle(foot, from), Ankle(foot, to));
        var ground = _body.Rest[foot.Leg.Foot].Y + 0.03f;
        var way = (b.Place - a.Place) with { Y = 0 };
        var steps = !glides && a.Place.Y < ground && b.Place.Y < ground && way.Length() > 0.006f;
        var share = Bend.Smooth(steps ? (time - (first ? 0 : 0.46f)) / 0.54f : time);
        foot.Goal = new(Vector3.Lerp(a.Place, b.Place, share), Quaternion.Slerp(a.Turn, b.Turn, share));
        if (!steps)
            return;
        var lifted = 4 * share * (1 - share);
        foot.Goal = new(
            foot.Goal.Place + Vector3.UnitY * lifted * MathF.Min(0.015f + way.Length() * 0.3f, 0.07f),
            foot.Goal.Turn * Bend.By(lifted * 14, 0, 0));
    }

    static Goal Ankle(Foot foot, BonePose pose)
    {
        var (place, turn) = (Vector3.Zero, Quaternion.Identity);
        foreach (var bone in foot.Chain)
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

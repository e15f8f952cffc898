namespace Kiln;

/// <summary>Hair and skirt bones on soft springs.</summary>
sealed class Springs
{
    /// <summary>Metres a second at which the wind stops growing by half: hair flies on a fast run, but still moves.</summary>
    const float Gale = 3;

    const float Breeze = 0.3f;   // of blown air, that reaches a skirt

    const float Strong = 2;   // metres a second of blown air in which hair is quite loose
    const float Flung = 75;   // metres a second in a second, for each metre from the head

    readonly record struct Kind(float Stiffness, float Damping, float Widest)
    {
        public static Kind Mix(Kind a, Kind b, float share) =>
            new(float.Lerp(a.Stiffness, b.Stiffness, share), float.Lerp(a.Damping, b.Damping, share),
                float.Lerp(a.Widest, b.Widest, share));
    }

    static Kind Hair => new(170, 11, 0.42f);
    static Kind BlownHair => new(75, 5.5f, 0.76f);
    static Kind Cloth => new(110, 8, 0.75f);

    sealed class Strand(int bone, Vector3 end, Vector3 outwards)
    {
        public readonly int Bone = bone;
        public readonly Vector3 End = end;

        /// <summary>A skirt flies out freely but hardly inwards, where the legs are.</summary>
        public readonly Vector3 Outwards = outwards;
        public Vector3 Place, Speed;
    }

    readonly LivingBody _body;
    readonly Strand[] _hair, _skirt;
    bool _atRest = true;
    float _time;

    public Springs(LivingBody body)
    {
        _body = body;
        _hair = [.. Named("Hair").Select(bone => new Strand(bone, HairEnd(bone), Vector3.Zero))];
        int[] ring = [.. Named("Skirt")];
        _skirt = [.. ring.Select((bone, i) => SkirtStrand(bone, SkirtForm.Direction(i, ring.Length)))];
        foreach (var strand in _hair.Concat(_skirt))
            body.Claim(strand.Bone);
    }

    /// <summary>Begins anew from a calm pose, after a jump to another place.</summary>
    public void Calm() => _atRest = true;

    /// <param name="seconds">Since the last call; 0 keeps everything where it is.</param>
    /// <param name="travel">The figure's way over the ground meanwhile, seen from the figure.</param>
    /// <param name="turn">How far she turned round.</param>
    /// <param name="blown">Air that blows at her, in metres a second, seen from the figure.</param>
    /// <param name="shaken">0 to 1: her hair is flung outwards.</param>
    /// <param name="skirt">Whether she wears one.</param>
    public void Swing(float seconds, Vector3 travel, Quaternion turn, Vector3 blown, float shaken, bool skirt)
    {
        _time += seconds;
        var speed = travel.Length() / MathF.Max(seconds, 1e-5f);
        var wind = travel * (0.45f / (1 + speed / Gale));
        wind *= 1 + 0.35f * MathF.Sin(_time * 17) * MathF.Sin(_time * 7.3f) * MathF.Min(speed / Gale, 1);   // flutters
        var hair = Kind.Mix(Hair, BlownHair, MathF.Min(blown.Length() / Strong + shaken, 1));
        foreach (var strand in _hair)
        {
            strand.Speed += (strand.Place - _body.Places[_body.Head]) with { Y = 0 } * (Flung * shaken * seconds);
            Swing(strand, hair, seconds, wind - blown * (seconds * Gust(strand.Bone)), turn);
        }
        if (skirt)
            foreach (var strand in _skirt)
                Swing(strand, Cloth, seconds, wind - blown * (seconds * Breeze), turn);
        _atRest = false;
    }

    /// <summary>Each lock flies on its own.</summary>
    float Gust(int strand) => 1 + 0.45f * MathF.Sin(_time * 13 + strand * 1.9f) * MathF.Sin(_time * 5.3f + strand) + 0.25f
        * MathF.Sin(_time * 29 + strand * 2.7f);

    void Swing(Strand s, Kind kind, float seconds, Vector3 wind, Quaternion turn)
    {
        if (_body.Parent(s.Bone) == _body.Head)
            Hang(s.Bone);
        var root = _body.Places[s.Bone];
        var calm = Vector3.Transform(s.End, _body.Turns[s.Bone]);
        var length = calm.Length();
        var along = calm / length;
        if (_atRest)
            (s.Place, s.Speed) = (root + calm, Vector3.Zero);
        s.Place = Vector3.Transform(s.Place, Quaternion.Inverse(turn)) - wind;
        s.Speed += ((root + calm - s.Place) * kind.Stiffness - s.Speed * kind.Damping) * seconds;
        s.Place += s.Speed * seconds;

        var off = (s.Place - root) / length - along;
        off -= along * Vector3.Dot(off, along);
        var outwards = Vector3.Transform(s.Outwards, _body.Turns[s.Bone]);
        off -= outwards * MathF.Min(Vector3.Dot(off, outwards) + 0.04f, 0);
        var swung = Vector3.Normalize(along + Limit(off, kind.Widest));
        s.Place = root + swung * length;
        _body.Swing(s.Bone, Bend.Arc(along, swung));
    }

    /// <summary>Gets heavy before it comes to its limit.</summary>
    static Vector3 Limit(Vector3 off, float widest)
    {
        off /= 1 + MathF.Max(0, off.Length() / widest - 0.5f) * 0.6f;
        return off * MathF.Min(1, widest / MathF.Max(off.Length(), 1e-5f));
    }

    /// <summary>Loose hair hangs down, however the head is held.</summary>
    void Hang(int bone) => _body.Swing(bone,
        Bend.Share(Bend.Near(Quaternion.Inverse(_body.Turns[_body.Head]), Quaternion.Identity), 0.55f));

    IEnumerable<int> Named(string start) =>
        Enumerable.Range(0, _body.Count).Where(bone => _body.Name(bone).StartsWith(start + " ", StringComparison.Ordinal));

    Vector3 HairEnd(int bone)
    {
        var next = Named("Hair").FirstOrDefault(other => _body.Parent(other) == bone, -1);
        return next < 0 ? new Vector3(0, -0.12f, 0) * _body.Scale : _body.Rest[next] - _body.Rest[bone];
    }

    Strand SkirtStrand(int bone, Vector3 direction) =>
        new(bone, (direction * 0.17f - Vector3.UnitY * 0.24f) * _body.Scale, direction);
}

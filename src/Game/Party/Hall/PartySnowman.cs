namespace SnowTown.Party.Hall;

/// <summary>
/// He nods to his own music, sweats more with every quarter of the dance, and throws his headphones up when it goes well.
/// </summary>
public sealed class PartySnowman : SceneComponent
{
    const float Nod = 5, ThrowHeight = 0.55f, ThrowSeconds = 0.9f;   // degrees, metres

    SceneObject _body = null!, _headphones = null!;
    SceneObject[] _drops = [];
    Vector3 _headphonesPlace;
    float _thrownAt = float.MinValue;

    public PartySong Song { get; set; } = null!;

    /// <summary>How much of the way to the star is done, 0 to 100.</summary>
    public Func<int> Gold { get; set; } = () => 0;

    public void Throw() => _thrownAt = Clock.Now;

    protected override void OnStart()
    {
        SceneObject Part(string name) => Transform.Find(name)!.Object;
        (_body, _headphones) = (Part("Snowman"), Part("Headphones"));
        _drops = [Part("Drop1"), Part("Drop2"), Part("Drop3"), Part("Drop4")];
        _headphonesPlace = _headphones.Transform.LocalPosition;
    }

    protected override void OnFrame()
    {
        var down = MathF.Abs(MathF.Cos((float)(Song.Beats % 1) * MathF.PI));   // lowest on the beat
        _body.Transform.LocalAngles = new(Nod * down, 0, 0);
        var air = Math.Clamp((Clock.Now - _thrownAt) / ThrowSeconds, 0, 1);
        _headphones.Transform.LocalPosition =
            _headphonesPlace + new Vector3(0, 4 * air * (1 - air) * ThrowHeight - 0.01f * down, 0.05f * down);
        _headphones.Transform.LocalAngles = new(air * 360 + Nod * down, 0, 0);
        for (var i = 0; i < _drops.Length; i++)
            _drops[i].ActiveSelf = Gold() >= (i + 1) * 25;
    }
}

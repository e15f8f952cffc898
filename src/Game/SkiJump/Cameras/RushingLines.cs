namespace SnowTown.SkiJump.Cameras;

/// <summary>
/// Thin needles that stand in the air, white against the sky and blue against the snow; whoever carries this rushes past them.
/// They are there while the particles on the same object play.
/// </summary>
public sealed class RushingLines : SceneComponent
{
    const int Count = 70;
    const float Room = 24;                   // metres after which they repeat
    const float Slowest = 3, Fastest = 90;   // metres a second; faster is a cut
    const float Comes = 7, Goes = 25;        // share of the way in a second

    static readonly Color Blue = new(0.55f, 0.76f, 1);

    static readonly PerRun<Mesh> _needle = new(MakeNeedle);

    Particles? _particles;
    MeshRenderer _lines = null!;
    Vector3 _lastPlace, _way = Vector3.UnitZ;
    float _passed, _alpha;

    /// <summary>How white they are.</summary>
    public float Strength { get; set; } = 0.85f;

    protected override void OnWake()
    {
        _particles = Object.Get<Particles>();
        var chance = new Chance(5);
        _lines = Object.Child("Lines").Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = _needle.Value;
            renderer.Copies = [.. Enumerable.Range(0, Count).SelectMany(i => Needle(chance, i % 2 == 0 ? Color.White : Blue))];
            renderer.Materials.Add(new(Shader.Find("Clear")!) { CastsShadow = false });
            renderer.Materials[0].Set("_Color", Color.Clear);
        });
    }

    protected override void OnEnabled() => (_lastPlace, _alpha) = (Holder.Position, 0);

    protected override void OnLateFrame()
    {
        var way = Holder.Position - _lastPlace;
        _lastPlace = Holder.Position;
        var speed = Clock.Delta > 0 ? way.Length() / Clock.Delta : 0;
        if (speed is > Slowest and < Fastest)
        {
            _way = Vector3.Normalize(way);
            _passed = (_passed + way.Length()) % Room;
        }
        var wanted = _particles?.IsPlaying != false && speed > Slowest ? Strength : 0;
        _alpha += (wanted - _alpha) * MathF.Min(1, Clock.Delta * (wanted > _alpha ? Comes : Goes));
        _lines.Materials[0].Set("_Color", Color.White.WithAlpha(_alpha));
        _lines.Transform.Rotation = Turns.Look(_way);
        _lines.Transform.Position = Holder.Position - _way * _passed;
    }

    Transform Holder => Transform.Parent!;

    /// <summary>Three times, so that there is always one ahead and one behind.</summary>
    static IEnumerable<Copy> Needle(Chance chance, Color color)
    {
        var (sin, cos) = MathF.SinCos(chance.Next(0f, MathF.Tau));
        var (radius, place, length, width) =
            (chance.Next(1.9f, 5.5f), chance.Next(0f, Room), chance.Next(1.6f, 4.2f), chance.Next(0.018f, 0.042f));
        for (var room = -1; room <= 1; room++)
            yield return new(
                Matrix4x4.CreateScale(width, width, length)
                    * Matrix4x4.CreateTranslation(radius * cos, radius * sin, place + room * Room), color);
    }

    /// <summary>Two crossed strips, seen from all sides.</summary>
    static Mesh MakeNeedle()
    {
        List<StillVertex> corners = [];
        List<uint> indices = [];
        foreach (var across in (Vector3[])[Vector3.UnitX, Vector3.UnitY])
        {
            var first = (uint)corners.Count;
            foreach (var (side, end) in (ReadOnlySpan<(float, float)>)[(-0.5f, -0.5f), (0.5f, -0.5f), (0.5f, 0.5f),
                (-0.5f, 0.5f)])
                corners.Add(new()
                {
                    Place = across * side + Vector3.UnitZ * end, Normal = PackedNormal.Pack(Vector3.UnitY),
                    Color = new(255, 255, 255, 255), Finish = new(0, 255, 0, 0),
                });
            foreach (var corner in (ReadOnlySpan<uint>)[0, 1, 2, 0, 2, 3, 0, 2, 1, 0, 3, 2])
                indices.Add(first + corner);
        }
        return new() { Still = [.. corners], Indices = [.. indices] };
    }
}

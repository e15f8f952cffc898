using SnowTown.Look;

namespace SnowTown.Party.Hall;

/// <summary>
/// Four beams from the ceiling that swing over the hall in four beats, and pass their colours on with every dance. They are flat
/// and hang between stage and dancers: who stood behind one would look like a ghost.
/// </summary>
public sealed class LightBeams : SceneComponent
{
    const int Sides = 20;
    const float Long = 4.6f, Narrow = 0.07f, Wide = 0.62f, Deep = 0.03f, Behind = -2.395f;   // before the loudspeakers
    const float Swing = 9, SwingBeats = 8, ColorSeconds = 0.8f;   // degrees

    /// <summary>Where each hangs, and how far it leans, in degrees.</summary>
    static readonly (Vector3 Place, float Lean)[] Lamps =
        [(new(3.0f, 3.5f, Behind), 34), (new(1.1f, 3.6f, Behind), -22), (new(-1.3f, 3.6f, Behind), 24),
            (new(-3.1f, 3.5f, Behind), -30)];

    static readonly Color[] Colors =
        [.. new[] { Palette.Pink, Palette.Yellow, Palette.Sky, Palette.Lilac.Tint(0.3f) }.Select(color => color.ToColor())];
    static readonly Color Snow = Palette.Sky.Tint(0.35f).ToColor();

    static readonly PerRun<Mesh> _cone = new(MakeCone);

    readonly Copy[] _beams = new Copy[Lamps.Length];
    readonly Color[] _shown = [.. Colors];

    public PartySong Song { get; set; } = null!;

    protected override void OnWake() => Object.Add<MeshRenderer>(renderer =>
    {
        (renderer.Mesh, renderer.Copies) = (_cone.Value, _beams);
        renderer.Materials.Add(new(Shader.Find("Beam")!) { CastsShadow = false });
    });

    protected override void OnFrame()
    {
        var (dance, way) = ((int)Math.Floor(Song.Beats / 8), (float)(Song.Beats / SwingBeats % 1) * MathF.Tau);
        for (var i = 0; i < Lamps.Length; i++)
        {
            var wanted = Song.IsSnowing ? Snow : Colors[(i + dance) % Colors.Length];
            _shown[i] = Color.Mix(_shown[i], wanted, MathF.Min(1, Clock.Delta / ColorSeconds * 3));
            var lean = Lamps[i].Lean + Swing * MathF.Sin(way + i * 1.3f);
            _beams[i] = new(Matrix4x4.CreateRotationZ(-lean * MathF.PI / 180) * Matrix4x4.CreateTranslation(Lamps[i].Place),
                _shown[i]);
        }
    }

    static Mesh MakeCone()
    {
        List<StillVertex> corners = [];
        List<uint> indices = [];
        for (var i = 0; i <= Sides; i++)
            for (var end = 0; end < 2; end++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sides);
                var radius = end == 0 ? Narrow : Wide;
                corners.Add(new()
                {
                    Place = new(radius * cos, -Long * end, radius * Deep * sin), Normal = PackedNormal.Pack(new(cos, 0, sin)),
                    Color = new(255, 255, 255, 255), Finish = new(0, 255, 0, 0), Uv = new(0, end),
                });
            }
        for (uint i = 0; i < Sides; i++)
            indices.AddRange([2 * i, 2 * i + 1, 2 * i + 3, 2 * i, 2 * i + 3, 2 * i + 2]);
        return new() { Still = [.. corners], Indices = [.. indices] };
    }
}

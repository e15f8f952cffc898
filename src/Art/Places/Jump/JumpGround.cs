using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Jump;

/// <summary>The mountain side with the three slopes, and the valley below.</summary>
static class JumpGround
{
    public const float Back = -70, Front = 340;

    /// <summary>Half of the slope where she lands.</summary>
    public const float HalfSlope = 10.5f;
    const float HalfSpacing = 32, OwnGround = 15;

    /// <summary>Across each hill, from its middle: dense where the slope has its edge.</summary>
    static readonly float[] Across =
        [-32, -27, -22, -18, -15, -13, -11.6f, -10.5f, -7, -3.5f, 0, 3.5f, 7, 10.5f, 11.6f, 13, 15, 18, 22, 27, 32];
    static readonly float[] Beyond = [32, 38, 46, 58, 74, 96, 125, 160];

    public static float Height(float x, float z)
    {
        var place = Math.Clamp((x - JumpHill.All[0].X) / (2 * HalfSpacing), 0, JumpHill.All.Length - 1);
        var left = Math.Min((int)place, JumpHill.All.Length - 2);
        var share = Ease.Smooth.At(((place - left) * 2 * HalfSpacing - OwnGround) / (2 * (HalfSpacing - OwnGround)));
        var y = (Below(JumpHill.All[left], z) * (1 - share) + Below(JumpHill.All[left + 1], z) * share) * Beside(x);
        var aside = Math.Max(0, JumpHill.All.Min(hill => MathF.Abs(x - hill.X)) - (z > 40 ? HalfSlope : 5));
        var bank = 0.9f * (1 - MathF.Exp(-aside * 0.8f)) + Math.Min(aside, 24) * 0.08f;
        return y + bank + 2.6f * Noise.Layers(x * 0.05f + 9, z * 0.05f + 3) * Math.Clamp(aside / 12, 0, 1);
    }

    /// <summary>To the left of the small hill the mountain ends; to the right of the large one it goes on up.</summary>
    static float Beside(float x) =>
        1 - 0.75f * Ease.Smooth.At((JumpHill.All[0].X - OwnGround - x) / 90) + 0.3f
            * Ease.Smooth.At((x - JumpHill.All[^1].X - OwnGround) / 90);

    /// <summary>The in-run stands on stilts; behind the tower the ridge falls away, so that the sky is behind her.</summary>
    static float Below(JumpHill hill, float z)
    {
        var shape = hill.Shape;
        var blend = Math.Clamp((z - shape.TableEndZ + 4.5f) / 4.5f, 0, 1);
        var ridge = hill.OnTrack(z) - 2.2f - 1.2f * Math.Clamp((40 - z) / 10, 0, 1) - 0.35f * Math.Max(0, hill.Top - 4 - z);
        return hill.TableHeight + (blend < 1 ? ridge * (1 - blend) : 0) + (blend > 0 ? hill.OnSlope(z) * blend : 0);
    }

    public static void Add(Place place)
    {
        foreach (var hill in JumpHill.All)
            AddTile(place.Add(hill.Name + "Ground").Mesh, [.. Across.Select(x => hill.X + x)], Rows());
        AddTile(place.Add("LeftGround").Mesh, [.. Beyond.Reverse().Select(x => JumpHill.All[0].X - x)], Rows());
        AddTile(place.Add("RightGround").Mesh, [.. Beyond.Select(x => JumpHill.All[^1].X + x)], Rows());
    }

    /// <summary>A row wherever a line bends, on any hill: else skis would pierce the snow, and neighbours would gape.</summary>
    static float[] Rows()
    {
        var bends = JumpHill.All.SelectMany(other => other.Shape.Slope.Select(p => p.X).Append(other.Shape.TableEndZ - 4.5f));
        var even = Enumerable.Range(0, 59).Select(i => Back + i * (Front - Back) / 58);
        return [.. bends.Concat(even).Where(z => z >= Back && z <= Front).Order().Distinct()];
    }

    static void AddTile(SolidMesh ground, float[] columns, float[] rows)
    {
        ground.With(White, Finish.Snow).Paint = Color;
        ground.Surface(columns.Length - 1, rows.Length - 1, (u, v) =>
        {
            var (x, z) = (columns[(int)MathF.Round(u * (columns.Length - 1))], rows[(int)MathF.Round(v * (rows.Length - 1))]);
            return new Vector3(x, Height(x, z), z);
        }, facing: Vector3.UnitY);
    }

    /// <summary>Rolled snow in fine grooves on the slopes, quiet drifts around them.</summary>
    static SkiaSharp.SKColor Color(Vector3 place) =>
        place.Z > 40.4f && JumpHill.All.Any(hill => MathF.Abs(place.X - hill.X) < HalfSlope + 0.1f)
            ? White.Mix(SnowShade, 0.08f + 0.16f * MathF.Abs(MathF.Sin(place.X * 1.9f)))
            : SnowField.Drift(place);
}

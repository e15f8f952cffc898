namespace SnowTown.Look.Parts;

/// <summary>Turns evenly: beams of light, waiting rings.</summary>
public sealed class Turning : SceneComponent
{
    public float DegreesPerSecond { get; set; } = 12;

    protected override void OnFrame() =>
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ,
            Clock.RealNow * DegreesPerSecond * MathF.PI / 180);
}

/// <summary>Rings of light that grow and fade round the one thing to press.</summary>
public sealed class Beckoning : SceneComponent
{
    const float Seconds = 1.4f;

    public Picture[] Rings { get; set; } = [];
    public float Reach { get; set; } = 30;

    protected override void OnFrame()
    {
        for (var i = 0; i < Rings.Length; i++)
        {
            var share = (Clock.RealNow / Seconds + i / (float)Rings.Length) % 1;
            var size = Object.Area.Size;
            Rings[i].Transform.LocalScale = new((size.X + 2 * Reach * share) / size.X, (size.Y + 2 * Reach * share) / size.Y, 1);
            Rings[i].Color = new(1, 1, 1, 0.75f * (1 - share) * Math.Min(1, share * 8));
        }
    }
}

namespace SnowTown.Characters.Painting;

/// <summary>Water that tells what it falls on. Its particles fly forwards in a cone.</summary>
public sealed class LumoMakeupShowerhead : SceneComponent
{
    const int Rays = 7;   // one in the middle

    Particles? _waterParticle;

    public Particles WaterParticle => _waterParticle ??= Object.Get<Particles>()!;
    public bool ShowerIsRunning => WaterParticle.IsAlive();

    /// <summary>In each frame the box round all that is wet on the thing that it points at.</summary>
    public Action<Box>? OnShowerCollision { get; set; }

    public void ShowerStart() => WaterParticle.Play();
    public void ShowerEnd() => WaterParticle.Stop();

    protected override void OnFrame()
    {
        var water = WaterParticle.Settings;
        var reach = water.Speed.Y * water.Life.Y;
        if (!WaterParticle.IsPlaying || OnShowerCollision == null || !Physics.Ray(Jet(0, water.Angle), out var middle, reach))
            return;
        var (min, max) = (middle.Point, middle.Point);
        for (var i = 1; i < Rays; i++)
            if (middle.Collider.Ray(Jet(i, water.Angle), reach, out var hit))
                (min, max) = (Vector3.Min(min, hit.Point), Vector3.Max(max, hit.Point));
        OnShowerCollision(new(min, max));
    }

    /// <summary>The first one in the middle, the others half way to the edge.</summary>
    Ray Jet(int number, float angle)
    {
        var aside = number == 0 ? 0 : float.DegreesToRadians(angle / 2);
        var around = MathF.Tau * number / (Rays - 1);
        var (s, c) = MathF.SinCos(aside);
        return new(Transform.Position,
            Vector3.Transform(new(s * MathF.Cos(around), s * MathF.Sin(around), c), Transform.Rotation));
    }
}

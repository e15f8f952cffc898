using SnowTown.Kit.Tools;

namespace SnowTown.FreeSki.Course;

/// <summary>Things that spin round z don't all face the same way.</summary>
public sealed class RandomRotate : SceneComponent
{
    protected override void OnStart()
    {
        if (Object.Get<QWRotate>() is { m_Rotate_Z: true })
            Transform.LocalAngles = Transform.LocalAngles with { Y = Chance.Shared.Next(0, 180) };
    }
}

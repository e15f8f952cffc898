/*
 * Circle puts one new scene object into the world, which then looks after itself. Nothing is drawn
 * for the first 0.75 seconds; after that each frame works out five places round the head's current
 * position and hands them to a single particle system as world positions. It destroys itself after
 * 2.45 seconds, or sooner if the head is gone, so a caller has nothing to keep or clean up.
 */
using SnowTown.Look;

namespace SnowTown.FreeSki.Runner;

/// <summary>Stars that circle round a head which has hit something.</summary>
public sealed class DizzyStars : SceneComponent
{
    const int Count = 5;
    const float Seconds = 1.7f, Begin = 0.75f;
    const float Radius = 0.42f, Above = 0.42f, Size = 0.2f;
    const float TurnsPerSecond = 0.9f;

    readonly Particle[] _stars = new Particle[Count];
    Particles _picture = null!;
    Transform _head = null!;
    float _age;

    public static void Circle(Transform head) => new SceneObject("DizzyStars").Add<DizzyStars>(stars => stars._head = head);

    protected override void OnWake() =>
        _picture = Object.Add<Particles>(p => p.Settings = new() { Picture = "icons/star", World = true, Most = Count });

    protected override void OnFrame()
    {
        _age += Clock.Delta;
        if (_age > Begin + Seconds || !_head.Object.Exists())
        {
            Object.Destroy();
            return;
        }
        var share = (_age - Begin) / Seconds;
        if (share < 0)
            return;
        // Grows during the first sixth of the visible time and shrinks during the last: at a share
        // of 0.05 the size is 0.2 * 0.3 = 0.06.
        var size = Size * MathF.Min(1, MathF.Min(share, 1 - share) * 6);
        for (var i = 0; i < Count; i++)
        {
            var (side, ahead) = MathF.SinCos((_age * TurnsPerSecond + (float)i / Count) * MathF.Tau);
            var place = _head.Position + new Vector3(side * Radius, Above + MathF.Sin(_age * 5 + i) * 0.04f, ahead * Radius);
            _stars[i] = new(place, size, _age * 90 + i * 30, Palette.White.ToColor());
        }
        _picture.Set(_stars);
    }
}

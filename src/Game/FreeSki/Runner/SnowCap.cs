/*
 * Draws a short-lived heap of snow on a head. Put makes an object of its own for it, OnWake gives
 * that object a particle picture, and OnLateFrame places the flocks anew until the time is up or
 * the head is gone.
 */
using SnowTown.Look;

namespace SnowTown.FreeSki.Runner;

/// <summary>A heap of snow that has fallen on her head and stays there until she shakes it off.</summary>
public sealed class SnowCap : SceneComponent
{
    const float Grows = 0.2f, Seconds = 1.25f;
    const float TopOfHead = 0.3f;

    // On the head, in its own size.
    static readonly (Vector3 Place, float Size)[] Flocks =
    [
        (new(0, 0.02f, 0), 0.52f), (new(-0.16f, -0.04f, 0.06f), 0.34f), (new(0.17f, -0.03f, 0.02f), 0.36f),
        (new(0.03f, -0.03f, 0.18f), 0.32f), (new(-0.03f, -0.02f, -0.18f), 0.34f), (new(0.02f, 0.14f, 0.01f), 0.3f),
    ];

    /// <summary>
    /// One particle for each flock, filled again in each frame rather than allocated.
    /// </summary>
    readonly Particle[] _snow = new Particle[Flocks.Length];
    Particles _picture = null!;
    Transform _head = null!;
    float _age;

    public static void Put(Transform head) => new SceneObject("SnowCap").Add<SnowCap>(cap => cap._head = head);

    protected override void OnWake() =>
        _picture = Object.Add<Particles>(p => p.Settings = new() { World = true, Most = Flocks.Length });

    protected override void OnLateFrame()
    {
        _age += Clock.Delta;
        // The cap isn't a child of the head, so it must notice itself when the head is gone.
        if (_age > Seconds || !_head.Object.Exists())
        {
            Object.Destroy();
            return;
        }
        // Grows in the first 0.2 s and shrinks in the last: at 0.1 s and at 1.15 s the size is
        // half, in between it is full.
        var size = MathF.Min(1, MathF.Min(_age, Seconds - _age) / Grows);
        var top = _head.ToWorld(new(0, TopOfHead, 0));
        for (var i = 0; i < Flocks.Length; i++)
            _snow[i] = new(top + Flocks[i].Place, Flocks[i].Size * size, i * 50, Palette.White.ToColor());
        _picture.Set(_snow);
    }
}

namespace Kiln;

/// <summary>
/// A working mirror, one in a scene: the plane of this object, which looks forwards into the room. Surfaces whose finish has half
/// a picture (128) show what it reflects.
/// </summary>
public class Mirror : SceneComponent
{
    internal Plane Plane => new(Transform.Forward, -Vector3.Dot(Transform.Forward, Transform.Position));

    /// <summary>The surface itself; without one the mirror counts as always in view.</summary>
    internal MeshRenderer? Glass { get; private set; }

    protected override void OnEnabled()
    {
        Glass = Object.Get<MeshRenderer>(Search.Below);
        if (Glass != null)
            Glass.IsMirror = true;
        Live.Mirrors.Add(this);
    }

    protected override void OnDisabled() => Live.Mirrors.Remove(this);
}

namespace Kiln;

/// <summary>Something that moves: its colliders and those below it count as one.</summary>
public class Body : SceneComponent
{
    readonly HashSet<Collider> _touched = [];
    readonly List<Collider> _now = [];
    readonly Predicate<Collider> _isLeft;
    int _leftIn = -1;

    public Body() => _isLeft = collider => !_now.Contains(collider);

    /// <summary>Once for every entry; the collider hears it after the body.</summary>
    public event Action<Collider>? Entered;

    private protected virtual bool Feels => true;

    /// <summary>Notes who is touched in this step and tells whom the body didn't touch in the last one.</summary>
    internal void Step()
    {
        Feel();
        if (!Feels)
            _now.Clear();
        _touched.RemoveWhere(_isLeft);
        for (var i = 0; i < _now.Count; i++)
            if (_now[i].Exists() && this.Exists() && _touched.Add(_now[i]))
                Tell(_now[i]);
        _now.Clear();
    }

    private protected void Meet(Collider collider) => _now.Add(collider);

    private protected virtual void Feel()
    {
        foreach (var own in Physics.Colliders)
            if (Owns(own))
                foreach (var other in Physics.Colliders)
                    if (!Owns(other) && Shapes.Touch(own.Bounds, other.Bounds) && own is BoxCollider box
                        && other.Touches(box.Block))
                        Meet(other);
    }

    private protected bool Owns(Collider collider)
    {
        for (var above = collider.Transform; above is not null; above = above.Parent)
            if (above == Transform)
                return true;
        return false;
    }

    void Tell(Collider collider)
    {
        try
        {
            Entered?.Invoke(collider);
            collider.Tell(this);
        }
        catch (Exception fault)
        {
            Log.Exception(fault);
        }
    }

    protected override void OnEnabled()
    {
        Contacts.Add(this);
        if (_leftIn != Clock.Frame)   // off and on again within a frame is no new entry
            _touched.Clear();
    }

    protected override void OnDisabled()
    {
        Contacts.Remove(this);
        _leftIn = Clock.Frame;
    }
}

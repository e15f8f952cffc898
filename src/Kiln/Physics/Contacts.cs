namespace Kiln;

/// <summary>Tells bodies and colliders when they meet.</summary>
static class Contacts
{
    static readonly PerRun<List<Body?>> _bodies = new(() => []);

    public static void Add(Body body) => _bodies.Value.Add(body);

    public static void Remove(Body body)
    {
        if (_bodies.Value.IndexOf(body) is >= 0 and var place)
            _bodies.Value[place] = null;   // the list may be walked just now
    }

    public static void Step()
    {
        var bodies = _bodies.Value;
        for (int i = 0, count = bodies.Count; i < count; i++)
            bodies[i]?.Step();
        bodies.RemoveAll(static body => body is null);
    }
}

namespace Kiln;

/// <summary>Places the objects below it. Switched off, it leaves them where they are.</summary>
public abstract class Layout : SceneComponent
{
    /// <summary>Left, top, right, bottom.</summary>
    public Vector4 Margins { get; set; }

    /// <summary>Where the items stand in spare room, from the left and from below, 0 to 1.</summary>
    public Vector2 Align { get; set; } = new(0.5f);

    /// <summary>What all items take, with the margins.</summary>
    internal abstract Vector2 Wanted { get; }
    internal abstract void Arrange();

    /// <summary>Changes with whatever the layout depends on.</summary>
    internal virtual int Signature
    {
        get
        {
            var all = new HashCode();
            all.Add(Object.Area.Rect);
            all.Add(Margins);
            all.Add(Align);
            var children = Transform.Children;
            for (var i = 0; i < children.Count; i++)
            {
                if (!Counts(children[i].Object))
                    continue;
                all.Add(System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(children[i]));
                all.Add(SizeOf(children[i].Object));
            }
            return all.ToHashCode();
        }
    }

    internal int LastSignature { get; set; }

    protected override void OnEnabled()
    {
        LastSignature = 0;
        LayoutSystem.Layouts.Add(this);
    }

    protected override void OnDisabled() => LayoutSystem.Layouts.Remove(this);

    private protected static bool Counts(SceneObject o) =>
        o.ActiveSelf && !o.IsDestroyed && !(LayoutItem.Of(o)?.Ignored ?? false);

    private protected int Count
    {
        get
        {
            var (count, children) = (0, Transform.Children);
            for (var i = 0; i < children.Count; i++)
                count += Counts(children[i].Object) ? 1 : 0;
            return count;
        }
    }

    private protected static Vector2 SizeOf(SceneObject o) => LayoutItem.Of(o)?.Size ?? o.Area.Size;

    /// <summary>The rectangle of an item, from the upper left corner inside the margins.</summary>
    private protected void Put(SceneObject item, Vector2 from, Vector2 size)
    {
        var area = item.Area;
        area.AnchorMin = area.AnchorMax = new(0, 1);
        if (area.Size != size)
            area.SetSize(size.X, size.Y);
        var place = new Vector2(Margins.X + from.X, -Margins.Y - from.Y - size.Y) + area.Pivot * size;
        area.Position = new Vector3(place, area.Position.Z);
    }

    private protected Vector2 Borders => new(Margins.X + Margins.Z, Margins.Y + Margins.W);
    private protected Vector2 Room => Object.Area.Size - Borders;
}

using System.Globalization;

namespace SnowTown.Playing;

/// <summary>Where to touch: the middle of a thing on the screen, or a point given in screen units.</summary>
readonly record struct Aim(string Name, SceneObject? Object, Vector2 Point)
{
    /// <summary>Shares of a thing's size away from its middle, where a finger may reach it when the middle is covered.</summary>
    static readonly Vector2[] Corners = [new(-0.3f, 0), new(0.3f, 0), new(0, -0.3f), new(0, 0.3f)];

    /// <summary>The first of that name that can be reached, else the first.</summary>
    public static Aim At(string name)
    {
        if (ReadPoint(name) is { } point)
            return new(name, null, point);
        var all = Names.Find(name).ConvertAll(o => new Aim(name, o, PointOf(o, Vector2.Zero)));
        var first = all.FindIndex(aim => aim.Obstacle() == null);
        return all[Math.Max(first, 0)];
    }

    static Vector2? ReadPoint(string name) =>
        name.Split(',') is [var x, var y]
        && float.TryParse(x, CultureInfo.InvariantCulture, out var right)
        && float.TryParse(y, CultureInfo.InvariantCulture, out var up) ? new(right, up) : null;

    /// <summary>The point to touch; fails and says what is in the way.</summary>
    public Vector2 Reach()
    {
        if (Obstacle() is not { } obstacle)
            return Point;
        if (Object != null)
            foreach (var corner in Corners)
                if ((this with { Point = PointOf(Object, corner) }) is var aside && aside.Obstacle() == null)
                    return aside.Point;
        throw new PlayFailure($"'{Name}' can't be touched at {Point.X:0},{Point.Y:0}: {obstacle}");
    }

    string? Obstacle()
    {
        if (!new Rect(0, 0, Screen.Width, Screen.Height).Contains(Point))
            return $"that is outside the picture ({Screen.Width:0} x {Screen.Height:0})";
        if (Object == null)
            return null;
        if (!Interface.Enabled)
            return "touch is switched off";
        var hit = Interface.TargetAt(Point);
        if (Object.HasArea && hit == null)
            return "nothing there takes touches";
        return hit == null || Belongs(hit.Transform) ? null : $"'{PathOf(hit.Transform)}' is in the way";
    }

    /// <summary>Hit is the thing itself, something on it, or the button that it decorates.</summary>
    bool Belongs(Transform hit) => IsBelow(hit, Object!.Transform) || IsBelow(Object.Transform, Handler(hit));

    static bool IsBelow(Transform? at, Transform? above)
    {
        while (at != null && at != above)
            at = at.Parent;
        return at != null;
    }

    /// <summary>Who gets the touch.</summary>
    static Transform Handler(Transform hit)
    {
        for (var at = hit; at != null; at = at.Parent)
            if (at.Object.Get<IPointerClick>() != null || at.Object.Get<IPointerDown>() != null)
                return at;
        return hit;
    }

    internal static Vector2 PointOf(SceneObject o, Vector2 aside)
    {
        var place = o.HasArea ? o.Transform.ToWorld(new Vector3(o.Area.Rect.Center + o.Area.Rect.Size * aside, 0)) : MiddleOf(o);
        if (Canvas.Above(o.Transform) is { Camera: null } canvas)
        {
            var point = canvas.Transform.ToLocal(place);
            return new Vector2(point.X, point.Y) + canvas.Object.Area.Size / 2;
        }
        var camera = Canvas.Above(o.Transform)?.Camera ?? Camera.Main
            ?? throw new PlayFailure($"'{o.Name}' stands in the world, and no camera is tagged MainCamera");
        var seen = camera.ToScreen(place);
        return new(seen.X, seen.Y);
    }

    static Vector3 MiddleOf(SceneObject o) => o.Get<Renderer>(Search.Below)?.Bounds.Center ?? o.Transform.Position;

    public static string PathOf(Transform at) => at.Parent == null ? at.Object.Name : $"{PathOf(at.Parent)}/{at.Object.Name}";
}

namespace SnowTown.Characters.Roles;

/// <summary>How much of somebody a picture shows.</summary>
public enum Framing
{
    /// <summary>From the tallest hat to the soles.</summary>
    Whole,

    /// <summary>Head, shoulders and chest.</summary>
    Bust,
    Face,
}

/// <summary>What the interface takes from each edge of the screen, in its units.</summary>
public readonly record struct Taken(float Left = 0, float Right = 0, float Top = 0, float Bottom = 0)
{
    /// <summary>Points and coins stand above her.</summary>
    public static Taken ByBar => new(Top: 96, Bottom: 24);
}

/// <summary>Where a camera stands and looks to, in the world.</summary>
public readonly record struct Viewpoint(Vector3 Position, Quaternion Rotation)
{
    const float HatRoom = 0.25f, Chest = 0.85f, BelowChin = 0.3f;   // heads
    const float Shoulders = 1.5f, Arms = 2.4f;   // heads, the narrowest pictures of her
    const float Sole = 0.06f;   // below the ankle

    /// <summary>
    /// She stands in the middle of what the interface leaves free, as large as fits. Her bones are measured now, so also who sits
    /// or is small fills the picture.
    /// </summary>
    /// <param name="aside">Degrees by which she is seen from her left.</param>
    public static Viewpoint Of(Camera camera, LumoRoleEntity who, Framing framing, Taken taken = default, float aside = 0) =>
        Of(camera, who.Animation.animator.Transform, framing, taken, aside);

    /// <param name="body">The object above the bones.</param>
    public static Viewpoint Of(Camera camera, Transform body, Framing framing, Taken taken = default, float aside = 0)
    {
        var (chin, head) = Head(body);
        var low = framing switch
        {
            Framing.Face => chin.Y - BelowChin * head,
            Framing.Bust => chin.Y - Chest * head,
            _ => MathF.Min(body.Find("Bip001 L Foot")!.Position.Y, body.Find("Bip001 R Foot")!.Position.Y) - Sole,
        };
        var high = chin.Y + (1 + HatRoom) * head;
        var middle = chin with { Y = (low + high) / 2 };
        return Facing(camera, middle, new((framing == Framing.Face ? Shoulders : Arms) * head, high - low), taken,
            body.Rotation * Turns.FromAngles(new(0, 180 - aside, 0)));
    }

    /// <summary>Moves the camera there, at once or in some seconds.</summary>
    public void Show(Camera camera, float seconds = 0)
    {
        if (seconds <= 0)
        {
            (camera.Transform.Position, camera.Transform.Rotation) = (Position, Rotation);
            return;
        }
        Tween.Cancel(camera.Object);
        Tween.Move(camera.Object, Position, seconds, world: true).With(Ease.InOutSine);
        Tween.Turn(camera.Object, Turns.ToAngles(Rotation), seconds, world: true).With(Ease.InOutSine);
    }

    /// <summary>Looks level, and stands aside and up rather than turning, so that she is never distorted.</summary>
    /// <param name="camera">Set its target before.</param>
    /// <param name="middle">Of what is to be seen.</param>
    /// <param name="size">Metres that are to be seen at least.</param>
    /// <param name="taken">By the interface.</param>
    /// <param name="look">The camera's way.</param>
    public static Viewpoint Facing(Camera camera, Vector3 middle, Vector2 size, Taken taken, Quaternion look)
    {
        var width = camera.Target is { } picture ? Screen.Height * picture.Width / picture.Height : Screen.Width;
        var free = new Vector2(width - taken.Left - taken.Right, Screen.Height - taken.Top - taken.Bottom);
        var metresPerUnit = MathF.Max(size.X / free.X, size.Y / free.Y);
        var distance = metresPerUnit * Screen.Height / 2 / MathF.Tan(float.DegreesToRadians(camera.FieldOfView) / 2);
        var shift = new Vector3(taken.Right - taken.Left, taken.Top - taken.Bottom, 0) / 2 * metresPerUnit;
        return new(middle + Vector3.Transform(shift - Vector3.UnitZ * distance, look), look);
    }

    /// <summary>Where the chin is, and how high the head with its hair.</summary>
    static (Vector3 Chin, float Height) Head(Transform body)
    {
        const float HairRoot = 0.333f;   // its height above the chin, in heads
        var head = body.Find("Bip001 Head")!;
        return (head.Position, head.Find("Hair L")!.LocalPosition.Y / HairRoot * head.WorldScale.Y);
    }
}

namespace Kiln;

/// <summary>From where a picture is seen: a camera, its mirror image, or the sun.</summary>
sealed class View
{
    readonly Vector4[] _sides = new Vector4[6];
    Matrix4x4 _toScreen;

    /// <summary>World to clip space.</summary>
    public Matrix4x4 ToScreen
    {
        get => _toScreen;
        set
        {
            _toScreen = value;
            var m = Matrix4x4.Transpose(value);
            for (var i = 0; i < 6; i++)
            {
                var row = (i / 2) switch { 0 => Row(m, 0), 1 => Row(m, 1), _ => Row(m, 2) };
                var side = i % 2 == 0 ? Row(m, 3) + row : Row(m, 3) - row;
                _sides[i] = side / Math.Max(new Vector3(side.X, side.Y, side.Z).Length(), 1e-9f);
            }
        }
    }

    public Vector3 Eye, Right, Up, Forward;
    public uint Layers = uint.MaxValue;

    /// <summary>Pixels of the target left of and below it.</summary>
    public Vector2 Origin;

    /// <summary>Size of a pixel one metre away; flat cameras have it everywhere.</summary>
    public float Pixel;
    public bool Flat;

    static Vector4 Row(in Matrix4x4 m, int row) => row switch
    {
        0 => new(m.M11, m.M12, m.M13, m.M14),
        1 => new(m.M21, m.M22, m.M23, m.M24),
        2 => new(m.M31, m.M32, m.M33, m.M34),
        _ => new(m.M41, m.M42, m.M43, m.M44),
    };

    /// <summary>The part of the picture in which a ball lies, and its shadow on the ground when the sun is given.</summary>
    public Rect PartOf(in Ball ball, Vector3 toSun)
    {
        var (min, max) = (new Vector2(1), new Vector2(-1));
        for (var i = 0; i < 8; i++)
        {
            var corner = ball.Center + Right * (i % 2 == 0 ? ball.Radius : -ball.Radius) + Up
                * (i / 2 % 2 == 0 ? ball.Radius : -ball.Radius);
            var p = Vector4.Transform(
                new Vector4(corner - (i < 4 ? default : toSun * (ShadowMap.Depth * ball.Radius)), 1), ToScreen);
            if (p.W <= 0.01f)
                return new(0, 0, 1, 1);
            (min, max) = (Vector2.Min(min, new Vector2(p.X, p.Y) / p.W), Vector2.Max(max, new Vector2(p.X, p.Y) / p.W));
        }
        (min, max) = (Vector2.Clamp(min, new(-1), new(1)) / 2 + new Vector2(0.5f),
            Vector2.Clamp(max, new(-1), new(1)) / 2 + new Vector2(0.5f));
        return new(min.X, min.Y, Math.Max(max.X - min.X, 0), Math.Max(max.Y - min.Y, 0));
    }

    public void Look(Camera camera, int width, int height)
    {
        var place = camera.Seen.Between(camera.Transform.ToWorldMatrix);
        var rotation = Smoothing.Share < 1 && Matrix4x4.Decompose(place, out _, out var turned, out _)
            ? turned
            : camera.Transform.Rotation;
        Eye = place.Translation;
        (Right, Up, Forward) = (Vector3.Transform(Vector3.UnitX, rotation), Vector3.Transform(Vector3.UnitY, rotation),
            Vector3.Transform(Vector3.UnitZ, rotation));
        (Layers, Flat) = (camera.Layers, camera.Flat);
        Pixel = 2 * (Flat ? camera.FlatSize : MathF.Tan(float.DegreesToRadians(camera.FieldOfView) / 2)) / height;
        ToScreen = Camera.ViewFrom(Eye, rotation) * camera.Lens(width / (float)height);
    }

    /// <summary>Without a camera: along z, ten metres high.</summary>
    public void LookAhead(float aspect, int height)
    {
        const float reach = 1000;
        (Eye, Right, Up, Forward) = (new(0, 0, -reach), Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);
        (Layers, Flat, Pixel) = (uint.MaxValue, true, 10f / height);
        ToScreen = Matrix4x4.CreateScale(0.2f / aspect, 0.2f, 1 / reach);
    }

    /// <summary>What the same eye sees in a mirror, at the same spots of the screen.</summary>
    public void LookInto(Plane mirror, View from)
    {
        var flip = Matrix4x4.CreateReflection(mirror);
        (Eye, Right, Up, Forward) = (Vector3.Transform(from.Eye, flip), Flipped(from.Right, flip), Flipped(from.Up, flip),
            Flipped(from.Forward, flip));
        (Layers, Flat, Pixel) = (from.Layers, from.Flat, from.Pixel);
        ToScreen = flip * from.ToScreen;
    }

    static Vector3 Flipped(Vector3 way, Matrix4x4 flip) => Vector3.TransformNormal(way, flip);

    public bool Sees(int layer) => (Layers >> layer & 1) != 0;

    public bool Sees(in Ball ball)
    {
        foreach (var side in _sides)
            if (side.X * ball.Center.X + side.Y * ball.Center.Y + side.Z * ball.Center.Z + side.W < -ball.Radius)
                return false;
        return true;
    }

    /// <summary>Between the nearest and the farthest plane, however far to the side: for things that bend.</summary>
    public bool Reaches(in Ball ball)
    {
        for (var i = 4; i < 6; i++)
            if (new Vector3(_sides[i].X, _sides[i].Y, _sides[i].Z) is var way
                && Vector3.Dot(way, ball.Center) + _sides[i].W < -ball.Radius)
                return false;
        return true;
    }

    public float DistanceTo(Vector3 place) => Flat ? Vector3.Dot(place - Eye, Forward) : Vector3.Distance(place, Eye);
}

/// <summary>Holds a thing completely; quick to compare.</summary>
readonly record struct Ball(Vector3 Center, float Radius)
{
    public static Ball Around(Box box, in Matrix4x4 place)
    {
        var size = Math.Max(Math.Max(Length(place.M11, place.M12, place.M13), Length(place.M21, place.M22, place.M23)),
            Length(place.M31, place.M32, place.M33));
        return new(Vector3.Transform(box.Center, place), box.Size.Length() / 2 * size);
    }

    static float Length(float x, float y, float z) => MathF.Sqrt(x * x + y * y + z * z);

    public bool Touches(in Ball other) =>
        Vector3.DistanceSquared(Center, other.Center) <= (Radius + other.Radius) * (Radius + other.Radius);
}

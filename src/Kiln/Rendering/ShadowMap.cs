using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>
/// What the sun can't see. Still things lie in the left half, drawn once and again only when something there changed; figures and
/// moving things in the right half, drawn for every picture in a ball that just holds them: fine enough for a nose.
/// </summary>
sealed class ShadowMap
{
    static readonly PerRun<int> _changes = new(() => 0);

    /// <summary>Every place lies outside of the map.</summary>
    public static readonly Matrix4x4 Nowhere = Matrix4x4.CreateTranslation(9, 9, 9);

    /// <summary>So many radii behind a ball its shadow is still seen: a girl who jumps keeps hers.</summary>
    public const float Depth = 4;

    readonly View _sun = new();
    StillList? _things;
    GpuTarget? _map;
    (Matrix4x4 ToStill, Matrix4x4 ToMoving) _drawn;
    bool _waits;
    Ball _still;
    Vector3 _toSun;
    int _drawnChange = -1, _side;
    float _reach;

    /// <summary>What throws the moving shadows: all figures together, or one thing each.</summary>
    public List<Ball> Casters { get; } = [];

    /// <summary>Moves on when the shadows of still things do.</summary>
    public int StillVersion { get; private set; }

    public Matrix4x4 ToStill { get; private set; }
    public Matrix4x4 ToMoving { get; private set; }

    /// <summary>Something rests that moved, moves that rested, came or went.</summary>
    public static void StillThingsChanged() => _changes.Value++;

    public void Draw(Lighting light, View view, FigureList figures, FigurePainter painter)
    {
        _things ??= new StillList();
        var ball = new Ball(light.ShadowCenter, light.ShadowRadius);
        var isOld = Prepare(light.ToSun) || _drawnChange != _changes.Value || Leaves(ball);
        Casters.Clear();
        if (figures.Around(view) is { Radius: > 0 } around)
            Casters.Add(around with { Radius = MathF.Max(around.Radius, light.ShadowsBesideFigures) });
        var moving = Steady(Casters.Count > 0 ? Casters[0] : MovingThings(view, ball));
        if (!isOld && moving.Radius <= 0)
        {
            _drawn = (ToStill, ToMoving = Nowhere);
            return;
        }
        Gpu.Gl.Disable(EnableCap.CullFace);
        Gpu.Gl.Enable(EnableCap.PolygonOffsetFill);
        Gpu.Gl.PolygonOffset(1.5f, 3);
        Gpu.Gl.Enable(EnableCap.ScissorTest);
        _map!.Bind();
        if (isOld)
        {
            (_still, _drawnChange) = (ball, _changes.Value);
            StillVersion++;
            ToStill = Begin(0, ball, behind: 2);
            _things.CollectShadows(_sun, ball, moving: false);
            _things.Draw(_sun, ShaderPass.Depth);
        }
        DrawMoving(moving, painter);
        Show(isOld);
        GpuState.Reset();
    }

    void DrawMoving(in Ball ball, FigurePainter painter)
    {
        if (ball.Radius <= 0)
        {
            ToMoving = Nowhere;
            return;
        }
        ToMoving = Begin(_side, ball, Depth);
        _things!.CollectShadows(_sun, ball, moving: true);
        _things.Draw(_sun, ShaderPass.Depth);
        painter.DrawShadows(_sun, ball);
    }

    /// <summary>Where no figure is: walkers and carts, as far as shadows reach at all.</summary>
    Ball MovingThings(View view, in Ball most)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var renderer in Live.Meshes)
        {
            var ball = renderer.WorldBall;
            if (!renderer.IsMoving || renderer.IsOnCanvas || !view.Sees(renderer.Object.Layer) || !view.Sees(ball)
                || !most.Touches(ball))
                continue;
            Casters.Add(ball);
            (min, max) = (Vector3.Min(min, ball.Center - new Vector3(ball.Radius)),
                Vector3.Max(max, ball.Center + new Vector3(ball.Radius)));
        }
        if (min.X > max.X)
            return default;
        var around = new Ball((min + max) / 2, Vector3.Distance(min, max) / 2);
        return around.Radius < most.Radius ? around : most;
    }

    /// <summary>So that there is a map, even an empty one.</summary>
    public void Prepare()
    {
        if (_map == null)
            Prepare(_toSun);
    }

    public void Bind() => (_waits ? _map!.Texture : _map!.Ready).Bind(TextureUnits.Shadows);

    /// <summary>
    /// Shadows of still things stay in pictures that are kept, so a change there is waited for; others may come a picture later.
    /// </summary>
    void Show(bool isOld)
    {
        var before = _drawn;
        _drawn = (ToStill, ToMoving);
        _waits = isOld;
        _map!.Renew(changesFrom: isOld ? 0 : _side);
        if (!_waits && _map.IsLate)
            (ToStill, ToMoving) = before;
    }

    /// <summary>True when the whole map is empty or wrong.</summary>
    bool Prepare(Vector3 toSun)
    {
        var isNew = _side != GraphicsQuality.ShadowSide;
        if (isNew)
        {
            _map?.Free();
            _side = GraphicsQuality.ShadowSide;
            _map = GpuTarget.Depths(_side * 2, _side);
            _map.Bind();
            Gpu.Gl.Clear(ClearBufferMask.DepthBufferBit);
        }
        var turned = Vector3.Dot(toSun, _toSun) < 0.99999f;
        _toSun = toSun;
        return isNew || turned;
    }

    /// <summary>A ball that follows a runner is drawn anew every few metres only.</summary>
    bool Leaves(in Ball ball) => ball.Radius != _still.Radius
        || Vector3.Distance(ball.Center, _still.Center) > ball.Radius * 0.1f;

    /// <summary>
    /// A breathing girl mustn't make the edges of her shadow crawl: the ball keeps its size as long as it fits.
    /// </summary>
    Ball Steady(in Ball ball)
    {
        if (ball.Radius <= 0)
            return ball;
        if (ball.Radius > _reach || ball.Radius < _reach * 0.7f)
            _reach = ball.Radius * 1.1f;
        return ball with { Radius = _reach };
    }

    /// <summary>Moves in whole points of the map only, for the same reason.</summary>
    Vector3 OnPoints(Vector3 center, float reach, Vector3 up)
    {
        var right = Vector3.Normalize(Vector3.Cross(up, _toSun));
        up = Vector3.Cross(_toSun, right);
        var point = 2 * reach / _side;
        return center - right * (Vector3.Dot(center, right) % point) - up * (Vector3.Dot(center, up) % point);
    }

    Matrix4x4 Begin(int x, in Ball ball, float behind)
    {
        var gl = Gpu.Gl;
        gl.Viewport(x, 0, (uint)_side, (uint)_side);
        gl.Scissor(x, 0, (uint)_side, (uint)_side);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        var reach = Math.Max(ball.Radius, 0.01f);
        var up = Math.Abs(_toSun.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY;
        var center = OnPoints(ball.Center, reach, up);
        (_sun.Eye, _sun.Forward) = (center + _toSun * reach * 2, -_toSun);
        _sun.ToScreen = Matrix4x4.CreateLookAtLeftHanded(_sun.Eye, center, up)
            * Matrix4x4.CreateOrthographicLeftHanded(reach * 2, reach * 2, 0, reach * (2 + behind));
        return _sun.ToScreen;
    }
}

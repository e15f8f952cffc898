namespace SnowTown.Spa.Cream;

/// <summary>
/// Foam or cream on her face: how thick it lies at each texture place. Water makes it wet, and what is wet slides down. The
/// shader gives it body, and foam has balls besides.
/// </summary>
public sealed partial class CreamCoat
{
    const int Size = 256;
    const float Foam = 0.034f, Mask = 0.027f, Water = 0.042f;   // metres of skin round the tool
    const float SpreadSeconds = 0.5f;

    /// <summary>Eyes and lips stay free: their middles, and how far they reach.</summary>
    static readonly (Vector2 Middle, Vector2 Reach)[] Spared =
        [(SpaData.RightEye, new(0.125f, 0.074f)), (SpaData.LeftEye, new(0.125f, 0.074f)),
            (new(0.556f, 0.250f), new(0.105f, 0.034f))];

    /// <summary>From her chin to the towel, and from one ear to the other.</summary>
    static readonly (Vector2 Middle, Vector2 Reach) Face = (new(0.556f, 0.365f), new(0.43f, 0.32f));

    readonly float[] _thick = new float[Size * Size], _free = new float[Size * Size];
    readonly FaceMap _map;
    readonly Texture _picture = new(Size, Size), _wetPicture = new(WetSize, WetSize);
    readonly Material _coat = new(Shader.Find("FaceCream")!);
    int _left = Size, _right, _low = Size, _high;   // what has changed
    bool _isFoam;
    float _spreads;   // seconds left

    public CreamCoat(FaceMap map, SkinnedRenderer head)
    {
        _map = map;
        for (var i = 0; i < _free.Length; i++)
            _free[i] = FreeAt(new Vector2(i % Size + 0.5f, i / Size + 0.5f) / Size);
        _coat.Set("_Cream", _picture);
        _coat.Set("_Wet", _wetPicture);
        head.Materials.Add(_coat);
        InitRun();
        Begin(foam: true);
    }

    public static float FreeAt(Vector2 uv) =>
        Spared.Aggregate(BeforeEar(uv), (free, part) => free * Ramp(0.8f, 1.1f, ((uv - part.Middle) / part.Reach).Length()));

    /// <summary>There the picture of her skin is drawn out: a spot would become a long strip. The edge has bays.</summary>
    static float BeforeEar(Vector2 uv) => Ramp(0.955f, 0.90f, uv.X + 0.012f * MathF.Sin(uv.Y * 70));

    /// <summary>A clean face, and white foam or mint cream from now on.</summary>
    public void Begin(bool foam)
    {
        (_isFoam, _spreads) = (foam, 0);
        Array.Clear(_thick);
        Array.Clear(_wet);
        Touch(0, 0, Size, Size);
        _coat.Set("_Tone", foam ? new Vector4(0.97f, 0.985f, 1, 1) : new Vector4(0.78f, 0.95f, 0.86f, 1));
        _coat.Set("_Bubbles", foam ? 1f : 0f);
        _coat.Set("_Body", foam ? 0.008f : 0.003f);
    }

    /// <summary>A band of light that runs over her face, from 0 to 1.</summary>
    public void Gleam(float share) => _coat.Set("_Gleam", share is > 0 and < 1 ? 0.2f + share * 0.88f : -1);

    public bool IsFoam => _isFoam;
    public float At(Vector2 uv) => _thick[Index(uv, Size)];

    static int Index(Vector2 uv, int size) =>
        Math.Clamp((int)(uv.Y * size), 0, size - 1) * size + Math.Clamp((int)(uv.X * size), 0, size - 1);

    public static float Ramp(float from, float to, float x) => Ease.Smooth.At((x - from) / (to - from));

    /// <summary>Foam swells where the hand has been; cream keeps the brush's hairs and a lip along its edge.</summary>
    /// <param name="at">Below the tool.</param>
    /// <param name="way">Which way it moves.</param>
    public void Stroke(Vector2 at, Vector2 way)
    {
        var scale = _map.Scale(at);
        way /= scale;
        way = way.LengthSquared() > 1e-9f ? Vector2.Normalize(way) : Vector2.UnitX;
        Each(_thick, Size, at, (_isFoam ? Foam : Mask) * scale, (ref float thick, int i, Vector2 off) =>
        {
            if (_isFoam)
            {
                thick += (1 - thick) * Ramp(1, 0.2f, off.Length()) * 0.20f * _free[i];
                return;
            }
            var across = Vector2.Dot(off, new(-way.Y, way.X));
            var hairs = 0.50f + 0.13f * MathF.Sin(across * 13 + 1) + 0.09f * MathF.Sin(across * 29 + 2.3f);
            var lip = 0.42f * MathF.Exp(-MathF.Pow((MathF.Abs(across) - 0.86f) / 0.10f, 2));
            thick += (hairs + lip - thick) * Ramp(1, 0.88f, off.Length()) * 0.5f * _free[i];
        });
    }

    /// <summary>What the hand has missed comes by itself.</summary>
    public void Spread() => _spreads = SpreadSeconds;

    void Swell(float seconds)
    {
        if (_spreads <= 0)
            return;
        _spreads -= seconds;
        for (var i = 0; i < _thick.Length; i++)
        {
            var uv = new Vector2(i % Size, i / Size) / Size;
            var hairs = _isFoam ? 1 : 0.56f + 0.12f * MathF.Sin(uv.Y * 230 + 3 * MathF.Sin(uv.X * 11));
            var off = (uv - Face.Middle) / Face.Reach;
            // fuller than an egg
            var aside = MathF.Pow(MathF.Pow(MathF.Abs(off.X), 2.5f) + MathF.Pow(MathF.Abs(off.Y), 2.5f), 0.4f)
                // and its edge has bays
                * (1 + 0.045f * MathF.Sin(MathF.Atan2(off.Y, off.X) * 11) + 0.03f
                    * MathF.Sin(MathF.Atan2(off.Y, off.X) * 17 + 2));
            var whole = hairs * _free[i] * Ramp(1, 0.8f, aside);
            if (_thick[i] < whole)
                _thick[i] = MathF.Min(whole, _thick[i] + seconds / SpreadSeconds);
        }
        Touch(0, 0, Size, Size);
    }

    delegate void Change(ref float value, int index, Vector2 off);

    /// <summary>Everything below a tool that is round on the skin; off runs from -1 to 1.</summary>
    void Each(float[] map, int size, Vector2 at, Vector2 reach, Change change)
    {
        var (low, high) = ((at - reach) * size, (at + reach) * size);
        for (var y = Math.Max(0, (int)low.Y); y <= Math.Min(size - 1, (int)high.Y); y++)
            for (var x = Math.Max(0, (int)low.X); x <= Math.Min(size - 1, (int)high.X); x++)
                if ((new Vector2(x + 0.5f, y + 0.5f) / size - at) / reach is var off && off.LengthSquared() < 1)
                    change(ref map[y * size + x], y * size + x, off);
        var times = Size / size;
        Touch((int)low.X * times, (int)low.Y * times, ((int)high.X + 2) * times, ((int)high.Y + 2) * times);
    }

    void Touch(int left, int low, int right, int high) => (_left, _right, _low, _high) =
        (Math.Max(0, Math.Min(_left, left)), Math.Min(Size, Math.Max(_right, right)), Math.Max(0, Math.Min(_low, low)),
            Math.Min(Size, Math.Max(_high, high)));

    /// <summary>Once a frame.</summary>
    public void Step(float seconds)
    {
        Swell(seconds);
        Flow(seconds);
        if (_right <= _left || _high <= _low)
            return;
        Draw(_picture, _thick, _left, _low, _right, _high);
        Draw(_wetPicture, _wet, 0, 0, WetSize, WetSize);
        (_left, _right, _low, _high) = (Size, 0, Size, 0);
    }

    static void Draw(Texture picture, float[] map, int left, int low, int right, int high)
    {
        var pixels = picture.Pixels();
        for (var y = low; y < high; y++)
            for (var x = left; x < right; x++)
                pixels[y * picture.Width + x] = new(255, 255, 255, (byte)(Math.Clamp(map[y * picture.Width + x], 0, 1) * 255));
        picture.Upload(left, low, right - left, high - low);
    }
}

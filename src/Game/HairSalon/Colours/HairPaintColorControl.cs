using SkiaSharp;
using SnowTown.Characters.Looks;
using SnowTown.Characters.Painting;
using SnowTown.Foundation.Extensions;
using SnowTown.Kit.Tools;
using SnowTown.Look;

namespace SnowTown.HairSalon.Colours;

/// <summary>
/// Dye below the finger. It lies on a picture round her head, so locks that share a place on the hair's own map don't share
/// paint.
/// </summary>
public sealed class HairPaintColorControl : SceneComponent
{
    const string Layer = "_LayerTex1";
    const float Slowest = 1, SmallBrush = 40, LargeBrush = 50;
    const float Low = 0.70f, High = 0.64f;   // metres: where the picture begins, and how far it reaches
    const int BrushPixels = 32;

    LumoMakeupPaintKit? m_PaintKit;
    PaintSurface? m_PaintCollider;
    HairPaintingData? m_PaintingData;
    bool _hasFixedSize;

    /// <summary>Pixels of the picture.</summary>
    public float BrushSize
    {
        get => m_PaintKit?.CurrentBrush!.Size.X ?? 0;
        set
        {
            var brush = m_PaintKit!.CurrentBrush!;
            brush.SetSize(value);
            brush.PointMaxSpacing = brush.Size / 4;
        }
    }

    /// <summary>How soon a soft brush covers all that is below it.</summary>
    public float BrushSharpness { get; set; } = 2.31f;

    public HairSalonRoleControl m_RoleControl { get; set; } = null!;

    /// <summary>She wears other hair.</summary>
    public void Init()
    {
        m_PaintCollider.OrNone()?.Object.Destroy();
        m_PaintCollider = null;
        m_PaintKit ??= InitPaintKit(m_RoleControl.Role.Appearance.PaintedHair);
    }

    /// <summary>Made when a finger first looks for it.</summary>
    PaintSurface? Surface()
    {
        if (m_PaintCollider.Exists() || m_PaintKit == null || m_RoleControl.HairRenderer is not { } hair)
            return m_PaintCollider;
        m_PaintCollider = PaintSurface.Of(hair);
        for (var i = 0; i < hair.Mesh!.Figure.Length; i++)
            m_PaintCollider.Mesh!.Figure[i].Uv = PlaceOnPicture(hair.Mesh.Figure[i].Place);
        return m_PaintCollider;
    }

    static Vector2 PlaceOnPicture(Vector3 rest) => new(MathF.Atan2(rest.X, rest.Z) / MathF.Tau + 0.5f, (rest.Y - Low) / High);

    LumoMakeupPaintKit InitPaintKit(Material material)
    {
        var kit = new LumoMakeupPaintKit(material, Layer)
        {
            CurrentBrush = new(SoftDisc(), BrushPixels, new Vector2(SmallBrush)),
            CurrentPaintMask = new(null),
            PaintPixelFunc = PaintPixel,
        };
        kit.SetCurrentCanvasLayer(0);
        return kit;
    }

    static byte[] SoftDisc()
    {
        var alphas = new byte[BrushPixels * BrushPixels];
        for (var i = 0; i < alphas.Length; i++)
        {
            var away = (new Vector2(i % BrushPixels, i / BrushPixels) + new Vector2(0.5f)) / BrushPixels * 2 - Vector2.One;
            alphas[i] = (byte)(255 * Math.Clamp((1 - away.Length()) / 0.75f, 0, 1));
        }
        return alphas;
    }

    /// <summary>Earlier strokes keep their colour.</summary>
    public void SetPaintData(HairPaintingData dye)
    {
        if (dye == m_PaintingData)
            return;
        m_PaintingData = dye;
        if (m_PaintKit == null)
            return;
        m_PaintKit.ApplyToTarget();
        m_PaintKit.CurrentPattern = new(LumoTexture.CreateColorTexture(4, 4, m_RoleControl.ColorBelow(dye)), FillMode.CanvasArea);
    }

    public bool IsOnHair(Vector2 screen) => HairBelow(screen) != null;

    /// <summary>She isn't hair, and what lies behind her can't be reached.</summary>
    RayHit? HairBelow(Vector2 screen) => Surface()?.Below(screen) is { } hit && !m_RoleControl.IsBefore(screen, hit) ? hit : null;

    /// <param name="speed">Of the finger, squared: a quick one has a broader brush, a resting one doesn't paint.</param>
    public bool Paint(Vector2 screen, float speed)
    {
        if (speed < Slowest || m_PaintingData == null || m_PaintKit == null)
            return false;
        if (HairBelow(screen) is not { } hit)
        {
            PaintEnd();
            return false;
        }
        if (!_hasFixedSize)
            BrushSize = Math.Clamp(speed / 3 + 30, SmallBrush, LargeBrush);
        m_PaintKit.Paint(hit.Uv);
        return true;
    }

    public void PaintEnd() => m_PaintKit?.PaintEnd();

    /// <summary>Dye runs down her hair, from the crown to the tips, in one wavy line.</summary>
    /// <param name="share">How far it is.</param>
    public void Flow(HairPaintingData dye, float share)
    {
        if (m_PaintKit?.mTargetTexture is not { } picture)
            return;
        var color = dye.Dye(m_RoleControl.ColorBelow(dye)).ToRgba();
        var pixels = picture.Pixels();
        for (var x = 0; x < picture.Width; x++)
        {
            var runs = 0.05f * MathF.Sin(x * 0.11f) + 0.04f * MathF.Sin(x * 0.31f + 2);
            var low = (int)(picture.Height * Math.Clamp(1 - (1.15f * share + runs), 0, 1));
            for (var y = low; y < picture.Height; y++)
                pixels[y * picture.Width + x] = color;
        }
        picture.Upload();
    }

    /// <summary>Other dye runs over all of it.</summary>
    public void Wash()
    {
        if (m_PaintKit == null)
            return;
        m_PaintKit.mTargetTexture!.Pixels().Clear();
        m_PaintKit.ApplyToTarget();
    }

    Rgba PaintPixel(Rgba pLayerColor, byte pMaskAlpha, byte pBrushAlpha, Rgba pBrushMixColor, Rgba pPatternColor)
    {
        var alpha = (int)(Math.Clamp(pBrushAlpha / 255f * BrushSharpness, 0, 1) * 255);
        if (pMaskAlpha == 0 || alpha == 0)
            return pLayerColor;
        var dyed = m_PaintingData!.Dye(new(pPatternColor.R / 255f, pPatternColor.G / 255f, pPatternColor.B / 255f)).ToRgba();
        return PaintKit.Overlay(dyed, pBrushMixColor, Math.Min(pLayerColor.A + alpha, pPatternColor.A));
    }

    // ---- developers try other brushes ----

    public void AddSliders(SceneObject plate)
    {
        Add("m_SizeSlider", Palette.Sky, 40).Changed += OnSizeChanged;
        Add("m_SharpnessSlider", Palette.Pink, -2).Changed += OnSharpnessChanged;

        Slider Add(string name, SKColor color, float y)
        {
            var slider = Ui.Slider(plate, name, color, 180);
            slider.Object.At(-300, y);
            return slider;
        }
    }

    /// <param name="share">0 to 1. From now on a quick finger has no broader brush.</param>
    void OnSizeChanged(float share)
    {
        if (m_PaintKit == null)
            return;
        (_hasFixedSize, BrushSize) = (true, share * share * 246 + 10);
        Log.Info($"BrushSize  {BrushSize}");
    }

    void OnSharpnessChanged(float share)
    {
        BrushSharpness = share * share * share * share * 10;
        Log.Info($"BrushSharpness  {BrushSharpness}");
    }

    protected override void OnDestroyed() => m_PaintCollider.OrNone()?.Object.Destroy();
}

/*
 * Fits panels of the interface to the usable part of the screen, and pins objects to fixed points
 * of their parent. The binding holds the safe rectangle in pixels; a fitter turns it into anchors,
 * which are shares of the parent, on the sides that its mode names. An anti-fitter on an object
 * below reads the anchors of a fitter that has refreshed and undoes the inset for its own object.
 * The anchor component works apart from these, but writes the same two anchors as a fitter would.
 */
using SnowTown.Kit.Values;

namespace SnowTown.Kit.Tools;

/// <summary>Sides of the screen.</summary>
[Flags]
public enum FitMode
{
    Left = 1,
    Right = 2,
    Top = 4,
    Bottom = 8,
    All = 15,
}

/// <summary>The part of the screen that nothing covers: in a window all of it.</summary>
public static class SafeAreaBinding
{
    /// <summary>
    /// Null means that no inset was set; the getter then gives the whole screen at its present
    /// size.
    /// </summary>
    static readonly PerRun<Rect?> _inset = new(() => null);

    /// <summary>In pixels.</summary>
    public static Rect SafeArea
    {
        get => _inset.Value ?? Whole;
        set => _inset.Value = value;
    }

    public static bool IsSafeAreaInserts =>
        !LumoMath.Approximately(SafeArea.Min, Whole.Min) || !LumoMath.Approximately(SafeArea.Size, Whole.Size);

    internal static Vector2 ScreenSize => new(Screen.PixelWidth, Screen.PixelHeight);
    static Rect Whole => new(0, 0, ScreenSize.X, ScreenSize.Y);
}

/// <summary>Keeps its panel inside the safe area.</summary>
public sealed class SafeAreaFitter : SceneComponent
{
    public enum RefreshMode
    {
        OnAwake = 256,
        OnStart = 512,
        AfterStart = 1024,
        OnUpdateOnce = 2048,
        /// <summary>
        /// Holds the bit of OnUpdateOnce (2049 = 2048 + 1), so the flag test in Refresh lets the
        /// call from OnFrame through for both modes.
        /// </summary>
        OnUpdateContinuously = 2049,
    }

    public RefreshMode _refreshMode = RefreshMode.OnStart;
    public FitMode _fitMode = FitMode.All;

    Vector2 _originalAnchorMin, _originalAnchorMax;
    (Rect, FitMode) _lastFit;

    public bool AlreadyRefreshed { get; private set; }
    public bool RefreshIsContinuous => _refreshMode == RefreshMode.OnUpdateContinuously;

    protected override void OnWake() => Refresh(RefreshMode.OnAwake);

    protected override void OnStart()
    {
        Refresh(RefreshMode.OnStart);
        if (_refreshMode == RefreshMode.AfterStart)
            Run(LumoWait.WaitForYield(Wait.EndOfFrame, () => Refresh(RefreshMode.AfterStart)));
    }

    protected override void OnFrame()
    {
        if (RefreshIsContinuous || !AlreadyRefreshed)
            Refresh(RefreshMode.OnUpdateOnce);
    }

    void Refresh(RefreshMode point)
    {
        // Stops at a point that the mode doesn't name, on an object without an area, and when
        // neither the rectangle nor the sides have changed since the last fit, which keeps the
        // continuous mode cheap.
        if (!_refreshMode.HasFlag(point) || !Object.HasArea || _lastFit == (SafeAreaBinding.SafeArea, _fitMode))
            return;
        var area = Object.Area;
        // Taken once, before the first change: a later fit would otherwise mistake fitted edges
        // for the panel's own, and sides outside the mode couldn't go back to them.
        if (!AlreadyRefreshed)
            (_originalAnchorMin, _originalAnchorMax) = (area.AnchorMin, area.AnchorMax);
        var safe = SafeAreaBinding.SafeArea;
        // Pixels become shares: on a screen of 1000 by 2000, a safe area from (0, 100) to (1000,
        // 1900) gives (0, 0.05) and (1, 0.95).
        var (min, max) = (safe.Min / SafeAreaBinding.ScreenSize, safe.Max / SafeAreaBinding.ScreenSize);
        (area.AnchorMin, area.AnchorMax) = _fitMode.Choose(min, max, _originalAnchorMin, _originalAnchorMax);
        (_lastFit, AlreadyRefreshed) = ((safe, _fitMode), true);
        if (LumoDebugSettingsData.Instance.IsDebugLogEnabled)
            Log.Info($"{Object.Name}: safe area {safe}, anchors {area.AnchorMin} to {area.AnchorMax}");
    }
}

/// <summary>Lets one child of a fitted panel reach the edges of the screen again.</summary>
public sealed class SafeAreaChildAntiFitter : SceneComponent
{
    public FitMode _antiFitMode = FitMode.All;

    protected override void OnStart()
    {
        if (Object.HasArea && Object.Get<SafeAreaFitter>(Search.Above) is { } fitter)
            Run(AntiFit(fitter, Object.Area.AnchorMin, Object.Area.AnchorMax));
    }

    IEnumerator AntiFit(SafeAreaFitter fitter, Vector2 ownMin, Vector2 ownMax)
    {
        do
        {
            if (fitter.AlreadyRefreshed)
            {
                // Expresses the outer edges 0 and 1 in the panel's own measure. With a panel from
                // 0.1 to 0.9 the size is 0.8, so the child gets -0.1 / 0.8 = -0.125 and 0.1 / 0.8
                // + 1 = 1.125. Sides that the fitter leaves alone keep the child's own anchors.
                var (min, max) = (fitter.Object.Area.AnchorMin, fitter.Object.Area.AnchorMax);
                var size = max - min;
                (Object.Area.AnchorMin, Object.Area.AnchorMax) =
                    (_antiFitMode & fitter._fitMode)
                        .Choose(-min / size, (Vector2.One - max) / size + Vector2.One, ownMin, ownMax);
            }
            yield return Wait.EndOfFrame;
        }
        while (fitter.RefreshIsContinuous);
    }
}

static class FitModes
{
    /// <summary>The new edges on the given sides, the old ones on the others.</summary>
    public static (Vector2 Min, Vector2 Max) Choose(this FitMode sides, Vector2 min, Vector2 max, Vector2 oldMin,
        Vector2 oldMax) => (
        new(sides.HasFlag(FitMode.Left) ? min.X : oldMin.X, sides.HasFlag(FitMode.Bottom) ? min.Y : oldMin.Y),
        new(sides.HasFlag(FitMode.Right) ? max.X : oldMax.X, sides.HasFlag(FitMode.Top) ? max.Y : oldMax.Y));
}

/// <summary>Pins its object to one of nine points of its parent.</summary>
public sealed class LumoUIAnchor : SceneComponent
{
    public enum AnchorPos
    {
        TopLeft = 1,
        Top = 2,
        TopRight = 3,
        MiddleLeft = 4,
        Middle = 5,
        MiddleRight = 6,
        BottomLeft = 7,
        Bottom = 8,
        BottomRight = 9,
    }

    public AnchorPos anchorPos = AnchorPos.Middle;

    LumoDetectableValue<AnchorPos>? m_DetectableAnchorPos;

    public AnchorPos UIAnchorPos
    {
        get => anchorPos;
        set
        {
            anchorPos = value;
            if (m_DetectableAnchorPos != null)
                m_DetectableAnchorPos.Value = value;
        }
    }

    protected override void OnFrame()
    {
        // The first frame applies the position itself and then creates the watcher. Later frames
        // hand it the public field, so a direct write to the field is noticed as well as one
        // through the property.
        if (m_DetectableAnchorPos == null)
        {
            UpdateAnchor(anchorPos);
            m_DetectableAnchorPos = new(anchorPos) { onValueChanged = UpdateAnchor };
        }
        m_DetectableAnchorPos.Value = anchorPos;
    }

    void UpdateAnchor(AnchorPos pos)
    {
        if (!Object.HasArea)
            return;
        var index = Enum.IsDefined(pos) ? (int)pos - 1 : (int)AnchorPos.Middle - 1;
        // Counts columns from the left and rows from the bottom, in halves: TopRight has index 2
        // and gives (2, 2) / 2 = (1, 1), BottomLeft has index 6 and gives (0, 0). An undefined
        // value counts as Middle.
        var point = new Vector2(index % 3, 2 - index / 3) / 2;
        (Object.Area.AnchorMin, Object.Area.AnchorMax, Object.Area.SizeDelta) = (point, point, default);
        Object.Name = $"Anchor_{pos}";
    }
}

/*
 * Writes a star count on a bar and moves the fill to match, at once through updateStatus or over
 * half a second through setProgressPrecent, which then dispatches progressBarSignal with the
 * percentage. Both ways end in Show, which keeps mprecent, the shown percentage from which the
 * next animation starts. Apart from that, a bar with a flowTransform is placed over it again in
 * each late frame.
 */
using SnowTown.Look.Parts;
using SnowTown.Presentation;
using SnowTown.Records;

namespace SnowTown.Shell.Stars;

/// <summary>Shows the stars that she has of those to win. It may float over something in the scene.</summary>
public sealed class ProgressBarControl : GameView
{
    const float Seconds = 0.5f;

    /// <summary>
    /// Goal needs ShowGoals to have added at least one place: with an empty list the upper bound of
    /// its clamp is 0, below the lower one, and Math.Clamp throws.
    /// </summary>
    readonly List<Transform> _goals = [];
    Transform? _flowTransform;
    float distance;
    int mprecent;

    [Inject] public ProgressBarSignal progressBarSignal { get; set; } = null!;
    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;

    public Bar Bar { get; set; } = null!;

    /// <summary>Shown while all stars are there.</summary>
    public SceneObject? fullEffect { get; set; }

    /// <summary>From the followed thing; its height shrinks with the distance.</summary>
    public Vector3 offerset { get; set; }

    /// <summary>What it floats over.</summary>
    public Transform? flowTransform
    {
        get => _flowTransform;
        set
        {
            _flowTransform = value;
            // At this distance offerset.Y counts in full: set at 10 and now 20 away, the bar
            // floats at half that height.
            distance = value == null ? 0 : DistanceTo(value);
        }
    }

    /// <summary>A place on the bar for each star to win.</summary>
    public void ShowGoals(int max)
    {
        for (var i = _goals.Count; i < max; i++)
            _goals.Add(Bar.AddStar((i + 1f) / max).Transform.Children[^1]);
    }

    /// <summary>Where the star of this number belongs.</summary>
    public Transform Goal(int number) => _goals[Math.Clamp(number, 1, _goals.Count) - 1];

    /// <summary>At once.</summary>
    public void updateStatus(int cur, int max)
    {
        Write(cur, max);
        Show(Share(cur, max));
    }

    public void setProgressPrecent(int cur, int max)
    {
        Write(cur, max);
        // The cast cuts off: 2 of 3 stars give 66 here, while updateStatus shows the exact share,
        // which Show rounds to 67.
        Animate((int)(Share(cur, max) * 100));
    }

    public void setProgressPrecent(int percent)
    {
        Write(recordStateModel.currentStar, recordStateModel.maxStar);
        Animate(percent);
    }

    public void UpdateProgeress() => setProgressPrecent(GetProressPrecent());

    public int GetProressPrecent() => (int)(Share(recordStateModel.currentStar, recordStateModel.maxStar) * 100);

    public void ShowFullAnim(bool show)
    {
        // Showing needs a fill that has already reached 100, so it does nothing while the bar is
        // still on its way; hiding works at any fill.
        if (fullEffect.Exists() && (!show || mprecent >= 100))
            fullEffect.ActiveSelf = show;
    }

    protected override void OnStart()
    {
        base.OnStart();
        ShowFullAnim(false);
    }

    protected override void OnLateFrame()
    {
        if (_flowTransform is not { Object.IsDestroyed: false } target)
            return;
        var above = offerset with { Y = offerset.Y * distance / DistanceTo(target) };
        Transform.LocalPosition = new Vector3(Interface.SeenOn(Transform.Parent!, target.Position), 0) + above;
    }

    /// <summary>
    /// At least 0.01, because OnLateFrame divides by it.
    /// </summary>
    static float DistanceTo(Transform target) =>
        Camera.Main is { } camera ? Math.Max(0.01f, MathF.Abs(camera.Transform.Position.Z - target.Position.Z)) : 1;

    static float Share(int cur, int max) => max > 0 ? Math.Clamp(cur / (float)max, 0, 1) : 0;

    void Write(int cur, int max) => Bar.Label.Text = $"{cur}/{max}";

    void Animate(int percent)
    {
        Tween.Cancel(Object);
        Tween.Value(Object, mprecent / 100f, percent / 100f, Seconds, Show).Then(() => progressBarSignal.Dispatch(percent));
    }

    void Show(float share)
    {
        Bar.Show(share);
        mprecent = (int)MathF.Round(share * 100);
    }
}

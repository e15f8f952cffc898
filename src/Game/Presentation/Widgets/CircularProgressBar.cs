namespace SnowTown.Presentation.Widgets;

/// <summary>A ring that empties and fills for as long as something takes.</summary>
public sealed class CircularProgressBar : SceneComponent
{
    public Picture progressBarFront = null!;
    public int fillDirection = 1;

    /// <summary>Rounds a second.</summary>
    public float speed = 1.2f;

    protected override void OnFrame()
    {
        progressBarFront.FillAmount -= Clock.RealDelta * speed * fillDirection;
        if (progressBarFront.FillAmount is > 0 and < 1)
            return;
        progressBarFront.Clockwise = !progressBarFront.Clockwise;
        fillDirection = progressBarFront.FillAmount <= 0 ? -1 : 1;
    }
}

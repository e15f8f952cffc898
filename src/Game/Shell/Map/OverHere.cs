using SnowTown.Kit.Sounds;
using SnowTown.Look;

namespace SnowTown.Shell.Map;

/// <summary>On the dark round a ring of light: who taps there sees a spark fly to the ring.</summary>
sealed class OverHere : SceneComponent, IPointerDown
{
    const float Seconds = 0.35f, Size = 74;

    /// <summary>The ring, from the middle of the screen.</summary>
    public Vector2 Goal { get; set; }

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        var from = Interface.PointOn(Transform, e.Position);
        var spark = Ui.Picture(Object, "Spark", Sprites.Glint, Size, Size).At(from.X, from.Y).Object;
        LumoAudio.PlaySound("sound_effect/nail_01");
        Tween.MoveArea(spark, new(Goal, 0), Seconds).With(Ease.InQuad).Then(spark.Destroy);
        Ui.Sparkle(Object, Goal.X, Goal.Y, 2 * Size, Seconds);
    }
}

/// <summary>The windows of the house that waits for her light up, one note higher each.</summary>
sealed class WindowLights : SceneComponent
{
    const float Apart = 0.15f;

    static readonly Vector2[] Windows = [new(-62, -34), new(58, -38), new(-30, 22), new(34, 26)];

    public void Shine(float x, float y) => Run(ShineAt(new(x, y)));

    IEnumerator ShineAt(Vector2 house)
    {
        foreach (var (i, window) in Windows.Index())
        {
            yield return Wait.Seconds(Apart);
            LumoAudio.PlaySound($"sound_effect/window_{i + 1}");
            Ui.Sparkle(Object, house.X + window.X, house.Y + window.Y, 90);
        }
    }
}

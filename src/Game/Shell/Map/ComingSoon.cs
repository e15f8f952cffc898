/*
 * Two short-lived effects for a house on the map: a bubble that is kept within the screen's width,
 * and a burst of snow from the roof. Each hangs its object on the house and destroys it by a
 * tween, so callers needn't clean up.
 */
using SnowTown.Look;
using SnowTown.Presentation.Texts;

namespace SnowTown.Shell.Map;

/// <summary>A snowman tells that this house opens later.</summary>
static class ComingSoonBubble
{
    const float Width = 350, Height = 116, Above = 134, Highest = 186;
    const float EdgeRoom = 24, StaySeconds = 1.9f;

    public static SceneObject Show(SceneObject house)
    {
        var shift = ShiftIntoView(house);
        var words = Ui.Bubble(house, "ComingSoon", "Coming soon!", Palette.Ice, 0.5f - shift / Width);
        // A house at height 80 gets its bubble at 106 instead of 134, so that together they don't
        // pass 186.
        var bubble = words.Object.Sized(Width, Height).At(shift, Math.Min(Above, Highest - house.Transform.LocalPosition.Y));
        (words.Style, words.Margins) = (Ui.Heading with { Size = 32 }, new(108, 8, 20, 12));
        Ui.Icon(bubble, "Snowman", "snowman", 84, shadow: false).At(Corner.Left, 62, 2).Object.Bob(5);
        bubble.Localized();
        house.Transform.SiblingIndex = int.MaxValue;
        bubble.Appear();
        // The bubble is gone after about 2.1 seconds, so the returned object is of use only that
        // long.
        Tween.Scale(bubble, Vector3.Zero, 0.2f).After(StaySeconds).With(Ease.InBack).Then(bubble.Destroy);
        return bubble;
    }

    /// <summary>
    /// On a screen 1280 wide the bubble's middle may lie up to 441 from the centre. A house at 500
    /// therefore gives a shift of -59, and Show passes 0.67 as the point of the bubble that stays
    /// over the house. The last clamp keeps that point between 0.14 and 0.86, even if the bubble
    /// then leaves the screen.
    /// </summary>
    static float ShiftIntoView(SceneObject house)
    {
        var x = house.Transform.Parent!.LocalPosition.X + house.Transform.LocalPosition.X;
        var most = Math.Max(0, (Screen.Width - Width) / 2 - EdgeRoom);
        return Math.Clamp(Math.Clamp(x, -most, most) - x, -Width * 0.36f, Width * 0.36f);
    }
}

/// <summary>What lay on a roof slides down when the house is shaken.</summary>
static class RoofSnow
{
    const float RoofAbove = 7.5f;   // metres
    const float Seconds = 2;

    static readonly ParticleSettings Flakes = new()
    {
        Rate = 0,
        Burst = 46,
        Life = new(0.7f, 1.3f),
        Speed = new(0.4f, 2.6f),
        Gravity = new(0, -9, 0),
        Size = new(0.25f, 0.85f),
        Growth = 0.6f,
        Shape = Emitter.Box,
        Extent = new(3.6f, 0.6f, 2.6f),
        From = Color.White,
        To = Color.White.WithAlpha(0.6f),
    };

    public static void Fall(Transform house)
    {
        var cloud = new SceneObject("RoofSnow", house);
        cloud.Transform.LocalPosition = new(0, RoofAbove, 1.5f);
        cloud.Add<Particles>(snow => (snow.Settings, snow.PlayOnStart) = (Flakes, true));
        // This tween only waits: its 2 seconds outlast the longest flake's 1.3.
        Tween.Value(cloud, 0, 1, Seconds, _ => { }).Then(cloud.Destroy);
    }
}

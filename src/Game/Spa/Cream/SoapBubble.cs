/*
 * Plays one bubble from start to end on a single tween: it swells at her lips, drifts off, and is
 * destroyed when the time is up. Blow does the motion, and Look paints the sprite it uses.
 */
using SkiaSharp;
using SnowTown.Kit.Sounds;
using SnowTown.Look;

namespace SnowTown.Spa.Cream;

/// <summary>Grows on her lips, sails away and bursts.</summary>
static class SoapBubble
{
    const float Size = 150, Seconds = 2.4f, Leaves = 0.35f;   // the last is a share of that time
    const float Up = 300, Aside = 90, Sway = 26;

    public static void Blow(SceneObject sheet, Vector2 lips)
    {
        var bubble = Ui.Picture(sheet, "Bubble", Look, Size, Size).At(lips.X, lips.Y).Object;
        Tween.Value(bubble, 0, 1, Seconds, time =>
        {
            // Stays 0 for the first 0.84 s while the bubble grows, then runs to 1 in the other
            // 1.56 s. Halfway it has risen 75 of the 300, since the height goes with the square.
            var way = MathF.Max(0, time - Leaves) / (1 - Leaves);
            bubble.Transform.LocalPosition = new(lips.X + Aside * way + Sway * MathF.Sin(way * 9), lips.Y + Up * way * way, 0);
            bubble.Transform.LocalScale = new(
                MathF.Sin(MathF.Min(1, time / Leaves) * MathF.PI / 2) * (1 + 0.04f * MathF.Sin(time * 40)));
        }).Then(() =>
        {
            LumoAudio.PlaySound("sound_effect/spa_03_acne");
            // The sparkle needs the bubble's last position, so Destroy comes after it.
            Ui.Sparkle(sheet, bubble.Transform.LocalPosition.X, bubble.Transform.LocalPosition.Y, Size);
            bubble.Destroy();
        });
    }

    static Sprite Look => Sprites.ToFit("soap bubble", Palette.White, (canvas, size, color) =>
    {
        var (middle, radius) = (size.X / 2, size.X * 0.48f);
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateRadialGradient(new(middle, middle), radius,
            [color.Fade(0.08f), Palette.Sky.Tint(0.6f).Fade(0.2f), Palette.Pink.Tint(0.4f).Fade(0.75f),
                Palette.Sky.Tint(0.5f).Fade(0.9f)], [0, 0.7f, 0.92f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(middle, middle, radius, paint);
        (paint.Shader, paint.Color) = (null, color.Fade(0.95f));
        // Two glints on opposite sides of the middle, in plain colour now that the shader is gone.
        canvas.DrawOval(middle - radius * 0.42f, middle - radius * 0.46f, radius * 0.20f, radius * 0.14f, paint);
        canvas.DrawCircle(middle + radius * 0.48f, middle + radius * 0.42f, radius * 0.07f, paint);
    }, 0);
}

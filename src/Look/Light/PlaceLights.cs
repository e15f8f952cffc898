using static SnowTown.Look.Palette;

namespace SnowTown.Look.Light;

/// <summary>
/// The light of each place, as its pictures were composed: <c>new
/// SceneObject("Light").Add&lt;Lighting&gt;(PlaceLights.Cover)</c>.
/// </summary>
public static class PlaceLights
{
    /// <summary>Blue hour: a weak violet sun from the left, warm lamps and windows, two soft warm lamps on the girl.</summary>
    public static void Cover(Lighting light)
    {
        light.SunDirection = FromSun(0.55f, 0.50f, 0.75f);
        (light.Sun, light.Sky, light.Bounce) = (new(0.33f, 0.27f, 0.42f), new(0.15f, 0.20f, 0.52f), new(0.22f, 0.19f, 0.40f));
        light.Haze = Violet.Mix(Blue, 0.35f).Tint(0.12f).ToColor();
        (light.HazeFrom, light.HazeTo, light.HazeMost, light.HazeWarmth) = (18, 88, 0.62f, 0.25f);
        (light.ShadowCenter, light.ShadowRadius, light.ShadeOnFigures) = (new(0, 3, -8), 34, 0);
        light.SkyPicture = Resources.Get<Texture>("Places/Cover/Sky");
        light.SkyZoom = 3;
        light.Lamps.AddRange(
        [
            // Her face is in a street lamp's light, her back in the blue of the evening; what would light her coat as at noon is
            // taken away.
            new(new(-0.1f, 6.7f, 24.5f), 4, new(4.3f, 2.7f, 1.5f)), new(new(2.6f, 5.6f, 21.9f), 3, new(1.8f, 1.3f, 3.4f)),
            new(new(2, 3.6f, 25), 3, new(-1.1f, -0.9f, -0.7f)),
            Street(7.5f, 2.9f, 0.5f), Street(-6.4f, 2.9f, 0.5f), Street(4.6f, 2.9f, -10),
            new(new(1.6f, 2.4f, -2.4f), 8, new(0.75f, 0.48f, 0.30f)), new(new(11, 1.6f, 1.5f), 7, new(0.9f, 0.5f, 0.25f)),
        ]);
    }

    /// <summary>A bright winter morning, seen from above without haze.</summary>
    public static void Town(Lighting light)
    {
        light.SunDirection = FromSun(0.52f, 0.62f, 0.62f);
        light.HazeMost = 0;
        (light.ShadowCenter, light.ShadowRadius) = (new(0, 0, 2), 102);
    }

    /// <summary>Morning sun from the window side.</summary>
    public static void Room(Lighting light)
    {
        light.SunDirection = FromSun(0.42f, 0.80f, 0.62f);
        (light.Sun, light.Sky, light.Bounce) = (new(0.60f, 0.49f, 0.36f), new(0.70f, 0.66f, 0.72f), new(0.60f, 0.51f, 0.52f));
        light.HazeMost = 0;
        (light.ShadowCenter, light.ShadowRadius, light.ShadeOnFigures) = (new(0, 1.28f, 0.45f), 5.3f, 0.15f);
    }

    /// <summary>The last sun of the day in a wooden room.</summary>
    public static void Shop(Lighting light)
    {
        Room(light);
        light.SunDirection = FromSun(0.50f, 0.62f, 0.66f);
        (light.Sun, light.Sky, light.Bounce) = (new(0.76f, 0.50f, 0.30f), new(0.62f, 0.58f, 0.72f), new(0.62f, 0.47f, 0.44f));
    }

    /// <summary>Late sun over the table; no shadow falls on her face.</summary>
    public static void Diner(Lighting light)
    {
        Room(light);
        light.SunDirection = FromSun(0.42f, 0.70f, 0.62f);
        (light.Sun, light.Sky, light.Bounce) = (new(0.62f, 0.46f, 0.30f), new(0.62f, 0.54f, 0.58f), new(0.60f, 0.46f, 0.42f));
        (light.ShadowCenter, light.ShadowRadius, light.ShadeOnFigures) = (new(0, 1, 0.4f), 4, 0);
    }

    /// <summary>No shadow falls on the patient's face.</summary>
    public static void Clinic(Lighting light)
    {
        Room(light);
        (light.ShadowCenter, light.ShadowRadius, light.ShadeOnFigures) = (new(0, 1, 0), 3.5f, 0);
    }

    /// <summary>Soft boxes from both sides; her shadow falls on the paper behind her.</summary>
    public static void Photos(Lighting light)
    {
        light.SunDirection = FromSun(0.50f, 0.55f, 0.80f);
        (light.Sun, light.Sky, light.Bounce) = (new(0.66f, 0.56f, 0.48f), new(0.60f, 0.56f, 0.68f), new(0.58f, 0.48f, 0.54f));
        light.HazeMost = 0;
        (light.ShadowCenter, light.ShadowRadius, light.ShadeOnFigures) = (new(0, 1, 0), 4.5f, 0);
    }

    /// <summary>The room's light before a soft picture of the salon.</summary>
    public static void Salon(Lighting light)
    {
        Room(light);
        light.SkyPicture = Resources.Get<Texture>("Places/Salon/Sky");
    }

    /// <summary>Candles and a bright window; no shadow falls on her face.</summary>
    public static void Spa(Lighting light)
    {
        Room(light);
        light.SunDirection = FromSun(-0.30f, 0.70f, 0.70f);
        (light.Sun, light.Sky, light.Bounce) = (new(0.58f, 0.46f, 0.34f), new(0.60f, 0.66f, 0.68f), new(0.56f, 0.51f, 0.48f));
        (light.ShadowCenter, light.ShadowRadius, light.ShadeOnFigures) = (new(0, 1, -0.4f), 3, 0);
    }

    /// <summary>A violet hall with a pink lamp at the left, a blue one at the right, and a warm one before the dancers.</summary>
    public static void Party(Lighting light)
    {
        light.SunDirection = FromSun(0.30f, 0.85f, 0.70f);
        (light.Sun, light.Sky, light.Bounce) = (new(0.50f, 0.38f, 0.46f), new(0.36f, 0.28f, 0.58f), new(0.46f, 0.26f, 0.48f));
        light.HazeMost = 0;
        (light.ShadowCenter, light.ShadowRadius, light.ShadeOnFigures) = (new(0, 1, 0), 6, 0);
        light.Lamps.AddRange([new(new(2.6f, 2.2f, 1.2f), 4.2f, new(1.0f, 0.28f, 0.55f)),
            new(new(-2.6f, 2.2f, 1.2f), 4.2f, new(0.25f, 0.55f, 1.0f)),
            new(new(0, 1.9f, 3.0f), 3.6f, new(0.75f, 0.60f, 0.50f)), new(new(0, 2.4f, -2.4f), 4.0f, new(0.9f, 0.45f, 0.9f))]);
    }

    /// <summary>A violet evening; the warm lamp stands where the camera is, a second one shines out of the open box.</summary>
    public static void Present(Lighting light)
    {
        light.SunDirection = FromSun(0.5f, 0.75f, 0.6f);
        (light.Sun, light.Sky, light.Bounce) = (new(0.26f, 0.22f, 0.40f), new(0.13f, 0.16f, 0.44f), new(0.17f, 0.14f, 0.32f));
        light.Haze = Violet.Mix(Blue, 0.35f).Shade(0.1f).ToColor();
        (light.HazeFrom, light.HazeTo, light.HazeMost, light.HazeWarmth) = (9, 34, 0.6f, 0.2f);
        (light.ShadowCenter, light.ShadowRadius) = (new(0, 1, -1), 7);
        light.SkyPicture = Resources.Get<Texture>("Places/Present/Sky");
        light.SkyZoom = 3;
        light.Lamps.AddRange([new(new(1.3f, 2.6f, 4.0f), 7, new(2.2f, 1.55f, 1.05f)),
            new(new(-2.4f, 2.4f, 1.2f), 5, new(1.0f, 0.7f, 0.8f))]);
    }

    /// <summary>
    /// High sun from behind on the left; it belongs to a course that runs along +z. Move <see cref="Lighting.ShadowCenter"/> with
    /// the runner.
    /// </summary>
    public static void Run(Lighting light)
    {
        light.SunDirection = FromSun(-0.46f, 0.82f, -0.30f);
        light.Sun = new(0.74f, 0.61f, 0.41f);
        (light.HazeFrom, light.HazeTo, light.HazeMost) = (45, 135, 0.8f);
        (light.ShadowCenter, light.ShadowRadius, light.ShadeOnFigures) = (new(0, 0, 28), 40, 0.4f);
        light.SkyPicture = Resources.Get<Texture>("Run/Sky");
        light.SkyZoom = 2;
    }

    /// <summary>Nightfall over the valley, for the picture behind the loading bar.</summary>
    public static void Evening(Lighting light)
    {
        light.SunDirection = FromSun(0.45f, 0.55f, 0.6f);
        (light.Sun, light.Sky, light.Bounce) = (new(0.24f, 0.24f, 0.44f), new(0.12f, 0.17f, 0.48f), new(0.18f, 0.16f, 0.38f));
        light.Haze = Violet.Mix(Lilac, 0.4f).ToColor();
        (light.HazeFrom, light.HazeTo, light.HazeMost, light.HazeWarmth) = (34, 130, 0.6f, 0.1f);
        (light.ShadowCenter, light.ShadowRadius) = (new(0, 3, -4), 44);
        light.SkyPicture = Resources.Get<Texture>("Places/Evening/Sky");
        light.SkyZoom = 3;
        light.Lamps.AddRange(
        [
            Street(7, 3, -1), Street(-8, 3, -1), Street(14, 3, -4.5f), Street(-15, 3, -4.5f), Street(-6, 3, -12),
            new(new(4.9f, 5, -2), 13, new(1.1f, 0.75f, 0.4f)), new(new(0, 10, 26), 22, new(0.28f, 0.22f, 0.34f)),
        ]);
    }

    static Lamp Street(float x, float y, float z) => new(new(x, y, z), 8, new(1.5f, 0.86f, 0.36f));

    /// <summary>What she has won shines on her from the right, warm and from above.</summary>
    public static void Triumph(Lighting light, Quaternion eye)
    {
        light.SunDirection = Vector3.Transform(FromSun(0.62f, 0.55f, -0.60f), eye);
        (light.Sun, light.Sky, light.Bounce) = (new(1.06f, 0.78f, 0.44f), new(0.44f, 0.40f, 0.66f), new(0.54f, 0.36f, 0.50f));
        (light.HazeMost, light.ShadeOnFigures) = (0, 0);
    }

    static Vector3 FromSun(float x, float y, float z) => -Vector3.Normalize(new(x, y, z));
}

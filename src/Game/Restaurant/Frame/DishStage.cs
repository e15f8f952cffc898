namespace SnowTown.Restaurant.Frame;

/// <summary>
/// A small world for one dish, far from the room: a light that comes from behind, and a camera over the room's.
/// </summary>
static class DishStage
{
    const float Near = 5, Far = 2000, ShadowReach = 130;

    /// <summary>Shape of the window; in narrower ones a dish is smaller, or it would hide her.</summary>
    const float Usual = 1.55f;

    /// <summary>How large dishes are on this screen, seen from its middle.</summary>
    public static float Scale => MathF.Min(1, Screen.Width / Screen.Height / Usual);

    // Seen by the camera: from the upper left, and from behind the dish. It makes food glisten and steam.
    static readonly Vector3 FromWindow = Vector3.Normalize(new(-0.45f, 0.75f, 0.40f));

    /// <summary>
    /// Makes a template a dish: what is built lies in the panel that pops in, and the game begins when it is there.
    /// </summary>
    public static T AddTo<T>(SceneObject root, float opening, Action<T, SceneObject> build) where T : FoodGame, new()
    {
        var (stage, panel) = (root.Child("Stage"), root.Child("ScalePanel"));
        var camera = AddCamera(stage, opening);
        var pop = root.Add<MiniGaneAnim>(pop => (pop.scalePanel, pop.foodCamera) = (panel, camera));
        var game = root.Add<T>(game =>
        {
            game.modelParent = stage;
            build(game, panel);
        });
        pop.OnAnimOver += game.StartGame;
        return game;
    }

    static Camera AddCamera(SceneObject stage, float opening)
    {
        var light = stage.Child("Light").Add<Lighting>(light =>
        {
            (light.Sun, light.Sky, light.Bounce) = (new(0.82f, 0.64f, 0.42f), new(0.66f, 0.60f, 0.62f), new(0.58f, 0.46f, 0.40f));
            (light.HazeMost, light.ShadowRadius, light.Enabled) = (0, ShadowReach, false);
        });
        return stage.Child("Camera").Add<Camera>(camera =>
        {
            (camera.FieldOfView, camera.Near, camera.Far) = (opening / Scale, Near, Far);
            (camera.Clear, camera.Depth, camera.Light) = (Clear.Depth, 1, light);
        });
    }

    /// <summary>Whichever way the camera looks, the window is behind the dish.</summary>
    public static void LightFromBehind(Camera camera, float yaw, Vector3 dish)
    {
        camera.Light!.SunDirection = -Vector3.Transform(FromWindow, Turns.FromAngles(new(0, yaw, 0)));
        camera.Light.ShadowCenter = dish;
    }
}

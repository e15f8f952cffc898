/*
 * Stands a tray, a cup, a bowl, two bottles and a swaying lamp before a narrow camera, under the
 * light of a room. Put makes each from its template under "Props/", sets it on the floor at height
 * 0 and returns it, so that Build can turn or lift it afterwards.
 */
using SnowTown.Kit.Effects;
using SnowTown.Look.Light;

namespace SnowTown.Workbench;

/// <summary>Small things as they stand and hang in scenes. For developers; the game never leads here.</summary>
static class PropsSheet
{
    [Scene("PropsSheet")]
    static void Build()
    {
        new SceneObject("Light").Add<Lighting>(PlaceLights.Room);
        var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
        eye.Add<Camera>(camera => (camera.FieldOfView, camera.Background) = (24, Color.Hex(0xF3ECFA)));
        eye.Transform.Position = new(0, 0.5f, 1.7f);
        eye.Transform.LookAt(new(0, 0.13f, 0));
        Put("Tray", 0, 0, 0.46f, 0.3f);
        Put("Cup", -0.36f, 0.05f, 0.062f).Transform.Turn(Vector3.UnitY, 60);
        Put("Bowl", 0.36f, 0.05f, 0.09f);
        Put("Bottle", 0.5f, -0.1f, 0.075f);
        Put("Bottle", -0.5f, -0.1f, 0.075f);
        // No width is given, so no contact shadow is cast; the lamp is then lifted from the floor
        // to 0.95.
        var lamp = Put("Lamp", 0, -0.1f);
        lamp.Transform.Position = new(0, 0.95f, -0.1f);
        lamp.Add<Swaying>().Push();
    }

    static SceneObject Put(string name, float x, float z, float width = 0, float? depth = null)
    {
        var thing = Resources.Get<ObjectTemplate>($"Props/{name}")!.Create();
        thing.Transform.Position = new(x, 0, z);
        if (width > 0)
            thing.CastContactShadow(width, depth);
        return thing;
    }
}

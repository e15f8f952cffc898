/*
 * Shows the first picture and leads on to GameInitializer's scene. Build sets up the camera, the
 * picture and this component; OnStart then asks for the resources needed soon and starts Boot,
 * which changes the scene after two frames.
 */
using System.Runtime.InteropServices;
using SnowTown.Look;
using SnowTown.Start.Application;

namespace SnowTown.Start;

/// <summary>The very first scene. While the window shows its first picture, the first places are read from disk.</summary>
public sealed class GameStartup : SceneComponent
{
    public const string Scene = "Boot";

    static readonly string[] NeededSoon =
    [
        "role/player/common/models/player", "role/head/common/models/head", "role/body/common/models/body_neck",
        "Texture/Face/skin", "Asset_Config", "Places/Cover", "Pictures/Evening",
    ];

    [Scene(Scene, Index = 0)]
    static void Build()
    {
        new SceneObject("Main Camera") { Tag = "MainCamera" }.Add<Camera>(camera => camera.Background = Palette.Violet.ToColor());
        Ui.Picture(Ui.Sheet(), "Dusk", Sprites.Dusk, 1, 1).Filling();
        new SceneObject(nameof(GameStartup)).Add<GameStartup>();
    }

    protected override void OnStart()
    {
        Log.Info($"Running on {RuntimeInformation.OSDescription}");
        // The reading is asked for before Boot runs, so it has a head start on the next scene.
        foreach (var path in NeededSoon)
            Resources.ReadAhead(path);
        Run(Boot());
    }

    protected override void OnFrame()
    {
        if (Keys.Released(Key.Escape))
            App.Quit();
    }

    static IEnumerator Boot()
    {
        // Loading at once could replace this scene before its picture was ever seen; two finished
        // frames give the window time to show it.
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        Scenes.Load(GameInitializer.Scene);
    }
}

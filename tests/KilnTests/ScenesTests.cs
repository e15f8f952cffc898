/// <summary>
/// Checks how scenes and templates marked by attributes are found, loaded, held and unloaded. The
/// constructor starts the engine with this assembly, so that Lamp and Yard are known. Scenes.Load
/// only asks for a scene; the change happens in a later Engine.Step, so each test steps before it
/// looks at the result.
/// </summary>
public class ScenesTests : EngineTest
{
    [Template("Props/Lamp")]
    static void Lamp(SceneObject root) => root.Child("Bulb");

    [Scene("Yard", Index = 4)]
    static void Yard() => Resources.Get<ObjectTemplate>("props/lamp")!.Create();

    public ScenesTests() => Engine.Start(new() { IsScripted = true, Assemblies = [typeof(ScenesTests).Assembly] });

    [Fact]
    public void MarkedMethodsMakeScenesAndObjects()
    {
        var loaded = new List<string>();
        Scenes.Loaded += (name, index) => loaded.Add($"{name} {index}");
        var load = Scenes.Load("yard")!;
        // Nothing is loaded before the step. The event then gives the name as declared, "Yard",
        // though "yard" was asked for.
        Assert.Empty(loaded);
        Engine.Step();
        Assert.True(load.Done);
        Assert.Equal(["Yard 4"], loaded);
        Assert.Equal("Yard", Scenes.Current);
        Assert.Equal("Lamp", SceneObject.Find("Lamp/Bulb")!.Transform.Parent!.Object.Name);
    }

    [Fact]
    public void ASwitchEndsTheOldSceneAndKeepsWhatIsPersistent()
    {
        Scenes.Load("Yard");
        Engine.Step();
        var kept = SceneObject.Find("Bulb")!;
        // The bulb is a child of the lamp, which ends with the scene, so it must be freed from its
        // parent to survive.
        kept.Persistent = true;
        var first = SceneObject.Find("Lamp")!;
        Scenes.Load("Yard");
        Engine.Step();
        Assert.False(first.Exists());
        Assert.True(kept.Exists());
        Assert.Null(kept.Transform.Parent);
    }

    [Fact]
    public void AHeldSceneWaitsAndAnAddedOneGoesAlone()
    {
        Scenes.Add("Sky", () => new SceneObject("Cloud"));
        Scenes.Load("Yard");
        var held = Scenes.Load("Sky", additive: true)!;
        held.Held = true;
        Steps(3);
        Assert.False(held.Done);
        // A held scene stops at 0.9 and doesn't finish until it is let go.
        Assert.Equal(0.9f, held.Progress);
        held.Held = false;
        Engine.Step();
        Assert.True(SceneObject.Find("Cloud").Exists());
        Scenes.Unload("Sky");
        Engine.Step();
        Assert.Null(SceneObject.Find("Cloud"));
        Assert.True(SceneObject.Find("Lamp").Exists());
    }

    [Fact]
    public void AnUnknownSceneIsNamedAndNothingHappens()
    {
        Log.Handler = new Listener(Errors);
        Assert.Null(Scenes.Load("Moon"));
        Assert.Contains("Moon", Assert.Single(Errors));
    }
}

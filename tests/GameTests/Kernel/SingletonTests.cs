/*
 * Exercises self-creating singletons and the placing of copied objects against a running engine.
 * Each test gets its own engine, started in scripted mode by the constructor and stopped in
 * Dispose, so singletons and scene objects have something to live in. The stove records the
 * callbacks it receives, which lets the tests check their order as well as the resulting instance.
 */
using SnowTown.Kernel.Singletons;
using SnowTown.Start;

namespace GameTests.Kernel;

public sealed class SingletonTests : IDisposable
{
    sealed class Stove : MonoDefaultSingleton<Stove>, ISingletonCreateHandler, IMonoSingletonAwakeHandler,
        IMonoSingletonDestroyHandler
    {
        public readonly List<string> Calls = [];
        public void OnSingletonCreated() => Calls.Add("created");
        public void OnSingletonAwake() => Calls.Add("awake");
        public void OnSingletonDestroy() => Calls.Add("destroyed");
    }

    sealed class Recipe : ScriptableResourceDefaultSingleton<Recipe>;

    public SingletonTests() => Engine.Start(Opening.Settings with { IsScripted = true });
    public void Dispose() => Engine.Stop();

    [Fact]
    public void OneIsMadeOnFirstUseAndNoneAfterItsEnd()
    {
        var stove = Stove.Instance!;
        Assert.Equal("_Singleton_Stove", stove.Object.Name);
        Assert.True(stove.Object.Persistent);
        // Asking for the instance wakes it before it is reported as created; a component added to
        // a scene object gets the same two calls the other way round.
        Assert.Equal(["awake", "created"], stove.Calls);
        Assert.Same(stove, Stove.Instance);

        stove.Object.Destroy();
        Engine.Step();
        Assert.Equal("destroyed", stove.Calls[^1]);
        // Once the stove has ended, asking for it makes no new one. Only a stove put into the
        // scene by hand fills the place again.
        Assert.Null(Stove.Instance);

        var next = new SceneObject("Kitchen").Add<Stove>();
        Assert.Same(next, Stove.Instance);
    }

    [Fact]
    public void TheFirstInASceneStays()
    {
        var first = new SceneObject("First").Add<Stove>();
        var second = new SceneObject("Second").Add<Stove>();
        Engine.Step();
        Assert.Equal(["created", "awake"], first.Calls);
        Assert.Same(first, Stove.Instance);
        Assert.False(second.Exists());
    }

    [Fact]
    public void ASettingsAssetThatIsNotShippedIsMadeOnceAndAnewAfterItsEnd()
    {
        var recipe = Assert.IsType<Recipe>(Recipe.Instance);
        Assert.Same(recipe, Recipe.Instance);
        recipe.Destroy();
        Assert.True(Recipe.Instance.Exists());
    }

    [Fact]
    public void ACopyLandsWhereItIsWanted()
    {
        var (pot, shelf) = (new SceneObject("Pot").Add<Camera>(), new SceneObject("Shelf"));
        pot.Transform.LocalPosition = Vector3.One;
        shelf.Transform.LocalPosition = new(0, 5, 0);
        // The pot stands at (1, 1, 1) and the shelf at (0, 5, 0). Local adds the two to (1, 6, 1),
        // World keeps the pot's own place, and Reset drops the offset so the copy sits on the
        // shelf.
        Vector3 PlaceOf(TransformUtil.StayOption stay) => ObjectUtil.Instantiate(pot, shelf.Transform, stay).Transform.Position;
        Assert.Equal(new Vector3(1, 6, 1), PlaceOf(TransformUtil.StayOption.Local));
        Assert.Equal(Vector3.One, PlaceOf(TransformUtil.StayOption.World));
        Assert.Equal(new Vector3(0, 5, 0), PlaceOf(TransformUtil.StayOption.Reset));
    }
}

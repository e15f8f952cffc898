/*
 * Checks tools that work on scene trees, and the lookup of classes by name. The constructor builds
 * the small tree R with A (A1, A2) and B anew for each test, so tests may change it freely. The
 * tree tests look for common ancestors, take snapshots and clone. The reflection test uses the
 * bell types and TreeTestThing, whose constructors and modifiers decide what may be found or made.
 */
using SnowTown.Foundation.Reflection;
using SnowTown.Foundation.Trees;
using SnowTown.Start;

namespace GameTests.Foundation;

public sealed class TreeTests : IDisposable
{
    readonly SceneObject _root;

    public TreeTests()
    {
        Engine.Start(Opening.Settings with { IsScripted = true });
        _root = new SceneObject("R");
        var a = _root.Child("A");
        a.Child("A1");
        a.Child("A2");
        _root.Child("B");
    }

    public void Dispose() => Engine.Stop();

    /// <summary>
    /// Takes a bare name from any level, A1 as well as A.
    /// </summary>
    Transform Node(string name) => _root.Transform.Find(name)!;

    /// <summary>
    /// The rows are two siblings, two branches that meet at the root, a node with its own parent,
    /// and a node with itself. In the last two the answer is one of the nodes asked about.
    /// </summary>
    [Theory]
    [InlineData("A1", "A2", "A")]
    [InlineData("B", "A1", "R")]
    [InlineData("A2", "A", "A")]
    [InlineData("B", "B", "B")]
    public void TheNearestNodeAboveBothIsFound(string a, string b, string above) =>
        Assert.Equal(above, new LCAFinder(_root.Transform).FindLCA(Node(a), Node(b))!.Object.Name);

    [Fact]
    public void AboveManyAndOutsideOfTheTree()
    {
        var finder = new LCAFinder(_root.Transform);
        var stranger = new SceneObject("stranger").Transform;
        // A node is noted on entry and again after each child, so five nodes give 2 * 5 - 1 = 9
        // entries. Between A1 and B the path touches R, their common ancestor.
        Assert.Equal("R A A1 A A2 A R B R", string.Join(' ', finder.EulerianPath.Select(node => node.Object.Name)));
        Assert.Equal(finder.EulerianPath, TreeUtils.GetEulerianPath(_root.Transform));
        Assert.Same(Node("A"), finder.FindLCA([Node("A1"), Node("A2"), Node("A")]));
        // One node from outside spoils the whole set. Alone it is its own answer, though, and an
        // empty set has none.
        Assert.Null(finder.FindLCA([Node("A1"), stranger, Node("A")]));
        Assert.Same(stranger, finder.FindLCA([stranger]));
        Assert.Null(finder.FindLCA([]));
    }

    [Fact]
    public void ASnapshotKeepsWhatLaterChanges()
    {
        // A second child named A beside the first, with a child of its own.
        var second = _root.Child("A");
        second.Child("late");
        var snapshot = new TreeSnapshot(_root.Transform);
        // Compared while the node is still in place; after the move below, the snapshot must go on
        // answering as before.
        Assert.Equal(SkeletonUtils.PrintSkeleton(second.Transform), snapshot["A"]!.ToString());
        second.Transform.SetParent(null);
        Assert.Same(second, snapshot["A"]!.Object);
        Assert.True(snapshot.Contains("late"));
        Assert.False(snapshot.Contains("A1"));   // of two namesakes the later one counts
        Assert.Equal(" R\n\t A\n\t\t late\n\t B\n", snapshot.ToString());
    }

    [Fact]
    public void ATwinHasTheSameSettingsAndPartsOfItsOwn()
    {
        var button = Node("A1").Object;
        button.Area.SetSize(240, 90);
        button.Add<Picture>(picture => picture.Color = new(1, 0, 0));
        // The toggle refers to a node within the tree, so the clone has to point its copy at its
        // own A1 and not at this one.
        var toggle = _root.Add<Toggle>(toggle => toggle.Mark = button);

        var twin = TreeOperations.Clone(_root.Transform, keepName: true);
        var mark = twin.Object.Get<Toggle>()!.Mark!;
        Assert.Equal("R", twin.Object.Name);
        Assert.Same(twin.Find("A/A1")!.Object, mark);
        Assert.Equal((new Color(1, 0, 0), new Vector2(240, 90)), (mark.Get<Picture>()!.Color, mark.Area.Size));
        // Switching the twin must leave the first toggle off, which shows that they share no
        // state.
        twin.Object.Get<Toggle>()!.On = true;
        Assert.False(toggle.On);
        Assert.NotEqual("R", TreeOperations.Clone(_root.Transform, keepName: false).Object.Name);
    }

    public interface IBell
    {
        string Sound { get; }
    }

    /// <summary>
    /// The abstract step between interface and class must not be offered as something that can be
    /// made.
    /// </summary>
    public abstract class Bell : IBell
    {
        public abstract string Sound { get; }
    }

    public sealed class SleighBell(string sound) : Bell
    {
        public override string Sound => sound;
    }

    [Fact]
    public void ClassesAreFoundAndMadeByName()
    {
        Assert.IsType<TreeTestThing>(ReflectionUtils.Create(nameof(TreeTestThing)));
        Assert.Null(ReflectionUtils.Create(nameof(SleighBell)));   // needs a sound
        Assert.Equal([typeof(SleighBell)], ReflectionUtils.FindTypes(nameof(SleighBell), typeof(Bell)));
        Assert.Empty(ReflectionUtils.FindTypes(nameof(Bell), typeof(Bell)));

        // SleighBell is the only class that can be made as an IBell, so no name is needed, only
        // the argument for its constructor.
        Assert.Equal("ring", ReflectiveFactory<IBell>.CreateProvider(["ring"])!.Sound);
        Assert.Equal("ring", ReflectiveFactory<IBell>.CreateProvider(nameof(SleighBell), ["ring"])!.Sound);
        // Without arguments there is nothing to fill the sound with, and so no provider.
        Assert.Null(ReflectiveFactory<IBell>.FindProvider());
        // The refusal comes from the static initialisation of the generic class, so the runtime
        // wraps it and the message sits in the inner exception. ReflectiveFactory<IBell> has
        // static state of its own and isn't affected.
        var error = Assert.Throws<TypeInitializationException>(() => ReflectiveFactory<Bell>.Implementors);
        Assert.Equal("GetImplementros() only works on interfaces!", error.InnerException!.Message);
    }
}

/// <summary>
/// Can be made without arguments, unlike SleighBell.
/// </summary>
public sealed class TreeTestThing;

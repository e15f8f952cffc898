/// <summary>
/// Checks turns, changes of parent and the end of children. Angles are in degrees, and Near allows
/// for rounding by accepting a distance below 0.001.
/// </summary>
public class TransformTests : EngineTest
{
    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"expected {expected}, got {actual}");

    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]     // to the right
    [InlineData(90, 0, 0, 0, -1, 0)]    // forward is down
    [InlineData(0, 0, 90, 0, 0, 1)]     // rolls about its own forward
    public void PositiveTurnsGoDownAndRight(float x, float y, float z, float toX, float toY, float toZ)
    {
        var thing = new SceneObject().Transform;
        thing.Angles = new(x, y, z);
        Near(new(toX, toY, toZ), thing.Forward);
    }

    [Theory]
    [InlineData(10, 20, 30)]
    [InlineData(350, 200, 5)]
    [InlineData(0, 0, 180)]
    [InlineData(90, 40, 0)]
    public void AnglesComeBackAsGiven(float x, float y, float z) =>
        Near(new(x, y, z), Turns.ToAngles(Turns.FromAngles(new(x, y, z))));

    [Fact]
    public void AChangeOfParentKeepsThePlaceInTheWorld()
    {
        var parent = new SceneObject
        {
            Transform =
            { LocalPosition = new(1, 2, 3), LocalAngles = new(0, 90, 0), LocalScale = new(2) }
        };
        var child = new SceneObject { Transform = { LocalPosition = new(5, 0, 0), LocalAngles = new(10, 0, 0) } }.Transform;
        child.SetParent(parent.Transform, Keep.World);
        Near(new(5, 0, 0), child.Position);
        Near(new(10, 0, 0), child.Angles);
        // The parent's scale of 2 is balanced by 0.5, so the child keeps its size in the world.
        Near(new(0.5f), child.LocalScale);
        parent.Transform.LocalPosition += Vector3.UnitY;
        // Raising the parent by 1 lifts the child by 1 as well, since the parent's own scale
        // doesn't apply to its place.
        Near(new(5, 1, 0), child.Position);
        Near(child.LocalPosition, parent.Transform.ToLocal(child.Position));
    }

    [Fact]
    public void ChildrenOfADyingObjectCountUntilTheEndOfTheFrame()
    {
        var list = new SceneObject("list");
        var heart = list.Child("heart");
        heart.Destroy();
        // A destroyed child still counts until the step, but Find no longer returns it.
        Assert.Single(list.Transform.Children);
        Assert.Null(list.Transform.Find("heart"));
        Engine.Step();
        Assert.Empty(list.Transform.Children);
    }
}

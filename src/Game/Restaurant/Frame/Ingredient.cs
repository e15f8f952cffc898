namespace SnowTown.Restaurant.Frame;

/// <summary>Ingredients are modelled upright; put on a dish they grow ahead, out of what they stick on.</summary>
static class Ingredient
{
    public static void Build(SceneObject root, string model, float size)
    {
        var thing = Resources.Get<ObjectTemplate>(model)!.Create(root.Transform).Transform;
        thing.LocalRotation = Turns.FromAngles(new(90, 0, 0)) * Turns.FromAngles(new(0, Chance.Shared.Next(0f, 360), 0));
        thing.LocalScale = new(size);
    }
}

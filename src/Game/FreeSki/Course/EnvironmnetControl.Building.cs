using SnowTown.Foundation.Extensions;
using SnowTown.Kit;

namespace SnowTown.FreeSki.Course;

// Things come into the world a few at a time, the nearest first, so that no part makes the picture stutter.
public sealed partial class EnvironmnetControl
{
    const int BuiltInAStep = 4;
    const float CoinLift = 0.5f;

    readonly record struct Order(ObstacleInfo Thing, SceneObject Parent, Vector3 Offset);

    readonly Queue<Order> _orders = [];

    /// <summary>Holds the coins of a flight.</summary>
    public SceneObject coinParent = null!;

    /// <summary>Each thing is made once before the run: so none has to be read from the disk while she skis.</summary>
    void WarmUp()
    {
        foreach (var part in (ObjectTemplate[])[.. ForestPartList, .. RockyPartList, .. VillagePartList, .. Bridges.All])
            part.Create().DestroyNow();
        var names = new HashSet<string>();
        foreach (var layout in (ObstacleConfigData[])[.. front, .. forest, .. rocky, .. village, .. special])
            foreach (var thing in layout.obstacles)
                if (names.Add(thing.obstacleName))
                    LumoLoad.InstantiateOrCreate(thing.obstacleName).DestroyNow();
    }

    public void LayOutSoon(ObstacleInfo thing, SceneObject parent) => _orders.Enqueue(new(thing, parent, Vector3.Zero));

    /// <summary>Coins in the sky, from this depth of the world on.</summary>
    public void CreateFlyCoins(float poz)
    {
        foreach (var coin in coins.GetRandomItem().obstacles)
            _orders.Enqueue(new(coin, coinParent, new(0, CoinLift, poz)));
    }

    public void ClearCoins()
    {
        foreach (var coin in coinParent.Transform.Children)
            coin.Object.Destroy();
    }

    void LayOut()
    {
        for (var built = 0; built < BuiltInAStep && _orders.TryDequeue(out var order);)
            if (order.Parent.Exists())
            {
                Create(order);
                built++;
            }
    }

    void Create(Order order)
    {
        var thing = LumoLoad.InstantiateOrCreate(order.Thing.obstacleName, order.Parent.Transform);
        (thing.Transform.LocalPosition, thing.Transform.LocalAngles) = (order.Offset + order.Thing.pos, order.Thing.rotate);
        Bend(thing);
    }
}

/*
 * Puts a bridge over a crevasse in a random lane and defines the two kinds it can be.
 * BridgeRanomControl picks one template from bridgeList when it starts, places it under
 * bridgeParent and hands it to the course to be bent. The templates come from Bridges.All, whose
 * build methods run when a bridge is created: each adds a model, marks the parts that come loose,
 * and then calls Finish for the solid way, the trigger and the coins.
 */
using SnowTown.Foundation.Extensions;
using SnowTown.FreeSki.Runner;
using SnowTown.Kit;
using SnowTown.Kit.Tools;

namespace SnowTown.FreeSki.Course;

/// <summary>Leads over a crevasse, on a lane that nobody knows before.</summary>
public sealed class BridgeRanomControl : SceneComponent
{
    public ObjectTemplate[] bridgeList = [];
    public SceneObject bridgeParent = null!;

    protected override void OnStart() => Init();

    public void Init()
    {
        var template = bridgeList.GetRandomItem();
        // The upper bound is exclusive, so this gives -1, 0 or 1: one of three lanes.
        var lane = (RaceTrack)Chance.Shared.Next(-1, 2);
        var bridge = LumoLoad.InstantiateOrCreate(template, bridgeParent.Transform);
        // X is set in the world, because GetTrackX answers for the lane and not for the parent;
        // depth stays the parent's.
        bridge.Transform.Set_X(CharacterMoveControl.GetTrackX(lane));
        // The way overlaps the ground at both ends of the crevasse, and this keeps its top just
        // beneath the ground's.
        bridge.Transform.SetLocal_Y(-0.001f);
        EnvironmnetControl.Instance?.Bend(bridge);
    }
}

/// <summary>Ten metres long, from the bridge's origin on. Coins show the way from afar.</summary>
static class Bridges
{
    const float Length = 10, CoinsFrom = -22, CoinsTo = 16, CoinEvery = 2, CoinHeight = 0.95f;

    public static readonly ObjectTemplate[] All =
        [new(BuildPlanks) { Name = "PlankBridge" }, new(BuildIce) { Name = "IceBridge" }];

    static void BuildPlanks(SceneObject root)
    {
        var model = CourseModels.Add(root, "BridgeOne");
        var planks = new List<SceneObject>();
        foreach (var child in model.Transform.Children)
            if (child.Object.Name.StartsWith("Plank"))
            {
                // A plank is only a trigger and carries nobody; the box from Finish does that.
                child.Object.Add<BoxCollider>(box => (box.IsTrigger, box.Size) = (true, new(2.6f, 0.6f, 0.5f)));
                child.Object.Add<LoosePart>();
                planks.Add(child.Object);
            }
        Finish(root);
        root.Add<BridgeTypeOne>(bridge => (bridge.parts, bridge.effect) = (planks, AddDust(root)));
    }

    static void BuildIce(SceneObject root)
    {
        var model = CourseModels.Add(root, "BridgeTwo");
        foreach (var child in model.Transform.Children)
            if (child.Object.Name.StartsWith("Edge"))
                child.Object.Add<LoosePart>();
        Finish(root);
        root.Add<BridgeTypeTwo>(bridge => (bridge.targetAnim, bridge.effect) = (model, AddDust(root)));
    }

    /// <summary>What breaks is only seen: the way itself holds.</summary>
    static void Finish(SceneObject root)
    {
        // Centred at half its length, the box runs from z 0 to 10, with its top at y 0.
        root.Add<BoxCollider>(way => (way.Size, way.Center) = (new(2.7f, 1, Length), new(0, -0.5f, Length / 2)));
        // Her first step on it makes her wobble.
        root.Child("bridge_trigger")
            .Add<BoxCollider>(step => (step.IsTrigger, step.Size, step.Center) = (true, new(2.7f, 2, 0.5f), new(0, 1, 0.5f)));
        var coin = Resources.Get<ObjectTemplate>("snowflake")!;
        // From -22 to 16 in steps of 2 makes 20 coins: they begin 22 metres before the bridge and
        // end 6 metres behind it.
        for (var z = CoinsFrom; z <= CoinsTo; z += CoinEvery)
            coin.Create(root.Transform).Transform.LocalPosition = new(0, CoinHeight, z);
    }

    static Particles AddDust(SceneObject root) => root.Child("Dust").Add<Particles>(dust =>
    {
        dust.Transform.LocalPosition = new(0, -0.3f, Length / 2);
        dust.Materials.Add(Resources.Get<Material>("Materials/Run/Puffs")!);
        dust.Settings = new()
        {
            Rate = 30, Seconds = 3, Life = new(0.8f, 1.5f), Speed = new(0.2f, 1), Size = new(0.4f, 1.1f), Growth = 2,
            Gravity = new(0, -1.5f, 0), Shape = Emitter.Box, Extent = new(1.5f, 0.2f, Length / 2),
            From = Color.White.WithAlpha(0.5f), To = Color.White.WithAlpha(0), Most = 60,
        };
    });
}

/*
 * Plays the clinic through raw input events, as a finger would. HealHer goes through the tools in
 * the order the scene demands, using Use for each and checking the progress in between, and ends
 * with PutBonesTogether, which solves the bone panel opened by the last tool. The methods expect
 * the clinic scene to be running already.
 */
using SnowTown.Clinic;
using SnowTown.Clinic.Bones;
using SnowTown.Clinic.Spots;
using SnowTown.Clinic.Tools;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;

namespace GameTests.Clinic;

/// <summary>How a child makes her well.</summary>
static class ClinicPlay
{
    public static LumoClinicData Data => LumoRoot.GetInstance<LumoClinicData>()!;
    static ClinicItemView Tool(GameClinicItemId id) => SceneObject.FindAll<ClinicItemView>().First(tool => tool.ItemID == id);

    /// <summary>Takes a tool with its point to a place of its kind, and rubs there.</summary>
    public static void Use(this Player game, GameClinicItemId id, float rubs = 0)
    {
        var tool = Tool(id);
        var at = Interface.ToScreen(tool.Transform.Position);
        InputSystem.Feed(InputEvent.Press(at));
        game.Wait(0.2f);
        // The tool must be in the finger's grip before its point can be measured, so it is first
        // pulled 60 to the left.
        InputSystem.Feed(InputEvent.Move(at - new Vector2(60, 0)));
        game.Step();
        // How far the tool's point lies from the finger. Subtracting it below puts the point on
        // the spot: with the point 30 above, the finger stays 30 below.
        var point = Interface.ToScreen(tool.m_DragTrans.Find("target")!.Position) - (at - new Vector2(60, 0));
        // The loop includes time 0, so even without rubbing the tool reaches the spot once. If no
        // active spot is found, it is let go where it is.
        if (SceneObject.FindAll<ClinicSickItemView>().FirstOrDefault(spot => spot.itemId == id && spot.Object.Active) is { } spot)
            for (var time = 0f; time <= rubs; time += 1 / 60f)
            {
                // A sway of 6 to either side, followed anew each frame in case the spot moves.
                at = Interface.ToScreen(spot.Transform.Position) - point + new Vector2(6 * MathF.Sin(time * 40), 0);
                InputSystem.Feed(InputEvent.Move(at));
                game.Step();
            }
        InputSystem.Feed(InputEvent.Release(at));
        game.Step();
    }

    static BoneGamePopup? Panel => SceneObject.FindFirst<BoneGamePopup>();

    public static void PutBonesTogether(this Player game)
    {
        game.Until(() => Panel != null, 5);
        game.Wait(1);
        // A piece that didn't fit would be found again forever; the assertion inside ends the
        // loop.
        while (SceneObject.FindFirst<ClinicPieceDragItemView>() is { } piece)
        {
            var (from, to) = (Interface.ToScreen(piece.Transform.Position),
                Interface.ToScreen(piece.targetTrans.Transform.Position) - ClinicPieceDragItemView.Grip);
            game.Drag(0.4f, $"{from.X},{from.Y}", $"{to.X},{to.Y}");
            Assert.False(piece.Exists() && piece.Object.Active, $"{piece.targetTrans.Transform.SiblingIndex} doesn't fit");
        }
    }

    /// <summary>With all eight tools. The spray waits for the first five, and cotton is used twice.</summary>
    public static void HealHer(this Player game)
    {
        foreach (var id in new[] { GameClinicItemId.Injector, GameClinicItemId.Thermometer, GameClinicItemId.Stethoscope,
            GameClinicItemId.Pill, GameClinicItemId.IceBag })
        {
            game.Use(id);
            // Checked before the current tool has finished, so even after the fifth is applied the
            // spray is still locked.
            Assert.False(Tool(GameClinicItemId.Spray).CanDraged);
            game.Until(() => Tool(id).IsComplete, 7);
            game.Wait(1);
        }
        game.Use(GameClinicItemId.Spray, 2);
        game.Wait(1);
        game.Use(GameClinicItemId.Cotton, 2);
        game.Wait(1);
        // One rub of two seconds isn't enough for cotton; the second completes it.
        Assert.False(Tool(GameClinicItemId.Cotton).IsComplete);
        game.Use(GameClinicItemId.Cotton, 2);
        game.Wait(1);
        // Five tools, the spray and the cotton, which counts once despite two uses.
        Assert.Equal(7, Data.completeCount);
        // Exactly two fever materials are expected, both faded to an alpha of 0.
        Assert.Equal([0, 0], SceneObject.FindAll<SkinnedRenderer>().SelectMany(part => part.Materials)
            .Where(fever => fever.Name.EndsWith("_red")).Select(fever => fever.GetVector("_Color").W));
        game.Use(GameClinicItemId.Perspective);
        game.PutBonesTogether();
    }
}

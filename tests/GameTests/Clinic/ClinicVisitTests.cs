/*
 * Plays the clinic scene through a driven game to check that careless dragging leaves its tools
 * usable, and that the thermometer keeps clear of the girl's face on its way home. The constructor
 * starts a game for each test case and lets it run three seconds, and Dispose ends it. Objects are
 * found in the scene, their positions turned into screen points, and fingers are fed at those
 * points while Step and Wait move the game on. What counts in the end is the IsComplete flag of
 * the tools, the clinic's own record and an empty error journal.
 */
using SnowTown.Clinic;
using SnowTown.Clinic.Bones;
using SnowTown.Clinic.Spots;
using SnowTown.Clinic.Tools;
using SnowTown.Playing;

namespace GameTests.Clinic;

public sealed class ClinicVisitTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Clinic" });

    public ClinicVisitTests() => _game.Wait(3);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Tools are pulled about, let go anywhere and taken again in the middle of everything. Afterwards each still does its work.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void WhateverIsDraggedWhereNoToolGetsStuck(int seed)
    {
        // The deeds, their lengths and their pauses are all drawn from this one seeded source, so
        // one more draw anywhere in the loop changes what follows it.
        var chance = new Chance(seed);
        for (var deeds = 0; deeds < 250; deeds++)
        {
            // Tools, spots and bone pieces are looked up again for each deed, because the deeds
            // before may have moved them.
            Vector2[] places = [.. SceneObject.FindAll<ClinicItemView>().Select(tool => tool.Transform)
                .Concat(SceneObject.FindAll<ClinicSickItemView>().Select(spot => spot.Transform))
                .Concat(SceneObject.FindAll<ClinicPieceDragItemView>().Select(piece => piece.Transform))
                .Select(place => Interface.ToScreen(place.Position))];
            // Both ends are drawn independently, so a drag may start at an empty spot or end where
            // it began.
            var (from, to) = (places[chance.Next(0, places.Length)], places[chance.Next(0, places.Length)]);
            Scribble(from, to, steps: chance.Next(0, 20), wait: chance.Next(0f, 0.8f));
            // About one deed in twelve closes the bone game, and only if it is open, so that tools
            // are also tried after it was broken off.
            if (chance.Next(0, 12) == 0 && SceneObject.FindFirst<BoneGamePopup>() is { } panel)
                panel.closeButton.HandleBackButtonPress();
        }
        // Whatever the last deeds set going gets time to end, and an open popup is closed, before
        // the tools are judged.
        _game.Wait(7);
        SceneObject.FindFirst<BoneGamePopup>()?.HidePopup();
        _game.Wait(2);
        // ToArray fixes the list before the loop, since using a tool changes the very flag that is
        // filtered here. Tools that the scribbling happened to finish are left out.
        foreach (var tool in SceneObject.FindAll<ClinicItemView>().Where(tool => !tool.IsComplete).ToArray())
        {
            // Perspective fails this condition at once and goes to the branch below, because it is
            // finished only by putting the bones together.
            for (var tries = 0; tries < 3 && !tool.IsComplete && tool.ItemID != GameClinicItemId.Perspective; tries++)
            {
                _game.Use(tool.ItemID, 2);
                _game.Wait(6);
            }
            if (tool.ItemID == GameClinicItemId.Perspective)
            {
                _game.Use(tool.ItemID);
                _game.PutBonesTogether();
                _game.Wait(2);
            }
            Assert.True(tool.IsComplete, $"{tool.ItemID} is stuck");
        }
        Assert.True(ClinicPlay.Data.isAllComplete);
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>It is drawn out of her mouth lengthwise, and is away from her before it rises.</summary>
    [Theory]
    [InlineData(1280)]
    [InlineData(640)]
    public void TheThermometerGoesHomeBesideHerFace(int width)
    {
        const float face = 100;   // pixels from her lips; beyond her cheek

        _game.Resize(width, 720);
        _game.Wait(1);
        var tool = SceneObject.FindAll<ClinicItemView>().First(tool => tool.ItemID == GameClinicItemId.Thermometer);
        var lips = Interface.ToScreen(SceneObject.FindAll<ClinicSickItemView>().First(spot => spot.itemId == tool.ItemID)
            .Transform.Position);
        _game.Use(tool.ItemID);
        _game.Wait(2);
        var end = tool.m_DragTrans.Find("target")!;
        var way = new List<Vector2>();   // of its round end, from her lips
        // One point is kept per step. The last is taken after the step that hid the tool, so
        // way[^1] is where it came home.
        while (tool.m_DragTrans.Object.ActiveSelf)
        {
            _game.Step();
            way.Add(Interface.ToScreen(end.Position) - lips);
        }
        // Only the first half of the way beyond her cheek counts. If the tool ends 500 pixels to
        // the right, these are the points between 100 and 250.
        var besideHer = way.FindAll(at => at.X > face && at.X < way[^1].X / 2);
        // An empty list would pass the next check without proving anything.
        Assert.NotEmpty(besideHer);
        Assert.DoesNotContain(besideHer, at => at.Y > 0);
        Assert.True(tool.IsComplete);
    }

    /// <summary>
    /// Draws one finger stroke. With steps = 4 the finger moves to 0.25, 0.5, 0.75 and 1 of the
    /// way; with 0 it doesn't move between press and release, yet is still let go at the far end.
    /// </summary>
    void Scribble(Vector2 from, Vector2 to, int steps, float wait)
    {
        InputSystem.Feed(InputEvent.Press(from));
        _game.Step();
        for (var i = 1; i <= steps; i++)
        {
            InputSystem.Feed(InputEvent.Move(Vector2.Lerp(from, to, i / (float)steps)));
            _game.Step();
        }
        // Only long waits hold the finger still before it lets go: 0.6 gives 0.6 seconds held and
        // 0.3 after, while 0.3 gives just 0.15 after.
        if (wait > 0.4f)
            _game.Wait(wait);
        InputSystem.Feed(InputEvent.Release(to));
        _game.Wait(wait / 2);
    }
}

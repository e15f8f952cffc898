using SnowTown.Clinic;
using SnowTown.Clinic.Bones;
using SnowTown.Clinic.Spots;
using SnowTown.Clinic.Tools;
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Shell.Records;

namespace GameTests.Clinic;

public sealed class ClinicVisitTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Clinic" });

    public ClinicVisitTests() => _game.Wait(3);

    public void Dispose() => _game.Dispose();

    static LumoClinicData Data => LumoRoot.GetInstance<LumoClinicData>()!;
    static ClinicItemView Tool(GameClinicItemId id) => SceneObject.FindAll<ClinicItemView>().First(tool => tool.ItemID == id);

    /// <summary>Takes a tool with its point to a place of its kind, and rubs there.</summary>
    void Use(GameClinicItemId id, float rubs = 0)
    {
        var tool = Tool(id);
        var at = Interface.ToScreen(tool.Transform.Position);
        InputSystem.Feed(InputEvent.Press(at));
        _game.Wait(0.2f);
        InputSystem.Feed(InputEvent.Move(at - new Vector2(60, 0)));
        _game.Step();
        var point = Interface.ToScreen(tool.m_DragTrans.Find("target")!.Position) - (at - new Vector2(60, 0));
        if (SceneObject.FindAll<ClinicSickItemView>().FirstOrDefault(spot => spot.itemId == id && spot.Object.Active) is { } spot)
            for (var time = 0f; time <= rubs; time += 1 / 60f)
            {
                at = Interface.ToScreen(spot.Transform.Position) - point + new Vector2(6 * MathF.Sin(time * 40), 0);
                InputSystem.Feed(InputEvent.Move(at));
                _game.Step();
            }
        InputSystem.Feed(InputEvent.Release(at));
        _game.Step();
    }

    static BoneGamePopup? Panel => SceneObject.FindFirst<BoneGamePopup>();

    void PutBonesTogether()
    {
        _game.Until(() => Panel != null, 5);
        _game.Wait(1);
        while (SceneObject.FindFirst<ClinicPieceDragItemView>() is { } piece)
        {
            var (from, to) = (Interface.ToScreen(piece.Transform.Position), Interface.ToScreen(piece.targetTrans.Transform.Position) - ClinicPieceDragItemView.Grip);
            _game.Drag(0.4f, $"{from.X},{from.Y}", $"{to.X},{to.Y}");
            Assert.False(piece.Exists() && piece.Object.Active, $"{piece.targetTrans.Transform.SiblingIndex} doesn't fit");
        }
    }

    [Fact]
    public void EightToolsWinAStar()
    {
        foreach (var id in new[] { GameClinicItemId.Injector, GameClinicItemId.Thermometer, GameClinicItemId.Stethoscope, GameClinicItemId.Pill, GameClinicItemId.IceBag })
        {
            Use(id);
            Assert.False(Tool(GameClinicItemId.Spray).CanDraged);
            _game.Until(() => Tool(id).IsComplete, 7);
            _game.Wait(1);
        }
        Use(GameClinicItemId.Spray, 2);
        _game.Wait(1);
        Use(GameClinicItemId.Cotton, 2);
        _game.Wait(1);
        Assert.False(Tool(GameClinicItemId.Cotton).IsComplete);
        Use(GameClinicItemId.Cotton, 2);
        _game.Wait(1);
        Assert.Equal(7, Data.completeCount);
        Use(GameClinicItemId.Perspective);
        PutBonesTogether();
        _game.Until("object NextButton", 40);
        _game.Restart();
        _game.Until(() => _game.Scene != "", 30);
        Assert.Equal(1, LumoRoot.GetInstance<GameRecordStateModel>()!.currentStar);
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>Tools are pulled about, let go anywhere and taken again in the middle of everything. Afterwards each still does its work.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void WhateverIsDraggedWhereNoToolGetsStuck(int seed)
    {
        var chance = new Chance(seed);
        for (var deeds = 0; deeds < 250; deeds++)
        {
            Vector2[] places = [.. SceneObject.FindAll<ClinicItemView>().Select(tool => tool.Transform).Concat(SceneObject.FindAll<ClinicSickItemView>().Select(spot => spot.Transform))
                .Concat(SceneObject.FindAll<ClinicPieceDragItemView>().Select(piece => piece.Transform)).Select(place => Interface.ToScreen(place.Position))];
            var (from, to) = (places[chance.Next(0, places.Length)], places[chance.Next(0, places.Length)]);
            Scribble(from, to, steps: chance.Next(0, 20), wait: chance.Next(0f, 0.8f));
            if (chance.Next(0, 12) == 0 && SceneObject.FindFirst<BoneGamePopup>() is { } panel)
                panel.closeButton.HandleBackButtonPress();
        }
        _game.Wait(7);
        SceneObject.FindFirst<BoneGamePopup>()?.HidePopup();
        _game.Wait(2);
        foreach (var tool in SceneObject.FindAll<ClinicItemView>().Where(tool => !tool.IsComplete).ToArray())
        {
            for (var tries = 0; tries < 3 && !tool.IsComplete && tool.ItemID != GameClinicItemId.Perspective; tries++)
            {
                Use(tool.ItemID, 2);
                _game.Wait(6);
            }
            if (tool.ItemID == GameClinicItemId.Perspective)
            {
                Use(tool.ItemID);
                PutBonesTogether();
                _game.Wait(2);
            }
            Assert.True(tool.IsComplete, $"{tool.ItemID} is stuck");
        }
        Assert.True(Data.isAllComplete);
        Assert.Empty(_game.Journal.Errors);
    }

    void Scribble(Vector2 from, Vector2 to, int steps, float wait)
    {
        InputSystem.Feed(InputEvent.Press(from));
        _game.Step();
        for (var i = 1; i <= steps; i++)
        {
            InputSystem.Feed(InputEvent.Move(Vector2.Lerp(from, to, i / (float)steps)));
            _game.Step();
        }
        if (wait > 0.4f)
            _game.Wait(wait);
        InputSystem.Feed(InputEvent.Release(to));
        _game.Wait(wait / 2);
    }
}

/*
 * Drives a running game from the StarBench scene to test two pieces of layout. One test builds a
 * list of twelve cells, drags it with a finger and checks where it settles; the other lets a panel
 * decide which part of the screen a camera draws on.
 */
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Playing;
using SnowTown.Shell.Map;

namespace GameTests.Shell;

/// <summary>Small parts that lists and cameras may use.</summary>
public sealed class MapWidgetTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "StarBench" });

    public void Dispose() => _game.Dispose();

    /// <summary>Its cells are 100 high and 10 apart.</summary>
    [Theory]
    [InlineData(0.3f, 0)]     // 33 units: back to where it was
    [InlineData(0.8f, 110)]
    [InlineData(2.3f, 220)]
    public void AListComesToRestOnAWholeCell(float cells, float rest)
    {
        var list = Ui.List(SceneObject.Find("Canvas_UI")!, "List", new(600, 330), new(500, 100), spacing: 10);
        var items = Ui.Items(list);
        for (var i = 0; i < 12; i++)
            items.Child($"Item{i}");
        // Without inertia, only the snapping moves the list once the finger is up.
        list.Inertia = false;
        var cover = list.Object.Add<BoxCollider>(box => box.Size = new(600, 330, 10));
        items.Add<GridSnap>(snap => snap.m_DragCollider = cover);
        _game.Wait(0.2f);
        // A cell and its gap take 110, so 0.8 cells is a drag of about 88 pixels, and the list
        // must go on to 110.
        _game.Drag("683,300", $"683,{300 + (int)(110 * cells)}");
        // Touch is off while the list still snaps, and must be back when it rests.
        Assert.False(LumoMainController.Instance!.TouchEnable);
        _game.Wait(0.8f);
        Assert.Equal(rest, items.Area.Position.Y, 0.5f);
        Assert.True(LumoMainController.Instance!.TouchEnable);
    }

    [Fact]
    public void ACameraDrawsWhereItsPanelLies()
    {
        var panel = SceneObject.Find("Canvas_UI")!.Child("Panel");
        panel.Area.SetSize(Screen.Width / 2, Screen.Height / 4);
        var camera = new SceneObject("Eye").Add<Camera>();
        panel.Add<ApplyShowPanel>(show => (show.applySize, show.renderCamera) = (panel.Area, camera));
        _game.Wait(0.1f);
        // The view is a tenth larger than the panel each way: 0.5 becomes 0.55, and 0.25 becomes
        // 0.275.
        Assert.Equal((0.55f, 0.275f), (camera.Viewport.Width, camera.Viewport.Height));
        Assert.Equal(new(0.5f), camera.Viewport.Center);
    }
}

/*
 * Checks lists that build one row object for each record, with two kinds of selection: Toggles and
 * GoToggles. The constructor makes a canvas and registers two row templates, one for the first
 * place and one for the rest. Make puts a list of "a", "b" and "c" on that canvas and notes each
 * added row in _heard, which the selection test later clears and uses for its own events. Dispose
 * checks that no errors were logged.
 */
using SnowTown.Playing;
using SnowTown.Presentation.ViewLists;

namespace GameTests.Presentation;

public sealed class ViewListTests : IDisposable
{
    /// <summary>
    /// The record is its own id here, so a row can be found by the text it shows.
    /// </summary>
    sealed class Row : SceneComponent, IGenericListData<string>, IIdentifiable<string>
    {
        public string Text { get; private set; } = "";
        public void SetData(string data) => Text = data;
        public string GetId() => Text;
        public bool Identify(string other) => Text == other;
    }

    sealed class Toggles : ToggleViewList<Row, string, string>;
    sealed class GoToggles : GoToggleViewList<Row, string, string>;

    readonly Player _game = Player.Start(new() { Scene = "Workbench" });
    readonly SceneObject _canvas = new("List");
    readonly List<string> _heard = [];

    public ViewListTests()
    {
        _canvas.Add<Canvas>(canvas => canvas.Order = 1);
        Resources.Add("Test/First", () => new ObjectTemplate(row => Build(row)) { Name = "First" });
        Resources.Add("Test/Row", () => new ObjectTemplate(row => Build(row)) { Name = "Row" });
    }

    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>
    /// Each row carries both kinds of toggle, so the same templates serve both lists. Mark is the
    /// child that shows whether a GoToggle is selected.
    /// </summary>
    static void Build(SceneObject row)
    {
        row.Add<Picture>();
        row.Add<Button>();
        row.Add<Toggle>();
        row.Add<GoToggle>(toggle => toggle.selected = row.Child("Mark"));
        row.Add<Row>();
    }

    T Make<T>() where T : GenericViewList<Row, string, string>, new()
    {
        var list = _canvas.Add<T>(list =>
            (list.prefabDataFirst.itemPrefabPath, list.prefabData.itemPrefabPath) = ("Test/First", "Test/Row"));
        // Listening begins before SetItems, or the three rows would be made unheard.
        list.ItemAddedAction += item => _heard.Add($"added '{item.Text}'");
        list.SetItems(["a", "b", "c"]);
        return list;
    }

    [Fact]
    public void ItemsAreMadeFoundAndRemoved()
    {
        var list = Make<GoToggles>();
        Assert.Equal(["added ''", "added ''", "added ''"], _heard);   // the record comes after
        Assert.Equal("First Row Row", string.Join(' ', list.gameObjectList.Select(row => row.Name)));
        // Only "b" goes. An unknown id is passed over, and so is index 2, since two rows are left;
        // "c" moves up to 1.
        list.RemoveItemById("b");
        list.RemoveItemById("nobody");
        list.RemoveItemAt(2);
        Assert.Equal((0, -1, 1), (list.GetItemIndexById("a"), list.GetItemIndexById("b"), list.GetItemIndexById("c")));
        list.SetItems(["d"]);
        Assert.Equal("First", list.gameObjectList.Single().Name);
        // Removed rows are counted as gone from the canvas only after a step.
        _game.Step();
        Assert.Single(_canvas.Transform.Children);
    }

    [Fact]
    public void WhatWasAddedWhileTheSceneWasBuiltIsThereOnce()
    {
        GoToggles list = null!;
        new ObjectTemplate(root =>
        {
            list = root.Add<GoToggles>(list => list.prefabData.itemPrefab = Resources.Get<ObjectTemplate>("Test/Row"));
            // Filled while its template is still being built. The two rows must not be made a
            // second time when the object comes to life, which would give 4.
            list.SetItems(["a", "b"]);
        }).Create();
        Assert.Equal((2, 2), (list.ItemList.Count, list.gameObjectList.Count));
    }

    [Theory]
    [InlineData(true, "+a +b -b +c")]
    [InlineData(false, "+a +b +c")]
    public void OneToggleIsSelectedAtATime(bool allowsNone, string heard)
    {
        var list = Make<Toggles>();
        _canvas.Get<ToggleGroup>()!.AllowsNone = allowsNone;
        _heard.Clear();
        list.ToggleSelectedEvent += item => _heard.Add($"+{item.Text}");
        list.SelectItemById("a");
        list.SelectItemByIndex(1);
        // Listening for this begins only now, so the loss of "a" is not noted. When "c" is
        // switched on, "-b" is heard only if the group allows none to be selected.
        list.ToggleUnSelectedEvent += item => _heard.Add($"-{item.Text}");
        list.gameObjectList[2].Get<Toggle>()!.On = true;
        Assert.Equal(heard, string.Join(' ', _heard));

        list.SelectItemByIndex(0, allowEventDispatch: false);
        Assert.Equal((0, "a"), (list.SelectedIndex, list.SelectedItem!.Text));
        // The first entry is the "+a" from the start; the silent selection must not add another.
        Assert.DoesNotContain("+a", _heard.Skip(1));
        // Clears every toggle, even where the group does not allow none.
        list.ResetSelected();
        Assert.DoesNotContain(list.gameObjectList, row => row.Get<Toggle>()!.On);
    }

    [Fact]
    public void AClickSelectsAlsoWhatIsSelected()
    {
        var list = Make<GoToggles>();
        // The rows are moved apart so that each tap meets just the row it names.
        list.gameObjectList[0].Area.Position = new(0, 300, 0);
        list.gameObjectList[1].Area.Position = new(0, 150, 0);
        _game.Wait(0.1f);
        _game.Tap("First");
        // A second tap must leave the row selected and not switch it off.
        _game.Tap("First");
        Assert.Equal("a", list.SelectedItem!.Text);
        _game.Tap("Row");
        Assert.Equal("b", list.SelectedItem!.Text);
        Assert.Equal([false, true, false], list.gameObjectList.Select(row => row.Get<GoToggle>()!.selected!.ActiveSelf));
    }
}

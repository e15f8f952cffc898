/*
 * Checks the JSON tree: reading, converting, writing, merging, and the observable nodes that
 * report their changes. Most tests compare whole texts, so spacing and the order of keys count
 * too. The subscriber tests turn each report into "action added<removed" and compare the full
 * list, which also shows which calls stay silent. The last test ties a subscription to the
 * lifetime of a Retainer and depends on the garbage collector.
 */
using System.Runtime.CompilerServices;
using SnowTown.Foundation.Json;
using SnowTown.Foundation.Tasks;

namespace GameTests.Foundation;

public class JsonTreeTests
{
    [Fact]
    public void SettingsReadAsPlainValues()
    {
        var settings = DataElement.Parse("""{ "seconds": 5, "half": 0.5, "on": true, "name": "Lumo", "none": null, "list": [1, null, 2] }""");

        Assert.Equal(5, (int)settings["seconds"]);
        Assert.Equal(0.5f, (float)settings["half"]);
        Assert.True(settings["on"]);
        Assert.Equal("Lumo", settings["name"]);
        // A null keeps its key in an object but is dropped from a list, so three items count as 2.
        Assert.True(settings.ContainsKey("none"));
        Assert.Equal(2, settings["list"]!.Count);
        // A missing key doesn't throw: it reads as an empty text or as 0, depending on the type
        // asked for.
        Assert.Equal("", settings["missing"]);
        Assert.Equal(0, (int)settings["missing"]);
    }

    [Fact]
    public void WhatIsWrittenReadsBackTheSame()
    {
        var tree = DataElement.ToDataElement(new Dictionary<string, object?>
        {
            ["text"] = "a \"quoted\"\nline \\",
            ["numbers"] = new object[] { 0.1, -3, 70000L },
            ["truth"] = false,
        });
        tree["inner"] = new DataObject { ["x"] = 1 };

        var text = tree.ToString();
        var again = DataElement.Parse(text);
        // An untouched tree gives back the spacing it was parsed with. Adding a key and removing
        // it again makes the comparison below one of newly written text.
        again["new"] = 1;
        ((DataObject)again).Remove("new");

        Assert.Equal("a \"quoted\"\nline \\", again["text"]);
        Assert.Equal(text, again.ToString());
    }

    [Fact]
    public void ItsTextFollowsChangesDeepInside()
    {
        // There are no spaces after the colons here, unlike in what the tree writes itself, so
        // kept text and new text can be told apart.
        const string Text = """{"rows":[{"x":1}]}""";
        var tree = DataElement.Parse(Text);
        var row = tree["rows"]![0]!;
        Assert.Equal(Text, tree.ToString());

        row["x"] = 2;
        Assert.Equal("""{"x": 2}""", row.ToString());
        Assert.Equal("""{"rows": [{"x": 2}]}""", tree.ToString());
        // The texts have just been read, so this second change shows that the root doesn't hold on
        // to what it last wrote.
        row["x"] = 3;
        Assert.Equal("""{"rows": [{"x": 3}]}""", tree.ToString());
    }

    [Fact]
    public void MergingAddsOnlyWhatIsMissing()
    {
        var local = DataElement.Parse("""{ "a": 5, "deep": { "x": 1 } }""");
        local.Merge(DataElement.Parse("""{ "a": 1, "b": 2, "deep": { "y": 2 } }"""));
        // "a" stays 5, and "deep" stays as it was without gaining "y": a key that exists is left
        // alone as a whole. New keys go to the end.
        Assert.Equal("""{"a": 5, "deep": {"x": 1}, "b": 2}""", local.ToString());
    }

    [Fact]
    public void SubscribersHearOfEveryChange()
    {
        var heard = new List<string>();
        var node = new ObservableDataObject([new("a", 1)]);
        node.Subscribe((_, action, added, removed) =>
            heard.Add($"{action} {string.Join(',', added.Select(pair => pair.Value))}<{string.Join(',', removed.Select(pair => pair.Value))}"));
        node["a"] = 2;
        node["b"] = 3;
        // Removing an unknown key reports nothing, and the merge after it reports only "c", as "a"
        // is already there.
        node.Remove("none");
        node.Merge(new DataObject { ["a"] = 9, ["c"] = 4 });
        node.Remove("a");
        node.Clear();
        Assert.Equal(["Replace 2<1", "Add 3<", "Add 4<", "Remove <2", "Reset <3,4"], heard);

        heard.Clear();
        var row = new ObservableDataArray([1, 2]);
        row.Subscribe((_, action, added, removed) =>
            heard.Add($"{action} {string.Join(',', added)}<{string.Join(',', removed)}"));
        row.Add(3);
        // Adding null changes nothing and isn't reported. The row goes from 1,2 to 1,2,3, then
        // 5,2,3, then 5,3, then empty.
        row.Add(null);
        row[0] = 5;
        row.Remove(row[1]);
        row.Clear();
        Assert.Equal(["Add 3<", "Replace 5<1", "Remove <2", "Reset <5,3"], heard);
    }

    [Fact]
    public void ARetainedSubscriberLeavesWithItsRetainer()
    {
        var heard = new List<int>();
        var node = new ObservableDataArray();
        // The retainer lives in a method of its own that isn't inlined, so no variable here keeps
        // it alive. Once it is collected, the 2 reaches nobody.
        SubscribeForAWhile(node, heard);
        GC.Collect();
        node.Add(2);
        Assert.Equal([1], heard);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static void SubscribeForAWhile(ObservableDataArray node, List<int> heard)
    {
        var retainer = new Retainer();
        // This node is garbage at once. Its collection must not end the subscription to the other
        // node, which shares retainer and handler.
        Subscribe(new ObservableDataArray());
        Subscribe(node);
        GC.Collect();
        node.Add(1);
        // Keeps the retainer alive across the collection and the Add above, so that the 1 is still
        // heard.
        GC.KeepAlive(retainer);

        // The same method for both nodes.
        [MethodImpl(MethodImplOptions.NoInlining)]
        void Subscribe(ObservableDataArray to) => to.Subscribe(retainer, Hear);
        void Hear(ObservableDataArray sender, CollectionAction action, IReadOnlyList<DataElement?> added,
            IReadOnlyList<DataElement?> removed) => heard.Add(added[0]!);
    }
}

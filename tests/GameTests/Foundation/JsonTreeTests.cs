using SnowTown.Foundation.Json;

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
        Assert.True(settings.ContainsKey("none"));
        Assert.Equal(2, settings["list"]!.Count);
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
        again["new"] = 1;
        ((DataObject)again).Remove("new");

        Assert.Equal("a \"quoted\"\nline \\", again["text"]);
        Assert.Equal(text, again.ToString());
    }

    [Fact]
    public void MergingAddsOnlyWhatIsMissing()
    {
        var local = DataElement.Parse("""{ "a": 5, "deep": { "x": 1 } }""");
        local.Merge(DataElement.Parse("""{ "a": 1, "b": 2, "deep": { "y": 2 } }"""));
        Assert.Equal("""{"a": 5, "deep": {"x": 1}, "b": 2}""", local.ToString());
    }
}

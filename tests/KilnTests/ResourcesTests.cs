/*
 * Checks how assets are registered, found, loaded and released, and how content folders cope with
 * damaged or missing files. The first tests register makers in Resources and ask for the assets by
 * type and name. The later ones write real files into a temporary folder, harm or leave out some
 * of them, and open the folder with ContentFolder. Each of those removes its folder in a finally
 * block, even if a check fails.
 */
using System.IO;

public class ResourcesTests : EngineTest
{
    sealed class Settings : EngineObject;

    [Fact]
    public void TheTypeChoosesAndCaseDoesNotMatter()
    {
        Resources.Add("Spa/Cream", () => new Settings());
        // Type and name together form the key, so two types may share a name. The same type under
        // the same name throws, even if the case differs.
        Resources.Add("Spa/Cream", () => new TextFile("soft"u8.ToArray()));
        Assert.Equal("soft", Resources.Get<TextFile>("spa/cream")!.Text);
        // An asset is named after the last part of its path in lower case, whatever case it was
        // added or asked for with.
        Assert.Equal("cream", Resources.Get<Settings>("SPA/CREAM")!.Name);
        Assert.Same(Resources.Get<Settings>("Spa/Cream"), Resources.Get<Settings>("Spa/Cream"));
        Assert.Null(Resources.Get<Texture>("Spa/Cream"));
        Assert.Throws<InvalidOperationException>(() => Resources.Add("spa/cream", () => new Settings()));
    }

    [Fact]
    public void AFamilyMakesWhatItKnows()
    {
        // The maker receives the rest of the path in lower case, here "mia/hat" for
        // "Girls/Mia/Hat". Its null means that there is no such asset.
        Resources.AddFamily("Girls", name => name == "mia/hat" ? new Settings() : null);
        Assert.NotNull(Resources.Get<Settings>("Girls/Mia/Hat"));
        Assert.Null(Resources.Get<Settings>("Girls/Mia/Shoe"));
    }

    [Fact]
    public void LoadsEndInTheNextFrame()
    {
        Resources.Add("a", () => new Settings());
        var load = Resources.Load<Settings>("a");
        // A load of something unknown also ends, with null as its value, so whoever waits for it
        // isn't held up forever.
        var missing = Resources.Load<Settings>("b");
        Assert.False(load.Done);
        Engine.Step();
        Assert.Same(Resources.Get<Settings>("a"), load.Value);
        Assert.True(missing.Done);
        Assert.Null(missing.Value);
        // The asset exists by now, so this load is done at once, without another step.
        Assert.True(Resources.Load<Settings>("a").Done);
    }

    [Fact]
    public void ReleasedAssetsAreMadeAnew()
    {
        Resources.Add("a", () => new Settings());
        var first = Resources.Get<Settings>("a")!;
        // The test still holds the asset, which must survive this call. Only Release makes the
        // next Get run the maker again.
        Resources.FreeUnused();
        Assert.Same(first, Resources.Get<Settings>("a"));
        Resources.Release(first);
        Assert.NotSame(first, Resources.Get<Settings>("a"));
    }

    [Fact]
    public void ADamagedAssetIsNamedAndTheOthersStay()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            var file = Path.Combine(folder.FullName, "town.pack");
            var writer = new PackWriter();
            writer.Add("bells", new TextFile("ding"u8.ToArray()));
            writer.Add("snow", new TextFile("soft"u8.ToArray()));
            writer.Save(file);
            var bytes = File.ReadAllBytes(file);
            // Overwrites everything from the first text up to the second, which works because the
            // pack stores both readable and in the order they were added. The second entry stays
            // whole and must still be read.
            bytes.AsSpan()[bytes.AsSpan().IndexOf("ding"u8)..bytes.AsSpan().IndexOf("soft"u8)].Fill(255);
            File.WriteAllBytes(file, bytes);

            var content = new ContentFolder(folder.FullName);
            Assert.Null(content.Read("bells", typeof(TextFile)));
            Assert.Contains("'bells'", Assert.Single(Errors));
            Assert.Equal("soft", ((TextFile)content.Read("snow", typeof(TextFile))!).Text);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    [Theory]
    [InlineData(0.5f, false)]
    [InlineData(0.99f, false)]
    [InlineData(0.5f, true)]   // with zeros, as some programs leave it that make room first
    public void APackThatWasUnpackedOnlyInPartIsMissing(float part, bool isFilledUp)
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            var file = Path.Combine(folder.FullName, "girls.pack");
            var writer = new PackWriter();
            writer.Add("girl", new TextFile(new byte[1000]));
            writer.Save(file);
            var length = new FileInfo(file).Length;
            // The block closes the pack before the folder is opened, so the check sees the
            // finished file.
            using (var pack = File.OpenWrite(file))
            {
                pack.SetLength((long)(length * part));
                if (isFilledUp)
                    pack.SetLength(length);
            }
            Assert.Equal(["girls.pack"], new ContentFolder(folder.FullName).Missing);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    [Fact]
    public void FilesOfAnOlderVersionNoLongerCount()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            // The list decides what counts: old.txt exists but isn't listed and so isn't found,
            // while gone.txt is listed but absent and so is reported as missing, without an error.
            foreach (var (name, text) in (ReadOnlySpan<(string, string)>)[("old.txt", "summer"), ("new.txt", "winter"),
                ("contents.list", "new.txt\ngone.txt\n")])
                File.WriteAllText(Path.Combine(folder.FullName, name), text);
            var content = new ContentFolder(folder.FullName);
            Assert.Equal("winter", ((TextFile)content.Read("new", typeof(TextFile))!).Text);
            Assert.Null(content.Read("old", typeof(TextFile)));
            Assert.Equal(["gone.txt"], content.Missing);
            Assert.Empty(Errors);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}

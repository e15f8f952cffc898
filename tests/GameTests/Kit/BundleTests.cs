/*
 * Tests loading and unloading of asset bundles: from zip files on disk, from a local server, and
 * from a location the platform lacks. The constructor writes three small bundles, hands the
 * resource manager a configuration and loads the streaming location, after which bundles can be
 * asked for by id. Sign then shows whether a bundle is available, as its text names the bundle and
 * folder it came from. The manager is static, so tests share it and depend on each one running
 * with a fresh setup.
 */
using System.IO;
using System.IO.Compression;
using System.Threading.Tasks;
using SnowTown.Kit.Assets;
using SnowTown.Playing;
using SnowTown.Serving;

namespace GameTests.Kit;

public sealed class BundleTests : IDisposable
{
    const string Type = "Kiln.TextFile";

    /// <summary>
    /// The awkward cases are deliberate: shared and hill need each other, hut also needs an id that
    /// is listed nowhere, and lost has null dependencies and gets no file on disk.
    /// </summary>
    const string Configuration = $$"""
        { "LocationDatas": [ { "Id": "store", "Location": 2, "AssetBundleDatas": [ { "Id": "wanted" } ] }, { "Id": "streaming", "AssetBundleDatas": [
            { "Id": "shared", "ResourceDatas": [ { "Path": "a/sign", "Type": "{{Type}}" }, { "Path": "b/sign", "Type": "{{Type}}" } ], "Dependencies": ["hill"] },
            { "Id": "hill", "Dependencies": ["shared"] },
            { "Id": "hut", "Dependencies": ["shared", "nowhere"] },
            { "Id": "lost", "Dependencies": null } ] },
            { "Id": "server", "Location": 1, "AssetBundleDatas": [
                { "Id": "winter", "ResourceDatas": [ { "Path": "c/sign", "Type": "{{Type}}" } ] }, { "Id": "summer" } ] } ] }
        """;

    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });
    readonly string _folder;

    public BundleTests()
    {
        // The process id keeps two test runs on one machine out of each other's folder. It must be
        // set before the root path is read on the next line.
        ResourceManager.PlatformDirectory = $"test-{Environment.ProcessId}";
        _folder = Directory.CreateDirectory(ResourceStreamingLocation.RuntimeAssetBundleFullRootPath).FullName;
        foreach (var name in new[] { "shared", "hill", "hut" })
        {
            using var zip = ZipFile.Open(Path.Combine(_folder, name), ZipArchiveMode.Create);
            foreach (var place in new[] { "a", "b" })
            {
                // A zip being created allows one open entry at a time, so the writer has to be
                // closed at the end of each round, before the next entry is made.
                using var text = new StreamWriter(zip.CreateEntry($"{place}/sign.txt").Open());
                text.Write($"{name} {place}");
            }
        }
        Assert.True(ResourceManager.Init(Configuration));
        Assert.True(_game.Journal.Expect("need each other"));   // hill and shared
        Assert.True(ResourceManager.LoadLocation("streaming")!.IsLoaded);
    }

    public void Dispose()
    {
        _game.Dispose();
        // Removes the parent of the bundle folder with all its contents, after the game has been
        // disposed of.
        Directory.Delete(Path.GetDirectoryName(_folder)!, recursive: true);
    }

    LoadRequest Load(params string[] bundles) => Load(ResourceManager.LoadAssetBundleAsync, bundles);

    /// <summary>
    /// Groups the ids into one request and steps the game until it is done. Being done doesn't mean
    /// success: a failed id shows in Error, after its index in the list.
    /// </summary>
    LoadRequest Load(Func<string, LoadRequest?> provide, params string[] ids)
    {
        var request = new GroupLoadRequest<string>(ids, provide);
        ResourceManager.AsyncHelper.Run(request);
        _game.Until(() => request.IsDone);
        return request;
    }

    static string? Sign(string path) => ResourceManager.Load<TextFile>(path)?.Text;

    /// <summary>
    /// Hut needs shared and shared needs hill, so hill comes first. The circle back from hill to
    /// shared is cut, and the unlisted id is left out.
    /// </summary>
    [Fact]
    public void WhatABundleNeedsComesInTheOrderOfLoading() =>
        Assert.Equal(["hill", "shared"],
            ResourceManager.GetAssetBundleDependenceDatas(ResourceManager.GetAssetBundleData("hut")!)
            .ConvertAll(data => data.Id));

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASharedBundleStaysUntilItsLastUserHasLetGo(bool atOnce)
    {
        Assert.Null(Sign("a/sign"));
        if (atOnce)
            Assert.True(ResourceManager.LoadAssetBundle("hut")!.IsLoaded);
        else
            Assert.False(Load("hill", "hut").HasError);
        Assert.Equal("shared a", Sign("a/sign"));
        Assert.Equal("shared b", Sign("b/sign"));
        Assert.NotNull(ResourceManager.GetLoadedAssetBundleHolder("shared")!.Entity!.Get<EngineObject>("a/sign"));
        // Shared is here only because hut needs it, so this call takes nothing away.
        ResourceManager.UnloadAssetBundle("shared");   // nobody had asked for it by name
        Assert.Equal("shared a", Sign("a/sign"));
        // Now shared is held twice, by name and by hut. Letting hut go leaves the claim by name,
        // and only the next unload ends it. In the asynchronous case hill is still loaded then,
        // yet its side of the circle doesn't keep shared alive.
        ResourceManager.LoadAssetBundle("shared");
        ResourceManager.UnloadAssetBundle("hut");
        Assert.Equal("shared a", Sign("a/sign"));
        ResourceManager.UnloadAssetBundle("shared");
        Assert.Null(Sign("a/sign"));
    }

    [Fact]
    public void WhoGivesABundleUpGivesUpWhatItNeeds()
    {
        var hut = ResourceManager.LoadAssetBundleAsync("hut")!;
        // Single holds because the unlisted id gets no holder and hill belongs to shared, not
        // directly to hut.
        var shared = hut.Holder.Dependencies.Single();
        Assert.True(shared.IsLoading);
        // A second claim on a load already under way. Giving up hut must not cancel it; giving up
        // this claim as well does.
        ResourceManager.LoadAssetBundleAsync("shared");
        ResourceManager.UnloadAssetBundle("hut");
        Assert.True(shared.IsLoading);   // somebody else still wants it
        ResourceManager.UnloadAssetBundle("shared");
        Assert.False(shared.IsLoading);
    }

    [Fact]
    public async Task OthersComeFromAServer()
    {
        await using var server = await GameServer.Start();
        server.Offer("winter", ("c/sign", "c/sign.txt", "snow"u8.ToArray()));
        ResourceManager.ServerRootUri = server.Address.TrimEnd('/');
        Load(ResourceManager.LoadLocationAsync, "server");
        // Only winter is offered, so summer, at index 1, gets the 404. Winter, at index 0, must
        // still arrive, which the next line proves.
        Assert.Equal("1: error [the server answered 404].\n", Load("winter", "summer").Error);
        Assert.Equal("snow", Sign("c/sign"));
    }

    [Fact]
    public void NothingComesFromAPlaceThatIsntThere()
    {
        Assert.Equal("0: error [this platform NOT be supported.].\n", Load(ResourceManager.LoadLocationAsync, "store").Error);
        Assert.True(_game.Journal.Expect("NOT be supported"));
        Assert.False(ResourceManager.LoadLocation("store")!.IsLoaded);
        Assert.Null(ResourceManager.LoadAssetBundle("wanted"));
    }

    [Fact]
    public void OneMissingBundleDoesntKeepTheOthersAway()
    {
        var request = Load("lost", "shared");
        // The missing file is at index 0, and shared after it loads all the same.
        Assert.StartsWith("0: error", request.Error);
        Assert.Equal("shared a", Sign("a/sign"));
        Assert.NotNull(Sign("GameLocalization"));   // not listed: it comes with the game
    }
}

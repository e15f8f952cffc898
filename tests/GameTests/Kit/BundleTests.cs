using System.IO;
using System.IO.Compression;
using SnowTown.Kit.Assets;
using SnowTown.Playing;

namespace GameTests.Kit;

public sealed class BundleTests : IDisposable
{
    const string Type = "Kiln.TextFile";

    const string Configuration = $$"""
        { "LocationDatas": [ { "Id": "streaming", "AssetBundleDatas": [
            { "Id": "shared", "ResourceDatas": [ { "Path": "a/sign", "Type": "{{Type}}" }, { "Path": "b/sign", "Type": "{{Type}}" } ], "Dependencies": ["hill"] },
            { "Id": "hill", "Dependencies": ["shared"] },
            { "Id": "hut", "Dependencies": ["shared", "nowhere"] },
            { "Id": "lost" } ] } ] }
        """;

    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });
    readonly string _folder;

    public BundleTests()
    {
        ResourceManager.PlatformDirectory = $"test-{Environment.ProcessId}";
        _folder = Directory.CreateDirectory(ResourceStreamingLocation.RuntimeAssetBundleFullRootPath).FullName;
        foreach (var name in new[] { "shared", "hill", "hut" })
        {
            using var zip = ZipFile.Open(Path.Combine(_folder, name), ZipArchiveMode.Create);
            foreach (var place in new[] { "a", "b" })
            {
                using var text = new StreamWriter(zip.CreateEntry($"{place}/sign.txt").Open());
                text.Write($"{name} {place}");
            }
        }
        Assert.True(ResourceManager.Init(Configuration));
        Assert.True(_game.Journal.Expect("need each other"));   // hill and shared
    }

    public void Dispose()
    {
        _game.Dispose();
        Directory.Delete(Path.GetDirectoryName(_folder)!, recursive: true);
    }

    LoadRequest Load(params string[] bundles)
    {
        var request = new GroupLoadRequest<string>(bundles, ResourceManager.LoadAssetBundleAsync);
        SnowTown.Kit.LumoMainController.Instance!.Run(request);
        _game.Until(() => request.IsDone);
        return request;
    }

    static string? Sign(string path) => ResourceManager.Load<TextFile>(path)?.Text;

    [Fact]
    public void WhatABundleNeedsComesInTheOrderOfLoading() =>
        Assert.Equal(["hill", "shared"], ResourceManager.GetAssetBundleDependenceDatas(ResourceManager.GetAssetBundleData("hut")!).ConvertAll(data => data.Id));

    [Fact]
    public void ASharedBundleStaysUntilItsLastUserHasLetGo()
    {
        Assert.Null(Sign("a/sign"));
        Assert.False(Load("hill", "hut").HasError);
        Assert.Equal("shared a", Sign("a/sign"));
        Assert.Equal("shared b", Sign("b/sign"));
        ResourceManager.UnloadAssetBundle("hill");
        Assert.Equal("shared a", Sign("a/sign"));
        ResourceManager.UnloadAssetBundle("hut");
        Assert.Null(Sign("a/sign"));
    }

    [Fact]
    public void OneMissingBundleDoesntKeepTheOthersAway()
    {
        var request = Load("lost", "shared");
        Assert.StartsWith("0: error", request.Error);
        Assert.Equal("shared a", Sign("a/sign"));
        Assert.NotNull(Sign("GameLocalization"));   // not listed: it comes with the game
    }
}

/*
 * Fills a map with pictures of the player and her friends. On registering, SocialMapView looks up
 * the IMapImagesDisplayer on its own object, then starts one routine per picture, which loads it
 * and hands it over with the level. When RelationshipsUpdateSignal arrives, only the friends'
 * pictures are shown again.
 */
using SnowTown.Backstage.Assets;
using SnowTown.Backstage.Online.Social;
using SnowTown.Backstage.Online.Sync;
using SnowTown.Presentation;

namespace SnowTown.Backstage.Online.Friends;

/// <summary>A map that can show a picture at one of its levels.</summary>
public interface IMapImagesDisplayer
{
    void DisplayImageForLevel(int level, Texture image);
}

/// <summary>Puts the pictures of the player and her friends on the map beside it, each at the highest level reached.</summary>
public sealed class SocialMapView : GameView
{
    IMapImagesDisplayer? _mapUI;

    [Inject] public RemoteImageService remoteImageService { get; set; } = null!;
    [Inject] public SocialStateModel socialStateModel { get; set; } = null!;
    [Inject] public RelationshipStateModel relationshipStateModel { get; set; } = null!;
    [Inject] public RelationshipsUpdateSignal relationshipsUpdateSignal { get; set; } = null!;
    [Inject] public ISyncService syncService { get; set; } = null!;

    protected override void OnRegister()
    {
        base.OnRegister();
        // Has to be set before ShowImagesOnMap, because the routines started there deliver to it.
        // Without a displayer the pictures are still requested but shown nowhere.
        _mapUI = Object.Get<IMapImagesDisplayer>();
        if (_mapUI == null)
            Log.Error("Cannot find a behaviour implementing the map images displayer interface");
        ShowImagesOnMap();
    }

    public void ShowImagesOnMap()
    {
        ShowPlayerImage();
        ShowFriendsImages();
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(relationshipsUpdateSignal, OnRelationshipsUpdated);
    }

    void OnRelationshipsUpdated()
    {
        Log.Info("MapView.OnRelationshipsUpdated triggered - Attempt to display friends images");
        ShowFriendsImages();
    }

    void ShowPlayerImage()
    {
        if (socialStateModel.HasProfileImage())
            Run(ShowPlayerImageForLevel(socialStateModel.GetProfileImage().value, syncService.GetMaxProgress()));
    }

    void ShowFriendsImages()
    {
        Log.Warning($"MapPlayerView: Getting list of friends. Friend count {relationshipStateModel.GetFriendCount()}");
        Log.Warning("MapPlayerView: Showing image thumbnails of friends per level");
        // Address and level are taken when the routine starts. Friends on the same level lead to
        // several calls for that level, and what then shows is up to the displayer.
        foreach (var friend in relationshipStateModel.GetAllSharedState())
            Run(ShowPlayerImageForLevel(friend.image.value, friend.progress.maxLevel));
    }

    /// <summary>
    /// Serves friends as well as the player.
    /// </summary>
    IEnumerator ShowPlayerImageForLevel(string url, int level)
    {
        if (url == "")
            yield break;
        // Bytes are read only after the wait, when the request has had its turn to load.
        var request = remoteImageService.getCachedWWW(url);
        yield return request;
        // The level is tested after loading: a friend at level 0 has the picture requested but not
        // placed. Bytes that give no texture are passed over without a message.
        if (level > 0 && Texture.Read(request.Bytes) is { } image)
            _mapUI?.DisplayImageForLevel(level, image);
    }
}

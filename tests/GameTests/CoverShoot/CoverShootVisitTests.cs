/*
 * Plays the cover shoot from choosing a cover to the saved picture, and checks the album on disk
 * and what stays behind when the player leaves. CoverShootVisitTests starts one developer game per
 * test and goes through it with the steps of CoverPlay. CoverWindowTests starts a game of its own
 * for each window width and measures where covers and photos lie. Many waits are chosen to hit a
 * certain moment of an animation, so changing one may change what is tested.
 */
using System.IO;
using SnowTown.Characters.Roles;
using SnowTown.CoverShoot;
using SnowTown.CoverShoot.Popups;
using SnowTown.Kit;
using SnowTown.Kit.Album;
using SnowTown.Playing;

namespace GameTests.CoverShoot;

public sealed class CoverShootVisitTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "CoverShoot", IsDeveloper = true });

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheBestOfThreePhotosIsPrintedAndKeptHoweverOftenItTakes()
    {
        _game.Wait(1);
        _game.TakeThreePhotos("Cover2");
        // The first three photos are thrown away here, and the second round must work just as the
        // first did.
        _game.TapWhenReady("covershootRetry");
        _game.Wait(1);
        _game.TakeThreePhotos("Cover5");
        _game.TapWhenReady("Photo1");
        _game.TapWhenReady("SureSelect");

        // WriteAllText makes no folders, so Pictures must exist before a file can take the album's
        // name.
        Directory.CreateDirectory(Files.Pictures);
        File.WriteAllText(CoverPlay.Album, "in the way");   // no folder can be made here
        _game.TapWhenReady("SaveImage");
        _game.Until("text The photo could not be saved", 10);
        // The failure has to be reported, and naming it here settles it, as the journal must be
        // empty at the end.
        _game.Expect("error Could not save a picture");
        _game.Until("object nextScene/Hand", 8);

        // With the obstacle gone, the same button must work again: a failed save may neither use
        // up the photo nor lock the button.
        File.Delete(CoverPlay.Album);
        _game.TapWhenReady("SaveImage");
        _game.Until("text Photo saved!", 10);
        Assert.Equal("", SceneObject.FindFirst<CoverShootSceneManager>()!.GetPhotoPath(CoverPhotoID.CS_Cover_01));   // it left
        // Assert.Single also proves that the failed try and the photos that weren't chosen left
        // nothing in the album.
        var photo = Texture.Read(File.ReadAllBytes(Assert.Single(Directory.GetFiles(CoverPlay.Album))))!;
        Assert.Equal((1440, 1803), (photo.Width, photo.Height));
        Assert.DoesNotContain(photo.Pixels().ToArray(), pixel => pixel.A < byte.MaxValue);

        _game.Until("scene Jump", 30);
        Assert.False(LumoMainController.FingerControl!.ForceEnable);
        // Six photos were taken in two rounds, and none may remain in the temporary folder,
        // whether printed, passed over or thrown away.
        Assert.Empty(Directory.GetFiles(Files.Temporary, "*.png"));
        Assert.Empty(_game.Journal.Errors);
    }

    [Fact]
    public void WhoLeavesWhileThePhotosFlyAwayIsNotAskedForAnotherCover()
    {
        _game.Wait(1);
        _game.TakeThreePhotos("Cover3");
        _game.TapWhenReady("covershootRetry");
        _game.Wait(1);
        // One second after the retry the photos are still on their way. A later key press would no
        // longer test this moment.
        _game.Press(Key.Escape);
        _game.Wait(0.27f);
        _game.Expect("no object cover_start");
        _game.Until("scene Jump", 30);
        Assert.Empty(_game.Journal.Errors);
    }

    [Fact]
    public void WhatFellBeforeHerEyesHereIsForgottenInTown()
    {
        _game.Wait(0.9f);
        // The figure is fetched before she leaves and read again in town, so both checks look at
        // the same object.
        var girl = SceneObject.FindFirst<LumoRoleControl>()!.CurRole!.Animation.animator.Object.Get<LivingFigure>()!;
        Assert.NotNull(girl.LookAt);
        _game.Press(Key.Escape);
        _game.Until("scene Map", 30);
        Assert.Equal((null, 0f), (girl.LookAt, girl.Attention));
    }

    /// <summary>Developers open it with a key.</summary>
    [Fact]
    public void StickersStayOnThePhotoUntilTheyArePulledOffIt()
    {
        _game.Wait(1);
        _game.TapWhenReady("Cover1");
        _game.TapWhenReady("TakePhoto");
        _game.Wait(0.5f);
        _game.Until("scene CoverShoot", 30);
        // The key works because this class starts its games with IsDeveloper set.
        _game.Press(Key.O);
        _game.Wait(1);
        _game.TapWhenReady("sticker_button");
        // The suffix #2 means the second object of that name. Two different stickers are put on
        // the photo, so that one can be pulled off while the other must stay.
        _game.TapWhenReady("sticker_button#2");
        _game.TapWhenReady("DecTab");
        _game.TapWhenReady("normale_clickbutton#2");
        // Leaving the tab and coming back must not lose the mark on what was chosen there.
        _game.TapWhenReady("StickerTab");
        _game.TapWhenReady("DecTab");
        _game.Until("object normale_clickbutton/Selected", 5);
        // The first drag ends still on the photo and the second beside it, so only the second may
        // remove the sticker.
        _game.Drag("sticker#2", "600,330", 0.4f);
        _game.Expect("object sticker#2");
        _game.Drag("sticker#2", "100,330", 0.4f);
        _game.Expect("no object sticker#2");
        _game.Expect("object sticker");
        Assert.Empty(_game.Journal.Errors);
    }

    [Fact]
    public void ALaterPictureOfTheSameTitleLeavesTheFirst()
    {
        var picture = Path.Combine(Files.Temporary, "shot.png");
        foreach (var content in new[] { "first", "second", "third" })
        {
            // The same file is written anew for each round, so both path and title repeat, and
            // only Save can keep the pictures apart.
            File.WriteAllText(picture, content);
            Assert.NotNull(PhotoAlbum.Save(picture, "Snow"));
        }
        File.WriteAllText(Path.Combine(CoverPlay.Album, ".Snow.new"), "half a pict");   // the power failed
        PhotoAlbum.RemoveUnfinished();
        // Contents are sorted after reading, so the names that Save gives don't matter. A leftover
        // of the unfinished picture would show up as a fourth entry.
        Assert.Equal(["first", "second", "third"],
            Directory.GetFiles(CoverPlay.Album).Order(StringComparer.Ordinal).Select(File.ReadAllText).Order());
    }
}

/// <summary>The game may stand beside another window.</summary>
public sealed class CoverWindowTests
{
    [Theory]
    [InlineData(640)]
    [InlineData(960)]
    [InlineData(1680)]
    public void SmallFingersCanChooseEveryCover(int width)
    {
        using var game = Player.Start(new() { Scene = "CoverShoot", Width = width });
        game.Wait(5);
        var covers = SceneObject.FindAll<CSStartItem>().ToList();
        // The smallest distance between any two covers. Each pair is measured from both sides,
        // which doesn't change the minimum.
        var pitch = covers.SelectMany(a =>
            covers.Where(b => b != a), (a, b) => Vector3.Distance(a.Transform.LocalPosition, b.Transform.LocalPosition)).Min();
        Assert.InRange(pitch, 100, 400);
        game.Tap("Cover1");
        game.Wait(1.5f);
        game.Expect("object TakePhoto");
    }

    [Theory]
    [InlineData(640)]
    [InlineData(960)]
    public void TheOuterPhotosAreWhollySeenWhenTheyAreChosen(int width)
    {
        using var game = Player.Start(new() { Scene = "CoverShoot", Width = width });
        game.Wait(1);
        game.TakeThreePhotos("Cover2");
        game.Wait(3);
        var photos = SceneObject.FindAll<CSResultItem>().ToDictionary(photo => photo.PhotoID, photo => photo.Transform);
        // The third photo is checked by the right edge of its tick, and the first by its left edge
        // after it was chosen.
        var tick = photos[CoverPhotoID.CS_Cover_03].Find("Select")!;
        Assert.InRange(XOf(tick, 0.5f), 0, Screen.Width);
        game.Tap("Photo1");
        game.Wait(0.5f);
        Assert.InRange(XOf(photos[CoverPhotoID.CS_Cover_01], -0.5f), 0, Screen.Width);

        // Gives the screen X of a point on the part's middle line. For an area 200 wide, side 0.5
        // is 100 units to the right of its origin and -0.5 as many to the left.
        static float XOf(Transform part, float side) =>
            Interface.ToScreen(part.ToWorld(new Vector3(side * part.Object.Area.Size.X, 0, 0))).X;
    }
}

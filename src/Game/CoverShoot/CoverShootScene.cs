/*
 * Builds the studio in code: room, light, camera, finder, trigger, cover page, photo slots, flash
 * and stars. Build creates the pieces with the Add methods and hands them to
 * CoverShootSceneManager at the end, when all of them exist. What the visit reveals step by step
 * starts inactive: lamps, finder, trigger, photos and their marks. Camera and sheet hang below the
 * manager's object, because the manager searches there for the camera control and the photo views.
 */
using SnowTown.CoverShoot.Photos;
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Look.Light;

namespace SnowTown.CoverShoot;

/// <summary>
/// A photo studio: paper behind her, soft boxes at both sides, three places for photos and a large red trigger.
/// </summary>
static class CoverShootScene
{
    const float FinderWidth = 614, FinderHeight = 704;
    const float PhotoWidth = 578;   // in the middle of the screen; the slots are 0.27 of it

    [Scene("CoverShoot")]
    static void Build()
    {
        var room = Resources.Get<ObjectTemplate>("Places/CoverShoot")!.Create();
        new SceneObject("Light").Add<Lighting>(PlaceLights.Photos);
        PlaceAir.OfRoom();
        // The names must exist in the room's template. Their order is the order in which the
        // manager switches the lamps on.
        SceneObject[] lamps = [.. new[] { "LampLeft", "LampRight", "LampFarRight" }
            .Select(name => room.Transform.Find(name)!.Object)];
        foreach (var lamp in lamps)
            lamp.ActiveSelf = false;
        var eye = new SceneObject("Photographer").Add<Photographer>();
        var manager = new SceneObject("SceneManager");
        AddCamera(manager);
        var sheet = Ui.Sheet("Canvas_UI");
        sheet.Transform.SetParent(manager.Transform);
        var finder = AddFinder(sheet);
        var trigger = AddTrigger(sheet);
        Ui.HomeButton<LumoUINormalButton>(sheet, set: home => home.ButtonID = LumoUIButtonID.Common_Back);
        var covers = AddCovers(room, sheet);
        var photos = AddSlots(sheet, covers, eye);
        // Clear at first; PhotoShot fades it in and FadeFlash out again.
        var white = Ui.Picture(sheet, "Flash", null, 1, 1).Filling();
        white.Color = Color.White.WithAlpha(0);
        // Takes the place of Photos among the sheet's children and so comes before them: the white
        // covers finder and trigger, but the photo can fly above it.
        white.Transform.SiblingIndex = photos.Transform.SiblingIndex;
        AddStars(manager);
        manager.Add<CoverShootSceneManager>(scene =>
        {
            (scene.BackSceneID, scene.Eye, scene.Lamps, scene.Covers) = (LumoSceneID.Map, eye, lamps, covers);
            (scene.m_Camera_White, scene.m_CameraEffect, scene.m_ShotButton, scene.Photos) = (white, finder, trigger, photos);
        });
    }

    static void AddCamera(SceneObject manager)
    {
        var eye = manager.Child("Main Camera");
        eye.Tag = "MainCamera";
        eye.Add<Camera>(camera => camera.Far = 50);
        eye.Add<CoverShootCameraControl>(control =>
        {
            // The three lists belong together by index, one entry for each photo, so keep them
            // equally long. From place to place she gets larger: the camera comes nearer, from
            // 3.95 to 2.30, and its opening shrinks from 29 to 22.
            control.m_CameraPos = [new(-0.10f, 1.00f, 3.95f), new(-0.08f, 1.02f, 2.90f), new(-0.06f, 1.08f, 2.30f)];
            control.m_CameraAngel = [new(3, 180, 0), new(0, 180, 0), new(0, 180, 0)];
            control.Openings = [29, 26, 22];
        });
    }

    /// <summary>Four white corners.</summary>
    static SceneObject AddFinder(SceneObject sheet)
    {
        var finder = sheet.Child("Finder").Sized(FinderWidth, FinderHeight).At(FinderAside, 0);
        Ui.Picture(finder, "Corners", Sprite.Draw(FinderWidth, FinderHeight, FinderPainter.Paint, bleed: 8), FinderWidth,
            FinderHeight);
        // Hidden until the start popup closes and ShowFinder(true) is called.
        finder.ActiveSelf = false;
        return finder;
    }

    /// <summary>Narrow windows have less room at the left.</summary>
    static float FinderAside => Screen.Width < 1200 ? 40 : 0;

    static SceneObject AddTrigger(SceneObject sheet)
    {
        // The key must equal the manager's TakePhoto constant, by which the click is recognised.
        var trigger = Ui.RoundButton<LumoUINormalButton>(sheet, "TakePhoto", "camera", Palette.Rose, 80, button =>
            button.ButtonKey = "takePhoto");
        trigger.At(Corner.BottomRight, 132, 134);
        // While it is inactive, the manager doesn't offer it as the way on either.
        trigger.Object.ActiveSelf = false;
        Ui.Beckon(trigger.Object);
        return trigger.Object;
    }

    static CSCoverControl AddCovers(SceneObject room, SceneObject sheet)
    {
        // Has no sprite yet and stays hidden; it is handed to CSCoverControl, which gets both
        // curtains as well. Those must be called "Cover" and "Plain" in the room's template.
        var page = Ui.Picture(sheet, "SelectedCover", null, PhotoWidth, PhotoWidth / CoverFraming.Ratio);
        Ui.Picture(page.Object, "Edge", Sprites.ToFit("photo edge", Palette.White, FinderPainter.PaintEdge, 22), 1, 1).Filling();
        page.Object.ActiveSelf = false;
        return room.Add<CSCoverControl>(covers =>
            (covers.curtainGameobject, covers.normalCurtain, covers.m_SelectedCover) =
                (room.Transform.Find("Cover")!.Object, room.Transform.Find("Plain")!.Object, page));
    }

    static SceneObject AddSlots(SceneObject sheet, CSCoverControl covers, Photographer eye)
    {
        var photos = Ui.Layer(sheet, "Photos");
        // Read once, while the scene is built, with the same limit of 1200 as FinderAside.
        var width = Screen.Width < 1200 ? 130 : 156;
        foreach (var id in Enum.GetValues<CoverPhotoID>())
        {
            // The slots follow each other at 230, 438 and 646. At a width of 156 each is 187 high,
            // which leaves about 21 between them. Half the width is added to 24 to keep the left
            // margin the same for both widths.
            var slot = photos.Child($"Slot{(int)id + 1}").Sized(width, width * 1.2f)
                .At(Corner.TopLeft, 24 + width / 2f, 230 + (int)id * 208);
            AddPlace(slot);
            var mark = Ui.Picture(slot, "Selected", Sprites.ToFit("photo mark", Palette.Yellow, FinderPainter.PaintMark, 8), 1, 1)
                .Filling();
            mark.Object.ActiveSelf = false;
            // Built at the size it has in the middle of the screen, with 18 of white on each side;
            // the view scales it down for the slot.
            var paper = slot.Child("Paper").Sized(PhotoWidth + 36, PhotoWidth / CoverFraming.Ratio + 36);
            Ui.Card(paper);
            // The paper only shows something; touches go through it.
            paper.Get<Picture>()!.TakesTouches = false;
            var photo = AddPhoto(paper, "Photo", new(PhotoWidth, PhotoWidth / CoverFraming.Ratio), rim: 8);
            paper.ActiveSelf = false;
            // The id must be set here, since the manager files the views under it when it starts.
            slot.Add<CoverShootPhotoView>(view =>
                (view.m_PhotoID, view.m_Selected, view.m_Photo, view.Paper, view.Covers, view.Eye) =
                    (id, mark.Object, photo, paper, covers, eye));
        }
        // The views below are inactive too, so the manager has to search for them with
        // Search.Inactive.
        photos.ActiveSelf = false;
        return photos;
    }

    /// <summary>A line of the paper's white lies over its edge, which would have steps when the paper lies askew.</summary>
    public static Picture AddPhoto(SceneObject paper, string name, Vector2 size, float rim = 3)
    {
        var photo = Ui.Picture(paper, name, null, size.X, size.Y);
        // The width is part of the sprite's name, as in "photo rim 8", so rims of different widths
        // don't share one.
        Ui.Picture(photo.Object, "Rim", Sprites.ToFit($"photo rim {rim}", Palette.White, (canvas, whole, color) =>
            FinderPainter.PaintRim(canvas, whole, color, rim), rim), 1, 1).Filling();
        return photo;
    }

    /// <summary>A dashed frame: here a photo belongs.</summary>
    public static Picture AddPlace(SceneObject parent) =>
        Ui.Picture(parent, "Place", Sprites.ToFit("photo place", Palette.White, (canvas, size, _) =>
            FinderPainter.PaintPlace(canvas, size), 4), 1, 1).Filling();

    /// <summary>Above all popups.</summary>
    static void AddStars(SceneObject manager)
    {
        var sheet = Ui.Sheet("Stars", order: 1500);
        sheet.Transform.SetParent(manager.Transform);
        // Offsets count inwards from the edge, so -70 puts the root above the upper edge of the
        // screen.
        sheet.Add<CreateStarControl>(stars => stars.StarTempRoot = sheet.Child("Stars").Sized(10, 10).At(Corner.Top, 0, -70));
    }
}

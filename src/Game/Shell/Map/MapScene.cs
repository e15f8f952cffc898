/*
 * Builds the map scene in code: camera, light, the town from its template, and two canvases. The
 * first holds the wide map with a button for each house; a scroll view moves it, and MapSheet lets
 * the camera follow, so that town and buttons shift together. The second holds the MapBar, which
 * stays where it is. Town and map are made first, because the buttons, the parallax and the life
 * components refer to them; GameMapSceneManager comes last and is handed map, bar and slope.
 */
using SnowTown.Characters.Faces;
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Device;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Presentation.Widgets;
using SnowTown.Shell.Settings;

namespace SnowTown.Shell.Map;

/// <summary>The whole town from above, and over it who she is and how many stars she has.</summary>
static class MapScene
{
    const float Distance = 0.16f;   // 0: as near as the houses; 1: so far that they don't move

    [Scene("Map")]
    static void Build()
    {
        var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
        // Every layer but the one of CaptureAvatarManager is drawn, so what is put on that layer
        // doesn't show up in the town.
        var camera = eye.Add<Camera>(camera =>
            (camera.Flat, camera.Background, camera.Layers) =
                (true, Palette.SnowShade.ToColor(), ~(1u << CaptureAvatarManager.Layer)));
        new SceneObject("Light").Add<Lighting>(PlaceLights.Town);
        var town = Resources.Get<ObjectTemplate>("Places/Town")!.Create();

        var window = Ui.Layer(Ui.Sheet("Canvas_Map"), "Window");
        window.Add<Picture>(ground => ground.Color = Color.Clear);
        var map = window.Child("Buildings").Sized(MapSheet.Width - 2 * MapHouse.Margin, MapSheet.Height);
        map.Add<MapSheet>(sheet => sheet.Camera = camera);
        MapBirds.Add(map);
        town.Add<MapLife>(life => life.Town = town.Transform);
        // SlopeLife searches the town as early as OnWake, so Town is set in the callback of Add
        // and not on a later line.
        var slope = town.Add<SlopeLife>(life => life.Town = town.Transform);
        PutFarAway(town, map);
        foreach (var house in MapHouse.All)
            AddButton(map, house, town.Transform);

        // A canvas of its own with a higher order: it lies over the map and is no child of what
        // the scroll view moves.
        var bar = MapBar.Build(Ui.Sheet("Canvas_UI", order: 1));
        PlaceAir.OfTown();
        new SceneObject("Manager").Add<GameMapSceneManager>(manager =>
        {
            (manager.BackSceneID, manager.m_MapBuildingParent, manager.Bar, manager.Slope) =
                (LumoSceneID.CoverPage, map, bar, slope);
            // The scroll view sits on the window and moves the map inside it, sideways only.
            manager.m_ScrollRect = window.Add<ScrollView>(scroll =>
                (scroll.Content, scroll.Horizontal, scroll.Vertical) = (map.Area, true, false));
        });
    }

    /// <summary>The mountains stand far behind the town, too far for their shadows to fall on it.</summary>
    static void PutFarAway(SceneObject town, SceneObject map)
    {
        var distance = new SceneObject("Distance", town.Transform);
        // Copied to an array first, because SetParent changes the very list of children that is
        // being walked through.
        foreach (var mountain in town.Transform.Children.Where(part => part.Object.Name.StartsWith("Mountain")).ToArray())
        {
            mountain.SetParent(distance.Transform);
            foreach (var part in mountain.Object.GetAll<MeshRenderer>(Search.Below))
                part.Own().CastsShadow = false;
        }
        // The shift is counted in map units but the town in metres, hence the division: 0.16 / 16
        // gives a ratio of 0.01.
        distance.Add<GameParallaxScrolling>(far =>
            (far.m_FollowTrans, far.SpeedRatio) = (map.Transform, Distance / MapSheet.UnitsPerMetre));
    }

    static void AddButton(SceneObject map, MapHouse house, Transform town)
    {
        // Each house needs two objects in the town, named after its scene with and without
        // "Middle"; if one is missing, building the scene fails here or below. A middle at x = 10
        // and y = z = 0 gives the place (-160, 0), since the map's x runs the other way.
        var place = MapSheet.PlaceOf(town.Find($"{house.Scene}Middle")!.Position);
        var button = map.Child($"{house.Scene}Button").At(place.X, place.Y);
        var touch = Ui.Picture(button, "Touch", null, house.Touch.Width, house.Touch.Height, takesTouches: true);
        // Unseen, yet it takes the touches: the area to tap is the house's own Touch rectangle,
        // which may lie off the button's middle.
        touch.At(house.Touch.Center.X, house.Touch.Center.Y).Color = Color.Clear;
        // Null for a house that can't be entered, so bubbleImage has to be checked before use. It
        // is decided once, while the scene is built.
        var bubble = LumoMainController.CanEnter(house.Scene) ? MapBubble.Add(button, house.Icon) : null;
        button.Add<MapHouseButton>(b =>
            (b.m_SceneID, b.House, b.bubbleImage) = (house.Scene, town.Find($"{house.Scene}")!.Object, bubble));
    }
}

/// <summary>What lies over the map and doesn't move with it.</summary>
sealed class MapBar
{
    public required Label Name { get; init; }
    public required Label Rank { get; init; }
    public required Picture Medal { get; init; }
    public required LivePicture Portrait { get; init; }
    public required Look.Parts.Bar Stars { get; init; }
    public required SceneObject Videos { get; init; }
    public required LumoPrivacyPolicyButton Privacy { get; init; }

    const float LeastWidth = 960;

    public static MapBar Build(SceneObject canvas)
    {
        var sheet = canvas.Child("Bar");
        sheet.Area.Pivot = new(0.5f, 1);
        // As large as the screen and hung from its top middle, so that the corners used below
        // start out as those of the screen.
        sheet.Area.Place(new(0.5f, 1), default, new(Screen.Width, Screen.Height));
        sheet.Add<NarrowFit>(fit => (fit.Needed, fit.FillsWindow) = (LeastWidth, true));
        var plate = sheet.Child("Plate").Sized(300, 96).At(Corner.TopLeft, 222, 70);
        Ui.Card(plate);
        // Name and rank start empty: Build knows nothing of the player and only hands the widgets
        // out in the returned MapBar.
        var name = Ui.Write(plate.Child("Name").Sized(190, 46).At(36, 18), "", Ui.Heading with { Size = 36, Align = Align.Left });
        var medal = Ui.Icon(plate, "Medal", "medal", 36).At(-42, -21);
        var rank = Ui.Write(plate.Child("Rank").Sized(150, 34).At(16, -21), "", Ui.Body with { Size = 27, Align = Align.Left },
            Palette.PlumSoft);
        var portrait = Ui.Portrait(sheet, "Portrait", null, Palette.Pink, 62).At(Corner.TopLeft, 80, 70);
        OpenProfile(plate, portrait);

        var stars = Ui.Bar(sheet, "Stars", Palette.Violet, 290, 36, "star").At(Corner.Top, 56, 62);
        stars.Filling.Sprite = Sprites.Filling(Palette.Yellow);

        Ui.HomeButton<LumoUINormalButton>(sheet, set: home => home.ButtonID = LumoUIButtonID.Common_Back)
            .At(Corner.TopRight, 65, 60);
        Ui.RoundButton(sheet, "SettingsButton", "settings", Palette.Violet)
            .At(Corner.TopRight, 161, 60).Object.Add<OpenSettingsButtonView>();
        var videos = Ui.RoundButton<LumoUINormalButton>(sheet, GameMapSceneManager.VideoButton, "video", Palette.Pink, 44)
            .At(Corner.BottomRight, 72, 72);
        // The same constant names the object and the click, so finding the button and hearing it
        // can't drift apart.
        videos.ButtonKey = GameMapSceneManager.VideoButton;
        var privacy = Ui.RoundButton<LumoPrivacyPolicyButton>(sheet, "PrivacyButton", "shield", Palette.Sky, 26)
            .At(Corner.BottomLeft, 52, 52);
        Resources.Get<ObjectTemplate>("map/ranks")!.Create(sheet.Transform);
        NothingSavedSign.Add(sheet);
        return new()
        {
            Name = name, Rank = rank, Medal = medal, Portrait = portrait, Stars = stars, Videos = videos.Object,
            Privacy = privacy
        };
    }

    /// <summary>A tap on her picture or her name.</summary>
    static void OpenProfile(SceneObject plate, LivePicture portrait)
    {
        portrait.TakesTouches = true;
        // Plate and portrait carry the same key, so a tap on either is reported as the same
        // button.
        foreach (var part in new[] { plate, portrait.Object })
            part.Add<LumoUINormalButton>(button => button.ButtonKey = GameMapSceneManager.ProfileButton);
        Ui.Picture(portrait.Object, "Badge", Sprites.Dot(Palette.Pink), 44, 44).At(44, -42);
        Ui.Icon(portrait.Object, "Pencil", "pencil", 30, shadow: false).At(44, -42);
    }
}

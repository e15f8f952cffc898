/*
 * Builds the cover scene from code and then hands it over to GameCoverSceneManage. Build makes the
 * camera, the light, the town from its template, the snow and the air, and last the title sheet,
 * whose widgets Title passes to the manager. Nothing here runs again after building; what moves
 * afterwards is driven by the components added. Without the town template the scene still opens,
 * but without CoverLife and without a place for the girl.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Look.Parts;
using SnowTown.Presentation.Sounds;
using SnowTown.Presentation.Texts;
using SnowTown.Presentation.Widgets;
using SnowTown.Shell.Settings;

namespace SnowTown.Shell.Cover;

/// <summary>The first thing a player sees: the town at nightfall, and the girl who lives there.</summary>
static class CoverPage
{
    [Scene("CoverPage")]
    static void Build()
    {
        // The camera comes first because CoverLife needs its Transform.
        var camera = Eye();
        new SceneObject("Light").Add<Lighting>(PlaceLights.Cover);
        var place = Resources.Get<ObjectTemplate>("Places/Cover")?.Create();
        if (place != null)
            new SceneObject("Life").Add<CoverLife>(life => (life.Place, life.Camera) = (place.Transform, camera.Transform));
        Snow();
        PlaceAir.OfTown();
        // Null when the template is missing; the manager then leaves the girl hidden.
        Title(place?.Transform.Find("Girl"));
    }

    static Camera Eye()
    {
        var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
        eye.Transform.Position = new(0, 5.35f, 26);
        eye.Transform.LookAt(new(0, 4.35f, 16));
        return eye.Add<Camera>(camera => (camera.FieldOfView, camera.Background) = (36, Palette.Violet.ToColor()));
    }

    /// <summary>It has been snowing before anybody came. No flake falls before the girl's face.</summary>
    static void Snow()
    {
        // The filled box reaches from 5.5 - 4 = 1.5 up to 5.5 + 4 = 9.5, which is exactly the
        // height where new flakes start. Change these numbers together, or a gap or a dense band
        // shows between the two clouds.
        const float top = 9.5f, middle = 5.5f, halfHeight = 4, secondsToFall = 15;
        const int flakes = 320;
        // The first cloud puts 320 flakes into the air at once; the second adds 320 / 15, about 21
        // a second, from a flat box at the top. As the clouds are tipped by 90 degrees, the third
        // number of Extent is the height.
        Flakes(middle, new() { Burst = flakes, Rate = 0, Extent = new(10, 4.5f, halfHeight) });
        Flakes(top, new() { Rate = flakes / secondsToFall, Extent = new(10, 4.5f, 0) });

        void Flakes(float height, ParticleSettings settings)
        {
            var cloud = new SceneObject("Snow");
            cloud.Transform.Position = new(0, height, 17);
            cloud.Transform.Angles = new(90, 0, 0);   // they leave it forwards, which is down
            cloud.Add<Particles>(snow =>
            {
                (snow.PlayOnStart, snow.Loop) = (true, true);
                // The caller's Burst, Rate and Extent stay; the rest is common to both clouds. At
                // 21.3 flakes a second, each living 15 seconds, about 320 are in the air, so the
                // limit of 640 leaves room.
                snow.Settings = settings with
                {
                    Life = new(secondsToFall),
                    Speed = new(0.45f, 0.75f),
                    Size = new(0.03f, 0.085f),
                    Shape = Emitter.Box,
                    World = true,
                    To = Color.White,
                    Most = 2 * flakes,
                };
            });
        }
    }

    static void Title(Transform? girlsPlace)
    {
        var sheet = Ui.Sheet("Canvas_UI");
        // In wide windows it moves a little towards the girl.
        var title = sheet.Child("Title");
        title.Area.Place(new(0.2f, 0.5f), new(140, 0), new(680, 768));
        title.Add<NarrowFit>(fit => fit.Needed = 920);
        var name = Ui.Logo(title, "Logo", "Snow Town", 136).At(0, 226);
        // Lead gives the key "tomap", which the manager listens for, and turns off the automatic
        // breathing, because BringButton starts it once the button has grown.
        var start = Ui.Button<LumoUITweenScaleButton>(title, "StartButton", "Start", Palette.Rose, "play", Lead)
            .Sized(350, 122).At(0, -233);
        Enlarge(start.Object);
        Ui.Beckon(start.Object);
        var hand = Ui.Hand(start.Object).Press(112, -38);
        Ui.RoundButton(sheet, "SettingsButton", "settings", Palette.Violet).At(Corner.TopRight, 65, 60)
            .Object.Add<OpenSettingsButtonView>();
        var globe = Ui.RoundButton(sheet, "LanguageButton", "globe", Palette.Sky).At(Corner.TopRight, 172, 60).Object;
        globe.Add<ButtonClickSound>();
        globe.Add<LanguageButtonView>();
        NothingSavedSign.Add(sheet);
        sheet.Localized();
        // The manager uses these fields without checking most of them, so they are set as it is
        // added. The Group sits on the title only: the round buttons hang on the sheet and stay
        // visible when the title fades.
        new SceneObject("Manager").Add<GameCoverSceneManage>(manager =>
        {
            (manager.tweenButton, manager.m_IntroButton, manager.m_Name) = (start, hand.Object, name);
            (manager.m_Title, manager.m_Place) = (title.Add<Group>(), girlsPlace);
        });
    }

    /// <summary>Its words can be read from the other end of the room.</summary>
    static void Enlarge(SceneObject start)
    {
        start.Get<Label>(Search.Below)!.Style = Ui.OnColor(Palette.Rose, 54);
        start.Get<IconBesideText>(Search.Below)!.Icon.Sized(72, 72);
    }

    /// <summary>It bounces in before it begins to breathe.</summary>
    static void Lead(LumoUITweenScaleButton start) => (start.ButtonKey, start.startAutomatically) = ("tomap", false);
}

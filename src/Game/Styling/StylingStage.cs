using SkiaSharp;
using SnowTown.Characters.Roles;
using SnowTown.Kit.Lists;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Shell;

namespace SnowTown.Styling;

/// <summary>
/// What all scenes with a wheel look like: she stands at the left of her place, the things turn at the right, and their kinds
/// are beside them. A scene adds what is its own, and a manager.
/// </summary>
public sealed class StylingStage
{
    public SceneObject Place { get; }

    /// <summary>Where she stands, and which way she looks.</summary>
    public Transform GirlsPlace { get; }

    public GameDressCameraControl Camera { get; }
    public StylingTouch Touch { get; }
    public ChoiceWheel Wheel { get; }

    /// <summary>The kinds of things.</summary>
    public LumoScrollControl Bar { get; }

    /// <summary>The way on, for the manager to show in the end.</summary>
    public SceneObject Next { get; }

    /// <summary>The place has a part "Girl" where she stands; with a part "Mirror" it reflects her.</summary>
    public StylingStage(string place, Action<Lighting> light, SKColor color)
    {
        Place = Resources.Get<ObjectTemplate>(place)!.Create();
        GirlsPlace = Place.Transform.Find("Girl")!;
        GirlsPlace.Object.Add<Ticklish>();
        AddMirror(Place.Transform);
        new SceneObject("Light").Add(light);
        PlaceAir.OfRoom();
        Camera = GameDressCameraControl.Build(GirlsPlace);

        var sheet = Ui.Sheet("Canvas_UI");
        var girlsArea = sheet.Child("GirlArea").Sized(420, 768).At(-198, 0);
        Wheel = Ui.Wheel(sheet, "Wheel", color);
        var things = Wheel.Object.Add<LumoScrollControl>();
        Touch = girlsArea.Add<StylingTouch>(touch => (touch.m_CameraControl, touch.List) = (Camera, things));
        Bar = Ui.List(sheet, "Categories", new(96, 420), new(80, 84), spacing: 0)
            .At(Corner.Right, 61, 50).Object.Add<LumoScrollControl>();
        Next = ActivityFrame.AddTo(sheet);
    }

    /// <summary>Specks that float in the sun.</summary>
    public void AddSunDust()
    {
        var dust = Place.Child("SunDust");
        dust.Transform.LocalPosition = new(0.2f, 1.2f, 0.4f);
        dust.Add<Particles>(specks =>
        {
            (specks.Loop, specks.PlayOnStart) = (true, true);
            specks.Settings = new()
            {
                Rate = 5, Burst = 30, Life = new(5, 9), Speed = new(0.01f, 0.05f), Size = new(0.008f, 0.02f), Shape = Emitter.Box,
                Extent = new(1.6f, 0.9f, 0.9f), Glows = true, From = Palette.Lamplight.ToColor()
                .WithAlpha(0.75f), To = Color.Clear, Most = 60,
            };
        });
    }

    /// <summary>It knows its glass, so nothing is reflected while that is out of sight.</summary>
    static void AddMirror(Transform place)
    {
        if (place.Find("Mirror") is not { } mirror)
            return;
        place.Find("TallMirror")?.SetParent(mirror, Keep.World);
        mirror.Object.Add<Mirror>();
    }
}

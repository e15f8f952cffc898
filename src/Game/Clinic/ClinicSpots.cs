using SkiaSharp;
using SnowTown.Clinic.Spots;
using SnowTown.Look;

namespace SnowTown.Clinic;

/// <summary>Where on her each tool belongs, and what is seen there.</summary>
static class ClinicSpots
{
    const float Ring = 96, Reach = 108, Deep = 40;

    /// <summary>Seen from the bone of her left arm.</summary>
    public static readonly Vector3 OnUpperArm = new(0.045f, -0.050f, 0);

    readonly record struct Spot(GameClinicItemId Tool, string Bone, Vector3 Place, string Wound = "", Vector3 Turn = default);

    static readonly Spot[] All =
    [
        new(GameClinicItemId.Injector, "L UpperArm", OnUpperArm),
        new(GameClinicItemId.Thermometer, "Head", new(0, 0.045f, 0.13f)),
        new(GameClinicItemId.Stethoscope, "Spine2", new(0.02f, 0.02f, 0.09f)),
        new(GameClinicItemId.Pill, "Head", new(0, 0.045f, 0.13f)),
        new(GameClinicItemId.Spray, "R Calf", new(0, 0.010f, 0.012f), "Clinic/Scrape"),
        new(GameClinicItemId.Cotton, "L Hand", new(0.03f, -0.03f, 0), "Clinic/Scratch"),
        new(GameClinicItemId.Cotton, "R Hand", new(-0.03f, -0.03f, 0), "Clinic/Scratch"),
        new(GameClinicItemId.IceBag, "Head", new(0, 0.165f, 0.12f)),
    ];

    /// <summary>One of these wants to be mended.</summary>
    static readonly Spot[] Breaks =
    [
        new(GameClinicItemId.Perspective, "R Forearm", new(-0.05f, -0.05f, 0)),
        new(GameClinicItemId.Perspective, "L Hand", new(0.02f, -0.02f, 0)),
        new(GameClinicItemId.Perspective, "L Calf", new(0, -0.02f, 0.02f)),
    ];

    /// <summary>A group with a hand of its own for each tool.</summary>
    public static void Add(SceneObject sheet)
    {
        foreach (var spots in All.GroupBy(spot => spot.Tool))
        {
            var group = Ui.Layer(sheet, $"Spots {spots.Key}");
            foreach (var spot in spots)
                Add(group, spot);
            AddHand(group);
        }
    }

    public static (SceneObject[] Cracks, SceneObject[] Spots) AddBreaks(SceneObject sheet)
    {
        var group = Ui.Layer(sheet, "Spots X-ray");
        var spots = Breaks.Select(spot => Add(group, spot)).ToArray();
        AddHand(group);
        return ([.. spots.Select(spot => InsideView.Put("Crack", spot.woundObj!.Transform, new(0, 0, 0.012f)))], [.. spots.Select(spot => spot.Object)]);
    }

    static void AddHand(SceneObject group)
    {
        var hand = Ui.Picture(group, "HandTip", Sprites.Glove, 106, 106).Object;
        hand.ActiveSelf = false;
        group.Add<ClinicHandTipView>(tip => tip.handTip = hand);
    }

    static ClinicSickItemView Add(SceneObject group, Spot spot)
    {
        var wound = new SceneObject($"Wound {spot.Tool}");
        if (spot.Wound != "")
            Resources.Get<ObjectTemplate>(spot.Wound)!.Create(wound.Transform).Get<MeshRenderer>(Search.Below)!.Materials[0] = new(Shader.Find("Clear")!) { CastsShadow = false };
        wound.Add<ClinicWoundPosView>(view => (view.BoneName, view.pos, view.rotate) = ($"Bip001 {spot.Bone}", spot.Place, spot.Turn));
        var seen = group.Child($"{spot.Tool}").Sized(Ring, Ring);
        seen.Add<BoxCollider>(box => box.Size = new(Reach, Reach, Deep));
        var circle = Ui.Picture(seen, "circle", Dashes, Ring, Ring).Object;
        var arrow = Ui.Picture(seen, "arrow", Sprites.Icon("up"), 54, 54).At(128, 0).Object;
        arrow.Transform.LocalAngles = new(0, 0, 90);
        circle.ActiveSelf = arrow.ActiveSelf = false;
        return seen.Add<ClinicSickItemView>(view => (view.itemId, view.woundObj, view.targetPos) = (spot.Tool, wound, 88));
    }

    static Sprite Dashes => Sprites.ToFit("dashed ring", Palette.White, (canvas, size, color) =>
    {
        using var dashes = SKPathEffect.CreateDash([size.X * 0.15f, size.X * 0.112f], 0);
        using var paint = new SKPaint { IsAntialias = true, Color = color, IsStroke = true, StrokeWidth = size.X * 0.07f, StrokeCap = SKStrokeCap.Round, PathEffect = dashes };
        canvas.DrawCircle(size.X / 2, size.Y / 2, size.X * 0.46f, paint);
    }, 6);
}

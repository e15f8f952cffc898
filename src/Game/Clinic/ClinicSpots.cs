/*
 * Builds the places on the patient where the tools help. From one Spot the private Add makes a
 * wound object, meant to ride on a bone, and a target on the interface sheet that follows it, with
 * collider, circle and arrow. The public Add gives each tool in All a layer, AddBreaks puts those
 * in Breaks into one, and AddHand ends a layer with a glove for its spots to share. The wounds
 * start without a parent: ClinicWoundPosView.SetPosition has to hang them on their bones before
 * the targets lie right.
 */
using SkiaSharp;
using SnowTown.Clinic.Spots;
using SnowTown.Look;

namespace SnowTown.Clinic;

/// <summary>Where on her each tool belongs, and what is seen there.</summary>
static class ClinicSpots
{
    /// <summary>
    /// Reach is wider than Ring: (108 - 96) / 2 leaves 6 units round the drawn circle where the
    /// collider still answers.
    /// </summary>
    const float Ring = 96, Reach = 108, Deep = 40;
    const int Blinks = 30;   // as long as anybody holds a tool

    const int Left = -1, Right = 1;

    /// <summary>
    /// Place and Turn (degrees) are in the bone's space. With an empty Wound nothing is to be seen,
    /// but the object is made all the same, since the target follows its position.
    /// </summary>
    readonly record struct Spot(GameClinicItemId Tool, string Bone, Vector3 Place, string Wound = "", Vector3 Turn = default);

    /// <summary>Where her arms point while nothing moves them, and where the backs of her hands look.</summary>
    static Vector3 Along(int side) => new(side * 0.8f, -0.6f, 0);
    /// <summary>
    /// At right angles to Along and of length 1 like it: on the left, (-0.8, -0.6) and (-0.6, 0.8)
    /// give 0.48 - 0.48 = 0. So a factor in the tables is a plain distance.
    /// </summary>
    static Vector3 Back(int side) => new(side * 0.6f, 0.8f, 0);

    static readonly Spot[] All =
    [
        new(GameClinicItemId.Injector, "L UpperArm", Along(Left) * 0.05f + new Vector3(0, 0, 0.03f)),
        new(GameClinicItemId.Thermometer, "Head", new(0, 0.045f, 0.13f)),
        new(GameClinicItemId.Stethoscope, "Spine2", new(-0.015f, -0.015f, 0.08f)),
        new(GameClinicItemId.Pill, "Head", new(0, 0.045f, 0.13f)),
        new(GameClinicItemId.Spray, "L Hand", Along(Left) * 0.036f - Back(Left) * 0.0185f, "Clinic/Scrape", Turns.ToAngles(Turns.Look(Back(Left), -Along(Left)))),
        new(GameClinicItemId.Cotton, "R Calf", new(0.004f, 0.026f, 0.014f), "Clinic/Scratch"),
        new(GameClinicItemId.Cotton, "L Calf", new(0, 0.012f, 0.014f), "Clinic/Scratch", new(0, 0, 30)),
        new(GameClinicItemId.IceBag, "Head", new(0, 0.165f, 0.12f)),
    ];

    /// <summary>One of these wants to be mended.</summary>
    static readonly Spot[] Breaks =
    [
        new(GameClinicItemId.Perspective, "R Forearm", Along(Right) * 0.06f),
        new(GameClinicItemId.Perspective, "L Hand", Along(Left) * 0.03f),
        new(GameClinicItemId.Perspective, "L Thigh", new(0, -0.11f, 0)),
    ];

    /// <summary>
    /// Round her left sleeve: on top while she shows her muscle, and where it is seen as well when she lets her arm down.
    /// </summary>
    public static void AddPlaster(Transform body)
    {
        const float shown = 0.7f, down = 0.45f;   // seconds
        var plaster = Stick(body.Find("Bip001 L UpperArm")!, Along(Left) * 0.05f, new(0, 20, -53), 1.4f);
        Tween.Turn(plaster, new(0, -40, -53), down).After(shown);
    }

    /// <summary>It pops up.</summary>
    public static SceneObject Stick(Transform on, Vector3 place, Vector3 turn, float size)
    {
        var plaster = Resources.Get<ObjectTemplate>("Clinic/Plaster")!.Create(on);
        (plaster.Transform.LocalPosition, plaster.Transform.LocalAngles, plaster.Transform.LocalScale) =
            (place, turn, Vector3.Zero);
        Tween.Scale(plaster, new(size), 0.25f).With(Ease.OutBack);
        return plaster;
    }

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
        // ToArray is needed: the spots are walked twice below, and a lazy Select would build them
        // anew each time. Cracks and Spots keep the order of Breaks, so equal indexes belong
        // together.
        var spots = Breaks.Select(spot => Add(group, spot)).ToArray();
        AddHand(group);
        return ([.. spots.Select(spot => InsideView.Put("Crack", spot.woundObj!.Transform, new(0, 0, 0.012f)))],
            [.. spots.Select(spot => spot.Object)]);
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
            Resources.Get<ObjectTemplate>(spot.Wound)!.Create(wound.Transform)
                .Get<MeshRenderer>(Search.Below)!.Materials[0] = new(Shader.Find("Clear")!) { CastsShadow = false };
        wound.Add<ClinicWoundPosView>(view =>
            (view.BoneName, view.pos, view.rotate) = ($"Bip001 {spot.Bone}", spot.Place, spot.Turn));
        var seen = group.Child($"Spot{spot.Tool}").Sized(Ring, Ring);
        seen.Add<BoxCollider>(box => box.Size = new(Reach, Reach, Deep));
        var circle = Ui.Picture(seen, "circle", Dashes, Ring, Ring).Object;
        // Turned by 90 degrees, the up arrow points left to the circle. It swings from 128 to
        // targetPos 88, where its half width of 35 ends at 53, just outside the circle's 48.
        var arrow = Ui.Picture(seen, "arrow", Sprites.Icon("up"), 70, 70).At(128, 0).Object;
        arrow.Transform.LocalAngles = new(0, 0, 90);
        circle.ActiveSelf = arrow.ActiveSelf = false;
        return seen.Add<ClinicSickItemView>(view =>
            (view.itemId, view.woundObj, view.targetPos, view.TipCount) = (spot.Tool, wound, 88, Blinks));
    }

    static Sprite Dashes => Sprites.ToFit("dashed ring", Palette.White, (canvas, size, color) =>
    {
        using var dashes = SKPathEffect.CreateDash([size.X * 0.15f, size.X * 0.112f], 0);
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeCap = SKStrokeCap.Round, PathEffect = dashes };
        // Violet goes first, to lie under the white. Round caps lengthen a dash by the stroke's
        // width: white gaps shrink from 0.112 to 0.042 of the size, while the violet ones, at a
        // width of 0.12, close up.
        foreach (var (ink, width) in new[] { (Palette.Violet.Fade(0.55f), 0.12f), (color, 0.07f) })   // seen on white, too
        {
            (paint.Color, paint.StrokeWidth) = (ink, size.X * width);
            canvas.DrawCircle(size.X / 2, size.Y / 2, size.X * 0.45f, paint);
        }
    }, 6);
}

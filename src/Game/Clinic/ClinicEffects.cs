/*
 * Makes the short-lived effects of the treatment and the picture of a heartbeat. Templates are
 * created by name from other code: two of them play tweens and destroy themselves, while the ice
 * bag and the medicine hand over to a component whose coroutine does the rest. Those two
 * components look for the patient above them, so their objects have to be created under her. Mist
 * and hearts are emitters handed to the caller, who places and plays them.
 */
using SkiaSharp;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Look;

namespace SnowTown.Clinic;

static class HeartPictures
{
    /// <summary>A heartbeat, as monitors draw it.</summary>
    public static Sprite Wave => Sprites.ToFit("heart wave", Palette.Mint.Tint(0.4f), (canvas, size, color) =>
    {
        // The path is drawn in a box of 100 by 40 and stretched to the size asked for, stroke
        // width included.
        canvas.Scale(size.X / 100, size.Y / 40);
        using var line = SKPath.ParseSvgPathData("M2 22 H28 Q33 22 35 16 T42 22 L48 3 L57 38 L63 22 H72 Q77 12 82 22 H98");
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = color, IsStroke = true, StrokeWidth = 3.2f,
            StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round
        };
        canvas.DrawPath(line, paint);
    }, 2);
}

/// <summary>Small things that come and go while she is treated.</summary>
static class ClinicEffects
{
    [Template("Clinic/Healed")]
    static void Healed(SceneObject root)
    {
        root.Sized(10, 10);
        var star = Ui.Icon(root, "Star", "star", 84).Object;
        star.Appear();
        Tween.MoveArea(star, new(0, 70, 0), 0.7f).After(0.4f);
        // The fade ends last, at about 1.2 seconds, after the rise that ends at 1.1. Destroying
        // the root takes the glitter along with the star.
        Tween.Fade(star, 0, 0.3f).After(0.9f).Then(root.Destroy);
        Ui.Glitter(root, 60);
    }

    [Template("Particle_star_SpliceBone")]
    static void BoneFits(SceneObject root)
    {
        root.Sized(10, 10);
        Ui.Glitter(root, 66, 8, 58);
        // Serves as a timer: the piece of bone sets this scale to one anyway, so the tween changes
        // nothing to see and only puts off the end by 1.2 seconds.
        Tween.Scale(root, Vector3.One, 1.2f).Then(root.Destroy);
    }

    /// <summary>It sits askew on the head of who it is given to.</summary>
    [Template("Clinic/IceBagOnHead")]
    static void IceBag(SceneObject root)
    {
        Resources.Get<ObjectTemplate>("Clinic/IceBag")!.Create(root.Transform);
        // The bag is a child and the component sits on the root, so moving the root carries the
        // bag.
        root.Add<OnHerHead>();
    }

    [Template("Clinic/TakeMedicine")]
    static void Medicine(SceneObject root) => root.Add<GulpOfWater>();

    public static Particles AddMist(Transform on) => on.Object.Child("Mist").Add<Particles>(mist =>
    {
        // Goes on until it is told to stop, which the scene manager does once the colour has
        // faded.
        mist.Loop = true;
        mist.Settings = new()
        {
            Rate = 26, Life = new(0.9f, 1.5f), Speed = new(0.02f, 0.06f), Size = new(0.05f, 0.09f), Growth = 1.8f,
            Shape = Emitter.Ball, Extent = new(0.15f, 0.04f, 0.03f),
            Gravity = new(0, 0.04f, 0), From = Palette.Ice.Tint(0.4f).ToColor()
            .WithAlpha(0.75f), To = Color.White.WithAlpha(0), Most = 40,
        };
    });

    public static Particles AddHearts(Transform on) => on.Object.Child("Hearts").Add<Particles>(hearts => hearts.Settings = new()
    {
        World = true, Rate = 6, Burst = 7, Seconds = 4, Life = new(1.5f, 2.4f), Speed = new(0.05f, 0.22f),
        Size = new(0.05f, 0.11f), Shape = Emitter.Ball, Extent = new(0.9f, 0.5f, 0.1f),
        Gravity = new(0, 0.20f, 0), Picture = "icons/heart", From = Color.White, To = Color.White.WithAlpha(0), Most = 60,
    });
}

/// <summary>Cold on her forehead; then it hops over to somebody who would like one, too.</summary>
sealed class OnHerHead : SceneComponent
{
    const float Size = 0.30f, Stays = 3.6f, Hop = 0.55f;

    /// <summary>
    /// Each is local to a different head, hers and the bear's, so the numbers can't be compared.
    /// </summary>
    static readonly Vector3 OnHer = new(0.015f, 0.215f, 0.075f), OnBear = new(0.03f, 0.42f, 0.04f);
    static readonly Vector3 OverHair = new(0, 0.10f, 0.10f);   // from there it comes down

    protected override void OnStart()
    {
        // The bone has to be the parent before the local values are set, since they count from it.
        Transform.SetParent(Transform.Parent!.Find("Bip001 Head"));
        (Transform.LocalPosition, Transform.LocalAngles, Transform.LocalScale) = (OnHer + OverHair, new(18, 0, 12), Vector3.Zero);
        Tween.Scale(Object, new(Size), 0.25f).With(Ease.OutBack);
        Tween.Move(Object, OnHer, 0.25f).With(Ease.InQuad);
        Run(GoToBear());
    }

    IEnumerator GoToBear()
    {
        // Counted from the start, so the quarter second of coming down is part of it.
        yield return Wait.Seconds(Stays);
        var head = SceneObject.FindFirst<ClinicBear>()!.Head;
        // Keeps its place in the world while the parent changes. Position and size are read only
        // afterwards, so they are already in the bear's space and the hop starts without a jump.
        Transform.SetParent(head, Keep.World);
        Tween.Turn(Object, new(-8, 0, -10), Hop);
        var (from, size) = (Transform.LocalPosition, Transform.LocalScale);
        Tween.Value(Object, 0, 1, Hop, share =>
        {
            // The sine is 0 at both ends and 1 in the middle, so the arc adds 0.45 halfway and the
            // bag lands exactly on OnBear. It stays there, as nothing here destroys it.
            Transform.LocalPosition = Vector3.Lerp(from, OnBear, share) + new Vector3(0, 0.45f * MathF.Sin(share * MathF.PI), 0);
            Transform.LocalScale = Vector3.Lerp(size, new(0.62f), share);
        });
    }
}

/// <summary>A cup for her right hand, gone when she has drunk.</summary>
sealed class GulpOfWater : SceneComponent
{
    /// <summary>
    /// Drinks counts from when the cup appears, so it is gone at 1.9 seconds, when the bear's
    /// answer to the pill has both paws up.
    /// </summary>
    const float After = 0.4f, Drinks = 1.5f;

    protected override void OnStart() => Run(Drink(Object.Get<LumoRoleEntity>(Search.Above)!));

    IEnumerator Drink(LumoRoleEntity girl)
    {
        yield return Wait.Seconds(After);
        var cup = Resources.Get<ObjectTemplate>("Props/Cup")!.Create();
        girl.Hold(Grip.Cup, cup);
        yield return Wait.Seconds(Drinks);
        // Her hand may be empty by then, hence the null check. The cup isn't a child of this
        // object, so each is destroyed by itself.
        girl.LetGo()?.Destroy();
        Object.Destroy();
    }
}

using SkiaSharp;
using SnowTown.Foundation.Extensions;
using SnowTown.Kit.Tools;
using SnowTown.Kit.Tweens;
using SnowTown.Look;
using SnowTown.Look.Icons;
using SnowTown.Presentation.Widgets;

namespace SnowTown.Workbench;

/// <summary>Small parts that move, blink and turn by themselves. For developers; the game never leads here.</summary>
static class MovingSheet
{
    const float Pitch = 190, Size = 90, Page = 100;

    [Scene("MovingSheet")]
    static void Build()
    {
        var sheet = Ui.Sheet();
        sheet.Child("Ground").Filling().Add<Picture>(ground => ground.Color = Palette.SnowShade.ToColor());
        Restless(sheet);
        Plain(sheet);
        var tweens = Tweens(sheet);
        Ui.Button(sheet, "ShowOrHide", "Show or hide", Palette.Leaf).At(0, -230).Clicked += () =>
        {
            foreach (var tween in tweens)
                tween.ShowOrHide(!tween.IsShowed);
        };
        foreach (var place in Enum.GetValues<LumoUIAnchor.AnchorPos>())
        {
            var pin = sheet.Child("Pin").Sized(0, 0);
            Ui.Icon(pin, "Snowflake", "star", 40);
            pin.Add<LumoUIAnchor>(anchor => anchor.anchorPos = place);
        }
    }

    static void Restless(SceneObject sheet)
    {
        Put(sheet, 0, 1, "Blinks", "star", (cell, star) =>
            cell.Add<UIAutoActive>(blink => (blink.targetAnimObj, blink.timeDuration) = (star, 0.5f)));
        Put(sheet, 1, 1, "Turns", "coin", (cell, coin) =>
            cell.Add<UIAutoRotate>(turn => (turn.targetAnimObj, turn.rotateAxis) = (coin, Vector3.UnitZ)));
        Put(sheet, 2, 1, "Travels", "heart", (_, heart) => heart.Add<UIAutoTransform>(travel =>
        {
            travel.Position = new(new(0, 30, 0), new(0, -30, 0), 0.7f, Ease.InOutSine, -1, BackAndForth: true);
            travel.Scale = new(new(1.2f), Time: 0.35f, Legs: -1, BackAndForth: true);
        }));
        Put(sheet, 3, 1, "Spins", "gift", (_, gift) =>
            gift.Add<LumoTransformRotate>(spin => (spin.speed, spin.axis) = (90, LumoTransformRotate.AroundAxis.Z)));
        Put(sheet, 4, 1, "Waits", "star", (_, ring) =>
        {
            var picture = ring.Get<Picture>(Search.Inactive)!;
            (picture.Sprite, picture.Fill, picture.Color) = (Sprites.Ring, Fill.Radial, Palette.Violet.ToColor());
            ring.Add<CircularProgressBar>(bar => bar.progressBarFront = picture);
        });
        Put(sheet, 5, 1, "Leafs", "hat", (_, book) => book.Add<GameSpriteChangeView>(pages =>
            (pages.mPrefix, pages.initIndex, pages.maxIndex, pages.framesPerSecond, pages.mSnap) =
                (nameof(MovingSheet), 1, 3, 2, false)));
    }

    [Sprite("MovingSheet1", Page, Page)]
    static void Hat(SKCanvas canvas) => IconSet.Draw(canvas, "hat", Page / 2, Page / 2, Page);

    [Sprite("MovingSheet2", Page, Page)]
    static void Shoe(SKCanvas canvas) => IconSet.Draw(canvas, "shoe", Page / 2, Page / 2, Page);

    [Sprite("MovingSheet3", Page, Page)]
    static void Dress(SKCanvas canvas) => IconSet.Draw(canvas, "dress", Page / 2, Page / 2, Page);

    /// <summary>Shorter ways to the same.</summary>
    static void Plain(SceneObject sheet)
    {
        Put(sheet, 0, -1, "Fades", "star", (_, star) => star.Add<TweenAlpha>());
        Put(sheet, 1, -1, "Grows", "heart", (_, heart) =>
            heart.Add<TweenScale>(tween => (tween.StartScale, tween.m_time) = (new(0.5f), 0.4f)));
        Put(sheet, 4, -1, "Hops", "skier", (cell, skier) =>
            cell.Add<Routines>().Run(Hop(skier, new KilnCurve(Curve.Lines(1, 0, 60, 0, 25, 0)))));
        Put(sheet, 5, -1, "Ticks", "coin", (cell, coin) => cell.Add<Routines>().Run(Tick(coin)));
    }

    sealed class Routines : SceneComponent;

    static IEnumerator Hop(SceneObject thing, ICurve way)
    {
        while (true)
        {
            thing.Transform.LocalPosition = new(0, way.Get(Clock.Now % 1), 0);
            yield return null;
        }
    }

    /// <summary>Also while the game is paused.</summary>
    static IEnumerator Tick(SceneObject thing)
    {
        while (true)
        {
            thing.Transform.LocalAngles += new Vector3(0, 0, 30);
            yield return new QWWait(0.5f);
        }
    }

    static List<LumoTweenShowOrHide> Tweens(SceneObject sheet)
    {
        var all = new List<LumoTweenShowOrHide>();
        Add<LumoTweenPosition>(0, tween => tween.positionRange = new(new(0, -60, 0), Vector3.Zero));
        Add<LumoTweenAnchoredPosition>(1, tween => tween.positionRange = new(new(-60, 0, 0), Vector3.Zero));
        Add<LumoTweenRotate>(2, tween => tween.angleRange = new(new(0, 0, 180), Vector3.Zero));
        Add<LumoTweenScale>(3, tween => tween.scaleRange = new(new(0.2f), Vector3.One));
        Add<LumoTweenColor>(4, tween => tween.colorRange = new(new(0.2f, 0.2f, 0.4f), Color.White));
        Add<LumoTweenAlpha>(5, _ => { });
        return all;

        void Add<T>(int column, Action<T> set) where T : LumoTweenBase, new() =>
            Put(sheet, column, 0, typeof(T).Name["LumoTween".Length..], "skis", (_, thing) =>
            {
                thing.Add(set);
                all.Add(thing.Add<LumoTweenShowOrHide>(tween => tween.showedOnStart = true));
            });
    }

    static void Put(SceneObject sheet, int column, int row, string name, string icon, Action<SceneObject, SceneObject> set)
    {
        var cell = sheet.Child(name).Sized(Pitch, Pitch).At((column - 2.5f) * Pitch, row * 200 - 20);
        Ui.Text(cell, "Name", name, Ui.Small).Sized(Pitch, 40).At(0, -80);
        set(cell, Ui.Icon(cell, "Thing", icon, Size, shadow: false).Object);
    }
}

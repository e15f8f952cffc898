/*
 * Lets stars fall over the chosen cover and counts them as they land. A signal reaches CreateStar,
 * which runs Rain; Rain drops one FunsStar after another below StarTempRoot. Each star runs its
 * own Fall, looks up the tree for the CreateStarControl when it lands, and reports one point,
 * which goes on to the callback of the last accepted call. So StarTempRoot has to lie below the
 * control.
 */
using SnowTown.Look;
using SnowTown.Presentation;

namespace SnowTown.CoverShoot;

/// <summary>Stars of her fans rain on the chosen cover.</summary>
public sealed class CreateStarControl : GameView
{
    /// <summary>
    /// Seconds between two stars, and how far a star may stray from its column.
    /// </summary>
    const float Every = 0.4f, Aside = 20;

    static readonly Vector3[] mStatusValueObjsPos =
        [new(-200, -5, 0), new(-100, -5, 0), new(0, -5, 0), new(100, -5, 0), new(200, -5, 0)];

    int NeedAddStatusValue;
    Action<int>? AddScore;
    /// <summary>
    /// True while stars are being dropped. A call in that time is ignored whole: its value and its
    /// callback are lost.
    /// </summary>
    bool IsPlayStar;

    [Inject] public CSCreateStarSignal crateStarSignal { get; set; } = null!;

    /// <summary>At the upper edge of the screen.</summary>
    public SceneObject StarTempRoot { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(crateStarSignal, CreateStar);
        // Switched on with the listeners and off again in RemoveListeners, so the forced state
        // doesn't outlast this view.
        Force(true);
    }

    protected override void RemoveListeners()
    {
        Force(false);
        base.RemoveListeners();
    }

    /// <summary>Gestures are heard above popups, too.</summary>
    static void Force(bool force)
    {
        if (Kit.LumoMainController.FingerControl is { } fingers)
            fingers.ForceEnable = force;
    }

    /// <summary>
    /// CreateStar(5, 1, add) drops five stars in two seconds, and add gets 1 five times. The values
    /// of accepted calls add up, and it rains once the sum is at least 1; value itself doesn't
    /// change the number of stars.
    /// </summary>
    public void CreateStar(int count, int value, Action<int> addScore)
    {
        if (IsPlayStar)
            return;
        AddScore = addScore;
        NeedAddStatusValue += value;
        if (NeedAddStatusValue >= 1)
            Run(Rain(count));
    }

    /// <summary>A star has landed.</summary>
    public void AddStatusValue(int amount) => AddScore?.Invoke(amount);

    IEnumerator Rain(int count)
    {
        IsPlayStar = true;
        for (var i = 0; i < count; i++)
        {
            Drop();
            yield return Wait.Seconds(Every);
        }
        IsPlayStar = false;
    }

    void Drop()
    {
        var star = Resources.Get<ObjectTemplate>(FunsStar.Template)!.Create(StarTempRoot.Transform).Transform;
        // Columns are 100 apart and a star strays by at most 20, so stars of different columns
        // start at least 60 apart.
        star.LocalPosition = mStatusValueObjsPos[Chance.Shared.Next(0, mStatusValueObjsPos.Length)]
            + new Vector3(Chance.Shared.Next(-Aside, Aside), 0, 0);
        star.SiblingIndex = StarTempRoot.Transform.Children.Count - 1;
    }
}

/// <summary>Falls on the cover, bounces off and is gone.</summary>
public sealed class FunsStar : SceneComponent
{
    public const string Template = "funsStar";

    const float Size = 120, Falls = 190, FallSeconds = 0.4f, BounceSeconds = 0.55f;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        root.Sized(Size, Size);
        Ui.Picture(root, "Star", Sprites.Icon("star", shadow: true), Size, Size);
        root.Add<FunsStar>();
    }

    /// <summary>
    /// Fall reads the place it starts from at once, so Drop must have set it by then.
    /// </summary>
    protected override void OnStart() => Run(Fall());

    IEnumerator Fall()
    {
        var from = Transform.LocalPosition;
        // Stars left of the middle bounce left, the others right, 0 included.
        var aside = from.X < 0 ? -1 : 1;
        Tween.Turn(Object, new(0, 0, aside * 200), FallSeconds + BounceSeconds);
        Tween.Move(Object, from - new Vector3(0, Falls, 0), FallSeconds).With(Ease.InQuad);
        yield return Wait.Seconds(FallSeconds);
        Kit.Sounds.LumoAudio.PlaySound(Kit.Sounds.LumoAudioID.Button_Click_07);
        Object.Get<CreateStarControl>(Search.Above)?.AddStatusValue(1);
        // Measured from the start, not from where it landed: a star from x -100 lands 190 lower,
        // then rises 95 while it moves to x -290.
        Tween.Move(Object, from + new Vector3(aside * 190, -Falls * 0.5f, 0), BounceSeconds).With(Ease.OutQuad);
        Tween.Scale(Object, Vector3.Zero, BounceSeconds).With(Ease.InQuad);
        yield return Wait.Seconds(BounceSeconds);
        Object.Destroy();
    }
}

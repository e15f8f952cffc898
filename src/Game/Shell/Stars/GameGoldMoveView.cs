using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation;
using SnowTown.Records;

namespace SnowTown.Shell.Stars;

/// <summary>A coin: hops up, waits to be tapped or swiped, and at last flies to the score bar by itself.</summary>
public sealed class GameGoldMoveView : GameView, IPointerClick
{
    /// <summary>Where coins fly to: the score bar's icon.</summary>
    public const string TargetName = "statesIcon";

    const float Width = 92;
    const float LandsAfter = 0.8f, HopSeconds = 2.7f, destoryTime = 4;   // it hops, then sparkles, then flies
    const float InTheWayFor = 2;   // seconds that somebody works beside it
    const float HandsRest = 0.6f;   // longer than hands are away between two rounds
    const float FlySeconds = 0.8f, SizeAtTarget = 0.48f;
    static readonly Vector3 Bend = new(-40, 40, 0);   // up along the edge, not across her face

    SceneObject? _hand;

    [Inject] public GoldFlyToScoreBarFinishSignal goldFlyToScoreBarFinishSignal { get; set; } = null!;
    [Inject] public GameGlobalData m_GameData { get; set; } = null!;

    /// <summary>Hops to the other side.</summary>
    public bool isLeft { get; set; }

    /// <summary>A hand shows that it can be tapped.</summary>
    public bool Invites { get; set; }

    /// <summary>Its points.</summary>
    public int value { get; set; }
    public bool isPlaingAni { get; private set; }

    SceneObject Coin => Transform.Parent!.Object;

    static bool IsTouched => Pointers.All.Count > 0;

    public void OnPointerClick(PointerEvent e) => FlyToTarget();

    public void FlyToTarget()
    {
        if (isPlaingAni || SceneObject.Find(TargetName) is not { } target)
            return;
        isPlaingAni = true;
        StopRoutines();
        _hand.OrNone()?.Destroy();
        Object.Get<Picture>()!.TakesTouches = false;
        StopHopping();
        StartToTarget(target);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Run(WaitToBeTaken());
        Run(MakeRoom());
    }

    IEnumerator WaitToBeTaken()
    {
        GoldMove();
        yield return Wait.Seconds(HopSeconds);
        Run(Glint());
        if (Invites)
            Run(Invite());
        yield return Wait.Seconds(destoryTime);
        FlyToTarget();
    }

    /// <summary>Who rubs, paints or carries a tool shall not reach over coins. Swiping them is another matter.</summary>
    IEnumerator MakeRoom()
    {
        yield return Wait.Seconds(LandsAfter);
        for (var worked = 0f; worked < InTheWayFor; worked += IsTouched && m_GameData.canRotate ? Clock.Delta : 0)
            yield return null;
        FlyToTarget();
    }

    IEnumerator Glint()
    {
        while (true)
        {
            Sparkle();
            yield return Wait.Seconds(Chance.Shared.Next(2, 4));
            Object.Bump();
        }
    }

    /// <summary>Only who does nothing, and is shown nothing else.</summary>
    IEnumerator Invite()
    {
        for (var alone = 0f; alone < HandsRest; alone = IsTouched || Hand.IsShown ? 0 : alone + Clock.Delta)
            yield return null;
        _hand = Ui.Hand(Coin).Press(8, -8).Object;
        yield return Wait.Until(() => IsTouched);
        _hand.Destroy();
    }

    /// <summary>Up from below the edge, to the side and down, and on with little hops.</summary>
    void GoldMove()
    {
        var side = isLeft ? -1 : 1;
        Transform.LocalPosition = new(-26 * side, -170, 0);
        Tween.MoveAxis(Object, Axis.X, 0, 0.7f).With(Ease.Linear);
        Tween.MoveAxis(Object, Axis.Y, 60, 0.3f).With(Ease.OutQuad).Then(() =>
            Tween.MoveAxis(Object, Axis.Y, 0, 0.5f).With(Ease.OutBounce).Then(() =>
                Tween.MoveAxis(Object, Axis.Y, 12, 0.38f).With(Ease.OutQuad).Repeat(-1, backAndForth: true)));
        Tween.TurnBy(Object, new(0, 0, -20 * side), 0.3f).Then(() => Tween.TurnBy(Object, new(0, 0, 20 * side), 0.3f));
    }

    void StopHopping()
    {
        Tween.Cancel(Object);
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalScale = Vector3.One;
    }

    void StartToTarget(SceneObject target)
    {
        var from = Coin.Transform.LocalPosition;
        var to = Coin.Transform.Parent!.ToLocal(target.Transform.Position);
        var bend = new Vector3((from.X + to.X) / 2, (from.Y + to.Y) / 2, 0) + Bend;
        LumoAudio.PlaySoundAt(Object, LumoAudioID.Button_Click_06);
        Coin.Add<CoinTrail>();
        Tween.MoveAlong(Coin, Way.Bezier(from, bend, bend, to), FlySeconds).With(Ease.InSine).Then(GoldDestorySelf);
        Tween.MoveAxis(Object, Axis.Y, 0, FlySeconds / 2);
        Tween.Scale(Coin, new(SizeAtTarget, SizeAtTarget, 1), FlySeconds).With(Ease.InQuad);
    }

    void GoldDestorySelf()
    {
        m_GameData.canRotate = true;
        goldFlyToScoreBarFinishSignal.Dispatch(value);
        LumoAudio.PlaySoundAt(Object, LumoAudioID.Button_Click_07);
        Coin.Destroy();
    }

    void Sparkle()
    {
        Ui.Sparkle(Coin, 30, 30, 46);
        Ui.Sparkle(Coin, -32, 12, 30, after: 0.12f);
    }

    [Template("Gold")]
    static void Look(SceneObject root)
    {
        root.Sized(Width, Width);
        Ui.Picture(root, "Gold", Sprites.Icon("coin", shadow: true), Width, Width,
            takesTouches: true).Object.Add<GameGoldMoveView>();
    }
}

/// <summary>Glints that a flying coin leaves behind.</summary>
sealed class CoinTrail : SceneComponent
{
    const float Between = 0.035f;

    float _next;

    protected override void OnFrame()
    {
        if (Clock.Now < _next)
            return;
        _next = Clock.Now + Between;
        var place = Transform.LocalPosition;
        Ui.Sparkle(Transform.Parent!.Object, place.X, place.Y, 34);
    }
}

/// <summary>Below the coins: a finger that starts on one of them collects all that it passes.</summary>
sealed class CoinSwipe : GameView, IDragStart, IDrag, IDragEnd
{
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;

    public void OnDragStart(PointerEvent e) => gameGlobalData.canRotate = false;

    public void OnDrag(PointerEvent e)
    {
        gameGlobalData.canRotate = false;
        Collect(e.Position);
        Collect(e.Position - e.Delta / 2);
    }

    public void OnDragEnd(PointerEvent e) => gameGlobalData.canRotate = true;

    protected override void OnDestroyed()
    {
        gameGlobalData.canRotate = true;
        base.OnDestroyed();
    }

    static void Collect(Vector2 screen)
    {
        foreach (var hit in Interface.Hits(screen))
            hit.Object.Get<GameGoldMoveView>()?.FlyToTarget();
    }
}

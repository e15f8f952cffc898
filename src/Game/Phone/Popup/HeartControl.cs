/*
 * Lets the hearts won in a call fly to the friend and credits him with them. FlyHeart splits the
 * score into shares and Send brings out the hearts one by one; each GameHeartMoveView flies when
 * its wait is over or a pointer comes near, then reports to Land, which gives its share. _given,
 * measured against scoreAry, tells how far this has gone. GiveRest hands over whatever is left in
 * one sum when the popup ends or the listeners are removed.
 */
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Phone.Call;
using SnowTown.Phone.Model;
using SnowTown.Presentation;

namespace SnowTown.Phone.Popup;

/// <summary>Hearts won in a call: they pop up one by one and fly to the friend. Each counts once, whatever happens.</summary>
public sealed class HeartControl : GameView
{
    const float Reach = 25;

    /// <summary>
    /// Hearts that have come out and not yet landed, whether waiting or in flight.
    /// </summary>
    readonly List<GameHeartMoveView> _hearts = [];
    ContactRoleData? m_roleData;
    /// <summary>
    /// Share of each heart by its Number. Empty before the first call of FlyHeart, so AreFlying is
    /// false and GiveRest does nothing.
    /// </summary>
    int[] scoreAry = [];
    int _given;

    public Transform m_HeartRoot = null!;
    public Transform m_TargetTrans { get; set; } = null!;

    /// <summary>One has landed; how many before it.</summary>
    public Action<int> Landed = _ => { };

    /// <summary>The last one has landed.</summary>
    public Action AllLanded = () => { };

    [Inject] public ContactHeartSingal contactHeartSingal { get; set; } = null!;

    /// <summary>
    /// Also true while hearts are still to come out.
    /// </summary>
    public bool AreFlying => _given < scoreAry.Length;

    protected override void RemoveListeners()
    {
        GiveRest();
        base.RemoveListeners();
    }

    /// <summary>
    /// The count must be at least 1, because Send divides by it. A score of 10 over 3 hearts is
    /// shared as 3, 3 and 4.
    /// </summary>
    public void FlyHeart(ContactRoleData roleData, int count, int score)
    {
        m_HeartRoot.Object.ActiveSelf = true;
        (m_roleData, _given, scoreAry) = (roleData, 0, ScoresOf(count, score));
        GameContactData.Instance.WinHearts(score);
        Run(Send(count));
    }

    /// <summary>The last one carries what is left over.</summary>
    public static int[] ScoresOf(int count, int score) =>
        [.. Enumerable.Range(1, count).Select(i => score / count + (i == count ? score % count : 0))];

    IEnumerator Send(int count)
    {
        // Each heart gets its own strip, from right to left: with 4 hearts the strips are 50 wide,
        // the first from 40 to 90, the last from -110 to -60.
        var band = 200 / count;
        // AreFlying ends the loop after GiveRest, so no heart comes out whose share has already
        // been given.
        for (var i = 0; i < count && AreFlying; i++)
        {
            var heart = LumoLoad.Instantiate<GameHeartMoveView>("HeartIcon", m_HeartRoot)!;
            heart.Begin(this, i, new(Chance.Shared.Next(90 - (i + 1) * band, 90 - i * band), 0, 0));
            if (i == count / 2)
                heart.Transform.LocalAngles = new(0, 180, 0);
            _hearts.Add(heart);
            yield return Wait.Seconds(Chance.Shared.Next(0.4f, 0.61f));
            // GiveRest may have destroyed the heart during the wait.
            if (heart.Exists())
                LumoAudio.PlayOnTarget(heart.Object, LumoAudio.GetAudioName(LumoAudioID.Button_Click_05), false);
        }
    }

    /// <summary>A finger takes all hearts that it comes over.</summary>
    protected override void OnFrame()
    {
        foreach (var pointer in Pointers.All)
        {
            var at = Interface.PointOn(m_HeartRoot, pointer.Position);
            foreach (var heart in _hearts)
                if (heart.Exists() && Vector2.Distance(at, heart.Transform.LocalPosition.AsVector2()) < Reach)
                    heart.FlyToTarget();
        }
    }

    public void Land(GameHeartMoveView heart)
    {
        _hearts.Remove(heart);
        LumoAudio.PlaySound("sound_effect/heart_lands".Rising(_given));
        // Goes by the heart's Number, not the landing order, since a touched heart can overtake an
        // earlier one.
        Give(scoreAry[heart.Number]);
        // Landed gets the count before this heart, 0 for the first, while _given is already raised
        // for the test below.
        Landed(_given++);
        if (!AreFlying)
            AllLanded();
    }

    /// <summary>She leaves while some still fly: they are his all the same.</summary>
    public void GiveRest()
    {
        if (!AreFlying)
            return;
        // Hearts come out in order, so landed plus waiting gives the first one not yet sent. With
        // shares 2, 2, 2, 2, 3, one landed and two out, that is 2 + 2 for those out and 2 + 3 for
        // the unsent: 9.
        var rest = _hearts.Sum(heart => scoreAry[heart.Number]) + scoreAry.Skip(_given + _hearts.Count).Sum();
        // Set before Give, so that a listener to the signal who calls GiveRest again finds nothing
        // left.
        _given = scoreAry.Length;
        Give(rest);
        _hearts.ForEach(heart => heart.Object.Destroy());
        _hearts.Clear();
    }

    void Give(int hearts)
    {
        GameContactData.Instance.LandHearts(m_roleData!, hearts);
        contactHeartSingal.Dispatch(m_roleData!);
    }
}

/// <summary>It beats for two seconds, then it flies; at once when somebody touches it.</summary>
public sealed class GameHeartMoveView : SceneComponent
{
    const float Waits = 2.2f, FlySeconds = 0.8f, Curve = 70;

    HeartControl _control = null!;
    bool _isFlying;
    float _flyAt;

    public int Number { get; private set; }

    [Template("HeartIcon")]
    static void Look(SceneObject root)
    {
        root.Sized(38, 38);
        Ui.Icon(root, "Heart", "heart", 38);
        root.Add<GameHeartMoveView>();
    }

    public void Begin(HeartControl control, int number, Vector3 at)
    {
        (_control, Number, _flyAt) = (control, number, Clock.Now + Waits);
        Transform.LocalPosition = at;
        Object.Appear(0);
    }

    protected override void OnFrame()
    {
        if (!_isFlying && Clock.Now >= _flyAt)
            FlyToTarget();
    }

    public void FlyToTarget()
    {
        if (_isFlying)
            return;
        _isFlying = true;
        var from = Transform.LocalPosition;
        // The target is measured once, at take-off, in the coordinates of the heart's parent.
        var to = Transform.Parent!.ToLocal(_control.m_TargetTrans.Position);
        // Even numbers swing out to the right, odd ones to the left.
        var around = from + new Vector3(Number % 2 == 0 ? Curve : -Curve, Curve, 0);   // past his face
        Tween.Cancel(Object);
        Tween.Scale(Object, Vector3.One, 0.2f);
        Tween.MoveAlong(Object, Way.Bezier(from, around, to), FlySeconds).With(Ease.InOutSine).Then(Arrive);
    }

    void Arrive()
    {
        // Land must come first: it takes the heart off the list before the object is gone.
        _control.Land(this);
        Object.Destroy();
    }
}

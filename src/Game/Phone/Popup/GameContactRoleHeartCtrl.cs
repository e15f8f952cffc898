/*
 * Shows a friend's hearts as a bar with a rounded "n/100" label and animates each change. Make
 * builds the view and Init sets the first value without motion; after that UpdateHeartNew beats
 * the icon and counts the bar on, and UpdateHeart does the same after a shower of small hearts.
 * They share mCurHeart, which holds the value last asked for, so it can run ahead of what a tween
 * is still drawing.
 */
using SnowTown.Look;
using SnowTown.Phone.Old;
using SnowTown.Presentation;
using Bar = SnowTown.Look.Parts.Bar;

namespace SnowTown.Phone.Popup;

/// <summary>A friend's hearts as a bar, 0 to 100.</summary>
public sealed class GameContactRoleHeartCtrl : GameView
{
    const int Most = 100;

    public SceneObject m_HeartIconObject = null!;
    public Picture m_HeartProcressImage = null!;
    public Label m_HeartProcressText = null!;
    Bar _bar = null!;
    float mCurHeart;
    GameContactRoleHeartItemCtrl[] mHeartItemCtrls = [];

    public static GameContactRoleHeartCtrl Make(SceneObject parent)
    {
        var bar = Ui.Bar(parent, "Hearts", Palette.Pink, 286, 30, "heart");
        return bar.Object.Add<GameContactRoleHeartCtrl>(hearts =>
        {
            (hearts._bar, hearts.m_HeartProcressImage, hearts.m_HeartProcressText) = (bar, bar.Filling, bar.Label);
            hearts.m_HeartIconObject = bar.Icon!.Object;
        });
    }

    public void Init(float hearts)
    {
        mCurHeart = hearts;
        Show(hearts);
        mHeartItemCtrls = [.. Object.GetAll<GameContactRoleHeartItemCtrl>(Search.Below | Search.Inactive)];
        foreach (var (i, heart) in mHeartItemCtrls.Index())
            heart.Init(hearts, i);
    }

    void Show(float hearts)
    {
        // The bar takes a share, so 45 hearts fill 0.45 of it; rounding the label keeps whole
        // numbers while a tween passes fractions.
        _bar.Show(hearts / Most);
        m_HeartProcressText.Text = $"{MathF.Round(hearts)}/{Most}";
    }

    /// <summary>Quietly: the heart beats, the bar counts on.</summary>
    public void UpdateHeartNew(float hearts)
    {
        Beat();
        ProcressUpNew(hearts);
    }

    /// <summary>With a shower of little hearts before.</summary>
    public IEnumerator UpdateHeart(float hearts)
    {
        yield return ShowEffect();
        UpdateHeartNew(hearts);
    }

    void Beat()
    {
        Tween.Cancel(m_HeartIconObject);
        // A cancelled beat can leave the icon enlarged, and the next one would start from there.
        m_HeartIconObject.Transform.LocalScale = Vector3.One;
        Tween.Scale(m_HeartIconObject, new(1.5f), 0.2f).Repeat(2, backAndForth: true);
        // Beat runs before mCurHeart is raised, so this tests the old value: 90 to 100 gives no
        // sparkle, a further update at 100 does.
        if (mCurHeart >= Most)
            Ui.Sparkle(Object, Chance.Shared.Next(-100f, 120f), 0, 40);
    }

    void ProcressUpNew(float hearts)
    {
        if (hearts == mCurHeart)
            return;
        var old = mCurHeart;
        mCurHeart = hearts;
        Tween.Value(Object, old, hearts, 0.3f, Show);
    }

    /// <summary>In the row of hearts, one after the other, in a second.</summary>
    public IEnumerator ProcressUp(float hearts)
    {
        if (hearts <= mCurHeart)
            yield break;
        // One second is shared among the hearts gained: from 40 to 60 each gets 0.05. The check
        // above keeps the divisor above zero.
        var secondsPerHeart = 1 / (hearts - mCurHeart);
        mCurHeart = hearts;
        foreach (var (i, heart) in mHeartItemCtrls.Index())
        {
            yield return heart.UpdateHeartItem(hearts, i, secondsPerHeart);
            yield return null;
        }
    }

    IEnumerator ShowEffect()
    {
        var hearts = new List<SceneObject>();
        var count = Chance.Shared.Next(5, 10);
        for (var i = 0; i < count; i++)
        {
            var heart = Ui.Icon(Object, "Burst", "heart", 34)
                .At(Chance.Shared.Next(-90f, 110f), Chance.Shared.Next(150f, 260f)).Object;
            heart.Transform.LocalScale = Vector3.Zero;
            Tween.Scale(heart, new(Chance.Shared.Next(1.7f, 2)), 0.5f).With(Ease.OutBack);
            hearts.Add(heart);
            yield return Wait.Seconds(0.1f);
        }
        yield return Wait.Seconds(1);
        foreach (var heart in hearts)
        {
            var seconds = Chance.Shared.Next(0.4f, 0.7f);
            Tween.Move(heart, m_HeartIconObject.Transform.LocalPosition, seconds).With(Ease.InQuad);
            Tween.Scale(heart, Vector3.Zero, seconds).With(Ease.InQuad).Then(heart.Destroy);
        }
        // The flights take 0.4 to 0.7 seconds, so the bar may start counting while the slower
        // hearts are still on their way.
        yield return Wait.Seconds(0.5f);
    }
}

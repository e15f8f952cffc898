using SnowTown.Look;
using SnowTown.Phone.Popup;
using SnowTown.Presentation;

namespace SnowTown.Phone.Old;

/// <summary>
/// One heart of a row that stands for all hearts of a friend: it fills from the left. Only the developers' sheet has such a row.
/// </summary>
public sealed class GameContactRoleHeartItemCtrl : GameView
{
    const float Size = 26;

    public float mItemSpacing = 10;
    Picture m_Item = null!;

    public static void AddRow(GameContactRoleHeartCtrl bar, int count = 10)
    {
        for (var i = 0; i < count; i++)
        {
            var cell = bar.Object.Child($"Heart{i}").Sized(Size, Size).At((i - (count - 1) / 2f) * Size * 1.1f, -34);
            Ui.Picture(cell, "Empty", Sprites.Ghost("heart"), Size, Size);
            var heart = Ui.Icon(cell, "Full", "heart", Size);
            (heart.Fill, heart.FillAmount) = (Fill.Horizontal, 0);
            cell.Add<GameContactRoleHeartItemCtrl>(item => item.m_Item = heart);
        }
    }

    public void Init(float hearts, int index) => m_Item.FillAmount = ShareOf(hearts, index);

    float ShareOf(float hearts, int index) => Math.Clamp(hearts / mItemSpacing - index, 0, 1);

    /// <summary>It beats while it fills.</summary>
    public IEnumerator UpdateHeartItem(float hearts, int index, float secondsPerHeart)
    {
        var (from, to) = (m_Item.FillAmount, ShareOf(hearts, index));
        var seconds = (to - from) * mItemSpacing * secondsPerHeart;
        if (seconds <= 0)
            yield break;
        Tween.Scale(Object, new(1.5f), 0.15f).Repeat(2, backAndForth: true);
        Tween.Value(Object, from, to, seconds, share => m_Item.FillAmount = share);
        yield return Wait.Seconds(seconds);
    }
}

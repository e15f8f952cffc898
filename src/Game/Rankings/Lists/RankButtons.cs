/*
 * Two kinds of buttons for the rankings that swap a picture to show whether they are chosen.
 * RankButtonView changes the picture on its own object, RankCategoryButton that of a separate
 * icon.
 */
using SnowTown.Kit.Buttons;

namespace SnowTown.Rankings.Lists;

/// <summary>A tab that wears another picture while its list is shown.</summary>
public sealed class RankButtonView : LumoUINormalButton
{
    Sprite? originSp;

    public bool Selected { get; private set; }

    /// <summary>While it is chosen.</summary>
    public Sprite? XZImage { get; set; }

    protected override void OnStart()
    {
        base.OnStart();
        originSp ??= Object.Get<Picture>()!.Sprite;
    }

    public void SetSelect()
    {
        if (Selected)
            SetUnSelected();
        else
            SetSelected();
    }

    public void SetSelected() => Wear(true);
    public void SetUnSelected() => Wear(false);

    void Wear(bool selected)
    {
        var picture = Object.Get<Picture>()!;
        // Keeps the unchosen picture before it is replaced. SetSelected may come before OnStart;
        // as both only fill an empty field, OnStart then can't take the chosen picture for the
        // original.
        originSp ??= picture.Sprite;
        (Selected, picture.Sprite) = (selected, selected ? XZImage : originSp);
    }
}

public enum RankButtonCategory
{
    Gymnast = 0,
    Country = 1,
    None = 2,
}

/// <summary>Chooses between two kinds of rankings.</summary>
public sealed class RankCategoryButton : LumoUINormalButton
{
    public Action<RankCategoryButton>? onButtonClick;
    public Sprite? m_NormalSprite, m_FocusSprite;
    public Picture m_Icon = null!;

    public bool isSelect { get; private set; }

    public void SetSelect(bool select) => (isSelect, m_Icon.Sprite) = (select, select ? m_FocusSprite : m_NormalSprite);

    /// <summary>
    /// A click only reports itself; the mark changes when somebody calls SetSelect.
    /// </summary>
    protected override void OnClick()
    {
        base.OnClick();
        onButtonClick?.Invoke(this);
    }
}

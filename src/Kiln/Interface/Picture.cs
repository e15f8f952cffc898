namespace Kiln;

public enum Fill
{
    Whole,
    Horizontal,
    Vertical,
    Radial,
}

/// <summary>Shows a sprite in its rectangle; a sprite with a border stretches in nine parts.</summary>
public class Picture : Widget
{
    float _fillAmount = 1;

    /// <summary>Without one the rectangle is filled with the colour.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>From the left, from below or round the middle from the top.</summary>
    public Fill Fill { get; set; }

    /// <summary>Kept in 0 to 1.</summary>
    public float FillAmount { get => _fillAmount; set => _fillAmount = Math.Clamp(value, 0, 1); }
    public bool Clockwise { get; set; } = true;

    public void UseSpriteSize()
    {
        if (Sprite != null)
            Object.Area.SetSize(Sprite.Size.X, Sprite.Size.Y);
    }
}

/// <summary>Shows a texture as it is now, or a part of it.</summary>
public class LivePicture : Widget
{
    public Texture? Texture { get; set; }
    public Rect Part { get; set; } = new(0, 0, 1, 1);
}

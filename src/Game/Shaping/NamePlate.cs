/*
 * Shows a name on a label and can write it letter by letter. Write shrinks the text to fit, splits
 * it into letters, gives these to Fall as pieces of their own, waits until the last has landed,
 * then destroys them and puts the whole name on the label. Sound runs beside the tweens with the
 * same delays, so LetterEvery and FallSeconds keep picture and sound together.
 */
using System.Globalization;
using SnowTown.Kit.Sounds;
using SnowTown.Look;

namespace SnowTown.Shaping;

/// <summary>Her name on a plate below her.</summary>
public sealed class NamePlate : SceneComponent
{
    const float LetterEvery = 0.05f, FallSeconds = 0.24f, Height = 90;

    /// <summary>A tap on it gives her another name.</summary>
    public Label Label { get; set; } = null!;

    public string Text { set => Label.Text = value; }

    /// <summary>The letters fall onto it like snow.</summary>
    public IEnumerator Write(string name)
    {
        Label.Text = name;
        // WidthOfText measures what the label holds, so the name is set first. A text of 300 in a
        // room of 200 gets two thirds of the size; a short one keeps its own.
        var size = Label.Style.Size * MathF.Min(1,
            (Label.Object.Area.Size.X - Label.Margins.X - Label.Margins.Z) / Label.WidthOfText);
        var (style, whole) = (Label.Style with { Size = size, Wrap = false }, Label.WidthOfText * size / Label.Style.Size);
        // Starts of text elements, not of chars: a letter with a combining accent falls as one
        // piece.
        var starts = StringInfo.ParseCombiningCharacters(name);
        var letters = starts.Select((from, i) =>
            Fall(name, from, i + 1 < starts.Length ? starts[i + 1] : name.Length, i, style, whole)).ToList();
        Label.Text = "";
        // Five letters wait 0.49 s; the last lands at 0.44 s.
        yield return Wait.RealSeconds(LetterEvery * letters.Count + FallSeconds);
        letters.ForEach(letter => letter.Destroy());
        Label.Text = name;
    }

    SceneObject Fall(string name, int from, int to, int at, TextStyle style, float whole)
    {
        // The text up to this letter's end gives its right edge, then the letter alone its width.
        // With whole 100, right 30 and width 10 its middle lies at 30 - 5 - 50 = -25 from the
        // label's middle.
        var letter = Ui.Text(Label.Object, "Letter", name[..to], style);
        var right = letter.WidthOfText;
        letter.Text = name[from..to];
        var place = new Vector2(right - letter.WidthOfText / 2 - whole / 2, 0);
        letter.At(place.X, place.Y + Height);
        letter.Color = letter.Color.WithAlpha(0);
        Tween.Fade(letter.Object, 1, FallSeconds / 2).After(at * LetterEvery).Unscaled();
        Tween.MoveArea(letter.Object, new(place, 0), FallSeconds).After(at * LetterEvery).With(Ease.OutBounce).Unscaled();
        Run(Sound(at));
        return letter.Object;
    }

    static IEnumerator Sound(int at)
    {
        yield return Wait.RealSeconds(at * LetterEvery + FallSeconds / 3);
        // Twelve sounds in turn: the first letter plays 01, the twelfth 12, the thirteenth 01
        // again.
        LumoAudio.PlaySound($"sound_effect/letter_{at % 12 + 1:D2}");
    }
}

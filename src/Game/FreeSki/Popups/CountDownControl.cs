/*
 * Swells and shrinks one label through four words each time the component is enabled, then calls
 * AnimOverAction and switches its own object off. Disabling it midway stops the routine, and the
 * action isn't called.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation.Texts;
using SnowTown.Presentation.Widgets;

namespace SnowTown.FreeSki.Popups;

/// <summary>Three, two, one, go! It counts whenever it is shown, and hides itself.</summary>
public sealed class CountDownControl : SceneComponent
{
    const float animTime = 3;
    const float Large = 1.2f, Small = 0.8f;
    const float Width = 700;

    /// <summary>
    /// Read from the end: the last word is shown first, and index 0 is the one that gets the start
    /// sound.
    /// </summary>
    static readonly string[] Words = ["Go!", "1", "2", "3"];

    Routine? _counting;

    public Label mainImage { get; set; } = null!;
    public Action? AnimOverAction { get; set; }

    public static CountDownControl Build(SceneObject sheet)
    {
        // The sheet is fitted to 840, the label's width at its largest scale.
        var word = Ui.Text(sheet.Fitting(Width * Large), "CountDown", Words[^1], Ui.Title with { Size = 190 })
            .Sized(Width, 300).At(0, 190);
        return word.Object.Add<CountDownControl>(control => control.mainImage = word);
    }

    protected override void OnEnabled() => _counting = Run(countDownAnim());
    protected override void OnDisabled() => _counting?.Stop();

    IEnumerator countDownAnim()
    {
        // Half a word's time: 3 / 4 / 2 = 0.375 seconds to grow and as much to shrink, 0.75 a
        // word.
        var t = animTime / Words.Length / 2;
        for (var i = Words.Length - 1; i >= 0; i--)
        {
            mainImage.Text = GameLocalization.Get(Words[i]);
            Transform.LocalScale = new(Small);
            Tween.Scale(Object, new(Large), t).With(Ease.OutBack);
            yield return Wait.Seconds(t);
            LumoAudio.PlaySound("sound_effect/button_click_20");
            if (i == 0)
                LumoAudio.PlaySound("match_start");
            Tween.Scale(Object, new(Small), t).With(Ease.InOutSine);
            yield return Wait.Seconds(t);
        }
        // Called before the object goes inactive, as that runs OnDisabled, which stops this very
        // routine.
        AnimOverAction?.Invoke();
        Object.ActiveSelf = false;
    }
}

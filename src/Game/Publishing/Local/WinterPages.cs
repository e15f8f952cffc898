/*
 * Puts up one page at a time over the publisher's screen and tells the caller when it is gone.
 * Show keeps the callback, pauses the music and builds the page; the close button and BreakOff
 * merely destroy it. The page's PageEnd then calls Close, which resumes the music and answers the
 * caller, so every way out takes the same path.
 */
using SnowTown.Foundation.Extensions;
using SnowTown.Look;
using SnowTown.Presentation.Texts;
using SnowTown.Publishing.Sdk;

namespace SnowTown.Publishing.Local;

/// <summary>
/// Full-screen pages between scenes. Players' games never show one; a test build shows a winter picture with advice, where
/// a phone would show whatever the publisher has.
/// </summary>
public sealed class WinterPages(LocalPublisher publisher)
{
    const float SecondsBeforeClosing = 1;

    static readonly string[] Tips =
    [
        "Hold still in the curves: the skis do the rest.",
        "Hot chocolate tastes best after the third run.",
        "Rub gently with the sponge!",
    ];

    /// <summary>
    /// Set together by Show and cleared together by Close.
    /// </summary>
    SceneObject? _page;
    Action? _closed;

    public event Action<bool>? Ready;

    public bool IsReady => NVPCore.IncludedServices.interstitials && !_page.Exists();

    /// <summary>
    /// Readiness is read when the posted call runs, not when it is posted.
    /// </summary>
    public void ReportReady() => App.Post(() => Ready?.Invoke(IsReady));

    /// <summary>
    /// On false the callback is not kept and will not be called.
    /// </summary>
    public bool Show(Action closed)
    {
        if (!IsReady)
            return false;
        _closed = closed;
        NVPCore.SoundMgr.PauseGameMusic(true, NVPCore.MusicPauseCaller.INTERSTITIAL);
        _page = Ui.Layer(publisher.Screen, "WinterPage");
        _page.Add<Picture>(ground => ground.Color = Palette.Sky.ToColor());
        Ui.Rays(_page, "Rays", Palette.Ice, 1500);
        var card = _page.Child("Card").Sized(760, 420);
        Ui.Panel(card, Palette.Ice);
        Ui.Ribbon(card, "Title", "Did you know?", Palette.Violet);
        Ui.Icon(card, "Icon", "snowflake", 130).At(0, 70);
        Ui.Text(card, "Tip", Tips.GetRandomItem(), Ui.Heading).Sized(660, 130).At(0, -95);
        card.Localized();
        card.PopIn();
        _page.Add<PageEnd>(end => end.Closed = Close).Run(OfferClosing(_page));
        return true;
    }

    public bool BreakOff()
    {
        if (!_page.Exists())
            return false;
        _page.Destroy();
        return true;
    }

    /// <summary>
    /// The page cannot be clicked away in its first second.
    /// </summary>
    static IEnumerator OfferClosing(SceneObject page)
    {
        yield return Wait.RealSeconds(SecondsBeforeClosing);
        Ui.CloseButton(page).At(Corner.TopRight, 70, 70).Clicked += page.Destroy;
    }

    void Close()
    {
        // The fields are cleared before the callback runs, so it may call Show again without its
        // new page being wiped.
        var closed = _closed;
        (_page, _closed) = (null, null);
        NVPCore.SoundMgr.PauseGameMusic(false, NVPCore.MusicPauseCaller.INTERSTITIAL);
        closed?.Invoke();
    }

    /// <summary>However the page goes, those who wait for its end hear of it.</summary>
    sealed class PageEnd : SceneComponent
    {
        public Action Closed = () => { };

        protected override void OnDestroyed() => Closed();
    }
}

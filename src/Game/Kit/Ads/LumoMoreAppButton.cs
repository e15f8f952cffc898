/*
 * Keeps a button out of sight until AdsControl reports the shelf ready, slides it in once and
 * changes the picture on it. OnStart places it, gathers the icons and starts DisplayImage, which
 * runs independently of the slide. OnFrame does the polling and has nothing left to do after the
 * slide. A click opens the shelf.
 */
using SnowTown.Kit.Buttons;

namespace SnowTown.Kit.Ads;

/// <summary>
/// Waits below the screen until the shelf with other games is ready, then slides in and shows one game after the other.
/// </summary>
public sealed class LumoMoreAppButton : LumoUINormalButton
{
    const float SlideSeconds = 0.5f, FadeSeconds = 0.25f;

    public Picture? mIconRawTexture;

    /// <summary>Left empty, it takes those that lie under the prefix and a number.</summary>
    public List<Sprite> iconTexturesList = [];
    public string iconPathPrefix = "icon_moreapps_";
    public int iconNumLimit = 10;
    public Vector3 showPosVec = new(-61, 50, 0), hidePosVec = new(-61, -110, 0);
    public bool mIsNeedShow = true;

    int curDiplayIconIndex;
    bool hideIfNotReady = true;
    float checkTime;
    Routine? displayImageCoro;

    /// <summary>Once hidden it doesn't come back by itself.</summary>
    public void OnMoreAppsButtonShowOrHide(bool pIsShow)
    {
        // Before the slide, false halts the polling in OnFrame and true lets it go on. After the
        // slide, true only sets the flag and moves nothing.
        mIsNeedShow = pIsShow;
        if (!pIsShow)
            Tween.Move(Object, hidePosVec, SlideSeconds).With(Ease.InBack);
    }

    protected override void OnClick()
    {
        base.OnClick();
        LumoMainController.AdsControl.showMoreApps();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Transform.LocalPosition = hidePosVec;
        mIconRawTexture ??= Object.Get<Picture>();
        // The defaults look up icon_moreapps_0 to icon_moreapps_9. OfType drops nulls, so a
        // missing number only shortens the list.
        if (iconTexturesList.Count == 0)
            iconTexturesList = [.. Enumerable.Range(0, iconNumLimit).Select(i => Resources.Get<Sprite>($"{iconPathPrefix}{i}"))
                .OfType<Sprite>()];
        displayImageCoro = Run(DisplayImage());
    }

    /// <summary>Whoever was hidden for a while goes on.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Before OnStart has run the routine is null and doesn't match, so DisplayImage isn't
        // started twice.
        if (displayImageCoro is { Running: false })
            displayImageCoro = Run(DisplayImage());
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!mIsNeedShow || !hideIfNotReady || checkTime >= Clock.Now)
            return;
        // Limits the question to once a second: asked at 12.4, it is asked again only after 13.4.
        checkTime = Clock.Now + 1;
        if (!LumoMainController.AdsControl.IsMoreAppsReady())
            return;
        hideIfNotReady = false;
        Tween.Move(Object, showPosVec, SlideSeconds).With(Ease.OutElastic);
    }

    IEnumerator DisplayImage()
    {
        if (mIconRawTexture == null)
        {
            Log.Error("LumoAppShelfFadeDisplay -> DisplayImage : mIconRawTexture is NULL");
            yield break;
        }
        if (iconTexturesList.Count == 0)
        {
            Log.Warning("LumoAppShelfFadeDisplay -> DisplayImage : icon Textures num is 0");
            yield break;
        }
        mIconRawTexture.Sprite = iconTexturesList[Chance.Shared.Next(0, iconTexturesList.Count)];
        while (true)
        {
            yield return Wait.Seconds(Chance.Shared.Next(1f, 3f));
            Tween.Fade(mIconRawTexture.Object, 0, FadeSeconds);
            yield return Wait.Seconds(FadeSeconds);
            // Swapped after the fade-out, while the picture can't be seen. The index is a field,
            // so a restarted routine goes on where the last one stopped; the random opening
            // picture doesn't move it.
            mIconRawTexture.Sprite = iconTexturesList[curDiplayIconIndex];
            curDiplayIconIndex = (curDiplayIconIndex + 1) % iconTexturesList.Count;
            Tween.Fade(mIconRawTexture.Object, 1, FadeSeconds);
            // With the next round's wait and fade-out, two swaps lie about 2.5 to 6.5 seconds
            // apart.
            yield return Wait.Seconds(FadeSeconds + Chance.Shared.Next(1f, 3f));
        }
    }
}

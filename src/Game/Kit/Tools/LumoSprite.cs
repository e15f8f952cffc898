/*
 * Puts sprites on pictures, either one by its path or many in turn as a flip book. Enabling the
 * flip book collects its numbered sprites into a list and shows number 1 if there is one. Each
 * frame then adds up the elapsed time and steps through the list, starting over after its end.
 */
using SnowTown.Kit.Assets;

namespace SnowTown.Kit.Tools;

public static class LumoSprite
{
    /// <summary>Shows a picture by its path. Without one the image stays as it is, and the log names it.</summary>
    public static void SetSprite(Picture image, string name, bool pNativeSize = false)
    {
        if (ResourceManager.Load<Sprite>(name) is not { } sprite)
        {
            Log.Error(name + " : not sprite");
            return;
        }
        image.Sprite = sprite;
        if (pNativeSize)
            image.UseSpriteSize();
    }

    public static void SetSpriteWithRealPath(Picture image, string path, bool pNativeSize = false) =>
        SetSprite(image, path, pNativeSize);
}

/// <summary>A flip book: the pictures prefix1, prefix2, ... in turn.</summary>
public sealed class GameSpriteChangeView : SceneComponent
{
    public string mPrefix = "";
    public int initIndex, maxIndex, framesPerSecond;

    /// <summary>Each picture in its own size.</summary>
    public bool mSnap = true;

    List<Sprite> mList = [];
    float mDelta;
    int mIndex;

    protected override void OnEnabled() => ResetList();

    void ResetList()
    {
        mIndex = 0;
        // Both ends count: initIndex 1 and maxIndex 4 ask for 1, 2, 3 and 4. Numbers without a
        // sprite drop out, so the list can be shorter.
        mList = [.. Enumerable.Range(initIndex, Math.Max(maxIndex - initIndex + 1, 0))
            .Select(i => Resources.Get<Sprite>($"{mPrefix}{i}")).OfType<Sprite>()];
        if (mPrefix != "" && Resources.Get<Sprite>(mPrefix + "1") is { } first && Object.Get<Picture>() is { } image)
            image.Sprite = first;
    }

    protected override void OnFrame()
    {
        if (mList.Count < 2 || framesPerSecond <= 0)
            return;
        mDelta += Clock.Delta;
        if (mDelta <= 1f / framesPerSecond || Object.Get<Picture>() is not { } image)
            return;
        // Only one picture's time is taken off and the rest carries over: at 10 pictures a second,
        // 0.13 leaves 0.03.
        mDelta -= 1f / framesPerSecond;
        mIndex = (mIndex + 1) % mList.Count;
        image.Sprite = mList[mIndex];
        if (mSnap)
            image.UseSpriteSize();
    }
}

namespace SnowTown.Presentation.Texts;

/// <summary>Shows the text or the picture on its object in the player's language, also when she changes it.</summary>
public class LumoLocalizeView : GameView
{
    bool mStarted;

    /// <summary>Empty: what the label says at the start.</summary>
    public string key = "";
    public bool resetImageSize = true;

    [Inject] public LumoLanguageUpdateSingal updateSignal { get; set; } = null!;

    public string value { set => LocalizedThing.Show(Object, value, resetImageSize); }

    public virtual void OnLocalize() => value = LocalizedThing.TextOf(Object, ref key);

    protected override void OnStart()
    {
        base.OnStart();
        mStarted = true;
        OnLocalize();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (mStarted)
            OnLocalize();
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(updateSignal, OnLocalize);
    }
}

/// <summary>The same for places without a context; a new language shows when the object is shown the next time.</summary>
public class GameUILocalizeView : SceneComponent
{
    bool mStarted;

    public string key = "";
    public bool resetImageSize = true;

    public string value { set => LocalizedThing.Show(Object, value, resetImageSize); }

    public virtual void OnLocalize() => value = LocalizedThing.TextOf(Object, ref key);

    protected override void OnStart()
    {
        mStarted = true;
        OnLocalize();
    }

    protected override void OnEnabled()
    {
        if (mStarted)
            OnLocalize();
    }
}

/// <summary>A logo with one picture for Chinese readers and one for all others; it follows the computer's language.</summary>
public sealed class GameLogoUILocalize : SceneComponent
{
    public Picture? m_Image;
    public Sprite? m_English;
    public Sprite? m_Chinese;

    protected override void OnStart()
    {
        var isChinese = LumoLanguageSetting.GetDeviceLanguage() is LumoLanguage.ChineseSimplified
            or LumoLanguage.ChineseTraditional;
        if (m_Image != null)
            m_Image.Sprite = isChinese ? m_Chinese : m_English;
    }
}

static class LocalizedThing
{
    /// <summary>Without a key its label brings one.</summary>
    public static string TextOf(SceneObject thing, ref string key)
    {
        if (key == "")
            key = thing.Get<Label>()?.Text ?? "";
        return key == "" ? "" : LumoLocalization.Get(key);
    }

    public static void Show(SceneObject thing, string value, bool resetImageSize)
    {
        if (value == "")
            return;
        if (thing.Get<Label>() is { } label)
            label.Text = value;
        if (thing.Get<Picture>() is not { } picture || Resources.Get<Sprite>(value) is not { } sprite)
            return;
        picture.Sprite = sprite;
        if (resetImageSize)
            thing.Area.SetSize(sprite.Size.X, sprite.Size.Y);
    }
}

public static class Localizing
{
    /// <summary>
    /// For the end of a build method: every text below this object, as written there in English, will be shown in the
    /// player's language. Texts without letters stay as they are.
    /// </summary>
    public static T Localized<T>(this T part) where T : SceneComponent
    {
        part.Object.Localized();
        return part;
    }

    public static SceneObject Localized(this SceneObject root)
    {
        foreach (var label in root.GetAll<Label>(Search.Below | Search.Inactive))
            if (label.Text.Any(char.IsLetter) && label.Object.Get<LumoLocalizeView>() == null)
                label.Object.Add<LumoLocalizeView>(view => view.key = label.Text);
        return root;
    }
}

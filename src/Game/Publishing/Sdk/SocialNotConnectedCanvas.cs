/*
 * A small dialog with a message and a close button, kept under two template names. Build puts the
 * tree together, Show creates one from its template, and OnStart fits the panel to the screen. The
 * close button and the back key both end in OnClickClose, which destroys the object.
 */
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Presentation.BackButton;
using SnowTown.Presentation.Texts;

namespace SnowTown.Publishing.Sdk;

/// <summary>Tells the player that what she wants needs the internet.</summary>
public sealed class SocialNotConnectedCanvas : GameView, IBackButtonListener
{
    public const string Social = "SocialNotConnectedCanvas", RateUs = "NVPRateUsNotConnectedCanvas";
    const int AbovePopups = 1800;

    SceneObject mainPanelRectTransform = null!;
    Button _close = null!;

    [Inject] public IBackButtonService backButtonService { get; set; } = null!;

    [Template(Social), Template(RateUs)]
    static void Build(SceneObject root)
    {
        root.Add<Canvas>(canvas => canvas.Order = AbovePopups);
        Ui.Dim(root);
        var panel = root.Child("MainPanel");
        Ui.Panel(panel, Palette.Sky);
        Ui.Icon(panel, "Icon", "snowflake", 150).At(0, 60);
        Ui.Text(panel, "Message", "No internet Connection", Ui.Heading).Filling(50, 250, 50, 60);
        var close = Ui.CloseButton(panel);
        root.Localized();
        // Hands the parts to the component; OnStart and AddListeners use both fields without a
        // null check.
        root.Add<SocialNotConnectedCanvas>(canvas => (canvas.mainPanelRectTransform, canvas._close) = (panel, close));
    }

    /// <summary>
    /// The template must be known under this name, as Social and RateUs are; the ! only silences
    /// the compiler.
    /// </summary>
    public static void Show(string template) => Resources.Get<ObjectTemplate>(template)!.Create();

    public void OnClickClose() => Object.Destroy();

    public void SubscribeToBackButtonEvent() => backButtonService.AddListener(this);
    public void UnSubscribeFromBackButtonEvent() => backButtonService.RemoveListener(this);

    public bool HandleBackButtonPress()
    {
        OnClickClose();
        return true;
    }

    protected override void OnStart()
    {
        base.OnStart();
        var area = mainPanelRectTransform.Area;
        // Upright, the panel spans 0.1 to 0.9 of the width and 0.3 to 0.7 of the height;
        // otherwise, also on a square screen, 0.2 to 0.8 of both. Taking the minimum from one
        // keeps it centred.
        area.AnchorMin = Screen.Width < Screen.Height ? new(0.1f, 0.3f) : new(0.2f);
        area.AnchorMax = Vector2.One - area.AnchorMin;
        (area.OffsetMin, area.OffsetMax) = (Vector2.Zero, Vector2.Zero);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(_close, OnClickClose);
        SubscribeToBackButtonEvent();
    }

    protected override void RemoveListeners()
    {
        // Undoes AddListeners in reverse order, so the back key service doesn't keep a view that
        // has stopped listening.
        UnSubscribeFromBackButtonEvent();
        base.RemoveListeners();
    }
}

/*
 * Asks the player for a rating and passes the answer to IRateUsService. Look builds the panel and
 * gives its buttons keys, by which OnButtonClickWithButtonName tells the clicks apart. The tick
 * box only flips mAskStatus; the service hears of it when the popup closes through CloseBtnClick.
 */
using SkiaSharp;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Publishing.Services;

namespace SnowTown.Shell.Rating;

/// <summary>Do you like the game? Now, later, or don't ask again.</summary>
public sealed class GameRateUsPopup : LumoGenericPopupBase
{
    SceneObject m_AskTrue = null!;
    bool mAskStatus;

    [Inject] public IRateUsService rateUsService { get; set; } = null!;

    [Template("Panel_RateUSPop")]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("Do you like Snow Town?", Palette.Pink, 680, 440);
        Ui.Stars(panel, "Stars", 5, 76).At(0, 84).Won = 5;
        Button(panel, "Later", Palette.Sky, "Ask me later").At(-150, -40);
        Button(panel, "RateNow", Palette.Leaf, "Rate now").At(150, -40);
        var ask = panel.Child("AskMe").Sized(420, 60).At(0, -140);
        ask.Add<Picture>(picture => picture.Color = Color.Clear);
        Ui.Picture(ask, "Box", Sprites.Paper, 46, 46).At(Corner.Left, 30, 0);
        var tick = Ui.Tick(ask).At(Corner.Left, 30, 0);
        Ui.Text(ask, "Text", "Don't ask again", Ui.Small with { Align = Align.Left }).Filling(66, 4, 4, 4);
        ask.Add<LumoUINormalButton>(button => button.ButtonKey = "AskMe");
        panel.PopupCloseButton();
        root.AddPopup<GameRateUsPopup>(panel, "Panel_RateUSPop", popup => popup.m_AskTrue = tick.Object);
    }

    /// <summary>
    /// The key becomes both the object's name and the ButtonKey. It has to match a case in the
    /// switch below, or the click does nothing there.
    /// </summary>
    static LumoUINormalButton Button(SceneObject panel, string key, SKColor color, string text) =>
        Ui.Button<LumoUINormalButton>(panel, key, text, color, set: button => button.ButtonKey = key);

    protected override void OnStart()
    {
        // The tick is built visible, so it is brought in line with mAskStatus, which starts as
        // false.
        m_AskTrue.ActiveSelf = mAskStatus;
        base.OnStart();
    }

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        base.OnButtonClickWithButtonName(buttonName);
        switch (buttonName)
        {
            case "Later":
                CloseBtnClick();
                break;
            case "RateNow":
                // Whoever rates isn't asked again, whatever the tick box says.
                rateUsService.DialogResultEvent(RateUsDialogResult.Rate, neverShow: true, userAction: false);
                break;
            case "AskMe":
                mAskStatus = !mAskStatus;
                m_AskTrue.ActiveSelf = mAskStatus;
                break;
        }
    }

    protected override void CloseBtnClick()
    {
        // The service gets the answer, tick included, before the base class closes the popup.
        rateUsService.DialogResultEvent(RateUsDialogResult.Close, mAskStatus, userAction: false);
        base.CloseBtnClick();
    }
}

/*
 * Builds and runs the popup in which the player writes the girl's name. Look lays out the panel
 * and hands its parts to the popup, and OnStart fills them from the player's record. From then on
 * OnFrame cleans the text in the field and decides which of the two buttons shows. A click on the
 * tick goes through OnButtonClickWithButtonId to Save, which stores the name, dispatches the
 * signal and closes.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Records;

namespace SnowTown.Characters.Faces;

public sealed class ShapingNameChangeSignal : Signal<string>;   // she has a new name

/// <summary>What's her name? It is written in capitals.</summary>
public sealed class ShapingNamePopup : LumoGenericPopupBase
{
    public const string Template = "popups/ShapingNamePopup";

    const float AboveKeyboard = 70;

    [Inject] public ShapingNameChangeSignal nameChangeSignal { get; set; } = null!;
    [Inject] public GameGlobalData globalData { get; set; } = null!;

    /// <summary>Who gets the name; whoever opens it may set a picture of today.</summary>
    public LivePicture Portrait { get; set; } = null!;

    public InputField m_InputField { get; set; } = null!;
    public SceneObject conformButton { get; set; } = null!;

    /// <summary>In its place while there is no name.</summary>
    public SceneObject conformButton_gray { get; set; } = null!;

    Label m_Text => m_InputField.Label!;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("What's her name?", Palette.Sky, 640, 330);
        var input = Ui.Input(panel, "Name", 460).Sized(460, 92).At(48, 34);
        input.Label!.Style = Ui.Heading with { Size = 50, Wrap = false };
        // 24 leaves room for signs that Clean drops before it cuts the name to 12.
        input.Longest = 2 * GirlsName.Longest;   // what isn't a letter goes at once
        var save = Ui.Button<LumoUINormalButton>(panel, "Save", "", Palette.Leaf, "tick", button =>
            button.ButtonID = LumoUIButtonID.Popup_Save).At(48, -92);
        // It lies exactly where the tick does, so OnFrame must keep just one of them active.
        var grey = Ui.Button(panel, "NoName", "", Palette.Mist, "tick").At(48, -92);
        var portrait = Ui.Portrait(panel, "Portrait", null, Palette.Sky, 84).At(Corner.Left, 12, 20);
        panel.PopupCloseButton();
        root.AddPopup<ShapingNamePopup>(panel, "ShapingNamePopup", popup =>
            (popup.m_InputField, popup.conformButton, popup.conformButton_gray, popup.Portrait) =
                (input, save.Object, grey.Object, portrait));
    }

    protected override void OnStart()
    {
        base.OnStart();
        // A picture set before the start wins; without a saved one it stays null.
        Portrait.Texture ??= CaptureAvatarManager.ReadAvatar("characterAvatarImage");
        m_InputField.Text = globalData.curRoleInfos.name;
        m_InputField.Focused = true;
        conformButton_gray.Get<Button>()!.Clicked += AskForName;
    }

    /// <summary>Nothing to save yet: here she writes.</summary>
    void AskForName()
    {
        m_InputField.Focused = true;
        m_InputField.Object.Bump();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // "is var" matches whatever comes, so name is set for the lines below even when nothing
        // differs. From "anna  b" comes "ANNA B": the second blank is dropped.
        if (GirlsName.Clean(m_InputField.Text) is var name && name != m_InputField.Text)
            m_InputField.Text = name;
        if (Pointers.All.Count == 0)   // never from below a finger
            m_ScaleParent.Transform.LocalPosition = new(0, m_InputField.Focused ? AboveKeyboard : 0, 0);
        conformButton.ActiveSelf = name.Trim() != "";
        conformButton_gray.ActiveSelf = !conformButton.ActiveSelf;
    }

    protected override void OnButtonClickWithButtonId(LumoUIButtonID buttonID)
    {
        // Clean lets a blank stand at the end, so Trim turns "ANNA " into "ANNA" before it is
        // saved.
        if (buttonID == LumoUIButtonID.Popup_Save)
            Save(m_Text.Text.Trim());
        else
            base.OnButtonClickWithButtonId(buttonID);
    }

    void Save(string name)
    {
        if (name == "")
            return;
        // The record changes first, so that the save includes the new name and listeners to the
        // signal find it there.
        globalData.curRoleInfos.name = name;
        globalData.SaveRoleInfos();
        nameChangeSignal.Dispatch(name);
        CloseBtnClick();
    }
}

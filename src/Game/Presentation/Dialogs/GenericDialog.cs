/*
 * Builds the message popup's object tree in code, under the same template path that the dialog
 * service asks for. Build lays out title room, message, picture and buttons in a column, then
 * hands these parts and two button templates to CanvasGeneralDialog, which shares the root object
 * with the modal view.
 */
using SnowTown.Look;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Sounds;

namespace SnowTown.Presentation.Dialogs;

/// <summary>The look of the message popup. It is as large as its message, picture and buttons need.</summary>
static class GenericDialog
{
    const float TextWidth = 560;

    static readonly TextStyle Message = Ui.Body with { Size = 34 };

    [Template("GamePopups/GenericDialog")]
    static void Build(SceneObject root)
    {
        Ui.Panel(root, Palette.Sky);
        root.Add<LineLayout>(column => (column.Vertical, column.Spacing, column.Margins) = (true, 24, new(44, 28, 44, 46)));
        root.Add<FitContent>();

        // The title ribbon is left out of the layout below, so this empty child is what can keep
        // space for it at the top of the column.
        var titleRoom = root.Child("TitleRoom").Area;
        var message = root.Child("Message").Sized(TextWidth, 60);
        Ui.Write(message, "", Message);
        message.Add<FitContent>(fit => fit.Horizontal = false);
        var image = root.Child("Image").Sized(200, 200);
        var buttons = root.Child("Buttons").Sized(TextWidth, 88);
        buttons.Add<LineLayout>(row => row.Spacing = 20);
        // Here the width follows the contents and the height stays 88. Two buttons take 260 + 20 +
        // 260 = 540, less than the text width of 560; three take 820.
        buttons.Add<FitContent>(fit => fit.Vertical = false);

        var title = Ui.Ribbon(root, "Title", "", Palette.Rose);
        var close = Ui.CloseButton(root);
        close.Object.Add<ButtonClickSound>();
        // Otherwise the column would place the ribbon and the close button as further rows below
        // the buttons.
        title.Object.Add<LayoutItem>(item => item.Ignored = true);
        close.Object.Add<LayoutItem>(item => item.Ignored = true);

        root.Add<AnimatorModalView>();
        root.Add<CanvasGeneralDialog>(dialog =>
        {
            dialog.closeBtn = close;
            dialog.titleContainer = title.Object;
            dialog.titleRoom = titleRoom;
            dialog.messageContainer = message;
            dialog.imageContainer = image;
            dialog.buttonsContainer = dialog.buttonsLayeout = buttons;
            // The two templates differ only in colour.
            dialog.buttonPrefab = new ObjectTemplate(button => Button(button, Palette.Leaf));
            dialog.otherButtonPrefab = new ObjectTemplate(button => Button(button, Palette.Lilac));
        });
    }

    static void Button(SceneObject button, SkiaSharp.SKColor color)
    {
        button.Sized(260, 88);
        Ui.Write(Ui.Pressable(button, color), "", Ui.OnColor(color, 38), margins: new(24, 4, 24, 6));
        button.Add<Button>();
        button.Add<ButtonClickSound>();
    }
}

/*
 * Builds two popups made of text cards, one about privacy and one about terms. The template
 * methods only supply the paragraphs: Build makes the panel, its list and the close button, and
 * Add makes a card for each paragraph. Where a paragraph names a folder, its card also gets a
 * FolderText, which puts the path into the text on localizing.
 */
using System.IO;
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Presentation.Texts;

namespace SnowTown.Kit.Device;

/// <summary>
/// What parents ask: what is kept and where, and what one may do with the game. A child finds the pictures beside it.
/// </summary>
public sealed class TextPage : LumoGenericPopupBase
{
    /// <summary>
    /// Each key names a template, goes to AddPopup, and is what LumoPluginManager opens the page
    /// by, so these uses have to agree.
    /// </summary>
    public const string Privacy = "Popup/PrivacyPopup", Terms = "Popup/TermsPopup";

    /// <summary>
    /// The list comes to 932 by 600. Five cards take 530 of that height before any spacing; a sixth
    /// would need 636.
    /// </summary>
    const float Width = 970, Height = 676, CardWidth = 908, CardHeight = 106;

    /// <param name="Icon">Beside the text.</param>
    /// <param name="Title">Above it.</param>
    /// <param name="Text">With a gap for the folder.</param>
    /// <param name="Folder">A folder that the text names.</param>
    readonly record struct Paragraph(string Icon, string Title, string Text, string Folder = "");

    /// <summary>
    /// The paths stay apart from the texts, because a text with its {0} still in place is the key
    /// for localizing.
    /// </summary>
    [Template(Privacy)]
    static void BuildPrivacy(SceneObject root) => Build(root, Privacy, "Privacy",
        new("home", "Everything stays with you", "Snow Town sends nothing over the internet."),
        new("star", "What the game remembers",
            "Stars, girls, clothes and settings, the name, age and country you gave, and a list of what was played, which helps to find faults."),
        new("map pin", "Where it lies", "On this computer, in this folder: {0}", Files.Saved),
        new("camera", "Your photos", "Photos that you save lie in this folder: {0}", Path.Combine(Files.Pictures, App.Name)),
        new("restart", "How to delete it",
            "Ask a grown-up to close the game and delete these folders. Then everything begins anew."));

    [Template(Terms)]
    static void BuildTerms(SceneObject root) => Build(root, Terms, "Terms",
        new("gift", "It costs nothing", "Playing is free, and nothing in the game is sold for real money."),
        new("girls", "Give it to friends", "You may play it on every computer and pass it on, just as it is."),
        new("camera", "Your pictures are yours", "You may keep them and show them to everybody."),
        new("heart", "Made with care", "Even so something may go wrong: we can't promise that the game has no faults."),
        new("snowflake", "Parts made by others",
            "The game stands on free libraries. Their terms lie in its folder, under \"licenses\"."));

    static void Build(SceneObject root, string key, string title, params ReadOnlySpan<Paragraph> paragraphs)
    {
        var panel = root.PopupPanel(title, Palette.Sky, Width, Height);
        var list = Ui.List(panel, "Text", new(CardWidth + 24, Height - 76), new(CardWidth, CardHeight)).At(0, -16);
        foreach (var paragraph in paragraphs)
            Add(Ui.Items(list), paragraph);
        panel.PopupCloseButton();
        root.AddPopup<TextPage>(panel, key);
    }

    static void Add(SceneObject list, Paragraph paragraph)
    {
        var card = list.Child(paragraph.Title).Sized(CardWidth, CardHeight);
        Ui.Card(card).TakesTouches = false;
        Ui.Icon(card, "Icon", paragraph.Icon, 72).At(Corner.Left, 62, 0);
        Ui.Text(card, "Title", paragraph.Title, Ui.Heading with { Size = 30, Align = Align.Left }).Filling(120, 8, 18, 64);
        var text = Ui.Text(card, "Text", paragraph.Text, Ui.Small with { Align = Align.Left }).Filling(120, 42, 18, 8);
        // The text itself becomes the key. A paragraph with {0} must therefore bring a folder:
        // without one no FolderText is added, and nothing here fills the gap.
        if (paragraph.Folder != "")
            text.Object.Add<FolderText>(view => (view.key, view.Folder) = (paragraph.Text, paragraph.Folder));
    }

    sealed class FolderText : LumoLocalizeView
    {
        public string Folder { get; set; } = "";

        /// <summary>
        /// Puts the path in anew at each call, so a text in another language gets its folder too.
        /// </summary>
        public override void OnLocalize() => value = GameLocalization.Format(key, Folder);
    }
}

/*
 * Makes the salon's buttons for categories, styles and dyes. Each Create method instantiates the
 * template that the Look method of its class registers, then fills in number or category, icon and
 * name. Clicks go out through callbacks, which begin as empty actions, so a click before anyone
 * listens does no harm. Marking the chosen button is left to the listener.
 */
using SnowTown.Characters.Looks;
using SnowTown.Kit;
using SnowTown.Styling;

namespace SnowTown.HairSalon.Colours;

/// <summary>Styles, dye from the shower, dye by hand.</summary>
public sealed class HairSalonCategoryButton : StylingCategoryButton
{
    const string Template = "HairSalon_Category";

    public HairsalonCategory category { get; private set; }
    public Action<HairSalonCategoryButton> onCategoryClick { get; set; } = _ => { };

    /// <summary>
    /// Both states use the same icon, so the icon alone doesn't tell which category is selected.
    /// Any category not named here gets the brush.
    /// </summary>
    protected override (string Normal, string Selected) Icons => category switch
    {
        HairsalonCategory.HairDress => ("icon/hair_008_001", "icon/hair_008_001"),
        HairsalonCategory.HairColorAuto => ("icons/shower", "icons/shower"),
        _ => ("icons/hair brush", "icons/hair brush"),
    };

    [Template(Template)]
    static void Look(SceneObject root) => Look<HairSalonCategoryButton>(root);

    public static HairSalonCategoryButton Create(HairsalonCategory category, Transform parent)
    {
        var button = LumoLoad.Instantiate<HairSalonCategoryButton>(Template, parent)!;
        (button.category, button.Object.Name) = (category, $"{category}");
        return button;
    }

    protected override void OnClick()
    {
        base.OnClick();
        onCategoryClick(this);
    }
}

/// <summary>Something to choose from a list; of each list one thing is chosen.</summary>
public abstract class HairSalonChoiceButton : StylingItemButton
{
    /// <summary>Number of the style or the dye.</summary>
    public int texture_index { get; protected set; }

    public Action<HairSalonChoiceButton> Chosen { get; set; } = _ => { };

    public void SetSelected(bool selected) => IsMarked = selected;

    /// <summary>
    /// T has to be the class whose Look method is registered under this template, since the button
    /// is fetched from the new object as a T.
    /// </summary>
    protected static T Create<T>(string template, string name, int index, Sprite? icon, Transform parent)
        where T : HairSalonChoiceButton
    {
        var button = LumoLoad.Instantiate<T>(template, parent)!;
        (button.texture_index, button.m_Icon.Sprite, button.Object.Name) = (index, icon, name);
        return button;
    }

    protected override void OnClick()
    {
        base.OnClick();
        // A marked button stays silent when clicked again. The click sets no mark, so until the
        // listener calls SetSelected(true) another click reports the choice once more.
        if (!IsMarked)
            Chosen(this);
    }
}

public sealed class HairSalonItemButton : HairSalonChoiceButton
{
    const string Template = "hair_button_dress";

    [Template(Template)]
    static void Look(SceneObject root) => Look<HairSalonItemButton>(root);

    /// <summary>
    /// Three digits are needed in the icon's path: style 8 looks for icon/hair_008_001.
    /// </summary>
    public static HairSalonItemButton Create(int style, Transform parent) =>
        Create<HairSalonItemButton>(Template, $"Hair salon_style_{style:D3}", style,
            Resources.Get<Sprite>($"icon/hair_{style:D3}_001"), parent);
}

/// <summary>A dye, for the shower or for the hand.</summary>
public sealed class HairSalonColorButton : HairSalonChoiceButton
{
    const string Template = "hair_button_color";

    /// <summary>
    /// Looked up by number at each read; the button keeps no dye of its own. The number must be one
    /// that HairColorData knows.
    /// </summary>
    public HairPaintingData PaintData => HairColorData.Instance.GetPaintData(texture_index)!;

    [Template(Template)]
    static void Look(SceneObject root) => Look<HairSalonColorButton>(root);

    /// <param name="name">Tells the two lists apart.</param>
    public static HairSalonColorButton Create(string name, int dye, Color natural, Transform parent) =>
        Create<HairSalonColorButton>(Template, name, dye, SalonPictures.Dye(HairColorData.Instance.GetPaintData(dye)!, natural),
            parent);
}

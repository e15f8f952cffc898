/*
 * Goes through the names of the icon set and gives each one a cell in a scrolling list, with the
 * icon above its name, so a new name in the set appears without a change here.
 */
using SnowTown.Look;
using SnowTown.Look.Icons;

namespace SnowTown.Workbench;

/// <summary>All icons with their names. For developers; the game never leads here.</summary>
static class IconSheet
{
    [Scene("IconSheet")]
    static void Build()
    {
        var sheet = Ui.Sheet();
        sheet.Child("Ground").Filling().Add<Picture>(ground => ground.Color = Palette.Sky.Tint(0.4f).ToColor());
        var list = Ui.List(sheet, "Icons", new(1320, 768), new(92, 106), spacing: 6);
        foreach (var name in IconSet.Names)
        {
            var cell = Ui.Items(list).Child(name);
            Ui.Icon(cell, "Icon", name, 70).At(0, 10);
            Ui.Text(cell, "Name", name, Ui.Small).Sized(92, 22).At(0, -42);
        }
    }
}

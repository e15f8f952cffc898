/*
 * Photographs each Model entry of a pack in a studio of its own and saves the pictures as one
 * contact sheet, ordered by path.
 */
using SnowTown.Art.Making;

namespace SnowTown.Art.Places.Sheets;

/// <summary>Every model of a pack side by side, each as large as it fits.</summary>
static class ModelSheet
{
    const int Size = 240, Columns = 6;

    public static void Draw(Pack pack, string file)
    {
        var models = pack.Entries.Where(e => e.Type == typeof(Model)).Select(e => e.Path).Order(StringComparer.Ordinal).ToArray();
        // With none or one model there is nothing to set side by side, and no file is written.
        if (models.Length < 2)
            return;
        ContactSheet.Save(file, Columns,
            Darkroom.Use(() => Array.ConvertAll(models, path => (path, Photograph((Model)pack.Read(path, typeof(Model))!)))));
    }

    static Texture Photograph(Model model)
    {
        using var studio = new Studio();
        studio.Add(model);
        studio.Camera.Far = 10000;
        studio.LookFrom(new(0.5f, 0.45f, 1));
        return studio.Photograph(Size, Size);
    }
}

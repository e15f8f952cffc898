/*
 * Writes PNG files for one family into a folder. Draw photographs each view whose name starts with
 * the family, then opens the family's pack beside the program for a sheet of its models and for
 * its loose pictures. Photograph loads a view as a scene, runs it and saves what the renderer
 * shows.
 */
using System.IO;
using SnowTown.Art.Making;

namespace SnowTown.Art.Places.Sheets;

/// <summary>Photographs finished places with the game's own renderer.</summary>
static class PlaceSheet
{
    /// <summary>Pictures until the shadows of still things lie ready.</summary>
    const int Settled = 3;

    public static void Draw(string folder, string family)
    {
        Directory.CreateDirectory(folder);
        foreach (var view in PlaceView.All.Where(v => v.Name.StartsWith(family, StringComparison.Ordinal)))
            Photograph(view, Path.Combine(folder, view.Name + ".png"));
        var pack = Pack.Open(Path.Combine(AppContext.BaseDirectory, "content", family + ".pack"));
        ModelSheet.Draw(pack, Path.Combine(folder, family + "-models.png"));
        foreach (var (path, _) in pack.Entries.Where(e => e.Path.StartsWith("Pictures/", StringComparison.Ordinal)))
            File.WriteAllBytes(Path.Combine(folder, Path.GetFileName(path) + ".png"), ((Texture)pack.Read(path, typeof(Texture))!)
                .ToPng());
    }

    static void Photograph(PlaceView view, string file) => Darkroom.Use(view.Width, () =>
    {
        Scenes.Add("Place", view.Build);
        Scenes.Load("Place");
        // Lets time pass for the guest without asking for a picture: Second = 2 gives 121 steps,
        // and a view without a guest gets one.
        for (var i = 0; i < 1 + 60 * (view.Guest?.Second ?? 0); i++)
            Engine.Step();
        for (var i = 0; i < Settled; i++)
            Engine.Step(draw: true);
        File.WriteAllBytes(file, Graphics.Picture().ToPng());
        Console.WriteLine($"{view.Name}: {Graphics.Triangles} triangles, {Graphics.Calls} calls");
        return true;
    });
}

using System.IO;

namespace SnowTown.Kit.Album;

/// <summary>The folder of the game's name in the user's pictures.</summary>
public static class PhotoAlbum
{
    const string Unfinished = ".new";

    static string Folder => Path.Combine(Files.Pictures, App.Name);

    /// <summary>
    /// Nothing that lies there is ever replaced: a second picture of the same title gets a number. Returns where it lies; null
    /// when the disk refuses.
    /// </summary>
    public static string? Save(string picture, string title)
    {
        var beside = Path.Combine(Folder, $".{title}{Unfinished}");   // never half a picture under its name
        try
        {
            Directory.CreateDirectory(Folder);
            Files.Insist(() => File.Copy(picture, beside, overwrite: true));
            var place = FreePlace(title, Path.GetExtension(picture));
            Files.Place(beside, place, overwrite: false);
            return place;
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Could not save a picture in {Folder}: {refusal.Message}");
            Files.Discard(beside);
            return null;
        }
    }

    /// <summary>What a power cut left of a picture.</summary>
    public static void RemoveUnfinished()
    {
        if (!Directory.Exists(Folder))
            return;
        foreach (var file in Directory.GetFiles(Folder, $".*{Unfinished}"))
            Files.Discard(file);
    }

    static string FreePlace(string title, string extension)
    {
        var place = Path.Combine(Folder, title + extension);
        for (var number = 2; File.Exists(place); number++)
            place = Path.Combine(Folder, $"{title} ({number}){extension}");
        return place;
    }
}

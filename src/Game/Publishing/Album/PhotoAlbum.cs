using System.IO;

namespace SnowTown.Publishing.Album;

/// <summary>The folder of the game's name in the user's pictures.</summary>
public static class PhotoAlbum
{
    /// <summary>Nothing that lies there is ever replaced: a second picture of the same title gets a number. Returns where it lies; null when the disk refuses.</summary>
    public static string? Save(string picture, string title)
    {
        var folder = Path.Combine(Files.Pictures, App.Name);
        var beside = Path.Combine(folder, $".{title}.new");   // never half a picture under its name
        try
        {
            Directory.CreateDirectory(folder);
            File.Copy(picture, beside, overwrite: true);
            var place = FreePlace(folder, title, Path.GetExtension(picture));
            File.Move(beside, place);
            return place;
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Could not save a picture in {folder}: {refusal.Message}");
            Discard(beside);
            return null;
        }
    }

    static string FreePlace(string folder, string title, string extension)
    {
        var place = Path.Combine(folder, title + extension);
        for (var number = 2; File.Exists(place); number++)
            place = Path.Combine(folder, $"{title} ({number}){extension}");
        return place;
    }

    static void Discard(string file)
    {
        try
        {
            File.Delete(file);
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not remove {file}: {refusal.Message}");
        }
    }
}

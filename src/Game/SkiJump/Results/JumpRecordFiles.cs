using System.IO;
using System.Text.Json;
using SnowTown.Kit.Values;
using SnowTown.SkiJump.Videos;

namespace SnowTown.SkiJump.Results;

/// <summary>The files of a kept jump: what happened, and a picture of it. Its id alone leads to them.</summary>
public static class JumpRecordFiles
{
    const int CoverQuality = 75;

    public static string RunPath(int id) => $"{BasePath(id)}.json";
    public static string CoverPath(int id) => $"{BasePath(id)}.jpg";
    public static bool HasRun(int id) => File.Exists(RunPath(id));

    /// <summary>False, with no file left behind, when the disk refuses the jump. It may do without a picture.</summary>
    public static bool Write(int id, RoleRunRecordInfo run, Texture? cover)
    {
        Delete(id);
        if (!LumoData.SaveToJsonFile(run, RunPath(id)))
            return false;
        if (cover.Exists())
            Files.Write(CoverPath(id), cover.ToJpeg(CoverQuality));
        return true;
    }

    /// <summary>Null for a file that holds no jump.</summary>
    /// <exception cref="IOException">The disk refuses to give it.</exception>
    public static RoleRunRecordInfo? ReadRun(int id)
    {
        try
        {
            return LumoData.LoadFromJsonFile<RoleRunRecordInfo>(RunPath(id)) is { IsWhole: true } run ? run : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Null when there is none that can be shown.</summary>
    public static Texture? ReadCover(int id)
    {
        try
        {
            return File.Exists(CoverPath(id)) ? Texture.Read(File.ReadAllBytes(CoverPath(id))) : null;
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not read the picture of jump {id}: {refusal.Message}");
            return null;
        }
    }

    public static void Delete(int id)
    {
        try
        {
            foreach (var path in (string[])[RunPath(id), CoverPath(id)])
                if (File.Exists(path))
                    File.Delete(path);
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not remove the files of jump {id}: {refusal.Message}");
        }
    }

    static string BasePath(int id) => Path.Combine(Files.Saved, "jump_record", $"jump_record_{id:D3}");
}

using System.Globalization;
using System.IO;
using System.Reflection;

namespace SnowTown.Kit.Tools;

/// <summary>Small helpers for pictures, dates, colours and saved texts.</summary>
public static partial class QWTool
{
    /// <summary>Null when there is no such file, or no picture in it.</summary>
    public static Sprite? GetSprite(string filePath) =>
        File.Exists(filePath) && Texture.Read(File.ReadAllBytes(filePath)) is { } texture ? Sprite.From(texture) : null;

    /// <summary>Shows a picture file as large as it fits into the box. False when there is none.</summary>
    public static bool SetImageSprite(Picture? image, string filePath, Vector2 box)
    {
        if (!image.Exists() || GetSprite(filePath) is not { } sprite)
            return false;
        image.Sprite = sprite;
        var size = sprite.Size * MathF.Min(box.X / sprite.Size.X, box.Y / sprite.Size.Y);
        image.Object.Area.SetSize(size.X, size.Y);
        return true;
    }

    /// <summary>The middle part of a texture that fills the box unstretched; shares of the texture.</summary>
    public static Rect AutoAdaptImage(Vector2 box, Vector2 texture)
    {
        var part = box / texture / MathF.Max(box.X / texture.X, box.Y / texture.Y);
        return new((1 - part.X) / 2, (1 - part.Y) / 2, part.X, part.Y);
    }

    // Between places of the scene, points of the screen and places of the interface that lies over all.
    public static Vector2 GetUIToScreenPos(Vector3 place) => Interface.ToScreen(place);
    public static Vector2 GetSceneToScreenPos(Vector3 place) => Camera.Main!.ToScreen(place).AsVector2();
    public static Vector3 GetScreenToUIWorldPos(Vector2 screen) => Interface.RayAt(screen).Origin with { Z = 0 };
    public static Vector3 GetSceneToUIWorldPos(Vector3 place) => GetScreenToUIWorldPos(GetSceneToScreenPos(place));

    /// <summary>In seconds; without a name, of the default clip. 0 when there is none.</summary>
    public static float GetAnimLength(SceneObject o, string? clipName = null) =>
        o.Get<ClipPlayer>()?.Clip(clipName)?.Seconds ?? 0;

    /// <summary>All that the object and those below it throw about.</summary>
    public static void PlayParticle(SceneObject o)
    {
        foreach (var particles in o.GetAll<Particles>(Search.Below))
            particles.Play(withChildren: false);
    }

    public static void StopParticle(SceneObject o)
    {
        foreach (var particles in o.GetAll<Particles>(Search.Below))
            particles.Stop(withChildren: false);
    }

    // Seconds since 1970, as they are saved.
    public static long ConvertDateTime(DateTime date) => new DateTimeOffset(date).ToUnixTimeSeconds();
    public static long GetTime() => ConvertDateTime(Clock.Date);
    public static string RecordCurTime() => GetTime().ToString(CultureInfo.InvariantCulture);

    public static DateTime StringConverToDateTime(string text) =>
        DateTimeOffset.FromUnixTimeSeconds(text == "" ? 0 : long.Parse(text, CultureInfo.InvariantCulture)).LocalDateTime;

    public static string DateToStirng(DateTime date) =>
        $"{date.Year}年{date.Month}月{date.Day}日{date.Hour}时{date.Minute}分{date.Second}秒";

    /// <summary>1st, 2nd, 3rd, 4th, and so on.</summary>
    public static string RankSuffix(int number) => number + (number % 100 is > 10 and < 20 ? 0 : number % 10) switch
    {
        1 => "st",
        2 => "nd",
        3 => "rd",
        _ => "th",
    };

    public static string Vector3ToString(Vector3 v) => string.Create(CultureInfo.InvariantCulture, $"({v.X}, {v.Y}, {v.Z})");

    /// <summary>Reads (x, y, z); the zero vector when there aren't three.</summary>
    public static Vector3 CreateVecotr3(string text)
    {
        float[] parts = [.. text.Trim('(', ')').Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(part => float.Parse(part, CultureInfo.InvariantCulture))];
        return parts is [var x, var y, var z] ? new(x, y, z) : default;
    }
}

/// <summary>Texts that describe a member of an enumeration.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumDesc(params string[] descList) : Attribute
{
    public string[] DescList => descList;

    /// <summary>One more, when there is need.</summary>
    public string? Desc { get; set; }
}

public static class QWEnum
{
    /// <summary>Empty, with a warning, for a member that has none.</summary>
    public static string Get(Enum value, int index = 0)
    {
        if (value.GetType().GetField(value.ToString())?.GetCustomAttribute<EnumDesc>() is { } desc)
            return desc.DescList[index];
        Log.Warning($"Can not found such desc for field `{value}` in type `{value.GetType().Name}`");
        return "";
    }
}

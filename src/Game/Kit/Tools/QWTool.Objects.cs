/*
 * Offers static shortcuts for device facts, chance, enum and JSON lookups, and for finding and
 * destroying scene objects, with tiny helpers for an angle and for prompts. They keep no state, so
 * the calls need no order. The search by name goes depth first and stops at the first match; it
 * doesn't enter a child that is itself switched off, while the starting object is compared
 * whatever its state.
 */
using SnowTown.Foundation.Extensions;
using SnowTown.Foundation.Json;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit.Device;

namespace SnowTown.Kit.Tools;

// Objects, names and chance.
public static partial class QWTool
{
    const long LittleMemory = 600 << 20;   // bytes

    public static bool RandomBool => QWRandom.Bool;
    /// <summary>
    /// Compares the memory that the runtime may use, not what is free at the moment, with 600 *
    /// 2^20 = 629,145,600 bytes.
    /// </summary>
    public static bool IsLowDevice => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes < LittleMemory;
    public static Vector2 GetWindowSize => new(Screen.Width, Screen.Height);

    public static int RandomByWeight(IReadOnlyList<int> weights) => LumoMath.RandomByWeight(weights);
    public static T? GetInstance<T>() => LumoRoot.GetInstance<T>();

    /// <summary>By its exact name; any other is an error.</summary>
    public static T GetEnmu<T>(string text) where T : struct, Enum => Enum.Parse<T>(text);
    public static T TrunEnum<T>(string text) where T : struct, Enum => GetEnmu<T>(text);

    /// <summary>
    /// False also for null and for an element that isn't an object, because the cast then gives
    /// null.
    /// </summary>
    public static bool JSContainsKey(DataElement? json, string key) => (json as DataObject)?.ContainsKey(key) == true;
    public static Sprite? TextureToSprite(Texture? texture) => texture == null ? null : Sprite.From(texture);

    /// <summary>The object itself, or one below it that is shown.</summary>
    public static SceneObject? GetGameobjectInChildren(SceneObject o, string name) =>
        o.Name == name ? o : o.Transform.Children.Where(static child => child.Object.ActiveSelf)
            .Select(child => GetGameobjectInChildren(child.Object, name)).FirstOrDefault(static found => found != null);

    public static void RemoveAllChildren(SceneObject o) => o.Transform.RemoveAllChildren();
    public static void DestroyObject(EngineObject? thing) => thing?.Destroy();

    /// <summary>
    /// Clears the caller's variable too, so a second call finds null and does nothing.
    /// </summary>
    public static void Destroy<T>(ref T? thing) where T : EngineObject
    {
        thing?.Destroy();
        thing = null;
    }

    /// <summary>
    /// Destroys the whole object that the part sits on, not the part alone.
    /// </summary>
    public static void DestroyGameObject<T>(ref T? part) where T : SceneComponent
    {
        part?.Object.Destroy();
        part = null;
    }
}

public static class QWEulerAngles
{
    public static void Set_Z(Transform trans, float angle) => trans.LocalAngles = trans.LocalAngles with { Z = angle };
}

public static class QWLog
{
    /// <summary>Every message stays as long as it takes to read it.</summary>
    public static void ShowPopMsg(string text, float duration = 0) => LumoNative.ShowPrompt(text);
}

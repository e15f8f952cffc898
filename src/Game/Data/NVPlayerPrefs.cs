/*
 * Puts typed setters and getters over Preferences. Setting, getting and saving run through Try,
 * which logs an IOException and goes on: a getter then returns the caller's default, and a setter
 * leaves the game running without the value stored. Other exceptions pass through.
 */
using System.IO;

namespace SnowTown.Data;

/// <summary>Preferences for small values: when the store fails, the caller's own value holds.</summary>
public static class NVPlayerPrefs
{
    public static void DeleteAll() => Preferences.DeleteAll();
    public static void DeleteKey(string key) => Preferences.Delete(key);
    public static bool HasKey(string key) => Preferences.Has(key);
    public static void Save() => Try(Preferences.Save);

    public static void SetValue(string key, int value) => Try(() => Preferences.Set(key, value));
    /// <summary>
    /// Stored as the number 1 or 0, so a bool and an int under the same key share one entry.
    /// </summary>
    public static void SetValue(string key, bool value) => SetValue(key, value ? 1 : 0);
    public static void SetValue(string key, float value) => Try(() => Preferences.Set(key, value));
    public static void SetValue(string key, string value) => Try(() => Preferences.Set(key, value));

    public static int GetValue(string key, int defaultv) => Try(() => Preferences.Get(key, defaultv), defaultv);
    /// <summary>
    /// The default travels as 1 or 0 too, so true comes back as true when the store fails. A stored
    /// number other than 1 reads as false.
    /// </summary>
    public static bool GetValue(string key, bool defaultv) => GetValue(key, defaultv ? 1 : 0) == 1;
    public static float GetValue(string key, float defaultv) => Try(() => Preferences.Get(key, defaultv), defaultv);
    public static string GetValue(string key, string defaultv) => Try(() => Preferences.Get(key, defaultv), defaultv);

    static void Try(Action action) => Try(() => { action(); return true; }, false);

    static T Try<T>(Func<T> read, T otherwise)
    {
        try
        {
            return read();
        }
        catch (IOException e)
        {
            Log.Exception(e);
            return otherwise;
        }
    }
}

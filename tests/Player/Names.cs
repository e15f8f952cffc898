/*
 * Looks up objects by walking all active trees from their roots and comparing names, ignoring
 * case. Find and Exists both split off a number and test each object with Fits; Find throws
 * PlayFailure with similar names where Exists just answers false. Nothing is cached, so each call
 * sees the tree as it is now.
 */
namespace SnowTown.Playing;

/// <summary>Finds active objects by the names that scripts use: a name, a path, or one of several, as in <c>Row#3</c>.</summary>
static class Names
{
    /// <summary>In tree order; never empty.</summary>
    public static List<SceneObject> Find(string name)
    {
        var (plain, number) = Split(name);
        var found = new List<SceneObject>();
        foreach (var o in All())
            if (Fits(o.Transform, plain))
                found.Add(o);
        if (found.Count == 0)
            throw new PlayFailure($"no active object '{plain}'{Similar(plain)}");
        if (number == 0)
            return found;
        // Numbers count from 1 in tree order: Row#3 is found[2], and fails when there are only
        // two.
        return number <= found.Count ? [found[number - 1]] : throw new PlayFailure($"'{plain}' exists {found.Count} times only");
    }

    public static bool Exists(string name)
    {
        var (plain, number) = Split(name);
        // Row#3 needs at least three matches, a plain name one.
        return All().Count(o => Fits(o.Transform, plain)) >= Math.Max(number, 1);
    }

    static (string Name, int Number) Split(string name)
    {
        // Only a whole number after the last # counts: "Row#3" gives Row and 3, while "Row#x" and
        // "#3" stay names as they are, with 0 for no number.
        var mark = name.LastIndexOf('#');
        return mark > 0 && int.TryParse(name[(mark + 1)..], out var number) ? (name[..mark], number) : (name, 0);
    }

    /// <summary>A path may begin anywhere in the tree.</summary>
    static bool Fits(Transform? at, string path)
    {
        // Compares from the last part upwards through direct parents, so Menu/Play fits
        // Canvas/Menu/Play but not Menu/Box/Play.
        foreach (var part in path.Split('/').Reverse())
        {
            if (at == null || !string.Equals(at.Object.Name, part, StringComparison.OrdinalIgnoreCase))
                return false;
            at = at.Parent;
        }
        return true;
    }

    internal static List<SceneObject> All()
    {
        var all = new List<SceneObject>();
        foreach (var top in Roots.All)
            AddTree(top, all);
        return all;
    }

    static void AddTree(SceneObject o, List<SceneObject> to)
    {
        // An inactive object hides its whole branch, even children that are active themselves.
        if (!o.Active || o.IsDestroyed)
            return;
        to.Add(o);
        foreach (var child in o.Transform.Children)
            AddTree(child.Object, to);
    }

    static string Similar(string name)
    {
        // Only the last part of a path is compared, with names that contain it or are at most two
        // edits away.
        var last = name.Split('/')[^1];
        var names = All().Select(o => o.Name).Distinct()
            .Where(other => other.Contains(last, StringComparison.OrdinalIgnoreCase)
                || Distance(other.ToLowerInvariant(), last.ToLowerInvariant()) <= 2)
            .Take(6).ToList();
        return names.Count > 0 ? $"; similar: {string.Join(", ", names)}" : $" in scene '{Scenes.Current}' ('tree' lists all)";
    }

    /// <summary>How many letters differ.</summary>
    static int Distance(string a, string b)
    {
        // One row of the edit distance table, where inserted and missing letters count too: "star"
        // and "start" are 1 apart. diagonal keeps the value up and to the left, which row[j - 1]
        // has already overwritten.
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            var diagonal = row[0];
            row[0] = i;
            for (var j = 1; j <= b.Length; j++)
                (diagonal, row[j]) = (row[j],
                    Math.Min(Math.Min(row[j], row[j - 1]) + 1, diagonal + (a[i - 1] == b[j - 1] ? 0 : 1)));
        }
        return row[^1];
    }
}

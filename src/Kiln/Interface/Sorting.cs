namespace Kiln;

static class Sorting
{
    /// <summary>Keeps the order of equals and allocates nothing; quick for short and nearly sorted lists.</summary>
    public static void Sort<T>(List<T> list, Comparison<T> compare)
    {
        for (var i = 1; i < list.Count; i++)
        {
            var item = list[i];
            var at = i;
            for (; at > 0 && compare(list[at - 1], item) > 0; at--)
                list[at] = list[at - 1];
            list[at] = item;
        }
    }
}

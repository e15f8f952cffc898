namespace SnowTown.Characters.Motion;

static class PoseChance
{
    /// <summary>One of so many poses, but never the last one again.</summary>
    public static int Another(this Chance chance, int count, int last)
    {
        int index;
        do
            index = chance.Next(0, count);
        while (index == last);
        return index;
    }
}

namespace Kiln;

interface IAnimated
{
    void Step();

    /// <summary>Takes the pose of this moment, without moving on.</summary>
    void Show();
}

/// <summary>All players of clips that are switched on, in the order in which they were.</summary>
static class AnimationSystem
{
    sealed class Players
    {
        public readonly List<IAnimated?> All = [];
        public readonly List<IAnimated> Fresh = [];
    }

    static readonly PerRun<Players> _players = new(() => new());

    public static void Add(IAnimated player)
    {
        _players.Value.All.Add(player);
        _players.Value.Fresh.Add(player);
    }

    public static void Remove(IAnimated player)
    {
        var all = _players.Value.All;
        if (all.IndexOf(player) is >= 0 and var place)
            all[place] = null;   // the list may be walked just now
        _players.Value.Fresh.Remove(player);
    }

    public static void Step()
    {
        var players = _players.Value;
        for (int i = 0, count = players.All.Count; i < count; i++)
            if (players.All[i] is { } player)
                Guard(player, static player => player.Step());
        players.All.RemoveAll(static player => player is null);
        players.Fresh.Clear();
    }

    /// <summary>What appeared after the clips moved on is not drawn in its rest pose.</summary>
    public static void Pose()
    {
        var fresh = _players.Value.Fresh;
        for (var i = 0; i < fresh.Count; i++)
            Guard(fresh[i], static player => player.Show());
        fresh.Clear();
    }

    static void Guard(IAnimated player, Action<IAnimated> action)
    {
        try
        {
            action(player);
        }
        catch (Exception fault)
        {
            Log.Exception(fault);
        }
    }
}

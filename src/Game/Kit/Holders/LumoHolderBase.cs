namespace SnowTown.Kit.Holders;

/// <summary>
/// A node of the configuration that says which assets there are. Its fields are read from JSON; then the whole tree is linked
/// from its root.
/// </summary>
public class LumoHolderBase
{
    public string id = "";
    public int order = -1;

    LumoHolderBase? _parent;

    /// <summary>None for the root, and before linking.</summary>
    public LumoHolderBase? ParentHolder => _parent;

    /// <summary>Overrides link what hangs below, too. May run again: then look-ups are built anew.</summary>
    public virtual void LinkParent(LumoHolderBase? parentHolder) => _parent = parentHolder;

    /// <summary>The holder with everything below, for developers.</summary>
    public string Print(string indentations = "") => $"{indentations}[{GetType().Name}: {PrintContent(indentations)}]\n";

    public virtual string PrintContent(string indentations) => $"id={id} order={order} ";

    protected void LinkSubHolders(IEnumerable<LumoHolderBase> subHolders)
    {
        foreach (var holder in subHolders)
            holder.LinkParent(this);
    }

    protected void LinkSubHolders<T>(Dictionary<string, T> subHolders) where T : LumoHolderBase =>
        LinkSubHolders(subHolders.Values);

    protected static string PrintSubHolders<T>(string indentations, string name, List<T>? subHolders) where T : LumoHolderBase =>
        Block($"{indentations}[{name}<List({typeof(T).Name})>]", indentations,
            subHolders?.ConvertAll(holder => holder.Print(indentations + "\t")));

    protected static string PrintSubHolders<T>(string indentations, string name, Dictionary<string, T>? subHolders)
        where T : LumoHolderBase =>
        Block($"{indentations}[{name}<Dictionary(string, {typeof(T).Name})>]", indentations,
            subHolders?.Select(entry => $"{indentations}\t{entry.Key}:\n{entry.Value.Print(indentations + "\t")}\n").ToList());

    protected static string PrintSubValues<T>(string indentations, string name, List<T>? values) =>
        Block($"{indentations}[{name}<List({typeof(T).Name})>]", indentations,
            values?.ConvertAll(value => $"{indentations}\t{value}\n"));

    protected static string PrintSubValues<T>(string indentations, string name, Dictionary<string, T>? values) =>
        Block($"{indentations}[{name}<Dictionary(string, {typeof(T).Name})>]", indentations,
            values?.Select(entry => $"{indentations}\t{entry.Key}: {entry.Value}\n").ToList());

    static string Block(string head, string indentations, List<string>? lines) =>
        lines is { Count: > 0 } ? $"{head}, count=[{lines.Count}]: {{\n{string.Concat(lines)}{indentations}}}\n" : "";
}

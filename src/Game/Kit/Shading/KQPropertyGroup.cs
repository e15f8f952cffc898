namespace SnowTown.Kit.Shading;

/// <summary>Properties that belong together: a material uses them while their keyword is switched on.</summary>
public abstract class KQPropertyGroup(string mainName)
{
    /// <summary>The property that stands for the whole group; empty without one.</summary>
    public string MainName => mainName;

    /// <summary>Null while the group is switched off, or when it has none.</summary>
    public abstract string[]? GetEnabledSubNames(Material material);
}

public sealed class KQTogglePropertyGroup(string mainName, string mainKeyword, params string[] subNames)
    : KQPropertyGroup(mainName)
{
    public string MainKeyword => mainKeyword;
    public string[] SubNames => subNames;

    public override string[]? GetEnabledSubNames(Material material) =>
        subNames.Length > 0 && material.IsOn(mainKeyword) ? subNames : null;
}

/// <summary>One of several keywords is on; of two the first one counts.</summary>
public sealed class KQKeywordPropertyGroup(string mainName, params (string Keyword, string[] Names)[] subNames)
    : KQPropertyGroup(mainName)
{
    public IReadOnlyList<(string Keyword, string[] Names)> SubNames => subNames;

    public override string[]? GetEnabledSubNames(Material material) =>
        subNames.FirstOrDefault(entry => material.IsOn(entry.Keyword)).Names;
}

namespace SnowTown.Rankings.Countries;

/// <summary>The flags of all countries, found as <c>Flags/us</c>. Each is painted when somebody asks for it.</summary>
static class Flags
{
    public static void Register()
    {
        var descriptions = Resources.Get<TextFile>("flags")!.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .ToDictionary(line => line[..2], line => line[3..]);
        foreach (var folder in (string[])["Flags", "NewFlags"])
            Resources.AddFamily(folder, code => descriptions.TryGetValue(code, out var flag) ? FlagPainter.Paint(flag) : null);
    }
}

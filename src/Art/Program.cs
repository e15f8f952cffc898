using SnowTown.Art.Making;

// make CONTENT                brings the packs in the folder CONTENT up to date
// sheets FOLDER [FAMILY]      draws everything there is into pictures, for a look
switch (args)
{
    case ["make", var content]:
        var isMade = new ContentMaker(content).Make(Families.All);
        IconFiles.Write(content);
        return isMade ? 0 : 1;
    case ["sheets", var folder, .. var names] when names.All(name => Families.All.Any(f => f.Name == name)):
        foreach (var family in Families.All.Where(f => names.Length == 0 || names.Contains(f.Name)))
            family.Sheets?.Invoke(folder);
        return 0;
    default:
        Console.Error.WriteLine("make CONTENT | sheets FOLDER [FAMILY ...]");
        Console.Error.WriteLine($"Families: {string.Join(", ", Families.All.Select(f => f.Name))}");
        return 2;
}

namespace Kiln;

public static class Files
{
    /// <summary>The player's data; readable by its user only.</summary>
    public static string Saved => throw new NotImplementedException();
    public static string Temporary => throw new NotImplementedException();

    /// <summary>What came with the program.</summary>
    public static string Shipped => throw new NotImplementedException();

    /// <summary>The user's pictures folder.</summary>
    public static string Pictures => throw new NotImplementedException();

    /// <summary>Beside the old file, then renamed: never half a file.</summary>
    public static void Write(string path, byte[] data) => throw new NotImplementedException();

    /// <summary>Refuses names that lead out of the folder.</summary>
    public static string Inside(string folder, string name) => throw new NotImplementedException();
}

using System.IO;

namespace SnowTown.Backstage.Assets;

public enum AssetType
{
    Image = 0,
    Prefab = 1,
    String = 2,
    ServerImage = 3,
}

/// <summary>Points to one asset: by address, path or text, as its type says.</summary>
public sealed class AssetData : ICloneable
{
    public string id = "";
    public AssetType assetType;
    public string value = "";

    public AssetData()
    {
    }

    public AssetData(string id, AssetType type, string value)
    {
        this.id = id;
        assetType = type;
        this.value = value;
    }

    public object Clone() => new AssetData(id, assetType, value);
    public override string ToString() => $"[AssetData: Id={id}, Type={assetType}, Value={value}]";
}

public static class AssetUtils
{
    /// <summary>Copies a file that is shipped with the game. False when there is none or it can't be copied.</summary>
    public static bool CopyStreamingAssetsFile(string streamingAssetsfileRelativePath, string destinationFilePath)
    {
        try
        {
            var source = Files.Inside(Files.Shipped, streamingAssetsfileRelativePath);
            return File.Exists(source) && Files.Write(destinationFilePath, File.ReadAllBytes(source));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Exception(error);
            return false;
        }
    }
}

namespace SnowTown.Publishing.Device;

/// <summary>Where shipped files lie, as an address.</summary>
public static class LumoPlatform
{
    public const string LocalPathProtocalHeader = "file://";
    public static string StreamingAssetRootPath => $"{LocalPathProtocalHeader}{Files.Shipped}/";
}

/// <summary>Nothing is packed on this device.</summary>
public static class ZipUtil
{
    public static void Unzip(string zipFilePath, string location) { }
    public static void Zip(string zipFileName, params string[] files) { }
    public static string? ZipDirectoryContents(string zipFileName, string directoryPath) => null;
}

// Two places that are kept free for later.
public sealed class LumoABTestControl : SceneComponent;
public sealed class NativeCampaignDemoScene : SceneComponent;

public sealed class NativeCampaignDemoSceneCubeRotator : SceneComponent
{
    public float speed = 2;   // degrees a second, round its own upright axis

    protected override void OnFrame() =>
        Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(speed * Clock.Delta));
}

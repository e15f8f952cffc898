using SnowTown.Kernel.Singletons;

namespace SnowTown.Kit.Device;

public enum AuthorizationType
{
    None = 0,
    Camera = 1,
    PhotoLibrary = 11,
    Storage = 21,
}

public enum AuthorizationStatus
{
    NotDetermined = 0,
    Denied = 1,
    Authorized = 2,
    DeniedAlways = 4,
}

/// <summary>What a device lets the game do.</summary>
public interface IAuthorizationBinding;

/// <summary>Whoever starts a program on a computer has allowed it all.</summary>
public sealed class KilnAuthorizationBinding : MonoDefaultSingleton<KilnAuthorizationBinding>, IAuthorizationBinding
{
    public void Initialize() { }
    public AuthorizationStatus GetAuthorizationStatus(AuthorizationType type) => AuthorizationStatus.Authorized;
    public void RequestAuthorization(AuthorizationType type, Action<bool> resultAction) => resultAction(true);
}

/// <summary>For developers, among the <see cref="DebugSettings"/>.</summary>
public sealed class AuthorizationEditorOnlyDebugData
    : EditorOnlyDebugData<AuthorizationEditorOnlyDebugData, AuthorizationEditorOnlyDebugData.Settings>
{
    public sealed class Settings : SettingsBase
    {
        public bool EnableBuildLog { get; set; }
    }
}

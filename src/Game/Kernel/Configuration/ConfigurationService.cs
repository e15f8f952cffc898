using SnowTown.Foundation.Json;
using SnowTown.Kernel.Services;

namespace SnowTown.Kernel.Configuration;

public interface IConfigurationService : IService
{
    DataElement GetConfiguration(string id);
}

sealed class ConfigurationServiceAdaptor : NullService, IConfigurationService
{
    public DataElement GetConfiguration(string id) => FrameworkFiles.GetConfiguration(id);
}

/// <summary>The settings of the connection to the game's server.</summary>
public sealed class ConfigurationService
{
    const string Missing = "N/A";

    DataElement _connConfig = DataElement.Null;

    [AfterInjection] public void Init() => _connConfig = FrameworkFiles.GetConfiguration("connection");

    public string GetConfigParam(string key) => _connConfig.ContainsKey(key) ? _connConfig[key] : Missing;
    public string GetServerUrl() => GetConfigParam("server");

    /// <summary>Only when both addresses are known: players without a server aren't developers.</summary>
    public bool IsOnDevelopmentServer => GetServerUrl() != Missing && GetServerUrl() == GetConfigParam("serverDev");
}

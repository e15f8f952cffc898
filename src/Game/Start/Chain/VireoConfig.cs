/*
 * Holds the rows of the vireo_config table, which name the class that provides each service.
 * LoadBindingsCommand reads them through VIREOConfigModel, and KnownProviders compares their names
 * with its own list.
 */
using SnowTown.Data;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Start.Chain;

/// <summary>Which class provides a service, and how.</summary>
public sealed class BindingData : ICloneable
{
    public string Bind = "";
    public string To = "";
    public List<string> Options = [];

    /// <summary>
    /// The copy gets its own list of options, so a change to one leaves the other alone.
    /// </summary>
    public object Clone() => new BindingData { Bind = Bind, To = To, Options = [.. Options] };
    public override string ToString() => $"{{ Bind:{Bind}, To:{To}, Options:{Options.ArrayString()} }}";
}

public sealed class VIREOConfigData : IConfigData
{
    public string id = "";
    public List<BindingData> bindings = [];

    public string GetTableName() => "vireo_config";
    public string GetId() => id;
    public List<BindingData> GetBindings() => bindings;
    public string ToLogString() => $"VireoConfigData: Bindings:{bindings.ArrayString()}";
    public IConfigData Clone() => new VIREOConfigData { id = id, bindings = bindings.Clone() };
}

public sealed class VIREOConfigModel : ConfigModel<VIREOConfigData>
{
    /// <summary>
    /// Only the row with the id "Bindings" counts. Without it the list is empty, and
    /// LoadBindingsCommand goes straight on to the null providers.
    /// </summary>
    public List<BindingData> GetBindings() => _configs.Find(config => config.id == "Bindings")?.bindings ?? [];
}
